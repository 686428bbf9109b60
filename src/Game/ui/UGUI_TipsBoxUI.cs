/*
 * Passes calls to show or close item tips on to one box, together with the component that asked,
 * and switches that box off when the game pauses.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Carries the box that tells more of an item while its cell is held.</summary>
public sealed partial class UGUI_TipsBoxUI : UGUI_UIBase
{
    public UGUI_BaseItemTipsBox mUGUI_BaseItemTipsBox = null!;

    public void ShowTipsBox(Component theOpenTipsBoxScript, Reward reward, Vector3 theShowPosition) =>
        mUGUI_BaseItemTipsBox.ShowTipsBox(theOpenTipsBoxScript, reward, theShowPosition);

    public void ShowTipsBox(Component theOpenTipsBoxScript, ItemTemplate it, Vector3 theShowPosition) =>
        mUGUI_BaseItemTipsBox.ShowTipsBox(theOpenTipsBoxScript, it, theShowPosition);

    public void CloseTipsBox(Component theOpenTipsBoxScript) => mUGUI_BaseItemTipsBox.CloseTipsBox(theOpenTipsBoxScript);

    [Hears(nameof(GameProcess.Current.Paused))]
    private void Hide(bool isPaused)
    {
        // Acts on the pause alone: resuming leaves the box as it is. No opener is needed here,
        // unlike in CloseTipsBox.
        if (isPaused)
            mUGUI_BaseItemTipsBox.Object.SetActive(false);
    }
}
