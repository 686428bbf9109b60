/*
 * Tests monsters that follow a course of their own: a patrol on its round, a boss that runs to
 * refuges at set times, and runaways that use up one shared list of places. The tests attach a
 * mode to the wolf, give it its places and advance the arena while they read its position, speed
 * and state. The distances and times fit a full speed of 4 a second, which the patrol tests
 * measure.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game.Tests;

/// <summary>Monsters that go their own ways between the fights.</summary>
public sealed class AIRunawayTests : IDisposable
{
    private readonly Arena arena = new();
    private readonly ActorBase monster;

    public AIRunawayTests() => monster = arena.Place<Fighter>("wolf", ActorType.AT_Enemy, Vector3.Zero, static c => c.ViewRange = 5);

    public void Dispose() => arena.Dispose();

    [Fact]
    public void APatrolWalksItsRoundUntilItSeesSomebody()
    {
        // The third place is out of reach, so the round goes 0, 1, 3 and starts over. The hero
        // waits about 4.1 from the start, within the view range of 5 but on the side the wolf
        // turns away from, and so stays unnoticed.
        List<Vector3> round = [new(6, 0, 0), new(6, 0, 6), new(1000, 0, 0), new(0, 0, 6)];
        var patrol = (AIMonsterPatrol)arena.Free(monster, "AIMonsterPatrol");
        patrol.SetPatrolPoints(round);
        patrol.SetPatrolSpeedRate(0.75f);
        var hero = arena.Dummy("Axe", ActorType.AT_Friend, new Vector3(-4, 0, -1), static c => c.Life = c.CurLife = 50);
        arena.Runtime.Advance();
        var view = monster.Object.Child("YuJing_02(Clone)")!;
        Assert.Equal([0, 1, 3, 0, 1], Passed(5));
        // A rate of 0.75 makes 3 out of the full 4. Once the patrol has been roused the same
        // measurement gives 4, so the rate no longer counts.
        Assert.Equal(3, Speed(), 0.1f);

        // It comes back along the line that leads past the hero.
        hero.Object.Position = new Vector3(6, 0, 9.5f);
        // The limit of 300 frames makes the test fail instead of running forever if the wolf never
        // kills the hero.
        for (var i = 0; i < 300 && hero.mIsAlive; i++)
            arena.Runtime.Advance();
        Assert.False(hero.mIsAlive);
        Assert.True(view.IsDestroyed);
        Assert.Equal([0, 1], Passed(8).Take(8).Distinct().Order().Take(2));
        Assert.Equal(4, Speed(), 0.1f);

        IEnumerable<int> Passed(int count)
        {
            var passed = new List<int>();
            // A place counts when the wolf is within 0.25 of it, and once per visit, since the
            // wolf stays that near for several frames. After 3000 frames the list is returned even
            // if it is too short.
            for (var i = 0; i < 3000 && passed.Count < count; i++)
            {
                arena.Runtime.Advance();
                var at = round.FindIndex(p => Vector3.Distance(p, monster.Object.Position) < 0.25f);
                if (at >= 0 && (passed.Count == 0 || passed[^1] != at))
                    passed.Add(at);
            }

            return passed;
        }

        float Speed()
        {
            arena.Advance(0.3);
            var from = monster.Object.Position;
            arena.Advance(0.2);
            return Vector3.Distance(from, monster.Object.Position) / 0.2f;
        }
    }

    [Fact]
    public void APatrolThatIsHitFromBehindIsAwake()
    {
        ((AIMonsterPatrol)arena.Free(monster, "AIMonsterPatrol")).SetPatrolSpeedRate(0.25f);
        // At 4.9 the hero is inside the view range of 5, so it is just his place behind the wolf
        // that hides him until the hit.
        var hero = arena.Dummy("Axe", ActorType.AT_Friend, monster.Object.Forward * -4.9f);
        arena.Advance(0.5);
        var view = monster.Object.Child("YuJing_02(Clone)")!;
        monster.onHit(hero, -1, false, 1, false, false, 0, true);
        arena.Advance(0.3);
        var from = monster.Object.Position;
        arena.Advance(0.2);
        Assert.Equal(4, Vector3.Distance(from, monster.Object.Position) / 0.2f, 0.1f);
        Assert.True(view.IsDestroyed);
    }

    /// <summary>Before its entrance is over, it would glide over the ground.</summary>
    [Fact]
    public void APatrolSetsOutOnceItHasAppeared()
    {
        monster.mAnimator!.Play("Start");
        ((AIMonsterPatrol)arena.Free(monster, "AIMonsterPatrol")).SetPatrolPoints([new(6, 0, 0)]);
        arena.Advance(0.3);
        Assert.Equal(("Start", 0), (monster.mAnimator.Tag, monster.Object.Position.X));
        arena.Advance(3);
        Assert.True(monster.Object.Position.X > 1);
    }

    [Fact]
    public void APatrolBeginsANewRoundWithItsFirstPlace()
    {
        var patrol = (AIMonsterPatrol)arena.Free(monster, "AIMonsterPatrol");
        patrol.SetPatrolPoints([new(2, 0, 0)]);
        // Replaces the round as a whole. X stays small because the wolf heads for (0, 0, 3) first,
        // not for the old place or the one at 9.
        patrol.SetPatrolPoints([new(0, 0, 3), new(9, 0, 0)]);
        arena.Advance(2.2);
        Assert.InRange(monster.Object.Position.X, 0, 1.5f);
    }

    [Fact]
    public void ABossRunsToItsRefugesWhenItsTimesCome()
    {
        arena.Dummy("Axe", ActorType.AT_Friend, new Vector3(-1.5f, 0, 0), static c => c.Life = c.CurLife = 100_000);
        var boss = (AIEscapeBoss)arena.Free(monster, "AIEscapeBoss");
        // No refuges are set yet, so there is nowhere to run and the call has no effect.
        boss.BeginEscape();
        Assert.False(boss.isEscape);
        boss.SetEscapePoints([new(10, 0, 0), new(10, 0, 300), new(0, 0, 10)]);
        // The times are steps that add up: the first escape starts at 3 seconds, the second at 3 +
        // 6 = 9. The checks fall at 2.9 and 4.4, then at 7.4, when the run of about 10 is over,
        // and at 9.2.
        boss.SetEscapeTimeStep([3, 6]);
        arena.Advance(2.9);
        Assert.InRange(monster.Object.Position.X, -0.5f, 0.5f);
        arena.Advance(1.5);
        Assert.True(boss.isEscape);
        Assert.InRange(monster.Object.Position.X, 1, 8);
        arena.Advance(3);
        Assert.False(boss.isEscape);

        // The second refuge lies beyond the ground: the boss goes as far as it can, and fights on.
        arena.Advance(1.8);
        Assert.True(boss.isEscape);
        arena.Advance(18);
        Assert.False(boss.isEscape);
        // Attacks from before or between the escapes must not satisfy the last check.
        arena.Trace.Clear();
        arena.Advance(14);
        Assert.Contains("wolf attacks Axe", arena.Trace);
    }

    [Fact]
    public void AllRunawaysShareOneWay()
    {
        var second = arena.Place<Fighter>("boar", ActorType.AT_Enemy, new Vector3(2, 0, 0));
        // The list is static and is used up on the way: after 8.9 seconds one entry of three is
        // left and the wolf is near the second place. Battle.Begin drops the rest, which would
        // otherwise lead the runaways of the next battle.
        AIMonsterDungeonEscape.getRunWayInfo().AddRange([new(1, new(6, 0, 0)), new(1, new(6, 0, 6)), new(1, new(0, 0, 0))]);
        arena.Free(monster, "AIMonsterDungeonEscape");
        arena.Free(second, "AIMonsterDungeonEscape");
        arena.Advance(0.9);
        Assert.InRange(monster.Object.Position.X, -0.5f, 0.5f);
        arena.Advance(8);
        Assert.Single(AIMonsterDungeonEscape.getRunWayInfo());
        Assert.Equal(6, monster.Object.Position.Z, 1f);
        Battle.Begin();
        Assert.Empty(AIMonsterDungeonEscape.getRunWayInfo());
    }
}
