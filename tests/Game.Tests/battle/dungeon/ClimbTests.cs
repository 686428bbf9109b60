/*
 * Plays the crusade and the endless tower against a server that the tests act themselves:
 * stage.Receive hands the client an answer, and stage.Requests keeps what the client has sent.
 * StartCrusade and StartTower lead into a running fight against one footman, from where a test
 * wounds, kills, gives up or withholds an answer. The tower's state lives in the shared
 * EndlessTowerData.Instance, which StartTower sets up in a fixed order. Tests clear the requests
 * where an earlier one would pass for the one they wait for.
 */
using ClientCore;
using Engine;
using static Game.Tests.DungeonStage;

namespace Game.Tests;

/// <summary>Battles of the crusade and of the endless tower, whose wounds the server is told.</summary>
public sealed class ClimbTests : IDisposable
{
    private const int Level = 301001;
    private const int Floor = 302001;

    private readonly DungeonStage stage = new();
    /// <summary>
    /// Numbers the floors that SendFloor hands out. The test framework makes a new object for each
    /// test, so the first is "floor 1" everywhere.
    /// </summary>
    private int battles;

    public ClimbTests()
    {
        stage.AddTestWindows("OstrevandCrusadeUI", "MainUI", "SystemNoticeUI", "DungeonArrayUI");
        UIManager.Instance.MakeStanding("UIBackGround");
    }

    private static EndlessTowerData Tower => EndlessTowerData.Instance;

    /// <summary>
    /// One line for each message, such as "7:0 8:250" for card and life. It is read anew from the
    /// requests at each use, so clearing those empties it too.
    /// </summary>
    private IEnumerable<string> Wounds => stage.Requests.OfType<C2S_SendEndlessTowerHeroLife>().Select(static r => string.Join(' ', r.Teams.Select(static hero => $"{hero.CardID}:{hero.Life}")));

    public void Dispose() => stage.Dispose();

    [Fact]
    public void InTheCrusadeReservesStepInAndTheirWoundsAreToldBeforeTheResult()
    {
        // Five cards for three places: the one with the negative number doesn't enter the field,
        // and the last waits in reserve.
        StartCrusade(-100022, Hero, OtherHero, ThirdHero, 100025);
        Assert.Equal([Hero, OtherHero, ThirdHero], stage.Heroes.Select(static hero => hero.Info.ID));
        var reserve = Global.battleData!.Team[4];
        Kill(stage.Heroes.Single(static hero => hero.Info.ID == OtherHero));
        stage.Until(() => stage.Heroes.Any(static hero => hero.Info.ID == 100025));
        stage.Heroes.Single(static hero => hero.Info.ID == ThirdHero).Info.Life = 7;
        stage.KillAll();
        Assert.True(stage.UntilResult().Win);
        var lives = Wounds.First().Split(' ');
        // Skips the first two entries, the card that stayed out and Hero, whose life the fight
        // itself may have changed.
        Assert.Equal([$"{OtherHero}:0", $"{ThirdHero}:7", $"100025:{reserve.Life}"], lives[2..]);
        // A missing result would have index -1 and fail here as well; that wounds were told is
        // certain from the line that reads them.
        Assert.True(stage.Requests.FindIndex(static r => r is C2S_SendEndlessTowerHeroLife) < stage.Requests.FindIndex(static r => r is C2S_FinishDungeon));
    }

    [Fact]
    public void AReserveStepsInOnce()
    {
        StartCrusade(Hero, OtherHero, ThirdHero, 100025);
        Kill(stage.Heroes.Single(static hero => hero.Info.ID == OtherHero));
        stage.Until(() => stage.Heroes.Any(static hero => hero.Info.ID == 100025));
        // The reserve is used up by the first death, so the second leaves a gap, and three seconds
        // are given for a wrong newcomer to show up.
        Kill(stage.Heroes.Single(static hero => hero.Info.ID == ThirdHero));
        stage.Runtime.Advance(3);
        Assert.Equal([Hero, 100025], stage.Heroes.Select(static hero => hero.Info.ID));
    }

    [Fact]
    public void WhoLeavesTheCrusadeTakesTheWoundsAlong()
    {
        StartCrusade(Hero, OtherHero);
        stage.Heroes[1].Info.Life = 9;
        stage.Run.Errand.GiveUp();
        stage.Settle();
        // Giving up tells the wounds once but sends no result, so the level is neither won nor
        // lost.
        Assert.EndsWith($"{OtherHero}:9", Wounds.Single());
        Assert.Empty(stage.Results);
        stage.UntilOpen("OstrevandCrusadeUI");
    }

    /// <summary>It is added again in the next fight, and would heal a little each time.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WoundsAreToldWithoutTheLifeThatAPassiveSkillAdds(bool isTower)
    {
        if (isTower)
            StartTower();
        else
            StartCrusade(Hero, OtherHero);
        // 200 of the 1200 come from the skill, so 1000 are the hero's own. The share of life is
        // kept: 300 of 1200 is a quarter, and a quarter of 1000 is the 250 expected below. Taking
        // 200 off would give 100 instead.
        var sheet = stage.Heroes[1].Info;
        (sheet.Life, sheet.RealMaxLife, sheet.AddedLife) = (300, 1200, 200);
        stage.Heroes[1].SendHpToEndlessTowerData();
        stage.Run.Errand.GiveUp();
        stage.Settle();
        Assert.EndsWith($"{OtherHero}:250", Wounds.First());
    }

    [Fact]
    public void AWonFloorLeadsToTheNextWithTheSameWounds()
    {
        StartTower();
        // Life set on the sheet reaches the tower's data through the call that follows; the result
        // then reports the 9.
        stage.Heroes[1].Info.Life = 9;
        stage.Heroes[1].SendHpToEndlessTowerData();
        stage.KillAll();
        var result = Result();
        Assert.Equal((true, false, "floor 1", 9), (result.Win, result.IsJump, result.UUID, result.Teams[1].Life));

        // What comes after the end changes nobody.
        stage.Heroes[1].Info.Life = 3;
        stage.Heroes[1].SendHpToEndlessTowerData();
        Tower.onGetEndlessTowerCards(stage.Make([Hero]).Team);
        Assert.Equal(9, Tower.GetCardInfo(OtherHero)!.CurLife);

        // News of the won floor that comes before the answer to the result doesn't open the
        // window. It takes the same news once more after the answer, as the null check between the
        // two shows.
        Tell(1, isWon: true);
        stage.Receive(new S2C_FinishEndlessTowerDungeon { Result = SysError.E_Ok, Win = true, AwardGold = 100 });
        Assert.Null(UIManager.Instance.getUI("EndlessTowerFightWinUI"));
        Tell(1, isWon: true);
        stage.UntilOpen("EndlessTowerFightWinUI");
        Assert.Contains("Congrats! You have passed Stage 1!", stage.Texts);
        // Without this the request for the next floor couldn't be counted by Single. Nobody clicks
        // here: the client asks for the next floor by itself, with the same two heroes.
        stage.Requests.Clear();
        stage.UntilAsked<C2S_StartEndlessTowerDungeon>();
        Assert.Equal([Hero, OtherHero], stage.Requests.OfType<C2S_StartEndlessTowerDungeon>().Single().CardsID);
        SendFloor();
        stage.UntilFight();

        // The second answer to a result that was told twice.
        stage.Receive(new S2C_FinishEndlessTowerDungeon { Result = SysError.E_Ok, Win = true, AwardGold = 100 });
        Assert.Equal("floor 2", Tower.BattleUUID);
    }

    [Fact]
    public void ALostFloorEndsTheRunAndItsTotalIsShownAtTheTower()
    {
        StartTower();
        stage.Run.KillTeams();
        stage.UntilOpen("EndlessTowerFightFaildUI");
        stage.Settle();
        // With nobody left to send, the client leaves the tower of its own accord and sends no
        // floor result.
        Assert.Single(stage.Requests.OfType<C2S_LeaveEndlessTower>());
        Assert.Empty(stage.Requests.OfType<C2S_FinishEndlessTowerDungeon>());
        // The total is held back until the player closes the window of the defeat. It adds both
        // sums of gold: 500 + 50 = 550.
        stage.Receive(new S2C_LeaveEndlessTower { Result = SysError.E_Ok, Gold = 500, RewardList = [new NReward(AttributeType.AT_Gold, 50)] });
        Assert.Null(UIManager.Instance.getUI("EndlessTowerTotalRewardUI"));
        stage.Click("giveUp");
        stage.UntilOpen("EndlessTowerTotalRewardUI");
        Assert.Contains("550", stage.Texts);
    }

    [Fact]
    public void TheHighestFloorEndsTheClimb()
    {
        StartTower();
        stage.KillAll();
        Result();
        stage.Receive(new S2C_FinishEndlessTowerDungeon { Result = SysError.E_Ok, Win = true });
        // 140 is also the MaxStage that Tell sends, so no floor follows: the client leaves the
        // tower where it would otherwise ask for the next.
        Tell(140, isWon: true);
        stage.Until(() => UIManager.Instance.getUI("EndlessTowerUI") is not null && stage.Requests.OfType<C2S_LeaveEndlessTower>().Any());
        Assert.Single(stage.Requests.OfType<C2S_LeaveEndlessTower>());
        Assert.Empty(stage.Requests.OfType<C2S_StartEndlessTowerDungeon>());
    }

    /// <summary>
    /// Gold in the list is added to the answer's own gold, 500 + 50, and coins likewise, 10 + 5.
    /// Where the answer's own sum is zero, the entry in the list isn't shown either. The two lots
    /// of 30003 become one of 1 + 5 = 6.
    /// </summary>
    [Theory]
    [InlineData(500, 0, "AT_Gold 550, 30003 x6, 30004 x1")]
    [InlineData(0, 10, "AT_ChallengeCoin 15, 30003 x6, 30004 x1")]
    [InlineData(0, 0, "30003 x6, 30004 x1")]
    public void TheTotalListsEverythingOnce(int gold, int coins, string total)
    {
        Tower.StartNetwork();
        stage.Receive(new S2C_LeaveEndlessTower
        {
            Result = SysError.E_Ok, Gold = gold, Coin = coins,
            RewardList = [Item(30003, 1), new NReward(AttributeType.AT_Gold, 50), Item(30004, 1), Item(30003, 5), new NReward(AttributeType.AT_ChallengeCoin, 5)],
        });
        Assert.Equal(total, string.Join(", ", Tower.TotalReward.Select(static reward => reward is IReward item ? $"{item.ItemID} x{item.ItemNum}" : $"{reward.Type} {((NReward)reward).Value}")));

        static IReward Item(int id, int count) => new(AttributeType.AT_Item, ClientCore.Item.Type.T_Material, id, count);
    }

    [Theory]
    [InlineData(60, "Your heroes have fallen.")]
    [InlineData(0, "Time ran out")]
    public void OthersGoOnWhereATeamHasFallen(int secondsLeft, string reason)
    {
        LoseWithOthersLeft(secondsLeft);
        Assert.Contains(stage.Texts, text => text.StartsWith(reason, StringComparison.Ordinal));
        // Running out of time costs the team as much as falling: both heroes are told with no
        // life, though in that case the test has killed nobody.
        Assert.Equal($"{Hero}:0 {OtherHero}:0", Wounds.Single());
        Assert.Empty(stage.Requests.OfType<C2S_LeaveEndlessTower>());
        stage.Click("others");
        stage.UntilOpen("DungeonArrayUI");

        stage.Receive(new S2C_EndlessTowerChangeMember { Result = SysError.E_Ok, Cards = stage.Make([ThirdHero]).Team });
        stage.Until(() => stage.Heroes.Any(static hero => hero.Info.ID == ThirdHero));
        Assert.Null(UIManager.Instance.getUI("EndlessTowerFightFaildUI"));
        // The newcomer is on the field before the battle runs again, so the monsters are killed
        // only after the state has changed.
        stage.Until(() => stage.Run.dungeonState == DungeonState.DS_Start);
        stage.KillAll();
        Assert.Equal([ThirdHero], Result().Teams.Select(static hero => hero.CardID));
    }

    /// <summary>There is one climb a day, and whoever wants to be rid of a window presses Escape.</summary>
    [Fact]
    public void EscapeFromALostFloorKeepsTheClimbForOthers()
    {
        LoseWithOthersLeft();
        stage.Runtime.Advance(1);
        var input = stage.Runtime.Single<Input>();
        // The key stays down while a tenth of a second passes, so that the frames in between can
        // see it.
        input.Press(Key.Escape);
        stage.Runtime.Advance(0.1);
        input.Release(Key.Escape);
        stage.UntilOpen("EndlessTowerUI");
        Assert.Empty(stage.Requests.OfType<C2S_LeaveEndlessTower>());
        Assert.Null(UIManager.Instance.getUI("EndlessTowerFightFaildUI"));

        // The floor is over all the same, and other battles begin.
        Assert.Null(stage.Run.CurDungeon);
        StartCrusade(Hero);
    }

    [Fact]
    public void AFloorThatIsLeftLeadsBackToTheTower()
    {
        StartTower();
        stage.Heroes[0].Info.Life = 5;
        stage.Heroes[0].SendHpToEndlessTowerData();
        stage.Run.Errand.GiveUp();
        stage.Until(() => UIManager.Instance.getUI("EndlessTowerUI") is not null && Wounds.Any());
        Assert.StartsWith($"{Hero}:5", Wounds.Single());
        // Leaving one floor isn't leaving the tower: the climb stays open, and the wounds told
        // above go with it.
        Assert.Empty(stage.Requests.OfType<C2S_LeaveEndlessTower>());
        Assert.Null(stage.Run.CurDungeon);
    }

    [Fact]
    public void WhatWasAskedEndsWithTheVisit()
    {
        StartTower();
        stage.KillAll();
        Result();
        // Drops the player's data while the result is still unanswered. The question that
        // ALostAnswerIsAskedFor waits for must then not come, even after 25 seconds.
        GameUpdate.Instance.ClearPlayerData();
        stage.Requests.Clear();
        stage.Runtime.Advance(25);
        Assert.Empty(stage.Requests.OfType<C2S_EndlessTowerReconnect>());
    }

    [Fact]
    public void ALostAnswerIsAskedFor()
    {
        StartTower();
        stage.KillAll();
        Result();
        // Removes the first result, so that the one found after the reconnect is a second telling.
        // It bears the same "floor 1", by which both can be known as one battle.
        stage.Requests.Clear();
        stage.UntilAsked<C2S_EndlessTowerReconnect>();
        stage.Receive(new S2C_EndlessTowerReconnect { Flag = 0 });
        Assert.Equal("floor 1", Result().UUID);

        // Whoever waits in vain needn't stay on an empty floor.
        stage.UntilText("The server does not answer, so the result is still on its way.");
        stage.Click("cancelBtn");
        stage.UntilOpen("EndlessTowerUI");
    }

    [Fact]
    public void ALateAnswerBeginsNoFloor()
    {
        StartTower();
        // This answer is "floor 2", but nobody asked for it while floor 1 is being fought, so the
        // running battle keeps its name.
        SendFloor();
        Assert.Equal("floor 1", Tower.BattleUUID);

        // Whoever waits in vain for the next floor goes home, and stays there.
        stage.KillAll();
        Result();
        stage.Receive(new S2C_FinishEndlessTowerDungeon { Result = SysError.E_Ok, Win = true });
        Tell(1, isWon: true);
        stage.UntilText("The server does not answer, so the next stage is still on its way.");
        stage.Click("cancelBtn");
        stage.UntilOpen("EndlessTowerUI");
        SendFloor();
        Assert.Null(stage.Run.CurDungeon);
    }

    /// <summary>
    /// Ends a floor with ThirdHero still unused, so that the client offers others instead of
    /// leaving the tower. Above zero seconds the team is killed; at zero it lives and the clock
    /// alone decides.
    /// </summary>
    private void LoseWithOthersLeft(int secondsLeft = 60)
    {
        StartTower();
        Tower.onGetEndlessTowerCards([.. Global.battleData!.Team, .. stage.Make([ThirdHero]).Team]);
        if (secondsLeft > 0)
            stage.Run.KillTeams();
        stage.Run.mCurDungeonTime = secondsLeft;
        stage.UntilOpen("EndlessTowerFightFaildUI");
        stage.Settle();
    }

    private C2S_FinishEndlessTowerDungeon Result()
    {
        stage.UntilAsked<C2S_FinishEndlessTowerDungeon>();
        // Takes the latest, as the same result may be told more than once.
        return stage.Requests.OfType<C2S_FinishEndlessTowerDungeon>().Last();
    }

    private void Tell(int floor, bool isWon) => stage.Receive(new S2C_GetEndlessTowerInfo { Info = { IsStart = true, CurrentStage = floor, IsCompleteCurStage = isWon, MaxStage = 140 } });

    private void StartCrusade(params int[] team)
    {
        // The errand begins before the answer is sent, and the wait at the end makes sure that
        // there is a monster to kill when a test goes on.
        new CrusadeErrand().Start(stage.Client, []);
        stage.Send(new S2C_StartOstrevandCrusadeBattle
        {
            Result = Dungeon.StartResult.SR_Ok, DungeonID = Level, TimeLimitation = 60,
            Conditions = [new() { Type = Dungeon.StarConditionType.SCT_NoDeath }], BattleData = stage.Make(team, Group(1, Footman)),
        });
        stage.Until(() => stage.Monsters.Count > 0);
    }

    private void StartTower()
    {
        // The order matters. The network must listen before the first news, and the floor is sent
        // once the client has asked for it. The cards are taken from Global.battleData, which that
        // floor fills, so they come after it. The last news moves the tower from floor 0 to floor
        // 1, not yet won.
        Tower.StartNetwork();
        Tell(0, isWon: false);
        Tower.StartDungeon();
        stage.UntilAsked<C2S_StartEndlessTowerDungeon>();
        stage.Requests.Clear();
        SendFloor();
        Tower.onGetEndlessTowerCards([.. Global.battleData!.Team]);
        Tower.SetTeam(Global.battleData.Team);
        Tell(1, isWon: false);
        stage.Until(() => stage.Monsters.Count > 0);
    }

    private void SendFloor()
    {
        var floor = stage.Make([Hero, OtherHero], Group(1, Footman));
        floor.UUID = $"floor {++battles}";
        stage.Receive(new S2C_StartEndlessTowerDungeon { Result = SysError.E_Ok, DungeonID = Floor, TimeLimitation = 60, BattleData = floor });
    }
}
