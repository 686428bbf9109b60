/*
 * Uses the chosen item and tells the player of results that need a word. onClickUseItem picks a
 * way by the item's type: a request to the server, the lottery page or the rename window. The
 * server's answers come back to the [Hears] methods, which only show messages. CanOpen answers
 * from the templates and the bag's counts alone, without a request.
 */
using ClientCore;
using static ClientCore.Item.Type;
using static ClientCore.SysError;

namespace Game;

// Opening gifts and chests.
public partial class UGUI_BagUI
{
    private static readonly Refusals<SysError> potionRefusals = new()
    {
        [E_MaxLevel] = "Hero experience is full",
        [E_CannotGreaterThanPlayer] = UGUI_HeroDetailInfoUI.FullForNow,
        [E_InvalidItem] = "EXP Potions have been used up.",
        [E_Unknown] = "System error",
    };

    /// <summary>Lets the player choose another name.</summary>
    internal const int NameCard = 99001001;

    /// <param name="nTime">How many at most.</param>
    public void onClickUseItem(int nTime)
    {
        if (mCurSelItem is not { } item)
            return;
        switch (item.ItemType)
        {
            // A template ID of -1 means that no key exists for the chest. Chests with a key go to
            // the lottery page, so this case must stay above the next, which would take every
            // chest.
            case T_Lottery when KeyOf(item.ID).ID != -1:
                showLotteryPage(item.Template);
                break;
            case T_Lottery or T_Gift or T_MonthCard:
                // Asks for no more than the stack holds: 10 wanted with 3 left uses 3.
                Client?.useItem(item.Index, Math.Min(nTime, item.Num));
                break;
            case T_LotteryKey when item.ID == NameCard:
                UIManager.Instance.OpenUIAsync("ChangeNameUI");
                break;
            // The way from the key's side: it leads to the chest that shares its ID, and does
            // nothing without one.
            case T_LotteryKey when ItemTemplateSet.Instance.getItemTemplate(T_Lottery, item.ID) is { ID: not -1 } chest:
                showLotteryPage(chest);
                break;
            case T_SelectionGift:
                Client?.getSelectionGiftInfo(item.ID);
                break;
        }
    }

    [Hears]
    public void onUseItem(Item.UseItemResult result)
    {
        if (result == Item.UseItemResult.UIR_NoKey)
            OfferKeys("You do not have enough keys to open the chests. Do you want to go to the shop and buy more?");
        else if (result == Item.UseItemResult.UIR_Ok && mCurSelItem?.ItemType == T_MonthCard)
            Message.Instance.sendNotice("The card is good now. Claim its rewards in the city every day.");
    }

    /// <summary>Potions are drunk elsewhere while the bag is open; the bag itself changes by the server's notices.</summary>
    [Hears]
    public void OnUseExpBottle(SysError result, int cardIndex, int experience, int levelUp, float beginExpPercent, float endExpPercent)
    {
        potionRefusals.Tell(result);
    }

    /// <summary>Whether it holds something that the player can take out now.</summary>
    internal static bool CanOpen(Item item) => item.ItemType is T_Gift or T_SelectionGift
        || item.ItemType == T_Lottery && (KeyOf(item.ID).ID == -1 || ClientData.BagData.GetStuffNumInBag(T_LotteryKey, item.ID) > 0);

    private static ItemTemplate KeyOf(int chest) => ItemTemplateSet.Instance.getItemTemplate(T_LotteryKey, chest);
}
