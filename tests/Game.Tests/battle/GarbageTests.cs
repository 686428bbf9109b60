using System.Numerics;
using Engine;

namespace Game.Tests;

public sealed class GarbageTests
{
    [Fact]
    public void RunningAndSearchingLeaveNoGarbage()
    {
        using var arena = new Arena();
        var units = Enumerable.Range(0, 20).Select(i =>
            arena.Dummy($"{i}", i % 2 == 0 ? ActorType.AT_Friend : ActorType.AT_Enemy, new Vector3(i, 0, i % 2 * 11))).ToArray();
        for (var i = 0; i < 30; i++)
            Step();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 30; i++)
            Step();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Step()
        {
            foreach (var unit in units)
                unit.onCommonAttack(null, 0);
            arena.Runtime.Advance();
        }
    }
}
