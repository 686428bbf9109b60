/*
 * Offers draws of equipment for gold or for diamonds, one at a time or ten at once. Opening the
 * window shows the stage and asks for the offers; onGetCardDrawInfo takes the answer and fills in
 * prices, tickets, free draws and the way to the sure piece. A click on a draw button becomes an
 * option through the button's name and goes to Draw. The preview is an exchange of its own:
 * onPreview asks for the loot, ongetsystemloot fills the panel, and closePreview hides it and puts
 * the upper panel back in its place.
 */
using ClientCore;
using Engine;
using static ClientCore.CardDraw.Option;

namespace Game;

/// <summary>Where equipment is drawn, for gold or for diamonds. It makes way for what comes.</summary>
public sealed partial class UGUI_ItemDrawUI : DrawOffers
{
    /// <summary>
    /// Serves both as the number of tickets a tenfold draw needs and as the length of the round
    /// that ends with the sure piece.
    /// </summary>
    private const int Ten = 10;
    /// <summary>
    /// Only the total in the text, as in 3/5. Whether a draw is free follows from FreeNum and
    /// Colddown.
    /// </summary>
    private const int FreeGoldDraws = 5;

    private static readonly FeatureGate recycling = new(SystemOnOffManager.ESystemOnOffType.SOFT_EquipDecompose, "Equipment Split unlocks at Lv.{0}.");

    /// <summary>
    /// The keys are the names of the button objects in the scene, so a button and its key must be
    /// renamed together. A name that is not found here starts no draw.
    /// </summary>
    private static readonly Dictionary<string, CardDraw.Option> options = new()
    {
        ["OnceJuniorButton"] = O_EquipGold, ["TenthJuniorButton"] = O_EquipTenGold, ["OnceSeniorButton"] = O_EquipGems, ["TenthSeniorButton"] = O_EquipTenGems,
    };

    public UGUI_TimeMeterComponent mJuniorFreeTimeLabel = null!;
    public Label mJuniorOneCost = null!;
    public Image mJuniorOneImage = null!;
    public Label mJuniorOneButtonText = null!;
    public Label mJuniorTenCost = null!;
    public Image mJuniorTenImage = null!;
    public UGUI_TimeMeterComponent mSeniorFreeTimeLabel = null!;
    public Label mSeniorOneCost = null!;
    public Image mSeniorOneImage = null!;
    public Label mSeniorOneButtonText = null!;
    public Label mSeniorTenCost = null!;
    public Image mSeniorTenImage = null!;

    /// <summary>Says on each button that the number counts the player's tickets; in the order of the buttons.</summary>
    public SceneObject[] mOwned = [];

    /// <summary>The tickets, and the money that is taken without them.</summary>
    public Picture scrollGold = null!;
    public Picture scrollGem = null!;
    public Picture mGold = null!;
    public Picture mGem = null!;

    /// <summary>How many draws it takes to a piece that is sure to be one of the best.</summary>
    public Label mMustAchiveLabel = null!;

    public SceneObject mPreviewPanel = null!;
    public TweenScale mPreviewTween = null!;
    public GridLayout mPreviewGrid = null!;
    public SceneObject mPreviewElement = null!;

    /// <summary>
    /// Fetched anew at each opening and null before the first, which is why it is used through
    /// OrNone.
    /// </summary>
    private SceneObject? mUpPartResaurce;

    public override void OpenWindow()
    {
        base.OpenWindow();
        // The pair belongs together: the stage is shown for this window and hidden again when the
        // window closes.
        if (Global.mMainCityDrawScene is { } stage)
            WhileOpen.Add(() => stage.SetActive(true), () => stage.SetActive(false));
        mUpPartResaurce = UIManager.Instance.GetUpPartResaurcePanel(Object);
        mPreviewPanel.SetActive(false);
        AskForOffers();
    }

    /// <summary>The next free draw is there.</summary>
    public void onFreeTimeMeterCall() => Client?.getCardDrawInfo();

    public override void OnGetClickBtnMsg(SceneObject obj)
    {
        base.OnGetClickBtnMsg(obj);
        if (options.TryGetValue(obj.Name, out var option))
            Draw(option);
    }

    /// <summary>
    /// Any button not called juniorPreviewBtn asks for the loot of the diamond draws.
    /// </summary>
    public void onPreview(SceneObject obj) =>
        Client?.getSystemLoot((int)(obj.Name == "juniorPreviewBtn" ? GameSystemType.GST_EquipDrawGold : GameSystemType.GST_EquipDrawGems));

    public void closePreview()
    {
        mPreviewPanel.SetActive(false);
        // Rewound and enabled while the panel is hidden, so that the next preview grows from the
        // start again.
        mPreviewTween.ResetToBeginning();
        mPreviewTween.IsEnabled = true;
        // Makes the upper panel the last of its siblings again, undoing the index 0 that
        // ongetsystemloot gave it.
        mUpPartResaurce.OrNone()?.SiblingIndex = int.MaxValue;
    }

    public void onClickEquipRecycle()
    {
        if (recycling.LetPass())
            LeadTo("EquipRecycleUI");
    }

    public void onClickClose() => LeadBack();

    [Hears]
    public void onGetCardDrawInfo(List<CardDraw.Info> infos, int monthHotSpotCardID, List<int> dayHotSpotCardsID)
    {
        // Counts within the current round of ten. After 23 draws the rest is 3 and the text
        // promises the piece in 7 more; after 29 the rest is 9 and the next draw is the sure one;
        // after 30 it starts again at 10.
        var drawn = Find(O_EquipTenGems).DrawNum % Ten;
        mMustAchiveLabel.Text = drawn == Ten - 1
            ? "Guaranteed legendary equipment this time."
            : $"Draw {Ten - drawn} times more to receive legendary equipment.";
        var (gold, gems) = (Find(O_EquipGold), Find(O_EquipGems));
        // Without a player there are no tickets, so all four buttons show money.
        var (goldTickets, gemTickets) = (Global.player?.GoldEquipDrawTicket ?? 0, Global.player?.GemsEquipDrawTicket ?? 0);
        // The prices have to be written before ShowFree runs, since that only overwrites the cost
        // and hides the icon where a draw is free, and otherwise relies on what stands there.
        ShowPrice(gold, 1, goldTickets, mJuniorOneCost, mJuniorOneImage, mGold, scrollGold, mOwned[0]);
        ShowPrice(Find(O_EquipTenGold), Ten, goldTickets, mJuniorTenCost, mJuniorTenImage, mGold, scrollGold, mOwned[1]);
        ShowPrice(gems, 1, gemTickets, mSeniorOneCost, mSeniorOneImage, mGem, scrollGem, mOwned[2]);
        ShowPrice(Find(O_EquipTenGems), Ten, gemTickets, mSeniorTenCost, mSeniorTenImage, mGem, scrollGem, mOwned[3]);
        // A free gold draw needs both an attempt left today and a finished cooldown; a diamond
        // draw needs only the latter.
        ShowFree(gold is { FreeNum: > 0, Colddown: < 1 }, $"{gold.FreeNum}/{FreeGoldDraws}", mJuniorOneCost, mJuniorOneImage, mJuniorOneButtonText);
        ShowFree(gems.Colddown < 1, "", mSeniorOneCost, mSeniorOneImage, mSeniorOneButtonText);
        // With no free attempt left the wait counts as 0, so the meter rests and its label is free
        // for the message written below. That message must therefore come after this call.
        ShowWait(mJuniorFreeTimeLabel, gold.FreeNum > 0 ? gold.Colddown : 0);
        ShowWait(mSeniorFreeTimeLabel, gems.Colddown);
        if (gold.FreeNum < 1)
            mJuniorFreeTimeLabel.mLabel.Text = "Today's free attempts have been used up.";

        // Of several entries for one option the last one counts. An option missing from the answer
        // gets a fresh Info, so the callers need no check for null.
        CardDraw.Info Find(CardDraw.Option option) => infos.FindLast(i => i.Option == option) ?? new CardDraw.Info { Option = option };
    }

    [Hears(nameof(Client.OnGetSystemLoot))]
    public void ongetsystemloot(GameSystemType systemType, List<Reward> rewards)
    {
        // Loot of other systems arrives by the same message and is none of this window's concern.
        if (systemType is not (GameSystemType.GST_EquipDrawGold or GameSystemType.GST_EquipDrawGems))
            return;
        UIManager.Instance.TellOnce();
        if (rewards.Count == 0)
        {
            Message.Instance.sendNotice("No items can be previewed.");
            return;
        }

        mUpPartResaurce.OrNone()?.SiblingIndex = 0;
        mPreviewPanel.SetActive(true);
        UIManager.Instance.Fill(mPreviewGrid, mPreviewElement, "reward", rewards.OrderByDescending(static r => RewardLook.Of(r).Quality), static (UGUI_RewardItem cell, Reward reward) =>
        {
            cell.Attach(reward);
            // Emptied after Attach, so that no amount written there stays visible in the preview.
            cell.number.Text = "";
        });
    }

    protected override void MakeWay(UGUI_CardDrawResultUI show) => show.mItemParentUI = this;

    /// <summary>Tickets go before money, as soon as there are enough of them.</summary>
    private static void ShowPrice(CardDraw.Info info, int needed, int tickets, Label cost, Image icon, Picture money, Picture ticket, SceneObject owned)
    {
        // Shows how many tickets the player owns, not how many are taken. With 12 tickets both
        // buttons read x12; with 7 the single draw reads x7 and the tenfold one shows its price in
        // money.
        cost.Text = tickets >= needed ? $"x{tickets}" : $"{info.Price:N0}";
        icon.SetActive(true);
        icon.ShowPicture(tickets >= needed ? ticket : money);
        owned.SetActive(tickets >= needed);
    }

    private static void ShowFree(bool isFree, string text, Label cost, Image icon, Label caption)
    {
        caption.Text = isFree ? "Free" : "Single Draw";
        // The cost and icon set by ShowPrice stay as they are.
        if (!isFree)
            return;
        cost.Text = text;
        icon.SetActive(false);
    }

    private void ShowWait(UGUI_TimeMeterComponent meter, int seconds)
    {
        // A wait of less than a second stops the meter. Otherwise it gets the name of the method
        // on this object that asks for the offers again once the time is up.
        if (seconds < 1)
            meter.Rest();
        else
            meter.SetMeter("Next Attempt is free! ", "", seconds, Object, nameof(onFreeTimeMeterCall));
    }
}
