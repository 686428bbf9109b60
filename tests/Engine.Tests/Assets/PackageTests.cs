/*
 * Checks how packages are found, opened, shared and closed, and how scenes and pools use them. The
 * constructor fills a temporary folder with zip packages, damaged ones and loose files, and names
 * two search folders to the runtime's Packages. The tests load by name, give back with Release and
 * look with Find at what is still open. Where LoadsAtOnce is off, nothing is there until frames
 * have passed, so those tests wait with AdvanceUntil.
 */
using System.IO.Compression;

namespace Engine.Tests;

public sealed class PackageTests : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("packages");
    private readonly Runtime runtime = new(new RuntimeOptions { FailFast = true });
    private readonly Packages packages;

    public PackageTests()
    {
        // ui and effect need each other, so opening one must not go round in circles, and closing
        // must free both.
        Pack("shipped/ui.pack", ("mailui.txt", "node Mail"), ("cells/hero.txt", "node Hero"), ("package.txt", "needs Effect"));
        Pack("shipped/effect.pack", ("fire.txt", "node Fire"), ("package.txt", "needs ui"));
        Pack("shipped/broken.pack");
        // The text takes the place of the zip, so the file is there but cannot be opened as a
        // package.
        File.WriteAllText(Path.Combine(folder.FullName, "shipped/broken.pack"), "not a package");
        Pack("shipped/torn.pack", ("package.txt", "needs nowhere"));
        // A plain folder of loose files serves as the package "map".
        Write("shipped/map/map012.txt", "node map012\n  node GameCamera");
        Write("shipped/map/blank.txt", "node blank");
        packages = runtime.Single<Packages>();
        // The folder added first wins. "raw" does not exist yet; tests that need a patched copy
        // create it later.
        packages.AddFolder(Path.Combine(folder.FullName, "raw"));
        packages.AddFolder(Path.Combine(folder.FullName, "shipped"));
    }

    public void Dispose()
    {
        // The runtime goes before the folder, since Windows does not delete a file that is still
        // held open.
        runtime.Dispose();
        folder.Delete(true);
    }

    [Fact]
    public void APackageStaysOpenWithWhatItNeedsUntilItsLastRelease()
    {
        var first = packages.Load("UI").Package!;
        Assert.Same(first, packages.Load("ui").Package);
        // "MailUI" finds mailui.txt whatever the case, while the object's name comes from the text
        // inside.
        Assert.Equal("Mail", first.Load<SceneObject>("MailUI")!.Name);
        Assert.Same(first.Load<SceneObject>("MailUI"), first.Load<SceneObject>("mailui"));
        Assert.Null(first.Load<SceneObject>("None"));

        // Two loads of the same package need two releases. After the first, effect must still be
        // open, because ui needs it.
        packages.Release("ui");
        Assert.NotNull(packages.Find("effect"));
        packages.Release("Ui");
        Assert.Null(packages.Find("ui"));
        // Nobody loaded effect by itself, so it closes with ui, although it needs ui in turn.
        Assert.Null(packages.Find("effect"));
    }

    [Fact]
    public void APatchedCopyWinsAsSoonAsThePackageIsOpenedAnew()
    {
        Assert.Equal("Fire", packages.Resource<SceneObject>("effect/fire")!.Name);
        Pack("raw/effect", ("fire.txt", "node NewFire"));
        // The package that is already open goes on being used; the new copy counts only after
        // ReleaseResources.
        Assert.Equal("Fire", packages.Resource<SceneObject>("effect/fire")!.Name);
        packages.ReleaseResources();
        Assert.Equal("NewFire", packages.Resource<SceneObject>("Effect/Fire")!.Name);
    }

    [Fact]
    public void ADamagedCopyIsPassedOverForASoundOne()
    {
        Write("raw/effect.pack", "half a file");
        Assert.Equal("Fire", packages.Resource<SceneObject>("effect/fire")!.Name);
    }

    [Theory]
    [InlineData("none", "There is no package none.")]
    [InlineData("torn", "The package torn needs nowhere, which there is not.")]
    [InlineData("broken", null)]
    [InlineData("../shipped/ui", "\"../shipped/ui\" is no name for a package.")]
    public void AFailureIsToldAndNotKept(string name, string? expected)
    {
        var load = packages.Load(name);
        Assert.True(load.IsOver);
        Assert.Null(load.Package);
        Assert.Null(packages.Find(name, out var error));
        Assert.Equal(expected ?? load.Error, error);
        if (expected is null)
        {
            // A sound copy in the folder searched first lets the same name load now, so the
            // failure was not remembered, and its error is gone as well.
            Pack("raw/broken", ("x.txt", "node x"));
            Assert.NotNull(packages.Load(name).Package);
            packages.Find(name, out error);
            Assert.Null(error);
        }
    }

    [Fact]
    public void WithoutHasteAPackageArrivesWithALaterFrameOnceForAll()
    {
        packages.LoadsAtOnce = false;
        var load = packages.Load("effect");
        // Loading an asset holds the package too, so together with the load above it takes two
        // releases to close it.
        var asset = packages.Load<SceneObject>("Effect", "fire");
        var answers = new List<string?>();
        asset.Then(a => answers.Add(a?.Name));
        Assert.False(load.IsOver);
        Assert.Null(asset.Asset);
        AdvanceUntil(() => load.IsOver);
        Assert.Equal(["Fire"], answers);

        packages.Release("effect");
        Assert.NotNull(packages.Find("effect"));
        packages.Release("effect");
        Assert.Null(packages.Find("effect"));

        var released = packages.Load("effect");
        // Released before it has arrived: the load still comes to its end, but without a package,
        // and nothing stays open.
        packages.Release("effect");
        AdvanceUntil(() => released.IsOver);
        Assert.Null(released.Package);
        Assert.Null(packages.Find("effect"));
    }

    [Fact]
    public void ASceneTakesThePlaceOfAllButTheSurvivors()
    {
        var loader = runtime.Single<SceneLoader>();
        var root = new SceneObject("root") { SurvivesScenes = true }.Add(new Diary());
        var old = new SceneObject("old").Add(new Diary());
        SceneLoad? load = null;
        // The routine belongs to root, which survives. A routine of "old" would lose its owner at
        // the first scene change.
        root.Run(Travel());
        Assert.True(old.Exists());
        runtime.Advance();
        Assert.False(old.Exists());
        runtime.Advance();
        // The blank scene of the first load is gone too; only the survivor and the newest scene
        // are left.
        Assert.Equal(["root", "map012"], runtime.Roots.Select(static r => r.Name));
        Assert.NotNull(runtime.Roots.Find("GameCamera"));

        var missing = loader.Load("map/map099", "map099");
        runtime.Advance();
        Assert.NotNull(missing.Error);
        // A scene that cannot be found leaves the present one standing.
        Assert.Same(load!.Scene, runtime.Roots.Last());

        IEnumerator<Wait?> Travel()
        {
            yield return loader.Load("map/blank", "blank");
            yield return load = loader.Load("map/map012", "map012");
        }
    }

    [Fact]
    public void APoolAnswersAllWhoWaitAndUsesCopiesAgain()
    {
        packages.LoadsAtOnce = false;
        var manager = new SceneObject("pools");
        var pool = new Pool(manager, "effect", "fire");
        var answers = new List<bool>();
        // Both requests come before the package does. They are kept and each is answered once when
        // the pool is ready.
        pool.Request(p => answers.Add(p.IsReady));
        pool.Request(p => answers.Add(p.IsReady));
        Assert.Null(pool.Take());
        AdvanceUntil(() => pool.IsReady);
        Assert.Equal([true, true], answers);

        var first = pool.Take()!;
        var second = pool.Take()!;
        Assert.False(first.IsActive);
        // Active and without a parent, the copy is as a user might leave it; Return must undo
        // both.
        first.SetActive(true);
        first.SetParent(null);
        Assert.True(pool.Return(first));
        // A copy that is already back is refused, or it could be handed out twice.
        Assert.False(pool.Return(first));
        Assert.True(pool.Return(second));
        Assert.Equal((false, manager), (first.IsActive, first.Parent));
        // A copy destroyed while it lies in the pool must be passed over, so the second Take makes
        // a new one.
        second.Destroy();
        Assert.Same(first, pool.Take());
        Assert.NotSame(second, pool.Take());

        pool.Dispose();
        // The pool destroys this copy although it was taken out at the time.
        Assert.False(first.Exists());
        Assert.Null(packages.Find("effect"));

        var released = new Pool(manager, "effect", "fire");
        released.Request(p => answers.Add(p.IsReady));
        released.Dispose();
        released.Request(p => answers.Add(p.IsReady));
        // Dispose answers the waiting request with false, and a request made afterwards gets false
        // at once.
        Assert.Equal([true, true, false, false], answers);
        var failed = new Pool(manager, "none", "fire");
        failed.Request(p => answers.Add(p.IsReady));
        AdvanceUntil(() => answers.Count > 4);
        Assert.Equal([true, true, false, false, false], answers);
    }

    /// <summary>
    /// Sleeps between frames so that work outside them gets real time. It gives up after 20000
    /// rounds, and the last check turns that into a failure.
    /// </summary>
    private void AdvanceUntil(Func<bool> condition)
    {
        for (var i = 0; i < 20000 && !condition(); i++)
        {
            runtime.Advance();
            Thread.Sleep(1);
        }

        Assert.True(condition());
    }

    private void Write(string path, string text)
    {
        var file = Path.Combine(folder.FullName, path);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        File.WriteAllText(file, text);
    }

    private void Pack(string path, params (string Path, string Text)[] files)
    {
        // Creates the folders on the way; the empty file is then overwritten by the zip.
        Write(path, "");
        using var zip = new ZipArchive(File.Create(Path.Combine(folder.FullName, path)), ZipArchiveMode.Create);
        foreach (var (name, text) in files)
        {
            // Closed at the end of each round, because a zip being created allows only one open
            // entry at a time.
            using var writer = new StreamWriter(zip.CreateEntry(name).Open());
            writer.Write(text);
        }
    }
}
