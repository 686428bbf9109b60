using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// Shows a shop whose goods change, in whatever window it hangs: <c>use ui/shop/goods</c> with this class and its
/// <see cref="mShopType"/>. The window lets it hear while it is open, and opens it.
/// </summary>
public partial class UGUI_Arena_ExchangeShopPage : Component
{
    public Shop.Type mShopType = Shop.Type.T_Arena;

    /// <summary>All but the tabs.</summary>
    public SceneObject mShopPanel = null!;

    /// <summary>What the player has of the shop's currency.</summary>
    public Label mPlayerArenaCoinValueLabel = null!;
    public Image mCurrencyImage = null!;

    /// <summary>How much there is of what the shelf takes besides.</summary>
    public SceneObject mRedMaterialObject = null!;
    public Image mRedMaterialImage = null!;
    public Label mRedMaterialText = null!;
    public Label mAutoRefreshTimeValueLabel = null!;

    /// <summary>Stands before a time that doesn't say itself what happens then.</summary>
    public SceneObject mAutoRefreshWords = null!;
    public SceneObject mRefreshButton = null!;
    public GridLayout mArticleInfoGroup = null!;
    public SceneObject mArticleObj = null!;
    public UGUI_Arena_ExchangeShopArticleBuyPromptPage mShowArticleBuyPromptDialogObj = null!;

    /// <summary>Asks how many are wanted, in shops that sell several at once.</summary>
    public UGUI_EndlessTowerShopNewBuyDetail mDetailPages = null!;

    /// <summary>The shelves: their names end with an underscore and the number of the group. Without any, all articles lie together.</summary>
    public Toggle[] mToggleGroup = [];

    private ShopModel? model;
    private int drawnOn;
    private Action? left;

    public ShopModel Model => model?.Type == mShopType ? model : model = new ShopModel(mShopType) { Shelf = mToggleGroup.Length > 0 ? 0 : null };

    protected static Client? Client => GameUpdate.Instance.Client;

    /// <summary>Shows the shop, and asks the server what it has now.</summary>
    /// <param name="then">What follows when the player leaves a shop with a way out of its own.</param>
    public void Open(Action? then = null)
    {
        left = then;

        // Over the resource bar, so that its questions cover that too.
        Object.SetActive(true);
        Object.SiblingIndex = int.MaxValue;
        CloseQuestions();
        Ask();
    }

    /// <summary>For a button below the shop, where it lies over another page of its window.</summary>
    public void onClickExit()
    {
        Object.SetActive(false);
        left?.Invoke();
    }

    public virtual void Ask() => Client?.getCommodities((int)mShopType);

    [Hears]
    public void OnGetCommodities(Shop.Info theShopInfo)
    {
        if (!Model.Take(theShopInfo))
            return;
        if (Model.Article is null)
            CloseQuestions();
        Draw();
    }

    /// <summary>Asks anew once other goods are there, before the player pays to see others, and on a new day.</summary>
    [Hears]
    public void onServerTime(int year, int month, int day, int hour, int minute, int second, int dst)
    {
        if (Object.IsActive && Model.Stock is not null && (day != drawnOn || mAutoRefreshTimeValueLabel.Text != Model.NextChange(Global.ServerHour)))
            Ask();
    }

    public void onselectTips(bool isOn)
    {
        if (!isOn)
            return;
        UIManager.Instance.PlayerAudioOnClickButton();
        Model.Shelf = ShelfOf(mToggleGroup.First(static tab => tab.IsOn));
        Draw();
    }

    public void onArticleClick(UGUI_Arena_ShopArticleTipsGrid cell) => AskFor(cell, Model.Kind.SellsSeveral);

    /// <summary>Asks whether the player wants an article, or how often.</summary>
    internal void AskFor(UGUI_Arena_ShopArticleTipsGrid cell, bool isSeveral)
    {
        if (cell.GetCommodity() is not { } article)
            return;
        if (Model.LockOf(article) is { } locked)
        {
            Message.Instance.sendNotice(locked);
            return;
        }

        Model.Want(Model.Stock!.Commodities.IndexOf(article));
        if (isSeveral)
            mDetailPages.ShowArticleBuyPrompty(Model, onClickRealBuyItem);
        else
            mShowArticleBuyPromptDialogObj.ShowArticleBuyPrompty(article, onClickRealBuyItem);
    }

    public void onClickRealBuyItem()
    {
        if (Model.Article is not null)
            Client?.buyCommodity((int)mShopType, Model.Position, Model.Quantity);
    }

    [Hears]
    public void onBuyCommodity(SysError result)
    {
        if (Client?.Question is not C2S_BuyCommodity question || question.ShopType != mShopType)
        {
            GameUpdate.Instance.LeaveUntold(this);
            return;
        }

        if (Model.Kind.Refusals.Tell(result))
            return;
        CloseQuestions();
        Message.Instance.sendNotice("Purchased!");
        Ask();
    }

    public virtual void onClickRefreshBtn()
    {
        if (Model.Stock is not { } stock)
            return;
        var cost = Purse.AmountOf(stock.RefreshCost);
        if (Model.Kind.TooPoorToRefresh is { } text && stock.OwnValue < cost)
        {
            Message.Instance.SendMessageBoxNotice(text);
            return;
        }

        if (!Purse.CanPay(stock.RefreshCost))
            return;
        var question = cost < 1 ? ShopKind.FreeRefreshQuestion : Model.Kind.RefreshQuestion;
        Message.Instance.sendMessageBox(new sMessageBoxInfo
        {
            szContent = string.Format(question, cost, stock.RefreshCount - 1, stock.RefreshCost),
            callback = onClickIdentRefresh,
        });
    }

    public void onClickIdentRefresh(bool ok, bool cancel)
    {
        if (ok)
            Client?.refreshCommodities((int)mShopType);
    }

    [Hears]
    public void onRefreshCommodities(SysError result)
    {
        if (Client?.Question is not C2S_RefreshCommodities question || question.ShopType != mShopType || ShopKind.RefreshRefusals.Tell(result))
            return;
        Ask();
        Message.Instance.sendNotice(Model.Kind.Refreshed);
    }

    [Hears]
    public void onNotifyModified(ModifiedAttributeType attrType, int value, int absValue) => ShowPurse();

    /// <summary>Draws the goods anew, for a window that has learned what opens them.</summary>
    public void Draw()
    {
        drawnOn = Global.serverTimeDay;
        ShowPurse();
        mCurrencyImage.Show(RewardKind.Of(Model.Kind.Currency).Icon);
        mAutoRefreshTimeValueLabel.Text = Model.NextChange(Global.ServerHour);
        mAutoRefreshWords.SetActive(!Model.Kind.Today.Contains("reset", StringComparison.OrdinalIgnoreCase));
        mRefreshButton.SetActive(Model.CanRefresh);
        var material = Model.Shown.SelectMany(static entry => entry.Article.ExchangeMaterials).OfType<IReward>().FirstOrDefault();
        mRedMaterialObject.SetActive(material is not null);
        mRedMaterialImage.Show(material is null ? null : RewardLook.Of(material).Icon);
        mRedMaterialText.Text = material is null ? "" : $"{Purse.CountOf(material)}";
        foreach (var tab in mToggleGroup)
        {
            tab.SetActive(Model.Has(ShelfOf(tab)));
            if (mShopPanel.IsSwitchedOn)
                tab.SetSilently(ShelfOf(tab) == Model.Shelf);
        }

        mArticleObj.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mArticleInfoGroup);
        foreach (var (position, article) in Model.Shown)
            UIManager.Instance.AddChildElementByTemplete(mArticleObj, $"{position}").Get<UGUI_Arena_ShopArticleTipsGrid>()!.Attach(article, Model.LockOf(article));
    }

    private static int ShelfOf(Toggle tab) => int.TryParse(tab.Object.Name.Split('_').ElementAtOrDefault(1), out var shelf) ? shelf : 0;

    private void ShowPurse() =>
        mPlayerArenaCoinValueLabel.Text = $"{Purse.CountOf(new NReward(Model.Kind.Currency, 0)) ?? Model.Stock?.OwnValue ?? 0:N0}";

    private void CloseQuestions()
    {
        mShowArticleBuyPromptDialogObj.ClearCallBack();
        mDetailPages.SetActive(false);
    }
}
