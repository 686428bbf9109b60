/*
 * Holds one pending callback between showing a list of rewards and the player's decision. Pages
 * call Show with the step that does the real work; confirming runs it, cancelling only hides the
 * panel.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Shows what will come back, before anything is done.</summary>
public sealed class RecyclePreview : Component
{
    public Label mPreviewPageTitle = null!;
    public Label mPreviewPageDesc = null!;
    public GridLayout mPreviewPageGrid = null!;

    /// <summary>Copied for every reward.</summary>
    public SceneObject mPrePageRewardElement = null!;

    private Action confirm = static () => { };

    public void Show(string title, string description, IEnumerable<Reward> rewards, Action confirm)
    {
        UIManager.Instance.TellOnce();
        // Each Show replaces the callback, so a confirmation belongs to the latest preview.
        this.confirm = confirm;
        (mPreviewPageTitle.Text, mPreviewPageDesc.Text) = (title, description);
        this.SetActive(true);
        UIManager.Instance.ShowRewards(mPreviewPageGrid, mPrePageRewardElement, rewards);
    }

    public void onClickEnsureRecycleFragment()
    {
        // Hidden before the callback runs, so that a callback which shows the panel again isn't
        // undone.
        this.SetActive(false);
        confirm();
    }

    public void onClickCanseRecycleFragMent() => this.SetActive(false);
}
