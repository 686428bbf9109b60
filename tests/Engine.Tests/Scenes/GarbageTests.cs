/*
 * Guards the frame loop against allocations: 50 walkers use steps, frames, a routine and a
 * repeating call at the same time, and two seconds of that must not allocate a byte on the calling
 * thread.
 */
using System.Numerics;

namespace Engine.Tests;

public class GarbageTests
{
    [Fact]
    public void ASteadyFrameLeavesNoGarbage()
    {
        using var runtime = new Runtime(new RuntimeOptions { FailFast = true });
        var map = new SceneObject("map");
        for (var i = 0; i < 50; i++)
            new SceneObject("unit", map).Add<Walker>();
        // The first two seconds take the one-time costs, such as OnStart with its iterator and
        // delegate, out of the measurement.
        runtime.Advance(2);

        var before = GC.GetAllocatedBytesForCurrentThread();
        runtime.Advance(2);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    private sealed class Walker : Component
    {
        private int beats;

        protected override void OnStart()
        {
            Run(Wander());
            Repeat(() => beats++, 0.1, 0.1);
        }

        protected override void OnStep() => Object.Position += Vector3.UnitX * Clock.Delta;

        protected override void OnFrame()
        {
            foreach (var other in Object.Parent!.Children)
                beats += other.Get<Walker>()!.beats & 1;
        }

        private IEnumerator<Wait?> Wander()
        {
            while (true)
            {
                // The condition holds throughout, so this repeats a switch that changes nothing,
                // which must be free too.
                Object.SetActive(beats >= 0);
                yield return null;
            }
        }
    }
}
