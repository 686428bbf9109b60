/*
 * Pins down when objects and components are created, started, found and destroyed. Diaries write
 * their hooks into the runtime's shared list, and Take reads and empties it, so each assertion
 * sees only what came since the last one. Creation and enabling happen at once, starting waits for
 * a frame, and Destroy hides its target at once but leaves the closing hooks to the next Advance.
 * DestroyNow doesn't wait.
 */
using System.Collections.Concurrent;

namespace Engine.Tests;

public sealed class LifeTests : IDisposable
{
    private readonly Runtime runtime = new(new RuntimeOptions { FailFast = true });

    private List<string> Entries => runtime.Single<List<string>>();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void ALifeRunsInOrder()
    {
        var obj = new SceneObject("unit");
        var diary = obj.Add(new Diary());
        Assert.Equal(["a create", "a enable"], Take());

        // One frame of 1/30 s has room for a single step of 0.02 s, hence one "a step".
        runtime.Advance();
        Assert.Equal(["a start", "a step", "a frame", "a animate", "a late"], Take());

        obj.SetActive(false);
        // The frame that runs while the object is off adds no entry.
        runtime.Advance();
        obj.SetActive(true);
        diary.IsEnabled = false;
        diary.IsEnabled = true;
        Assert.Equal(["a disable", "a enable", "a disable", "a enable"], Take());

        obj.Destroy();
        // Destroy alone writes nothing, and the hooks come with the next frame.
        Assert.Empty(Take());
        runtime.Advance();
        Assert.Equal(["a disable", "a destroy"], Take());
    }

    [Fact]
    public void WhatRestsInAnInactiveObjectIsCreatedWhenFirstShown()
    {
        var page = new SceneObject("page");
        page.SetActive(false);
        page.Add(new Diary());
        runtime.Advance();
        Assert.Empty(Take());
        page.SetActive(true);
        Assert.Equal(["a create", "a enable"], Take());
        // Switched off before its first frame, the diary hasn't started yet. Its start comes in
        // the first frame that finds it active, after the second enable.
        page.SetActive(false);
        runtime.Advance();
        page.SetActive(true);
        runtime.Advance();
        Assert.Equal(["a disable", "a enable", "a start"], Take().Take(3));
    }

    [Fact]
    public void ACopyIsWholeAndActiveWhenItsFirstComponentIsCreated()
    {
        var original = new SceneObject("unit");
        original.SetActive(false);
        var diary = original.Add(new Seeker());
        new SceneObject("hand", original).Add(new Diary());
        Assert.Null(diary.Found);

        var copy = original.Clone();
        Assert.Null(copy.Get<Seeker>()!.Found);
        // Seeker looks through the children in OnCreate. It can find the diary only if the copy
        // has its whole tree by then, and Same makes sure that it is the copy's diary and not the
        // original's.
        copy.SetActive(true);
        Assert.Same(copy.Find("hand")!.Get<Diary>(), copy.Get<Seeker>()!.Found);
    }

    [Fact]
    public void TheRootComponentComesFirstThenTheOldest()
    {
        var obj = new SceneObject("unit");
        obj.Add(new Diary { Label = "old" });
        obj.Add(new Diary { Label = "young" });
        // The root is created last and still runs first, because its Order of -1 goes before age.
        new SceneObject("root").Add(new RootDiary { Label = "root" });
        runtime.Advance();
        Assert.Equal(["root frame", "old frame", "young frame"], Take().Where(static e => e.EndsWith("frame")));
    }

    [Fact]
    public void ADestroyedComponentIsGoneAtOnceAndItsHooksRunAtTheFramesEnd()
    {
        var obj = new SceneObject("unit");
        var first = obj.Add(new Diary { Label = "first" });
        // The component destroys itself in the middle of its own frame hook. The hook runs to its
        // end, but no "first animate" or "first late" follows.
        first.Also["frame"] = () =>
        {
            first.Destroy();
            Assert.Null(obj.Get<Diary>());
            Diary.Entries.Add("still in its frame");
            obj.Add(new Diary { Label = "second" });
        };
        runtime.Advance();
        // The second diary is created and enabled on the spot but gets no start or frame in this
        // frame.
        Assert.Equal(
            ["first frame", "still in its frame", "second create", "second enable", "first disable", "first destroy"],
            Take().SkipWhile(static e => e != "first frame"));
        Assert.Equal("second", obj.Get<Diary>()!.Label);
        Assert.Null(first.OrNone());
        Assert.False(first.Exists());
    }

    [Fact]
    public void ADestroyedCellIsNeitherCountedNorFoundAndTheNextOnesTakeItsPlace()
    {
        var list = new SceneObject("list");
        var cells = Enumerable.Range(0, 4).Select(i => new SceneObject(i.ToString(), list)).ToArray();
        // Three of four cells are destroyed during the walk itself, which must go on undisturbed.
        foreach (var cell in list.Children)
        {
            if (cell != cells[2])
                cell.Destroy();
        }

        var added = new SceneObject("0", list);
        Assert.Equal([cells[2], added], list.Children);
        Assert.Equal(2, list.ChildCount);
        // The destroyed cell was called "0" too, and the lookup must pass over it. Count and
        // indexes likewise cover only the living, so the new cell is at 1 before any frame has
        // cleared up.
        Assert.Same(added, list.Child("0"));
        Assert.Equal(1, added.SiblingIndex);
        added.SiblingIndex = 0;
        Assert.Same(added, list.Child(0));
        // The clearing up at the end of the frame must keep the order that was just set.
        runtime.Advance();
        Assert.Equal([added, cells[2]], list.Children);
    }

    [Fact]
    public void ChildrenCanMoveWhileTheyAreWalked()
    {
        var from = new SceneObject("from");
        var to = new SceneObject("to");
        for (var i = 0; i < 5; i++)
            _ = new SceneObject(i.ToString(), from);
        foreach (var child in from.Children)
        {
            if (child.Name != "2")
                child.SetParent(to);
            // A new child is added in each round. If the walk visited these it would move them
            // away and never end, so it has to keep to the five that were there: "2" and five new
            // ones make 6.
            _ = new SceneObject("new", from);
        }

        Assert.Equal(["0", "1", "3", "4"], to.Children.Select(static c => c.Name));
        Assert.Equal(6, from.ChildCount);
    }

    [Fact]
    public void ObjectsCanGoAfterAWhileOrNow()
    {
        var later = new SceneObject("later");
        later.Add(new Diary());
        later.DestroyAfter(0.1);
        // 0.1 s are three frames, and the object must be gone with the last of them.
        runtime.Advance(0.1);
        Assert.False(later.Exists());
        Take();

        var now = new SceneObject("now");
        var both = now.Add(new Diary());
        // The component is already waiting for its end when its object goes at once. Its hooks run
        // right then, and the later frame must not repeat them.
        both.Destroy();
        now.DestroyNow();
        Assert.Equal(["a create", "a enable", "a disable", "a destroy"], Take());
        runtime.Advance();
        Assert.Empty(Take());
    }

    [Fact]
    public void APartMayTakeItsNeighboursAlongWhenItGoes()
    {
        var unit = new SceneObject("unit");
        var neighbours = new[] { new SceneObject("a", unit), new SceneObject("b", unit) };
        // While unit is being taken down, the hook of one child destroys two siblings, so the list
        // of children changes under the loop that walks it.
        new SceneObject("c", unit).Add(new Diary()).Also["destroy"] = () => Array.ForEach(neighbours, static n => n.DestroyNow());
        unit.Destroy();
        runtime.Advance();
        Assert.Empty(runtime.Roots);
    }

    [Fact]
    public void WhatIsHungElsewhereAfterItsEndLeavesNoGhost()
    {
        var unit = new SceneObject("unit");
        var flame = new SceneObject("flame", unit);
        flame.Add(new Diary());
        unit.Destroy();
        // The flame was doomed together with its parent. Moving it to the top level doesn't save
        // it, and it must not stay among the roots.
        flame.SetParent(null);
        Take();
        runtime.Advance();
        Assert.Equal(["a disable", "a destroy"], Take());
        Assert.Empty(runtime.Roots);
    }

    [Fact]
    public void TheEndIsToldBeforeAnythingGoes()
    {
        // The list is fetched first because the property asks the runtime for it, which is
        // disposed below.
        var entries = Entries;
        new SceneObject("unit").Add(new Diary());
        runtime.Single<GameProcess>().Quitting += () => entries.Add("quit");
        runtime.Dispose();
        Assert.Equal(["a create", "a enable", "quit", "a disable", "a destroy"], entries);
        // A second Dispose changes nothing, which matters here as the test class disposes the
        // runtime once more.
        runtime.Dispose();
        Assert.Equal(5, entries.Count);
    }

    [Fact]
    public void OneFailureEndsItsCallAlone()
    {
        // Other tests write meanwhile, too.
        var lines = new ConcurrentQueue<string>();
        // Sink is shared by all tests, so it is put back in the finally block even when an
        // assertion fails.
        var before = Log.Sink;
        Log.Sink = lines.Enqueue;
        try
        {
            // This runtime is made without FailFast: the exception goes to the log, and Advance
            // returns normally.
            using var lenient = new Runtime();
            var obj = new SceneObject("unit");
            obj.Add(new Diary { Label = "bad", Also = { ["frame"] = static () => throw new InvalidOperationException("a test's failure") } });
            obj.Add(new Diary { Label = "good" });
            lenient.Advance();
            // The failure costs neither the other component its frame nor the failing one its
            // later hooks.
            Assert.Contains("good frame", Diary.Entries);
            Assert.Contains("bad late", Diary.Entries);
            Assert.Contains(lines, static l => l.Contains("a test's failure"));
        }
        finally
        {
            Log.Sink = before;
        }
    }

    [Fact]
    public void FindingByNameSkipsWhatIsSwitchedOff()
    {
        var hidden = new SceneObject("shade");
        hidden.SetActive(false);
        var shade = new SceneObject("shade", new SceneObject("map"));
        // The root called "shade" is off and skipped, and the search goes down to the child of the
        // map.
        Assert.Same(shade, runtime.Roots.Find("shade"));
        shade.Parent!.SetActive(false);
        Assert.Null(runtime.Roots.Find("shade"));
        // IsSwitchedOn tells the object's own switch, and IsActive also depends on its parents.
        Assert.True(shade.IsSwitchedOn);
        Assert.False(shade.IsActive);
    }

    /// <summary>
    /// Returns a copy, since the list itself is emptied for the next check.
    /// </summary>
    private List<string> Take()
    {
        var taken = Entries.ToList();
        Entries.Clear();
        return taken;
    }

    private sealed class RootDiary : Diary
    {
        public override int Order => -1;
    }

    private sealed class Seeker : Component
    {
        public Diary? Found { get; private set; }

        protected override void OnCreate() => Found = Object.GetInChildren<Diary>().FirstOrDefault();
    }
}
