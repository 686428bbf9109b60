using ClientCore;
using World;

namespace Game.Tests;

/// <summary>Every stage that the world has, on its own map, fought by strong heroes who act by themselves.</summary>
public sealed class CampaignTests
{
    private const int MostSeconds = 180;

    /// <summary>Who waits longer than that, in seconds, comes only for those who are slow.</summary>
    private const int LongestWait = 30;

    private static readonly WorldContent content = TestWorld.Content;

    /// <summary>Nobody but his own arms reach from the sea to the mole, and here all units are footmen.</summary>
    private static readonly int[] hollok = [200033, 200402];

    /// <summary>
    /// Footmen set out on lanes for as long as there are lanes to fight over; <see cref="LaneFightTests"/> has those stages.
    /// <see cref="GuildBossFightTests"/> has those of guilds, which nobody clears in a single fight.
    /// </summary>
    public static TheoryData<int> Stages =>
    [
        .. content.Tables.Of<DungeonSet>().Dungeons.Values
            .Where(static dungeon => dungeon.DungeonType != Dungeon.Type.T_Guild &&
                content.Find<DungeonScript>($"dungeons/{dungeon.ID}") is { } script && !script.Units.Intersect(hollok).Any() &&
                dungeon.DungeonGameType is not (Dungeon.GameType.GT_Tower or Dungeon.GameType.GT_TwoTowers))
            .Select(static dungeon => dungeon.ID),
    ];

    [Theory]
    [MemberData(nameof(Stages))]
    public void AStageIsWonOnceEverybodyInItWasFought(int id)
    {
        using var stage = new DungeonStage(isOnGameMaps: true);
        var script = content.Get<DungeonScript>($"dungeons/{id}");
        var battle = Make(id, script);
        if (script.Script.OfType<Dungeon.DAFriendMonster>().FirstOrDefault() is { Monsters: [var friend, ..] })
        {
            // The heroes leave the cart alone, so it must last by itself.
            stage.LoadRules();
            battle.Monsters[friend.CardID].Life = battle.Monsters[friend.CardID].CurLife *= 20;
        }

        stage.Start(battle, id);
        stage.Until(() => Read(stage) || stage.Run.dungeonState == DungeonState.DS_Start);
        stage.UntilFight();
        stage.Run.mCurDungeonTime = MostSeconds;
        AIFactory.Instance.AddAIScript(stage.Heroes[0].Object, AISwitch.GetChangeAIName(ActorType.AT_Self), stage.Heroes[0]);
        var seen = new HashSet<PlacedActor>();
        while (stage.Run.dungeonState != DungeonState.DS_End && stage.Run.mCurDungeonTime > 0)
        {
            Read(stage);
            stage.Runtime.Advance(0.2);
            seen.UnionWith(stage.Monsters.Concat(stage.Run.mTriggerMonsterDict.Values).Select(static monster => new PlacedActor(monster)));
        }

        Assert.True(stage.Run.mCurDungeonResult, $"{stage.Run.mCurDungeonTime} s left. Heroes: {Places(stage.Heroes)}. Monsters: {Places(stage.Monsters)}.");
        Assert.InRange(seen.Count, Units(script, LongestWait), Units(script, int.MaxValue));
    }

    /// <summary>The second one is fought on lanes, where nobody would stop for it later.</summary>
    [Theory]
    [InlineData(1001007)]
    [InlineData(1010004)]
    public void ATalkThatOpensAStageIsToldBeforeTheHeroesCome(int id)
    {
        using var stage = new DungeonStage(isOnGameMaps: true);
        stage.Start(Make(id, content.Get<DungeonScript>($"dungeons/{id}")), id);
        stage.Until(static () => StoryDialogUI.mCallback is not null);
        Assert.Empty(stage.Heroes);
        stage.EndStory();
        stage.UntilFight();
    }

    private static BattleData Make(int id, DungeonScript script)
    {
        // Where that is taught, everybody waits for the player.
        Global.GuideAutoFight = true;
        int[] team = [DungeonStage.Hero, DungeonStage.OtherHero, DungeonStage.ThirdHero];
        return BattleSetup.Make("battle", DungeonSet.Instance.getDungeon(id), script, [.. team.Select(hero => Strong(hero, script.Level))]);
    }

    /// <returns>Whether there was anything to read.</returns>
    private static bool Read(DungeonStage stage)
    {
        if (StoryDialogUI.mCallback is null)
            return false;
        stage.EndStory();
        return true;
    }

    private static string Places(IEnumerable<ActorBase> units) =>
        string.Join(", ", units.Select(static unit => $"{unit.Info.ID} at {unit.Object.Position:0.0} with {unit.Info.Life}"));

    private static Card Strong(int id, int monsters)
    {
        // From the third chapter on, nobody comes without gear.
        var hero = monsters > 48 ? StageTeam.Grown(60, id)[0] : HeroBook.Make(id, 60);
        hero.Life = hero.CurLife *= 20;
        hero.Attack = hero.Attack * 5 / 4;
        return hero;
    }

    private static int Units(DungeonScript script, int longestWait) => script.Script
        .Where(action => action is not (Dungeon.DAFriendMonster or Dungeon.DABase or Dungeon.DATower) && !(action is Dungeon.DAMonsterAtTime { TimeDelay: var delay } && delay > longestWait))
        .SelectMany(static action => action.GetType().GetFields().Select(field => field.GetValue(action)).OfType<List<Dungeon.Monster>>()).Sum(static group => group.Count);
}
