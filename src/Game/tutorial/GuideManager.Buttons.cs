using System.Numerics;
using Engine;

namespace Game;

// The one button that a tutorial points at. It stays in its window; while it is lifted, it is drawn and hit above the dark.
public sealed partial class GuideManager
{
    private SceneObject? mButton;
    private readonly List<Canvas> lifts = [];
    private Hotkey? key;

    /// <summary>The button of that name in an open window; marked ones come first.</summary>
    public SceneObject? GetTargetButton(string uiBaseName, string buttonName)
    {
        if (UIManager.Instance.getUI(uiBaseName) is not { TakesClicks: true, Object: var window })
            return null;
        return window.GetInChildren<GuidePriorObject>().Select(static mark => mark.Object).FirstOrDefault(obj => obj.Name == buttonName && isCanClickObject(obj))
            ?? Named<Button>() ?? Named<Toggle>();

        SceneObject? Named<T>() where T : Control => window.GetInChildren<T>().FirstOrDefault(c => c.IsEnabled && c.Object.Name == buttonName)?.Object;
    }

    public bool isCanClickObject(SceneObject obj) => obj.Get<IPress>() is not null;

    /// <summary>Whether people see that something can be pressed there. Figures in the city can be, too, and look like none.</summary>
    internal static bool LooksLikeButton(SceneObject obj) =>
        PictureOf(obj) != obj || obj.GetInChildren<Image>().Any(static image => image.ShownPicture is not null);

    /// <summary>The button that was lifted or marked, as long as it is on the screen.</summary>
    public SceneObject? GetMaskPanelButtons() => mButton is { IsDestroyed: false, IsActive: true } ? mButton : null;

    /// <summary>The middle of a button on the canvas.</summary>
    public bool GetTargetButtonPositionOnMaskPanel(SceneObject? button, out Vector2 postion)
    {
        var rect = button?.Get<Rect>();
        postion = rect?.PointToCanvas(rect.Area.Center) ?? default;
        return rect is not null;
    }

    /// <summary>Lifts a button above the dark, until <see cref="RecoverButtonOfOverMaskPanel"/>.</summary>
    public bool MoveButtonToOverMaskPanel(SceneObject theButton)
    {
        if (!BindButtonClickEvent(theButton))
            return false;
        var picture = PictureOf(theButton);
        Lift(picture);
        if (picture != theButton && theButton.Parent != picture)
            Lift(theButton);
        return true;
    }

    /// <summary>Listens to a button that stays where it is, and lets Enter press it.</summary>
    public bool BindButtonClickEvent(SceneObject theButton)
    {
        if (GuideUI.Instance is not { } screen)
            return false;
        if (mButton is not null)
        {
            if (mButton != theButton)
                Log.Error("before bind , Nested call, must  Recover Buttons first");
            return false;
        }

        mButton = theButton;
        if (theButton.Get<Button>() is { } button)
            button.Clicked += screen.OnClickLightButton;
        else
            CanvasRoot.Current.Pointers.Pressed += OnPressed;
        if (theButton.Get<Hotkey>()?.Keys.Contains(Key.Enter) != true)
            key = theButton.Add(new Hotkey { Keys = [Key.Enter] });
        return true;
    }

    /// <summary>What is no button answers as soon as it is held.</summary>
    private void OnPressed(SceneObject? hit)
    {
        while (hit is not null && hit != mButton)
            hit = hit.Parent;
        if (hit is not null)
            GuideUI.Instance?.OnClickLightButton();
    }

    /// <summary>What the player sees of a button: where that only catches presses, its cell, or what lies in its place.</summary>
    private static SceneObject PictureOf(SceneObject button)
    {
        var place = button.Get<Rect>()!;

        // A badge in its corner is not the whole picture.
        if (button.Get<Image>() is { ShownPicture: not null } || button.GetInChildren<Image>().Any(image => image.ShownPicture is not null && image.Rect.Width > place.Width / 2))
            return button;
        if (button.Parent?.Get<Rect>()?.Size == place.Size)
            return button.Parent;
        var window = button;
        while (window.Parent is { } above && above != CanvasRoot.Current.Object)
            window = above;
        var middle = place.PointToCanvas(place.Area.Center);
        return window.GetInChildren<Rect>().FirstOrDefault(other => other.Size == place.Size && Vector2.Distance(other.PointToCanvas(other.Area.Center), middle) < 1)?.Object ?? button;
    }

    private void Lift(SceneObject obj) => lifts.Add(obj.Add(new Canvas { SortingOrder = (int)GuideUI.Instance!.Depth + 1 }));

    /// <summary>Leaves the button to its window again.</summary>
    public void RecoverButtonOfOverMaskPanel()
    {
        foreach (var lift in lifts)
            lift.Destroy();
        lifts.Clear();
        key?.Destroy();
        if (GuideUI.Instance is { } screen)
            mButton?.Get<Button>()?.Clicked -= screen.OnClickLightButton;
        CanvasRoot.Current.Pointers.Pressed -= OnPressed;
        (mButton, key) = (null, null);
    }
}
