using System.Numerics;
using Engine;

namespace Game;

public sealed partial class UIManager
{
    private const string ResourceBar = "UpPartResource";
    private const float ResourceBarHeight = 100;

    private SceneObject? topResaurce;
    private SceneObject? vipTopResource;

    /// <summary>Puts the one resource bar onto a window, away from the window before.</summary>
    /// <param name="showGift">Without effect.</param>
    public SceneObject? GetUpPartResaurcePanel(SceneObject mUI, bool showGift = false) => Attach(ref topResaurce, mUI);

    /// <summary>Puts a bar of its own onto the window for diamonds, which lies over others.</summary>
    /// <inheritdoc cref="GetUpPartResaurcePanel"/>
    public SceneObject? GetVIPUpPartResourcePanel(SceneObject mUI, bool showGift = false) => Attach(ref vipTopResource, mUI);

    private SceneObject? Attach(ref SceneObject? bar, SceneObject window)
    {
        // It goes with the window that it was on.
        if (!bar.Exists())
            bar = IsPackageThere() ? FindTemplate(ResourceBar)?.Clone(window, rests: true) : null;
        if (bar?.Get<UGUI_UpPartResource>() is not { } part || bar.Get<Rect>() is not { } rect)
        {
            Log.Error("There is no resource bar.");
            return null;
        }

        bar.SetActive(false);
        bar.Name = ResourceBar;
        bar.SetParent(window, keepWorldPose: false);
        (bar.LocalPosition, bar.LocalScale) = (Vector3.Zero, Vector3.One);
        rect.Pivot = new Vector2(0.5f, 1);
        rect.SetAnchors(new Vector2(0, 1), Vector2.One);
        rect.SizeOffset = new Vector2(0, ResourceBarHeight);
        rect.Position = Vector2.Zero;
        bar.SiblingIndex = int.MaxValue;
        part.mParentUIName = window.Name;
        part.mTopResurcePart.SetActive(true);
        part.IsEnabled = true;
        bar.SetActive(true);
        return bar;
    }
}
