using Engine;

namespace Game;

/// <summary>Short notices that must not be missed. They pass over all windows, one after the other.</summary>
public sealed class UGUI_HighNoticeUI : UGUI_UIBase
{
    /// <summary>Between the beginnings of two lines.</summary>
    private const int Frames = 10;

    /// <summary>The width in which the band behind a line fades out.</summary>
    private const int FadingEnds = 200;

    /// <summary>The resting line, which moves as soon as it is there.</summary>
    public SceneObject mElement = null!;

    private readonly Queue<string> noticeStrs = new();
    private long frameCount;

    public void setNotice(string szText) => noticeStrs.Enqueue(szText);

    public override void OnLogout() => noticeStrs.Clear();

    /// <summary>Ends a line that has gone all its way.</summary>
    public void onMoveFinished(Tween tweener) => tweener.Object.Destroy();

    protected override void OnFrame()
    {
        if (Clock.FrameCount < frameCount + Frames || !noticeStrs.TryDequeue(out var text))
            return;
        frameCount = Clock.FrameCount;
        var line = UIManager.Instance.AddChildElementByTemplete(mElement, "notice");
        var words = line.GetInChildren<Label>().First();
        words.Text = text;
        var band = line.GetInChildren<Image>().First().Rect;
        band.Width = Math.Max(band.Width, words.PreferredWidth + FadingEnds);
    }
}
