using ClientCore;
using Engine;

namespace Game;

/// <summary>Draws that are about a few heroes: one of them stands there to be looked at, and whoever comes falls from the sky.</summary>
public abstract partial class RareDrawWindow : DrawShowWindow
{
    protected const string Nothing = "{}";

    /// <summary>The hero and the offers, without which a draw is shown.</summary>
    public SceneObject mMainPage = null!;

    /// <summary>Lead back from what was drawn.</summary>
    public Button[] mBackBtns = null!;

    public Button[] mButtons = null!;

    /// <summary>What the same draw takes once more.</summary>
    public Label mOnceCostRewardLabel = null!;
    public Image mOnceCostDiamondImg = null!;
    public Image mOnceCostTicketImg = null!;
    public Label mTenthCostRewardLabel = null!;
    public Image mTenthCostDiamondImg = null!;
    public Image mTenthCostTicketImg = null!;

    /// <summary>What came besides the drawn.</summary>
    public SceneObject mOnceExtraReward = null!;
    public GridLayout mOnceExtraRewardGrid = null!;
    public SceneObject mOnceExtraRewardElement = null!;
    public SceneObject mTenthExtraReward = null!;
    public GridLayout mTenthExtraRewardGrid = null!;
    public SceneObject mTenthExtraRewardElement = null!;

    /// <summary>Names the new hero.</summary>
    public Label mGetHeroPageName = null!;
    public Image mGetHeroPageQualification = null!;
    public UGUI_HeroModelTexture mContinuePageTexture = null!;

    /// <summary>The sound of the star that falls.</summary>
    public AudioSource mFall = null!;

    /// <summary>The bar with what the player has to spend.</summary>
    protected SceneObject? mUpPartResaurce { get; private set; }

    protected override IEnumerable<Button> Lockable => mButtons;

    protected override bool IsTen => mRewards.Count > 1;

    public override void OpenWindow()
    {
        base.OpenWindow();
        initAnim = true;
        HideShow();
        ShowExtras([]);
        ShowBar();
        mLimitDrawPos.ClearModel();
        mMainPage.SetActive(true);
        ShowStage(Global.mLimitDrawScene);
        if (ClientData.handbookData.GetHandbook() is null)
            ClientData.handbookData.UpdateHandbook();
    }

    public override void CloseWindow()
    {
        base.CloseWindow();
        mLimitDrawPos.ClearModel();
        mContinuePageTexture.ClearModel();
        ShowStage(null);
    }

    /// <summary>Back to the hero and the offers.</summary>
    public void onClickCloseDrawResult()
    {
        HideShow();
        mContinuePageTexture.ClearModel();
        Release();
        mMainPage.SetActive(true);
    }

    public override void ShowButtons()
    {
        Release();
        mOnceAgainBtn.SetActive(!IsTen);
        mTenthAgainBtn.SetActive(IsTen);
    }

    protected override void Hold()
    {
        DisableButton();
        SetBackButtons(false);
    }

    protected override IEnumerator<Wait?> Open()
    {
        const double fall = 6.4;
        mMainPage.SetActive(false);
        mUpPartResaurce.OrNone()?.SetActive(false);
        mOnceAgainBtn.SetActive(false);
        mTenthAgainBtn.SetActive(false);
        ShowStage(Global.mLimitDrawObject);
        Global.mLimitDrawObject?.Get<StarFall>()?.Begin(BestGrade);
        mFall.PlaySound();
        yield return Wait.Seconds(fall);
    }

    protected override void EndOpening()
    {
        mFall.Stop();
        ShowStage(Global.mLimitDrawScene);
        ShowBar();
    }

    protected override void Present(CardTemplate hero, int grade)
    {
        mContinuePageTexture.LoadHeroModle(hero.ID, true);
        mGetHeroPageName.Text = hero.Name;
        mGetHeroPageQualification.ShowOneOf(mQualifications, grade, isNativeSize: true);
    }

    protected override void LeaveHero()
    {
        mContinuePageTexture.ClearModel();
        base.LeaveHero();
    }

    /// <summary>They lie on the page with what was drawn, and appear with it.</summary>
    protected void ShowExtras(List<Reward> rewards)
    {
        mOnceExtraReward.SetActive(rewards.Count > 0 && !IsTen);
        mTenthExtraReward.SetActive(rewards.Count > 0 && IsTen);
        var (grid, element) = IsTen ? (mTenthExtraRewardGrid, mTenthExtraRewardElement) : (mOnceExtraRewardGrid, mOnceExtraRewardElement);
        UIManager.Instance.ShowRewards(grid, element, rewards);
    }

    protected override void Leave() => onClickCloseDrawResult();

    protected virtual void ShowBar() => mUpPartResaurce = UIManager.Instance.GetUpPartResaurcePanel(Object);

    private void Release()
    {
        EnableButton();
        SetBackButtons(true);
    }

    private void SetBackButtons(bool on)
    {
        foreach (var button in mBackBtns)
            button.IsInteractable = on;
    }

    /// <summary>Shows one of the two stages of such draws in the place of the city, or none.</summary>
    private static void ShowStage(SceneObject? shown)
    {
        foreach (var stage in (ReadOnlySpan<SceneObject?>)[Global.mLimitDrawScene, Global.mLimitDrawObject])
            stage.OrNone()?.SetActive(stage == shown);
    }
}
