using Engine;

namespace Game.Tests;

/// <summary>Where a lesson points, and what it says there.</summary>
internal static class LitPlace
{
    /// <summary>The words stand beside the lit button, and cover neither it nor its name, the arrow or the window's title.</summary>
    public static void Check(HeadlessGame game)
    {
        game.Runtime.Advance(0.7);
        var guide = GuideUI.Instance!;
        if (GuideManager.Instance.GetMaskPanelButtons() is not { } lit || !guide.mTipsPanel.IsActive)
            return;
        var window = lit.GetInParents<UIBase>()!.Object;
        var (button, words) = (lit.Get<Rect>()!.OnCanvas, guide.mTipsBackground.Rect.OnCanvas);
        var names = lit.GetInChildren<Label>().Concat(window.GetInChildren<Label>().Where(static l => l.Object.Parent?.Get<Image>()?.Picture?.Path == "kit/title")).ToList();
        var covered = CanvasRoot.Current.SeenBelow(window).Where(seen => names.Contains(seen.Graphic) && seen.Place.Overlaps(words)).Select(static seen => ((Label)seen.Graphic).Text);
        var arrow = guide.mArrowParent.GetInChildren<Image>().First().Rect.OnCanvas;
        Assert.Equal(("", false, false, true), (string.Join(", ", covered), words.Overlaps(button), words.Overlaps(arrow), GuideRoom.Way(words, button) <= GuideRoom.Reach));
        var seen = words.Common(CanvasRoot.Current.Rect.OnCanvas);
        Assert.Equal(words.Width * words.Height, seen.Width * seen.Height, 1f);
    }
}
