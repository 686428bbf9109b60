/*
 * Opens battles on the world's battle server, lets simulated time pass, and compares what
 * connected clients hear with the outcomes the server reports. Open starts a battle whose result
 * is added to outcomes; Enter connects a client and wraps it in a Seat, whose handlers record what
 * the player is told. Pass moves the clock by tenths of a second, Until lets the clients read
 * their messages, and Hear waits until what was told has arrived. Tests therefore open first, then
 * enter, then alternate between passing time and hearing; battles among residents alone need only
 * Pass.
 */
using System.Net.Sockets;
using System.Numerics;
using ClientCore;

namespace World.Tests;

/// <summary>A battle on the battle server, seen and fought through real clients.</summary>
public sealed class BattlegroundTests : IDisposable
{
    private const int Level = 30;

    private readonly WorldRun run = new();
    /// <summary>
    /// Filled by Enter. Until updates these clients, also the ones a test has closed itself, and
    /// Dispose closes them.
    /// </summary>
    private readonly List<BattleClient> clients = [];
    /// <summary>
    /// One entry for each battle that has ended, in the order of ending and not of opening.
    /// </summary>
    private readonly List<BattleOutcome> outcomes = [];
    /// <summary>
    /// The battle opened last. Hear speaks to this one only, so a test that opens several can't use
    /// it for the earlier ones.
    /// </summary>
    private int battle;

    /// <summary>Farther away than any place of a battle.</summary>
    private int lastWord = 1000;

    public void Dispose()
    {
        clients.ForEach(client => client.close());
        run.Dispose();
    }

    [Fact]
    public void APlayerFightsAResidentToTheEnd()
    {
        var me = Player("me", 100001);
        Open(BattleGame.GameType.GT_Solo, [[me], [Player("she", 100002, isResident: true)]]);
        var seat = Enter(me);
        Pass(0.2);
        Until(() => seat.Seconds > 0);
        Assert.True(seat.HasStarted);
        // Fighters and units are numbered in the order of the sides, so the first player's hero is
        // unit 0. Many tests below address him and his opponents by such numbers.
        Assert.Equal(["me", "she"], seat.Game.FighterInfos.Select(fighter => fighter.UUID));
        Assert.Equal([100001, 100002], seat.Game.ActorInfos.Select(unit => unit.ID));
        Assert.Equal(2, seat.Units.Count);
        Assert.Equal(0, seat.Units.First().Key);

        // He stands there and strikes back.
        PlayOn(seat, () => seat.Client.actorCastSkill(1, 0, 0, 1));
        var outcome = Assert.Single(outcomes);
        // Anything but 0 or 1 would be a battle without a winner, which is reported as -1.
        Assert.InRange(outcome.Winner, 0, 1);
        Until(() => seat.Winner is not null);
        Assert.Equal(outcome.Winner, seat.Winner);
        // With one player on each side, what one has killed is what the other has lost.
        Assert.Equal(outcome.Players[0].Kills, outcome.Players[1].Death);
        Assert.True(seat.Blows > 5);
    }

    [Theory]
    [InlineData(BattleGame.GameType.GT_Solo, 13, 1, 1)]
    [InlineData(BattleGame.GameType.GT_Solo, 8, 1, 1)]
    [InlineData(BattleGame.GameType.GT_Tower, 8, 3, 1)]
    [InlineData(BattleGame.GameType.GT_DeathMatch, 13, 1, 5)]
    [InlineData(BattleGame.GameType.GT_SingleTower, 8, 1, 6)]
    [InlineData(BattleGame.GameType.GT_Siege, 13, 3, 1)]
    [InlineData(BattleGame.GameType.GT_Boss, 13, 3, 1)]
    public void ResidentsPlayEveryGameToItsEnd(BattleGame.GameType type, int map, int players, int heroes)
    {
        // In these two games the players stand together on one side, so only one side is opened,
        // and success is measured in points instead of kills.
        var isTogether = type is BattleGame.GameType.GT_Siege or BattleGame.GameType.GT_Boss;
        // Hero ids are spread by 7 for each hero, 3 for each player and 1 for each side: hero 2 of
        // player 1 on side 1 gets 100001 + 14 + 3 + 1 = 100019.
        Open(type, [.. Enumerable.Range(0, isTogether ? 1 : 2).Select(side => Enumerable.Range(0, players).Select(player => new BattlePlayer(
            $"{side} {player}", "", Level, [.. Enumerable.Range(1, heroes).Select(hero => HeroBook.Make(100001 + hero * 7 + player * 3 + side, Level))], IsResident: true)).ToList())], map);
        // The limit of 1000 simulated seconds lets a battle without an end fail at the check below
        // instead of running on.
        for (var seconds = 0; outcomes.Count == 0 && seconds < 1000; seconds++)
            Pass(1);
        var outcome = Assert.Single(outcomes);
        Assert.InRange(outcome.Winner, 0, 1);
        Assert.True(isTogether ? outcome.Points > 0 : outcome.Players.Any(player => player.Kills > 0));
    }

    [Theory]
    [InlineData(BattleGame.GameType.GT_Solo, 13, 1, 1)]
    [InlineData(BattleGame.GameType.GT_Solo, 8, 1, 1)]
    [InlineData(BattleGame.GameType.GT_DeathMatch, 13, 1, 5)]
    [InlineData(BattleGame.GameType.GT_Tower, 8, 3, 1)]
    [InlineData(BattleGame.GameType.GT_SingleTower, 8, 1, 6)]
    public void NeitherSideHasTheBetterPlace(BattleGame.GameType type, int map, int players, int heroes)
    {
        const int battles = 80;
        for (var battle = 0; battle < battles; battle++)
        {
            // The side isn't part of the hero's id, so both sides get the same heroes and only
            // their place differs. The remainder keeps ids within 100020 to 100089: battle 65,
            // hero 1, player 0 gives 74 % 70 = 4 and so 100024.
            Open(type, [.. Enumerable.Range(0, 2).Select(side => Enumerable.Range(0, players).Select(player => new BattlePlayer(
                $"{side} {player}", "", Level, [.. Enumerable.Range(0, heroes).Select(hero => HeroBook.Make(100020 + (battle + (hero + player) * 9) % 70, Level))], IsResident: true)).ToList())], map);
        }
        // The battles run side by side in one world, so each pass moves all that are still going
        // on.
        while (outcomes.Count < battles)
            Pass(1);
        // Of 80 battles, the first side may win 27 to 53.
        Assert.InRange(outcomes.Count(static outcome => outcome.Winner == 0), battles * 0.33, battles * 0.67);
    }

    /// <summary>They run at each other, strike in the same moment, and the first blow fells.</summary>
    [Fact]
    public void OfTwoWhoStrikeAtOnceNoSideAlwaysWins()
    {
        const int battles = 100;
        for (var battle = 0; battle < battles; battle++)
            Open(BattleGame.GameType.GT_Solo, [[Swift("she")], [Swift("he")]]);
        while (outcomes.Count < battles)
            Pass(1);
        Assert.InRange(outcomes.Count(static outcome => outcome.Winner == 0), battles * 0.35, battles * 0.65);

        static BattlePlayer Swift(string name)
        {
            var player = Player(name, 100001, isResident: true);
            // One point of life lets the first blow decide, and the same Reaction on both sides
            // keeps a difference in temper from deciding instead.
            player.Team[0].Life = 1;
            return player with { Temper = new Temper { Reaction = 0 } };
        }
    }

    [Theory]
    [InlineData(25, BattleGame.GameType.GT_Solo, 13, 1, 1)]
    [InlineData(40, BattleGame.GameType.GT_Solo, 13, 1, 1)]
    [InlineData(40, BattleGame.GameType.GT_DeathMatch, 13, 1, 5)]
    [InlineData(25, BattleGame.GameType.GT_Tower, 8, 3, 1)]
    [InlineData(40, BattleGame.GameType.GT_Tower, 8, 3, 1)]
    [InlineData(25, BattleGame.GameType.GT_SingleTower, 8, 1, 6)]
    [InlineData(40, BattleGame.GameType.GT_SingleTower, 8, 1, 6)]
    public void NeighboursOfTheSameProwessWinAboutHalf(int level, BattleGame.GameType type, int map, int players, int heroes)
    {
        const int battles = 200;
        const int choice = 8;
        // The fixed seed makes the shuffles repeat from one run of the test to the next.
        Random random = new(5);
        var fighters = run.World.Content.Fighters;
        for (var battle = 0; battle < battles; battle++)
        {
            List<Card> team = [.. Enumerable.Range(0, heroes).Select(hero => HeroBook.Make(fighters[(battle * 7 + hero * 9) % fighters.Count].ID, level))];
            var strength = team.Average(Prowess.Of);
            // Picks the eight neighbours whose leading heroes come closest to the team in average
            // prowess. Whoever has fewer heroes than the game needs is left out first, since Take
            // would silently give a smaller team.
            var near = run.World.Neighbours.All.Where(who => who.Heroes.Count >= heroes)
                .OrderBy(who => Math.Abs(who.Heroes.Take(heroes).Average(Prowess.Of) - strength)).Take(choice).ToArray();
            // Without the shuffle the closest neighbour would be the foe in each battle and the
            // second closest the fellow, which would favour one side.
            random.Shuffle(near);
            // A queue hands out each neighbour once. With three players a side, the foes get the
            // entries 0, 2 and 4 and the own side gets 1 and 3, so five of the eight take part.
            Queue<BattlePlayer> others = new(near.Select(who => new BattlePlayer(who.UUID, "", who.Level, [.. who.Heroes.Take(heroes)], IsResident: true)));
            // Who falls back less wins more often: both are led alike.
            List<BattlePlayer> own = [new("me", "", level, team, IsResident: true) { Temper = near[0].Temper }], foes = [others.Dequeue()];
            while (foes.Count < players)
            {
                own.Add(others.Dequeue());
                foes.Add(others.Dequeue());
            }

            Open(type, [own, foes], map);
        }
        if (type == BattleGame.GameType.GT_SingleTower)
        {
            // Whoever has lost the first clash there can still win.
            Pass(90);
            // At most 50 of the 200 battles may be over after these 90 seconds.
            Assert.InRange(outcomes.Count, 0, battles / 4);
        }
        while (outcomes.Count < battles)
            Pass(1);
        // Of 200 battles the own side has to win about a third to two thirds, roughly 66 to 134.
        Assert.InRange(outcomes.Count(static outcome => outcome.Winner == 0), battles * 0.33, battles * 0.67);
    }

    /// <summary>One alone reaches some goals of a points battle and three together most of them, also with good equipment.</summary>
    [Theory]
    [InlineData(30, 1, 250, 750)]
    [InlineData(60, 1, 400, 800)]
    [InlineData(30, 3, 850, 1150)]
    public void MonstersKeepUpWithWhoeverHuntsThem(int level, int players, int least, int most)
    {
        const int battles = 20;
        // Sorted by how near their level is. The extra entries let a window of players slide along
        // the list: with three players, battle 19 takes the entries 19 to 21 of 23.
        var near = run.World.Neighbours.All.OrderBy(who => Math.Abs(who.Level - level)).Take(battles + players).ToArray();
        for (var battle = 0; battle < battles; battle++)
            Open(BattleGame.GameType.GT_Siege, [[.. near.Skip(battle).Take(players).Select(static who => new BattlePlayer(who.UUID, "", who.Level, [who.Heroes[0]], IsResident: true))]]);
        while (outcomes.Count < battles)
            Pass(1);
        // Only the mean of the 20 battles has to lie in the range; a single hunt may fall outside
        // it.
        Assert.InRange(outcomes.Average(static outcome => outcome.Points), least, most);
    }

    [Fact]
    public void WhoeverReturnsAmongMonstersCanActBeforeTheyHurtHim()
    {
        var me = Player("me", 100001);
        Open(BattleGame.GameType.GT_Siege, [[me]]);
        var seat = Enter(me);
        var (hits, shelter) = (0, 0f);
        // Unit 0 is the player's own hero, so blows against monsters aren't counted.
        seat.Client.OnActorDamage += (index, _, _, _, _, _, _) => hits += index == 0 ? 1 : 0;
        seat.Client.OnActorAddState += (index, _, _, seconds, _, _) => shelter = index == 0 ? seconds : shelter;
        // The player does nothing until he has been hit and his unit has been taken away; the next
        // loop waits until it is created again.
        PlayOn(seat, static () => { }, () => hits > 0 && !seat.Units.ContainsKey(0));
        // Hits from before his fall must not count against the second after his return.
        hits = 0;
        PlayOn(seat, static () => { }, () => seat.Units.ContainsKey(0));
        PassASecond(seat);
        // In the first second back he has taken no hit, and the state last told for him lasts 3
        // seconds.
        Assert.Equal((0, 3), (hits, shelter));
        // The shelter must also end: he is hit again, and the battle is still going on.
        PlayOn(seat, static () => { }, () => hits > 0);
        Assert.Empty(outcomes);
    }

    [Fact]
    public void FriendsStandAroundAnEnemyAndNotInEachOther()
    {
        // Only player 0 belongs to a client, and this client gives no orders. The server leads the
        // other three, so the units 1 to 3 are the ones measured.
        List<BattlePlayer> players = [.. Enumerable.Range(0, 4).Select(player => Player($"{player}", 100021, isResident: player > 0))];
        Open(BattleGame.GameType.GT_Boss, [players]);
        var seat = Enter(players[0]);
        while (seat.Seconds < 14 && outcomes.Count == 0)
            PassASecond(seat);
        var (first, second, third) = (seat.Stands[1], seat.Stands[2], seat.Stands[3]);
        // Less than 1 would mean that they stand in each other, more than 8 that they haven't
        // gathered.
        Assert.All([Vector2.Distance(first, second), Vector2.Distance(first, third), Vector2.Distance(second, third)], static gap => Assert.InRange(gap, 1, 8));
    }

    [Fact]
    public void SeveralBossesAreSeenBesideEachOther()
    {
        List<BattlePlayer> players = [.. Enumerable.Range(0, 3).Select(player => Player($"{player}", 100021, isResident: player > 0))];
        // With this much life the players hold out while the bosses are watched.
        players.ForEach(static player => player.Team[0].Life = 1_000_000);
        Open(BattleGame.GameType.GT_Boss, [players], game: 606);
        var seat = Enter(players[0]);
        List<float> gaps = [];
        while (seat.Seconds < 45 && outcomes.Count == 0)
        {
            PassASecond(seat);
            // Three players take the units 0 to 2, so the bosses are 3 to 5.
            var (first, second, third) = (seat.Stands[3], seat.Stands[4], seat.Stands[5]);
            gaps.AddRange([Vector2.Distance(first, second), Vector2.Distance(first, third), Vector2.Distance(second, third)]);
        }

        Assert.DoesNotContain(gaps, static gap => gap < 0.8f);
    }

    /// <summary>All of them wait in the middle while nobody is left to fight, and clients lead them there.</summary>
    [Fact]
    public void ABossWhoHasNoRoomInTheMiddleIsSentNoFarther()
    {
        List<BattlePlayer> players = [.. Enumerable.Range(0, 3).Select(player => Player($"{player}", 100021, isResident: player > 0))];
        // With one point of life the players fall at the first blow, which leaves the bosses
        // without anyone to fight.
        players.ForEach(static player => player.Team[0].Life = 1);
        Open(BattleGame.GameType.GT_Boss, [players], game: 606);
        var seat = Enter(players[0]);
        // Holds for each unit the goal it was last sent to, or the place where it was last told to
        // stop.
        Dictionary<int, Vector2> told = [];
        var sent = 0;
        seat.Client.OnActorMoveTo += (index, x, _, z, _) =>
        {
            told[index] = new(x, z);
            // Counts the orders that lead somebody exactly to the middle, (0, 0).
            sent += told[index] == Vector2.Zero ? 1 : 0;
        };
        seat.Client.OnActorStopMove += (index, x, _, z) => told[index] = new(x, z);
        List<float> gaps = [];
        while (seat.Seconds < 40 && outcomes.Count == 0)
        {
            // Both are copied before the second passes, because the handlers change them while it
            // does.
            var (goals, stands) = (told.ToArray(), seat.Stands.ToDictionary());
            PassASecond(seat);
            // A boss counts as having come to rest if his goal is still the same and he has moved
            // less than 0.3 in that second. Only then is his distance to the goal recorded;
            // somebody still walking would give a large gap that means nothing.
            gaps.AddRange(goals.Where(goal => goal.Key >= players.Count && goal.Value == told[goal.Key] && Vector2.Distance(stands[goal.Key], seat.Stands[goal.Key]) < 0.3f)
                .Select(goal => Vector2.Distance(goal.Value, seat.Stands[goal.Key])));
        }

        // Without any gap the next check would pass although no boss had come to rest.
        Assert.NotEmpty(gaps);
        Assert.DoesNotContain(gaps, static gap => gap > 0.5f);
        // Somebody has to be sent to the middle for the test to show anything, and more than 15
        // such orders would mean that they are sent there over and over.
        Assert.InRange(sent, 1, 15);
    }

    /// <summary>Who is too tough for anything else stands on the marked ground, and does something about it or not.</summary>
    [Theory]
    [InlineData("stay", false)]
    [InlineData("leave", true)]
    [InlineData("stun", true)]
    public void AHeavyBlowFellsOnlyWhoStaysAndLetsTheBossStrike(string answer, bool isSpared)
    {
        var me = Player("me", 100003);
        (me.Team[0].Life, me.Team[0].Attack) = (10_000_000, 1);
        Open(BattleGame.GameType.GT_Boss, [[me]]);
        var seat = Enter(me);
        // Tenths of a second stop the loop soon after the mark is told. Whole seconds could use up
        // much of the time that is left for an answer.
        while (seat.Marks.Count == 0 && outcomes.Count == 0)
        {
            Pass(0.1);
            Hear(seat);
        }

        var (place, radius) = seat.Marks[0];
        // The mark has to lie under the hero, otherwise being spared would say nothing about his
        // answer.
        Assert.InRange(Vector2.Distance(seat.Stands[0], place), 0, radius);
        if (answer == "leave")
        {
            // The goal is two units outside the western edge of the marked circle. Time passes
            // only after the order has come back as a way, so that the walk has begun before the
            // blow is awaited.
            seat.Client.actorMoveTo(place.X - radius - 2, 0, place.Y);
            Until(() => seat.Ways.ContainsKey(0));
        }
        else if (answer == "stun")
        {
            seat.Client.actorCastSkill(2, 0, 0, 1);
            // A rest told for slot 2 is the sign that the server has carried out the skill.
            Until(() => seat.Rests.ContainsKey(2));
        }

        Pass(1.8);
        Hear(seat);
        // The blow is due between 1.8 and 2.2 seconds after the mark was heard. Before that only
        // the stunned boss has ended his mark, which adds a second entry.
        Assert.Equal(answer == "stun" ? 2 : 1, seat.Marks.Count);
        Pass(0.4);
        Hear(seat);
        // By now the end of the mark has been told for each answer: entry 1 has the radius 0.
        Assert.Equal((isSpared, 0), (seat.Units.ContainsKey(0), seat.Marks[1].Radius));
    }

    /// <summary>Two players stand where they have begun, far from each other.</summary>
    [Fact]
    public void APlayersSkillGoesStraightAheadWhereItFindsNobody()
    {
        var players = OpenDuel();
        var (me, _) = (Enter(players[0]), Enter(players[1]));
        // Asks up to ten times, a second apart, and stops as soon as a rest for slot 2 shows that
        // the skill was cast.
        for (var second = 0; second < 10 && !me.Rests.ContainsKey(2); second++)
        {
            me.Client.actorCastSkill(2, 0, 0, 1);
            PassASecond(me);
        }
        Assert.Contains(2, me.Rests.Keys);
    }

    /// <summary>Whoever holds the attack asks for it again and again.</summary>
    [Fact]
    public void AHeldAttackPutsOffNoSkillAndTakesTheTurnOfNone()
    {
        var me = Player("me", 100001);
        Open(BattleGame.GameType.GT_Solo, [[me], [Player("she", 100002, isResident: true)]]);
        var seat = Enter(me);
        // Waits for more than five blows, so that the fight is fully under way before the order of
        // requests is tried.
        PlayOn(seat, () => Cast(Match.AttackSlot), () => seat.Blows > 5);
        // The four requests go out with no time between them: attack, 2, 3, attack. The first
        // attack must not hold the skills back, and the last must not push out one that is
        // waiting.
        foreach (var slot in (ReadOnlySpan<int>)[Match.AttackSlot, 2, 3, Match.AttackSlot])
            Cast(slot);
        PassASecond(seat);
        PassASecond(seat);
        // Exactly these two slots have a rest, so both skills were cast, and the attack itself
        // reports none.
        Assert.Equal([2, 3], seat.Rests.Keys.Order());

        void Cast(int slot) => seat.Client.actorCastSkill(slot, 0, 0, 1);
    }

    [Fact]
    public void ASkillKeepsItsPlaceBehindAnEmptyOne()
    {
        var hollok = Player("he", 200033);
        Open(BattleGame.GameType.GT_Solo, [[hollok], [Player("she", 100002, isResident: true)]]);
        // Index 2 has to mean the same skill on both ends. If empty places were left out of the
        // message, later skills would move up and the player's slot would cast another one.
        Assert.Equal(hollok.Team[0].Skills[2], Enter(hollok).Game.ActorInfos[0].Skills[2].ID);
    }

    /// <summary>
    /// Strikes is keyed by family, and the id looked up is the family's first skill: family 1234
    /// gives 123401. A family without such a skill yields null and fails.
    /// </summary>
    [Fact]
    public void WhatSkillsDoIsSaidOfSkillsThatExist() => Assert.All(run.World.Content.Get<SkillBook>("skills").Strikes.Keys,
        static family => Assert.NotNull(HeroBook.SkillOf(family * 100 + 1)));

    [Fact]
    public void TwoPlayersSeeTheSameBattleAndOneComesBackAfterALostConnection()
    {
        var players = OpenDuel();
        var (me, she) = (Enter(players[0]), Enter(players[1]));
        Pass(5.3);
        Until(() => me.Seconds > 5 && she.Seconds > 5);
        Assert.Equal(me.Units, she.Units);

        // Each moves his own hero, as far as the field goes.
        me.Client.actorMoveTo(100, 0, -7);
        // Both clients have to hear of the way, also the one who didn't ask for it.
        Until(() => she.Ways.ContainsKey(0) && me.Ways.ContainsKey(0));
        // The wish for x = 100 lies far outside, so the server shortens it: the goal ends up 10 to
        // 14.6 from the middle, and both players are told the same one.
        Assert.InRange(she.Ways[0].Length(), 10, 14.6);
        Assert.Equal(me.Ways, she.Ways);
        var steps = she.Places.Count;
        Pass(2.1);
        // Two new places are needed, so that both ends of the measured step come from this walk
        // and not from the time before it.
        Until(() => she.Places.Count >= steps + 2);
        // Places are told once a second, so the distance between two of them equals the speed.
        Assert.Equal(she.Game.ActorInfos[0].MoveSpeed, Vector2.Distance(she.Places[^1], she.Places[^2]), 0.01f);

        // Whoever comes back finds the hero where he was, and as tired.
        she.Client.actorCastSkill(5, 0, 0, 1);
        Until(() => she.Rests.ContainsKey(5));
        she.Client.close();
        Pass(2);
        var again = Enter(players[1]);
        Until(() => again.Units.Count == 2 && again.Rests.ContainsKey(5));
        // Rests are told in milliseconds. After two seconds away, at least 900 of them must be
        // gone, so the rest is neither forgotten nor started anew.
        Assert.InRange(again.Rests[5], 1, she.Rests[5] - 900);
        Assert.True(again.HasStarted);
        // Units keeps the place where a unit was created for that client. For me this is the start
        // of the battle, for the one who returned it is where the hero had walked by then.
        Assert.True(Vector2.Distance(again.Units[0], me.Units[0]) > 1);

        // Also while the line before is still open, whose end takes nothing from the new one.
        again = Enter(players[1]);
        Pass(0.2);

        // One who gives up stays away, and the other one has won at once.
        again.Client.exitGame("she", 0);
        Until(() => me.Gone == "she");
        // Giving up is final: the right name and key no longer let her in, unlike after a lost
        // connection.
        Assert.True(Enter(players[1]).IsRefused);
        Pass(0.1);
        Until(() => me.Winner == 0);
        Assert.Equal(0, Assert.Single(outcomes).Winner);
    }

    [Fact]
    public void WhoeverGivesUpIsPlayedForWhileAFellowIsThere()
    {
        BattlePlayer[] players = [Player("me", 100001), Player("it", 100003, isResident: true), Player("she", 100002), Player("he", 100004)];
        // Here each side has two players: the first has a client and a resident, the second has
        // two clients.
        Open(BattleGame.GameType.GT_Solo, [players[..2], players[2..]]);
        var (she, he) = (Enter(players[2]), Enter(players[3]));
        Enter(players[0]);
        Pass(6);
        she.Client.exitGame("she", 0);
        Until(() => he.Gone == "she");
        Pass(1);
        // She has left, but he is still there, so her side hasn't lost yet.
        Assert.Empty(outcomes);
        he.Client.exitGame("he", 0);
        // Time passes inside the wait, because the message has to cross the network first and the
        // server then needs further steps to end the battle.
        Until(() =>
        {
            Pass(0.1);
            return outcomes.Count > 0;
        });
        Assert.Equal(0, outcomes[0].Winner);
    }

    [Fact]
    public void AHeroFightsOnWhileHisPlayerIsAway()
    {
        var players = OpenDuel();
        var (me, she) = (Enter(players[0]), Enter(players[1]));
        Pass(5.3);
        she.Client.close();
        Until(() =>
        {
            Pass(0.1);
            // Nobody gives orders in this battle any more, so a way for unit 1, her hero, or any
            // blow shows that the server leads him.
            return me.Ways.ContainsKey(1) || me.Blows > 0;
        });
    }

    [Fact]
    public void WhatHelpsFriendsHelpsNoEnemy()
    {
        // Her skills strengthen and harden all friends nearby.
        var me = Player("me", 100007);
        Open(BattleGame.GameType.GT_Solo, [[me, Resident("friend")], [Resident("she"), Resident("he")]]);
        var seat = Enter(me);
        SortedSet<int> helped = [];
        seat.Client.OnActorAddState += (index, _, _, _, isUp, caster) =>
        {
            // Only good states cast by unit 0 are collected, so what the residents do to each
            // other doesn't matter.
            if (isUp && caster == 0)
                helped.Add(index);
        };
        PlayOn(seat, () =>
        {
            seat.Client.actorCastSkill(2, 0, 0, 1);
            seat.Client.actorCastSkill(10, 0, 0, 1);
        });
        // Units 0 and 1 are her own side, 2 and 3 the enemies. Both friends must be there, and no
        // enemy.
        Assert.Equal([0, 1], helped);

        // They stun nobody, which would keep her from casting.
        static BattlePlayer Resident(string name) => Player(name, 100035, isResident: true);
    }

    [Fact]
    public void WhatAFriendGivesByHimselfIsToldAnewBeforeItEnds()
    {
        var me = Player("me", 100047);
        Open(BattleGame.GameType.GT_Solo, [[me, Player("friend", 100081, isResident: true)], [Idle("she")]]);
        var seat = Enter(me);
        List<int> times = [];
        seat.Client.OnActorAddState += (index, slot, _, seconds, _, caster) =>
        {
            // Checks every state that is told, not only those counted below: the span of 6 seconds
            // is what the last check rests on.
            Assert.Equal(6, seconds, 0.01f);
            // Keeps only what unit 1, the friend, gives to unit 0 from slot 4.
            if ((index, slot, caster) == (0, 4, 1))
                times.Add(seat.Seconds);
        };
        PlayOn(seat, static () => { }, () => seat.Seconds > 17);
        Assert.InRange(times.Count, 3, 8);
        // A state lasts 6 seconds, so tellings at most 6 seconds apart leave no time without it.
        Assert.All(times.Zip(times.Skip(1)), static pair => Assert.InRange(pair.Second - pair.First, 0, 6));
    }

    /// <summary>
    /// With fractions, now + 10 - now can end up a hair beside 10. SecondsOf still has to give 10
    /// at each of the 1000 steps, and not 11 or 9.
    /// </summary>
    [Fact]
    public void NobodyReadsMoreSecondsThanThereAre() =>
        Assert.All(Enumerable.Range(0, 1000).Select(static step => step * Match.StepTime), static now => Assert.Equal(10, Match.SecondsOf(now + 10 - now)));

    [Fact]
    public void WhenTimeIsUpWhoeverHasLessLeftHasLost()
    {
        Open(BattleGame.GameType.GT_DeathMatch, [[Tough("strong", 2000)], [Tough("weak", 500)]]);
        for (var seconds = 0; outcomes.Count == 0 && seconds < 200; seconds++)
            Pass(1);
        Assert.Equal(0, Assert.Single(outcomes).Winner);

        // Both have so much life that neither falls before the time is up. They differ only in
        // attack, 2000 against 500, so the second has lost more by then.
        static BattlePlayer Tough(string name, int attack)
        {
            var hero = HeroBook.Make(100001, Level);
            (hero.Life, hero.CurLife, hero.Attack) = (10_000_000, 10_000_000, attack);
            return new BattlePlayer(name, "", Level, [hero], IsResident: true);
        }
    }

    /// <summary>A round needs somebody who has lost it, so there the lot decides; a duel doesn't.</summary>
    [Fact]
    public void WhenTimeIsUpAndNobodyIsHurtNoSideHasTheBetterPlace()
    {
        const int rounds = 20;
        for (var battle = 0; battle < rounds; battle++)
            Open(BattleGame.GameType.GT_DeathMatch, [[Idle("she")], [Idle("he")]]);
        Open(BattleGame.GameType.GT_Solo, [[Idle("she")], [Idle("he")]]);
        // Waits for 21 outcomes, the 20 rounds and the duel.
        while (outcomes.Count <= rounds)
            Pass(1);
        // Reads the first 20 outcomes as the rounds and the last as the duel, which holds only
        // while the duel ends after them. With an even lot, the chance that all 20 fall to one
        // side is about 1 in 524,288.
        Assert.Equal([0, 1], outcomes[..rounds].Select(static outcome => outcome.Winner).Distinct().Order());
        Assert.Equal(-1, outcomes[rounds].Winner);
    }

    /// <summary>Nobody attacks an opponent whom he doesn't see.</summary>
    [Fact]
    public void InADeathMatchTheLastHeroesBeginAsCloseAsTheFirst()
    {
        // Heroes are counted from 0, so 4 is the fifth and last of each team.
        const int last = 4;
        BattlePlayer[] players = [.. new[] { "me", "she" }.Select(static name => new BattlePlayer(
            name, name, Level, [.. Enumerable.Range(100001, last + 1).Select(static hero => HeroBook.Make(hero, Level))], IsResident: name == "she"))];
        Open(BattleGame.GameType.GT_DeathMatch, [[players[0]], [players[1]]]);
        var seat = Enter(players[0]);
        PlayOn(seat, () => seat.Client.changeActor(last), () => seat.Units.Count == 2);
        // The first player's heroes are numbered before the other's, so his last hero is unit 4;
        // the remaining unit is the opponent.
        Assert.Equal(9, Vector2.Distance(seat.Units[last], seat.Units.First(static unit => unit.Key != last).Value), 0.1);
    }

    [Fact]
    public void WhoeverHasWonADuelHearsThatHeCanHealHimselfAgainAndThatNothingLastsOnHim()
    {
        // Her heroes fall at the first blow while his hold out. As she has two, winning the first
        // duel doesn't end the battle.
        var (me, she) = (Team("me", 1_000_000), Team("she", 1));
        Open(BattleGame.GameType.GT_DeathMatch, [[me], [she]]);
        var seat = Enter(me);
        HashSet<int> states = [];
        var lasting = 0;
        // Add answers true only for a kind that isn't in the set, so lasting grows with each newly
        // begun state and not with a repeated one.
        seat.Client.OnActorAddState += (_, _, kind, _, _, _) => lasting += states.Add(kind) ? 1 : 0;
        seat.Client.OnActorRemoveState += (_, kind) => states.Remove(kind);
        PlayOn(seat, () =>
        {
            seat.Client.changeActor(0);
            seat.Client.changeActor(1);
            // Once a rest for the heal has been told, the slot has an entry and healing isn't
            // asked for again. The loop ends when that entry falls to 0; the default of 1 keeps it
            // going while there is none.
            if (!seat.Rests.ContainsKey(Match.HealSlot))
                seat.Client.actorCastSkill(Match.HealSlot, 0, 0, 1);
            seat.Client.actorCastSkill(seat.Rests.ContainsKey(2) ? Match.AttackSlot : 2, 0, 0, 1);
        }, () => seat.Rests.GetValueOrDefault(Match.HealSlot, 1) == 0);
        Assert.Empty(outcomes);
        // States must have been there and all have ended. Without this check, a duel that brought
        // none would pass as well.
        Assert.NotEqual(0, lasting);
        Assert.Empty(states);

        static BattlePlayer Team(string name, int life)
        {
            List<Card> heroes = [HeroBook.Make(100001, Level), HeroBook.Make(100003, Level)];
            heroes.ForEach(hero => hero.Life = life);
            return new BattlePlayer(name, name, Level, heroes, IsResident: name == "she");
        }
    }

    /// <summary>Clients let whoever stops elsewhere run there.</summary>
    [Fact]
    public void WhoeverIsThrownWhileHeRunsStopsWhereHeWas()
    {
        var (me, she) = (Player("me", 100001), Player("she", 100002, isResident: true));
        (she.Team[0].MoveSpeed, she.Team[0].AttackRange) = (1, 0);
        // She can only walk, and slowly, so she is still on her way when his skill throws her.
        she.Team[0].Skills.Clear();
        Open(BattleGame.GameType.GT_Solo, [[me], [she]]);
        var seat = Enter(me);
        Vector2 stop = default;
        Vector2? thrown = null;
        seat.Client.OnActorStopMove += (_, x, _, z) => stop = new(x, z);
        // These arguments hold the place where the throw begins; the last three, read in the next
        // test, hold where it ends.
        seat.Client.OnHitBackProcess += (_, _, _, _, _, x, _, z, _, _, _) => thrown = new(x, z);
        PlayOn(seat, () => seat.Client.actorCastSkill(2, 0, 0, 1), () => thrown is not null);
        // The last stop told has to be exactly the start of the throw, otherwise her client would
        // let her run to another place first.
        Assert.Equal(thrown, stop);
    }

    /// <summary>As he comes back, it has just set out.</summary>
    [Fact]
    public void WhoeverComesBackSeesHisHeroWhereASkillCarriesHim()
    {
        var me = Player("me", 100001);
        Open(BattleGame.GameType.GT_Solo, [[me], [Idle("she")]]);
        var seat = Enter(me);
        Vector2? end = null;
        seat.Client.OnHitBackProcess += (_, _, _, _, _, _, _, _, x, _, z) => end = new(x, z);
        // Tenths of a second catch the skill just after it has set out. Later the hero would have
        // arrived, and entering again would show nothing about the way there.
        while (end is null)
        {
            seat.Client.actorCastSkill(3, 0, 0, 1);
            Pass(0.1);
            Hear(seat);
        }
        // The second seat learns of the hero when he is created for it, so Units holds the place
        // told at his return; it has to be near the end of the leap.
        Assert.InRange(Vector2.Distance(Enter(me).Units[0], end.Value), 0, 1);
    }

    /// <summary>In hundredths of the usual pace.</summary>
    [Fact]
    public void PlayersHearHowFastSomebodyAttacks()
    {
        var me = Player("me", 100001);
        me.Team[0].AttackSpeed = 1.5f;
        Open(BattleGame.GameType.GT_Solo, [[me], [Idle("she")]]);
        var seat = Enter(me);
        var pace = 0;
        // Only a cast from the attack slot sets the pace; others leave the last value alone.
        seat.Client.OnActorCastSkill += (_, _, _, slot, told, _, _, _, _, _, _, _) => pace = slot == Match.AttackSlot ? told : pace;
        PlayOn(seat, () => seat.Client.actorCastSkill(Match.AttackSlot, 0, 0, 1), () => pace > 0);
        Assert.Equal(150, pace);
    }

    /// <summary>They change places with each ultimate.</summary>
    [Fact]
    public void PlayersHearWhichOneOfTwoFights()
    {
        var me = Player("me", 100013);
        Open(BattleGame.GameType.GT_Solo, [[me], [Idle("she")]]);
        var seat = Enter(me);
        HashSet<float> told = [];
        // The set grows only with a value not heard before, so the loop ends once this kind of
        // state was told with two different numbers of seconds.
        seat.Client.OnActorAddState += (_, _, kind, seconds, _, _) =>
        {
            if (kind == 59)
                told.Add(seconds);
        };
        PlayOn(seat, () =>
        {
            seat.Client.actorCastSkill(Match.UltimateSlot, 0, 0, 1);
            seat.Client.actorCastSkill(Match.AttackSlot, 0, 0, 1);
        }, () => told.Count == 2);
        Assert.Empty(outcomes);
    }

    [Fact]
    public void InALaneThePlayerSteersWhoeverIsLeftAndThenTheFirstAgain()
    {
        // His first hero falls at the first blow and the second lasts a little longer, while the
        // opponents have far too much life to lose. So the control passes on once and then the
        // whole team is gone.
        var me = new BattlePlayer("me", "me", Level, [Hero(1, 100), Hero(3000, 100)], IsResident: false);
        Open(BattleGame.GameType.GT_SingleTower, [[me], [new BattlePlayer("she", "", Level, [Hero(1_000_000, 300), Hero(1_000_000, 300)], IsResident: true)]], 8);
        var seat = Enter(me);
        // Walks toward unit 2, the first opponent; until its place is known, the default leads to
        // the middle. The loop ends when the server hands him his second hero.
        PlayOn(seat, () => seat.Client.actorMoveTo(seat.Stands.GetValueOrDefault(2).X, 0, seat.Stands.GetValueOrDefault(2).Y), () => seat.Steered == 1);
        PlayOn(seat, static () => { }, () => !seat.Units.ContainsKey(1));
        // With both heroes gone, the server tells the full 10 seconds until the team returns.
        Assert.Equal(10, seat.Rest);

        // Whoever comes back meanwhile reads how long they still take.
        Pass(2);
        // No hero can be given to him now, so Enter ends here because a rest was told. Two seconds
        // have passed, which leaves at most 8 of the 10.
        seat = Enter(me);
        Assert.InRange(seat.Rest, 1, 8);
        PlayOn(seat, static () => { }, () => seat.Units.ContainsKey(1));
        // A goal close to the start lies within the field, so it has to come back unchanged. That
        // it comes back for unit 0 shows that he steers the first hero again.
        var goal = seat.Units[0] + new Vector2(1, 2);
        seat.Client.actorMoveTo(goal.X, 0, goal.Y);
        PassASecond(seat);
        Assert.Equal(goal, seat.Ways[0]);

        static Card Hero(int life, int attack)
        {
            var hero = HeroBook.Make(100001, Level);
            (hero.Life, hero.CurLife, hero.Attack) = (life, life, attack);
            return hero;
        }
    }

    [Fact]
    public void ABattleIsOverOnceItsPlayersHaveGivenUp()
    {
        var me = Player("me", 100001);
        Open(BattleGame.GameType.GT_Boss, [[me, Player("it", 100003, isResident: true)]]);
        Enter(me).Client.exitGame("me", 0);
        run.Until(() =>
        {
            Pass(0.1);
            return outcomes.Count > 0;
        });
        // The resident is still there, but residents alone don't keep the battle going, and it
        // ends without a winner.
        Assert.Equal(-1, Assert.Single(outcomes).Winner);
    }

    [Fact]
    public void NobodyComesInAsSomebodyElse()
    {
        var players = OpenDuel();
        // A name from the battle with the other player's key is refused, and so is the key of a
        // resident who was made only here and has no place in the battle.
        foreach (var (name, key) in new[] { ("she", players[0].Key), ("me", players[1].Key), ("it", Player("it", 100003, isResident: true).Key), ("", 0) })
            Assert.True(Enter(players[0] with { UUID = name }, key).IsRefused);
    }

    [Fact]
    public void NoMessageEndsOrStallsABattle()
    {
        var players = OpenDuel();
        var seat = Enter(players[0]);
        Enter(players[1]);
        Pass(0.2);
        Random random = new(7);
        // Values that break plain comparisons or sums, beside harmless ones.
        float[] strange = [float.NaN, float.PositiveInfinity, float.MinValue, 1e30f, 0, -1];
        // The stranger greets as somebody who isn't in the battle; the insider below uses her real
        // name and key, so his frames arrive as if from a player.
        Intruder stranger = new(run.World.Battleground.Port, new BattleClient.C2S_Login { UUID = "nobody", GameIndex = 1 });
        Intruder insider = new(run.World.Battleground.Port, new BattleClient.C2S_Login { UUID = "she", GameIndex = players[1].Key });

        for (var second = 0; second < 60 && outcomes.Count == 0; second++)
        {
            for (var i = 0; i < 15; i++)
            {
                // One number in four is any integer; the others lie between -2 and 3, at the edges
                // of what slots and heroes use.
                var number = random.Next(4) == 0 ? random.Next(int.MinValue, int.MaxValue) : random.Next(-2, 4);
                float Any() => strange[random.Next(strange.Length)];
                // Each kind of request has the same chance. Masking with 255 keeps the low byte,
                // so -2 becomes 254, and the last case tries to log in again as the other player.
                _ = random.Next(8) switch
                {
                    0 => seat.Client.actorMoveTo(Any(), Any(), Any()),
                    1 => seat.Client.actorCastSkill(number, Any(), Any(), Any()),
                    2 => seat.Client.changeActor(number & 255),
                    3 => seat.Client.runeUse(number),
                    4 => seat.Client.switchActor(number),
                    5 => seat.Client.changeCtrlHero(number),
                    6 => seat.Client.exitGame("she", number),
                    _ => seat.Client.gameLoaded() && seat.Client.login("she", number)
                };
                stranger.SendAnything(random);
                insider.SendAnything(random);
            }

            PassASecond(seat);
        }
        // The battle has either gone on, with more than 50 of its 60 seconds told, or come to a
        // regular outcome; a stalled one would give neither.
        Assert.True(seat.Seconds > 50 || outcomes.Count > 0);
        // No strange coordinate may have become the place where a unit is created: each lies
        // within the field.
        Assert.All(seat.Units.Values, place => Assert.InRange(place.Length(), 0, 14.6));
    }

    private static BattlePlayer Player(string name, int hero, bool isResident = false) => new(name, name, Level, [HeroBook.Make(hero, Level)], isResident);

    /// <summary>Somebody who neither goes nor strikes.</summary>
    private static BattlePlayer Idle(string name)
    {
        // Without speed, sight, reach and skills he starts nothing, so such a battle ends only
        // through the other side or through time.
        var hero = HeroBook.Make(100001, Level);
        (hero.MoveSpeed, hero.ViewRange, hero.AttackRange) = (0, 0, 0);
        hero.Skills.Clear();
        return new BattlePlayer(name, "", Level, [hero], IsResident: true);
    }

    /// <summary>Lets two players fight each other.</summary>
    private BattlePlayer[] OpenDuel()
    {
        // The players are returned because Enter needs the name and key of each.
        BattlePlayer[] players = [Player("me", 100001), Player("she", 100002)];
        Open(BattleGame.GameType.GT_Solo, [[players[0]], [players[1]]]);
        return players;
    }

    /// <summary>
    /// Takes the sizes of the game from the first side and its first player, so neither may be
    /// empty, and the other sides should be alike. The server calls outcomes.Add when the battle
    /// ends.
    /// </summary>
    private void Open(BattleGame.GameType type, IReadOnlyList<IReadOnlyList<BattlePlayer>> sides, int map = 13, int game = 0) => battle = run.World.Battleground.Open(
        new BattleOrder(new FightGame.GameInfo { GameType = type, MapID = map, MaxFighterPerSide = sides[0].Count, MaxHeroPerFighter = sides[0][0].Team.Count, MaxSide = sides.Count }, sides)
        {
            // Takes the first known game of this type whose ID is at least game. If there is none,
            // the battle has no quarry.
            Quarry = run.World.Lobby.Rules!.Games.Find(known => known.Type == type && known.ID >= game)?.Quarry
        },
        outcomes.Add);

    /// <summary>
    /// Connects, logs in and waits for one of three answers: the player is ready, is refused, or is
    /// told how long his team still takes to return. A key given here replaces the player's own, to
    /// try a wrong one.
    /// </summary>
    private Seat Enter(BattlePlayer player, int? key = null)
    {
        Seat seat = new(new BattleClient(run.World.Battleground.Host, run.World.Battleground.Port, run.Time));
        clients.Add(seat.Client);
        // The login is sent only once the line stands.
        Until(() => !seat.Client.isOffline());
        seat.Client.login(player.UUID, key ?? player.Key);
        Until(() => seat.IsReady || seat.IsRefused || seat.Rest > 0);
        return seat;
    }

    /// <summary>Lets the battle come to its end.</summary>
    /// <param name="act">What the player does every second.</param>
    /// <param name="until">Ends it sooner.</param>
    private void PlayOn(Seat seat, Action act, Func<bool>? until = null)
    {
        // The condition is looked at before each second, so act doesn't run at all if it holds
        // from the start or the battle is over.
        while (outcomes.Count == 0 && until?.Invoke() != true)
        {
            act();
            PassASecond(seat);
        }
    }

    /// <summary>Lets a second pass, and the player hear all that it has brought.</summary>
    private void PassASecond(Seat seat)
    {
        // Whoever isn't heard for twelve seconds has gone: so many must not pass before the network has carried a word.
        Thread.Sleep(20);
        Pass(1);
        Hear(seat);
    }

    /// <summary>Lets the player hear all that was told until now: it has arrived once a last word has.</summary>
    private void Hear(Seat seat)
    {
        // Sends a number that wasn't used before, after everything else. Messages on a connection
        // keep their order, so once this number is the view, the earlier ones have been handled.
        // The end of the battle also ends the wait, since the word may then no longer come.
        var word = ++lastWord;
        run.World.Battleground.Tell(battle, new BattleClient.S2C_SetCameraPosition { X = word });
        Until(() => seat.View == word || outcomes.Count > 0);
    }

    private void Pass(double seconds)
    {
        // Stops at 0.01 and not at 0 because of rounding: 1 less ten times 0.1 leaves a tiny rest
        // above 0, which would start an eleventh step.
        for (; seconds > 0.01; seconds -= 0.1)
        {
            run.Time.Advance(0.1);
            run.Once();
        }
    }

    /// <summary>
    /// Lets the clients take in their messages before each look at the condition; otherwise a seat
    /// would wait for news that nobody has read.
    /// </summary>
    private void Until(Func<bool> happened) => run.Until(() =>
    {
        clients.ForEach(client => client.update());
        return happened();
    });

    /// <summary>What a player sees.</summary>
    private sealed class Seat
    {
        public Seat(BattleClient client)
        {
            Client = client;
            client.OnLogin += (ok, index, _) => (IsRefused, Index) = (!ok, index);
            // Replaces the game as a whole, so the units told by the next event are added to the
            // new one.
            client.OnGameInit += info => Game = info;
            client.OnGameInitActorInfo += some => Game.addActorInfo(some);
            // What follows is answered once the server knows that everything is loaded.
            client.OnGameInitActorInfoEnd += () => _ = client.gameLoaded() && client.changeCtrlHero(Game.FighterInfos[Index].ActorInfoIndex[0]);
            // Nobody has a hero there before he has chosen one.
            client.OnGameInitActorInfoEnd += () => IsReady |= Game.GameType == BattleGame.GameType.GT_DeathMatch;
            // Comes again when another hero is handed over, so Steered follows the change while
            // IsReady stays true.
            client.OnChangeCtrlHero += index => (IsReady, Steered) = (true, index);
            client.OnGameStart += () => HasStarted = true;
            client.OnGameOver += winner => Winner = winner;
            // Set only when a unit is created, and removed when it is taken away. Later movement
            // goes to Ways and Stands, so Units doesn't show where somebody is now.
            client.OnCreateActor += (_, index, _, _, _, _, _, x, _, z, _, _, _) => Units[index] = new(x, z);
            client.OnActorMoveTo += (index, x, _, z, _) => Ways[index] = new(x, z);
            client.OnActorSync += unit =>
            {
                Stands[unit.ActorIndex] = new(unit.PosX, unit.PosZ);
                // Only unit 0 has its path recorded.
                if (unit.ActorIndex == 0)
                    Places.Add(new(unit.PosX, unit.PosZ));
            };
            client.OnSetCameraPosition += (x, _, _) => View = x;
            client.OnLeaveGame += uuid => Gone = uuid;
            client.OnDestroyActor += (index, _) => Units.Remove(index);
            // Counts messages and doesn't read a time, so a player who returns starts again at 0.
            client.OnNotifyCampInfo += (_, _) => Seconds++;
            client.OnActorSkillColddown += (_, slot, milliseconds) => Rests[slot] = milliseconds;
            // Other events leave the last value as it was.
            client.OnEvent += (_, news) => Rest = news is BattleGame.EeventInfo_ReviveTeamCD { CDTime: var seconds } ? seconds : Rest;
            client.OnLookEffectPath += (_, x, _, z, radius) => Marks.Add((new(x, z), radius));
            // Counts blows against any unit, the player's own as well.
            client.OnActorDamage += (_, _, _, _, _, _, _) => Blows++;
        }

        public BattleClient Client { get; }
        public BattleGame.GameInfo Game { get; private set; } = new();
        public int Index { get; private set; }
        public bool IsRefused { get; private set; }
        public bool IsReady { get; private set; }
        public bool HasStarted { get; private set; }
        public int? Winner { get; private set; }

        /// <summary>The hero whom the server has given the player.</summary>
        public int Steered { get; private set; }

        /// <summary>How often the clock was told.</summary>
        public int Seconds { get; private set; }
        public int Blows { get; private set; }
        public string Gone { get; private set; } = "";

        /// <summary>Where the camera was sent, from west to east.</summary>
        public float View { get; private set; }
        public Dictionary<int, Vector2> Units { get; } = [];
        public Dictionary<int, Vector2> Ways { get; } = [];

        /// <summary>Where each unit was last.</summary>
        public Dictionary<int, Vector2> Stands { get; } = [];
        public Dictionary<int, int> Rests { get; } = [];

        /// <summary>The ground that was marked for heavy blows, and each time the end of it.</summary>
        public List<(Vector2 Place, float Radius)> Marks { get; } = [];

        /// <summary>The seconds that a team still takes to come back, as last told.</summary>
        public int Rest { get; private set; }

        /// <summary>Where the first unit was, second by second.</summary>
        public List<Vector2> Places { get; } = [];
    }

    /// <summary>Somebody who doesn't keep to what was agreed, and comes again whenever he is thrown out.</summary>
    private sealed class Intruder(int port, BattleRequest greeting)
    {
        /// <summary>
        /// Null before the first use and after a failed write; Line then connects anew.
        /// </summary>
        private TcpClient? line;

        /// <summary>Sends a frame that holds anything, or now and then bytes without any form.</summary>
        public void SendAnything(Random random)
        {
            // Between 3 and 39 bytes, so there is room for the head written below and the length
            // fits into a single byte.
            var bytes = new byte[random.Next(3, 40)];
            random.NextBytes(bytes);
            // In 49 of 50 cases the first two bytes hold the true length, low byte first, and the
            // third a kind from 0 to 13, so the frame is read and only its content makes no sense.
            // Otherwise even the length is random.
            if (random.Next(50) > 0)
                (bytes[0], bytes[1], bytes[2]) = ((byte)bytes.Length, 0, (byte)random.Next(14));
            try
            {
                Line().Write(bytes);
            }
            catch (IOException)
            {
                // The server has closed the line. Forgetting it makes the next call open a new
                // one, and this message is dropped.
                line = null;
            }
        }

        private NetworkStream Line()
        {
            // Connected tells how the last operation went, so a line closed from the other end may
            // still pass here and fail only when written to.
            if (line is { Connected: true })
                return line.GetStream();
            line = new TcpClient("127.0.0.1", port);
            Wire wire = new();
            BattleMessages.Requests.Write(wire, greeting);
            // The length counts its own two bytes, hence Position + 2. A second frame of three
            // bytes follows at once and reports that the game is loaded, without waiting for an
            // answer to the greeting.
            line.GetStream().Write([(byte)(wire.Position + 2), 0, .. wire.Written, 3, 0, (byte)BC2SProtocol.C2S_GameLoaded]);
            return line.GetStream();
        }
    }
}
