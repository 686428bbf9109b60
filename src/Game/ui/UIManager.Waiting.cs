namespace Game;

public sealed partial class UIManager
{
    /// <summary>What the player waits for, the latest last.</summary>
    private readonly List<(object Owner, string Text, double Since)> waits = [];

    /// <summary>The box that covers the screen while a request is under way.</summary>
    public UGUI_WaitingUI? mWaitingUI { get; set; }

    /// <summary>The window between two maps; without one they follow each other at once.</summary>
    public UGUI_LoadingUI? mLoadingUI { get; set; }

    /// <summary>Shows the waiting box, now or after a while, for as long as its owner waits.</summary>
    /// <param name="owner">Who waits, and says with <see cref="closeWaitingUI"/> that it is over. Others may wait at the same time.</param>
    public void showWaitingUI(string showMessage, float delayTime, object owner)
    {
        waits.RemoveAll(wait => wait.Owner.Equals(owner));
        waits.Add((owner, showMessage, runtime.Clock.RealTime + delayTime));
        ShowWaits();
    }

    public void closeWaitingUI(object owner)
    {
        if (waits.RemoveAll(wait => wait.Owner.Equals(owner)) > 0)
            ShowWaits();
    }

    private void ShowWaits()
    {
        if (mWaitingUI is not { } box)
            return;
        var shown = waits.FindLastIndex(wait => wait.Since <= runtime.Clock.RealTime + 1e-6);
        if (shown >= 0)
            box.label.Text = waits[shown].Text;
        if (shown >= 0 == box.Object.IsSwitchedOn)
            return;
        box.Object.SetActive(shown >= 0);
        box.Object.SiblingIndex = int.MaxValue;
    }
}
