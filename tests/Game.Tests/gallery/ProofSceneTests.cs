using Engine;

namespace Game.Tests;

public sealed class ProofSceneTests
{
    [Fact]
    public void AFallenDummyComesBackFromItsPoolReadyToFight()
    {
        using var runtime = new Runtime(new RuntimeOptions { FailFast = true, Seed = 1 });
        var content = ContentFolder();
        var scene = new ProofScene(path => File.ReadAllText(Path.Combine(content, path)));
        var dummy = scene.Dummy!;
        runtime.Advance(1);
        Assert.Equal("run", scene.Warrior.Get<Animator>()!.StateName);
        for (var frame = 0; frame < 600 && scene.Story.Count < 10; frame++)
            runtime.Advance();

        Assert.Equal(
            ["spawned", "walks", "strikes", "hurt", "strikes", "dies", "sank 2.5", "rests", "spawned", "walks"], scene.Story);
        Assert.Same(dummy, scene.Dummy);
        Assert.Equal(("stand", 8, 0f), (dummy.Get<Animator>()!.StateName, dummy.Layer, dummy.Position.Y));
    }

    private static string ContentFolder()
    {
        var folder = new DirectoryInfo(AppContext.BaseDirectory);
        while (!Directory.Exists(Path.Combine(folder.FullName, "content", "animators")))
            folder = folder.Parent ?? throw new DirectoryNotFoundException("The content folder is not above the tests.");
        return Path.Combine(folder.FullName, "content");
    }
}
