using System.Numerics;
using Engine;

namespace Game;

/// <summary>Short notices that must not be missed. They lie over all windows, one below the other.</summary>
public sealed class UGUI_HighNoticeUI : UGUI_UIBase
{
    /// <summary>Between the beginnings of two lines.</summary>
    private const int Frames = 10;

    /// <summary>The width in which the band behind a line fades out.</summary>
    private const int FadingEnds = 120;

    private const int RowHeight = 36;

    /// <summary>The width of a line that ends beside the way back.</summary>
    private const int Room = 600;

    /// <summary>As many as there can be at once.</summary>
    private const int Rows = 6;

    /// <summary>The resting line, which moves as soon as it is there.</summary>
    public SceneObject mElement = null!;

    private readonly Queue<string> noticeStrs = new();
    private long frameCount;
    private int row;

    public void setNotice(string szText) => noticeStrs.Enqueue(szText);

    public override void OnLogout() => noticeStrs.Clear();

    /// <summary>Ends a line that has gone all its way.</summary>
    public void onMoveFinished(Tween tweener) => tweener.Object.Destroy();

    protected override void OnFrame()
    {
        if (Clock.FrameCount < frameCount + Frames || !noticeStrs.TryDequeue(out var text))
            return;
        frameCount = Clock.FrameCount;

        // The same gain again, as after another press, has the same letters and takes the place of the former one.
        var name = string.Concat(text.Where(char.IsLetter));
        var former = mElement.Parent!.Child(name);
        var below = former is null ? new Vector3(0, -NextRow() * RowHeight, 0) : default;
        var line = UIManager.Instance.AddChildElementByTemplete(mElement, name);
        var (move, way) = (line.Get<TweenPosition>()!, (former ?? line).Get<TweenPosition>()!);
        (move.from, move.to) = (way.from + below, way.to + below);
        former?.Destroy();
        var words = line.GetInChildren<Label>().First();
        words.Text = text;
        var band = line.GetInChildren<Image>().First().Rect;

        // What much gear brings together would cover the way back, and takes two lines.
        if (words.ShownSize.X > Room)
        {
            words.Wraps = true;
            words.Rect.Fill(left: line.Get<Rect>()!.Width - Room);
            band.Height += words.FontSize / 2;
        }

        band.Width = words.ShownSize.X + FadingEnds;
    }

    private int NextRow()
    {
        row = mElement.Parent!.Children.Any(static other => other.IsActive) ? (row + 1) % Rows : 0;

        // There stands "Skip" in a lesson.
        if (row == 0 && GuideUI.Instance is { SkipGuideButton.IsActive: true })
            row = 1;
        return row;
    }
}
