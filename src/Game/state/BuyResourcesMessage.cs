using ClientCore;
using Engine;
using static ClientCore.ResShop.Type;
using static Game.eMessageBoxType;

namespace Game;

/// <summary>Sells gold, stamina and the like for diamonds: asks for the offer, asks the player and tells the result.</summary>
public sealed partial class BuyResourcesMessage
{
    private const int HighestVipLevel = 15;

    private static readonly Goods others = new("", "", MB_BothWithoutSel, "{0}Do you want to spend {1} Diamonds to buy {2} {3}? (Attempts: {4})");

    private readonly Dictionary<ResShop.Type, Goods> goods;
    private ResShop.Info? theResLastTimeFailedBuy;
    private ResShop.Type? wanted;
    private bool isInitiativeBuyRes;
    private SceneObject? mRequestObject;

    /// <summary>What the player is offered, or was offered last.</summary>
    private Question? offer;

    public BuyResourcesMessage()
    {
        goods = new Dictionary<ResShop.Type, Goods>
        {
            [T_Gold] = new("gold", "Not enough Gold.", MB_addGoldNewStyle,
                "{0}Exchange Diamonds for Gold?\n({5} remaining today)", BuyGoldConfirm),
            [T_Vitality] = new("stamina", "Not enough Stamina.", MB_addGoldNewStyle,
                "{0}Exchange Diamonds for Stamina?\n({5} remaining today)", BuyVitalityConfirm),
            [T_SkillPoint] = others with { Word = "Skill Points", Shortage = "Not enough skill points.", Confirm = BuySkillPointCofirm },
            [T_ArenaPoint] = new("Challenge attempts", "Not enough challenge attempts!", MB_BothWithoutSel,
                "{0}Do you want to spend {1} Diamonds to reset challenge attempts? (Attempts: {4})", BuyArenaCofirm),
        };
    }

    public delegate void CallbackFunctionEventHandle();

    /// <summary>Raised after a purchase.</summary>
    public event CallbackFunctionEventHandle? CallbackFunction;

    public static BuyResourcesMessage Instance => Visit.Single<BuyResourcesMessage>();

    /// <summary>Begins a purchase.</summary>
    /// <param name="initiative">The player asked for it; otherwise something failed for lack of the goods.</param>
    /// <param name="requestObject">The window that asks, whose "onResourceClick" is called once it may be used again.</param>
    public void BuyResRequest(ResShop.Type resType, bool initiative, SceneObject? requestObject)
    {
        mRequestObject = requestObject;
        FreeRequestObject();
        (wanted, isInitiativeBuyRes) = (resType, initiative);
        GameUpdate.Instance.Client?.getResShopInfo((int)resType);
    }

    /// <summary>Takes the server's offer, if it was asked for here.</summary>
    [Hears(nameof(Client.OnGetResShopInfo))]
    public void BuyResFeedback(ResShop.Info info)
    {
        if (info.Type != wanted)
            return;
        wanted = null;
        FreeRequestObject();
        if (info.Num >= 1)
        {
            CanBuy(info);
            return;
        }

        if (isInitiativeBuyRes)
            NoEnoughNumWhenInitiativeBuy(info.Type);
        else
            NoEnoughNumWhenPassiveBuy(info.Type);
        isInitiativeBuyRes = false;
    }

    /// <summary>Asks the player whether to buy.</summary>
    public void CanBuy(ResShop.Info info)
    {
        theResLastTimeFailedBuy = info;
        var sold = GoodsOf(info.Type);
        var shortage = isInitiativeBuyRes ? "" : $"Not enough {sold.Word}. ";
        offer?.Dispose();
        offer = Message.Instance.sendMessageBox(new sMessageBoxInfo
        {
            type = sold.Box,
            szContent = string.Format(sold.Question, shortage, info.Price, info.ResNum, sold.Word, info.Num, Texts.Count(info.Num, "exchange")),
            callback = sold.Confirm,
            isAddGold = info.Type == T_Gold,
            mNewStyleResaurceNum = info.Price,
            mNewStyleGoodNum = info.ResNum,
            mResInfo = info,
        });
    }

    public void BuyGoldConfirm(bool ok, bool cance) => Confirm(T_Gold, ok);

    public void BuyVitalityConfirm(bool ok, bool cance) => Confirm(T_Vitality, ok);

    public void BuySkillPointCofirm(bool ok, bool cance) => Confirm(T_SkillPoint, ok);

    public void BuyArenaCofirm(bool ok, bool cance) => Confirm(T_ArenaPoint, ok);

    /// <summary>Tells the player what came of a purchase.</summary>
    [Hears(nameof(Client.OnBuyRes))]
    public void BuyResResult(ResShop.Type type, SysError result, long totalValue, int buyCount, int criticalCount)
    {
        // Their screens tell these results themselves.
        if (type is T_ArenaPoint or T_PVPNormal or T_PvPSiegeNum or T_PvPDeathMatchNum or T_PvPBossNum)
            return;
        switch (result)
        {
            case SysError.E_NoEnoughNum:
                NoEnoughNumWhenInitiativeBuy(type);
                return;
            case SysError.E_NoEnoughGems:
                NoEnoughGems(null);
                return;
        }

        theResLastTimeFailedBuy = null;
        if (result != SysError.E_Ok)
        {
            Message.Instance.sendNotice("Failed to purchase, please try again!");
            return;
        }

        if (type == T_Gold)
            Message.Instance.sendBuyGoldNotice(buyCount, totalValue, criticalCount);
        else
            Message.Instance.sendNotice("Purchased!", isInFight: true);
        CallbackFunction?.Invoke();

        // Dots say who can grow now.
        ClientData.CardsData.getCards(true);
    }

    public void NoEnoughNumWhenInitiativeBuy(ResShop.Type type)
    {
        if (Global.player?.VipLevel < HighestVipLevel)
        {
            Message.Instance.sendMessageBox(new sMessageBoxInfo
            {
                szContent = "No more exchanges remaining today. Upgrade your VIP level to receive more exchange attempts. Do you want to top up now?",
                szOkBtnText = "Purchase",
                callback = onClickChangeToVipPage,
            });
        }
        else
        {
            Message.Instance.SendMessageBoxNotice("No more exchanges remaining today.");
        }
    }

    public void NoEnoughNumWhenPassiveBuy(ResShop.Type type) => Message.Instance.sendNotice(GoodsOf(type).Shortage);

    /// <summary>The offer that waits behind the question goes with it: it can't be paid, and lies over the store.</summary>
    public void onClickChangeToVipPage(bool isClickOk, bool isSelect)
    {
        offer?.Dispose();
        if (isClickOk)
            UIManager.Instance.OpenUIAsync("VIPUI");
    }

    /// <summary>Tells the player that they have too few diamonds, and leads to the shop.</summary>
    /// <inheritdoc cref="BuyResRequest"/>
    public void NoEnoughGems(SceneObject? requestObject)
    {
        mRequestObject = requestObject;
        Message.Instance.sendMessageBox(new sMessageBoxInfo
        {
            szContent = "You don't have enough Diamonds to proceed, do you want to purchase from the store?",
            szOkBtnText = "Purchase",
            callback = BuyGems,
        });
    }

    public void BuyGems(bool ok, bool cance)
    {
        FreeRequestObject();
        onClickChangeToVipPage(ok, cance);
        ResetData();
    }

    /// <summary>Offers again what could not be bought.</summary>
    public void BuyResAgainTheLastTimeFailedBuy()
    {
        if (theResLastTimeFailedBuy is { } info)
            CanBuy(info);
    }

    /// <summary>Forgets the purchase under way.</summary>
    public void ResetData() => (theResLastTimeFailedBuy, wanted, isInitiativeBuyRes) = (null, null, false);

    [Hears(nameof(Message.Instance.NextOfferWanted))]
    private void OfferNext(ResShop.Type type) => BuyResRequest(type, true, null);

    private Goods GoodsOf(ResShop.Type type) => goods.GetValueOrDefault(type, others);

    private void FreeRequestObject() => mRequestObject.OrNone()?.Send("onResourceClick");

    private void Confirm(ResShop.Type type, bool ok)
    {
        if (ok)
            GameUpdate.Instance.Client?.buyRes((int)type, 1);
        else
            ResetData();
    }

    /// <param name="Question">Has room for the shortage, the price, the amount, the word and the purchases left, as a number and in words.</param>
    private sealed record Goods(string Word, string Shortage, eMessageBoxType Box, string Question, MessageBoxCallBack? Confirm = null);
}
