/*
 * Plays the arena through the requests of signed-in clients and compares the answers with the
 * state in the world. Looking at the arena chooses the rivals, so a test reads Now before it
 * attacks, even where it ignores the answer. Attack opens a fight against one of them by index,
 * and Finish ends it by the UUID of its battle. Console commands move the clock, and ArenaDays
 * gives the tests the order of places to change by hand. Places in that order count from zero,
 * with the best first.
 */
using ClientCore;
using static ClientCore.Arena;
using static ClientCore.Arena.AttackResult;

namespace World.Tests;

/// <summary>The arena as clients meet it: places are won and lost, and each fight counts once.</summary>
public sealed class ArenaTests : PlayerTests
{
    /// <summary>
    /// The arena is open at level 12 but not at level 8, so the level is raised before any test
    /// looks at it.
    /// </summary>
    public ArenaTests()
    {
        run.World.Commands.Run("next-day");
        run.World.Commands.Run("level 12");
    }

    /// <summary>
    /// Asks the server anew at each reading, so a test keeps the answer in a variable when it needs
    /// the state from before.
    /// </summary>
    private Info Now => Look(client);

    [Fact]
    public void TheRivalToWhomBeginnersAreLedStandsHigherAndIsNoStronger()
    {
        var rival = Now.Teams[2];
        Assert.True(rival.Rank < Now.Rank);
        Assert.InRange(rival.BattlePoint, 1, me.State.Team.Sum(static hero => hero.BattlePoint));
        var fight = Attack(2);
        // A beginner meets this rival with less life than the arena shows: the sum must be at
        // least one below that of the cards.
        Assert.InRange(LifeOf(fight), 1, rival.Cards.Sum(static hero => hero.Life) - 1);
        Finish(fight, isWon: true);

        // Whoever has won once is no beginner any more.
        Assert.Equal(Now.Teams[2].Cards.Sum(static hero => hero.Life), LifeOf(Attack(2)));

        static int LifeOf(S2C_ArenaAttack fight) => fight.BattleData!.Defenders.Sum(static hero => hero.Life);
    }

    [Fact]
    public void BeginnersAreLedToANeighbourEvenWhereAPlayerIsWeaker()
    {
        var other = run.SignIn("anna");
        var anna = run.World.ResidentOf("anna").State;
        anna.Player.Level = 12;
        // Both look once before the order is changed by hand, because it has to hold the player by
        // then.
        _ = (Now, Look(other));
        anna.Cards.ForEach(static hero => hero.BattlePoint = 1);
        var order = new ArenaDays(run.World).Standing.State.Order;
        order.Remove(anna.Player.UUID);
        // Anna goes three places above the player with the weakest cards of all, which would make
        // her the easiest choice. Her old place is removed first, so that the index is counted
        // without her.
        order.Insert(order.IndexOf(me.State.Player.UUID) - 3, anna.Player.UUID);
        // Without rivals, the next look has to choose them again from the changed order.
        me.State.Arena.Rivals.Clear();
        Assert.NotEqual("anna", Now.Teams[2].Name);
    }

    [Fact]
    public void WhoHasChosenNobodyDefendsWithReservesToo()
    {
        foreach (var hero in (int[])[100001, 100003, 100005, 100007])
            me.AddCard(hero);
        // The current formation gets a full team, and no team is set for the arena. Both the
        // answer to the client and the defence that others meet must then fall back on that
        // formation.
        var team = me.State.Cards.Take(PlayerState.TeamSize).Select(static hero => hero.Index).ToArray();
        me.State.Formations[me.State.CurrentFormation] = team;
        Assert.Equal(team, Ask<S2C_GetArenaTeam>(client.getArenaTeam).Team.Cards.Select(static hero => hero.Index));
        Assert.Equal(team, run.World.FindAnybody(me.State.Player.UUID)!.Defence.Select(static hero => hero.Index));
    }

    [Fact]
    public void AVictoryGivesTheRivalsPlaceAndCountsOnce()
    {
        var before = Now;
        Assert.Equal((true, 10, 5), (before.Opened, before.ArenaPoint, before.Teams.Count));
        Assert.All(before.Teams, static rival => Assert.True(rival is { Cards.Count: > 0, BattlePoint: > 0, Name: not "" }));
        // A lower rank is a better one, so at least four of the five rivals must be worth beating.
        Assert.InRange(before.Teams.Count(rival => rival.Rank < before.Rank), 4, 5);
        var rival = before.Teams[0];
        var attack = Attack(0);
        Assert.Equal((AR_Ok, rival.Cards.Count), (attack.Result, attack.BattleData!.Defenders.Count));
        // The fight has to bring the data of each skill that its units use. IDs of zero or less
        // are empty places and are left out.
        Assert.All(attack.BattleData.Attackers.Concat(attack.BattleData.Defenders).SelectMany(static unit => unit.Skills).Where(static id => id > 0),
            id => Assert.True(attack.BattleData.Skills.ContainsKey(id)));

        var gold = me.State.Player.Gold;
        var result = Finish(attack, isWon: true);
        // The new place is also the best so far, which brings gems once, besides the 3000 gold of
        // the victory.
        var gems = Assert.IsType<NReward>(Assert.Single(result.MaxRankRewards));
        Assert.Equal((true, rival.Rank, before.Rank, AttributeType.AT_Gems), (result.Ok, result.NewRank, result.OldRank, gems.Type));
        gold += 3000;
        Assert.Equal(gold, me.State.Player.Gold);
        // Finishing the same fight again, now as lost, gives the first result back. The points,
        // victories and gold checked below show that nothing was counted twice.
        Assert.Equal(result.NewRank, Finish(attack, isWon: false).NewRank);

        var after = Now;
        Assert.Equal((rival.Rank, rival.Rank, 9, 1, gold), (after.Rank, after.MaxRank, after.ArenaPoint, after.WinCount, me.State.Player.Gold));
        Assert.Equal((1, 1), (me.Done(Deed.ArenaFights), me.Done(Deed.ArenaVictories)));
        var log = Assert.Single(after.Records);
        Assert.Equal((true, true, rival.Name, rival.Rank, before.Rank), (log.Win, log.Attacker, log.Name, log.Rank, log.LastRank));
        // A battle that the world does not know cannot be finished.
        Assert.False(Finish(new S2C_ArenaAttack { BattleData = new() { UUID = "nobody's" } }, isWon: true).Ok);

        // The best place stays so when it is lost.
        var standing = new ArenaDays(run.World).Standing;
        // Lift puts the first player on the place of the second and pushes that one down by one.
        // The rank therefore grows by 1, while MaxRank keeps the best.
        standing.Lift(standing.State.Order[^1], me.State.Player.UUID);
        Assert.Equal((after.Rank + 1, after.MaxRank), (Now.Rank, Now.MaxRank));
    }

    [Fact]
    public void AVictoryInAStageIsNoneInTheArena()
    {
        var place = Now.Rank;
        var stage = Ask<S2C_StartDungeon>(() => client.startDungeon(1001001, [me.State.Team[0].Index], "")).BattleData!;
        // The battle exists, but it belongs to a stage, so the arena must refuse it and leave it
        // alone: the stage can still be finished with it afterwards.
        Assert.False(Finish(new S2C_ArenaAttack { BattleData = new() { UUID = stage.UUID } }, isWon: true).Ok);
        Assert.Equal(place, Now.Rank);
        Assert.True(Ask<S2C_FinishDungeon>(() => client.finishDungeon(true, 0, [], stage.UUID, null)).Ok);
    }

    [Fact]
    public void WhoHasLostRestsUntilThePauseIsOverOrPaid()
    {
        _ = Now;
        // Before the first victory a defeat costs no pause. The victory that follows ends this
        // protection.
        Finish(Attack(2), isWon: false);
        Assert.Equal(0, Now.Colddown);
        Finish(Attack(2), isWon: true);

        // Only beginners need none.
        var place = Now.Rank;
        Assert.Equal(place, Finish(Attack(4), isWon: false).NewRank);
        // The pause lasts 600 seconds, and up to ten may have passed by the time of the answer.
        Assert.InRange(Now.Colddown, 590, 600);
        Assert.Equal(AR_AttackColddown, Attack(0).Result);
        Assert.NotEqual(SysError.E_Ok, Sweep().Result);
        Assert.Equal(ClearColddownResult.CCR_Failed, Clear());
        // Clearing fails at first and depends on gems once the VIP level is 2: with 5 there are
        // too few.
        me.State.Player.VipLevel = 2;
        me.State.Player.Gems = 5;
        Assert.Equal(ClearColddownResult.CCR_NoEnoughGems, Clear());
        me.State.Player.Gems = 50;
        // The tuple is worked out from left to right: the first call pays 20 of 50 gems, the
        // second finds no pause and takes nothing, and 30 are left.
        Assert.Equal((ClearColddownResult.CCR_Ok, ClearColddownResult.CCR_NotColddown, 30), (Clear(), Clear(), me.State.Player.Gems));
        Finish(Attack(0), isWon: false);
        // One second more than the pause lasts.
        run.World.Commands.Run("later 601");
        Assert.Equal((0, AR_Ok), (Now.Colddown, Attack(0).Result));

        ClearColddownResult Clear() => Ask<S2C_ArenaClearColddown>(client.arenaClearColddown).Result;
    }

    [Fact]
    public void AttemptsAreSpentByFightsAndSweepsAndComeBackInTheMorning()
    {
        _ = Now;
        var gold = me.State.Player.Gold;
        // Nine sweeps use nine of the ten points. Each brings 3000 gold, 27,000 together, and
        // counts as a fight and as a victory.
        for (var i = 0; i < 9; i++)
            Assert.Equal(SysError.E_Ok, Sweep().Result);
        Assert.Equal((gold + 27_000, 9, 9), (me.State.Player.Gold, me.Done(Deed.ArenaFights), me.Done(Deed.ArenaVictories)));
        // The tenth point goes into a fight, and a defeat spends it as well.
        Assert.True(Finish(Attack(0), isWon: false).Ok);
        Assert.Equal((AR_NoPoint, SysError.E_NoEnoughArenaPoint), (Attack(0).Result, Sweep().Result));
        run.World.Commands.Run("grant 1,100");
        var bought = Ask<S2C_BuyRes>(() => client.buyRes((int)ResShop.Type.T_ArenaPoint, 1));
        // One purchase brings five points, and both the answer and the arena must tell the same
        // number.
        Assert.Equal((SysError.E_Ok, 5L, 5), (bought.Result, bought.TotalValue, Now.ArenaPoint));

        var letters = me.State.Mails.Count;
        run.World.Commands.Run("next-day");
        Assert.Equal(10, Now.ArenaPoint);
        // New letters are put in front, so the difference of the two counts tells how many to take
        // from the start.
        Assert.Contains(me.State.Mails.Take(me.State.Mails.Count - letters), static letter => letter.Head == "From the arena" && letter.Rewards.Count == 3);
        // The places count from zero. The tenth place, 9, still brings 100 gems, and the eleventh,
        // 10, only 60.
        Assert.Equal([200, 160, 100, 60, 10], new[] { 0, 1, 9, 10, 200 }.Select(static place => Reward.AmountOf(AttributeType.AT_Gems, ArenaDays.RewardsOf(place))));
    }

    [Fact]
    public void WrongRequestsAreRefused()
    {
        // Nobody has looked at the arena yet, so there are no rivals and even the first index is
        // wrong.
        Assert.Equal(AR_NotChallenger, Attack(0).Result);
        _ = Now;
        // The five rivals have the indexes 0 to 4, so 5 is just past the end. A team may neither
        // be empty nor name a card that the player lacks, even beside one that is there.
        Assert.Equal((AR_NotChallenger, AAR_MemberError, AAR_MemberError), (Attack(5).Result, Attack(0, []).Result, Attack(0, [1, 999]).Result));
        Assert.False(Ask<S2C_SetArenaTeam>(() => client.setArenaTeam([999])).Ok);
        run.World.Commands.Run("level 8");
        Assert.Equal((false, AR_Failed), (Now.Opened, Attack(0).Result));
    }

    [Fact]
    public void PlayersMeetWhomTheyLeaveBehind()
    {
        var other = run.SignIn("anna");
        var anna = run.World.ResidentOf("anna");
        anna.State.Player.Level = 12;
        _ = (Now, Look(other));
        // Her defence is a single card, so the fight shows clearly whether her own choice was
        // used.
        var guard = anna.State.Cards[^1].Index;
        Assert.True(run.Ask<S2C_SetArenaTeam>(other, () => other.setArenaTeam([guard])).Ok);
        // The rivals are set by hand, so that index 0 means Anna for sure.
        me.State.Arena.Rivals = [anna.State.Player.UUID];
        var standing = new ArenaDays(run.World).Standing;
        // Anna must stand above the player, or the victory would move nobody. A smaller place is a
        // higher one.
        if (standing.PlaceOf(me.State.Player.UUID) < standing.PlaceOf(anna.State.Player.UUID))
            standing.Lift(anna.State.Player.UUID, me.State.Player.UUID);

        var third = run.SignIn("ben");
        run.World.ResidentOf("ben").State.Player.Level = 12;
        _ = Look(third);
        run.World.ResidentOf("ben").State.Arena.Rivals = [anna.State.Player.UUID];
        var attack = Attack(0);

        // They defend themselves with all their strength, also against beginners.
        var defender = Assert.Single(attack.BattleData!.Defenders);
        Assert.Equal((anna.State.Cards[^1].ID, anna.State.Cards[^1].Life), (defender.ID, defender.Life));
        // Ben has the same rival, who cannot be attacked by two at once. Once the first fight is
        // over, the same request succeeds.
        Assert.Equal(AR_DefenseColddown, Attack(third, 0).Result);
        var before = Look(other).Rank;

        // Whoever looks at the arena sees it at once.
        Info? told = null;
        // Listens before the fight ends, because Anna gets this message without asking for it.
        other.OnGetArenaInfo += info => told = info;
        Finish(attack, isWon: true);
        run.Until(() => told is not null);
        var log = told!.Records[^1];
        // The record tells the fight from Anna's side: she did not attack, she lost, and she
        // stands one place lower than before.
        Assert.Equal((false, false, "me", before + 1, before), (log.Win, log.Attacker, log.Name, log.Rank, log.LastRank));
        Assert.Equal(AR_Ok, Attack(third, 0).Result);
    }

    [Fact]
    public void WhoeverLeavesAFightByEndingTheGameHasLostIt()
    {
        // One victory is entered by hand, so the player is no beginner and a defeat brings the
        // pause.
        me.State.Counts["arena victories"] = 1;
        var rival = Now.Teams[0];
        var attack = Attack(0);
        // A new sign-in of the same player ends the open fight as a defeat, with a record and a
        // pause. Claiming the victory afterwards changes no place.
        var again = run.SignIn();
        var after = Look(again);
        var log = Assert.Single(after.Records);
        Assert.Equal((false, true, rival.Name), (log.Win, log.Attacker, log.Name));
        Assert.InRange(after.Colddown, 590, 600);
        Assert.Equal(after.Rank, Finish(again, attack).NewRank);

        // Coming back after a bad connection ends nothing.
        run.World.Commands.Run("later 601");
        attack = Attack(again, 0);
        // WelcomeBack stands for a connection that returns within the same game. The fight stays
        // open, so its victory still counts.
        me.Feature<Arrival>().WelcomeBack();
        Assert.True(Finish(again, attack).NewRank < after.Rank);
    }

    [Fact]
    public void NobodyEndsTheAttackOfSomebodyElse()
    {
        var standing = new ArenaDays(run.World).Standing;
        var rival = standing.State.Order[0];
        Assert.True(standing.Attack("slow", rival));
        // An attack holds its rival for a limited time: after 301 seconds another player can
        // begin, though the first never ended.
        run.World.Commands.Run("later 301");
        Assert.True(standing.Attack("next", rival));
        // The late end of the first attack must not free the rival, who is held by the second by
        // now. Only the end of that one lets the third in.
        standing.EndAttack("slow", rival);
        Assert.False(standing.Attack("third", rival));
        standing.EndAttack("next", rival);
        Assert.True(standing.Attack("third", rival));
    }

    [Fact]
    public void NeighboursFightForTheirPlacesToo()
    {
        _ = Now;
        // Copied into a list, since the order itself changes as time passes and would otherwise be
        // compared with itself.
        var before = new ArenaDays(run.World).Standing.State.Order.ToList();
        // These are seconds, so ten hours go by in which the neighbours can fight.
        run.World.Commands.Run("later 36000");
        var after = Now;
        Assert.NotEqual(before, new ArenaDays(run.World).Standing.State.Order);
        Assert.InRange(after.Records.Count, 0, 3);

        // A beginner at the top is thrown down, one place after the other.
        var standing = new ArenaDays(run.World).Standing;
        standing.Lift(me.State.Player.UUID, standing.State.Order[0]);
        // Old fights are cleared, so that the records below come only from the days at the top.
        me.State.Arena.Fights.Clear();
        for (var days = 0; days < 10; days++)
        {
            run.World.Commands.Run("next-day");
            run.World.Commands.Run("later 36000");
            after = Now;
        }
        Assert.NotEmpty(after.Records);
        // Each record is a lost defence that costs one place, so a strong neighbour cannot throw
        // the player far down in a single step.
        Assert.All(after.Records, static fight => Assert.Equal((false, false, fight.LastRank + 1), (fight.Attacker, fight.Win, fight.Rank)));
    }

    private Info Look(Client who) => run.Ask<S2C_GetArenaInfo>(who, who.getArenaInfo).Info;

    private S2C_ArenaRaids Sweep() => Ask<S2C_ArenaRaids>(client.arenaRaids);

    private S2C_ArenaAttack Attack(int index, List<int>? team = null) => Attack(client, index, team);

    /// <summary>
    /// The standard team names the cards 1, 2 and 3 by their index. An empty list is passed on as
    /// it is, which lets a test send a team without members.
    /// </summary>
    private S2C_ArenaAttack Attack(Client who, int index, List<int>? team = null) =>
        run.Ask<S2C_ArenaAttack>(who, () => who.arenaAttack(index, team ?? [1, 2, 3]));

    private S2C_ArenaFinishAttack Finish(S2C_ArenaAttack attack, bool isWon) => Finish(client, attack, isWon);

    /// <summary>
    /// Takes the rival and the battle from the answer to the attack. A test can therefore pass a
    /// made-up answer with only a UUID to try a battle that is not its own.
    /// </summary>
    private S2C_ArenaFinishAttack Finish(Client who, S2C_ArenaAttack attack, bool isWon = true) =>
        run.Ask<S2C_ArenaFinishAttack>(who, () => who.arenaFinishAttack(isWon, attack.Index, attack.BattleData!.UUID, attack.ChallengerUUID, []));
}
