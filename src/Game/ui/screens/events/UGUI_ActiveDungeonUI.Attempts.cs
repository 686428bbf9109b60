/*
 * Sells further attempts for the chosen event. onClickBuyCurInfoPoint asks for the offer,
 * ongetresshop puts its price before the player, and mBuyPointCallBack places the order after a
 * yes. Each of these steps works out Purchase anew from the chosen event and does nothing where it
 * is null. The answer to the order ends in buyactivitydungeonres, which asks for the events again.
 */
using ClientCore;
using Engine;
using static ClientCore.ResShop.Type;

namespace Game;

// More attempts for diamonds.
public partial class UGUI_ActiveDungeonUI
{
    /// <summary>
    /// Keyed by the name that comes with the event, which must match exactly.
    /// </summary>
    private static readonly Dictionary<string, ResShop.Type> purchases = new()
    {
        ["Gold Event"] = T_ActivityDungeon_1,
        ["EXP Event"] = T_ActivityDungeon_2,
        ["SUP Event"] = T_ActivityDungeon_3,
        ["MT Event"] = T_ActivityDungeon_4,
        ["DPS Event"] = T_ActivityDungeon_5,
    };

    /// <summary>
    /// Read in onClickToSelctLevel, which shows the button only when this is open and the attempts
    /// are used up.
    /// </summary>
    private static readonly FeatureGate purchase = new(SystemOnOffManager.EVipPrivilege.VIP_ActiveDungeonByGems);

    private static readonly Refusals<SysError> purchaseRefusals = new()
    {
        [SysError.E_Unknown] = "Failed to purchase!",
        [SysError.E_NoEnoughNum] = "Purchase attempts have been used up.",
    };

    public SceneObject mBuyPointBtn = null!;

    /// <summary>What more attempts for the chosen event are called; none for an event that sells none.</summary>
    private ResShop.Type? Purchase =>
        mCurrentActiveityDungeonInfo is { } info && purchases.TryGetValue(info.Name, out var type) ? type : null;

    public void onClickBuyCurInfoPoint()
    {
        if (Purchase is { } type)
            Client?.getResShopInfo((int)type);
    }

    [Hears(nameof(Client.OnGetResShopInfo))]
    public void ongetresshop(ResShop.Info info)
    {
        // Drops offers of other shops, and those that arrive after another event was chosen. With
        // no purchase to be had, every offer differs from null and is dropped too.
        if (info.Type != Purchase)
            return;
        UIManager.Instance.TellOnce();
        if (info.Num == 0)
        {
            Message.Instance.sendNotice("Today's purchase attempts have been used up.");
            return;
        }

        Message.Instance.sendMessageBox(new sMessageBoxInfo
        {
            szContent = $"Are you sure you want to spend {info.Price:N0} Diamonds to obtain {info.ResNum} challenge attempts?",
            callback = mBuyPointCallBack,
        });
    }

    public void mBuyPointCallBack(bool isclickOk, bool isSel)
    {
        // A purchase exists only where an event is chosen, so the event cannot be null below.
        if (isclickOk && Purchase is { } type)
            Client?.buyActivityDungeonRes(type, mCurrentActiveityDungeonInfo!.ID);
    }

    [Hears(nameof(Client.OnBuyActivityDungeonRes))]
    public void buyactivitydungeonres(SysError result, ResShop.Type type)
    {
        if (purchaseRefusals.Tell(result))
            return;
        Message.Instance.sendNotice("Purchased!");
        mBuyPointBtn.SetActive(false);
        // The new list also renews the chosen event while its levels are open, and with it the
        // attempts and this button.
        Ask();
    }
}
