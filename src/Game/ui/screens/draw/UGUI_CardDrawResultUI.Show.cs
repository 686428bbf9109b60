using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// The order in which everything is shown.
public partial class UGUI_CardDrawResultUI
{
    private static readonly Refusals<SysError> refusals = new("System error, please try again later.")
    {
        [SysError.E_NoEnoughGold] = "Not enough Gold",
        [SysError.E_NoEnoughGems] = "Not enough Diamonds",
        [SysError.E_Cooldown] = "Cooling down…",
    };

    private const string Passage = "UI_map_chou_camera";
    private const int FirstGrandGrade = 2;

    private static readonly Vector3 closedDoor = new(270, 24.5f, 0);
    private static readonly Vector3 openDoor = new(270, 130, 0);

    /// <summary>Sounds of the gate, by the grade of the best hero who comes.</summary>
    public AudioSource[] mQualificationAudios = null!;

    /// <summary>The sound of the gate when no hero comes.</summary>
    public AudioSource mItemAuido = null!;

    private List<Reward> mCurRewards = [];
    private List<Reward.ConvertedInfo> mCurConvertedInfos = [];
    private CardDraw.Option mCurOption;

    /// <summary>The reward that is next.</summary>
    private int mCurShowCount;
    private int mTotalCount;

    /// <summary>The grade of the best hero, or -1 when there is none.</summary>
    private int showBoxEffectIndex = -1;
    private bool isShowedBoxEffect;

    /// <summary>Who waits behind the gate.</summary>
    private CardTemplate? mTempCard;

    private bool IsTen => mCurOption is CardDraw.Option.O_TenGold or CardDraw.Option.O_TenGems or CardDraw.Option.O_HighVIPTenGems
        or CardDraw.Option.O_EquipTenGold or CardDraw.Option.O_EquipTenGems;

    /// <summary>Shows what came of a draw.</summary>
    public void onCardDraw(CardDraw.Option option, SysError result, List<Reward> rewards, List<Reward.ConvertedInfo> convertedInfos)
    {
        if (result != SysError.E_Ok)
        {
            ShowButtons();
            refusals.Tell(result);
            return;
        }

        mCurOption = option;
        Begin(rewards, convertedInfos);
    }

    /// <summary>Shows rewards that come from no draw.</summary>
    public void OnGetVIPRewards(List<Reward> rewards, List<Reward.ConvertedInfo> convertedInfos) => Begin(rewards, convertedInfos);

    public void onClickSkip()
    {
        if (GuideStepBase.Runs("GuideStep1"))
            Analytics.Instance?.AddEvent("Track7.3", "");
        StopRoutines();
        EndDoorEffect();
        GoOn();
    }

    public void onClickContinuePage()
    {
        // The gate still opens.
        if (mSkipBtn.IsSwitchedOn)
            return;
        LeaveHero();
        Run(ShowCellAndGoOn());
    }

    /// <summary>Ends the show of rewards that come from no draw with a list of them all.</summary>
    public void OpenRewardPromptBoxUI()
    {
        UIManager.Instance.CloseUI(Object.Name);
        UIManager.Instance.HideMainScene();
        foreach (var behind in (ReadOnlySpan<SceneObject?>)[UIManager.Instance.mUIBackGround, UIManager.Instance.getUI("VIPUI")?.Object])
            behind?.LocalPosition = behind.LocalPosition with { X = 0, Y = 0 };
        Message.Instance.SendGetRewardPrompt(mCurRewards, null, 0, UGUI_GetRewardPromptBoxUI.mBoxType.GT_Ahieve);
    }

    private void BeginShow()
    {
        mOnceResult.SetActive(false);
        mTenthResult.SetActive(false);
        mContinuePage.SetActive(false);
        mHeroInfoPage.SetActive(false);
        mSkipBtn.SetActive(false);
    }

    private void Begin(List<Reward> rewards, List<Reward.ConvertedInfo> convertedInfos)
    {
        StopRoutines();
        (mCurRewards, mCurConvertedInfos) = (rewards, convertedInfos);
        (mCurShowCount, mTotalCount) = (0, rewards.Count);
        isShowedBoxEffect = false;
        mOnceElement.SetActive(false);
        foreach (var cell in mTenthElements)
            cell.SetActive(false);
        Run(showReward());
    }

    private IEnumerator<Wait?> showReward()
    {
        if (mCurRewards.Count == 0)
        {
            yield return null;
            Log.Error("Data error");
            onClickClose();
            yield break;
        }

        while (mCurShowCount < mTotalCount)
        {
            var hero = HeroAt(mCurShowCount);
            if (hero is null && isGettingCommonRewards)
            {
                // The list at the end has them.
                mCurShowCount++;
                continue;
            }

            if (!isShowedBoxEffect)
            {
                isShowedBoxEffect = true;
                showBoxEffectIndex = Enumerable.Range(0, mTotalCount).Max(i => HeroAt(i) is { } other ? GradeOf(other) : -1);
                Run(showCardEffect(hero));
                yield break;
            }

            if (hero is not null)
            {
                Present(hero);
                yield break;
            }

            Run(showOneReward(mCurShowCount));
            yield return Wait.Seconds(0.5);
            mCurShowCount++;
        }

        if (isGettingCommonRewards)
            OpenRewardPromptBoxUI();
    }

    /// <summary>The gate opens, more slowly for somebody special.</summary>
    private IEnumerator<Wait?> showCardEffect(CardTemplate? card)
    {
        mTempCard = card;
        mSkipBtn.SetActive(true);
        mMainPage.SetActive(false);
        resources.OrNone()?.SetActive(false);
        TurnDoor(closedDoor);
        Global.mCameraAnimator?.Play(Passage);
        var (light, sound) = showBoxEffectIndex < 0
            ? (Global.mDrawEffectWhite, mItemAuido)
            : (Global.mDrawEffects.ElementAtOrDefault(showBoxEffectIndex), mQualificationAudios[showBoxEffectIndex]);
        light?.SetActive(true);
        if (Global.isAudioOpen)
            sound.Play();

        var (closed, opening, open) = showBoxEffectIndex < FirstGrandGrade ? (1.7, 1.5f, 3.0) : (3.0, 3.5f, 3.3);
        yield return Wait.Seconds(closed);
        if (Global.mDrawDoor is { } door)
            TweenRotation.Begin(door, opening, openDoor).from = closedDoor;
        yield return Wait.Seconds(open);
        EndDoorEffect();
        GoOn();
    }

    private static void TurnDoor(Vector3 degrees)
    {
        Global.mDrawDoor?.Get<TweenRotation>()?.Destroy();
        Global.mDrawDoor?.LocalDegrees = degrees;
    }

    /// <summary>The gate is open, and all is quiet again.</summary>
    private void EndDoorEffect()
    {
        mSkipBtn.SetActive(false);
        resources.OrNone()?.SetActive(true);
        Global.mCameraAnimator?.Play("Idle");
        Global.mDrawEffectWhite?.SetActive(false);
        foreach (var light in Global.mDrawEffects)
            light.SetActive(false);
        TurnDoor(openDoor);
        mItemAuido.Stop();
        foreach (var sound in mQualificationAudios)
            sound.Stop();
    }

    /// <summary>Whoever waited behind the gate comes out; without anybody, the first reward appears.</summary>
    private void GoOn()
    {
        var hero = mTempCard;
        mTempCard = null;
        if (hero is null)
            Run(ShowCellAndGoOn());
        else
            Present(hero);
    }

    private IEnumerator<Wait?> ShowCellAndGoOn()
    {
        Run(showOneReward(mCurShowCount));
        yield return Wait.Seconds(0.5);
        mCurShowCount++;
        Run(showReward());
    }

    /// <summary>The hero whom a reward brings, or who was there already and left shards.</summary>
    private CardTemplate? HeroAt(int index) =>
        mCurRewards[index] is NReward { Type: AttributeType.AT_Card } hero ? CardTemplateSet.Instance.getCardTemplate(hero.Value)
        : ConvertedAt(index) is { } converted ? CardTemplateSet.Instance.getCardTemplate(converted.CardID)
        : null;

    private Reward.ConvertedInfo? ConvertedAt(int index) => mCurConvertedInfos.Find(info => info.Index == index);

    private static int GradeOf(CardTemplate hero) => Card.GetCardAptitudeInt(hero.Qualifications);
}
