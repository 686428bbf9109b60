/*
 * Checks the actions of a dungeon script, which start with a byte for their type and go on with a
 * layout of their own. Golden.Record covers single actions, while SyncScript reads a given number
 * of them into a list and connects units with the monsters of the battle. As an action does not
 * tell its length, reading depends on knowing every type that comes.
 */
namespace ClientCore.Tests;

public class ScriptTests
{
    [Fact]
    public void ActionsWithLayoutsOfTheirOwn()
    {
        Golden.Record("05 01000000 01 00", new Dungeon.DATower { PosID = 1, IsEnemy = true });
        Golden.Record("1d", new Dungeon.DAStoryEnd());
        // Both text lengths come before the delay; 0000003f is the float 0.5.
        Golden.Record("1a 01000000 02000000 01000000 0000003f 01 'hi' 'a'",
            new Dungeon.DAStoryNpcTalk { Index = 1, DelayTime = 0.5f, Async = true, Content = "hi", AnimationName = "a" });
        Golden.Record("1e 01000000 0000003f 02000000 01000000 'hi' 03000000 29230000 01 00 05000000",
            new Dungeon.DAPatrolMonster
            {
                GroupID = 1,
                PatrolSpeedPercent = 0.5f,
                TalkContent = "hi",
                RoadPoints = [3],
                Monsters = [new() { CardID = TestTables.Hero, Rewards = [new NReward(AttributeType.AT_Gold, 5)] }],
            });
        // The share of life travels as a whole number of ten-thousandths, unlike the floats above:
        // 0.25 * 10000 = 2500, which is c4090000.
        Golden.Record("20 01000000 02000000 03000000 c4090000",
            new Dungeon.DAAnimationByMonsterHp { AnimationID = 1, TriggerID = 2, MonsterID = 3, MonsterPercent = 0.25f });
        // After its id, a point has a flag telling whether a reward follows: point 7 has 00 and
        // stays null, point 8 has 01 and then the reward.
        Golden.Record("24 03000000 02000000 07000000 00 08000000 01 0c 64000000 ffffffff 05000000",
            new Dungeon.DASceneObj
            {
                HitCount = 3,
                Points = new()
                {
                    [7] = null,
                    [8] = new(SceneObjReward.Type.SORT_Item, 100) { ItemID = 5 },
                },
            });
    }

    [Fact]
    public void UnitsAreFoundAmongTheMonstersOfTheBattle()
    {
        // Only monster 21 (hex 15) is known; the script also names 22 (hex 16).
        Dictionary<int, Card> monsters = new() { [21] = new() { ID = 21 } };
        List<Dungeon.Action> script = [];
        var whole = Dungeon.Action.SyncScript(
            new Wire(Golden.Bytes(
                "02 01000000 02000000 15000000 00 16000000 00   0f 01000000 15000000 01000000 02000000 0000803f")),
            script, 2, monsters);

        Assert.True(whole);
        // A unit missing from the dictionary gets a null card and doesn't stop the reading.
        Assert.Equal([monsters[21], null],
            Assert.IsType<Dungeon.DAMonster>(script[0]).Monsters.Select(unit => unit.Card));
        // Monster and boss refer to the very object of the dictionary, so a change to the card is
        // seen by both.
        Assert.Same(monsters[21], Assert.IsType<Dungeon.DABoss>(script[1]).Monster);
    }

    [Fact]
    public void AnUnknownActionEndsTheScript()
    {
        List<Dungeon.Action> script = [];
        // Four actions are announced, but the third type, 13, is unknown. Its length can't be
        // known either, so the 1d behind it is not read; the result is false and the two actions
        // before it stay in the list.
        Assert.False(Dungeon.Action.SyncScript(
            new Wire(Golden.Bytes("1d 09 01000000 13 1d")), script, 4, new Dictionary<int, Card>()));
        Assert.Equal([Dungeon.ActionType.AT_StoryEnd, Dungeon.ActionType.AT_StartPoint],
            script.Select(action => action.Type));
    }
}
