/*
 * Runs the panel of experience potions and takes the server's answer to each use.
 * ClickOpenExpBottle reads the counts from the bag before it shows the panel. onUseExpBottle stops
 * the feeding on a refusal; on success it updates the card, then shows the gain only if that hero
 * is still the wanted one.
 */
using ClientCore;
using Engine;
using static ClientCore.Item.Type;
using static ClientCore.SysError;

namespace Game;

// Experience potions.
public partial class UGUI_HeroDetailInfoUI
{
    private static readonly Refusals<SysError> potionRefusals = new()
    {
        [E_MaxLevel] = Full,
        [E_CannotGreaterThanPlayer] = FullForNow,
        [E_InvalidItem] = "Not enough EXP Potions.",
        [E_Unknown] = "System error",
    };

    private const float LevelUpNoticeTime = 1.2f;
    private const string Full = "Hero experience is full";

    /// <summary>Heroes don't rise above the level of the player.</summary>
    internal const string FullForNow = Full + " until your own level rises";

    /// <summary>
    /// Paired by position with expBottles, so there must be at least as many IDs as cells.
    /// HasPotions looks through all of them, whether or not they have a cell.
    /// </summary>
    private static readonly int[] bottlesID = [1001001, 1001002, 1001003, 1001004, 1001005];

    public SceneObject expBottlePanel = null!;

    /// <summary>One a kind.</summary>
    public UGUI_ItemTipsGrid[] expBottles = null!;

    /// <summary>Copied for every gain of levels.</summary>
    public Label mUseBottleLevelUpNotice = null!;
    public AudioSource mUseExpAudio = null!;
    public AudioSource mFriendLevelUpAudio = null!;

    /// <summary>The potion that the player holds, or held last.</summary>
    public UGUI_ItemTipsGrid? ExpBottleUsing { get; set; }

    /// <summary>There is a potion of some kind.</summary>
    public bool HasPotions => Array.Exists(bottlesID, static id => ClientData.BagData.GetExperienceNumInBag(T_Experience, id) > 0);

    /// <summary>Potions can bring the hero another level now.</summary>
    internal static bool CanRise(Card card) => card.MaxExperience > 0 && card.Level < Global.player?.Level;

    public void ClickOpenExpBottle()
    {
        if (!mIsHaveCard)
            return;
        // The same button opens and closes the panel.
        if (expBottlePanel.IsSwitchedOn)
        {
            ClickCloseExpBottle();
            return;
        }

        // The hero may still be on the way.
        ShowExpBottlesNum();
        expBottlePanel.SetActive(true);
        GuideStepBase.TryComplete("GuideStep11.TryCompleteStep3");
    }

    public void ClickCloseExpBottle()
    {
        expBottlePanel.SetActive(false);
        GuideStepBase.TryComplete("GuideStep11.PutAway");
    }

    public void ShowExpBottlesNum()
    {
        for (var i = 0; i < expBottles.Length; i++)
        {
            var count = ClientData.BagData.GetExperienceNumInBag(T_Experience, bottlesID[i]);
            expBottles[i].Attach(T_Experience, bottlesID[i], -1);
            expBottles[i].SetItemNumber($"{count}");
            // The mark is on at a count of 0 and off from 1 up.
            expBottles[i].mSpr.SetActive(count < 1);
        }
    }

    [Hears(While = nameof(whileFilled))]
    private void onUseExpBottle(SysError result, int cardIndex, int experience, int levelUp, float beginExpPercent, float endExpPercent)
    {
        if (GuideStepBase.Runs("GuideStep11"))
        {
            GuideStepBase.TryComplete(result == E_Ok ? "GuideStep11.TryCompleteStep4" : "GuideStep11.Refuse");
            // Hidden directly, not through ClickCloseExpBottle, which would also report PutAway to
            // the guide.
            expBottlePanel.SetActive(false);
        }

        if (result != E_Ok)
        {
            // Ends the feeding by the held potion, so that it doesn't go on after a refusal.
            ExpBottleUsing?.Get<expBottlePointDown>()?.StopFeeding();
            // Marks the kind as used up at once, without counting the bag again.
            if (result == E_InvalidItem)
                ExpBottleUsing?.mSpr.SetActive(true);
            if (result != E_NoEnoughGold)
                potionRefusals.Tell(result);
            return;
        }

        Play(mUseExpAudio);
        // Comes before the check on purpose of order: the card has changed even if the player has
        // turned to another hero, while the notice, sounds of levels and bar belong to the wanted
        // one.
        ClientData.CardsData.getCard(cardIndex, true);
        if (cardIndex != wantedIndex)
            return;
        if (levelUp > 0)
        {
            CardLevelUpPrompt();
            // Each gain gets a copy of its own, so quick gains don't overwrite each other's text;
            // two levels read "Level +2".
            var notice = UIManager.Instance.AddChildElementByTemplete(mUseBottleLevelUpNotice.Object);
            notice.Get<Label>()!.Text = $"Level +{levelUp}";
            notice.DestroyAfter(LevelUpNoticeTime);
            Play(mFriendLevelUpAudio);
            Client?.getCardUpgradeInfo(cardIndex);
        }

        // Runs without a new level too, since the experience has still moved.
        expBar.StartAnimation(beginExpPercent, endExpPercent, levelUp);
    }
}
