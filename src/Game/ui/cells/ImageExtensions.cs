using Engine;

namespace Game;

/// <summary>Parts of cells that a template may leave out.</summary>
internal static class ImageExtensions
{
    /// <summary>Shows the picture of a path; none brings back that of the template.</summary>
    public static void Show(this Image? image, string? path, bool isNativeSize = false)
    {
        if (image is null)
            return;
        image.OverridePicture = path is null ? null : UIManager.Instance.LoadSimpleImageFromResource(path);
        if (isNativeSize)
            image.SetNativeSize();
    }

    public static void Show(this Label? label, string text)
    {
        label?.Text = text;
    }

    /// <summary>Switches the object of a part.</summary>
    public static void SetActive(this Component? part, bool on) => part?.Object.SetActive(on);

    /// <summary>Makes a strip of stars as wide as so many of its pictures.</summary>
    public static void ShowStars(this Image? strip, int count)
    {
        if (strip?.ShownPicture is { } star)
            strip.Rect.Width = star.Width * count;
        strip.SetActive(true);
    }
}
