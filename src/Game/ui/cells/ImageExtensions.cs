using System.Numerics;
using Engine;

namespace Game;

/// <summary>Parts of cells that a template may leave out.</summary>
internal static class ImageExtensions
{
    /// <summary>Shows the picture of a path; none brings back that of the template.</summary>
    public static void Show(this Image? image, string? path, bool isNativeSize = false) =>
        image?.ShowPicture(path is null ? null : UIManager.Instance.LoadSimpleImageFromResource(path), isNativeSize);

    /// <summary>Shows a picture; none brings back that of the template.</summary>
    public static void ShowPicture(this Image? image, Picture? picture, bool isNativeSize = false)
    {
        image?.OverridePicture = picture;
        if (isNativeSize)
            image?.SetNativeSize();
    }

    /// <summary>Shows the head of a hero, who may also stand for a player or an organization.</summary>
    public static void ShowHead(this Image? image, int hero) =>
        image.ShowPicture(UIManager.Instance.GetHeadSpriteByID(hero, Global.HeroIconResourceDirectoryPrefix));

    /// <summary>Shows one of the pictures that a window brings along; a number without one brings back that of the template.</summary>
    public static void ShowOneOf(this Image? image, Picture[] pictures, int number, bool isNativeSize = false) =>
        image.ShowPicture(pictures.ElementAtOrDefault(number), isNativeSize);

    public static void Show(this Label? label, string text)
    {
        label?.Text = text;
    }

    /// <summary>Fills lines with the texts that there are, and empties the others. What is left over stands in the last one.</summary>
    public static void ShowLines(this Label[] lines, IEnumerable<string> texts)
    {
        var all = texts.Select(static text => text.Trim()).ToArray();
        for (var i = 0; i < lines.Length; i++)
            lines[i].Text = string.Join("   ", all.Skip(i).Take(i == lines.Length - 1 ? all.Length : 1));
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

    /// <summary>Makes a strip just as long as so many stars, across or from top to bottom.</summary>
    public static void FitStars(this Image? strip, int count, bool isUpright = false, bool isLarge = false)
    {
        var star = isLarge ? new Vector2(41, 40) : new Vector2(29, 28);
        strip?.Rect.Size = star * (isUpright ? new Vector2(1, count) : new Vector2(count, 1));
    }
}
