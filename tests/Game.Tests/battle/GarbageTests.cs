/*
 * Checks that the regular work of a battle allocates no managed memory on the current thread. Each
 * test runs its workload once, so that whatever is allocated only the first time is already there,
 * then reads the thread's allocation counter, repeats the workload and expects a difference of
 * zero.
 */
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

    [Fact]
    public void DecidingAndWalkingLeaveNoGarbage()
    {
        using var arena = new Arena();
        var units = new List<ActorBase>();
        for (var i = 0; i < 20; i++)
        {
            units.Add(arena.Dummy($"{i}", i % 2 == 0 ? ActorType.AT_Friend : ActorType.AT_Enemy, default, card => card.AttackRange = 1 + i % 3 * 3));
            arena.Free(units[i], i % 2 == 0 ? "AIHeroArena" : "AIMonsterBattle");
        }

        Meet();
        var before = GC.GetAllocatedBytesForCurrentThread();
        Meet();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        // Units start at Z 0 or Z 11, so ending strictly between 0.5 and 10.5 proves that they
        // walked; without this, idle units would pass the check for garbage too.
        Assert.True(units.TrueForAll(static u => u.Object.Position.Z is > 0.5f and < 10.5f));

        void Meet()
        {
            for (var i = 0; i < units.Count; i++)
            {
                // Both runs begin from the same two rows, so the measured run repeats the walk of
                // the first.
                units[i].Object.Position = new Vector3(i, 0, i % 2 * 11);

                // An attack would be told, and the trace of the arena is garbage.
                units[i].CanAttack = false;
            }

            arena.Advance(2);
        }
    }
}
