/*
 * Lets a proof scene play a whole life of its dummy, from spawning to dying and spawning again,
 * and checks that the pooled object returns as new.
 */
using Engine;

namespace Game.Tests;

public sealed class ProofSceneTests
{
    [Fact]
    public void AFallenDummyComesBackFromItsPoolReadyToFight()
    {
        using var runtime = TestTables.Begin(new RuntimeOptions { FailFast = true, Seed = 1 });
        var scene = new ProofScene(ContentFiles.Read);
        var dummy = scene.Dummy!;
        runtime.Advance(1);
        Assert.Equal("run", scene.Warrior.Get<Animator>()!.StateName);
        for (var frame = 0; frame < 600 && scene.Story.Count < 10; frame++)
            runtime.Advance();

        Assert.Equal(
            ["spawned", "walks", "strikes", "hurt", "strikes", "dies", "sank 2.5", "rests", "spawned", "walks"], scene.Story);
        // The same object is reused, so animation, layer and height must have been reset after it
        // sank by 2.5.
        Assert.Same(dummy, scene.Dummy);
        Assert.Equal(("stand", 8, 0f), (dummy.Get<Animator>()!.StateName, dummy.Layer, dummy.Position.Y));
    }
}
