/*
 * Opens on the rewards handed over through Arguments and lays them out in a grid. A null or empty
 * list leads to a notice and closes the window at once.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Shows what a gift holds.</summary>
public sealed partial class UGUI_SelectBoxPeiview : UGUI_UIBase
{
    public GridLayout mSelectRewardGrid = null!;
    public SceneObject mSelectRewardElement = null!;

    public override void OpenWindow()
    {
        base.OpenWindow();
        if (rewards is not { Count: > 0 } contents)
        {
            Message.Instance.sendNotice("Empty box");
            CloseSelf();
            return;
        }

        UIManager.Instance.ShowRewards(mSelectRewardGrid, mSelectRewardElement, contents);
    }

    public override void CloseWindow()
    {
        // Drops the list, so that an opening which brings no new one ends with the notice instead
        // of showing old rewards.
        rewards = null;
        base.CloseWindow();
    }

    public void OnClickConfirm() => CloseSelf();

    [Forwarded]
    public sealed class Arguments : WindowArguments
    {
        /// <summary>What the window shows when it opens.</summary>
        public List<Reward>? rewards;
    }
}
