/*
 * Tests single widgets by what they show as time goes by: broadcasts, notices, time meters, bars,
 * buttons and an arrow. Many tests describe a small window as text, let Open build it, advance the
 * stage frame by frame, and read the texts, scales or positions that result. The notices and
 * broadcasts go through the standing windows of UIManager and Message instead. HoldNotes is a
 * component made for these tests, which records what a button reports.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game.Tests;

public sealed class WidgetTests : IDisposable
{
    /// <summary>Where that of most pages ends, from the middle of the screen.</summary>
    private const float EndOfName = -258;
    private const float EndOfWayBack = -560;

    private readonly GameStage stage = new();

    /// <summary>
    /// The window text in HeldButtonsReportWhileTheyMayBePressed names HoldNotes, so the class has
    /// to be known before that text is read.
    /// </summary>
    public WidgetTests() => stage.Runtime.Single<Kinds>().AddClass(typeof(HoldNotes));

    public void Dispose() => stage.Dispose();

    [Fact]
    public void BroadcastsPassOneAfterTheOther()
    {
        var banner = UIManager.Instance.mHorseUI = UIManager.Instance.MakeStanding<HorseUI>("HorseUI")!;
        banner._OpenWindow();
        // A message on the world channel is not for this banner, so after half a second there must
        // still be no text.
        Say(ChatTypes.Channel.C_World, "Hello");
        stage.Runtime.Advance(0.5);
        Assert.Empty(stage.Texts);

        Say(ChatTypes.Channel.C_Horse, "Anna drew a hero.");
        Say(ChatTypes.Channel.C_HorseAdvanced, "The tower is open.");
        var seen = new List<string>();
        // Twenty seconds are looked at in steps of a half. A text that stays for several steps is
        // noted once, since it is added only if it differs from the last one noted.
        for (var i = 0; i < 40; i++)
        {
            stage.Runtime.Advance(0.5);
            seen.AddRange(stage.Texts.Where(t => seen.LastOrDefault() != t));
        }

        Assert.Equal(["Anna drew a hero.", "The tower is open."], seen);
        Assert.Empty(stage.Look().Pieces);
        Assert.Equal(3400, banner.Depth);

        void Say(ChatTypes.Channel channel, string message) => banner.onChat(0, 0, 0, 0, 0, 0, (int)channel, "", "", "", message);
    }

    [Fact]
    public void HighNoticesFollowEachOther()
    {
        stage.Runtime.Advance(1);
        foreach (var text in (string[])["Life +10", "Attack +5", "Speed +1"])
            Message.Instance.sendHighNotice(text);
        List<string> seen = [];
        // The texts are sorted before they are joined, so "Attack +5 Life +10" says nothing about
        // which came first. The order in time shows only in how the set grows.
        for (var frame = 0; frame < 25; frame++)
            seen.Add(string.Join(" ", stage.Texts.Order()));
        Assert.Equal(["Life +10", "Attack +5 Life +10", "Attack +5 Life +10 Speed +1"], seen.Where(static shown => shown.Length > 0).Distinct());
        // The first notice must stand alone for exactly ten frames before the second joins it.
        Assert.Equal(10, seen.LastIndexOf("Life +10") - seen.IndexOf("Life +10") + 1);
        stage.Runtime.Advance(3);
        Assert.Empty(stage.Texts);

        // The same gain again takes the place of the former one.
        foreach (var text in (string[])["HP +980", "HP +1,240"])
        {
            Message.Instance.sendHighNotice(text);
            stage.Runtime.Advance(0.5);
        }

        Assert.Equal(["HP +1,240"], stage.Texts);
        stage.Runtime.Advance(3);

        // What much gear brings together has a band as long.
        var (much, band) = Tell("Equipped   HP +1240   Attack +136   PDEF +88   MDEF +92   Crit +0.6%");
        Assert.True(band > much.ShownSize.X);
        stage.Runtime.Advance(3);

        // However much it is, the way back stays free.
        var (most, _) = Tell("Equipped   Attack +175   HP +1,520   Crit +1.73%   PDEF +126   MDEF +126   Dodge +1.16%   Hit +1.2%   <color=#FF9A80>Speed -12</color>");
        // The words end at the right edge, so right edge minus shown width is where they begin.
        // That point may not lie further left than EndOfWayBack.
        Assert.True(most.Rect.OnCanvas.Right - most.ShownSize.X >= EndOfWayBack);
        Assert.InRange(most.ShownSize.Y, 0, most.Rect.Height);
        stage.Runtime.Advance(3);

        // What a single piece does leaves the name of the page free.
        var (single, _) = Tell("Equipped   Attack +14   Crit +0.6%");
        Assert.True(single.Rect.OnCanvas.Right - single.ShownSize.X >= EndOfName);

        (Label Words, float Band) Tell(string gains)
        {
            // Every notice must be gone before the next call, because the label is taken with
            // Single. This is why three seconds pass between the calls.
            Message.Instance.sendHighNotice(gains);
            stage.Runtime.Advance(0.1);
            var line = UIManager.Instance.mHighNoticeUI!.Object.GetInChildren<Label>().Single();
            return (line, line.Object.Parent!.Find("ground")!.Get<Rect>()!.Width);
        }
    }

    /// <summary>
    /// The notice grows beyond its size and must be back at exactly 1 in the last frame. At speed 1
    /// it peaks at 1.3 within 17 frames, at speed 2 at 1.4 within 10.
    /// </summary>
    [Theory]
    [InlineData(1, 1.3f, 17)]
    [InlineData(2, 1.4f, 10)]
    public void ANoticePopsInAndItsTextFades(int speed, float largest, int frames)
    {
        var notice = Open($"text gain \"Mastered!\" size=300,40\n    activeMasterNotice mDurationSpeed={speed}").Find("gain")!;
        List<float> scales = [];
        for (var frame = 0; frame < frames; frame++)
        {
            stage.Runtime.Advance();
            scales.Add(notice.LocalScale.X);
        }

        Assert.Equal((largest, 1), (scales.Max(), scales[^1]));
        stage.Runtime.Advance(1.3);
        Assert.Equal(0, notice.Get<Label>()!.Color.A);
    }

    /// <summary>
    /// One frame has passed when the text is read, so slightly less than the given time is left,
    /// and it is rounded down: 3700 seconds show 01:01:39. The second format shows hours and
    /// minutes from an hour upwards and minutes and seconds below, so 3600 already reads 59:59.
    /// </summary>
    [Theory]
    [InlineData("ETF_HH_MM_SS", 3700, "In 01:01:39")]
    [InlineData("ETF_HH_MM_TO_MM_SS", 3702, "In 01:01")]
    [InlineData("ETF_HH_MM_TO_MM_SS", 3600, "In 59:59")]
    public void TimesRunDown(string format, int seconds, string text)
    {
        var meter = Open($"UITimeMeterComponent mTimeFormatType={format}\n  text time size=400,40 bind=mLabel").Get<UITimeMeterComponent>()!;
        meter.SetMeter("In ", "Now!", seconds, null, "");
        stage.Runtime.Advance();
        Assert.Equal([text], stage.Texts);
        meter.SetMeter("In ", "Now!", 2, meter.Object, "CloseSelf");
        // A count of 2 still shows zero after 2.9 seconds and ends before 3.1. At its end
        // CloseSelf reaches the meter's object, which closes the window.
        stage.Runtime.Advance(2.9);
        Assert.Equal(["In " + (format == "ETF_HH_MM_SS" ? "00:00:00" : "00:00")], stage.Texts);
        stage.Runtime.Advance(0.2);
        Assert.Null(UIManager.Instance.getUI("BagUI"));
    }

    /// <summary>
    /// With one level gained, the bar runs from 0.8 up to the full and starts again towards 0.3, so
    /// it must have been above 0.85. Without a level it goes directly to its end, even downwards
    /// from 0.5 to 0.1.
    /// </summary>
    [Theory]
    [InlineData(0.8f, 0.3f, 1, 0.3f)]
    [InlineData(0.2f, 0.6f, 0, 0.6f)]
    [InlineData(0.5f, 0.1f, 0, 0.1f)]
    public void ABarOfExperienceEndsWhereItShould(float start, float end, int levels, float last)
    {
        var bar = Open("UGUI_ExpProgressBar\n  panel bar fill=right bind=progressBar").Get<UGUI_ExpProgressBar>()!;
        bar.Duration = 1;
        bar.StartAnimation(start, end, levels);
        var most = 0f;
        for (var i = 0; i < 40; i++)
        {
            stage.Runtime.Advance();
            most = MathF.Max(most, bar.progressBar.FillAmount);
        }

        Assert.Equal((last, false), (bar.progressBar.FillAmount, bar.IsAnimationPlaying));
        Assert.Equal(levels > 0, most > 0.85f);
    }

    [Fact]
    public void ALifeBarStaysOverItsUnitAndGoesWithIt()
    {
        // The camera stands at height 2 and looks straight ahead. A bar in the middle of the
        // screen is therefore one that hangs 2 above its unit at the origin.
        var eye = new SceneObject("eye") { Tag = Camera.MainTag, Position = new Vector3(0, 2, -10) };
        eye.Add<Camera>();
        var unit = new SceneObject("unit");
        var bar = new SceneObject("life", Open("box place"));
        bar.Add(new UGUI_ActorLifeBar { target = unit });
        stage.Runtime.Advance();
        Assert.Equal(Vector2.Zero, Round(bar));
        unit.Position = new Vector3(1, 0, 0);
        stage.Runtime.Advance();
        Assert.True(Round(bar).X > 50);
        // Now the unit is behind the camera, where a projected point would mean nothing, so the
        // bar is put far off the screen.
        unit.Position = new Vector3(0, 0, -20);
        stage.Runtime.Advance();
        Assert.Equal(new Vector2(-3000), Round(bar));
        unit.Destroy();
        stage.Runtime.Advance(0.1);
        Assert.True(bar.IsDestroyed);

        static Vector2 Round(SceneObject obj) => new(MathF.Round(obj.LocalPosition.X), MathF.Round(obj.LocalPosition.Y));
    }

    [Theory]
    [InlineData("2026-01-01 00:00", false)]
    [InlineData("2199-01-01", true)]
    public void DecorationsGoWithTheirDate(string end, bool isThere) =>
        Assert.Equal(isThere, Open($"text snow \"snow\"\n    UIEffectTimer mOverDate=\"{end}\"").Find("snow")!.IsActive);

    [Fact]
    public void HeldButtonsReportWhileTheyMayBePressed()
    {
        var window = Open("HoldNotes\n  button heal size=100,100\n    UGUI_ClickButton");
        var notes = window.Get<HoldNotes>()!;
        stage.Press(0, 0);
        stage.Runtime.Advance(0.5);
        stage.Release(0, 0);
        Assert.Equal(("heal down", "heal up", "heal click"), (notes.Lines[0], notes.Lines[^2], notes.Lines[^1]));
        // Holding is reported again and again during the half second. The count has a range
        // because it depends on how the frames fall.
        Assert.InRange(notes.Lines.Count(static l => l == "heal held"), 20, 30);

        notes.Lines.Clear();
        window.Find("heal")!.Get<Button>()!.IsInteractable = false;
        stage.Click(0, 0);
        Assert.Empty(notes.Lines);
    }

    [Fact]
    public void TheArrowIsForTheLevelsThatNeedIt()
    {
        var arrow = Open("UGUI_AutoArrow\n  text arrow \"here\" bind=arrow").Find("arrow")!;
        Global.player = new Player();
        // The levels tried are 4 to 12. The query runs only when the assertion walks through it,
        // and each step sets the level and advances a frame, so it must not be walked through
        // twice.
        var shown = Enumerable.Range(4, 9).Where(level =>
        {
            Global.player.Level = level;
            stage.Runtime.Advance();
            return arrow.IsActive;
        });
        Assert.Equal([6, 7, 8, 9, 10], shown);
    }

    private SceneObject Open(string parts)
    {
        // The first part is indented by two spaces here, but further lines in parts must bring
        // their own: two for a neighbour, four for something inside the part before. Every window
        // built so is called BagUI.
        stage.Add("BagUI", $"window BagUI\n  TestWindow\n  {parts}");
        return stage.Open<TestWindow>("BagUI").Object;
    }

    private sealed class HoldNotes : Component
    {
        public List<string> Lines { get; } = [];

        public void OnPressDown(SceneObject button) => Lines.Add($"{button.Name} down");

        public void OnPressed(SceneObject button) => Lines.Add($"{button.Name} held");

        public void OnPressUp(SceneObject button) => Lines.Add($"{button.Name} up");

        public void OnGetClickBtnMsg(SceneObject button) => Lines.Add($"{button.Name} click");
    }
}
