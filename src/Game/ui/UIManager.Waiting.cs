namespace Game;

public sealed partial class UIManager
{
    private string mShowWaitingUIString = "";
    private double? mShowWaitingUITime;

    /// <summary>The box that covers the screen while a request is under way.</summary>
    public UGUI_WaitingUI? mWaitingUI { get; set; }

    /// <summary>The window between two maps; without one they follow each other at once.</summary>
    public UGUI_LoadingUI? mLoadingUI { get; set; }

    /// <summary>Shows the waiting box, now or after a while.</summary>
    /// <param name="szText">A key: only <see cref="closeWaitingUI"/> with the same one hides the box again.</param>
    public void showWaitingUI(string showMessage, float delayTime, string szText)
    {
        if (mWaitingUI is null)
            return;
        mWaitingUI.label.Text = showMessage;
        if (szText.Length > 0)
            mShowWaitingUIString = szText;
        if (delayTime <= 0)
            ShowWaitingUI();
        else
            mShowWaitingUITime = runtime.Clock.RealTime + delayTime;
    }

    public void closeWaitingUI(string szText)
    {
        if (mShowWaitingUIString.Length > 0 && szText != mShowWaitingUIString)
            return;
        mShowWaitingUITime = null;
        mShowWaitingUIString = "";
        mWaitingUI?.Object.SetActive(false);
    }

    private void ShowDueWaitingUI()
    {
        if (mShowWaitingUITime > runtime.Clock.RealTime + 1e-6 || mShowWaitingUITime is null)
            return;
        mShowWaitingUITime = null;
        ShowWaitingUI();
    }

    private void ShowWaitingUI()
    {
        mWaitingUI!.Object.SetActive(true);
        mWaitingUI.Object.SiblingIndex = int.MaxValue;
    }
}
