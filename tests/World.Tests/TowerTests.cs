/*
 * Plays climbs of the endless tower through client requests: starting and finishing floors,
 * leaving, buying another climb, skipping floors and changing members. Start insists on a
 * successful answer and returns the battle, while Ask returns the raw reply for cases that are
 * refused. Tests wound heroes by changing the cards of that battle, which reach the world with
 * Finish or with a report of their lives. Info asks again at each use, so it shows where the climb
 * stands at that moment.
 */
using ClientCore;
using static ClientCore.SysError;

namespace World.Tests;

/// <summary>A climb of the endless tower, told to the world by a client.</summary>
public sealed class TowerTests : PlayerTests
{
    public TowerTests()
    {
        // The lowest level that may enter: at 17 the tower answers E_NotOpen.
        me.State.Player.Level = 18;
    }

    private EndlessTower.Info Info => Ask<S2C_GetEndlessTowerInfo>(client.getEndlessTowerInfo).Info;

    private List<int> Team => [.. me.State.Cards.Take(3).Select(static card => card.ID)];

    [Fact]
    public void AClimbLeadsFromFloorToFloorWithItsWoundsAndEndsWithItsTotal()
    {
        var gold = me.State.Player.Gold;
        for (var floor = 1; floor <= 5; floor++)
        {
            var battle = Start();
            Assert.Equal((floor, true, false), (Info.CurrentStage, Info.IsStart, Info.IsCompleteCurStage));
            // The second hero starts whole and then carries his half life from floor to floor.
            // Halving drops a remainder, 1001 becoming 500, so the percentage is rounded.
            Assert.Equal(floor > 1 ? 50 : 100, (int)Math.Round(100.0 * battle.Team[1].CurLife / battle.Team[1].Life));
            battle.Team[1].CurLife = battle.Team[1].Life / 2;
            // A fallen hero does not keep the team from the next floor as long as others can
            // stand.
            battle.Team[2].CurLife = 0;

            // The second answer is the first one again.
            var (result, again) = (Finish(battle), Finish(battle));
            Assert.Equal((E_Ok, true, floor == 5, result.AwardGold), (result.Result, result.Win, result.CanAwardBox, again.AwardGold));
            Assert.Equal((floor, true), (Info.CurrentStage, Info.IsCompleteCurStage));
        }

        var total = Ask<S2C_LeaveEndlessTower>(client.leaveEndlessTower);
        // Gold won on the floors is paid on leaving, and the repeated Finish calls must not have
        // added to it.
        Assert.Equal(gold + total.Gold, me.State.Player.Gold);
        Assert.NotEmpty(total.RewardList);
        Assert.Equal((false, 5, 5, 0), (Info.IsStart, Info.CurrentStage, Info.HighestStage, Info.DayLastChallengeNum));
        Assert.All(Ask<S2C_GetEndlessTowerCards>(client.getEndlessTowerCards).Cards, static card => Assert.Equal(card.Life, card.CurLife));
    }

    [Fact]
    public void FriendsStandWhereTheyHaveCome()
    {
        run.SignIn("anna");
        run.SignIn("a stranger");
        // The stranger has signed in too, but is not on the friends' list, so a single entry is
        // expected.
        var anna = run.World.ResidentOf("anna").State;
        anna.Counts["ladder RT_EndlessTower"] = 7;
        me.State.Friendship.Friends.Add(anna.Player.UUID);
        var friend = Assert.Single(Info.FriendsFloor);
        Assert.Equal(("anna", 7), (friend.Name, friend.Floor));
    }

    [Fact]
    public void AFloorOfAClimbThatIsOverPaysNothing()
    {
        var battle = Start();
        Ask<S2C_LeaveEndlessTower>(client.leaveEndlessTower);
        var gold = me.State.Player.Gold;
        // Leaving ends the battle as well, so its UUID is refused although the client reports a
        // victory.
        Assert.Equal((E_BattleUUIDError, false), (Finish(battle).Result, Finish(battle).Win));
        Assert.Equal((gold, 0), (me.State.Player.Gold, Info.HighestStage));
    }

    [Fact]
    public void AnotherClimbADayHasToBeBought()
    {
        me.State.Player.Gems = 100;
        Start();
        Ask<S2C_LeaveEndlessTower>(client.leaveEndlessTower);
        Assert.Equal(E_MaxNum, Ask(Team).Result);
        // The request is for the tower's info, but the reply read here is the offer to buy a
        // climb, which comes along once the free one is used.
        var offer = Ask<S2C_BuyEndlessTowerChallengeNum>(client.getEndlessTowerInfo);
        Assert.Equal((E_EndlessTowerMsg, 80, 1, 1), (offer.Result, offer.Price, offer.Num, offer.MaxNum));
        // At this VIP level one more climb may be bought: the first purchase takes 80 of 100 gems,
        // the second is refused and takes nothing.
        Assert.Equal([E_Ok, E_MaxNum], Enumerable.Range(0, 2).Select(_ => Ask<S2C_BuyEndlessTowerChallengeNum>(client.buyEndlessTowerChallengeNum).Result));
        Assert.Equal((20, 1), (me.State.Player.Gems, Info.DayLastChallengeNum));
        Assert.All(Start().Team, static card => Assert.Equal(card.Life, card.CurLife));

        // The second one costs twice as much.
        (me.State.Player.VipLevel, me.State.Player.Gems) = (4, 160);
        Assert.Equal((E_Ok, 0), (Ask<S2C_BuyEndlessTowerChallengeNum>(client.buyEndlessTowerChallengeNum).Result, me.State.Player.Gems));
    }

    [Fact]
    public void WhoLostTheConnectionLearnsWhereTheClimbStands()
    {
        Assert.Equal(-1, Stand());
        var battle = Start();
        Assert.Equal(0, Stand());
        Finish(battle);
        Assert.Equal(1, Stand());

        // Gives -1 without a climb, 0 while a floor is being fought and 1 once it is passed. Ask
        // expects a function with a result, so the lambda returns true itself.
        int Stand() => Ask<S2C_EndlessTowerReconnect>(() =>
        {
            client.EndlessTowerReconnect();
            return true;
        }).Flag;
    }

    [Theory]
    [InlineData(6, 100, E_Ok, 9, 85)]
    [InlineData(6, 3, E_NoEnoughGems, 0, 3)]
    [InlineData(5, 100, E_NoEnoughGems, 0, 100)]
    public void FloorsThatWerePassedBeforeCanBeSkippedForDiamonds(int vip, int gems, SysError result, int passed, int gemsLeft)
    {
        (me.State.Player.VipLevel, me.State.Player.Gems) = (vip, gems);
        // Floor 9 was reached before and this climb has passed 5, so skipping leads to 9 and costs
        // 15 gems. With 3 gems, or at VIP level 5 despite 100 gems, the climb stays at 5.
        me.State.Counts["points T_EndlessTower"] = 9;
        me.State.Tower = new TowerRun { IsOn = true, Passed = 5 };
        Assert.Equal(result, Finish(Start(), isJump: true).Result);
        Assert.Equal((passed > 0 ? passed : 5, gemsLeft), (me.State.Tower.Passed, me.State.Player.Gems));
    }

    [Fact]
    public void SkippedFloorsPayTooAsFarAsTheDayAllows()
    {
        (me.State.Player.VipLevel, me.State.Player.Gems) = (6, 100);
        me.State.Counts["points T_EndlessTower"] = 9;
        me.State.Tower = new TowerRun { IsOn = true, Passed = 5 };
        // The skip goes from floor 5 to 9, so floors 6, 7, 8 and 9 are paid.
        Assert.Equal(Enumerable.Range(6, 4).Sum(run.World.Content.Get<TowerRules>("tower").GoldOf), Finish(Start(), isJump: true).AwardGold);
        // Leaves room for exactly 100 gold today. With a limit of 1000 and 300 already had, 600
        // would be added. The next floor then pays those 100 and its box nothing.
        me.CountToday("tower AT_Gold", Info.MaxDayGetGold - Info.DayGetGold - 100);
        var last = Finish(Start());
        Assert.Equal((100, 0), (last.AwardGold, last.BoxGold));
    }

    [Fact]
    public void OthersMayGoOnForGold()
    {
        me.State.Player.Gold = 30_000;
        var battle = Start();
        battle.Team.ForEach(static card => card.CurLife = 0);
        // The world has to hear of the deaths first, since they decide who may fight and whether a
        // change costs gold. No answer is awaited.
        client.sendEndlessTowerHeroLife(battle.UUID, battle.Team);
        Assert.Equal(E_MemberAllDead, Change(Team).Result);
        var other = me.AddCard(100025, 5)!;
        var reply = Change([other.ID]);
        // Replacing the fallen team takes 20,000 of the 30,000 gold. The 10,000 left are too
        // little for another such change further down.
        Assert.Equal((E_Ok, 10_000, other.ID), (reply.Result, me.State.Player.Gold, reply.Cards.Single().ID));
        Assert.All(reply.Cards[0].Skills, id => Assert.Contains(id, reply.Skills.Keys));

        // Whoever has not fallen yet is paid for, and may still be changed.
        var third = me.AddCard(100020, 5)!;
        Assert.Equal((E_Ok, 10_000), (Change([third.ID]).Result, me.State.Player.Gold));
        // The battle takes over the new members, so that the next report speaks of those who fight
        // now.
        battle.Team = Change([other.ID]).Cards;
        battle.Team[0].CurLife = 0;
        client.sendEndlessTowerHeroLife(battle.UUID, battle.Team);
        Assert.Equal(E_NoEnoughGold, Change([third.ID]).Result);
        Assert.True(Finish(battle).Win);

        S2C_EndlessTowerChangeMember Change(List<int> team) =>
            Ask<S2C_EndlessTowerChangeMember>(() => client.endlessTowerChangeMember(battle.UUID, team));
    }

    [Fact]
    public void OnlyThreeWhoCanStandEnter()
    {
        Assert.Equal(E_TeamEmpty, Ask([]).Result);
        Assert.Equal(E_InvalidCard, Ask([1]).Result);
        var battle = Start();
        battle.Team.ForEach(static card => card.CurLife = 0);
        client.sendEndlessTowerHeroLife(battle.UUID, battle.Team);
        Assert.Equal(E_MemberAllDead, Ask(Team).Result);
        // The team is still dead, yet the answer changes to E_NotOpen, so the level is checked
        // before the lives.
        me.State.Player.Level = 17;
        Assert.Equal(E_NotOpen, Ask(Team).Result);
    }

    private S2C_StartEndlessTowerDungeon Ask(List<int> team) => Ask<S2C_StartEndlessTowerDungeon>(() => client.startEndlessTowerDungeon(team));

    private BattleData Start()
    {
        var reply = Ask(Team);
        Assert.Equal(E_Ok, reply.Result);
        return reply.BattleData!;
    }

    private S2C_FinishEndlessTowerDungeon Finish(BattleData battle, bool isJump = false) =>
        Ask<S2C_FinishEndlessTowerDungeon>(() => client.finishEndlessTowerDungeon(true, isJump, battle.UUID, 60, battle.Team));
}
