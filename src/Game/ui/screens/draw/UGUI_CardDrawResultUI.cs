using Engine;

namespace Game;

/// <summary>Shows what was drawn in the city: heroes come through the gate.</summary>
public partial class UGUI_CardDrawResultUI : DrawShowWindow
{
    public SceneObject mMainPage = null!;
    public SceneObject mCloseBtn = null!;
    public Button mCloseBigBtn = null!;

    /// <summary>Holds the bar with what the player has to spend.</summary>
    public SceneObject mUpPartResaurce = null!;

    /// <summary>The window that draws heroes, when that opened this one.</summary>
    public IDrawOpener? mParentUI { get; set; }

    /// <summary>The window that draws equipment, when that opened this one.</summary>
    public IDrawOpener? mItemParentUI { get; set; }

    private SceneObject? resources;

    public override void OpenWindow()
    {
        // Where rewards come from elsewhere, the bar stays with the window that it is on.
        resources = isGettingCommonRewards ? null : UIManager.Instance.GetUpPartResaurcePanel(Object);
        resources?.SetParent(mUpPartResaurce, keepWorldPose: false);
        base.OpenWindow();

        // Whoever shows rewards from elsewhere has not set the stage.
        if (Global.mMainCityDrawScene is { IsActive: false } stage)
            WhileOpen.Add(() => stage.SetActive(true), () => stage.SetActive(false));
        heroModleInUI.mHeroAnchor = Gate?.mPlace;
        heroModleInUI.setScale(1);
        HideShow();
        if (isGettingCommonRewards)
        {
            UIManager.Instance.ShowSceneBehind(this);
            return;
        }

        AskForOffers();
    }

    public override void CloseWindow()
    {
        EndOpening();
        LeaveHero();
        Gate?.Turn(isOpen: false);
        isGettingCommonRewards = false;
        base.CloseWindow();
    }

    public void onClickClose()
    {
        if (isGettingCommonRewards && mRewards.Count > 0)
        {
            OpenRewardPromptBoxUI();
            return;
        }

        UIManager.Instance.CloseUI(Object.Name);
        foreach (var opener in (ReadOnlySpan<IDrawOpener?>)[mParentUI, mItemParentUI])
        {
            if (opener is UIBase { IsDestroyed: false, Object.IsActive: true })
                opener.resetUI();
        }
    }

    /// <summary>The show is over.</summary>
    public override void ShowButtons()
    {
        mCloseBtn.SetActive(true);
        mCloseBigBtn.IsInteractable = true;
        mOnceAgainBtn.SetActive(!isGettingCommonRewards && !IsTen);
        mTenthAgainBtn.SetActive(!isGettingCommonRewards && IsTen);
    }

    protected override void Hold()
    {
        mCloseBtn.SetActive(false);
        mCloseBigBtn.IsInteractable = false;
        mOnceAgainBtn.SetActive(false);
        mTenthAgainBtn.SetActive(false);
    }

    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>The rewards come from no draw.</summary>
        public bool isGettingCommonRewards;
    }
}
