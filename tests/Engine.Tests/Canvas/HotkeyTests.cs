/*
 * Checks how a Hotkey turns keys into clicks of the button beside it: which object gets a key,
 * what a held key does when covers come and go, and how Rest keeps hasty presses from what lies
 * below. Each test lays images on a fresh stage, counts clicks in a list or a number, and moves
 * time on with Advance. Nothing takes effect before a frame has run, so Tap wraps a whole key
 * press in frames.
 */
namespace Engine.Tests;

/// <summary>Keys in place of fingers.</summary>
public sealed class HotkeyTests : IDisposable
{
    private readonly CanvasStage stage = new();
    private readonly List<string> events = [];

    public void Dispose() => stage.Dispose();

    [Fact]
    public void AKeyPressesWhatAFingerCould()
    {
        var button = stage.Add<Image>(0, 0, 100, 50, "button");
        button.Add(new Button()).Clicked += () => events.Add("click");
        button.Add(new Hotkey { Keys = [Key.F, Key.G] });
        // G is the second of the keys; either one presses the button.
        Tap(Key.G);
        Assert.Equal(["click"], events);

        var cover = stage.Add<Image>(0, 0, 300, 300, "cover");
        Tap(Key.F);
        // The count stays at the one click from G, because the cover lies over the button.
        Assert.Single(events);

        // What uncovers it while the key is held does not press it.
        stage.Input.Press(Key.F);
        stage.Runtime.Advance();
        cover.SetActive(false);
        stage.Runtime.Advance();
        // No release came since the first press, so this is still the same hold, as when a key
        // repeats. It began under the cover, and therefore its release clicks nothing either.
        stage.Input.Press(Key.F);
        stage.Runtime.Advance();
        stage.Input.Release(Key.F);
        stage.Runtime.Advance();
        Assert.Single(events);
    }

    /// <summary>Whoever holds the attack through a talk goes on with it.</summary>
    [Fact]
    public void AKeyThatLastsPressesAgainOnceNothingCoversIt()
    {
        var button = stage.Add<Image>(0, 0, 100, 50, "button");
        button.Add(new Button()).Clicked += () => events.Add("click");
        button.Add(new Hotkey { Keys = [Key.F], Lasts = true });
        var cover = stage.Add<Image>(0, 0, 300, 300, "cover");
        stage.Input.Press(Key.F);
        stage.Runtime.Advance();
        cover.SetActive(false);
        stage.Runtime.Advance(0.1);
        button.SetActive(false);
        stage.Runtime.Advance(0.1);
        button.SetActive(true);
        stage.Runtime.Advance(0.1);
        // The hold has lived through the cover and through the button being hidden and shown
        // again, all without a click. Lasts lets it take hold of the button each time, and the
        // release below then gives exactly one click.
        Assert.Empty(events);
        stage.Input.Release(Key.F);
        stage.Runtime.Advance(0.1);
        Assert.Single(events);
    }

    [Fact]
    public void AHeldKeyThatIsTakenAwayHasNoEffect()
    {
        var button = stage.Add<Image>(0, 0, 100, 50, "button");
        button.Add(new Button()).Clicked += () => events.Add("click");
        button.Add(new Hotkey { Keys = [Key.F] });
        stage.Input.Press(Key.F);
        stage.Runtime.Advance();
        // Cancel ends the hold without a click. The tap afterwards shows that the key isn't stuck
        // and works anew.
        stage.Input.Cancel();
        stage.Runtime.Advance();
        Assert.Empty(events);
        Tap(Key.F);
        Assert.Single(events);
    }

    [Fact]
    public void TheUppermostTakesAKeyAndItsSecondPressGoesNoDeeper()
    {
        var below = Add("below");
        // The two buttons are 100 wide and 200 apart, so neither covers the other: their order on
        // the stage alone decides who gets Escape.
        var above = Add("above", 200);
        above.Get<Button>()!.Clicked += () => above.SetActive(false);

        // What came last on the stage isn't always what lies on top.
        below.SetActive(false);
        below.SetActive(true);
        Tap(Key.Escape);
        // The first tap has hidden the upper button. This one follows at once and is swallowed: it
        // neither clicks the lower button nor counts as a back press. After 0.4 more, Escape
        // reaches the lower button.
        Tap(Key.Escape);
        Assert.Equal(["above"], events);
        Assert.False(stage.Input.WasBackPressed);
        stage.Runtime.Advance(0.4);
        Tap(Key.Escape);
        Assert.Equal(["above", "below"], events);

        SceneObject Add(string name, float x = 0)
        {
            var button = stage.Add<Image>(x, 0, 100, 50, name);
            button.Add(new Button()).Clicked += () => events.Add(name);
            button.Add(new Hotkey { Keys = [Key.Escape] });
            return button;
        }
    }

    /// <summary>Whoever reads on by Enter presses it once too often.</summary>
    [Fact]
    public void AKeyThatReadOnAgreesToNothingBelow()
    {
        var sales = 0;
        var sell = stage.Add<Image>(0, 0, 100, 50, "sell");
        sell.Add(new Button()).Clicked += () => sales++;
        sell.Add(new Hotkey { Keys = [Key.Enter, Key.Space] });
        var talk = stage.Add<Image>(0, 0, 300, 300, "talk");
        talk.Add(new Button()).Clicked += () => talk.SetActive(false);
        talk.Add(new Hotkey { Keys = [Key.Enter, Key.Space], Rest = 1 });

        Tap(Key.Enter);
        // Each pause is shorter than the Rest of 1, though together they last 2.4. Every press
        // starts the rest over, so none of them sells; only a full pause of 1 lets Enter through.
        foreach (var pause in (ReadOnlySpan<double>)[0.5, 0.8, 0.3, 0.8])
        {
            stage.Runtime.Advance(pause);
            Tap(Key.Enter);
        }

        Assert.Equal((false, 0), (talk.IsActive, sales));
        stage.Runtime.Advance(1);
        Tap(Key.Enter);
        Assert.Equal(1, sales);

        // Other keys have something to do, such as to strike.
        talk.SetActive(true);
        // Space ends the talk this time and sells after only 0.4, although Rest is 1: the long
        // rest holds for Enter, not for Space.
        Tap(Key.Space);
        stage.Runtime.Advance(0.4);
        Tap(Key.Space);
        Assert.Equal(2, sales);
    }

    /// <summary>A finger reads on as well. What it does then is meant once it has rested for half of the time, or all of it has passed, however often it presses.</summary>
    [Theory]
    [InlineData(0.4, 0, false)]
    [InlineData(0.6, 0, true)]
    [InlineData(0.4, 60, true)]
    public void WhoeverReadsOnByHandClicksOnceTooOften(double pause, float away, bool isSold)
    {
        // Half of the Rest of 1 is 0.5. A click after 0.4 on the same spot sells nothing, and one
        // 0.3 later neither, as only 0.7 have passed; the third comes at 1.0 and sells. With a
        // pause of 0.6, or 60 away, the first click sells already and so do the next two, which
        // makes three.
        var sales = 0;
        stage.Add<Image>(0, 0, 300, 300, "sell").Add(new Button()).Clicked += () => sales++;
        var talk = stage.Add<Image>(0, 0, 300, 300, "talk");
        talk.Add(new Button()).Clicked += () => talk.SetActive(false);
        talk.Add(new Hotkey { Keys = [Key.Enter], Rest = 1 });

        // Slowly, since the talk ends with the end of the click.
        stage.Down(0, 0);
        stage.Runtime.Advance(0.3);
        stage.Up(0, 0);
        stage.Runtime.Advance(pause);
        stage.Click(away, 0);
        Assert.Equal(isSold, sales == 1);
        stage.Runtime.Advance(0.3);
        stage.Click(0, 0);
        Assert.Equal(isSold ? 2 : 0, sales);
        stage.Runtime.Advance(0.3);
        stage.Click(0, 0);
        Assert.Equal(isSold ? 3 : 1, sales);
    }

    /// <summary>
    /// Press and release arrive between the same two frames. The frame before lets earlier changes
    /// to the stage settle, and the two after give both halves time to take effect.
    /// </summary>
    private void Tap(Key key)
    {
        stage.Runtime.Advance();
        stage.Input.Press(key);
        stage.Input.Release(key);
        stage.Runtime.Advance();
        stage.Runtime.Advance();
    }
}
