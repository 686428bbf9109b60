/*
 * Checks where LobbyStay takes the player on each message of the lobby, and which requests go out
 * then. GoTo signs in anew and leads him to a named place with real calls and messages, Message
 * turns a name into a reply, and the requests caused are gathered in one shared list. A table of
 * places and messages drives the main test; the others follow a battle that is offered again, a
 * team that is reopened, and the heroes of a death match. The list has to be cleared after GoTo
 * wherever the steps to the place shouldn't count.
 */
using ClientCore;
using static ClientCore.FightGame.QueuingStatus;
using static ClientCore.SysError;

namespace Game.Tests;

/// <summary>Everything that the lobby may say, wherever the player stands by then.</summary>
public sealed class LobbyStayTests : IDisposable
{
    private const string Me = "me-1";
    private const int Towers = 101;
    private const int DeathMatch = 401;

    /// <summary>Where each message leads and what is asked then; "=" where the player stays. Alone, he has a team only for the search.</summary>
    private const string Ways = """
        message         | Outside | InRoom            | Searching         | Leaving             | Found   | InRoom alone      | Searching alone
        welcome         | =       | = GetCurTeam      | =                 | =                   | =       | = GetCurTeam      | =
        full            | =       | Outside           | =                 | =                   | =       | Outside           | =
        team            | InRoom  | =                 | =                 | Outside LeaveTeam   | =       | =                 | =
        no team         | =       | Outside           | Outside           | Outside             | =       | Outside           | Outside
        team in battle  | =       | Found             | Found             | Found               | =       | Found             | Found
        wrong hero      | =       | Leaving LeaveTeam | Leaving LeaveTeam | =                   | =       | Leaving LeaveTeam | Leaving LeaveTeam
        hero too late   | =       | =                 | =                 | =                   | =       | =                 | =
        started         | =       | Searching         | =                 | =                   | =       | Searching         | =
        not started     | =       | =                 | =                 | =                   | =       | Leaving LeaveTeam | =
        leader starts   | =       | Searching         | =                 | =                   | =       | Searching         | =
        nobody found    | =       | =                 | InRoom            | =                   | =       | =                 | Leaving LeaveTeam
        stopped         | =       | =                 | InRoom            | =                   | =       | =                 | Leaving LeaveTeam
        only the leader | =       | =                 | Leaving LeaveTeam | =                   | =       | =                 | Leaving LeaveTeam
        stopped late    | =       | =                 | InRoom            | =                   | =       | =                 | Leaving LeaveTeam
        battle          | Found   | Found             | Found             | Found               | =       | Found             | Found
        battle over     | =       | =                 | =                 | =                   | Outside | =                 | =
        left            | =       | =                 | =                 | Outside             | Outside | =                 | =
        not left        | =       | =                 | =                 | InRoom              | =       | =                 | =
        sent away       | =       | Outside           | Outside           | =                   | =       | Outside           | Outside
        connected again | =       | Leaving GetCurTeam | Leaving GetCurTeam | = GetCurTeam     | =       | Leaving GetCurTeam | Leaving GetCurTeam
        """;

    private readonly SessionStage game = new();
    /// <summary>
    /// Filled by the handler that GoTo attaches, in the order of the requests.
    /// </summary>
    private readonly List<string> asked = [];

    public void Dispose() => game.Dispose();

    [Fact]
    public void EveryMessageFindsThePlayerWhereHeStands()
    {
        // The first line holds the places and the others one message each. Trimming the cells lets
        // the columns be padded freely.
        string[][] table = [.. Ways.Split('\n').Select(static line => line.Split('|', StringSplitOptions.TrimEntries))];
        foreach (var row in table[1..])
        {
            // Pairs each heading with the cell below it; Skip(1) drops the column with the
            // messages' names.
            foreach (var (place, expected) in table[0].Zip(row).Skip(1))
            {
                // Starts afresh for each cell, because the message before may have moved the
                // player. What was asked on the way is cleared, so that only the answer to this
                // message counts.
                GoTo(place);
                asked.Clear();
                game.Receive(Message(row[0]));
                string[] found = [$"{LobbyStay.Instance.Where}", .. asked];
                // Place and message stand on both sides so that a failure names its cell. "="
                // becomes the first word of the heading, so "= GetCurTeam" under "InRoom alone" is
                // expected as "InRoom GetCurTeam".
                Assert.Equal($"{place}, {row[0]}: {expected.Replace("=", place.Split(' ')[0])}", $"{place}, {row[0]}: {string.Join(' ', found)}");
            }
        }
    }

    /// <summary>In the main team, two of them would be supporters, who turn up in the arena and the crusade.</summary>
    [Fact]
    public void HeroesOfADeathMatchStayOutOfTheMainTeam()
    {
        GoTo("Outside");
        LobbyStay.Instance.HerosIndexList = [11, 12, 13, 14, 15];
        LobbyStay.Instance.Open(DeathMatch);
        game.Receive(new S2C_FG_GetCurTeam
        {
            Team = new() { TeamIndex = 3, GameID = DeathMatch, MaxHeroPerFigther = 5, MasterUUID = Me, Fighters = [new() { UUID = Me }] },
        });
        // Waits for all five heroes to be sent, one request each, before looking for a request
        // about the main team; looking sooner would prove little.
        game.Until(() => game.Requests.OfType<C2S_FG_SetCard>().Count() == 5);
        Assert.Empty(game.Requests.OfType<C2S_SetMainTeam>());
    }

    [Theory]
    [InlineData(401, "PvP Battlefield", UGUI_PvPBattleUI.TypeEnter.PvPEnter)]
    [InlineData(501, "Battle Points Mode Battle", UGUI_PvPBattleUI.TypeEnter.PvEEnter)]
    [InlineData(603, "Group Fight", UGUI_PvPBattleUI.TypeEnter.PvEEnter)]
    public void ABattleThatAnEndedGameHasLeftIsOfferedInTheCityAndLeadsHomeToItsSideOfTheLobby(int gameID, string name, UGUI_PvPBattleUI.TypeEnter side)
    {
        GoTo("Outside");
        Global.isInCityMap = true;
        // Called twice on purpose: just one GetCurTeam may go out.
        LobbyStay.Instance.OfferTeam();
        LobbyStay.Instance.OfferTeam();
        Assert.Equal(["GetCurTeam"], asked);
        // A host name makes this a team whose battle is running, so it is offered instead of
        // joined as a room.
        var team = Team("127.0.0.1");
        team.GameID = gameID;
        game.Receive(new S2C_FG_GetCurTeam { Team = team });
        game.UntilText($"Reconnecting to the {name}. Press Cancel to quit the battle. Press Accept to re-enter the battle.");
        game.Click("okBtn");
        game.Until(static () => LobbyStay.Instance.Where == LobbyStay.Place.Found);
        Assert.Equal(side, UGUI_PvPBattleUI.mEnterType);
    }

    /// <summary>Too soon, or while the line is cut. In the lobby nothing else would be left to press.</summary>
    [Fact]
    public void ABattleThatCouldNotBeLeftIsOfferedAgain()
    {
        GoTo("Found");
        BattleManager.Instance.onBattleEnd();
        // The server first refuses to let the player go and then reports his team as still in
        // battle, so the offer must come up again.
        game.Receive(Message("not left"));
        game.Receive(Message("team in battle"));
        game.UntilText("Reconnecting to the PvP Battlefield. Press Cancel to quit the battle. Press Accept to re-enter the battle.");
    }

    /// <summary>
    /// Only the first case asks for a new team. In the others somebody else led it, it was made for
    /// a lone search, or the player came back before the battle was over.
    /// </summary>
    [Theory]
    [InlineData("led", "CreateTeam")]
    [InlineData("joined", "")]
    [InlineData("led alone", "")]
    [InlineData("led given up", "")]
    public void ATeamIsOpenAgainForWhoeverHasLedItToTheEnd(string past, string expected)
    {
        GoTo("Outside");
        var stay = LobbyStay.Instance;
        stay.Open(Towers, isAlone: past.EndsWith("alone", StringComparison.Ordinal));
        var team = Team();
        // Ben is the master only in "joined"; in the other cases the player leads the team
        // himself.
        team.MasterUUID = past == "joined" ? "ben" : Me;
        game.Receive(new S2C_FG_GetCurTeam { Team = team });
        game.Receive(Message("battle"));
        if (past.EndsWith("given up", StringComparison.Ordinal))
            stay.ComeBack();
        game.Receive(Message("battle over"));
        // Cleared after the battle is over, so that only what Return asks for is compared.
        asked.Clear();
        new OnlineErrand().Return(isAgain: false);
        Assert.Equal(expected, string.Join(' ', asked));

        // It was the last attempt: nothing was asked for, so nothing is refused.
        game.Receive(new S2C_FG_CreateTeam { Result = E_NoEnoughPvPPoint });
        // Gives a message time to appear before its absence is checked.
        game.Runtime.Advance(0.2);
        Assert.Equal(LobbyStay.Place.Outside, stay.Where);
        Assert.DoesNotContain("Not enough times.", game.Texts);
    }

    /// <summary>
    /// Without a host the team is still in its room; with one it is in battle. Ben is the master
    /// unless a test changes it, so the player is an ordinary member.
    /// </summary>
    private static FightGame.TeamInfo Team(string host = "") => new()
    {
        TeamIndex = 3, GameID = Towers, MaxHeroPerFigther = 1, MasterUUID = "ben", Hostname = host, Fighters = [new() { UUID = Me, Cards = [new() { CardID = 1001 }] }],
    };

    /// <summary>
    /// An unknown name throws, so a misspelt row in the table fails instead of passing unnoticed.
    /// </summary>
    private static Reply Message(string name) => name switch
    {
        "welcome" => new S2C_FG_JoinTeam { Result = E_Ok, TeamIndex = 3 },
        "full" => new S2C_FG_JoinTeam { Result = E_MaxNum },
        "team" => new S2C_FG_GetCurTeam { Team = Team() },
        "no team" => new S2C_FG_GetCurTeam(),
        "team in battle" => new S2C_FG_GetCurTeam { Team = Team("127.0.0.1") },
        "wrong hero" => new S2C_FG_SetCard { Result = E_InvalidCard },
        "hero too late" => new S2C_FG_SetCard { Result = E_AlreadyInQueue },
        "started" => new S2C_FG_StartQueuing { Result = E_Ok },
        "not started" => new S2C_FG_StartQueuing { Result = E_NotAllReady },
        "leader starts" => new S2C_FG_NotifyQueuing { Status = QS_Start },
        "nobody found" => new S2C_FG_NotifyQueuing { Status = QS_Failed },
        "stopped" => new S2C_FG_StopQueuing { Result = E_Ok },
        "only the leader" => new S2C_FG_StopQueuing { Result = E_NotMaster },
        "stopped late" => new S2C_FG_StopQueuing { Result = E_StopQueuingFailed },
        "battle" => new S2C_FG_NotifyQueuingFinished { Ok = true, Hostname = "127.0.0.1" },
        "battle over" => new S2C_FG_NotifyGameFinished(),
        "left" => new S2C_FG_LeaveTeam { Result = E_Ok },
        "not left" => new S2C_FG_LeaveTeam { Result = E_Unknown },
        "sent away" => new S2C_FG_NotifyLeaveTeam { UUID = Me },
        "connected again" => new S2C_Login { Result = LoginResult.LR_Ok },
        _ => throw new ArgumentException(name),
    };

    /// <summary>
    /// Resets network and player data, signs in and then takes the shortest way to the place. For
    /// the rooms it stops after the team's message; Searching, Leaving and Found need one step
    /// more. The player's UUID must be the one used in Team and in the message that sends him away.
    /// </summary>
    private void GoTo(string place)
    {
        game.Root.StopNetwork();
        game.Root.ClearPlayerData();
        game.SignIn();
        game.Receive(new S2C_GetPlayer { Player = new Player { UUID = Me } });
        // Attached after the sign-in, so requests made during it aren't listed.
        game.Client.OnAsked += request =>
        {
            // Splitting "C2S_FG_LeaveTeam" at the prefix gives an empty part and "LeaveTeam",
            // which fits the pattern. A name without the prefix stays in one part and is passed
            // over, as is GetGameRewards.
            if (request.GetType().Name.Split("C2S_FG_") is [_, var name and not "GetGameRewards"])
                asked.Add(name);
        };
        var stay = LobbyStay.Instance;
        if (place == "Outside")
            return;
        // Alone he opens a game of his own; otherwise he joins team 3, the number that Team gives.
        // Either way it is the team's message that brings him into the room.
        if (place.EndsWith("alone", StringComparison.Ordinal))
            stay.Open(Towers, isAlone: true);
        else
            stay.Join(3);
        game.Receive(Message("team"));
        if (place.StartsWith("Searching", StringComparison.Ordinal))
            game.Receive(Message("started"));
        else if (place == "Leaving")
            stay.Leave();
        else if (place == "Found")
            game.Receive(Message("battle"));
    }
}
