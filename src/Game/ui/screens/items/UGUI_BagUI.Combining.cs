/*
 * Handles recipes for the chosen piece, from the server's answer to the finished item.
 * `ShowButtons` asks for the recipe, `OnGetItemCombineInfo` keeps it in `mCurCombineInfo` and
 * picks between the plain page and the page with materials, and `Combine` acts on what is kept.
 * The result comes back through `onItemCombine`, which shows the reward or the refusal. Where
 * pieces are lacking, `FindSources` opens the window that tells where to get them.
 */
using ClientCore;
using Engine;
using static ClientCore.Item.Type;
using static ClientCore.SysError;
using static ClientCore.SystemOnOffManager;

namespace Game;

// Pieces that make a whole.
public partial class UGUI_BagUI
{
    /// <summary>From this quality on, the page tells all that a recipe takes.</summary>
    private const int Red = 5;

    public SceneObject mCombineBtn = null!;
    public Label mCombineText = null!;
    public SceneObject mCombineCost = null!;

    /// <summary>What combining costs, on each of the two pages.</summary>
    public Label[] mCombineGold = null!;
    public SceneObject mRedItemCombineDescPage = null!;
    public Label mRedCombineDescText = null!;
    public GridLayout mRedCombineGrid = null!;
    public SceneObject mRedCombineItemElement = null!;
    public Button mRedCombineBtn = null!;

    /// <summary>
    /// Null while no recipe is known for the chosen item; `Combine` then does nothing. It survives
    /// a change of selection only if the new item is among its materials.
    /// </summary>
    private ItemCombine.Info? mCurCombineInfo;

    [Hears]
    public void OnGetItemCombineInfo(ItemCombine.Info info)
    {
        // The answer may come after the player has chosen something else; a recipe that doesn't
        // use the current item is dropped.
        if (mCurSelItem is not { } item || !Uses(info, item))
            return;
        mCurCombineInfo = info;
        var isArtifact = info.DstItemType == T_Halidom;
        mCombineText.Text = isArtifact ? "Synthesis" : "Combine";
        var target = ItemTemplateSet.Instance.getItemTemplate(info.DstItemType, info.DstItemID);
        // Only a quality of exactly 5 leads to the page with materials, and artifacts never do.
        var isRed = !isArtifact && target.Quality == Red;
        mCombineBtn.SetActive(!isRed);
        // Artifacts show no cost because their button leads to the hunting window instead of
        // combining here.
        mCombineCost.SetActive(!isRed && !isArtifact);
        foreach (var label in mCombineGold)
            label.Text = $"{info.Gold:N0}";
        mDefaultDescPage.SetActive(!isRed);
        mRedItemCombineDescPage.SetActive(isRed);
        if (isRed)
            ShowMaterials(target, info.Materials);
    }

    [Hears]
    public void onItemCombine(SysError result, Reward? reward)
    {
        if (result == E_Ok && reward is not null)
        {
            TellRewards([reward], UGUI_GetRewardPromptBoxUI.mBoxType.GT_Combie);
            return;
        }

        Refusals.Combining.Tell(result);
        // Below quality 5 a shortage opens the sources of the target at once. The page with
        // materials has a cell for each, and a click there finds the sources of that one.
        if (result == E_NoEnoughMaterial && mCurCombineInfo is { } info
            && ItemTemplateSet.Instance.getItemTemplate(info.DstItemType, info.DstItemID) is { Quality: < Red } target)
            FindSources(target);
    }

    public void onClickRedCombineMaterial(UGUI_ClickItem cell)
    {
        // An ID of -1 marks a cell without a usable item, so the click is ignored.
        if (cell.mItem is { ID: not -1 } material)
            FindSources(material);
    }

    public void onClickFindItem()
    {
        if (mCurSelItem is { } item)
            FindSources(item.Template);
    }

    private static bool Uses(ItemCombine.Info recipe, Item item) => recipe.Materials.Exists(m => m.ItemType == item.ItemType && m.ItemID == item.ID);

    private static bool checkHuntingUIOpenLevel() => new FeatureGate(ESystemOnOffType.SOFT_Pillage, "Vemt Cell Combine unlocks at Lv.{0}.").LetPass();

    private static void FindSources(ItemTemplate item) =>
        UIManager.Instance.Open(new UGUI_ItemMaterialUI.Arguments { mCurrentItem = item });

    /// <summary>
    /// Takes the panel back to its plain state. `ShowButtons` calls this before asking for a new
    /// recipe, so the button of the former item doesn't stay until the answer comes.
    /// </summary>
    private void ForgetRecipe()
    {
        mCurCombineInfo = null;
        mCombineBtn.SetActive(false);
        mCombineCost.SetActive(false);
        mRedItemCombineDescPage.SetActive(false);
        mDefaultDescPage.SetActive(true);
    }

    /// <summary>Artifacts are put together where their pieces are hunted.</summary>
    private void Combine()
    {
        if (mCurCombineInfo is not { } info)
            return;
        if (info.DstItemType != T_Halidom)
        {
            // The level is checked before anything is sent. Without a player the comparison with
            // null is false, and the request goes out.
            if (Global.player?.Level < info.Level)
                Message.Instance.sendNotice($"Player level is too low. This can be combined from Lv.{info.Level} on.");
            else
                Client?.itemCombine(info.CombineID);
            return;
        }

        if (checkHuntingUIOpenLevel())
            LeadTo(new UGUI_HuntingUI.Arguments { curSelectItem = ItemTemplateSet.Instance.getItemTemplate(T_Halidom, info.DstItemID) });
    }

    private void ShowMaterials(ItemTemplate target, List<MaterialInfo> materials)
    {
        mRedCombineDescText.Text = target.Description;
        mRedCombineItemElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mRedCombineGrid);
        var isEnough = true;
        // Materials come first and the rest after them, as false sorts before true; each group
        // keeps the order of the recipe.
        foreach (var need in materials.OrderBy(static m => m.ItemType != T_Material))
        {
            var cell = UIManager.Instance.AddChildElementByTemplete(mRedCombineItemElement, "0").Get<UGUI_ItemGridInfo>()!;
            // `&=` evaluates its right side even after a shortage; with `&&` the cells after the
            // first lacking one would stay unfilled.
            isEnough &= cell.ShowNeed(ItemTemplateSet.Instance.getItemTemplate(need.ItemType, need.ItemID), need.ItemNumOwned, need.ItemNum);
        }

        mRedCombineBtn.IsInteractable = isEnough;
    }
}
