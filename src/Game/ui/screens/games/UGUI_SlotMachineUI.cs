using ClientCore;
using Engine;

namespace Game;

/// <summary>The slot machine. What it shows may be changed until the player claims it; gem essences stay, and six of them win the grand reward.</summary>
public sealed partial class UGUI_SlotMachineUI : EventWindow
{
    /// <summary>The symbol that stays when the others are changed.</summary>
    public const string TopSymbol = "Icon_JewelFragment";

    private const double ResultTime = 4;
    private const int None = -1;

    public UGUI_SlotMachineRock[] mImgItems = null!;
    public Label mResetLabel = null!;
    public SceneObject mBoxReward = null!;
    public Image mBoxBar = null!;
    public Label mBoxLabel = null!;

    /// <summary>Where the player rocks the machine.</summary>
    public SceneObject mRockPage = null!;
    public SceneObject mPriceObject = null!;
    public Label mPriceLabel = null!;
    public SceneObject mFreeObject = null!;
    public Label mFreeLabel = null!;

    /// <summary>What the machine pays as it stands.</summary>
    public SceneObject mRewardPage = null!;
    public GridLayout mRewardGrid = null!;
    public SceneObject mRewardElement = null!;
    public SceneObject mDescObject = null!;
    public SceneObject mChangeBtn = null!;
    public SceneObject mChangePriceObject = null!;
    public Label mChangePriceLabel = null!;
    public SceneObject mChangeFreeObject = null!;

    /// <summary>Those that rest while the reels run.</summary>
    public Button[] mButtons = null!;

    private Json mJson = Json.None;
    private double resetsAt;

    /// <summary>A new day has begun, and the window doesn't know yet what that brings.</summary>
    private bool isReset;

    protected override int ActivityID => EventID.Slots;

    protected override IEnumerable<Button> Lockable => mButtons;

    public override void OpenWindow()
    {
        mJson = Json.None;
        mSelectPage.SetActive(false);
        mPreviewPage.SetActive(false);
        base.OpenWindow();
    }

    public void onClickStart()
    {
        if (!mJson.Exists)
            return;
        if (mJson["CurSelected"].Int == None)
            showSelectPage();
        else
            Spend(mJson["FreeNum"].Int > 0 ? 0 : mJson["Price"].Int, "Rock", showRockNotice, static isAsking => showRockNotice = isAsking, () => Do("start"));
    }

    public void onClickChangeResult() =>
        Spend(mJson["FreeModifyNum"].Int > 0 ? 0 : mJson["ModifyPrice"].Int, "change", showChangeNotice, static isAsking => showChangeNotice = isAsking, () => Do("modify"));

    public void onClickGetReward() => Do("get");

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!mJson.Exists)
            return;
        var left = Clock.SecondsUntil(resetsAt);
        mResetLabel.Text = $"Reset Countdown: {UIManager.Instance.ShowTimeBySecond(left)}";
        if (left > 0 || isReset)
            return;
        isReset = true;
        Client?.getActivityInfo(ActivityID);
    }

    protected override void ShowPeriod(Activity entry) => mActivityTimeText.Text = $"Activity Time: {entry.getFormatedTimeString(Global.hasServerZone)}";

    protected override void Show(Json activity)
    {
        // Among other offers, the first is marked.
        if (activity["BigRewards"].Text != mJson["BigRewards"].Text)
            curSelIndex = 0;
        mJson = activity;
        resetsAt = Clock.RealTime + activity["ResetLeftTime"].Int;
        isReset = false;
        ShowBoxes();

        // The result would be told before the reels show it.
        if (!IsBusy)
            Fill();
    }

    protected override void OnDone(Json answer, List<Reward> rewards)
    {
        if (answer["type"].Text is not ("start" or "modify"))
        {
            base.OnDone(answer, rewards);
            return;
        }

        mRockPage.SetActive(false);
        mRewardPage.SetActive(false);
        foreach (var (reel, image) in mImgItems.Zip(answer["Images"]))
            reel.setResult(image[1].Text);

        // Nothing else can be asked for until the reels stand.
        Watch(Wait.RealSeconds(ResultTime), Fill);
    }

    /// <summary>Asks before it takes diamonds, until the player doesn't want to be asked any more.</summary>
    private static void Spend(int price, string word, bool isAsking, Action<bool> remember, Action action)
    {
        if (!Purse.CanPay(new NReward(AttributeType.AT_Gems, price)))
            return;
        if (price == 0 || !isAsking)
        {
            action();
            return;
        }

        Message.Instance.sendMessageBox(new sMessageBoxInfo
        {
            type = eMessageBoxType.MB_BothWithSel,
            szContent = $"Do you want to use {Texts.Count(price, "diamond")} to {word}?",
            callback = (isClickOk, isSelect) =>
            {
                if (!isClickOk)
                    return;
                remember(!isSelect);
                action();
            },
        });
    }

    private void Do(string type, int param = 0) => Do(Json.Object(("type", type), ("param", param)));

    private void Fill()
    {
        var strip = mJson["AllImages"].Select(static image => image[1].Text).Distinct().ToList();
        var images = mJson["CurImages"].Select(static image => image[1].Text).ToList();
        foreach (var (i, reel) in mImgItems.Index())
        {
            var key = images.ElementAtOrDefault(i) ?? strip.ElementAtOrDefault(i) ?? "";
            reel.setImgs(strip, key, images.Count > 0 && key == TopSymbol);
        }

        ShowGrandReward();
        ShowPrice(images.Count > 0);
        if (images.Count > 0)
            ShowResult(isFinal: images.TrueForAll(static key => key == TopSymbol));
        if (mSelectPage.IsSwitchedOn)
            FillOffers();
    }

    private void ShowBoxes()
    {
        var most = UGUI_SlotMachineBoxElement.ShowAll(mBoxReward, mJson["CountRewards"], ActivityID);
        mBoxBar.FillAmount = (float)mJson["Count"].Int / most;
        mBoxLabel.Text = $"Claim required times to gain rewards below: {mJson["Count"].Int}/{most}";
    }

    private void ShowPrice(bool isWon)
    {
        mRewardPage.SetActive(isWon);
        mRockPage.SetActive(!isWon);
        var free = mJson["FreeNum"].Int;
        mFreeObject.SetActive(free > 0);
        mFreeLabel.Text = $"Free Attempts: {free}";
        mPriceObject.SetActive(free < 1);
        mPriceLabel.Text = mJson["Price"].Text;
    }

    private void ShowResult(bool isFinal)
    {
        // The grand reward, which comes last, is seen first.
        UIManager.Instance.ShowRewards(mRewardGrid, mRewardElement, Enumerable.Reverse(UIManager.Instance.ParseRewards(mJson["ImageRewards"])));
        var free = mJson["FreeModifyNum"].Int;
        mDescObject.SetActive(!isFinal);
        mChangeBtn.SetActive(!isFinal);
        mChangeFreeObject.SetActive(free > 0);
        mChangePriceObject.SetActive(free < 1);
        mChangePriceLabel.Text = mJson["ModifyPrice"].Text;
    }

    [Forwarded]
    private sealed class Memory
    {
        /// <summary>Whether the player is asked before the machine takes diamonds.</summary>
        public bool showRockNotice = true;

        /// <summary>The same for a change of what it shows.</summary>
        public bool showChangeNotice = true;

        /// <summary>The same for other grand rewards.</summary>
        public bool showRefreshNotice = true;
    }
}
