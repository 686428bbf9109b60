/*
 * Resets one hero, chosen in the formation window. SetHero takes the choice, onClickReset asks for
 * price and rewards, and confirming the preview sends cardRecycle. The result plays an effect
 * before the rewards are shown. Hero combines the stored card ID with the switch in mPlace, and
 * each step reads the choice through it.
 */
using ClientCore;
using Engine;
using static ClientCore.SysError;

namespace Game;

/// <summary>Lets a hero begin anew, and gives back all that he took.</summary>
public sealed partial class UGUI_HeroResetPage : RecyclePage
{
    private const double EffectTime = 1.6;

    private static readonly Refusals<SysError> refusals = new("System error.") { [E_Cannot] = "Nothing was spent on this hero yet." };

    public UGUI_HeroReset mPlace = null!;
    public Label mName = null!;

    /// <summary>
    /// Set to 0 once a reset succeeds, which marks that no new hero has been chosen since.
    /// </summary>
    private int mResetHeroCardid;

    /// <summary>
    /// The ID alone isn't enough: after a cancel it keeps its value, and the switch decides whether
    /// it counts.
    /// </summary>
    private Card? Hero => mPlace.heroMask.IsSwitchedOn ? ClientData.CardsData.GetCardByID(mResetHeroCardid) : null;

    public void ClicAddHeroBtn()
    {
        Window.SetMask(true);
        UIManager.Instance.Open(new UGUI_HeroSetFormationUI.Arguments { resetHero = true });
    }

    public void onClickCancel()
    {
        mPlace.ClickCancelBtn();
        ShowName();
    }

    public void onClickReset()
    {
        if (Hero is { } hero)
            Client?.getCardRecycleInfo(hero.ID);
        else
            Message.Instance.sendNotice("Please select the hero you wish to reset.");
    }

    internal void SetHero(int cardID)
    {
        mResetHeroCardid = cardID;
        mPlace.ShowHero(cardID);
        // Comes last, because the name is read through Hero, which needs the new ID and the state
        // of the place.
        ShowName();
    }

    internal override void Clear()
    {
        mPlace.ShowAddPusBtn();
        ShowName();
    }

    private void ShowName() => mName.Text = Hero is { } hero ? $"{HeroLook.Of(hero).Name}  Lv.{hero.Level}" : "";

    [Hears]
    private void onGetCardRecycleInfo(int cardID, int price, List<Reward> rewards)
    {
        // An answer for a hero who is no longer chosen is dropped.
        if (cardID != Hero?.ID)
            return;
        // Nothing to give back means nothing was spent, so the refusal text is told at once and no
        // preview opens.
        if (rewards.Count == 0)
            refusals.Tell(E_Cannot);
        else
            Window.mFragRecyclePreviewPage.Show("Reset hero", $"Reset the hero to obtain the following items. This costs {price:N0} diamonds.", rewards, () => Client?.cardRecycle(cardID));
    }

    [Hears]
    private void onCardRecycle(int cardID, SysError result, List<Reward> rewards)
    {
        if (refusals.Tell(result))
            return;
        mResetHeroCardid = 0;
        mPlace.setEffect(true);
        After(EffectTime, () =>
        {
            // The next one may be chosen by now.
            if (mResetHeroCardid == 0)
                Clear();
            Message.Instance.SendGetRewardPrompt(rewards, type: UGUI_GetRewardPromptBoxUI.mBoxType.GT_Reset);
        });
    }
}
