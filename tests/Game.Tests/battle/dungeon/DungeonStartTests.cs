/*
 * Checks how a battle starts, is refused or fails to load when the server replies. Most tests
 * first start an errand on the stage's client, so that somebody is waiting for the reply, and then
 * hand in the reply through the stage. What came of it is read from the texts shown, from
 * Global.battleData and Global.curDungeonID, and from DungeonManager. Those are shared by the
 * whole client, so a test with several battles leaves each one before it begins the next.
 */
using ClientCore;
using static ClientCore.Dungeon.StartResult;
using static Game.Tests.DungeonStage;

namespace Game.Tests;

public sealed class DungeonStartTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance of the class for each case, so a case has a stage of its own and
    /// Dispose ends it.
    /// </summary>
    private readonly DungeonStage stage = new();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(SR_Unknown, "System error: Unknown")]
    [InlineData(SR_NoEnoughChallgenNum, "Not enough challenge attempts!")]
    [InlineData(SR_NotOpen, "Locked")]
    [InlineData(SR_CardTypeError, "Card type error")]
    [InlineData(SR_CardTypeError, "Challenge by using SUP heroes only.", ActivityDungeon.Type.T_AgilityOnly)]
    [InlineData(SR_Ok, "The dungeon does not exist.")]
    public void ABattleThatDoesNotBeginSaysWhy(Dungeon.StartResult result, string reason, ActivityDungeon.Type heroes = default)
    {
        // Both SR_CardTypeError rows get the same reply; only the type in this event decides
        // whether the general text or the one about SUP heroes is shown.
        new CavernsErrand { Event = new() { Type = heroes } }.Start(stage.Client, []);
        // Even SR_Ok is refused when its dungeon is unknown, which is why that row sends 404.
        stage.Receive(new S2C_StartDungeon { Result = result, DungeonID = result == SR_Ok ? 404 : 1001001, BattleData = new() });
        Assert.Contains(reason.Replace("1001001", "404", StringComparison.Ordinal), stage.Texts);
        // Null, -1 and null are the idle values; a refused battle must leave nothing behind in
        // them.
        Assert.Equal((null, -1, null), (Global.battleData, Global.curDungeonID, DungeonManager.Instance.CurDungeon));
    }

    [Fact]
    public void AGuildsFightHoldsItsBreathFirst()
    {
        // No reply comes here. The test gives the errand and 60 seconds to Begin, fills the
        // globals and loads the map by itself.
        var battle = stage.Make([Hero], Group(1, Footman));
        DungeonManager.Begin(DungeonSet.Instance.getDungeon(1001001), new GuildBossErrand(Witness.Of<IGuildDungeon>([])), 60);
        (Global.battleData, Global.conditions) = (battle, []);
        SceneManager.Instance.StartLoadMap(battle.MapID, MapType.MT_Dungeon);
        stage.UntilFight();
        stage.Runtime.Advance(4);
        // Four seconds into the fight it is still held, and none of the 60 seconds has been used.
        Assert.Equal((true, 60), (stage.Run.mDungeonPause, stage.Run.mCurDungeonTime));
        stage.Runtime.Advance(3.5);
        Assert.False(stage.Run.mDungeonPause);
        // After 7.5 seconds in all, only 1 to 3 have been counted, so the clock stood still during
        // the hold.
        Assert.InRange(stage.Run.mCurDungeonTime, 57, 59);
    }

    [Fact]
    public void ABattleThatNobodyKnowsHowToFightIsRefused()
    {
        // The reply says SR_Ok, but its GT_Attack is refused by the client itself, with the same
        // clean-up as for a refusal by the server.
        new CitySearchErrand().Start(stage.Client, []);
        stage.Receive(new S2C_StartVesmarSearchDungeon
        {
            Result = SR_Ok, DungeonID = 77, BattleData = new() { MapID = 2, GameType = Dungeon.GameType.GT_Attack },
        });
        Assert.Contains("Battles of this kind are not open yet.", stage.Texts);
        Assert.Equal((null, -1, null), (Global.battleData, Global.curDungeonID, DungeonManager.Instance.CurDungeon));
        // Fight returns only when a battle has really begun, which shows that the refused one does
        // not block the next.
        stage.Fight(Group(1, Footman));
    }

    [Fact]
    public void WhoeverLacksStaminaIsOfferedSome()
    {
        // The reply alone is enough, without an errand. The offer is recognised by the request for
        // the stamina shop, not by a text.
        stage.Receive(new S2C_StartDungeon { Result = SR_NoEnoughVitality });
        stage.UntilAsked<C2S_GetResShopInfo>(static r => r.Type == ResShop.Type.T_Vitality);
    }

    [Fact]
    public void ASecondReplyDoesNotDisturbTheBattle()
    {
        var battle = stage.Fight(Group(1, Footman));
        // Dungeon and time limit differ from those of the running battle, so a reply that got
        // through would show in the ID.
        stage.Receive(new S2C_StartDungeon { Result = SR_Ok, DungeonID = 1001002, TimeLimitation = 5, BattleData = new() });
        Assert.Equal((battle.UUID, 1001001, DungeonState.DS_Start), (Global.battleData!.UUID, Global.curDungeonID, stage.Run.dungeonState));
    }

    /// <summary>However many were asked for: each answer is for whoever asked, and one that comes twice is for nobody.</summary>
    [Fact]
    public void AnAnswerBeginsTheBattleThatItWasAskedFor()
    {
        // Both errands ask before either is answered, so the client has to keep them in order: the
        // first answer belongs to the ChallengeErrand, the second to the WayOfTowerErrand.
        Errand[] errands = [new ChallengeErrand(), new WayOfTowerErrand()];
        foreach (var errand in errands)
            errand.Start(stage.Client, []);
        foreach (var errand in errands)
        {
            // Filled beforehand, so that the null below proves that the start of the battle has
            // emptied it.
            errand.Newcomer = new CardTemplate();
            stage.Receive(Answer());
            Assert.Equal((errand, null), (stage.Run.Errand, errand.Newcomer));
            // Without leaving, the next answer would meet a running battle, which a second reply
            // does not disturb.
            stage.Run.onLeaveDungeon();
        }

        // A third answer to two requests finds nobody waiting and begins nothing.
        stage.Receive(Answer());
        Assert.Null(DungeonManager.Instance.CurDungeon);

        static S2C_StartDungeon Answer() => new() { Result = SR_Ok, DungeonID = 1001001, TimeLimitation = 5, BattleData = new() };
    }

    [Fact]
    public void WhoeverCannotGetToABattleMayBeginAnother()
    {
        new CitySearchErrand().Start(stage.Client, []);
        // Map 99 cannot be loaded, so the battle fails after it was accepted, when the globals are
        // already in use. Cancelling has to lead back to the city and empty them.
        stage.Receive(new S2C_StartVesmarSearchDungeon { Result = SR_Ok, DungeonID = 77, TimeLimitation = 9, BattleData = new() { MapID = 99 } });
        stage.Until(() => stage.Texts.Contains("The way to the next place could not be loaded."));
        stage.Click("cancelBtn");
        stage.Until(static () => Global.isInCityMap);
        Assert.Equal((null, -1), (Global.battleData, Global.curDungeonID));
        stage.Fight(Group(1, Footman));
    }

    [Fact]
    public void ABossStandsAsLargeAsTheHeroTableSays()
    {
        stage.Fight(Group(1, Footman, Boss));
        // The fight may begin before all units are on the field. The next line takes them by
        // place, footman first, as in the group.
        stage.Until(() => stage.Monsters.Count == 2);
        var (footman, boss) = (stage.Monsters[0], stage.Monsters[1]);
        var size = CardTemplateSet.Instance.getCardTemplate(Boss).ModelScale;
        // With a size of 1 the comparison below would hold even if nobody applied the scale.
        Assert.True(size > 1);
        // The footman's stature is his plain height. The boss's is his height times the table's
        // scale, which his object must carry as well.
        Assert.Equal((footman.ActorHeight, size, boss.ActorHeight * size), (footman.Stature, boss.Object.WorldPose.Scale.Y, boss.Stature));
    }

    [Fact]
    public void TheWorldBossAndTheCitySearchBringWhatIsTheirs()
    {
        new CitySearchErrand().Start(stage.Client, []);
        stage.Receive(new S2C_StartVesmarSearchDungeon
        {
            Result = SR_Ok, DungeonID = 9001012, TimeLimitation = 9, Technologies = new() { [VesmarSearch.TechnologyType.TT_Hit] = 4 },
            BattleData = new() { MapID = 2, GameType = Dungeon.GameType.GT_Survive, DungeonType = Dungeon.Type.T_VesmarSearch },
        });
        Assert.Equal(("The Sealed House", 1, Dungeon.GameType.GT_Survive, 4, MapType.MT_VesmarSearch),
            (stage.Run.CurDungeon!.Name, stage.Run.CurDungeon.DungeonIsBoss, stage.Run.CurDungeon.DungeonGameType,
                Global.technologies[VesmarSearch.TechnologyType.TT_Hit], SceneManager.Instance.mMapType));
        // The next reply needs a client without a running battle.
        stage.Run.onLeaveDungeon();

        var bars = CardTemplateSet.Instance.getCardTemplate(Boss).LifeBarCount;
        new WorldBossErrand().Start(stage.Client, []);
        // The reply names neither map nor dungeon, yet map 33 must be loaded. Of the two monsters
        // the boss has to supply the number of life bars.
        stage.Receive(new S2C_StartHolloksExpulsionBattle { Result = SR_Ok, BattleData = new() { Monsters = new() { [Footman] = new(), [Boss] = new() } } });
        Assert.Equal((bars, 33, true), (UGUI_FightUI.mBossLifeBarCount, SceneManager.Instance.CurMapID, UGUI_HolloksExpulsionUI.OpenBossPage));
        stage.Run.onLeaveDungeon();
        new WorldBossErrand().Start(stage.Client, []);
        // Card 404 stands in no table, so the number of bars falls back to 100.
        stage.Receive(new S2C_StartHolloksExpulsionBattle { Result = SR_Ok, BattleData = new() { Monsters = new() { [404] = new() } } });
        Assert.Equal(100, UGUI_FightUI.mBossLifeBarCount);
    }
}
