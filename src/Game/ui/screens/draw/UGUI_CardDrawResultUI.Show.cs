using ClientCore;
using Engine;

namespace Game;

// The gate, and what comes through it.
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

    /// <summary>Sounds of the gate, by the grade of the best hero who comes.</summary>
    public AudioSource[] mQualificationAudios = null!;

    /// <summary>The sound of the gate when no hero comes.</summary>
    public AudioSource mItemAuido = null!;

    private CardDraw.Option mCurOption;

    protected override bool IsTen => mCurOption is CardDraw.Option.O_TenGold or CardDraw.Option.O_TenGems or CardDraw.Option.O_HighVIPTenGems
        or CardDraw.Option.O_EquipTenGold or CardDraw.Option.O_EquipTenGems;

    protected override bool ShowsOnlyHeroes => isGettingCommonRewards;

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
        BeginShow(rewards, convertedInfos);
    }

    /// <summary>Shows rewards that come from no draw.</summary>
    public void OnGetVIPRewards(List<Reward> rewards, List<Reward.ConvertedInfo> convertedInfos) => BeginShow(rewards, convertedInfos);

    /// <summary>Ends the show of rewards that come from no draw with a list of them all.</summary>
    public void OpenRewardPromptBoxUI()
    {
        UIManager.Instance.CloseUI(Object.Name);
        Message.Instance.SendGetRewardPrompt(mRewards);
    }

    protected override void ShowResults(bool on)
    {
        mMainPage.SetActive(on);
        base.ShowResults(on);
    }

    /// <summary>The gate opens, more slowly for somebody special.</summary>
    protected override IEnumerator<Wait?> Open()
    {
        resources.OrNone()?.SetActive(false);
        Gate?.Turn(isOpen: false);
        Global.mCameraAnimator?.Play(Passage);
        var (light, sound) = BestGrade < 0
            ? (Global.mDrawEffectWhite, mItemAuido)
            : (Global.mDrawEffects.ElementAtOrDefault(BestGrade), mQualificationAudios[BestGrade]);
        light?.SetActive(true);
        sound.PlaySound();

        var (closed, opening, open) = BestGrade < FirstGrandGrade ? (1.7, 1.5f, 3.0) : (3.0, 3.5f, 3.3);
        yield return Wait.Seconds(closed);
        Gate?.Open(opening);
        yield return Wait.Seconds(open);
    }

    protected override void EndOpening()
    {
        resources.OrNone()?.SetActive(true);
        Global.mCameraAnimator?.Play("Idle");
        Global.mDrawEffectWhite?.SetActive(false);
        foreach (var light in Global.mDrawEffects)
            light.SetActive(false);
        Gate?.Turn(isOpen: true);
        mItemAuido.Stop();
        foreach (var sound in mQualificationAudios)
            sound.Stop();
    }

    protected override void OnShown()
    {
        if (isGettingCommonRewards)
            OpenRewardPromptBoxUI();
    }

    protected override void Leave() => onClickClose();
}
