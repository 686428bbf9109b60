/*
 * Hosts the recycle pages and the panels they share: the equipment selection, the reward preview,
 * the rules and the mask. OpenWindow subscribes and clears every page before it shows the one
 * asked for. After that ClickSelectType switches pages, and SetPanelState keeps tabs, panels and
 * the shop button in line with the index. Pages reach the shared panels through their Window
 * property.
 */
using ClientCore;
using Engine;
using static ClientCore.SystemOnOffManager.ESystemOnOffType;

namespace Game;

/// <summary>What nobody needs is taken apart here, and what was spent on things and heroes comes back.</summary>
public sealed partial class UGUI_EquipRecycleUI : UGUI_UIBase, IEquipRecycle
{
    private const int FragmentPage = 3;

    /// <summary>
    /// Keyed by page index; a page without an entry is open to everyone.
    /// </summary>
    private static readonly Dictionary<int, FeatureGate> gates = new()
    {
        [2] = new(SOFT_HalidomReset, "Vemt cell Reset unlocks at Lv.{0}."),
        [FragmentPage] = new(SOFT_CardFragmentRecycle, "Recovery unlocks at Lv.{0}."),
    };

    /// <summary>
    /// Ordered by page index, so a page added or moved in typePanels needs the same change here.
    /// </summary>
    private static readonly SystemExplainType[] rules =
        [SystemExplainType.EP_EquipResolve, SystemExplainType.EP_EquipReset, SystemExplainType.EP_HalidomRest, SystemExplainType.EP_HeroFragRecyle, SystemExplainType.EP_HeroReset];

    /// <summary>One a page.</summary>
    public Image[] typeImages = null!;
    public Picture typeImageSelected = null!;
    /// <summary>
    /// Runs parallel to typeImages: the same index picks the tab and its panel.
    /// </summary>
    public RecyclePage[] typePanels = null!;
    public EquipSelectPanel equipSelectPanel = null!;
    public RecyclePreview mFragRecyclePreviewPage = null!;
    public SceneObject mEndLessShopBtn = null!;
    public SceneObject rulePanel = null!;
    public Label ruleText = null!;

    /// <summary>Covers the window while a hero is chosen.</summary>
    public SceneObject blackMask = null!;

    public override void OpenWindow()
    {
        base.OpenWindow();
        UIManager.Instance.GetUpPartResaurcePanel(Object)?.SiblingIndex = 2;
        foreach (var page in typePanels)
        {
            // Subscribed for as long as the window is open, and for all pages, so a hidden page
            // still hears the answers to its requests.
            page.Listen(WhileOpen);
            page.Clear();
        }

        foreach (var part in new[] { equipSelectPanel.Object, mFragRecyclePreviewPage.Object, rulePanel, blackMask })
            part.SetActive(false);
        // Comes after the clearing, so that the Show of the first page works on an empty choice.
        SetPanelState(currentOperationIndex);
    }

    public void ClickCloseWindow() => LeadBack();

    public void ClickSelectType(int index)
    {
        // Told before the checks, so a press on the page already shown counts for the guide too.
        GuideStepBase.TryComplete("GuideRecycle.TryCompleteStep5");
        // Without a gate the comparison is null == false, which is false, so pages 0, 1 and 4
        // pass. A gate that refuses leaves the current page as it is.
        if (index == currentOperationIndex || gates.GetValueOrDefault(index)?.LetPass() == false)
            return;
        currentOperationIndex = index;
        SetPanelState(index);
    }

    public void CliclRule()
    {
        UIManager.Instance.setSystemExplain(ruleText, rules[currentOperationIndex]);
        rulePanel.SetActive(true);
    }

    public void ClickCloseRulePanel() => rulePanel.SetActive(false);

    public void ClickOpenEndlessShop()
    {
        if (FeatureGate.Crusade.LetPass())
            UIManager.Instance.OpenUIAsync("OstrevandCrusadeShopUI");
    }

    public void clickOpenShop()
    {
        if (FeatureGate.Shop.LetPass())
            UIManager.Instance.OpenUIAsync("ShopUI");
    }

    public void onClickGotoCardDraw() => LeadTo("CardDrawUI");

    public void SetMask(bool bValue) => blackMask.SetActive(bValue);

    /// <summary>
    /// Finds the hero page by type, not by index; First throws if the window has none.
    /// </summary>
    public void SetHero(int cardID) => typePanels.OfType<UGUI_HeroResetPage>().First().SetHero(cardID);

    private void SetPanelState(int index)
    {
        // Seen on pages 0 to 2, hidden on 3 and 4.
        mEndLessShopBtn.SetActive(index < FragmentPage);
        for (var i = 0; i < typePanels.Length; i++)
        {
            typeImages[i].OverridePicture = i == index ? typeImageSelected : null;
            typePanels[i].SetActive(i == index);
        }

        // Called once the panel is active, and again at each return to the page, so prices and
        // lists are brought up to date.
        typePanels[index].Show();
    }

    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>The page that is shown: 0 takes equipment apart, 1 and 2 reset equipment and artifacts, 3 trades shards, 4 resets heroes.</summary>
        public int currentOperationIndex;
    }
}
