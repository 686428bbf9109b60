/*
 * Opens the spirit page and takes the answers about it. Each change passes two checks, that it
 * wasn't refused and that its hero is still shown; ShowSpiritChange then asks for the spirit
 * again, and onGetCardSpiritInfo fills the page with the reply.
 */
using ClientCore;
using Engine;
using static ClientCore.SysError;

namespace Game;

// What the server says of the hero's spirit.
public partial class UGUI_HeroDetailInfoUI
{
    /// <summary>
    /// HasPage, ShowPagesOf and ShowWays share this limit, but the notices spell out the 6
    /// themselves and must change with it.
    /// </summary>
    private const int SpiritStars = 6;

    private static readonly Refusals<SysError> spiritRefusals = new("System error.")
    {
        [E_NoEnoughMaterial] = "Not enough material.",
        [E_NoEnoughStar] = "Spirits awaken at 6 stars.",
        [E_MaxLevel] = "Max level.",
        [E_Cannot] = "No spirit points left.",
    };

    public UGUI_HeroSpirit heroSpirit = null!;
    public Image mSpiritWay = null!;

    public void ClickSpirit()
    {
        // Without a card the pattern fails too, so the notice comes up.
        if (currentCard is { Star: >= SpiritStars })
            Choose(Spirit);
        else
            Message.Instance.sendNotice("Spirits awaken at 6 stars.");
    }

    [Hears(While = nameof(whileFilled))]
    private void onGetCardSpiritInfo(Card.SpiritInfo info)
    {
        // The reply names its hero, so one that arrives after a turn to another is dropped.
        if (info.CardID == currentCard?.ID)
            heroSpirit.SetCardSpiritInfo(info);
    }

    [Hears(While = nameof(whileFilled))]
    private void onCardSpiritUpgrade(SysError result, int cardID)
    {
        if (spiritRefusals.Tell(result) || !StillShowsID(cardID))
            return;
        heroSpirit.onUpgradeSendNotice();
        ShowGrowth(mGrowEffect);
        ShowSpiritChange(cardID);
    }

    [Hears(While = nameof(whileFilled))]
    private void onCardSpiritAttrLevelUpgrade(SysError result, int cardID)
    {
        if (!spiritRefusals.Tell(result) && StillShowsID(cardID))
            ShowSpiritChange(cardID);
    }

    [Hears(While = nameof(whileFilled))]
    private void onResetCardSpiritAttrLevel(SysError result, int cardID)
    {
        if (!spiritRefusals.Tell(result) && StillShowsID(cardID))
            ShowSpiritChange(cardID);
    }

    private void ShowSpiritChange(int cardID)
    {
        Client?.getCardSpiritInfo(cardID);
        Refresh();
    }
}
