using ClientCore;
using Engine;
using static ClientCore.SystemOnOffManager;

namespace Game;

/// <summary>All equipment of the player, on heroes or in the bag, and four pages to work on the chosen piece.</summary>
public sealed partial class UGUI_HeroEquipBagUI : UGUI_UIBase
{
    private const int EnhancePage = 0;
    private const int RefinePage = 1;
    private const int StarPage = 2;
    private const int SourcePage = 3;

    private static readonly FeatureGate refining = new(ESystemOnOffType.SOFT_EquipRefining, "Equipment Refine unlocks at Lv.{0}.");
    private static readonly FeatureGate rising = new(ESystemOnOffType.SOFT_EquipRiseStar, "Star Upgrade unlocks at Lv.{0}.");

    /// <summary>One a page.</summary>
    public Toggle[] mTabs = null!;

    /// <summary>Enhancing, refining, stars and sources.</summary>
    public SceneObject[] mPages = null!;

    /// <summary>The chosen piece, above the pages that work on it.</summary>
    public SceneObject mPiece = null!;
    public Image mItemIcon = null!;
    public Image mItemFrame = null!;
    public Label mItemName = null!;
    public Label mItemOwner = null!;
    public Layout mStarGrid = null!;
    public SceneObject mStar = null!;
    public SceneObject mStarEmpty = null!;

    private readonly List<string> addString = [];

    public override void OpenWindow()
    {
        base.OpenWindow();
        UIManager.Instance.checkUIOpened(Object.Name);
        UIManager.Instance.GetUpPartResaurcePanel(Object)?.SiblingIndex = mPiece.SiblingIndex;
        checkTipsState();
        (isClickState, addNum) = (false, 1);
        mPreviewPage.SetActive(false);
        mStrengthEffect.SetActive(false);
        mStarUpEffect.SetActive(false);
        mNormalUpstarHint.SetActive(false);
        mSortTemplate.SetActive(false);
        var known = currentSelectItem?.Index;
        (currentSelectItem, mSortType) = (null, EquipSortType.EST_Unknown);
        clickSortItemByType((int)EquipSortType.EST_Hero);
        if (itemDict.Count == 0)
            SelectPanelType(defaultSubIndex);
        else if (itemDict.Find(r => r.Item.Index == known).Item is { } piece && piece != currentSelectItem)
            SelectEquip(piece);
        ClientData.CardsData.getCards(false);
    }

    public void ClickCloseWindow()
    {
        if (GuideStepBase.Runs("GuideStepEquipRefine"))
        {
            GuideStepBase.TryComplete("GuideStepEquipRefine.TryCompleteStep7");
            Global.mCurrentMainUI = "MainUI";
        }

        UIManager.Instance.ClickExcitOneUI(Object.Name);
    }

    public void ClickStrength(bool isOn) => Turn(isOn, EnhancePage);

    public void ClickRefine(bool isOn)
    {
        if (Turn(isOn, RefinePage, refining))
            GuideStepBase.TryComplete("GuideStepEquipRefine.TryCompleteStep4");
    }

    public void ClickStarUp(bool isOn)
    {
        if (Turn(isOn, StarPage, rising))
            GuideStepBase.TryComplete("GuideEquipUpstar.TryCompleteStep3");
    }

    public void ClickSource(bool isOn) => Turn(isOn, SourcePage);

    /// <summary>Shows a page. Those that need an answer first appear with it.</summary>
    public void SelectPanelType(int index)
    {
        UGUI_HeroUIBase.heroUIName = Object.Name;
        defaultSubIndex = index;
        mTabs[index].SetSilently(true);
        if (currentSelectItem is not { } piece)
        {
            ShowPage(index);
            return;
        }

        switch (index)
        {
            case EnhancePage:
                Client?.getEquipEnchantInfo(piece.Index);
                break;
            case RefinePage:
                Client?.getEquipRefiningInfo(piece.Index);
                break;
            case StarPage:
                ShowPage(StarPage);
                Client?.getEquipUpgradeStarInfo(piece.Index);
                break;
            case SourcePage:
                AskForSources(piece);
                break;
        }
    }

    private static void ShowGains(IEnumerable<string> texts)
    {
        foreach (var text in texts)
            Message.Instance.sendHighNotice(text);
    }

    /// <summary>What grew, as in "Attack +12".</summary>
    private static IEnumerable<string> GainsOf(Dictionary<MagicAttribute, int> before, Dictionary<MagicAttribute, int> after) =>
        before.Where(a => after.GetValueOrDefault(a.Key) > a.Value).Select(a => UGUI_HeroEquipUI.GetEquipValueStr(a.Key, after[a.Key] - a.Value));

    /// <summary>Greys the pages that are still closed.</summary>
    private void checkTipsState()
    {
        foreach (var (page, gate) in new[] { (RefinePage, refining), (StarPage, rising) })
        {
            foreach (var part in mTabs[page].Object.GetInChildren<Graphic>())
                part.Look = gate.IsOpen ? null : Looks.Grey;
        }
    }

    private bool Turn(bool isOn, int page, FeatureGate? gate = null)
    {
        if (!isOn)
            return false;
        if (gate?.LetPass() == false)
        {
            mTabs[defaultSubIndex].SetSilently(true);
            return false;
        }

        SelectPanelType(page);
        return true;
    }

    private void ShowPage(int index)
    {
        for (var i = 0; i < mPages.Length; i++)
            mPages[i].SetActive(i == index && currentSelectItem is not null);
        mPiece.SetActive(index != SourcePage && currentSelectItem is not null);
    }

    /// <summary>Shows the chosen piece as it is now.</summary>
    private void ShowPiece()
    {
        if (currentSelectItem is not { } piece)
            return;
        mItemIcon.Show(ItemLook.IconOf(piece.Template));
        mItemFrame.Show(ItemLook.FrameOf(piece.Quality));
        mItemName.Text = UIManager.Instance.setTextColor(piece.Quality, piece.Name);
        mItemOwner.Text = WearerOf(piece) is { } hero ? $"Equipped by {hero.Name}" : "In the bag";
        UGUI_EquipTipsGrid.ShowStars(mStarGrid, mStar, mStarEmpty, piece.Star, piece.Quality);
    }
}
