using Engine;

namespace Game;

/// <summary>
/// Shows what was drawn: the gate opens once for all of it, each hero comes out by themselves, and in the end all of it
/// lies there together.
/// </summary>
public partial class UGUI_CardDrawResultUI : UGUI_UIBase
{
    public SceneObject mMainPage = null!;

    /// <summary>Takes the player on from a hero.</summary>
    public SceneObject mContinuePage = null!;
    public SceneObject mSkipBtn = null!;
    public SceneObject mCloseBtn = null!;
    public Button mCloseBigBtn = null!;
    public SceneObject mOnceAgainBtn = null!;
    public SceneObject mTenthAgainBtn = null!;

    /// <summary>Holds the bar with what the player has to spend.</summary>
    public SceneObject mUpPartResaurce = null!;

    /// <summary>The window that draws heroes, when that opened this one.</summary>
    public IDrawOpener? mParentUI { get; set; }

    /// <summary>The window that draws equipment, when that opened this one.</summary>
    public IDrawOpener? mItemParentUI { get; set; }

    private SceneObject? resources;

    public override void OpenWindow()
    {
        resources = UIManager.Instance.GetUpPartResaurcePanel(Object);
        resources?.SetParent(mUpPartResaurce, keepWorldPose: false);
        base.OpenWindow();

        // Whoever shows rewards from elsewhere has not set the stage.
        if (Global.mMainCityDrawScene is { IsActive: false } stage)
            WhileOpen.Add(() => stage.SetActive(true), () => stage.SetActive(false));
        heroModleInUI.mHeroAnchor = Gate?.mPlace;
        heroModleInUI.setScale(1);
        BeginShow();
        if (isGettingCommonRewards)
            return;
        HideButtons();
        Client?.getCardDrawInfo();
    }

    public override void CloseWindow()
    {
        EndDoorEffect();
        LeaveHero();
        TurnDoor(closedDoor);
        base.CloseWindow();
    }

    public void onClickClose()
    {
        UIManager.Instance.CloseUI(Object.Name);
        foreach (var opener in (ReadOnlySpan<IDrawOpener?>)[mParentUI, mItemParentUI])
        {
            if (opener is UIBase { IsDestroyed: false, Object.IsActive: true })
                opener.resetUI();
        }
    }

    /// <summary>The show is over, or nothing came of another draw.</summary>
    public void ShowButtons()
    {
        mCloseBtn.SetActive(true);
        mCloseBigBtn.IsInteractable = true;
        mOnceAgainBtn.SetActive(!isGettingCommonRewards && !IsTen);
        mTenthAgainBtn.SetActive(!isGettingCommonRewards && IsTen);
    }

    private void HideButtons()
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
