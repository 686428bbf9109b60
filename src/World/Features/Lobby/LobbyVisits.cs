using ClientCore;
using static ClientCore.SysError;

namespace World;

/// <summary>What one player does in the lobby, and what the season has brought.</summary>
public sealed class LobbyVisits(Resident player) : Feature(player)
{
    private const int Day = 24 * 60 * 60;
    private const string SeasonKey = "lobby season";

    /// <summary>Season points that a battle has cost while nobody could tell the player. The world may end before he is back.</summary>
    private const string LossKey = "lobby loss";

    /// <summary>So many make a defeat good. Thus everybody wins about two battles of three, whatever his heroes are worth in them.</summary>
    private const int VictoriesADefeat = 2;

    /// <summary>Newcomers begin so many victories behind.</summary>
    private const int FirstArrears = 2;

    /// <summary>Whoever is further behind meets no weaker opponents, and whoever is further ahead no stronger ones.</summary>
    private const int MostArrears = 8;

    /// <summary>Whoever has come to the lobby is taken to be there for a while.</summary>
    private static readonly TimeSpan Stay = TimeSpan.FromMinutes(2);

    private DateTimeOffset came;

    /// <summary>A result that the player was not there to hear.</summary>
    private S2C_FG_NotifyGameFinished? missed;

    /// <summary>The player looks around in the lobby, or waits there.</summary>
    public bool IsHere => Player.IsPresent && (Room is { } room ? room.Battle == 0 : World.Clock.Now < came + Stay);

    private Lobby Lobby => World.Lobby;

    private Room? Room => Lobby.RoomOf(Player);

    private LobbyRules.Game? GameOf(int id) => Lobby.Rules?.Games.Find(game => game.ID == id);

    /// <summary>A kind of game as players see it; how often they may fight is another matter for each of them.</summary>
    public static FightGame.GameInfo Describe(World world, LobbyRules.Game game) => new()
    {
        GameID = game.ID,
        GameType = game.Type,
        MapID = game.Map,
        LevelLimitation = LevelOf(world, game),
        MaxFighterPerSide = game.Players,
        MaxHeroPerFighter = game.Heroes,
        MaxSide = game.Sides,
        PvPPointCost = 1,
        MaxPvPPoint = game.Attempts,
        Rewards = game.Victory
    };

    /// <summary>By how many victories the player is behind; below 0, he is ahead. Each kind of battle has its own, so that nobody loses one for the sake of another.</summary>
    public int ArrearsIn(LobbyRules.Game game) => Player.Seen.Counts.GetValueOrDefault(ArrearsKey(game), FirstArrears);

    /// <summary>Takes an attempt, and gives the player what a battle has brought.</summary>
    public S2C_FG_NotifyGameFinished Book(LobbyRules.Game game, BattleOutcome outcome, bool isWon)
    {
        EnterSeason();
        var before = Settle(game, isWon);
        Player.Count(game.Type == BattleGame.GameType.GT_Siege ? Deed.Sieges : Deed.LiveBattles);
        if (game.Type == BattleGame.GameType.GT_DeathMatch)
        {
            Player.Count(Deed.DeathMatches);
            if (isWon)
                Player.Count(Deed.DeathMatchVictories);
        }
        IEnumerable<Reward> rewards = [.. isWon ? game.Victory : game.Defeat, .. game.Stages.Where(stage => stage.Key <= outcome.Points).SelectMany(static stage => stage.Value)];
        return Describe(isWon, outcome.Players, Player.Grant(rewards), before);
    }

    /// <summary>Whoever leaves a battle has lost it, gets nothing for it, and hears how it has ended for him.</summary>
    public void Forfeit(LobbyRules.Game game) => Tell(Describe(isWon: false, [], [], Settle(game, isWon: false)));

    /// <summary>Takes an attempt, and changes the season's points and how strong the next opponents are.</summary>
    /// <returns>The points before it.</returns>
    private int Settle(LobbyRules.Game game, bool isWon)
    {
        Player.CountToday(Key(game));
        if (game.Sides > 1)
            State.Counts[ArrearsKey(game)] = Math.Clamp(ArrearsIn(game) + (isWon ? -1 : VictoriesADefeat), -MostArrears, MostArrears);
        var before = State.Player.PvPSeasonPoint;
        Player.Change(AttributeType.AT_PvPSeasonPoint, isWon ? game.Won : -Math.Min(before, game.Lost));
        return before;
    }

    private S2C_FG_NotifyGameFinished Describe(bool isWon, IReadOnlyList<FightGame.PlayerRecord> players, List<Reward> rewards, int before)
    {
        var rules = Lobby.Rules!;
        var points = State.Player.PvPSeasonPoint;
        return new S2C_FG_NotifyGameFinished
        {
            Result = new FightGame.GameResult
            {
                Win = isWon,
                PlayerRecords = [.. players],
                Rewards = rewards,
                CurSeasonPoint = points,
                CurSeasonPointChange = points - before,
                CurGroup = rules.TierOf(points),
                PointToNextGroup = rules.PointsToNext(points)
            }
        };
    }

    /// <summary>Tells a result, now or when the player is back.</summary>
    public void Tell(S2C_FG_NotifyGameFinished result)
    {
        if (Player.IsPresent)
        {
            Player.Push(result);
            return;
        }

        missed = result;
        if (result.Result.CurSeasonPointChange is < 0 and var change)
            State.Counts[LossKey] = -change;
    }

    /// <summary>The player is back after a moment; the game has waited for the end of its battle.</summary>
    public void WelcomeBack()
    {
        if (missed is null)
            return;
        Player.Push(missed);
        State.Counts.Remove(LossKey);
        missed = null;
    }

    /// <summary>A game that has just been started knows of no room. A battle that runs is offered to it, and of one that is over there is a letter.</summary>
    public void Arrive()
    {
        var cost = State.Counts.Remove(LossKey, out var loss) ? $" That has cost {loss} season points." : "";
        if (missed is { Result: var result })
        {
            var gain = result.Rewards.Count > 0 ? " What it has brought is with you already." : "";
            Player.Feature<Letters>().Deliver("Your last battle", $"It went on without you, and your side has {(result.Win ? "won" : "lost")}.{cost}{gain}", []);
        }
        else if (loss > 0)
        {
            // The world has ended meanwhile, perhaps in the midst of the battle.
            Player.Feature<Letters>().Deliver("Your last battle", $"It counts as lost.{cost}", []);
        }
        missed = null;
        if (Room is { Battle: 0 } room)
            Lobby.Leave(room, room.Members.First(member => member.Player == Player));
    }

    private S2C_FG_GetGames GetGames(C2S_FG_GetGames request)
    {
        if (Lobby.Rules is not { } rules)
            return new S2C_FG_GetGames();
        EnterSeason();
        var points = State.Player.PvPSeasonPoint;
        var now = came = World.Clock.Now;
        var nextSeason = now.Date.AddDays(1 - now.Day).AddMonths(1);
        return new S2C_FG_GetGames
        {
            Open = true,
            PersonInfo = new FightGame.PersonInfo
            {
                PvPSeasonPoint = points,
                PvPSeasonTitle = rules.TierOf(points),
                PointToNextGroup = rules.PointsToNext(points),
                CurSeason = Season,
                CurSeasonLeftTime = (int)(nextSeason - now.DateTime).TotalSeconds
            },
            Times = [new FightGame.OpenTime { EndTime = Day }],
            Games = [.. rules.Games.Select(DescribeForMe)]
        };
    }

    private S2C_FG_GetGame GetGame(C2S_FG_GetGame request) => new() { Game = GameOf(request.GameID) is { } game ? DescribeForMe(game) : null };

    private S2C_FG_GetGameRewards GetRewards(C2S_FG_GetGameRewards request)
    {
        S2C_FG_GetGameRewards reply = new() { GameID = request.GameID };
        if (GameOf(request.GameID) is not { } game)
            return reply;
        (reply.WinRewards, reply.LoseRewards) = (game.Victory, game.Defeat);
        foreach (var stage in game.Stages)
            reply.SiegeRewards.Add(stage.Key, stage.Value);
        foreach (var (number, tier) in Lobby.Rules!.Tiers.Index())
            reply.SeasonRewards.Add(number + 1, tier.Rewards);
        return reply;
    }

    private S2C_FG_GetTeams GetRooms(C2S_FG_GetTeams request)
    {
        if (GameOf(request.GameID) is not { } game)
            return new S2C_FG_GetTeams();
        Lobby.Welcome(game, Player.Team.Select(Prowess.Of).DefaultIfEmpty().Average());
        Room[] open = [.. Lobby.OpenRooms(game.ID)];
        return new S2C_FG_GetTeams
        {
            CurIndex = request.CurIndex,
            MaxNum = open.Length,
            Teams = [.. open.Skip(request.CurIndex).Take(Math.Clamp(request.Num, 0, 20)).Select(room => room.Describe(World, Player))]
        };
    }

    private S2C_FG_GetTeam GetRoom(C2S_FG_GetTeam request) => new() { Team = Lobby.Find(request.TeamIndex)?.Describe(World, Player) };

    private S2C_FG_GetCurTeam GetOwnRoom(C2S_FG_GetCurTeam request) => new() { Team = Room?.Describe(World, Player) };

    private S2C_FG_CreateTeam Create(C2S_FG_CreateTeam request)
    {
        var game = GameOf(request.GameID);
        S2C_FG_CreateTeam reply = new() { Result = MayEnter(game) };
        if (reply.Result == E_Ok)
            reply.TeamIndex = Lobby.Open(game!, Myself()).Index;
        return reply;
    }

    private S2C_FG_JoinTeam Join(C2S_FG_JoinTeam request)
    {
        var room = Lobby.Find(request.TeamIndex);
        S2C_FG_JoinTeam reply = new()
        {
            TeamIndex = request.TeamIndex,
            Result = room is null ? E_InvalidTeam
                : MayEnter(room.Game) is var refusal and not E_Ok ? refusal
                : room.Battle != 0 ? E_AlreadyJoinedGame
                : room.IsQueued ? E_AlreadyInQueue
                : !room.IsFull || room.Guest is not null ? E_Ok
                : E_MaxNum
        };
        if (reply.Result == E_Ok)
            Lobby.Join(room!, Myself());
        return reply;
    }

    private S2C_FG_QuickJoin JoinAny(C2S_FG_QuickJoin request)
    {
        var room = Lobby.OpenRooms(request.GameID).FirstOrDefault();
        if (room is null || MayEnter(room.Game) != E_Ok)
            return new S2C_FG_QuickJoin();
        Lobby.Join(room, Myself());
        return new S2C_FG_QuickJoin { Ok = true };
    }

    private S2C_FG_LeaveTeam Leave(C2S_FG_LeaveTeam request)
    {
        if (Room is not { } room)
            return new S2C_FG_LeaveTeam { Result = E_Ok };
        if (room.IsNews(World.Clock.Now))
            return new S2C_FG_LeaveTeam { Result = E_AlreadyJoinedGame };
        Lobby.Leave(room, room.Members.First(member => member.Player == Player));
        return new S2C_FG_LeaveTeam { Result = E_Ok };
    }

    private S2C_FG_KickTeamMember Kick(C2S_FG_KickTeamMember request)
    {
        var room = Room;
        var member = room?.Find(request.UUID);
        S2C_FG_KickTeamMember reply = new()
        {
            Result = room is null ? E_InvalidTeam
                : room.Members[0].Player != Player ? E_NotMaster
                : member is null ? E_InvalidTeamMember
                : member.Player == Player ? E_CannotKickSelf
                : room.Battle != 0 ? E_AlreadyJoinedGame
                : E_Ok
        };
        if (reply.Result != E_Ok)
            return reply;
        room!.IsCalling = false;
        Lobby.Leave(room, member!);
        member!.Player?.Push(new S2C_FG_NotifyLeaveTeam { UUID = member.UUID });
        return reply;
    }

    private S2C_FG_SetCard Place(C2S_FG_SetCard request)
    {
        var room = Room;
        var hero = Player.FindCard(request.CardIndex);
        S2C_FG_SetCard reply = new()
        {
            Result = room is null ? E_InvalidTeam
                : room.Battle != 0 ? E_AlreadyJoinedGame
                : room.IsQueued ? E_AlreadyInQueue
                : request.SlotIndex >= room.Game.Heroes ? E_InvalidIndex
                : hero is null ? E_InvalidCard
                : E_Ok
        };
        if (reply.Result != E_Ok)
            return reply;

        // Heroes are placed one by one: whoever stood elsewhere leaves that place to the next.
        var places = room!.Find(State.Player.UUID)!.Heroes;
        if (places.IndexOf(hero) is >= 0 and var before)
            places[before] = null;
        while (places.Count <= request.SlotIndex)
            places.Add(null);
        places[request.SlotIndex] = hero;
        room.Tell(new S2C_FG_NotifyCardChanged { UUID = State.Player.UUID, SlotIndex = request.SlotIndex, Card = RoomMember.Describe(hero) }, Player);
        return reply;
    }

    private S2C_FG_StartQueuing Queue(C2S_FG_StartQueuing request)
    {
        var room = Room;
        S2C_FG_StartQueuing reply = new()
        {
            Result = room is null ? E_InvalidTeam
                : room.Members[0].Player != Player ? E_NotMaster
                : room.Battle != 0 ? E_AlreadyJoinedGame
                : room.IsQueued ? E_AlreadyInQueue
                : !room.Members.TrueForAll(static member => member.IsReady) ? E_NotAllReady
                : E_Ok
        };
        if (reply.Result == E_Ok)
            Lobby.Queue(room!, Player);
        return reply;
    }

    private S2C_FG_StopQueuing Stop(C2S_FG_StopQueuing request)
    {
        var room = Room;
        S2C_FG_StopQueuing reply = new()
        {
            Result = room is not { IsQueued: true, Battle: 0 } ? E_StopQueuingFailed : room.Members[0].Player != Player ? E_NotMaster : E_Ok
        };
        if (reply.Result == E_Ok)
            Lobby.StopQueue(room!, Player);
        return reply;
    }

    /// <summary>All difficulties of a kind share their attempts; its first one names them.</summary>
    private string Key(LobbyRules.Game game) => $"lobby {Lobby.Rules!.Games.First(other => other.Type == game.Type).ID}";

    /// <summary>Saved worlds know them by this name.</summary>
    private static string ArrearsKey(LobbyRules.Game game) => $"lobby defeats {game.ID}";

    private static int LevelOf(World world, LobbyRules.Game game) => Math.Max(game.Level, world.Content.Get<Unlocks>("unlocks").Levels.GetValueOrDefault(game.Gate));

    private FightGame.GameInfo DescribeForMe(LobbyRules.Game game)
    {
        var info = Describe(World, game);
        info.PvPPoint = AttemptsLeft(game);
        return info;
    }

    private int AttemptsLeft(LobbyRules.Game game) =>
        game.Attempts + (game.Purchase is { } purchase ? Player.Feature<ResourceShop>().BoughtToday(purchase) : 0) - Player.Today(Key(game));

    private SysError MayEnter(LobbyRules.Game? game) => game is null ? E_InvalidGame
        : State.Player.Level < LevelOf(World, game) ? E_NoEnoughLevel
        : Room is { Battle: not 0 } ? E_AlreadyJoinedGame
        : Room is not null ? E_AlreadyJoinedTeam
        : AttemptsLeft(game) < 1 ? E_NoEnoughPvPPoint
        : E_Ok;

    private RoomMember Myself() => new(State.Player.UUID, State.Player.Name, State.Player.Level, Player);

    private int Season => SeasonAt(World.Clock.Now.DateTime);

    /// <summary>Seasons are months.</summary>
    private static int SeasonAt(DateTime time) => time.Year * 12 + time.Month;

    /// <summary>Ends the player's last season, if another one has begun.</summary>
    private void EnterSeason()
    {
        var known = State.Counts.GetValueOrDefault(SeasonKey);
        if (World.GoesOn(known, SeasonAt) || Lobby.Rules is not { } rules)
            return;
        State.Counts[SeasonKey] = Season;
        var points = State.Player.PvPSeasonPoint;
        if (known == 0 || points == 0)
            return;
        var tier = rules.TierOf(points);
        Player.Feature<Letters>().Deliver("The season is over", $"You ended it with {points:N0} points, in the {PVPSeasonConfig.GetGroupName(tier)} tier. The next one has begun.",
            rules.Tiers[tier - 1].Rewards);
        Player.Change(AttributeType.AT_PvPSeasonPoint, -points);
    }
}
