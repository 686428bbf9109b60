using System.Numerics;
using Engine;

namespace Game.Tests;

/// <summary>Where a lesson points, and what it says there.</summary>
internal static class LitPlace
{
    /// <summary>Around letters there is some room.</summary>
    private const float Rim = 4;

    /// <summary>Points of the arrow's end.</summary>
    private static readonly Vector2[] tail = [new(20, 0), new(40, 10), new(40, -10)];

    /// <summary>The words stand beside the lit button, and cover neither it nor the arrow nor a hero's face nor anything that one reads there.</summary>
    public static void Check(Runtime runtime)
    {
        runtime.Advance(0.7);
        var guide = GuideUI.Instance!;
        if (GuideManager.Instance.GetMaskPanelButtons() is not { } lit)
            return;
        var window = lit.GetInParents<UIBase>()!.Object;
        var pointer = guide.mArrowParent.GetInChildren<Image>().First().Rect;
        var outline = tail.Select(pointer.PointToCanvas).ToArray();
        Assert.Equal("", string.Join(", ", CanvasRoot.Current.SeenBelow(window).Where(seen => seen.Graphic is Label && Array.Exists(outline, seen.Place.Contains)).Select(static seen => ((Label)seen.Graphic).Text)));
        if (!guide.mTipsPanel.IsActive)
            return;
        var (button, words) = (lit.Get<Rect>()!.OnCanvas, guide.mTipsBackground.Rect.OnCanvas);
        var covered = CanvasRoot.Current.SeenBelow(window)
            .Where(seen => seen.Graphic is Label && seen.Place.Common(words) is { Width: > Rim, Height: > Rim }).Select(static seen => ((Label)seen.Graphic).Text);
        var arrow = guide.mArrowParent.GetInChildren<Image>().First().Rect.OnCanvas;
        Assert.Equal(("", false, false, true), (string.Join(", ", covered), words.Overlaps(button), words.Overlaps(arrow), GuideRoom.Way(words, button) <= GuideRoom.Reach));
        var portrait = guide.mTipsHeadImg.Rect.OnCanvas;
        Assert.DoesNotContain(GuideRoom.HeroesIn(lit.GetInParents<UIBase>()), hero =>
            hero.Head is { } face && (face.Common(words) is { Width: > Rim, Height: > Rim } || face.Common(portrait) is { Width: > Rim, Height: > Rim }));
        var seen = words.Common(CanvasRoot.Current.Rect.OnCanvas);
        Assert.Equal(words.Width * words.Height, seen.Width * seen.Height, 1f);
    }
}
