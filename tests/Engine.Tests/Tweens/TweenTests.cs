/*
 * Runs tweens on objects of a CanvasStage and looks at their values after a given number of
 * frames. A frame lasts a thirtieth of a second, so a tween of 0.1 s takes three. The tests begin
 * or set up a tween, advance the stage and compare position, scale, fill or text with the share of
 * time gone by. Listener notes the messages sent to an object by method name. TweenValue stands
 * apart, as its owner has to update it.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class TweenTests : IDisposable
{
    private readonly CanvasStage stage = new();
    private readonly SceneObject obj;

    public TweenTests() => obj = stage.Add<Image>(10, 20, 100, 100);

    public void Dispose() => stage.Dispose();

    [Fact]
    public void ABeginStartsFromThePresentValueAndRestsAtTheEnd()
    {
        var log = new List<string>();
        obj.Add(new Listener { Log = log });
        // The start is the image's own place, 10,20. The 0.2 s are six frames, so x is 10 + 50 =
        // 60 after three.
        var tween = TweenRectPosition.Begin(obj, 0.2f, new Vector2(110, 220));
        (tween.Receiver, tween.FinishMessage) = (obj, "OnOver");
        tween.Finished += () => log.Add("handler");
        Advance(3);
        Assert.Equal(60, tween.position.X, 0.01f);
        Advance(3);
        Assert.Equal(new Vector2(110, 220), tween.position);
        // The handler comes before the message, and the tween is still enabled while it tells of
        // its end; it is switched off afterwards.
        Assert.Equal(["handler", "OnOver 1 True"], log);
        Assert.False(tween.IsEnabled);

        Assert.Same(tween, TweenRectPosition.Begin(obj, 0.1f, default));
        Advance(3);
        // Begin uses the tween that is already there but drops its handler and message, so this
        // second end adds nothing to the log.
        Assert.Equal(2, log.Count);
        Assert.Equal(Vector2.Zero, tween.position);

        // With no duration the end value is set within Begin, before the mask exists. From then on
        // the mask lets only y change, so x stays 5 while y goes to 50.
        TweenRectPosition.Begin(obj, 0, new Vector2(5)).tweenMask = new Vector2(0, 1);
        Assert.Equal(new Vector2(5), tween.position);
        Assert.False(tween.IsEnabled);
        tween.from = default;
        tween.to = new Vector2(100);
        tween.Sample(0.5f, false);
        Assert.Equal(new Vector2(5, 50), tween.position);
    }

    [Fact]
    public void ItPlaysBackFromWhereItIsAlsoOutOfItsOwnEnd()
    {
        var tween = obj.Add(new TweenScale { from = new Vector3(0.5f), to = Vector3.One, Duration = 0.1f, IsEnabled = false });
        var ends = 0;
        tween.Finished += () =>
        {
            // Turning round inside the handler must outlast the end being reported, which would
            // otherwise switch the tween off. Just the first end does so; the second is the one
            // back at the start.
            if (++ends == 1)
                tween.PlayReverse();
        };
        // Sets the start value without starting the tween, so the next frame changes nothing.
        tween.ResetToBeginning();
        Assert.Equal(0.5f, tween.scale.X);
        Advance(1);
        Assert.Equal(0.5f, tween.scale.X);
        tween.PlayForward();
        Advance(3);
        Assert.Equal(1, tween.scale.X);
        Advance(1);
        // One of three frames back leaves two thirds of the way: 0.5 + 0.5 * 2 / 3.
        Assert.Equal(0.833f, tween.scale.X, 0.001f);
        Advance(2);
        Assert.Equal(0.5f, tween.scale.X);
        Assert.Equal(2, ends);
        Assert.False(tween.IsEnabled);
    }

    [Theory]
    [InlineData(TweenRepeat.Once, "0.33 0.67 1 1 1 1 1")]
    [InlineData(TweenRepeat.Loop, "0.33 0.67 0 0.33 0.67 0 0.33")]
    [InlineData(TweenRepeat.PingPong, "0.33 0.67 1 0.67 0.33 0 0.33")]
    public void ItRepeatsAfterItsDelay(TweenRepeat repeats, string expected)
    {
        // Begin starts from the present value, so this makes the values run from 0 to 1.
        obj.Get<Image>()!.FillAmount = 0;
        var tween = TweenImageProcess.Begin(obj, 0.1f, 1);
        (tween.Repeats, tween.Delay) = (repeats, 0.1f);
        // These three frames are the delay of 0.1 s. In the values that follow, a loop shows 0
        // where its end and new start meet, while a ping-pong shows the 1 and turns.
        Advance(3);
        Assert.Equal(0, tween.process, 0.01f);
        var values = new List<float>();
        for (var i = 0; i < 7; i++)
        {
            Advance(1);
            values.Add(MathF.Round(tween.process, 2));
        }

        Assert.Equal(expected, string.Join(" ", values.Select(static v => FormattableString.Invariant($"{v}"))));
    }

    [Fact]
    public void OnACanvasItRunsWhileTheGameStandsStill()
    {
        var unit = new SceneObject();
        // With the game's time at a standstill, only real time moves a tween. The one on the
        // canvas uses it by default; the object outside does not, nor does the rotation for which
        // it is turned off.
        stage.Runtime.Clock.TimeScale = 0;
        TweenAlpha.Begin(obj, 0.1f, 0);
        TweenPosition.Begin(unit, 0.1f, Vector3.One);
        TweenRotation.Begin(obj, 0.1f, new Vector3(0, 0, 90)).IsRealTime = false;
        Advance(6);
        Assert.Equal(0, obj.Get<Image>()!.Color.A);
        Assert.Equal(Vector3.Zero, unit.LocalPosition);
        Assert.Equal(0, obj.LocalDegrees.Z);
    }

    [Fact]
    public void EasingsBeginAndEndInPlace()
    {
        var tween = obj.Add(new TweenRectSize { from = Vector2.Zero, to = new Vector2(100), IsEnabled = false });
        // Sets the tween to a point between 0 and 1 and reads the size back, which is then a
        // percentage of the way.
        float At(float factor)
        {
            tween.Sample(factor, false);
            return tween.size.X;
        }

        foreach (var easing in Enum.GetValues<Easing>())
        {
            tween.Easing = easing;
            Assert.Equal((0f, 100f), (MathF.Round(At(0), 2), MathF.Round(At(1), 2)));
        }

        tween.Easing = Easing.In;
        Assert.InRange(At(0.5f), 1, 45);
        // The curve goes above its end, and 1.2 must give 120 without being cut to 100. Easing is
        // still In here, so the curve takes its place and is not mixed with it.
        tween.Curve = new Curve((0, 0), (0.7f, 1.2f), (1, 1));
        Assert.Equal(120, At(0.7f), 0.01f);
        Assert.Equal(100, At(1), 0.01f);
    }

    [Fact]
    public void NumbersCountDownBehindTheirText()
    {
        var label = stage.Add<Label>(0, 0, 100, 30).Get<Label>()!;
        // Begin takes its start from this text. The 0.3 s are nine frames, so a third of the way
        // from 3 to 0 gives 2.0.
        label.Text = "3";
        TweenLabelNum.Begin(label.Object, 0.3f, 0, "Releasing magic.");
        Advance(3);
        Assert.Equal("Releasing magic. 2.0", label.Text);
        Advance(6);
        Assert.Equal("Releasing magic. 0.0", label.Text);
    }

    [Fact]
    public void AValueIsMovedByItsOwner()
    {
        var log = new List<string>();
        obj.Add(new Listener { Log = log });
        var value = new TweenValue { mSendMessageObject = obj, OnFinishCallBackName = "OnEnd" };
        // Four frames long, so each adds 0.25.
        value.StartTween(0, 1, 4 / 30f);
        var values = new List<float>();
        for (var i = 0; i < 6; i++)
        {
            Advance(1);
            // The stage knows nothing of this value, which reads the time only when it is updated
            // after a frame.
            value.Update();
            values.Add(MathF.Round(value.Value, 3));
            // The message comes once, at the fourth frame, and not again though Update is still
            // called.
            Assert.Equal(i >= 3 ? 1 : 0, log.Count);
        }

        Assert.Equal([0.25f, 0.5f, 0.75f, 1, 1, 1], values);
    }

    private void Advance(int frames)
    {
        for (var i = 0; i < frames; i++)
            stage.Runtime.Advance();
    }

    private sealed class Listener : Component
    {
        public List<string> Log { get; init; } = [];

        /// <summary>
        /// Called through the name given as FinishMessage, with the tween as its argument; OnEnd is
        /// called by name as well but takes none.
        /// </summary>
        private void OnOver(TweenRectPosition tween) => Log.Add($"OnOver {tween.Factor} {tween.IsEnabled}");

        private void OnEnd() => Log.Add("OnEnd");
    }
}
