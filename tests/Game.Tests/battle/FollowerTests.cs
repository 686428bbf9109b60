/*
 * Checks what hangs on a unit or an effect: life bars, speech bubbles and floating numbers that
 * follow a figure on the canvas, and effects that start over when shown again. The constructor
 * sets up one unit and a main camera, which turn places in the world into places on the canvas. A
 * test moves the unit, lets time pass and reads LocalPosition.
 */
using System.Numerics;
using Engine;

namespace Game.Tests;

public sealed class FollowerTests : IDisposable
{
    private readonly Arena arena = new();
    private readonly SceneObject unit;

    public FollowerTests()
    {
        unit = arena.Dummy("Axe", ActorType.AT_Self, Vector3.Zero).Object;
        // With the camera at this height, a point 2.5 above the unit falls on the middle of the
        // canvas, so the tests can expect zero.
        var eye = new SceneObject("camera") { Tag = Camera.MainTag, Position = new Vector3(0, 2.6f, -10) };
        eye.Add<Camera>();
    }

    public void Dispose() => arena.Dispose();

    [Fact]
    public void ALifeBarStaysOverItsUnitAndGoesWithIt()
    {
        var bar = new SceneObject("bar", CanvasRoot.Current.Object);
        var follower = bar.Add<ActorLifeBar>();
        (follower.target, follower.OffsetY) = (unit, 2.5f);
        arena.Runtime.Advance();
        Assert.Equal(Vector3.Zero, Vector3.Round(bar.LocalPosition));
        unit.Position += Vector3.UnitX;
        arena.Runtime.Advance();
        // One unit of length to the side is about 62 on the canvas from this distance.
        Assert.Equal(62, bar.LocalPosition.X, 1f);

        // A unit that is only switched off keeps its bar, since it may come back. Destroying the
        // unit takes the bar along.
        unit.SetActive(false);
        arena.Runtime.Advance();
        Assert.True(bar.Exists());
        unit.Destroy();
        arena.Advance(0.1);
        Assert.False(bar.Exists());
    }

    [Fact]
    public void ABubbleIsSeenOverItsFigureAsLongAsThatIs()
    {
        var bubble = new SceneObject("bubble", CanvasRoot.Current.Object);
        bubble.Add(new CreatePlayerPop { mTarget = unit, fOffsetY = 2.5f });
        arena.Advance(0.1);
        Assert.Equal(Vector3.Zero, Vector3.Round(bubble.LocalPosition));
        unit.Position += Vector3.UnitX;
        arena.Advance(0.1);
        // The range is wide: the bubble has to have followed, but its exact place is left open.
        Assert.InRange(bubble.LocalPosition.X, 50, 80);
    }

    [Fact]
    public void ANumberRestsWhileItCannotBeRead()
    {
        var number = new SceneObject("number", CanvasRoot.Current.Object);
        var label = new SceneObject("text", number).Add<Label>();
        var follower = number.Add<ActorName>();
        Assert.Equal(2, follower.OffsetY);
        follower.target = unit;
        // Numbers are shifted sideways at random, by less than 100 and not by 0, so the place is
        // remembered rather than computed.
        follower.setRandomOffset();
        arena.Advance(0.1);
        var place = number.LocalPosition;
        Assert.InRange(place.X, -100, 100);
        Assert.NotEqual(0, place.X);
        // With its label off the number stays put although the unit moves. Once the label is on
        // again it catches up.
        label.IsEnabled = false;
        arena.Advance(0.1);
        unit.Position += Vector3.UnitX;
        arena.Advance(0.1);
        Assert.Equal(place, number.LocalPosition);
        label.IsEnabled = true;
        arena.Advance(0.1);
        Assert.NotEqual(place, number.LocalPosition);
    }

    [Fact]
    public void AnEffectThatIsShownAgainBeginsAnewWithItsSound()
    {
        var effect = new SceneObject("effect");
        // Two movements on one object show that each is reset, and that they still share a single
        // EffectMonitor, which the test itself does not add.
        var movements = new[] { effect.Add<Movement>(), effect.Add<Movement>() };
        effect.Add<EffectAudio>();
        var sound = effect.Add(new AudioSource { Sound = "hit" });
        effect.Get<EffectAudio>()!.mAudio = sound;
        // The first showing is silent because sound is off, but it resets the movements all the
        // same: two showings give 2 resets and one play.
        Global.isAudioOpen = false;
        Show();
        Assert.Equal(0, sound.PlayCount);
        Global.isAudioOpen = true;
        Show();
        Assert.Equal(1, sound.PlayCount);
        Assert.Equal([2, 2], movements.Select(static m => m.Resets));
        Assert.Single(effect.GetAll<EffectMonitor>());

        void Show()
        {
            // Switching off first makes the next line a real change, which is what starts the
            // effect anew.
            effect.SetActive(false);
            effect.SetActive(true);
            arena.Runtime.Advance();
        }
    }

    private sealed class Movement : EffectBase
    {
        public int Resets { get; private set; }

        public override void Reset() => Resets++;
    }
}
