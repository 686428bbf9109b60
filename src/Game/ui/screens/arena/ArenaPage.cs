namespace Game;

/// <summary>A page over the arena's main page. It lies over the purses too, as long as it is seen.</summary>
public abstract class ArenaPage : UGUI_OpenAndCloseAnimationWindow
{
    public virtual void onClickExit() => OnClosePanelButtonClick();

    protected override void Appear()
    {
        Object.SiblingIndex = int.MaxValue;
        base.Appear();
    }
}
