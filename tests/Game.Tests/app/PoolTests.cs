/*
 * Exercises the pool of models on a folder of its own with one template, heroes/Axe. Prepare asks
 * for a template and collects each answer as text, such as "first Axe" or, when there is none,
 * "first none". With LoadsAtOnce turned off the answers come in later frames, and Await runs those
 * frames until enough have arrived. The pool is a singleton reached through Pools, so each test
 * begins a new runtime and ends it again.
 */
using Engine;

namespace Game.Tests;

public sealed class PoolTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("pools").FullName;
    private readonly Runtime runtime = TestTables.Begin(new RuntimeOptions { FailFast = true });
    private readonly Packages packages;
    private readonly List<string> answers = [];

    public PoolTests()
    {
        Directory.CreateDirectory(Path.Combine(folder, "heroes"));
        File.WriteAllText(Path.Combine(folder, "heroes", "Axe.txt"), "node Axe");
        packages = runtime.Single<Packages>();
        packages.AddFolder(folder);
    }

    private static GameObjectPoolMgr Pools => GameObjectPoolMgr.Instance;

    public void Dispose()
    {
        runtime.Dispose();
        Directory.Delete(folder, true);
    }

    [Fact]
    public void EverybodyWhoWaitsForATemplateIsAnswered()
    {
        packages.LoadsAtOnce = false;
        Prepare("heroes/Axe", "first");
        // Paths differ only in case, so this joins the load that is already under way instead of
        // starting a second template.
        Prepare("Heroes/axe", "second");
        // While the template is still loading there is nothing to copy, and the caller gets null
        // instead of having to wait.
        Assert.Null(Pools.CreateGameObject("heroes/axe", "Axe"));
        Await(2);
        Prepare("heroes/Axe", "third");
        // The third request needs no frames: the template is there by now, so it is answered
        // within Prepare, after the two that waited in their order.
        Assert.Equal(["first Axe", "second Axe", "third Axe"], answers);

        var axe = Pools.CreateGameObject("heroes/axe", "Axe")!;
        Assert.True(axe.IsActive);
        Assert.True(Pools.Recycle(axe));
        // A recycled object is handed out again, whatever the case of path and name, instead of a
        // new copy.
        Assert.Same(axe, Pools.CreateGameObject("HEROES/AXE", "axe"));
        // An object that did not come from the pool is refused.
        Assert.False(Pools.Recycle(new SceneObject("stray")));
        Pools.ReleaseAll();
        // Releasing everything destroys objects that are still in use too, and lets go of the
        // package they came from.
        Assert.False(axe.Exists());
        Assert.Null(packages.Find("heroes/axe"));
    }

    [Fact]
    public void WhatIsReleasedWhileItLoadsIsGone()
    {
        packages.LoadsAtOnce = false;
        Prepare("heroes/Axe", "released");
        Pools.Release("heroes/Axe", "Axe");
        Prepare("heroes/Axe", "later");
        Await(2);
        // Releasing does not leave the first caller without an answer: it hears that there is no
        // template, while the request made afterwards gets a real one.
        Assert.Equal(["released none", "later Axe"], answers);
        Pools.Release("heroes/AXE", "Axe");
        Assert.Null(packages.Find("heroes/axe"));
    }

    [Fact]
    public void AMissingTemplateIsAnsweredAndLookedForAgain()
    {
        Prepare("heroes/Doom", "early");
        // A template that was not found keeps the pool from being ready. It is not remembered as
        // missing for good: the next request looks again and finds the file written meanwhile.
        Assert.False(Pools.isAllReady());
        File.WriteAllText(Path.Combine(folder, "heroes", "Doom.txt"), "node Doom");
        Prepare("heroes/Doom", "late");
        Assert.Equal(["early none", "late Doom"], answers);
        Assert.True(Pools.isAllReady());
    }

    /// <summary>
    /// The name of the template is the second part of the path, so paths need the form folder/name.
    /// The param comes back as the custom value and marks whose answer it is.
    /// </summary>
    private void Prepare(string path, string param) => Pools.Prepare(path, path.Split('/')[1], (_, _, template, custom) =>
        answers.Add($"{custom} {template?.Name ?? "none"}"), param);

    /// <summary>
    /// Loading goes on in real time beside the frames, so frames are made until the answers are
    /// there, for ten seconds at most.
    /// </summary>
    private void Await(int count) => Assert.True(SpinWait.SpinUntil(() =>
    {
        runtime.Advance();
        return answers.Count >= count;
    }, 10000));
}
