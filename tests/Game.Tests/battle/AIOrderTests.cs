/*
 * Tests the orders that reach the player's friends through the shared PlayerAIControlInterface: to
 * fire at the player's target, or to follow the player. Most tests start an order with a time in
 * seconds, let the arena run and judge by positions, by the trace of the fight or by the mark on
 * the enemy. KeysGiveTheOrders presses keys on a FightStage instead, and the last test shows that
 * a new battle wipes the orders.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game.Tests;

/// <summary>What the player's friends do on order.</summary>
public sealed class AIOrderTests : IDisposable
{
    private readonly Arena arena = new();
    private readonly ActorBase hero;
    private readonly ActorBase friend;
    private readonly ActorBase near;
    private readonly ActorBase far;
    private AIOnCharacter ai = null!;

    public AIOrderTests()
    {
        hero = arena.Dummy("Axe", ActorType.AT_Self, new Vector3(0, 0, -8));
        arena.Battle.mainCharacter = hero.Object;
        friend = arena.Place<Fighter>("Lina", ActorType.AT_Friend, Vector3.Zero, static c => c.Attack = 5000, new Skill(1, 1, 8, 3));
        near = arena.Dummy("wolf", ActorType.AT_Enemy, new Vector3(0, 0, 5));
        far = arena.Dummy("boar", ActorType.AT_Enemy, new Vector3(9, 0, 0));
    }

    private static PlayerAIControlInterface Orders => PlayerAIControlInterface.Instance;

    /// <summary>
    /// Looked up afresh at each reading, so it is null until an order marks the boar and again once
    /// the mark is gone.
    /// </summary>
    private SceneObject? Mark => far.Object.Child("GuaiWu_JiHuo(Clone)");

    public void Dispose() => arena.Dispose();

    [Fact]
    public void FriendsFightWhomThePlayerFightsUntilItIsDead()
    {
        ai = arena.Free(friend, "AIHeroArena");
        // The player has no target yet, so the order changes nothing and Lina sets out for the
        // nearer wolf.
        Orders.StartFocusFireMode(0.5f);
        arena.Advance(0.4);
        Assert.InRange(friend.Object.Position.Z, 0.5f, 2);

        hero.AttackTarget = far.Object;
        // The skill target is Lina herself, so the order has to settle on the attack target.
        hero.SkillTarget = friend.Object;
        Orders.StartFocusFireMode(0.5f);
        arena.Advance(0.4);
        Assert.Same(far, ai.LockedAttackTarget);
        Assert.NotNull(Mark);
        // The order runs out after 0.5 seconds, early in this stretch, yet the lock on the boar
        // lasts until it is dead.
        arena.Advance(8);
        Assert.Null(Mark);
        Assert.Equal(["Lina casts boar skill2", "Lina hits boar 300", "Lina attacks boar"], arena.Trace.Where(static d => d.StartsWith("Lina")).Skip(1).Take(3));
        Assert.False(far.mIsAlive);
        Assert.Null(ai.LockedAttackTarget);
        arena.Advance(4);
        Assert.Contains(arena.Trace, static d => d.StartsWith("Lina attacks wolf") || d.StartsWith("Lina casts wolf"));
    }

    [Fact]
    public void TheMarkOfAnOrderGoesWithThoseWhoObeyIt()
    {
        arena.Free(friend, "AIHeroArena");
        hero.AttackTarget = far.Object;
        Orders.StartFocusFireMode(9);
        arena.Advance(0.4);
        Assert.NotNull(Mark);
        // More than 8 of the 9 seconds are left, so the mark goes because nobody is left to obey,
        // not because time is up.
        friend.KillSelfWhenDungeonOver();
        arena.Advance(0.4);
        Assert.Null(Mark);
    }

    /// <summary>
    /// Lina and two more friends start almost in one line behind the player, who stands 1.7 from
    /// the wolf, so without spreading out they would queue up. The wolf's huge life keeps it
    /// standing for the 4 seconds.
    /// </summary>
    [Fact]
    public void FriendsStandAroundTheirEnemyAndNotBehindOneAnother()
    {
        hero.Object.Position = new Vector3(0, 0, 3.3f);
        near.Info.Life = near.Info.MaxLife = 1_000_000;
        ActorBase[] friends = [hero, friend, Join(1), Join(2)];
        arena.Free(friend, "AIHeroArena");
        arena.Advance(4);
        var ways = friends.Select(f => (f.Object.Position - near.Object.Position).Unit()).ToList();
        // Compares each pair once. A dot product of at most 0.75 means that two friends stand at
        // least about 41 degrees apart as seen from the wolf.
        for (var i = 0; i < ways.Count; i++)
            Assert.All(ways.Take(i), other => Assert.InRange(Vector3.Dot(other, ways[i]), -1, 0.75f));

        ActorBase Join(int number)
        {
            var unit = arena.Dummy($"friend {number}", ActorType.AT_Friend, new Vector3(number * 0.3f, 0, -number));
            arena.Free(unit, "AIHeroArena");
            return unit;
        }
    }

    [Fact]
    public void FriendsFollowThePlayerPastEveryEnemy()
    {
        ai = arena.Free(friend, "AIHeroArena");
        Orders.StartFocusFireMode(9);
        // Following replaces focus fire and lasts 4 seconds. At 3.5 Lina must therefore be beside
        // the player without having attacked, and at 7.5 she must have left him for the fight.
        Orders.StartFollowMode(4);
        Assert.False(Orders.IsFocusModel);
        arena.Advance(3.5);
        Assert.InRange(Vector3.Distance(friend.Object.Position, hero.Object.Position), 0, 1.7f);
        Assert.DoesNotContain(arena.Trace, static d => d.StartsWith("Lina attacks"));
        arena.Advance(4);
        Assert.Contains(arena.Trace, static d => d.StartsWith("Lina "));
        Assert.InRange(friend.Object.Position.Z, -6, 5);
    }

    /// <summary>
    /// Each row lacks one thing that obeying needs: a friend with a monster's mode, or a hero's
    /// mode on the enemy side. With the boar dead, Lina has one foe left, the wolf or Axe, and must
    /// fight it instead of following.
    /// </summary>
    [Theory]
    [InlineData("AIMonsterDungeon", ActorType.AT_Friend)]
    [InlineData("AIHeroDungeon", ActorType.AT_Enemy)]
    public void OthersDoNotObey(string mode, ActorType side)
    {
        friend.mType = side;
        ai = arena.Free(friend, mode);
        far.KillSelfWhenDungeonOver();
        Orders.StartFollowMode(9);
        arena.Advance(2);
        Assert.Contains(arena.Trace, static d => d.StartsWith("Lina attacks") || d.StartsWith("Lina casts"));
    }

    [Fact]
    public void KeysGiveTheOrders()
    {
        using var stage = new FightStage();
        var screen = stage.Begin();
        new SceneObject("keyboardEvent").Add<keyboardEvent>();
        Assert.Equal((false, false), Press(Key.E));
        FightStage.Fight.mainCharacter = FightStage.Place(1005, ActorType.AT_Self).Object;
        var mate = FightStage.Place(1006, ActorType.AT_Friend);

        // Only the player's own hero breaks barrels.
        var barrel = new SceneObject("WR_1", Battle.Root) { Layer = mate.Object.Layer }.Add<WreckObject>();
        Assert.Equal((false, false), Press(Key.E));
        var enemy = FightStage.Place(1007, ActorType.AT_Enemy);
        Assert.Equal((true, false), Press(Key.E));
        Assert.Same(enemy, Orders.MainTarget);
        FightStage.Fight.mainCharacter.Get<ActorBase>()!.AttackTarget = barrel.Object;
        Assert.Same(enemy, Orders.MainTarget);
        var own = mate.Object.Add<AIOnCharacter>();
        own.LockedAttackTarget = enemy;
        // Pressing E again while the target lives ends the order, and also releases the lock of a
        // friend that was held to it.
        Assert.Equal((false, false), Press(Key.E));
        Assert.Null(own.LockedAttackTarget);

        Assert.Equal((true, false), Press(Key.E));
        enemy.KillSelfWhenDungeonOver();
        var next = FightStage.Place(1007, ActorType.AT_Enemy);
        // The order is still on, but its target is dead, so E picks the next enemy here instead of
        // switching off.
        Assert.Equal((true, false), Press(Key.E));
        Assert.Same(next, Orders.MainTarget);
        Assert.Equal((false, true), Press(Key.R, repeats: 2));
        Assert.Equal((false, false), Press(Key.R));
        screen.onPause(true);
        Assert.Equal((false, false), Press(Key.R));

        // The keyboard repeats a key that is held.
        (bool, bool) Press(Key key, int repeats = 0)
        {
            // A held key is several calls of Press without a Release, each with a frame of its own
            // in which the keyboard event can see it. Two repeats therefore make three frames.
            for (var i = 0; i <= repeats; i++)
            {
                stage.Runtime.Single<Input>().Press(key);
                stage.Runtime.Advance();
            }

            stage.Runtime.Single<Input>().Release(key);
            return (Orders.IsFocusModel, Orders.IsFollowModel);
        }
    }

    [Fact]
    public void OrdersEndWithTheBattle()
    {
        Orders.StartFocusFireMode(99);
        Orders.MainTarget = near;
        near.Info.Life = 0;
        Assert.Null(Orders.MainTarget);
        // Death merely hides the target: at life 1 the same wolf is returned again. With the wolf
        // alive, the null after Battle.Begin means that the target was really forgotten.
        near.Info.Life = 1;
        Assert.Same(near, Orders.MainTarget);
        Battle.Begin();
        Assert.False(Orders.IsFocusModel);
        Assert.Null(Orders.MainTarget);
    }
}
