/*
 * Checks that a state gives back what it took and that timed modifiers add up. One test halves a
 * unit's damage with Weakness and ends that in five ways. The other drives a ModifierTable alone,
 * with times passed in by hand.
 */
using System.Numerics;

namespace Game.Tests;

public sealed class StateKernelTests : IDisposable
{
    private readonly Arena arena = new();

    public void Dispose() => arena.Dispose();

    [Fact]
    public void HoweverAStateEndsTheSheetIsAsBefore()
    {
        var unit = arena.Dummy("Axe", ActorType.AT_Self, Vector3.Zero);
        Action<Weakness>[] endings =
        [
            _ => arena.Advance(2.1),
            state => state.onStateEnd(),
            state => state.Destroy(),
            state => state.Object.Get<ActorBase>()!.removeAllState(),
            Refuse,
        ];
        foreach (var end in endings)
        {
            var state = unit.GetOrAdd<Weakness>();
            state.Give();
            arena.Advance(0.5);
            Assert.Equal(50, unit.Info.Damage);
            end(state);
            arena.Advance(0.1);
            Assert.Equal((100, null), (unit.Info.Damage, unit.Get<Weakness>()));
        }

        void Refuse(Weakness state)
        {
            // One immunity is used up by refusing the second Give, and that refusal also ends the
            // Weakness already running.
            unit.mStateImmuneCount = 1;
            state.Give();
            Assert.Equal(0, unit.mStateImmuneCount);
        }
    }

    [Fact]
    public void ModifiersStackRenewAndRunOut()
    {
        var table = new ModifierTable();
        var frost = new ModifierKey(1, 7, 3000);
        table.Renew(frost, 5);
        table.Set(5, 0.7f);
        table.Set(6, 0.8f);
        Assert.Equal(0.56f, table.Factor, 0.0001f);
        table.Set(4, 1.5f);
        // Cuts multiply, 0.7 * 0.8 = 0.56, while a raise adds its surplus: 0.56 + 0.5 = 1.06.
        Assert.Equal(1.06f, table.Factor, 0.0001f);
        // Halves what is left of the raise, from 4 to 2. An entry still counts at its very end, so
        // only 2.1 expires it.
        table.ShortenBuffs(5000, 0);
        Assert.False(table.Expire(2));
        Assert.True(table.Expire(2.1f));
        table.Renew(frost, 9);
        table.Set(9, 0.7f);
        Assert.True(table.Expire(8));
        Assert.Equal(0.7f, table.Factor, 0.0001f);
        table.Set(10, 0.1f);
        // The product would be 0.7 * 0.1 = 0.07, but the bounded factor stops at 0.2.
        Assert.Equal(0.2f, table.BoundedFactor);
        table.Debuffs.Clear();
        Assert.True(table.IsEmpty);
    }

    private sealed class Weakness : StateBase
    {
        public void Give()
        {
            if (!Admits(StateKind.Debuff))
                return;
            // Taken from RealDamage, so a renewed Weakness doesn't halve twice.
            Actor!.Info.Damage = Actor.Info.RealDamage / 2;
            Begin(StateKind.Debuff, 2);
        }

        protected override void Undo() => Actor!.Info.Damage = Actor.Info.RealDamage;
    }
}
