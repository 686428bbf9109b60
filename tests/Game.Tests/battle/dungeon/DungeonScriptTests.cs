/*
 * Runs small scripts of Dungeon actions and checks what DungeonManager makes of them: monsters,
 * triggers, stories, scenes, things to break and the arrow. A test hands its actions to
 * stage.Fight, after which the heroes can be used at once, or to stage.Start, after which it waits
 * for the moment it needs. It then moves actors, hurts or kills them, advances the runtime and
 * reads Run, the stage's lists or static state such as Global and StoryDialogUI. The times and
 * positions are chosen to lie just before or after the moment or place at which something happens.
 */
using System.Numerics;
using ClientCore;
using Engine;
using World;
using static ClientCore.Dungeon;
using static Game.Tests.DungeonStage;

namespace Game.Tests;

/// <summary>What the script of a battle brings about.</summary>
public sealed class DungeonScriptTests : IDisposable
{
    private readonly DungeonStage stage = new();

    private DungeonManager Run => stage.Run;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void HeroesComeTogetherAndOneIsHeldUntilTheOthersComeForIt()
    {
        // The fallen one takes nobody's place, and the fourth who lives stays behind.
        var team = new[] { -ThirdHero, Hero, OtherHero, ThirdHero, Hero };
        // Of the four who live, two start at the point and one is held at the trapped point; the
        // last has no place left.
        stage.Start(team, new DAStartPoint { PointID = 2 }, new DATrappedPoint { GroupID = 3, TriggerID = 1 }, new DATrigger { TriggerID = 1, ActiveByTriggerID = -1 }, Group(1, Footman));
        stage.Until(() => Run.dungeonState == DungeonState.DS_Start);
        Assert.Equal([new(5, -30), new(7, -32.5f)], stage.Heroes.Select(static hero => Flat(hero)));
        Assert.Equal(ActorType.AT_Self, stage.Heroes[0].mType);
        var held = Run.mTrapPlayerPoints[3]!;
        stage.Runtime.Advance(0.5);
        // The held one stands apart at (0, 20) and can neither move nor be attached until trigger
        // 1 is reached.
        Assert.Equal((new Vector2(0, 20), false, false), (Flat(held), held.CanMove, held.CanAttach));

        // The second hero at the trigger's place frees nobody. The first, who is AT_Self, does so
        // from the same spot.
        stage.Heroes[1].Object.Position = new Vector3(0, 0, -20);
        stage.Runtime.Advance(0.2);
        Assert.False(held.CanMove);
        stage.Heroes[0].Object.Position = new Vector3(0, 0, -20);
        stage.Runtime.Advance(0.2);
        Assert.Equal((true, true), (held.CanMove, held.CanAttach));
    }

    [Fact]
    public void AGroupTakesItsPlacesAndBeginsAnewBesideThem()
    {
        // Five units share three places, so the fourth begins again at the first place and the
        // fifth at the second.
        stage.Fight(Group(1, [.. Enumerable.Repeat(Footman, 5)]));
        stage.Runtime.Advance(0.1);

        // Those who share a place begin to make room for each other.
        Vector2[] places = [new(0, -10), new(1.8f, -10), new(3.6f, -10), new(0, -10), new(1.8f, -10)];
        // The tolerance allows for those who already push each other aside, yet stays far below
        // the 1.8 between two places.
        Assert.Equal(places, stage.Monsters.Select(static monster => Flat(monster)), static (place, found) => Vector2.Distance(place, found) < 0.3f);
    }

    [Fact]
    public void GroupsFollowAFightAWoundAndAPlace()
    {
        // Group 2 is asked for twice, by time and by trigger 2, and trigger 2 sleeps until trigger
        // 1 was reached. An ActiveByTriggerID of -1 means that a trigger waits for no other.
        stage.Fight(
            new DAMonsterAtTime { SrcGroupID = 1, DstGroupID = 2, TimeDelay = 3, Monsters = Units(Footman) },
            new DAMonsterByHP { GroupID = 3, MonsterID = Footman, MonsterHP = 5000, Monsters = Units(Footman) },
            new DATrigger { TriggerID = 2, ActiveByTriggerID = 1 },
            new DATrigger { TriggerID = 1, ActiveByTriggerID = -1 },
            new DAMonsterByTrigger { GroupID = 2, TriggerID = 2, Monsters = Units(Footman) },
            Group(1, Footman));
        // This is longer than TimeDelay, yet group 2 stays away: its delay runs from the first
        // wound. 2.9 after the wound is too early, 3.2 is enough.
        stage.Runtime.Advance(4);
        var (hero, first) = (stage.Heroes[0], Assert.Single(stage.Monsters));

        Hurt(first, 0.1);
        stage.Runtime.Advance(2.9);
        Assert.Single(stage.Monsters);
        stage.Runtime.Advance(0.3);
        Assert.Equal(2, stage.Monsters.Count);

        // With 0.1 + 0.3 = 40 per cent of its life gone nobody comes. The next two wounds make it
        // 55 and then 70 per cent, and together they bring group 3 once.
        Hurt(first, 0.3);
        stage.Runtime.Advance(0.1);
        Assert.Equal(2, stage.Monsters.Count);
        Hurt(first, 0.15);
        Hurt(first, 0.15);
        stage.Runtime.Advance(0.1);
        Assert.Equal([1, 2, 3], stage.Monsters.Select(static monster => monster.dungeonGroup));

        // The second place answers only after the first one, also to whoever was there before.
        hero.Object.Position = Vector3.Zero;
        stage.Runtime.Advance(0.2);
        // The first visit to the origin was in vain, as trigger 2 still slept. This step sets off
        // trigger 1, and the return to the origin then counts.
        hero.Object.Position = new Vector3(0, 0, -20);
        stage.Runtime.Advance(0.2);
        hero.Object.Position = Vector3.Zero;
        stage.Runtime.Advance(0.2);
        Assert.Equal(4, stage.Monsters.Count);
        Assert.Empty(Run.mTriggerDict);

        // Rounds up, so that a wound is never smaller than the share asked for.
        void Hurt(ActorBase unit, double share) => unit.onHitIgnoreImmune(hero, -1, false, (int)Math.Ceiling(unit.Info.MaxLife * share), false, false, 0, false);
    }

    [Fact]
    public void QuickGroupsDoNotWaitForTheOnesBefore()
    {
        stage.Fight(new DAQMonster { GroupID = 1, Monsters = Units(Footman) }, new DAQMonster { GroupID = 2, Monsters = Units(Footman) }, Group(3, Footman));
        // Nobody is killed here. At 0.5 the first quick group stands alone; by 0.8 the second one
        // and the ordinary group 3 have joined it.
        stage.Runtime.Advance(0.5);
        Assert.Single(stage.Monsters);
        stage.Runtime.Advance(0.3);
        Assert.Equal(3, stage.Monsters.Count);
    }

    [Fact]
    public void ABossTakesTheOthersAlong()
    {
        // Group 2 names itself as its own follower, and a wounded boss calls another boss as group
        // 3. Both are still to come when the first boss dies, and neither may outlive it.
        stage.Fight(
            new DAMonsterAtTime { SrcGroupID = 2, DstGroupID = 2, TimeDelay = 1, Monsters = Units(Footman) },
            new DAMonsterByHP { GroupID = 3, MonsterID = Boss, MonsterHP = 5000, Monsters = Units(Boss) },
            Group(2, Boss, Footman), Group(1, Footman, Boss));
        stage.Runtime.Advance(3);
        var boss = stage.Monsters[0];
        boss.onHitIgnoreImmune(stage.Heroes[0], -1, false, boss.Info.MaxLife * 2 / 3, false, false, 0, false);
        // The wound has called the third monster, which exists but isn't active yet. Killing the
        // boss now catches it in between.
        Assert.Equal((3, false), (stage.Monsters.Count, stage.Monsters[2].Object.IsActive));
        Kill(boss);
        stage.Runtime.Advance(3);

        // The one that had called the next did not live to see it; the script goes on.
        Assert.Equal([1, 1], stage.Monsters.Select(static monster => monster.dungeonGroup));
        Assert.Equal(2, Living().Count());
        // This is the boss of the last group, so the battle is won although the footman beside it
        // was alive.
        Kill(stage.Monsters[1]);
        Assert.True(stage.UntilResult().Win);
        Assert.Empty(Living());

        // Searches the battle's tree instead of stage.Monsters, so that an actor missing from that
        // list would still be found.
        IEnumerable<ActorBase> Living() => Battle.Root!.GetInChildren<ActorBase>().Except(stage.Heroes).Where(static monster => monster.mIsAlive);
    }

    [Fact]
    public void ABossEndsWhatTriggersHadInStore()
    {
        stage.Fight(
            new DATrigger { TriggerID = 1, ActiveByTriggerID = -1, GroupID = 2, Monsters = Units(Footman) },
            new DAMonsterByTrigger { GroupID = 3, TriggerID = 1, Monsters = Units(Footman) },
            Group(1, Boss));
        stage.Runtime.Advance(3);
        // Enters the trigger directly, without walking there, so that its monsters are under way
        // when the boss falls.
        Run.onTriggerEnter(1, stage.Heroes[0]);
        Kill(stage.Monsters[0], stage.Heroes[0]);
        stage.Runtime.Advance(0.2);
        Assert.Equal((true, 0), (Run.mCurDungeonResult, stage.Monsters.Count));
    }

    [Fact]
    public void EachTriggerReleasesItsOwnWhenAllItsMonstersFell()
    {
        stage.Fight(
            new DATrigger { TriggerID = 1, ActiveByTriggerID = -1, GroupID = 2, Monsters = Units(Footman) },
            new DATrigger { TriggerID = 2, ActiveByTriggerID = -1, GroupID = 3, Monsters = Units(Footman) },
            new DAMonsterByTrigger { GroupID = 2, TriggerID = 1, Monsters = Units(Footman) },
            new DAMonsterByTrigger { GroupID = 3, TriggerID = 2, Monsters = Units(Footman) },
            Group(1, Footman));
        stage.Runtime.Advance(0.5);
        Run.onTriggerEnter(1, stage.Heroes[0]);
        Run.onTriggerEnter(2, stage.Heroes[0]);
        // Copied first, because the dictionary may change while its monsters fall. Those killed
        // are the triggers' own; groups 2 and 3 must then come beside group 1, which still stands.
        foreach (var called in Run.mTriggerMonsterDict.Values.ToArray())
            Kill(called);
        stage.Runtime.Advance(0.2);
        Assert.Equal([1, 2, 3], stage.Monsters.Select(static monster => monster.dungeonGroup));
    }

    [Fact]
    public void AFigureOfAStoryLeavesAtOnce()
    {
        stage.Fight(new DAStoryNpc { Index = 4, CardID = Footman, AppearanceMethod = 1 }, new DARemoveStoryNpc { Index = 4 }, Group(1, Footman));
        stage.Runtime.Advance(0.2);
        // A figure's object is named after its Index, hence "4".
        Assert.DoesNotContain(Battle.Root!.Children, static obj => obj.Name == "4");
        Assert.Single(stage.Monsters);
    }

    [Fact]
    public void ASceneIsPlayedBetweenTwoFights()
    {
        // The camera move opens the scene and DAStoryEnd closes it; the steps between run one
        // after the other, so the advances below add up to a timetable.
        stage.Fight(
            Group(1, Footman), new DAMoveCamera { X = 4, Y = 5, Z = 6, RotX = 30, DelayTime = 2 },
            new DAStoryNpc { Index = 4, CardID = Footman, AppearanceMethod = 0 }, new DAStoryNpcMove { Index = 4, Z = 5, Speed = 5 },
            new DAStoryNpcTalk { Index = 4 }, new DARemoveStoryNpc { Index = 4, DisappearMethod = 1 }, new DAStoryEnd(), Group(2, Footman));
        stage.Runtime.Advance(0.5);
        stage.KillAll();
        stage.Runtime.Advance(1.9);
        // 1.9 is just short of DelayTime, so the script still stands at step 1, the camera.
        // Meanwhile the AI is off and the fight's screen is gone.
        Assert.Equal((false, false, 1), (Global.OpenAI, UIManager.Instance.getUI("FightUI") is not null, Run.mCurActionStep));
        Assert.Equal(new Vector3(4, 5, 6), SceneManager.Instance.mGameCamera!.Object.Position);
        stage.Runtime.Advance(1.7);
        var figure = Run.mNpcDict[4];
        // Five units at speed 5 take 1, so the figure has arrived by now.
        stage.Runtime.Advance(1.3);
        Assert.Equal(new Vector2(0, 5), Flat(figure), static (place, found) => Vector2.Distance(place, found) < 0.3f);
        // Leaves time for the talk, the farewell and the end of the scene, which must give back
        // the AI, the screen and the following camera before group 2 comes.
        stage.Runtime.Advance(2.6);
        Assert.Equal((true, true, true), (Global.OpenAI, UIManager.Instance.getUI("FightUI") is not null, CameraManager.Instance.mCameraFollow));
        Assert.Single(stage.Monsters);
        stage.KillAll(stage.Heroes[0]);
        Assert.True(stage.UntilResult().Win);
    }

    [Fact]
    public void StoriesAreToldInTheirPlacesAndTheLastOneInTheCity()
    {
        // Stories 1, 4 and 5 are told where they stand in the script, 2 when the footman appears
        // and 3 when it has lost half its life. Story 6 is kept for after the battle.
        stage.Start(
            new DADestroyObstacle { ObstacleID = 5 }, new DAAnimation { AnimationID = 1 }, new DADestroyObstacle { ObstacleID = 6 },
            new DAAnimationByMonsterCreate { AnimationID = 2, MonsterID = Footman },
            new DAAnimationByMonsterHp { AnimationID = 3, MonsterID = Footman, MonsterPercent = 0.5f },
            Group(1, Footman), new DAAnimation { AnimationID = 4 }, new DADestroyObstacle { ObstacleID = 7 },
            new DAQMonster { GroupID = 2, Monsters = Units(Footman) }, new DAAnimation { AnimationID = 5 }, new DAEndAnimation { AnimationID = 6 });
        stage.Until(static () => StoryDialogUI.mStoryID == 1);
        // The opening story comes before the heroes, so the test can't wait for the fight before
        // it has ended this story.
        Assert.Empty(stage.Heroes);
        stage.EndStory();
        stage.UntilFight();
        // Obstacles 5 and 6 stand before and after the opening story and are gone when the fight
        // begins; 7 waits behind group 1.
        Assert.Equal("7", Standing());

        Expect(2);
        // The battle's clock stands still while a story is open, however long the player reads.
        var left = Run.mCurDungeonTime;
        stage.Runtime.Advance(5);
        Assert.Equal(left, Run.mCurDungeonTime);
        stage.EndStory();
        var monster = stage.Monsters[0];
        // Two thirds of its life are lost at once, which passes the MonsterPercent of 0.5 without
        // killing it.
        monster.onHitIgnoreImmune(null, -1, false, monster.Info.MaxLife * 2 / 3, false, false, 0, false);
        Expect(3);
        stage.EndStory();
        stage.KillAll();
        Expect(4);
        stage.EndStory();
        stage.Runtime.Advance(1);
        Assert.Equal("", Standing());

        // The last one waits for the end of the fight.
        Assert.Equal(4, StoryDialogUI.mStoryID);
        stage.KillAll(stage.Heroes[0]);
        Expect(5);
        stage.EndStory();
        // The end story isn't opened here. Its number is left in Global.EndDungeonAnimationID for
        // the city.
        Assert.Equal((true, 6), (stage.UntilResult().Win, Global.EndDungeonAnimationID));

        // Checks the window as well as the number, since mStoryID keeps its value after a story
        // has ended.
        void Expect(int story)
        {
            stage.Runtime.Advance(0.2);
            Assert.Equal(story, StoryDialogUI.mStoryID);
            Assert.NotNull(UIManager.Instance.getUI("StoryDialogUI"));
        }

        string Standing() => string.Join(' ', Run.mDungeonBlocks.Where(static block => block.Value.IsActive).Select(static block => block.Key));
    }

    [Fact]
    public void WhoeverFindsAllThatIsHiddenHasWon()
    {
        OrderedDictionary<int, SceneObjReward?> points = new() { [0] = new SceneObjReward(SceneObjReward.Type.SORT_Gold, 5), [1] = null, [2] = null, [9] = null };
        // Four points are asked for but three objects come, and Num hides something in two of
        // them.
        stage.Fight(new DASceneObj { HitCount = 2, Points = points }, new DAGatherInfo { Num = 2 }, Group(1, Footman));
        stage.Runtime.Advance(0.5);
        var (hero, friend) = (stage.Heroes[0], stage.Heroes[1]);
        var wrecks = Run.mDungeonWreckObject.Values.Select(static obj => obj.Get<WreckObject>()!).ToList();
        var full = wrecks.FindAll(static wreck => wreck.ContainGatherInfo);
        Assert.Equal((3, 2), (wrecks.Count, full.Count));
        // A friend's blows don't count, however many. Of the hero's three, the second reaches
        // HitCount, and the third finds nothing more.
        for (var i = 0; i < 5; i++)
            Kill(full[0], friend);
        Kill(full[0], hero);
        Assert.Equal(0, Run.mCurGetGatherInfo);
        Kill(full[0], hero);
        Kill(full[0], hero);
        Assert.Equal(1, Run.mCurGetGatherInfo);
        Assert.Equal(" (3\u00a0left)", Run.Missing(new StarCondition { Type = StarConditionType.SCT_DestroyAllSceneObj }));
        // The second find reaches Num and wins the battle, although the footman still lives.
        Kill(full[1], hero);
        Kill(full[1], hero);
        var result = stage.UntilResult();
        Assert.True(result.Win);
        // The last character of a name such as "WR_0" is the point's number: '0' - '0' = 0. This
        // works for numbers of one digit.
        Assert.Equal(full.Select(static wreck => wreck.Object.Name[^1] - '0'), result.SceneObjDestroyed);
    }

    /// <summary>Else they would end the battle before all is broken that brings a star. Once somebody is in need or time runs out, they fight on.</summary>
    [Theory]
    [InlineData(1_000_000, 60)]
    [InlineData(200_000, 60)]
    [InlineData(1_000_000, 20)]
    public void FriendsLeaveTheLastEnemyToWhoeverHasThingsToBreak(int life, int seconds)
    {
        stage.LoadRules();
        stage.Fight(new DASceneObj { HitCount = 1, Points = new() { [0] = null } }, Group(1, Footman, Footman));
        Global.conditions = [new StarCondition { Type = StarConditionType.SCT_DestroyAllSceneObj }];
        stage.Until(() => stage.Monsters.Count == 2);
        // All stand on one spot, so nobody is spared for being far away. An enemy has 50 life left
        // and falls to the first good blow, while the friends' life decides whether they are in
        // need: 200,000 is a fifth of the maximum.
        foreach (var unit in stage.Heroes.Concat(stage.Monsters))
            (unit.Object.Position, unit.Info.MaxLife, unit.Info.Life) = (new(0, 0, -10), 1_000_000, unit.IsPlayerSide ? life : 50);
        Run.mCurDungeonTime = seconds;
        stage.Until(() => stage.Monsters.Count == 1);
        // Just the row with full life and time enough makes the friends hold back; the other two
        // go straight on to the victory.
        if ((life, seconds) == (1_000_000, 60))
        {
            // Nor does the player's own key mean him.
            Global.AutoRun = true;
            stage.Heroes[0].onCommonAttack();
            Global.AutoRun = false;
            Assert.Equal("WR_0", stage.Heroes[0].AttackTarget?.Name);

            // Whom they let be lets them be, also where only they are near.
            var friend = stage.Heroes[1];
            (stage.Heroes[0].Object.Position, friend.mCanMove) = (new(0, 0, -4), false);
            // Blows already under way may still land during these 3, so the friend's life is noted
            // afterwards and must then stay the same for 17.
            stage.Runtime.Advance(3);
            var left = friend.Info.Life;
            stage.Runtime.Advance(17);
            Assert.Equal(left, friend.Info.Life);
            friend.mCanMove = true;
            Assert.Single(stage.Monsters);
            // With the last thing broken there is no star left to wait for, and the friends finish
            // the enemy by themselves.
            Kill(Run.mDungeonWreckObject[0].Get<WreckObject>()!, stage.Heroes[0]);
        }

        Assert.True(stage.UntilResult().Win);
    }

    /// <summary>Unless he sends them at him, who kept a last life whatever they did.</summary>
    [Fact]
    public void FriendsBringDownTheLastEnemyForWhoeverSendsThem()
    {
        stage.LoadRules();
        stage.Fight(new DASceneObj { HitCount = 1, Points = new() { [0] = null } }, Group(1, Footman));
        Global.conditions = [new StarCondition { Type = StarConditionType.SCT_DestroyAllSceneObj }];
        stage.Until(() => stage.Monsters.Count == 1);
        var enemy = stage.Monsters[0];
        foreach (var unit in stage.Heroes.Append(enemy))
            (unit.Object.Position, unit.Info.MaxLife, unit.Info.Life) = (new(0, 0, -10), 1_000_000, unit.IsPlayerSide ? 1_000_000 : 50);
        stage.Runtime.Advance(5);
        // Not one blow has landed, which shows that the friends hold back until they are sent.
        Assert.Equal(50, enemy.Info.Life);
        PlayerAIControlInterface.Instance.MainTarget = enemy;
        // Needs MainTarget, set just before. The win comes although the thing to break still
        // stands.
        PlayerAIControlInterface.Instance.StartFocusFireMode(10);
        stage.Runtime.Advance(5);
        Assert.True(Run.mCurDungeonResult);
    }

    [Fact]
    public void WhatTheMapLacksCostsNoBattle()
    {
        // Taken before the fight, so that LogBook.Since returns what this battle wrote and nothing
        // older.
        var mark = LogBook.Mark();
        // Nearly everything here refers to an 8 that the map or the battle doesn't know. Such
        // steps are logged and passed over; were one to wait for its missing partner, the script
        // would stop there.
        stage.Fight(
            new DAStartPoint { PointID = 8 }, new DATrigger { TriggerID = 8, ActiveByTriggerID = -1 }, new DAAnimationByTrigger { TriggerID = 8, AnimationID = 1 },
            new DAMonsterByTrigger { TriggerID = 8, GroupID = 1, Monsters = Units(Footman) }, new DADestroyObstacle { ObstacleID = 8 },
            new DAStoryNpcMove { Index = 8 }, new DAStoryNpcTalk { Index = 8, Async = true }, new DARemoveStoryNpc { Index = 8 }, new DABoss { CardID = 8 },
            new DASceneObj { HitCount = 1, Points = new() { [8] = null } }, new DAGatherInfo { Num = 1 }, Group(1, 8), Group(8, Footman));
        stage.Runtime.Advance(0.5);
        Assert.Single(stage.Monsters);
        stage.KillAll();
        Assert.True(stage.UntilResult().Win);
        var log = string.Join('\n', LogBook.Since(mark));
        Assert.All(["no start point 8", "no trigger 8", "no places for group 8", "no monster 8", "GatherInfo > SceneObjectCount"], problem => Assert.Contains(problem, log));
    }

    /// <summary>The last enemy fell to a burn while somebody spoke, and the battle was won before the others came.</summary>
    [Fact]
    public void WhoComesAfterAStoryIsFoughtWhoeverFallsMeanwhile()
    {
        stage.Fight(
            new DATrigger { TriggerID = 1, ActiveByTriggerID = -1 },
            new DAAnimationByTrigger { TriggerID = 1, AnimationID = 1, GroupID = 3, Monsters = Units(Footman) }, Group(1, Footman));
        stage.Heroes[0].Object.Position = new Vector3(0, 0, -20);
        stage.Until(static () => StoryDialogUI.mStoryID == 1);
        // No enemy is left at this moment, but group 3 is still owed by the open story, so the
        // battle must not count as won.
        stage.KillAll(stage.Heroes[0]);
        stage.EndStory();
        stage.Runtime.Advance(0.5);
        Assert.Equal((false, 3), (Run.mCurDungeonResult, Assert.Single(stage.Monsters).dungeonGroup));
        stage.KillAll();
        Assert.True(stage.UntilResult().Win);
    }

    /// <summary>The arrow led back to it.</summary>
    [Fact]
    public void AnAmbushThatIsOverIsNotTheNextFight()
    {
        stage.Fight(new DATrigger { TriggerID = 1, ActiveByTriggerID = -1, GroupID = 2, Monsters = Units(Footman) }, Group(1, Footman));
        var hero = stage.Heroes[0];
        hero.Object.Position = new Vector3(0, 0, -15);
        stage.Runtime.Advance(0.2);
        // From -15 the arrow points down to the trigger at -20, away from group 1 near -10.
        Assert.True(Run.Way?.Z < 0);
        hero.Object.Position = new Vector3(0, 0, -20);
        stage.Until(() => Run.mTriggerMonsterDict.Count > 0);
        Kill(Run.mTriggerMonsterDict.GetAt(0).Value, hero);
        hero.Object.Position = new Vector3(0, 0, -15);
        stage.Runtime.Advance(0.2);
        // The ambush is beaten, so the trigger no longer draws the arrow, and group 1 is too near
        // to need one.
        Assert.Null(Run.Way);
    }

    /// <summary>It lay over what there was to break, and led away from it when only that was left to do.</summary>
    [Fact]
    public void TheArrowLeavesRoomForThingsToBreakAndLeadsToThemAtTheEnd()
    {
        stage.Fight(new DASceneObj { HitCount = 1, Points = new() { [0] = null, [1] = null } }, Group(1, Footman, Footman));
        stage.Until(() => stage.Monsters.Count == 2);
        // Moves the enemies far to the right of the things to break, so that the sign of X tells
        // which of the two the arrow means.
        foreach (var monster in stage.Monsters)
            monster.Object.Position = new Vector3(36, 0, 0);
        Assert.True(WayFrom(4) > 0);
        Global.conditions = [new StarCondition { Type = StarConditionType.SCT_DestroyAllSceneObj }];
        // Now a star depends on the things to break: near them, at 4, the arrow disappears, and at
        // 12 it leads to the enemies again.
        Assert.Null(WayFrom(4));
        Assert.True(WayFrom(12) > 0);
        Kill(stage.Monsters[0], stage.Heroes[0]);
        // One enemy is left and the things come first, so from 20 the arrow points back to them.
        Assert.True(WayFrom(20) < 0);

        // What is broken still lies there for a while, nearer than what isn't.
        Kill(Run.mDungeonWreckObject[0].Get<WreckObject>()!, stage.Heroes[0]);
        Assert.True(WayFrom(20) < 0);

        // The advance lets the run work out its way from the new position. Null means that there
        // is no arrow.
        float? WayFrom(float x)
        {
            stage.Heroes[0].Object.Position = new Vector3(x, 0, 0);
            stage.Runtime.Advance(0.2);
            return Run.Way?.X;
        }
    }

    [Fact]
    public void ANewEnemyIsIntroducedOnceToAPlayer()
    {
        const int NewEnemy = 200005;
        // A fresh key stands for a player who has seen no guide yet. Both rounds share it, so the
        // second battle must stay silent.
        Global.GuideKey = Guid.NewGuid().ToString();
        for (var i = 0; i < 2; i++)
        {
            var battle = stage.Make([Hero], Group(1, NewEnemy));
            // The battle has to know the new monster before it starts, or group 1 would have
            // nobody to send.
            battle.Monsters[NewEnemy] = HeroBook.Make(NewEnemy, 1);
            stage.Start(battle, stage: 1001003);
            stage.UntilFight();
            stage.Runtime.Advance(0.5);
        }

        Assert.Single(stage.Shown, static line => line.StartsWith("showMonsterGuide", StringComparison.Ordinal));
    }

    [Fact]
    public void AnEnemySpeaksBeforeHeIsExplained()
    {
        const int NewEnemy = 200005;
        Global.GuideKey = Guid.NewGuid().ToString();
        var battle = stage.Make([Hero], new DAAnimationByMonsterCreate { AnimationID = 2, MonsterID = NewEnemy }, Group(1, NewEnemy));
        battle.Monsters[NewEnemy] = HeroBook.Make(NewEnemy, 1);
        stage.Start(battle, stage: 1001003);
        stage.Until(static () => StoryDialogUI.mStoryID == 2);
        // The story is still open here, and the explanation has to wait until it has ended.
        Assert.Equal(0, Explained());
        stage.EndStory();
        stage.Runtime.Advance(1);
        Assert.Equal(1, Explained());

        int Explained() => stage.Shown.Count(static line => line.StartsWith("showMonsterGuide", StringComparison.Ordinal));
    }

    [Fact]
    public void AGroupThatNobodyCallsDoesNotHoldUpTheEnd()
    {
        // Group 9 isn't in the script, so group 2 can never be called. The story behind group 1
        // must not wait for it.
        stage.Fight(new DAMonsterAtTime { SrcGroupID = 9, DstGroupID = 2, Monsters = Units(Footman) }, Group(1, Footman), new DAAnimation { AnimationID = 1 });
        stage.Runtime.Advance(0.5);
        stage.KillAll();
        stage.Until(static () => StoryDialogUI.mStoryID == 1);
        stage.EndStory();
        Assert.True(stage.UntilResult().Win);
    }

    [Fact]
    public void AMovieHoldsEverybodyAndThenTheScriptGoesOn()
    {
        stage.Fight(new DAQMonster { GroupID = 1, Monsters = Units(Footman) }, new DAMovie { MovieID = 3 }, Group(2, Footman));
        stage.Runtime.Advance(1);
        var hero = stage.Heroes[0];
        Assert.Equal((true, true, false, false), (Run.mDungeonPause, Global.stopAllMove, hero.CanAttack, Global.OpenAI));
        // The blow falls during the movie and does nothing: the monster is still there and is one
        // of the two counted afterwards.
        Kill(stage.Monsters[0], hero);
        Assert.Single(stage.Monsters);
        stage.Runtime.Advance(3);
        Assert.Equal((false, false, true, true), (Run.mDungeonPause, Global.stopAllMove, hero.CanAttack, Global.OpenAI));
        Assert.Equal(2, stage.Monsters.Count);
    }

    [Fact]
    public void AStepLeavesNoGarbage()
    {
        stage.Fight(Group(1, Footman, Footman));
        stage.Runtime.Advance(0.5);
        // One step before measuring, so that what is set up on first use doesn't count as garbage.
        Run.update();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 1000; i++)
            Run.update();
        // Counts what this thread allocated over 1000 steps, so even a single small object in one
        // of them fails the test.
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>
    /// Drops the height and rounds to two digits, so that positions can be compared exactly; the
    /// result's Y is the world's Z.
    /// </summary>
    private static Vector2 Flat(ActorBase unit) => new(MathF.Round(unit.Object.Position.X, 2), MathF.Round(unit.Object.Position.Z, 2));
}
