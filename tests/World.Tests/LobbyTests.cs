/*
 * Drives the lobby through signed-in clients and checks their answers, the notices they receive
 * and the players' stored state. The constructor signs ann in to a fresh world; tests that need
 * company add ben as a second Visitor, which wraps a client's questions and gathers its notices in
 * lists. The usual path creates a room, places heroes, starts queueing, lets time run with Pass
 * and settles the battle with End or by leaving. Time has to be moved on by command before a test
 * can expect a battle or a neighbour. A few tests skip the battle and book outcomes directly on
 * LobbyVisits.
 */
using ClientCore;
using static ClientCore.SysError;

namespace World.Tests;

/// <summary>How players find each other, or neighbours, for battles that they fight at the same time, and what these bring.</summary>
public sealed class LobbyTests : IDisposable
{
    /// <summary>
    /// These are IDs of games in the lobby's rules, which the tests look up by the same number. An
    /// ID that the rules don't have, such as 999 below, is answered with E_InvalidGame.
    /// </summary>
    private const int Towers = 101;
    private const int Solo = 201;
    private const int DeathMatch = 401;
    private const int Points = 501;

    private readonly WorldRun run = new();
    private readonly Visitor ann;

    public LobbyTests()
    {
        // State and seed are set before ann signs in, so that she begins with the full state,
        // whose heroes the tests place, and chance runs alike in each run.
        run.World.StartState = "full";
        run.World.Commands.Run("seed 1");
        ann = new Visitor(run, "ann");
    }

    public void Dispose() => run.Dispose();

    [Fact]
    public void WhoeverIsAloneIsInABattleWithinTenSecondsAndItIsBookedOnce()
    {
        var attempts = ann.Game(Solo).PvPPoint;
        // With no hero placed the start is refused, but the room that Queue has created stays. Ann
        // must leave it before she can create the next one.
        Assert.Equal(E_NotAllReady, ann.Queue(Solo, 0));
        ann.Leave();
        Assert.Equal(E_Ok, ann.Queue(Solo));
        Pass(10, () => ann.Battles.Count == 1);

        // What isn't over costs nothing yet: it ends with the world.
        Assert.Equal(attempts, ann.Game(Solo).PvPPoint);

        // A game that is started anew is offered the same battle; another one must wait.
        ann.Return();
        Assert.Equal((ann.Battles[0].GameIndex, ann.Battles[0].Hostport), (ann.Room!.GameIndex, ann.Room.Hostport));
        Assert.Equal(E_AlreadyJoinedGame, ann.Create(Solo).Result);

        // Gold and points are set down before the battle ends, because the booking changes both.
        // 190 points and 20 for the victory make 210, which is group 2, and 290 more lead to the
        // next group at 500.
        var gold = ann.Player.State.Player.Gold;
        ann.Player.State.Player.PvPSeasonPoint = 190;
        End(winner: 0);
        run.Until(() => ann.Results.Count == 1);
        var result = ann.Results[0];
        Assert.Equal((true, 210, 20, 2, 290), (result.Win, result.CurSeasonPoint, result.CurSeasonPointChange, result.CurGroup, result.PointToNextGroup));
        Assert.Equal(gold + result.Rewards.OfType<NReward>().First(static reward => reward.Type == AttributeType.AT_Gold).Value, ann.Player.State.Player.Gold);
        Assert.Null(ann.Room);
        // Only now is the attempt gone: one battle, one attempt, although ann queued twice and
        // signed in twice.
        Assert.Equal(attempts - 1, ann.Game(Solo).PvPPoint);
    }

    [Fact]
    public void WhoeverEndsTheWorldDuringABattleHasLostItAndReadsOfItOnceInTheNext()
    {
        // The defeat is booked while the world is disposed: 100 - 20 = 80 points, and one attempt
        // counted for today under the key "lobby 201".
        ann.Player.State.Player.PvPSeasonPoint = 100;
        ann.Queue(Solo);
        Pass(10, () => ann.Battles.Count == 1);
        run.World.Commands.Run("later 3");
        run.World.Dispose();
        Assert.Equal((80, 1), (ann.Player.Seen.Player.PvPSeasonPoint, ann.Player.Today($"lobby {Solo}")));

        using WorldRun next = new();
        // The saved state must be handed over before ann signs in, since the letter is written
        // from what that state remembers of the battle.
        next.World.ResidentOf("ann").Become(ann.Player.Seen);
        Visitor back = new(next, "ann");
        // This is her second sign-in to the new world, after the one in the constructor. A letter
        // that was sent at each sign-in would be there twice, and Assert.Single would fail.
        back.Return();
        Assert.Equal("It counts as lost. That has cost 20 season points.", Assert.Single(back.Player.State.Mails, static mail => mail.Rewards.Count == 0).Body);
    }

    [Fact]
    public void PlayersWhoWaitMeetAndWhoeverLeavesHasLost()
    {
        Visitor ben = new(run, "ben");
        Assert.Equal((E_Ok, E_Ok), (ann.Queue(DeathMatch, 5), ben.Queue(DeathMatch, 5)));
        // Both queue, so three seconds are enough here. The sum counts one notice for each, and
        // each player gets a GameIndex of his own for the shared battle.
        Pass(3, () => ann.Battles.Count + ben.Battles.Count == 2);
        Assert.NotEqual(ann.Battles[0].GameIndex, ben.Battles[0].GameIndex);
        // From 100 points the stake of 40 shows in both directions: 140 for the winner, 60 for the
        // loser.
        foreach (var visitor in (Visitor[])[ann, ben])
            visitor.Player.State.Player.PvPSeasonPoint = 100;

        // Whoever leaves at that moment can't know of the battle yet.
        var gold = ben.Player.State.Player.Gold;
        // Setting the time of the find to now puts ben right at the start of the short span in
        // which leaving is refused. Two seconds later the same question succeeds.
        run.World.Lobby.RoomOf(ben.Player)!.Found = run.World.Clock.Now;
        // The question is asked directly, because Visitor.Leave insists on E_Ok.
        Assert.Equal(E_AlreadyJoinedGame, run.Ask<S2C_FG_LeaveTeam>(ben.Client, ben.Client.fgLeaveTeam).Result);
        run.World.Commands.Run("later 2");
        // Ann is cut off before ben leaves, so her victory is booked while she can't be told. That
        // is what Resume has to make up for further down.
        ann.Client.close();
        run.Until(() => !ann.Player.IsPresent);
        ben.Leave();
        Assert.Equal((60, gold, true), (ben.Player.State.Player.PvPSeasonPoint, ben.Player.State.Player.Gold, ben.Room is null));

        // His game may still wait on the field for the result.
        var defeat = Assert.Single(ben.Results);
        Assert.Equal((false, 60, -40), (defeat.Win, defeat.CurSeasonPoint, defeat.CurSeasonPointChange));

        // The other one has won, and hears of it when the connection is back.
        run.Time.Advance(0.2);
        run.Until(() => ann.Player.State.Player.PvPSeasonPoint == 140);
        ann.Resume();
        run.Until(() => ann.Results.Count == 1);
        // Ben's count is checked again at the end: the close of the battle must not book his
        // defeat or announce it a second time.
        Assert.Equal((140, 60, 1), (ann.Player.State.Player.PvPSeasonPoint, ben.Player.State.Player.PvPSeasonPoint, ben.Results.Count));
        Assert.Equal((1, 0), (ann.Player.Done(Deed.DeathMatchVictories), ben.Player.Done(Deed.DeathMatchVictories)));
    }

    /// <summary>
    /// Side 0 is ann's, so winner 0 is her victory and winner 1 her defeat. A new sign-in brings
    /// the outcome as a letter and leaves Results empty, whereas a resumed session, as in the next
    /// test, gets the notice instead.
    /// </summary>
    [Theory]
    [InlineData(0, "your side has won. What it has brought is with you already.")]
    [InlineData(1, "your side has lost. That has cost 20 season points. What it has brought is with you already.")]
    public void WhoeverStartsAnewAfterTheBattleReadsHowItHasEnded(int winner, string end)
    {
        ann.Player.State.Player.PvPSeasonPoint = 100;
        ann.Queue(Solo);
        Pass(10, () => ann.Battles.Count == 1);
        ann.Client.close();
        run.Until(() => !ann.Player.IsPresent);
        End(winner);
        run.Until(() => run.World.Lobby.RoomOf(ann.Player) is null);
        // Two sign-ins show that the letter is written once: a second one would break
        // Assert.Single.
        ann.Return();
        ann.Return();
        Assert.Null(ann.Room);
        Assert.Empty(ann.Results);
        Assert.EndsWith(end, Assert.Single(ann.Player.State.Mails, static mail => mail.Rewards.Count == 0).Body);
    }

    [Fact]
    public void WhoeverWasCutOffForAMomentHearsOfHisDefeatOnce()
    {
        ann.Player.State.Player.PvPSeasonPoint = 100;
        ann.Queue(Solo);
        Pass(10, () => ann.Battles.Count == 1);
        ann.Client.close();
        run.Until(() => !ann.Player.IsPresent);
        End(winner: 1);
        run.Until(() => run.World.Lobby.RoomOf(ann.Player) is null);
        // Resume keeps the client and its session, so the notice that was missed can still be
        // delivered to the same listeners.
        ann.Resume();
        run.Until(() => ann.Results.Count > 0);
        Assert.Null(ann.Room);
        Assert.Single(ann.Results);
    }

    /// <summary>
    /// The first record belongs to whoever receives the result, whichever side has won. MeetAfter
    /// relies on this order when it takes the opponent from the second record.
    /// </summary>
    [Fact]
    public void EverybodyReadsOfHisOwnSideFirst()
    {
        Visitor ben = new(run, "ben");
        Assert.Equal((E_Ok, E_Ok), (ann.Queue(Solo), ben.Queue(Solo)));
        Pass(3, () => ann.Battles.Count + ben.Battles.Count == 2);
        End(winner: 0);
        run.Until(() => ann.Results.Count + ben.Results.Count == 2);
        Assert.Equal((ann.UUID, ben.UUID), (ann.Results[0].PlayerRecords[0].UUID, ben.Results[0].PlayerRecords[0].UUID));
    }

    [Fact]
    public void ARoomFillsWithPlayersAndNeighboursAndPassesToTheNextWhenItsLeaderGoes()
    {
        Visitor ben = new(run, "ben");
        var room = ann.Create(Towers).TeamIndex;
        ann.Place(0);
        // Ben is in the room but doesn't lead it, so he can neither kick nor start. The leader in
        // turn can't kick herself.
        Assert.Equal((E_Ok, E_NotMaster), (ben.Join(room), ben.Kick(ann.UUID)));
        run.Until(() => ann.Told.Contains($"{ben.UUID} joins"));
        ben.Place(0);
        run.Until(() => ann.Told.Contains($"{ben.UUID} brings {ben.Player.State.Cards[0].ID}"));
        Assert.Equal((E_NotMaster, E_CannotKickSelf), (ben.Start(), ann.Kick(ann.UUID)));

        // Two players are there and the room takes three, so the invitation brings one neighbour.
        ann.Invite(room);
        Pass(30, () => ann.Room!.Fighters.Count == 3);
        ann.Leave();
        // Both notices are awaited before ben starts, because until he leads the start would be
        // refused with E_NotMaster.
        run.Until(() => ben.Told.Contains($"{ann.UUID} leaves") && ben.Told.Contains($"{ben.UUID} leads"));
        Assert.Equal(E_Ok, ben.Start());
        Pass(10, () => ben.Battles.Count == 1);
        // Ann's departure left two fighters, so a neighbour has taken her place by the time the
        // battle is found.
        Assert.Equal(3, ben.Room!.Fighters.Count);
        // Ann has no room any more. The refusal comes from the room, which is in battle already.
        Assert.Equal((0, E_AlreadyJoinedGame), (ann.Battles.Count, ann.Join(room)));
    }

    [Fact]
    public void NeighboursComeWhenTheyAreAskedAndMakeWayForFriends()
    {
        List<string> heard = [];
        Visitor ben = new(run, "ben");
        // The listener must be in place before ann invites. It notes channel, name and message in
        // one line, so the test can check that her call in the world channel reaches her friend
        // ben as a private message.
        ben.Client.OnChat += (_, _, _, _, _, _, channel, _, name, _, message) => heard.Add($"{(ChatTypes.Channel)channel} {name} {message}");
        ann.Player.State.Friendship.Friends.Add(ben.UUID);
        var room = ann.Create(Towers).TeamIndex;
        // Without an invitation the room stays as it is: after 40 seconds ann is still its only
        // fighter.
        Pass(40);
        Assert.Single(ann.Room!.Fighters);

        var invitation = ann.Invite(room);
        run.Until(() => heard.Contains($"C_Private {ann.Player.State.Player.Name} {invitation}"));
        Pass(60, () => ann.Room!.Fighters.Count == 3);
        // The room is full with ann and two neighbours, yet ben gets in. The count stays at three,
        // so one neighbour has given up his place.
        Assert.Equal(E_Ok, ben.Join(room));
        Assert.Equal([ann.UUID, ben.UUID], ann.Room!.Fighters.Select(static fighter => fighter.UUID).Where(uuid => uuid == ann.UUID || uuid == ben.UUID));
        Assert.Equal(3, ann.Room.Fighters.Count);

        // Nobody comes for whoever was sent away.
        Assert.Equal(E_Ok, ann.Kick(ann.Room.Fighters.Find(fighter => fighter.UUID != ann.UUID && fighter.UUID != ben.UUID)!.UUID));
        Pass(40);
        Assert.Equal(2, ann.Room!.Fighters.Count);
    }

    [Fact]
    public void ARoomPassesToAPlayerBeforeItPassesToANeighbour()
    {
        Visitor ben = new(run, "ben");
        var room = ann.Create(Towers).TeamIndex;
        ann.Invite(room);
        Pass(60, () => ann.Room!.Fighters.Count == 3);
        Assert.Equal(E_Ok, ben.Join(room));
        ann.Leave();
        // The wait ends with whoever is named leader, and the check comes afterwards. If the
        // neighbour who is still in the room got the lead, the test would fail at once instead of
        // waiting for ben in vain.
        run.Until(() => ben.Told.Exists(static told => told.EndsWith("leads", StringComparison.Ordinal)));
        Assert.Contains($"{ben.UUID} leads", ben.Told);
    }

    [Fact]
    public void PlayersMeetBeforeNeighboursComeAndNobodyIsDefeatedWhileAway()
    {
        Visitor ben = new(run, "ben");
        // Ben asks for the games but doesn't queue yet. With him around ann has no battle after 12
        // seconds, while alone she gets one within 10, as the first test shows.
        _ = ben.Game(Solo);
        Assert.Equal(E_Ok, ann.Queue(Solo));
        Pass(12);
        Assert.Empty(ann.Battles);
        ann.Client.close();
        run.Until(() => !ann.Player.IsPresent);
        Assert.Equal(E_Ok, ben.Queue(Solo));
        Pass(3);
        // Ann had only been waiting when she was cut off. Ben must not be matched with her, or she
        // would lose a battle she never saw, and her room is gone.
        Assert.Empty(ben.Battles);

        Assert.Null(run.World.Lobby.RoomOf(ann.Player));
        ann.Return();
        Assert.Equal(E_Ok, ann.Queue(Solo));
        Pass(3, () => ann.Battles.Count + ben.Battles.Count == 2);
        // Both rooms name battle 1, the first of this world, so the sum is 2.
        Assert.Equal(2, run.World.Lobby.RoomOf(ann.Player)!.Battle + run.World.Lobby.RoomOf(ben.Player)!.Battle);
    }

    [Fact]
    public void BossesAreHuntedByThreeWhoeverComesAndAllDifficultiesShareTheirAttempts()
    {
        const int easiest = 601;
        const int hardest = 606;
        // Ann brings one hero and nobody else queues or is invited, yet the room is filled to
        // three within three seconds.
        Assert.Equal(E_Ok, ann.Queue(easiest));
        Pass(3, () => ann.Battles.Count == 1);
        Assert.Equal(3, ann.Room!.Fighters.Count);

        Assert.All(run.Ask<S2C_FG_GetTeams>(ann.Client, () => ann.Client.fgGetTeams(hardest, 0, 12)).Teams,
            static room => Assert.All(room.Fighters, static fighter => Assert.InRange(fighter.Level, 60, 100)));

        // The attempts are read at the hardest level while the battle at the easiest is running.
        // Leaving that battle costs one attempt, which is missing at both levels, and the defeat
        // brings no rewards.
        var left = ann.Game(hardest).PvPPoint;
        run.World.Commands.Run("later 3");
        ann.Leave();
        Assert.Equal((left - 1, left - 1), (ann.Game(easiest).PvPPoint, ann.Game(hardest).PvPPoint));
        Assert.Empty(Assert.Single(ann.Results).Rewards);
    }

    [Fact]
    public void PointsBringWhatTheyHavePassed()
    {
        Assert.Equal(E_Ok, ann.Queue(Points));
        Pass(3, () => ann.Battles.Count == 1);
        Assert.Single(ann.Room!.Fighters);
        var rules = run.World.Lobby.Rules!.Games.Find(static game => game.ID == Points)!;
        // The outcome is booked directly, so the points can be chosen: 320 are enough for two
        // rewards on top of those for the victory.
        var rewards = ann.Player.Feature<LobbyVisits>().Book(rules, new BattleOutcome(0, 320, []), isWon: true).Result.Rewards;
        Assert.Equal(rules.Victory.Count + 2, rewards.Count);
    }

    [Fact]
    public void ADefeatPaysLessAndTakesNoMorePointsThanThereAre()
    {
        var rules = run.World.Lobby.Rules!.Games.Find(static game => game.ID == DeathMatch)!;
        ann.Player.State.Player.PvPSeasonPoint = 50;
        // ToList makes the two bookings happen once and in order. Each changes the player, so a
        // query that ran again would book again. The first takes 40 of the 50 points, the second
        // only the 10 that are left.
        var results = Enumerable.Range(0, 2).Select(_ => ann.Player.Feature<LobbyVisits>().Book(rules, new BattleOutcome(1, 0, []), isWon: false).Result).ToList();
        Assert.Equal([(10, -40), (0, -10)], results.Select(static result => (result.CurSeasonPoint, result.CurSeasonPointChange)));
        Assert.Equivalent(rules.Defeat, results[0].Rewards, strict: true);
        Assert.Equal((2, 2, 0), (ann.Player.Done(Deed.LiveBattles), ann.Player.Done(Deed.DeathMatches), ann.Player.Done(Deed.DeathMatchVictories)));
    }

    /// <summary>So players win equally often, whatever their heroes are worth on the battle server.</summary>
    [Fact]
    public void WhoeverWinsMoreThanTwoBattlesOfThreeMeetsStrongerOpponentsAndOthersWeakerOnes()
    {
        var rules = run.World.Lobby.Rules!.Games;
        var visits = ann.Player.Feature<LobbyVisits>();
        var own = Prowess.Of(ann.Player.State.Cards[0]);
        // The two calls share one player, and the second goes on from what the first has left
        // behind. The ranges are distances in prowess from ann's own first hero.
        Assert.InRange(MeetAfter(victoriesADefeat: 3), own + 1, own + 3);
        Assert.InRange(MeetAfter(victoriesADefeat: 1), own - 3, own - 1);

        // Nobody loses one kind of battle for the sake of another.
        Assert.Equal(2, visits.ArrearsIn(rules.Find(static game => game.ID == DeathMatch)!));

        double MeetAfter(int victoriesADefeat)
        {
            // Of each victoriesADefeat + 1 battles the first is lost. With 3 that makes 25 defeats
            // and 75 victories in 100, above two thirds; with 1 it makes 50 and 50, below it.
            for (var fought = 0; fought < 100; fought++)
                visits.Book(rules.Find(static game => game.ID == Solo)!, new BattleOutcome(0, 0, []), isWon: fought % (victoriesADefeat + 1) > 0);
            // Today's counts hold the attempts that are used up. They are emptied so that ann can
            // queue after a hundred bookings.
            ann.Player.State.CountsToday.Clear();
            Assert.Equal(E_Ok, ann.Queue(Solo));
            // Direct bookings send no notice, so Results holds only the battles really fought. The
            // next number therefore serves as the battle's number on the battleground and as the
            // count to wait for: 1 in the first call, 2 in the second.
            var battle = ann.Results.Count + 1;
            Pass(10, () => ann.Battles.Count == battle);
            run.World.Battleground.End(battle, winner: 0);
            run.Until(() => ann.Results.Count == battle);
            return Prowess.Of(run.World.Neighbours.Find(ann.Results[^1].PlayerRecords[1].UUID)!.Heroes[0]);
        }
    }

    [Fact]
    public void NeighboursOpenRoomsAndStartOnceAllAreThere()
    {
        var open = run.Ask<S2C_FG_GetTeams>(ann.Client, () => ann.Client.fgGetTeams(Towers, 0, 12)).Teams;
        Assert.InRange(open.Count, 3, 12);
        Assert.All(open, static room => Assert.All(room.Fighters, static fighter => Assert.True(fighter is { Name: not "", BattlePoint: > 0, Cards.Count: 1 })));
        // Ann joins a room that a neighbour leads and only places her hero. She never calls Start,
        // so the battle shows that the leader has started by himself.
        Assert.Equal(E_Ok, ann.Join(open[0].TeamIndex));
        ann.Place(0);
        Pass(60, () => ann.Battles.Count == 1);
    }

    [Fact]
    public void AttemptsRunOutAreSoldAndComeBackWithTheSeasonsLetter()
    {
        // All attempts that are left are counted as used, which brings the game to zero. The
        // purchase then adds two, and needs VIP level 4.
        ann.Player.CountToday($"lobby {DeathMatch}", ann.Game(DeathMatch).PvPPoint);
        Assert.Equal((E_NoEnoughPvPPoint, E_InvalidGame), (ann.Create(DeathMatch).Result, ann.Create(999).Result));
        ann.Player.State.Player.VipLevel = 3;
        Assert.Equal(E_NoEnoughVipLevel, Buy());
        ann.Player.State.Player.VipLevel = 4;
        Assert.Equal(E_Ok, Buy());
        Assert.Equal(2, ann.Game(DeathMatch).PvPPoint);

        // A hero who is put elsewhere has left his place.
        ann.Create(DeathMatch);
        // The same hero is put on place 0 and then on place 1. He may appear only once among the
        // fighter's cards.
        foreach (var place in new[] { 0, 1 })
            run.Ask<S2C_FG_SetCard>(ann.Client, () => ann.Client.fgSetCard(place, ann.Player.State.Cards[0].Index));
        Assert.Single(ann.Room!.Fighters[0].Cards, hero => hero.CardID == ann.Player.State.Cards[0].ID);
        ann.Leave();

        ann.Player.State.Player.PvPSeasonPoint = 950;
        // 2,700,000 seconds are 31.25 days, longer than any month, so a season's end lies in
        // between. The 950 points earn the rewards of the tier with index 3 and then fall to 0.
        run.World.Commands.Run("later 2700000");
        Assert.Equal((5, 0), (ann.Game(DeathMatch).PvPPoint, ann.Player.State.Player.PvPSeasonPoint));
        Assert.Equivalent(run.World.Lobby.Rules!.Tiers[3].Rewards, Assert.Single(ann.Player.State.Mails, static letter => letter.Head == "The season is over").Rewards, strict: true);
        run.World.Commands.Run("level 27");
        Assert.Equal(E_NoEnoughLevel, ann.Create(DeathMatch).Result);

        SysError Buy() => run.Ask<S2C_BuyRes>(ann.Client, () => ann.Client.buyRes((int)ResShop.Type.T_PvPDeathMatchNum, 1)).Result;
    }

    /// <summary>Lets the world's time pass until something has happened.</summary>
    private void Pass(int seconds, Func<bool> happened)
    {
        // The condition is checked before each second, so time stops as soon as it holds. After
        // each step the world gets five rounds to handle what has become due and to deliver its
        // messages. The final Until covers what is still on its way once the seconds are used up.
        for (var passed = 0; !happened() && passed < seconds; passed++)
        {
            run.World.Commands.Run("later 1");
            for (var i = 0; i < 5; i++)
                run.Once();
        }
        run.Until(happened);
    }

    private void Pass(int seconds)
    {
        // The end is read from the world's clock, and one spare step makes sure that the loop can
        // reach it.
        var end = run.World.Clock.Now.AddSeconds(seconds);
        Pass(seconds + 1, () => run.World.Clock.Now >= end);
    }

    /// <summary>
    /// Ends battle number 1, so it suits only tests whose battle is the first of their world.
    /// </summary>
    private void End(int winner) => run.World.Battleground.End(1, winner);

    private sealed class Visitor
    {
        private readonly WorldRun run;
        private readonly string name;
        /// <summary>
        /// Kept from the login notice, because Resume needs it to go on with the same session.
        /// </summary>
        private string session = "";

        public Visitor(WorldRun run, string name)
        {
            (this.run, this.name) = (run, name);
            Client = run.SignIn(name, Listen);
        }

        /// <summary>
        /// Replaced by Return. Listeners that a test adds by itself stay with the old client, while
        /// those from Listen are attached again.
        /// </summary>
        public Client Client { get; private set; }

        /// <summary>
        /// Looked up anew each time, so it reflects what the world holds at that moment.
        /// </summary>
        public Resident Player => run.World.ResidentOf(name);

        public string UUID => Player.State.Player.UUID;

        public List<S2C_FG_NotifyQueuingFinished> Battles { get; } = [];

        public List<FightGame.GameResult> Results { get; } = [];

        public List<string> Told { get; } = [];

        /// <summary>
        /// Each reading asks the server, so it shows the present room, or null when there is none.
        /// </summary>
        public FightGame.TeamInfo? Room => run.Ask<S2C_FG_GetCurTeam>(Client, Client.fgGetCurTeam).Team;

        public FightGame.GameInfo Game(int id) => run.Ask<S2C_FG_GetGames>(Client, Client.fgGetGames).Games.Find(game => game.GameID == id)!;

        public void Return() => Client = run.SignIn(name, Listen);

        /// <summary>
        /// Unlike Return this keeps the client: it connects again and logs in with the stored
        /// session, so the world can tell a short interruption from a game that was started anew.
        /// </summary>
        public void Resume()
        {
            Client.reconnect();
            run.Until(Client.isOk);
            Client.relogin(session, 1, "");
        }

        public S2C_FG_CreateTeam Create(int game) => run.Ask<S2C_FG_CreateTeam>(Client, () => Client.fgCreateTeam(game, 0));

        public SysError Join(int room) => run.Ask<S2C_FG_JoinTeam>(Client, () => Client.fgJoinTeam(room)).Result;

        public SysError Kick(string uuid) => run.Ask<S2C_FG_KickTeamMember>(Client, () => Client.fgKickTeamMember(uuid)).Result;

        /// <summary>
        /// The text names the player, the game and the room, parted by bars. The game is fixed to
        /// Towers, so only rooms of that game can be invited to.
        /// </summary>
        public string Invite(int room)
        {
            var text = $"1|{Player.State.Player.Index}:{Towers}|{room}";
            Client.chat((int)ChatTypes.Channel.C_World, text);
            return text;
        }

        public void Leave() => Assert.Equal(E_Ok, run.Ask<S2C_FG_LeaveTeam>(Client, Client.fgLeaveTeam).Result);

        public void Place(int place) => Assert.Equal(E_Ok, run.Ask<S2C_FG_SetCard>(Client, () => Client.fgSetCard(place, Player.State.Cards[place].Index)).Result);

        public SysError Start() => run.Ask<S2C_FG_StartQueuing>(Client, Client.fgStartQueuing).Result;

        /// <summary>
        /// Places the first heroes in order, hero i on place i, and returns the answer to the
        /// start. With heroes at 0 the room is created but not ready.
        /// </summary>
        public SysError Queue(int game, int heroes = 1)
        {
            Assert.Equal(E_Ok, Create(game).Result);
            for (var i = 0; i < heroes; i++)
                Place(i);
            return Start();
        }

        /// <summary>
        /// Runs for each new client, while the lists belong to the visitor. Counts therefore go on
        /// across sign-ins, and a notice that came twice would show.
        /// </summary>
        private void Listen(Client client)
        {
            client.OnLoginToConnector += (_, _, id) => session = id;
            client.OnFGNotifyQueuingFinished += (ok, index, host, port) => Battles.Add(new() { Ok = ok, GameIndex = index, Hostname = host, Hostport = port });
            client.OnFGNotifyGameFinished += Results.Add;
            client.OnFGNotifyJoinTeam += fighter => Told.Add($"{fighter.UUID} joins");
            client.OnFGNotifyLeaveTeam += uuid => Told.Add($"{uuid} leaves");
            client.OnFGNotifyTeamMasterChanged += uuid => Told.Add($"{uuid} leads");
            client.OnFGNotifyCardChanged += (uuid, _, hero) => Told.Add($"{uuid} brings {hero.CardID}");
        }
    }
}
