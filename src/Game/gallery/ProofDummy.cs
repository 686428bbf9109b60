/*
 * Counts hits and, at zero life, runs the death: a timer lets the body sink and a coroutine hands
 * it to ProofScene.Rest. Begin resets all of this for each spawn.
 */
using System.Numerics;
using Engine;

namespace Game;

/// <summary>Takes two hits, dies, sinks into the ground and goes back to its pool.</summary>
internal sealed class ProofDummy : Component
{
    private ProofScene scene = null!;
    private int life;
    private double deathTime;

    public void Begin(ProofScene newScene)
    {
        (scene, life, deathTime) = (newScene, 2, double.PositiveInfinity);
        Object.Layer = 8;
    }

    public void TakeHit()
    {
        life--;
        scene.Story.Add(life > 0 ? "hurt" : "dies");
        Object.Child("hit")!.Get<ParticleEffect>()!.Play();
        Get<Animator>()!.Play(life > 0 ? "hurt" : "dead");
        if (life > 0)
            return;
        // Leaving layer 8 takes it out of the warrior's hit mask and ends his interest in it as a
        // target.
        Object.Layer = 9;
        deathTime = Clock.Time;
        Run(Leave());
    }

    protected override void OnStep()
    {
        // Infinity keeps this false while it lives; after death it sinks from second three until
        // Leave ends at four.
        if (Clock.Time > deathTime + 3)
            Object.Position -= new Vector3(0, 0.05f, 0);
    }

    private IEnumerator<Wait?> Leave()
    {
        yield return Wait.Seconds(4);
        scene.Story.Add($"sank {-Object.Position.Y:0.0}");
        scene.Rest(Object);
    }
}
