/*
 * Describes when routines go on and what ends them. Count is the usual routine: it logs its name
 * with a number before each wait and once after the last, so the log shows how far it came. The
 * unit hangs under a group, which lets tests switch off a parent instead of the unit itself.
 */
namespace Engine.Tests;

public sealed class RoutineTests : IDisposable
{
    /// <summary>
    /// A typed null. A bare null passed alone to the params of Count would become the array itself
    /// instead of one wait in it.
    /// </summary>
    private static readonly Wait? NextFrame = null;

    private readonly Runtime runtime = new(new RuntimeOptions { FailFast = true });
    private readonly List<string> log = [];
    private readonly SceneObject unit;
    private readonly Diary owner;

    public RoutineTests()
    {
        unit = new SceneObject("unit", new SceneObject("group"));
        owner = unit.Add(new Diary());
    }

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void ARoutineRunsAtOnceToItsFirstWaitAndThenOnceAFrame()
    {
        // Waiting for zero seconds still costs a frame, while the end of the frame comes in the
        // same one. That is why the second Advance logs both a2 and a3.
        owner.Run(Count("a", NextFrame, Wait.Seconds(0), Wait.EndOfFrame));
        Assert.Equal(["a0"], log);
        runtime.Advance();
        Assert.Equal(["a0", "a1"], log);
        runtime.Advance();
        Assert.Equal(["a0", "a1", "a2", "a3"], log);
    }

    [Theory]
    [InlineData(1, 0.1, 3)]
    [InlineData(1, 0.101, 4)]
    [InlineData(0.2, 0.1, 15)]
    public void ASecondOfWaitingIsASecondOfGameTime(double scale, double seconds, int frames)
    {
        runtime.Clock.TimeScale = scale;
        owner.Run(Count("a", Wait.Seconds(seconds)));
        // All but the last frame pass first, to show that the wait isn't over early. 0.1 s are 3
        // frames, 0.101 s need a fourth, and at scale 0.2 the 0.1 s take 0.5 s or 15 frames.
        for (var i = 1; i < frames; i++)
            runtime.Advance();
        Assert.Equal(["a0"], log);
        runtime.Advance();
        Assert.Equal(["a0", "a1"], log);
    }

    [Fact]
    public void SwitchingOffEndsRoutinesForGoodButNotRepeatingCalls()
    {
        owner.Run(Count("routine", NextFrame, NextFrame, NextFrame));
        owner.Repeat(() => log.Add("beat"), 0.1, 0.1);
        unit.Parent!.SetActive(false);
        // Under an inactive parent Run gives null and doesn't even begin the routine: there is no
        // "refused0" in the log.
        Assert.Null(owner.Run(Count("refused")));
        runtime.Advance(0.2);
        unit.Parent!.SetActive(true);
        runtime.Advance(0.1);
        Assert.Equal(["routine0", "beat", "beat", "beat"], log);

        // Switching off the component alone, with its object still active, stops no routine.
        owner.IsEnabled = false;
        owner.Run(Count("while off", NextFrame));
        runtime.Advance();
        Assert.Equal("while off1", log[^1]);

        owner.Destroy();
        log.Clear();
        runtime.Advance(1);
        Assert.Empty(log);
    }

    [Fact]
    public void StoppingReachesOneByItsHandleAllOfANameOrAllOfAComponent()
    {
        var first = owner.Run(Count("a", NextFrame));
        owner.Run(Count("b", NextFrame));
        owner.Run(Other());
        owner.Stop(first);
        runtime.Advance();
        Assert.Equal(["a0", "b0", "other0", "b1", "other1"], log);

        log.Clear();
        owner.Run(Count("a", NextFrame));
        owner.Run(Count("b", NextFrame));
        owner.Run(Other());
        // The name is that of the iterator method, not the text given to it, so both "a" and "b"
        // end and Other goes on.
        owner.StopRoutine(nameof(Count));
        runtime.Advance();
        Assert.Equal(["a0", "b0", "other0", "other1"], log);

        log.Clear();
        owner.Run(Other());
        owner.StopRoutines();
        runtime.Advance();
        Assert.Equal(["other0"], log);

        IEnumerator<Wait?> Other()
        {
            log.Add("other0");
            yield return null;
            log.Add("other1");
        }
    }

    [Fact]
    public void ARoutineThatEndsItselfFinishesItsSegment()
    {
        owner.Run(Body());
        runtime.Advance();
        Assert.Equal(["before", "after", "cleaned up"], log);

        IEnumerator<Wait?> Body()
        {
            try
            {
                log.Add("before");
                // Stopping and switching off from within take effect at the next yield. The code
                // up to there still runs, and then the iterator is disposed, which runs its
                // finally block.
                owner.StopRoutine(nameof(Body));
                unit.SetActive(false);
                log.Add("after");
                yield return null;
                log.Add("never");
            }
            finally
            {
                log.Add("cleaned up");
            }
        }
    }

    [Fact]
    public void ARoutineGoesOnInTheFrameInWhichTheAwaitedOneEnds()
    {
        owner.Run(Outer());
        runtime.Advance();
        Assert.Equal(["inner0"], log);
        runtime.Advance();
        Assert.Equal(["inner0", "inner1", "inner2", "outer"], log[..4]);

        IEnumerator<Wait?> Outer()
        {
            yield return null;
            // The inner routine ends at the end of the second frame, and the outer one goes on
            // there without losing another frame.
            yield return owner.Run(Count("inner", NextFrame, Wait.EndOfFrame));
            log.Add("outer");
        }
    }

    [Fact]
    public void WhatMustFollowComesOnceHoweverTheWaitEnds()
    {
        // With nothing to cut the wait short, the action comes only when the time is up.
        Check([], static (_, _) => { });
        Check(["then"], static (page, _) => page.Object.Parent!.SetActive(false));
        Check(["then"], static (page, _) => page.StopRoutines());
        Check(["then"], static (_, waiting) => waiting!.Stop());
        // Switching off has already set the action going, so the Destroy that follows must neither
        // repeat nor cancel it.
        Check(["then"], static (page, _) =>
        {
            page.Object.SetActive(false);
            page.Object.Destroy();
        });

        // Nobody is there any more who could do it.
        Check([], static (page, _) => page.Object.Destroy(), after: []);
        Check([], static (page, _) => page.Object.DestroyNow(), after: []);

        // Nothing is waited for where nobody can see it.
        unit.SetActive(false);
        owner.After(1, () => log.Add("at once"));
        Assert.Equal(["at once"], log);

        // Starts a wait of 0.1 s, cuts it with the given action and looks at the log twice: right
        // away, and after 0.2 s, when a second call would show up. Without another value for
        // after, exactly one "then" is expected in the end.
        void Check(string[] atOnce, Action<Diary, Routine?> end, string[]? after = null)
        {
            log.Clear();
            var page = new SceneObject("page", new SceneObject("window")).Add(new Diary());
            var waiting = page.After(0.1, () => log.Add("then"));
            end(page, waiting);
            Assert.Equal(atOnce, log);
            runtime.Advance(0.2);
            Assert.Equal(after ?? ["then"], log);
        }
    }

    [Fact]
    public void WhatFollowsAShowComesWithItsEndAndWhenItIsCut()
    {
        owner.After(owner.Run(Count("show", NextFrame, NextFrame)), () => log.Add("then"));
        runtime.Advance();
        Assert.DoesNotContain("then", log);
        runtime.Advance(0.1);
        Assert.Equal(["show0", "show1", "show2", "then"], log);

        log.Clear();
        var show = owner.Run(Count("show", Wait.Seconds(9)));
        owner.After(show, () => log.Add("then"));
        // The show is cut long before its 9 s are over. Its follower still comes, though "show1"
        // never does.
        show!.Stop();
        runtime.Advance(0.1);
        Assert.Equal(["show0", "then"], log);
    }

    [Fact]
    public void AScopeEndsItsRoutinesAndNoOthers()
    {
        var battle = new Scope();
        // These routines have no waits and are over before Run returns. The scope has to cope with
        // many finished ones and still end the one that is waiting.
        for (var i = 0; i < 40; i++)
            battle.Run(owner, Count("done"));
        battle.Run(owner, Count("battle", NextFrame));
        owner.Run(Count("city", NextFrame));
        log.Clear();
        battle.Dispose();
        runtime.Advance();
        Assert.Equal(["city1"], log);
    }

    private IEnumerator<Wait?> Count(string name, params Wait?[] waits)
    {
        // One round more than there are waits, so n waits give n + 1 entries and the last marks
        // the routine's end.
        for (var i = 0; i <= waits.Length; i++)
        {
            log.Add(name + i);
            if (i < waits.Length)
                yield return waits[i];
        }
    }
}
