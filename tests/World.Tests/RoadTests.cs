using ClientCore;

namespace World.Tests;

/// <summary>The way of every evening: in, to the map, through a battle and back.</summary>
public sealed class RoadTests : IDisposable
{
    private const int FirstStage = 1001001;

    private readonly WorldRun run = new();

    public void Dispose() => run.Dispose();

    [Fact]
    public void AVictoryIsBookedOnceHoweverOftenItIsReported()
    {
        var client = run.SignIn();
        var me = run.World.ResidentOf("me");
        var team = Team(client);

        var battle = Start(client, team);
        Assert.Equal((2, 1, 3), (battle.MapID, battle.GroupID, battle.Team.Count));
        Assert.All(battle.Team, card => Assert.Equal((card.Life, 10_000, 10_000), (card.CurLife, card.DamageAmplifyEx, card.DamageResistEx)));
        Assert.All(battle.Team.Concat(battle.Monsters.Values).SelectMany(card => card.Skills), id => Assert.Contains(id, battle.Skills.Keys));
        Assert.NotEmpty(battle.Actions.OfType<Dungeon.DAMonster>().SelectMany(group => group.Monsters));
        Assert.All(battle.Actions.OfType<Dungeon.DAMonster>().SelectMany(group => group.Monsters), monster => Assert.NotNull(monster.Card));

        var gold = me.State.Player.Gold;
        var vitality = me.State.Player.Vitality;
        List<string> told = [];
        client.OnNotifyModified += (kind, _, _) => told.Add($"{kind}");
        List<Dungeon.Settlement> results = [];
        client.OnFinishDungeon += (ok, win, uuid, settlement) =>
        {
            Assert.Equal((true, true, battle.UUID), (ok, win, uuid));
            told.Add("result");
            results.Add(settlement!);
        };
        for (var i = 0; i < 3; i++)
            client.finishDungeon(true, 0b101, [], battle.UUID, null);
        run.Until(() => results.Count == 3);

        Assert.Equal(3, told.SkipWhile(entry => entry != "result").Count());
        Assert.Equal(gold + 480 + 1000, me.State.Player.Gold);
        Assert.Equal(vitality - 6, me.State.Player.Vitality);
        Assert.All(results, result => Assert.Equal((480, 36, 31, 3), (result.Gold, result.Experience, result.CardExperience, result.CardExpInfo.Count)));
        Assert.Contains(results[0].Rewards, reward => reward is IReward { ItemID: 4001001 });
    }

    [Fact]
    public void StarsOpenTheRoadAndItsBoxes()
    {
        var client = run.SignIn();
        var team = Team(client);
        List<Dungeon.MetaData> stages = [];
        client.OnGetDungeonsByGroupID += (_, dungeons) => stages = dungeons;
        (SysError Result, int Rewards) box = default;
        client.OnGetDungeonStarReward += (result, _, _, _, rewards) => box = (result, rewards.Count);

        for (var stage = 0; stage < 2; stage++)
        {
            var battle = Start(client, team, FirstStage + stage);
            Finish(client, battle, 0b111);
            client.getDungeonStarReward(Dungeon.Type.T_Normal, 1, 4);
            client.getDungeonsByGroupID(1);
            run.Until(() => stages.Count(known => known.IsPassed) == stage + 1);
            Assert.Equal(stage + 2, stages.Count(known => known.CanChallenge));
            Assert.Equal(stage == 1 ? (SysError.E_Ok, 3) : (SysError.E_NoEnoughStar, 0), box);
        }
        client.getDungeonStarReward(Dungeon.Type.T_Normal, 1, 4);
        run.Until(() => box.Result == SysError.E_Already);
    }

    [Theory]
    [InlineData(FirstStage + 1, Dungeon.StartResult.SR_NotOpen)]
    [InlineData(42, Dungeon.StartResult.SR_NotOpen)]
    [InlineData(FirstStage, Dungeon.StartResult.SR_NoEnoughVitality)]
    [InlineData(FirstStage, Dungeon.StartResult.SR_MemberError, 99)]
    public void ABattleThatCannotStartSaysWhy(int stage, Dungeon.StartResult reason, params int[] team)
    {
        var client = run.SignIn();
        if (reason == Dungeon.StartResult.SR_NoEnoughVitality)
            run.World.ResidentOf("me").Change(AttributeType.AT_Vitality, -1000);
        Dungeon.StartResult? result = null;
        client.OnStartDungeon += (answer, _, _, _, _) => result = answer;
        client.startDungeon(stage, team.Length > 0 ? [.. team] : Team(client), "");
        run.Until(() => result is not null);
        Assert.Equal(reason, result);
    }

    [Fact]
    public void ASweepNeedsThreeStarsAndATicket()
    {
        var client = run.SignIn();
        var me = run.World.ResidentOf("me");
        List<DungeonRaids.Result> results = [];
        client.OnRaidsDungeon += info => results.Add(info.Result);
        Sweep(DungeonRaids.Result.R_Not3Star);
        me.State.Stars[FirstStage] = 0b111;
        Sweep(DungeonRaids.Result.R_NoItem);
        me.AddItem(Item.Type.T_Material, 30010, 1);
        Sweep(DungeonRaids.Result.R_Ok);

        void Sweep(DungeonRaids.Result expected)
        {
            results.Clear();
            client.raidsDungeon(FirstStage);
            run.Until(() => results.Count > 0);
            Assert.Equal(expected, results[0]);
        }
    }

    [Fact]
    public void AttemptsAreSoldOnlyOnceADay()
    {
        var client = run.SignIn();
        var me = run.World.ResidentOf("me");
        var stage = DungeonSet.Instance.Dungeons.Values.First(dungeon => dungeon.ChallengeNum > 0);
        List<Dungeon.RefreshResult> results = [];
        client.OnRefreshDungeon += result => results.Add(result);
        for (var i = 0; i < 2; i++)
        {
            me.CountToday($"attempts {stage.ID}", stage.ChallengeNum);
            client.refreshDungeon(stage.ID);
            run.Until(() => results.Count > i);
        }
        Assert.Equal([Dungeon.RefreshResult.RR_Ok, Dungeon.RefreshResult.RR_NoEnoughNum], results);
        Assert.Equal(450, me.State.Player.Gems);
    }

    [Fact]
    public void TheShardsOfASwordLeadToIt()
    {
        var client = run.SignIn();
        Item.AtlasLoot? sources = null;
        client.OnAtlasLoot += loot => sources = loot;
        client.atlasLoot((int)Item.Type.T_MainWeapon, 1001001);
        run.Until(() => sources is not null);
        Assert.Contains(sources!.LootDungeons, dungeon => dungeon.DungeonID == FirstStage);
    }

    private List<int> Team(Client client)
    {
        List<int>? team = null;
        client.OnGetMainTeam += (slots, _, _) => team = [.. slots.Take(3).Select(slot => slot.CardIndex)];
        client.getMainTeam();
        run.Until(() => team is not null);
        return team!;
    }

    private BattleData Start(Client client, List<int> team, int stage = FirstStage)
    {
        BattleData? battle = null;
        client.OnStartDungeon += Started;
        client.startDungeon(stage, team, "");
        run.Until(() => battle is not null);
        client.OnStartDungeon -= Started;
        return battle!;

        void Started(Dungeon.StartResult result, int id, int time, List<Dungeon.StarCondition> conditions, BattleData? data)
        {
            Assert.Equal((Dungeon.StartResult.SR_Ok, stage, 3), (result, id, conditions.Count));
            Assert.True(time > 0);
            battle = data;
        }
    }

    private void Finish(Client client, BattleData battle, uint stars)
    {
        var isOver = false;
        client.OnFinishDungeon += (_, _, _, _) => isOver = true;
        client.finishDungeon(true, stars, [], battle.UUID, null);
        run.Until(() => isOver);
    }
}
