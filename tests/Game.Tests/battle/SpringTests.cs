/*
 * Drops the map's spring between a wounded friend, a sturdy near enemy and a far one, lets 0.9
 * seconds pass and reads the recorded hits and the units' state. It runs once as a normal battle
 * and once with Global.isPvPBattle set, when nobody may be healed or struck.
 */
using System.Numerics;
using Engine;

namespace Game.Tests;

public sealed class SpringTests
{
    [Theory]
    [InlineData(false, 2)]
    [InlineData(true, 0)]
    public void ItHealsItsOwnSideAndIsDeadlyToTheOther(bool isReplayed, int strikes)
    {
        using var arena = new Arena();
        var friend = arena.Dummy("friend", ActorType.AT_Self, new(3, 0, 0), static card => card.CurLife = 100);
        var enemy = arena.Dummy("enemy", ActorType.AT_Enemy, new(-3, 0, 0), static card => card.Life = card.CurLife = 1_000_000);
        arena.Dummy("far", ActorType.AT_Enemy, new(0, 0, 9));
        Global.isPvPBattle = isReplayed;
        var spring = arena.Runtime.Single<Packages>().Resource<SceneObject>("map/field/spring")!.Clone(Battle.Root).Get<Spring>()!;
        arena.Advance(0.9);
        // The enemy's blow at the spring must leave no hit in the record, since the list below
        // expects hits on the enemy alone.
        spring.onHit(enemy, -1, false, 100_000, false, false, 1, true);

        // "True" means 18,000 up to just below 22,000; a strike at "far" would add a line and
        // fail.
        var lost = arena.Deeds.Where(static d => d.Kind == DeedKind.Hits).Select(static d => $"{d.Target!.Object.Name} {d.Amount is >= 18_000 and < 22_000}");
        Assert.Equal(Enumerable.Repeat("enemy True", strikes), lost);
        Assert.Equal((isReplayed ? 100 : 200, !isReplayed), (friend.Info.Life, enemy.IsBeAttackedByTower));

        // Whoever helps the weakest friend doesn't help the water.
        Assert.Empty(ActorBase.onSelectFriend(friend.Object, 9, -1, true, 360, false, false));
    }
}
