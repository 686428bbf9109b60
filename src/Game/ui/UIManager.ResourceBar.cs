using System.Numerics;
using Engine;

namespace Game;

// Each window that shows what the player has to spend has a bar of its own. Only the upper one is seen.
public sealed partial class UIManager
{
    private const string ResourceBar = "UpPartResource";
    private const float ResourceBarHeight = 100;

    /// <summary>The one that was put on a window last comes last.</summary>
    private readonly List<(SceneObject Window, UGUI_UpPartResource Bar)> resourceBars = [];

    /// <summary>Puts the resource bar onto a window, in place of the one on the window before, which is seen again when this one closes.</summary>
    /// <param name="showGift">Without effect.</param>
    public SceneObject? GetUpPartResaurcePanel(SceneObject mUI, bool showGift = false)
    {
        var bar = resourceBars.Find(known => known.Window == mUI && known.Bar.Exists()).Bar?.Object
            ?? (IsPackageThere() ? FindTemplate(ResourceBar)?.Clone(mUI, rests: true) : null);
        if (bar?.Get<UGUI_UpPartResource>() is not { } part || bar.Get<Rect>() is not { } rect)
        {
            Log.Error("There is no resource bar.");
            return null;
        }

        bar.SetActive(false);
        bar.Name = ResourceBar;
        bar.SetParent(mUI, keepWorldPose: false);
        (bar.LocalPosition, bar.LocalScale) = (Vector3.Zero, Vector3.One);
        rect.Pivot = new Vector2(0.5f, 1);
        rect.SetAnchors(new Vector2(0, 1), Vector2.One);
        rect.SizeOffset = new Vector2(0, ResourceBarHeight);
        rect.Position = Vector2.Zero;
        bar.SiblingIndex = int.MaxValue;
        part.mParentUIName = mUI.Name;
        part.IsEnabled = true;
        bar.SetActive(true);
        resourceBars.RemoveAll(known => known.Window == mUI);
        resourceBars.Add((mUI, part));
        ShowUpperResourceBar();
        return bar;
    }

    /// <inheritdoc cref="GetUpPartResaurcePanel"/>
    public SceneObject? GetVIPUpPartResourcePanel(SceneObject mUI, bool showGift = false) => GetUpPartResaurcePanel(mUI, showGift);

    private void ShowUpperResourceBar()
    {
        resourceBars.RemoveAll(static known => !known.Bar.Exists());
        var upper = resourceBars.FindLast(static known => known.Window.IsActive && !IsAwaited(known.Window)).Bar;
        foreach (var (_, bar) in resourceBars)
            bar.mTopResurcePart.SetActive(bar == upper);
    }
}
