/*
 * Fights the world boss through a client's requests and compares the replies with his life, the
 * player's attempts, score, rankings and letters. A fight is a pair of calls: Start opens it and
 * yields a battle, and Finish reports damage under the UUID of that battle. Event and Boss send a
 * request whenever they are read, so a value kept in a variable is a picture of that moment, to be
 * compared with a later reading. Days and hours pass by commands or by moving the world's clock,
 * and some tests set the player's state directly where playing up to it would take long.
 */
using ClientCore;
using static ClientCore.HolloksExpulsion;

namespace World.Tests;

/// <summary>The boss whom everybody wears down, as a player meets him through the whole of a day.</summary>
public sealed class WorldBossTests : PlayerTests
{
    /// <summary>
    /// This runs before each test. Level 30 is enough to meet the boss, whereas level 27 is not, as
    /// one of the tests checks.
    /// </summary>
    public WorldBossTests()
    {
        run.World.Commands.Run("next-day");
        run.World.Commands.Run("level 30");
    }

    private Info Event => Ask<S2C_GetHolloksExpulsionInfo>(client.getHolloksExpulsionInfo).Info;

    private BossInfo Boss => Ask<S2C_GetHolloksExpulsionBossInfo>(client.getHolloksExpulsionBossInfo).BossInfo;

    /// <summary>
    /// A team is named by the index of its heroes, not by their ID, which is what the bonuses of
    /// the week go by.
    /// </summary>
    private List<int> Team => [.. me.State.Team.Select(static hero => hero.Index)];

    [Fact]
    public void HeLosesJustWhatIsReportedAndOnlyOnce()
    {
        var before = Boss;
        var start = Start();
        Assert.Equal((Dungeon.StartResult.SR_Ok, before.Level, before.BossID), (start.Result, start.BossLevel, start.DungeonID));
        // The monsters are found by the boss's CardID. He enters the battle with the life that is
        // left to him, not with full life.
        var unit = start.BattleData!.Monsters[before.CardID];
        Assert.Equal((before.Level, before.CurLife, before.MaxLife), (unit.Level, unit.CurLife, unit.Life));

        var first = Finish(start, 12_345);
        // A second report of the same battle is answered with the result of the first, although it
        // claims other damage. Only the 12,345 are taken from his life.
        var again = Finish(start, 99_999);
        Assert.Equal((true, first.ChangedScore, first.CurScore), (again.Ok, again.ChangedScore, again.CurScore));
        Assert.Equal(before.CurLife - 12_345, Boss.CurLife);
        var now = Event;
        // One of five attempts is used up, so 4 remain, in spite of the two reports.
        Assert.Equal((4, 12_345L, 12_345L, first.ChangedScore), (now.CurChallengeNum, now.SelfDamageNumber, now.LastBossDamage, now.SelfCreditNumber));
        Assert.Equal(1, me.Done(Deed.BossFights));
        Assert.False(Finish(start, 1, uuid: "nobody's").Ok);
    }

    [Fact]
    public void WhoIsTooYoungOrHasNoAttemptsLeftStaysAway()
    {
        for (var attempts = 5; attempts > 0; attempts--)
            Finish(Start(), 10);
        Assert.Equal(Dungeon.StartResult.SR_NoEnoughChallgenNum, Start().Result);

        run.World.Commands.Run("grant 1,1000");
        // The grant comes before the gems are read, so that only the price lies between the two
        // readings.
        var price = Ask<S2C_GetHolloksExpulsionChallengePrice>(client.getHolloksExpulsionChallengePrice).Price;
        var gems = me.State.Player.Gems;
        // A tuple is evaluated from left to right: the first purchase succeeds and the second is
        // refused.
        Assert.Equal((SysError.E_Ok, SysError.E_NoEnoughNum), (Buy(), Buy()));
        Assert.Equal((gems - price, 1), (me.State.Player.Gems, Event.CurChallengeNum));
        // Who begins twice has fought once.
        S2C_StartHolloksExpulsionBattle[] begun = [Start(), Start()];
        Assert.All(begun, battle => Assert.True(Finish(battle, 10).Ok));
        // Five fights of 10 and one more make 60. Both battles begun on the last attempt can be
        // finished, but the second adds no damage and doesn't push the attempts below 0.
        Assert.Equal((0, 60), (Event.CurChallengeNum, Event.SelfDamageNumber));

        run.World.Commands.Run("next-day");
        Assert.Equal(5, Event.CurChallengeNum);
        run.World.Commands.Run("level 27");
        Assert.Equal((false, Dungeon.StartResult.SR_NotOpen), (Event.Valid, Start().Result));

        SysError Buy() => Ask<S2C_BuyHolloksExpulsionChallengeNum>(client.buyHolloksExpulsionChallengeNum).Result;
    }

    [Fact]
    public void HeroesOfTheWeekAreWorthMore()
    {
        // Maps the ID of a hero to his bonus as a fraction: 0.04 is four percent more score.
        var wanted = Event.RecommendCards;
        Assert.InRange(wanted.Count, 8, 30);
        Assert.All(wanted.Values, static bonus => Assert.InRange(bonus, 0.04f, 0.31f));
        var plain = Finish(Start(), 10_000).ChangedScore;
        run.World.Commands.Run($"grant 9,{wanted.GetAt(0).Key}");
        var newcomer = me.State.Cards.Find(hero => hero.ID == wanted.GetAt(0).Key)!;
        // The damage is the same as before, so a higher score can come only from the team, which
        // is now the newcomer alone.
        Assert.True(Finish(Start([newcomer.Index]), 10_000).ChangedScore > plain);
        // Seven days lead into the next week from whatever weekday the test begins on.
        for (var days = 7; days > 0; days--)
            run.World.Commands.Run("next-day");
        Assert.Empty(Event.RecommendCards.Keys.Intersect(wanted.Keys));
    }

    [Fact]
    public void NeighboursFightTooAndTheBestOfTheDayGetALetter()
    {
        var life = Boss.CurLife;
        run.World.Commands.Run("later 7200");
        var later = Boss;
        // The neighbours may have felled him in the meantime. Then the next boss can have more
        // life than the first had, so a higher level counts as well as lost life.
        Assert.True(later.Level > 1 || later.CurLife < life);

        var before = Rank(RankType.RT_BossDamage);
        // A rank of -1 means that the player isn't listed. From 0 on it is his place in Ranks, as
        // the checks below rely on.
        Assert.Equal((-1, 0L), (before.SelfRank, before.SelfValue));

        // Nobody meets those there who are far above him, or who can't come yet.
        Assert.NotEmpty(before.Ranks);
        Assert.All(before.Ranks, static row => Assert.InRange(row.Level, 28, 42));
        Finish(Start(), later.MaxLife);
        var after = Rank(RankType.RT_BossDamage);
        Assert.Equal((0, "me", (long)later.MaxLife), (after.SelfRank, after.Ranks[0].Name, after.Ranks[0].Value));
        // OrderByDescending keeps rows of equal value in their order, so ties don't break this
        // comparison.
        Assert.Equal(after.Ranks.OrderByDescending(static row => row.Value), after.Ranks);
        var byScore = Rank(RankType.RT_Score);
        Assert.Equal((Event.SelfCreditNumber, Event.SelfCreditNumber), (byScore.SelfValue, byScore.Ranks[byScore.SelfRank].Value));

        // Others may still come before midnight.
        for (var more = 0; more < 3; more++)
            Finish(Start(), Boss.MaxLife);
        // New letters are put at the front of the list. The number of old ones is kept here, so
        // that Take can leave them out below.
        var letters = me.State.Mails.Count;
        run.World.Commands.Run("next-day");
        Assert.Equal((0, 0L), (Event.SelfCreditNumber, Event.SelfDamageNumber));
        Assert.Contains(me.State.Mails.Take(me.State.Mails.Count - letters), static letter => letter.Body.Contains("place 1 by damage") && letter.Rewards.Count > 0);
    }

    [Fact]
    public void ContributionAndFallenBossesAreRewardedOnce()
    {
        WhatCanDoType waiting = 0;
        client.OnNotifyWhatCanDo += what => waiting = (WhatCanDoType)what;
        Assert.Equal(SysError.E_NoEnoughScore, ClaimGoal(100));
        Assert.False(HasDot());
        // No fallen boss waits to be claimed before the first fight.
        Assert.DoesNotContain(2, Kills().Values);
        var level = Boss.Level;
        // Damage as high as his full life fells him whatever was left, and the next boss is one
        // level higher.
        Finish(Start(), Boss.MaxLife);
        Assert.Equal(level + 1, Boss.Level);

        var gold = me.State.Player.Gold;
        // The gold is read last, after both claims, so it shows that 5000 were paid once. The
        // fallen boss below brings another 5000, hence 10,000 over the same starting value.
        Assert.Equal((SysError.E_Ok, SysError.E_Cannot, gold + 5000), (ClaimGoal(100), ClaimGoal(100), me.State.Player.Gold));
        var fallen = Kills().First(static kill => kill.Value == 2).Key;
        Assert.Equal((SysError.E_Ok, SysError.E_Cannot, gold + 10_000), (ClaimKill(fallen), ClaimKill(fallen), me.State.Player.Gold));
        Assert.Equal(0, Kills()[fallen]);

        Finish(Start(), 10);
        Assert.True(HasDot());
        Assert.All(Kills().Where(static kill => kill.Value == 2), kill => Assert.Equal(SysError.E_Ok, ClaimKill(kill.Key)));
        // The results are ignored because the score may not reach all of these goals. What matters
        // is that nothing claimable is left afterwards.
        foreach (var score in new[] { 250, 500, 800, 1200 })
            ClaimGoal(score);
        Assert.False(HasDot());

        // Midnight sends what was left, and only that.
        run.World.Commands.Run("next-day");
        Finish(Start(), 10);
        run.World.Commands.Run("next-day");
        _ = Event;
        // Single covers both midnights: after the first nothing was left to send, so the one
        // letter is about the second day.
        var letter = Assert.Single(me.State.Mails, static letter => letter.Body.Contains("not claimed it in time"));
        Assert.Contains(letter.Rewards, static reward => reward is NReward { Type: AttributeType.AT_Gold, Value: >= 5000 });

        bool HasDot()
        {
            // What is told after an answer is here before the next one.
            _ = Event;
            return waiting.HasFlag(WhatCanDoType.WCDT_WorldBossReward);
        }

        SysError ClaimGoal(int score) => Ask<S2C_ObtainHolloksExpulsionScoreRewards>(() => client.obtainHolloksExpulsionScoreRewards(score)).Result;
        SysError ClaimKill(int of) => Ask<S2C_ObtainHolloksExpulsionBossKilledRewards>(() => client.obtainHolloksExpulsionBossKilledRewards(of)).Result;
        // The key is what ClaimKill takes. A value of 2 means that the reward can be claimed, and
        // 0 is what remains once it has been.
        OrderedDictionary<int, int> Kills() =>
            Ask<S2C_GetHolloksExpulsionBossKilledRewardsInfo>(client.getHolloksExpulsionBossKilledRewardsInfo).RewardsGot;
    }

    [Fact]
    public void ASweepRepeatsTheLastAttackUntilHeHasFallen()
    {
        var score = Finish(Start(), 5000).ChangedScore;
        // There is an attack to repeat already, but the sweep is refused until the VIP level is
        // raised.
        Assert.NotEqual(SysError.E_Ok, Sweep().Result);
        me.State.Player.VipLevel = 15;
        var life = Boss.CurLife;
        var swept = Sweep();
        Assert.Equal((SysError.E_Ok, 5000L, 3), (swept.Result, swept.TotalDamage, swept.Cards.Count));
        // The sweep counts like a fight of its own: 5 - 2 = 3 attempts are left, and score and
        // damage are doubled.
        Assert.Equal((life - 5000, 3, 2 * score, 10_000L), (Boss.CurLife, Event.CurChallengeNum, Event.SelfCreditNumber, Event.SelfDamageNumber));
        // Attempts counts those used, whereas CurChallengeNum counts those left. So 5 leaves none,
        // and 2 restores the state from before.
        me.State.Boss.Attempts = 5;
        Assert.Equal(SysError.E_NoEnoughChallengeNum, Sweep().Result);
        me.State.Boss.Attempts = 2;

        Finish(Start(), Boss.MaxLife);
        // With the boss fallen, the last damage is back at 0 and there is nothing to repeat
        // against the new one.
        Assert.Equal((SysError.E_Cannot, 0L), (Sweep().Result, Event.LastBossDamage));
        // Boss is asked again in each round, so the loop ends as soon as the clock has reached a
        // time at which he is closed.
        while (Boss.Opened)
            run.World.Commands.Run("later 600");
        Assert.Equal(SysError.E_NotOpen, Sweep().Result);

        S2C_HolloksExpulsionRaidsBoss Sweep() => Ask<S2C_HolloksExpulsionRaidsBoss>(client.holloksExpulsionRaidsBoss);
    }

    [Fact]
    public void TheDungeonsAroundHimOpenOneAfterTheOtherAndOneIsSecret()
    {
        // The random source is fixed before the first request, so that finding the secret dungeon
        // doesn't depend on luck.
        run.World.Random = new Always(0);
        var stages = Event.Dungeons.Keys.ToList();
        Assert.Equal([true, false, false, false], Event.Dungeons.Values);
        Assert.Equal(Dungeon.StartResult.SR_NotOpen, Enter(stages[1]).Result);
        Play(stages[0], isWon: false);
        // A lost battle brings no score and costs no attempt.
        Assert.Equal((0, 5), (Event.SelfCreditNumber, Event.CurChallengeNum));
        var told = Ask<S2C_GetDungeonInfo>(() => client.getDungeonInfo(stages[0])).Detail.ExtraReward.OfType<NReward>().Single();
        var won = Play(stages[0]);
        var bonus = me.State.Team.Sum(hero => Event.RecommendCards.GetValueOrDefault(hero.ID));
        // The score is the announced value raised by the summed bonuses of the team and cut to a
        // whole number: 100 with bonuses of 0.25 gives 125. Heroes who aren't recommended add 0.
        Assert.Equal((AttributeType.AT_HolloksExpulsion, won.CurHolloksExpulsionScoreChaged), (told.Type, (int)(told.Value * (1 + bonus))));
        Assert.Equal((won.CurHolloksExpulsionScoreChaged, 4), (Event.SelfCreditNumber, Event.CurChallengeNum));
        Assert.Equal([true, true, false, false], Event.Dungeons.Values);
        Assert.Equal([stages[0]], Event.FinishedDungeons);

        var secret = Event;
        // The clock stands still between commands, so the full half hour of 1800 seconds is left.
        Assert.Equal(1800, secret.AwardDungeonLeftTime);
        var gems = me.State.Player.Gems;
        Assert.Equal(60, Assert.IsType<NReward>(Assert.Single(Play(secret.AwardDungeonID).Rewards)).Value);
        Assert.Equal(gems + 60, me.State.Player.Gems);
        // Once won, the secret dungeon is gone: its ID is 0 and the old one can't be entered.
        Assert.Equal((0, Dungeon.StartResult.SR_NotOpen), (Event.AwardDungeonID, Enter(secret.AwardDungeonID).Result));
        me.State.Boss.Attempts = 5;
        Assert.Equal(Dungeon.StartResult.SR_NoEnoughChallgenNum, Enter(stages[0]).Result);

        S2C_StartDungeon Enter(int stage) => Ask<S2C_StartDungeon>(() => client.startDungeon(stage, Team, ""));
        Dungeon.Settlement Play(int stage, bool isWon = true) => Leave(Enter(stage).BattleData!, isWon);
        Dungeon.Settlement Leave(BattleData battle, bool isWon = true) => Ask<S2C_FinishDungeon>(() => client.finishDungeon(isWon, 1, [], battle.UUID, [])).Settlement!;
    }

    [Fact]
    public void TheSecretDungeonStaysItsHalfHourAlsoOverMidnight()
    {
        var now = run.World.Clock.Now;
        // Puts the clock at ten minutes to midnight. The secret dungeon then lasts until 00:20,
        // and twenty minutes later it is 00:10. So 600 seconds remain, while the new day has given
        // back all 5 attempts.
        run.World.Clock.Ahead += now.Date.AddDays(1).AddMinutes(-10) - now.DateTime;
        _ = Event;
        me.State.Boss.Attempts = 1;
        me.State.Boss.SecretUntil = run.World.Clock.Now.AddMinutes(30);
        run.World.Clock.Ahead += TimeSpan.FromMinutes(20);
        var secret = Event;
        Assert.Equal((5, 600), (secret.CurChallengeNum, secret.AwardDungeonLeftTime));
    }

    private S2C_StartHolloksExpulsionBattle Start(List<int>? team = null) =>
        Ask<S2C_StartHolloksExpulsionBattle>(() => client.startHolloksExpulsionBattle(team ?? Team));

    /// <summary>
    /// No battle is fought: the damage is just the number that the test reports. The UUID is taken
    /// from the start unless another is given, so without one the start must have been accepted.
    /// </summary>
    private S2C_FinishHolloksExpulsionBattle Finish(S2C_StartHolloksExpulsionBattle start, long damage, string? uuid = null) =>
        Ask<S2C_FinishHolloksExpulsionBattle>(() => client.finishHolloksExpulsionBattle(false, damage, uuid ?? start.BattleData!.UUID, null));

    private S2C_GetHolloksExpulsionRankingInfo Rank(RankType kind) =>
        Ask<S2C_GetHolloksExpulsionRankingInfo>(() => client.getHolloksExpulsionChallengeRankingInfo(kind));
}
