/*
 * Plays a guild's boss dungeon through two clients and checks what the world answers, pushes and
 * keeps. The constructor puts anna, as leader, and ben, as member, into one guild before a test
 * begins. The helpers at the end send a request through run.Ask and return its answer; a fight
 * goes Start, Hurt, Finish, and Finish needs the battle UUID from Start. Wounds and chests belong
 * to the guild, while attempts and chest openings are counted per member. Some tests also reach
 * into run.World to set wounds or members or to change the day.
 */
using ClientCore;
using static ClientCore.GuildSystem;

namespace World.Tests;

/// <summary>Two members wear the bosses of their guild down, open chests and go on to the next group.</summary>
public sealed class GuildDungeonTests : MemberTests
{
    private const int Sow = 8001001;

    private readonly Client anna;
    private readonly Client ben;

    public GuildDungeonTests()
    {
        (anna, ben) = (SignIn("anna"), SignIn("ben"));
        // Found runs first, as an argument, and gives Join the guild's ID. Ben has to join before
        // the setting below becomes GT_Apply, or his request would only wait for approval.
        Assert.Equal(Result.R_Ok, Join(ben, Found(anna, "Two Friends")).Result);

        // No neighbours come in who would fight along.
        run.Ask<S2C_GuildSet>(anna, () => anna.guildSetup(GuildJoinType.GT_Apply, 14));
    }

    [Fact]
    public void EverybodyFightsTheSameBoss()
    {
        List<int> fallen = [];
        var seen = 1f;
        anna.OnNotifyBossDied += fallen.Add;
        ben.OnGetGuildDungeons += (_, _, _, _, _, _, dungeons) => seen = dungeons[0].BossHPRedio;

        // Both start before anybody strikes, so boss.Life is the full life and ben has a battle to
        // settle later, when a new start is refused.
        var (first, second) = (Start(anna), Start(ben));
        var boss = first.BattleData!.Monsters.GetAt(0).Value;
        Assert.Equal(boss.Life, Hurt(anna, 0).BossHP);
        Assert.Equal(boss.Life - 5000, Hurt(anna, 5000).BossHP);
        // Ben has not asked for the map here, so seen falls below 1 only through a map pushed to
        // him.
        run.Until(() => seen < 1);
        Assert.Equal(boss.Life - 7000, Hurt(ben, 2000).BossHP);
        // Damage counts no further than the life that is left: ben's total is 2000 + (life - 7000)
        // = life - 5000, as his settlement below confirms.
        Assert.Equal(GuildDungeon.BossStatus.BS_Died, Hurt(ben, int.MaxValue).Stat);
        run.Until(() => fallen is [Sow]);

        var (contribution, gold) = (Of("anna").State.Player.GuildContribution, Of("anna").State.Player.Gold);
        var result = Finish(anna, first);
        Assert.Equal((5000, 0f, 6), (result.TotalKilledHP, result.BossHPRatio, result.RewardContribution));
        Assert.Equal(contribution + result.RewardContribution, Of("anna").State.Player.GuildContribution);
        // A second Finish for the same battle gives the same reward but pays nothing more:
        // contribution and gold are compared with their values before the first one.
        Assert.Equal(result.RewardContribution, Finish(anna, first).RewardContribution);
        Assert.Equal((contribution + result.RewardContribution, gold + 5000, 1),
            (Of("anna").State.Player.GuildContribution, Of("anna").State.Player.Gold, Of("anna").Done(Deed.LairFights)));
        Assert.Equal(result.RewardContribution, run.Ask<S2C_GetMyGuildInfo>(anna, anna.getMyGuildInfo).Guild!.GuildTodayExp);
        Assert.Equal(boss.Life - 5000, Finish(ben, second).TotalKilledHP);
        Assert.Equal(boss.Life - 5000, run.Ask<S2C_GetOnceHurtRanking>(ben, ben.getOnceHurtRanking).OnceHurtRanking[0].Hurt);

        var ranking = run.Ask<S2C_GetTotalHurtRanking>(anna, anna.getTotalHurtRanking).TotalHurtRanking;
        // The list opens with the asker's own place and then follows the ranks, so anna, second
        // with 5000, appears twice.
        Assert.Equal([("anna", 2), ("ben", 1), ("anna", 2)], ranking.Select(static place => (place.Name, place.Ranking)));
        Assert.Equal(Result.R_BossKilled, Start(anna).Result);
        Assert.Equal([true, false, false], Map(anna).Dungeons.Select(static stage => stage.IsKilled));
    }

    /// <summary>Worlds keep what a boss has lost, so none may ever have more life than he had then. Whoever had more of it has fallen as well.</summary>
    [Theory]
    [InlineData(1, 330_000)]
    [InlineData(2, 1_700_000)]
    [InlineData(3, 2_850_000)]
    [InlineData(4, 3_100_000)]
    [InlineData(5, 7_600_000)]
    public void WhoeverFellBeforeAnUpdateStaysFelled(int group, int life)
    {
        Map(anna);
        var lair = run.World.State.Get<LairLife>(run.World.Guilds.Of(Of("anna").State.Player.UUID)!.UUID);
        lair.Group = lair.Next = group;
        var bosses = run.World.Content.Get<LairRules>("guild-dungeon").Groups[group - 1].Stages;
        // For group 1 the wounds are 165000, 330000 and 396000. Half gives a ratio of 0.5 only if
        // the first boss has the life in the data row; the third shows that a surplus stops at 0
        // instead of going negative.
        lair.Wounds = new() { [bosses[0].ID] = life / 2, [bosses[1].ID] = life, [bosses[2].ID] = life * 6 / 5 };
        Assert.Equal([(0.5f, false), (0, true), (0, true)], Map(anna).Dungeons.Select(static boss => (boss.BossHPRedio, boss.IsKilled)));
    }

    [Fact]
    public void WhoeverIsThrownOutHurtsTheBossNoMore()
    {
        Start(ben);
        var life = Hurt(ben, 100).BossHP;
        Assert.Equal(Result.R_Ok, run.Ask<S2C_KickMember>(anna, () => anna.kickMember(Of("ben").State.Player.UUID)).Result);
        // The late blow still gets an answer, with the life the boss had after ben's first 100.
        var answer = Hurt(ben, 100);
        Assert.Equal((GuildDungeon.BossStatus.BS_Live, life), (answer.Stat, answer.BossHP));
    }

    [Fact]
    public void AnAttemptIsTakenByTheFirstWound()
    {
        for (var fights = 0; fights < 2; fights++)
        {
            // Start is evaluated as an argument, so it is answered before the leave request goes
            // out. Leaving without a wound costs nothing: two rounds make four starts and four
            // blows, yet use up two attempts.
            run.Ask<S2C_LeaveGuildDungeon>(anna, () => anna.leaveGuildDungeon(Sow, Start(anna).BattleData!.UUID));
            Start(anna);
            Hurt(anna, 10);
            Hurt(anna, 10);
        }

        Assert.Equal(Result.R_NoChallengeTimes, Start(anna).Result);
        run.World.Commands.Run("next-day");
        run.Time.Advance(5 * 3600);
        var map = Map(anna);
        Assert.Equal((2, true), (map.ChallengeNum, map.Dungeons[0].BossHPRedio < 1));
    }

    /// <summary>However often somebody looks how far they are.</summary>
    [Fact]
    public void NeighboursFightAlongOnceADay()
    {
        var keen = run.World.Neighbours.All.MaxBy(static neighbour => neighbour.Temper.Zeal)!;
        var guild = run.World.Guilds.Of(Of("anna").State.Player.UUID)!;
        guild.Members.Add(new Guild.Member { UUID = keen.UUID });
        var most = 0;
        for (var looks = 0; looks < 16; looks++)
        {
            run.Time.Advance(3 * 3600);
            Map(anna);
            // Sixteen looks, three hours apart, cover 48 hours. The highest count is kept, since a
            // later look may find a smaller one; a member without an entry counts as 0.
            most = Math.Max(most, run.World.State.Get<LairLife>(guild.UUID).Members.GetValueOrDefault(keen.UUID)?.Attempts ?? 0);
        }

        var best = run.Ask<S2C_GetTotalHurtRanking>(anna, anna.getTotalHurtRanking).TotalHurtRanking.MaxBy(static place => place.Hurt)!;
        Assert.Equal((1, keen.Name, true), (most, best.Name, best.Hurt > 0));
    }

    [Fact]
    public void AClearedGroupHasChestsAndLeadsOn()
    {
        Assert.Equal(Result.R_NotPassAll, Open(anna, 0).Result);
        Assert.Equal(Result.R_PreGroupNotPass, run.Ask<S2C_ChooseGuildGroup>(anna, () => anna.chooseGuildGroup(2)).Result);
        Assert.Equal(Result.R_NoPrivilege, run.Ask<S2C_ChooseGuildGroup>(ben, () => ben.chooseGuildGroup(1)).Result);
        // Two attempts a day do not let one fighter fell three bosses, so ben takes the last.
        foreach (var (fighter, dungeon) in new[] { (anna, Sow), (anna, Sow + 1), (ben, Sow + 2) })
        {
            Start(fighter, dungeon);
            Hurt(fighter, int.MaxValue, dungeon);
        }

        Assert.True(Map(anna).HasReward);
        var before = Owned();
        var found = Open(anna, 3);
        Assert.NotEqual(before, Owned());
        Assert.Equal((Result.R_Ok, Result.R_PassBoxClaimed), (found.Result, Open(ben, 3).Result));
        // Ben's refused try at the opened chest has not cost him one of his two openings, and he
        // sees what anna found in it.
        var chests = run.Ask<S2C_GetGroupPassReward>(ben, ben.getGroupPassReward);
        Assert.Equal((2, 1, found.Reward!.ToString()), (chests.ClaimTimes, chests.GroupPassRewards.Count(static chest => !chest.IsCanCliam), chests.GroupPassRewards[3].RewardInfo!.ToString()));
        Assert.Equal((Result.R_Ok, Result.R_NoPassBoxTimes), (Open(anna, 4).Result, Open(anna, 5).Result));
        Assert.Contains(run.Ask<S2C_GetGroupPassRanking>(ben, ben.getGroupPassRanking).GroupPass, static guild => guild.GuildName == "Two Friends");

        // Clearing the group does not move the guild at once; the test expects group 2 after two
        // changes of day.
        Assert.Equal(1, Map(anna).GroupID);
        run.World.Commands.Run("next-day");
        run.World.Commands.Run("next-day");
        var next = Map(anna);
        Assert.Equal((2, false, 1f), (next.GroupID, next.HasReward, next.Dungeons[0].BossHPRedio));
        Assert.Equal(0, run.Ask<S2C_GetTotalHurtRanking>(anna, anna.getTotalHurtRanking).TotalHurtRanking[0].Hurt);
        Assert.All(run.Ask<S2C_GetGroupPassReward>(ben, ben.getGroupPassReward).GroupPassRewards, static chest => Assert.True(chest.IsCanCliam));

        // Whoever has missed that, while his map was loading or his line was cut, hears it before the boss seems dead.
        var isTold = false;
        ben.OnNotifyDungeonReset += () => isTold = true;
        // Sow belongs to group 1, while the guild is in group 2 by now. Nothing waits for the
        // notice after this call, so it must arrive no later than the answer.
        Hurt(ben, 0);
        Assert.True(isTold);

        // Whoever chooses a group again finds its bosses alive.
        Assert.Equal(Result.R_Ok, run.Ask<S2C_ChooseGuildGroup>(anna, () => anna.chooseGuildGroup(1)).Result);
        run.World.Commands.Run("next-day");
        run.World.Commands.Run("next-day");
        next = Map(anna);
        Assert.Equal((1, 1f), (next.GroupID, next.Dungeons[0].BossHPRedio));

        List<int> Owned() => run.World.Content.Get<LairRules>("guild-dungeon").Groups[0].Chests.ConvertAll(Of("anna").Has);
    }

    [Fact]
    public void HeroesWhomADungeonCallsForAreStrongerOnlyThere()
    {
        var hero = Of("anna").State.Cards.Find(static card => card.ID == 100021)!;
        // The tuple reads hero.Life before the battle starts, so the check would notice a bonus
        // that leaked into the card. The bonus is 15 percent, rounded down: 1001 becomes 115115 /
        // 100 = 1151. The hero must be among anna's first three cards, as Start sends those.
        var (life, fighting) = (hero.Life, Start(anna).BattleData!.Team.Find(static card => card.ID == 100021)!);
        Assert.Equal((life * 115L / 100, life), (fighting.Life, hero.Life));
    }

    private S2C_GetGuildDungeons Map(Client client) => run.Ask<S2C_GetGuildDungeons>(client, client.getGuildDungeons);

    private S2C_StartGuildDungeon Start(Client client, int dungeon = Sow) => run.Ask<S2C_StartGuildDungeon>(client, () =>
        client.startGuildDungeon(dungeon, [.. Of("anna").State.Cards.Take(3).Select(static hero => hero.Index)]));

    private S2C_SyncBossLife Hurt(Client client, int damage, int dungeon = Sow) => run.Ask<S2C_SyncBossLife>(client, () => client.syncBossLife(dungeon, damage));

    /// <summary>
    /// The start has to be an accepted one, since its BattleData supplies the UUID.
    /// </summary>
    private GuildDungeon.GuildDungeonSettlement Finish(Client client, S2C_StartGuildDungeon start) =>
        run.Ask<S2C_FinishGuildDungeon>(client, () => client.finishGuildDungeon(start.DungeonID, start.BattleData!.UUID, null)).Settlement!;

    private S2C_ClaimGroupPassReward Open(Client client, int chest) => run.Ask<S2C_ClaimGroupPassReward>(client, () => client.claimGroupPassReward(chest));
}
