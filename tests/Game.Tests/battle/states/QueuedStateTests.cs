/*
 * Checks which states a skill component puts on a target for each kind of effect it can carry. A
 * small skill component on the caster queues one kind with setState, hands it to the target with
 * Deliver and is then ended, after which the names of the states on the target are compared with
 * the table. A last look after the effect's second makes sure that nothing stays behind.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static Game.StateEffetType;

namespace Game.Tests;

/// <summary>The states that skill components carry to their targets.</summary>
public sealed class QueuedStateTests : IDisposable
{
    private readonly Arena arena = new(random: new Dice());

    public void Dispose() => arena.Dispose();

    [Fact]
    public void EachKindPutsItsStatesOnTheTarget()
    {
        var caster = arena.Dummy("Axe", ActorType.AT_Self, Vector3.Zero);
        var target = arena.Dummy("Doom", ActorType.AT_Enemy, Vector3.UnitZ);
        var messenger = caster.Add<Messenger>();
        var skill = new Skill(7, 1, 0, 3) { EffectTime = 1, Param = 1 };
        (StateEffetType Kind, string States)[] cases =
        [
            (SET_Poison, "changeColorState poison slowdownState"),
            (SET_Ice, "changeColorState slowdownState"),
            (SET_Stuns, "stunsState shown"),
            (SET_StunsNoEffect, "stunsState"),
            (SET_SlowAndDefense, "defenseState slowdownState"),
            (SET_Slow, "slowdownState"),
            (SET_KickFly, "stunsState shown"),
            (SET_AttackSpeed, "OffsetAttackSpeedPerState"),
            (SET_MoveSpeed, "OffsetMoveSpeedPerState"),
            (SET_Dot, "dotState"),
            (SET_Defense, "defenseState"),
        ];
        // The table must name the values of the enum in their order, so a kind added later fails
        // here until it gets a row.
        Assert.Equal(Enum.GetValues<StateEffetType>(), cases.Select(static c => c.Kind));
        foreach (var (kind, states) in cases)
        {
            messenger.setState(caster.Object.Id, kind, 5, 3000, 1, 7, null, caster, skill);
            messenger.Deliver(caster, target.Object);
            // One messenger serves all rows, and anything it still carried would turn up among the
            // next row's names.
            messenger.SkillEnd();
            Assert.Equal((kind, states), (kind, Borne()));
            arena.Advance(1.2);
            Assert.Equal((kind, ""), (kind, Borne()));
        }

        // The names are sorted without regard to case, so the table has to keep that order.
        // "shown" comes last if the target has a child object for the stun's effect.
        string Borne() => string.Join(' ', [
            .. target.Object.GetAll<StateBase>().Select(static s => s.GetType().Name).Order(StringComparer.OrdinalIgnoreCase),
            .. target.Object.Children.Any(static c => c.Name.StartsWith("stuns")) ? (string[])["shown"] : [],
        ]);
    }

    private sealed class Messenger : SkillBase
    {
        /// <summary>
        /// Lets the test hand over the queue directly, without playing a skill.
        /// </summary>
        public void Deliver(ActorBase caster, SceneObject target) => createState(caster, target, true);
    }
}
