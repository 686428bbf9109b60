/*
 * Fights waves against a base with towers and checks when waves come, what ends the battle and
 * which stars are met. Begin puts the base and the tower before the script of a test and returns
 * once the fight runs. A wave is a pair of groups in the script, one for each side, and an empty
 * group leaves its side without anybody. The state of the waves and towers is read from
 * DungeonDefenseType.Instance, the rest from the stage.
 */
using ClientCore;
using Engine;
using static ClientCore.Dungeon;
using static Game.Tests.DungeonStage;

namespace Game.Tests;

/// <summary>Waves against a base and its two towers, on the map of the game.</summary>
public sealed class DefenceTests : IDisposable
{
    private const int Base = 200101;
    private const int Tower = 200103;
    private const int Stage = 1001009;

    private readonly DungeonStage stage = new(isOnGameMaps: true);

    /// <summary>
    /// There is no instance to read until Begin has started a defence.
    /// </summary>
    private static DungeonDefenseType Rules => DungeonDefenseType.Instance!;

    public void Dispose() => stage.Dispose();

    [Fact]
    public void WavesComeFromBothSidesOneAfterTheOther()
    {
        Begin(Group(1, Footman, Footman), Group(2, Footman), Group(1, Footman), Group(2, Footman));
        stage.Runtime.Advance(1.5);
        Assert.Empty(stage.Monsters);
        stage.Until(() => stage.Monsters.Count == 3);
        // The counter holds the waves begun, the list the groups still to come: of four groups the
        // first wave took two. It falls to zero with the second wave, which comes more than 10 and
        // at most 16 seconds after the first stood complete.
        Assert.Equal((1, 2), (Rules.mIEnumeratorCreateCount, Rules.MonsterList.Count));
        Assert.Equal([1, 1, 2], stage.Monsters.Select(static m => m.dungeonGroup).Order());
        stage.Runtime.Advance(10);
        Assert.Equal(1, Rules.mIEnumeratorCreateCount);
        stage.Runtime.Advance(6);
        Assert.Equal((2, 0), (Rules.mIEnumeratorCreateCount, Rules.MonsterList.Count));
    }

    [Fact]
    public void NobodyComesWhileTheBattleStandsStill()
    {
        Begin(Group(1, Footman, Footman, Footman), Group(2), Group(1, Footman), Group(2));
        stage.Until(() => stage.Monsters.Count == 1);
        // The three of a group come one at a time. Thirty seconds of pause would be enough for all
        // of them, so the clock of their arrival has to stand still with the battle.
        using (Battle.Current!.Pause(Battle.Current!))
            stage.Runtime.Advance(30);
        Assert.Single(stage.Monsters);
        var others = 0;
        // Counts arrivals and not those present, so that a footman who falls within the ten
        // seconds isn't missed. The first came before this, which leaves two.
        Battle.Current!.Told += deed => others += deed.Kind == DeedKind.Appears ? 1 : 0;
        stage.Runtime.Advance(10);
        Assert.Equal((2, 1), (others, Rules.mIEnumeratorCreateCount));
        stage.Until(() => Rules.mIEnumeratorCreateCount == 2);
    }

    [Fact]
    public void ABossTakesAllOthersAlongAlsoThoseWhoHaveStillToCome()
    {
        Begin(Group(1, Boss, Footman, Footman), Group(2), Group(1, Footman), Group(2, Footman), new DAAnimation { AnimationID = 7 });
        stage.Until(() => stage.Monsters.Count == 1);
        // The boss is killed while two of his own group and the whole second wave are still to
        // come. None of them appears, and the story that ends the script plays at once.
        Kill(stage.Monsters[0]);
        stage.Runtime.Advance(3);
        Assert.Equal((7, 0), (StoryDialogUI.mStoryID, stage.Monsters.Count));
        stage.EndStory();
        Assert.True(stage.UntilResult().Win);
    }

    [Fact]
    public void TheLastWaveWinsOnceAllOfItHasCome()
    {
        Begin(Group(1, Footman, Footman, Footman), Group(2));
        stage.Until(() => stage.Monsters.Count == 1);
        stage.KillAll(stage.Heroes[0]);
        stage.Runtime.Advance(0.2);
        // An empty field isn't a victory while two of the three are on their way.
        Assert.False(Global.isDungeonOver);
        stage.Until(() => stage.Monsters.Count == 2);
        stage.KillAll(stage.Heroes[0]);
        Assert.True(Global.isDungeonOver);
        var result = stage.UntilResult();
        Assert.Equal((true, 0b11u), (result.Win, result.ConditionFlags));
    }

    [Fact]
    public void AStoryAtTheEndComesBeforeTheCelebration()
    {
        Begin(Group(1, Footman), Group(2), new DAAnimation { AnimationID = 7 });
        stage.Until(() => stage.Monsters.Count == 1);
        stage.KillAll();
        // The battle counts as over only after the story has ended, though no enemy is left.
        Assert.Equal((7, false), (StoryDialogUI.mStoryID, Global.isDungeonOver));
        stage.EndStory();
        Assert.True(stage.UntilResult().Win);
    }

    [Fact]
    public void TheBaseCanBeHurtOnceATowerHasFallenAndItsFallLoses()
    {
        Begin(Group(1, Footman), Group(2, Footman), Group(1, Footman), Group(2, Footman));
        // Key 0 is the base and key 1 a tower; the base can't be attacked while its towers stand.
        var (main, left) = (Rules.mSelfTowerDict[0], Rules.mSelfTowerDict[1]);
        Assert.Equal((false, true), (main.mCanAttach, left.mCanAttach));
        Assert.Equal((true, true), (IsMet(StarConditionType.SCT_NoTowerDestroy), IsMet(StarConditionType.SCT_TowerLife, 10000)));
        left.Info.Life = left.Info.MaxLife / 2;
        // Life is measured in parts of 10,000, so half is 5000: enough for 4000, too little for
        // 6000. Unhurt buildings don't make up for the hurt one, as an average with them would
        // pass 6000.
        Assert.Equal((true, false), (IsMet(StarConditionType.SCT_TowerLife, 4000), IsMet(StarConditionType.SCT_TowerLife, 6000)));

        Break(left);
        stage.Runtime.Advance(4.2);
        // A fallen tower fails the condition on life even at the value 0.
        Assert.Equal((true, false, false), (main.mCanAttach, IsMet(StarConditionType.SCT_NoTowerDestroy), IsMet(StarConditionType.SCT_TowerLife)));
        Break(main);

        // Who falls with the base takes no victory along.
        stage.KillAll();
        stage.Runtime.Advance(4.2);
        Assert.False(stage.UntilResult().Win);
        Assert.Equal("Your base has fallen.", stage.Run.Defeat);
    }

    [Fact]
    public void WhoeverLeavesLosesNoBase()
    {
        Begin(Group(1, Footman), Group(2, Footman));
        // Leaving takes the base away with the map, which must not be told to the server as a
        // defeat.
        stage.Run.onLeaveDungeon();
        stage.Until(static () => Global.isInCityMap);
        stage.Settle();
        Assert.Empty(stage.Results);
    }

    [Fact]
    public void ABaseThatGoesWithItsMapHasNotFallen()
    {
        Begin(Group(1, Footman), Group(2, Footman));
        // Destroys the object without a blow, unlike Break, so the base is gone but hasn't fallen.
        Rules.mSelfTowerDict[0].Object.Destroy();
        stage.Runtime.Advance(0.2);
        Assert.Null(stage.Run.Defeat);
        Assert.False(Global.isDungeonOver);
    }

    private bool IsMet(StarConditionType type, int value = 0) => stage.Run.isConditionFinished(new StarCondition { Type = type, Value = value });

    /// <summary>
    /// Goes through onHit, with a number far beyond any life in these tests, so that the tower
    /// falls as it would in battle.
    /// </summary>
    private static void Break(ActorBase tower) => tower.onHit(null, -1, false, 10_000_000, false, false, 0, false, true);

    /// <summary>
    /// Units in a script need a card in Monsters below, so a test with another kind of enemy has to
    /// add it there.
    /// </summary>
    private void Begin(params ClientCore.Dungeon.Action[] script)
    {
        stage.Start(new BattleData
        {
            UUID = "defence", MapID = 7, Team = [World.HeroBook.Make(Hero, 1), World.HeroBook.Make(OtherHero, 1)],
            Actions = [new DABase { Towers = Units(Base) }, new DATower { Towers = Units(Tower) }, .. script],
            Monsters = new() { [Footman] = World.HeroBook.Make(Footman, 1), [Boss] = World.HeroBook.Make(Boss, 1), [Base] = World.HeroBook.Make(Base, 1), [Tower] = World.HeroBook.Make(Tower, 1) },
        }, Stage);
        stage.UntilFight();
    }
}
