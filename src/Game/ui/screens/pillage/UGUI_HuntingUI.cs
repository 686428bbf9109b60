/*
 * Lets the player choose an artifact, see its recipe, combine it and set out after the pieces that
 * are missing. OpenWindow resets the state and asks for the products; onGetMineProducts builds a
 * cell for each and asks for its recipe, and onGetItemCombieinfo stores the recipe and draws its
 * progress. The selected product, curSelectItem, decides which recipe showItemDetail lays out.
 * When the bag changes, ShowPieces runs the stored recipes through the same path again. A click on
 * a missing piece asks for rivals, whose answer opens the hunt page.
 */
using ClientCore;
using Engine;
using static ClientCore.Item.Type;

namespace Game;

/// <summary>Where artifacts are put together, and where those are hunted who have the pieces that are missing.</summary>
public sealed partial class UGUI_HuntingUI : UGUI_UIBase
{
    private const float ShineTime = 1.2f;

    private static readonly Refusals<SysError> combining = new("System error.")
    {
        [SysError.E_NoEnoughMaterial] = "Not enough shards.",
        [SysError.E_NoEnoughLevel] = "Player level is too low.",
    };

    public SceneObject mVemtCombinePage = null!;
    public SceneObject mHuntPage = null!;
    public SceneObject mLogPage = null!;
    public SceneObject mTeamInfoPage = null!;
    public SceneObject mRulePage = null!;
    public Label mRuleText = null!;
    public GridLayout mVemtGrid = null!;

    /// <summary>A product. Its mark shows when all of its pieces are there.</summary>
    public UGUI_ItemTipsGrid mVemtElement = null!;
    public Label mVemtName = null!;
    public Label mVemtDesc = null!;
    public Image mVemtIcon = null!;
    public Image mVemtQuality = null!;

    /// <summary>How many of the product the player has.</summary>
    public Label mVemtLevel = null!;
    public Label mPrice = null!;
    public SceneObject mVemtEffect = null!;
    public SceneObject mThreeContainer = null!;
    public SceneObject mFourContainer = null!;
    public SceneObject mFiveContainer = null!;
    public SceneObject mSixContainer = null!;
    public UGUI_ItemTipsGrid[] mThreeItems = null!;
    public UGUI_ItemTipsGrid[] mFourItems = null!;
    public UGUI_ItemTipsGrid[] mFiveItems = null!;
    public UGUI_ItemTipsGrid[] mSixItems = null!;
    public SceneObject? mUpPartResaurce;

    /// <summary>
    /// Refilled with each list of products. Lookups use what getItemTemplate returns, so those
    /// templates must equal the listed ones.
    /// </summary>
    private readonly Dictionary<ItemTemplate, UGUI_ItemTipsGrid> mProductDict = [];
    /// <summary>
    /// Not emptied along with mProductDict; a newer recipe replaces the older one. Combining needs
    /// an entry here.
    /// </summary>
    private readonly Dictionary<ItemTemplate, ItemCombine.Info> mProductCombineDict = [];

    /// <summary>The cells of the recipe that is shown.</summary>
    private UGUI_ItemTipsGrid[] tipsGrid = [];
    /// <summary>
    /// The piece last asked for since the window opened; T_Unknown and 0 stand for none.
    /// </summary>
    private (Item.Type, int) lastHunted;

    private static ClientBagData Bag => ClientData.BagData;

    public override void OpenWindow()
    {
        base.OpenWindow();
        mUpPartResaurce = UIManager.Instance.GetUpPartResaurcePanel(Object);

        // Below the pages, which need its room.
        mUpPartResaurce?.SiblingIndex = mLogPage.SiblingIndex;
        UIManager.Instance.setSystemExplain(mRuleText, SystemExplainType.EP_Rob);
        // ShowPieces does nothing while this is on, so it has to start switched off.
        mVemtEffect.SetActive(false);
        (lastHunted, nextPoint, guardEnd, mResShopInfo, mProtectInfo) = ((T_Unknown, 0), null, null, null, null);
        // Blank until the protection info arrives, so that no count from an earlier opening is
        // seen.
        mProtectNumLabel.Text = "";
        mGuarded.SetActive(false);
        Client?.getResShopInfo((int)ResShop.Type.T_PillagePoint);
        Client?.getPillageProtectInfo();
        // Shows the artifacts and asks for the products. It has to come before the hunt is taken
        // up again, because it would switch the hunt page off.
        onClickCloseHunting();

        // The hunt goes on where a fight has interrupted it.
        if (RobManager.needOpenPillObjPage)
            AskForTargets(isNew: false);
        // Cleared either way, so the next ordinary opening starts with the artifacts.
        RobManager.needOpenPillObjPage = false;
    }

    public void onClickClose() => LeadBack();

    public void onClickRule() => mRulePage.SetActive(true);

    public void onClickCloseRule() => mRulePage.SetActive(false);

    public void onClickSelectVemtItem(UGUI_ItemTipsGrid cell) => Select(ItemTemplateSet.Instance.getItemTemplate(cell.ItemType, cell.ItemID));

    public void onClickSelectVemtMaterial(UGUI_ItemTipsGrid cell)
    {
        // Comes before the checks, so the guide moves on even if the click leads nowhere.
        GuideStepBase.TryComplete("GuideHunt.TryCompleteStep16");
        // ShowMaterial switches this mark on only for material that is lacking, so a click on one
        // the player has enough of ends here.
        if (!cell.mSpr.Exists() || !cell.mSpr.Object.IsSwitchedOn)
            return;
        var piece = ItemTemplateSet.Instance.getItemTemplate(cell.ItemType, cell.ItemID);
        if (IsHunted(piece))
        {
            // The last argument asks for new rivals. It is true for the first click on a piece and
            // false when the same piece is clicked again, so lastHunted may change only
            // afterwards.
            Client?.getPillageTargets(piece.ItemType, piece.ID, lastHunted != (piece.ItemType, piece.ID));
            lastHunted = (piece.ItemType, piece.ID);
        }
        else if (mProductDict.ContainsKey(piece))
        {
            // A missing whole artifact that can itself be made leads to its own recipe.
            Select(piece);
        }
        else
        {
            Message.Instance.sendNotice($"Not enough {piece.Name}");
        }
    }

    public void onClickCombine()
    {
        // Until the recipe of the selected product has arrived there is no CombineID to send, and
        // the click does nothing.
        if (curSelectItem is not null && mProductCombineDict.TryGetValue(curSelectItem, out var recipe))
            Client?.itemCombine(recipe.CombineID);
    }

    [Hears(nameof(Bag.OnGetMineProducts))]
    public void onGetMineProducts(List<ItemTemplate> items)
    {
        mProductDict.Clear();
        mVemtElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mVemtGrid);
        // The sort is stable, so products of equal quality keep the order in which they came.
        List<ItemTemplate> products = [.. items.OrderByDescending(static item => item.Quality)];
        // A choice already made is kept. Otherwise the first product of the highest quality is
        // taken, or null from an empty list.
        curSelectItem ??= products.FirstOrDefault();
        foreach (var product in products)
        {
            var cell = UIManager.Instance.AddChildElementByTemplete(mVemtElement.Object, $"{product.ID}").Get<UGUI_ItemTipsGrid>()!;
            cell.Attach(product.ItemType, product.ID, -1);
            cell.SetDesc(product.Description);
            mProductDict[product] = cell;
        }

        ShowSelected();
        // A second pass, because the answer to each request looks for its cell in mProductDict,
        // which has to be complete by then.
        foreach (var product in products)
            Bag.GetMineProductsCombineInfoByDstItem(product.ItemType, product.ID);
    }

    [Hears(nameof(Bag.OnGetMineProductsCombineInfoByDstItem))]
    public void onGetItemCombieinfo(ItemCombine.Info info)
    {
        var product = ItemTemplateSet.Instance.getItemTemplate(info.DstItemType, info.DstItemID);
        mProductCombineDict[product] = info;
        if (mProductDict.TryGetValue(product, out var cell))
        {
            // Counts kinds of material, not pieces: a recipe of four materials with three in full
            // number shows 3/4, and the mark waits for 4/4.
            var held = info.Materials.Count(IsHeld);
            cell.SetItemNumber($"{held}/{info.Materials.Count}");
            cell.mSpr.SetActive(held == info.Materials.Count);
        }

        if (product == curSelectItem)
            showItemDetail(info);
    }

    [Hears(nameof(Bag.OnBagDataChanged))]
    private void ShowPieces()
    {
        // What has just become an artifact is seen until it shines no more.
        if (mVemtEffect.IsSwitchedOn)
            return;
        // Loops over a copy, because onGetItemCombieinfo writes to the same dictionary.
        foreach (var recipe in mProductCombineDict.Values.ToList())
            onGetItemCombieinfo(recipe);
    }

    [Hears]
    public void onItemCombine(SysError result, Reward? reward)
    {
        // A success without a reward also ends here, with neither shine nor prompt.
        if (combining.Tell(result) || reward is null)
            return;

        // The player may look at another recipe before they have shone.
        var shining = tipsGrid;
        foreach (var cell in shining)
        {
            cell.mStartHoleTemplete?.SetActive(true);
            cell.mSpr.SetActive(false);
        }

        mVemtEffect.SetActive(true);
        After(ShineTime, () =>
        {
            foreach (var cell in shining)
                cell.mStartHoleTemplete?.SetActive(false);
            // Lets ShowPieces work again. Bag changes it passed over are made good by the request
            // for products below, which has the recipes read anew.
            mVemtEffect.SetActive(false);
            Message.Instance.SendGetRewardPrompt([reward]);
            // With no choice left, onGetMineProducts selects the first product again.
            curSelectItem = null;
            Bag.GetMineProducts();
        });
    }

    /// <summary>Pieces are hunted. Whole artifacts are made, and what feeds them is found elsewhere.</summary>
    private static bool IsHunted(ItemTemplate item) => item.ItemType != T_Halidom || ItemLook.IsPiece(item);

    private static bool IsHeld(MaterialInfo material) => Owned(material) >= material.ItemNum;

    private static int Owned(MaterialInfo material) => Bag.GetEquipNoTrain(material.ItemType, material.ItemID);

    /// <summary>
    /// A whole artifact has an ID divisible by 1,000: 12000 is whole, 12003 is not.
    /// </summary>
    private static bool IsWhole(MaterialInfo material) => material.ItemType == T_Halidom && material.ItemID % 1000 == 0;

    private void Select(ItemTemplate product)
    {
        // Set before a recipe is requested, since onGetItemCombieinfo draws details only for the
        // selected product.
        curSelectItem = product;
        ShowSelected();
        if (mProductCombineDict.TryGetValue(product, out var recipe))
            showItemDetail(recipe);
        else
            Bag.GetMineProductsCombineInfoByDstItem(product.ItemType, product.ID);
    }

    private void ShowSelected()
    {
        foreach (var (product, cell) in mProductDict)
            cell.mPointImage.SetActive(product == curSelectItem);
    }

    private void showItemDetail(ItemCombine.Info info)
    {
        var product = ItemTemplateSet.Instance.getItemTemplate(info.DstItemType, info.DstItemID);
        mVemtName.Text = UIManager.Instance.setTextColor(product.Quality, product.Name);
        mVemtDesc.Text = product.Description;
        mVemtIcon.Show(ItemLook.IconOf(product));
        mVemtQuality.Show(ItemLook.FrameOf(product.Quality));
        mVemtLevel.Text = $"{Bag.GetEquipNumInBag(product.ItemType, product.ID)}";
        mPrice.Text = $"{info.Gold:N0}";

        // Whole artifacts come first, the last of them at the front.
        List<MaterialInfo> materials = [.. info.Materials.Where(IsWhole).Reverse(), .. info.Materials.Where(static material => !IsWhole(material))];
        var places = new[] { (mThreeContainer, mThreeItems), (mFourContainer, mFourItems), (mFiveContainer, mFiveItems), (mSixContainer, mSixItems) };
        // Takes the first layout with room enough, so they must stand from small to large. If they
        // have 3, 4, 5 and 6 cells, two materials go into the first and five into the third; more
        // than six fall back to the last.
        tipsGrid = places.FirstOrDefault(layout => layout.Item2.Length >= materials.Count, places[^1]).Item2;
        // Compares the arrays by reference, so just the container of the chosen one is shown.
        foreach (var (container, cells) in places)
            container.SetActive(cells == tipsGrid);
        UIManager.Instance.Fill(tipsGrid, materials, ShowMaterial);
    }

    private static void ShowMaterial(UGUI_ItemTipsGrid cell, MaterialInfo material)
    {
        cell.Attach(material.ItemType, material.ItemID, -1);
        var owned = Owned(material);
        // The needed number is given only above one: 2 of 5 reads 2/5, while for a single one the
        // owned count stands alone.
        cell.SetItemNumber(material.ItemNum > 1 ? $"{owned}/{material.ItemNum}" : $"{owned}");
        cell.ItemNum = owned;
        // Here the mark means lacking, the opposite of the product cells, and
        // onClickSelectVemtMaterial depends on it.
        cell.mSpr.SetActive(!IsHeld(material));
        var item = ItemTemplateSet.Instance.getItemTemplate(material.ItemType, material.ItemID);
        // A piece always has its plain name. A whole artifact is named, in its colour and with its
        // count, only once the player owns one.
        cell.mHalidomName.Show(!IsWhole(material) ? item.Name : owned < 1 ? "" : $"{UIManager.Instance.setTextColor(item.Quality, item.Name)} ({owned}/{material.ItemNum})");
    }
}
