using ClientCore;

namespace World;

/// <summary>Some who will fight on one side. The first of them leads.</summary>
public sealed class Room(int index, LobbyRules.Game game)
{
    /// <summary>So long after a battle was found, whoever leaves doesn't know of it.</summary>
    private static readonly TimeSpan Surprise = TimeSpan.FromSeconds(2);

    public int Index { get; } = index;

    public LobbyRules.Game Game { get; } = game;

    public List<RoomMember> Members { get; } = [];

    /// <summary>Whether it waits for opponents.</summary>
    public bool IsQueued { get; set; }

    /// <summary>The running battle; 0 before it.</summary>
    public int Battle { get; set; }

    /// <summary>When the running battle was found.</summary>
    public DateTimeOffset Found { get; set; }

    /// <summary>Neighbours look after it.</summary>
    public bool HasCompany { get; set; }

    /// <summary>The player who leads it has asked for others; to neighbours, nobody else's room is open.</summary>
    public bool IsCalling { get; set; }

    /// <summary>Its players may not have heard of their battle yet.</summary>
    public bool IsNews(DateTimeOffset now) => Battle != 0 && now < Found + Surprise;

    public bool IsWaiting => IsQueued && Battle == 0;

    /// <summary>The neighbour who has come last; none where only players are, and whoever leads.</summary>
    public RoomMember? Guest => Members.Skip(1).LastOrDefault(static member => member.Player is null);

    public bool IsFull => Members.Count >= Game.Players;

    /// <summary>Whether others may come in.</summary>
    public bool IsOpen => Battle == 0 && !IsQueued && !IsFull && Game.HasRooms;

    public IEnumerable<Resident> Players => Members.Select(static member => member.Player).OfType<Resident>();

    public RoomMember? Find(string uuid) => Members.Find(member => member.UUID == uuid);

    /// <summary>Tells all players but one.</summary>
    public void Tell(Reply message, Resident? except = null)
    {
        foreach (var player in Players.Where(player => player != except))
            player.Push(message);
    }

    /// <param name="viewer">The way into a running battle is each member's own.</param>
    public FightGame.TeamInfo Describe(World world, Resident viewer) => new()
    {
        TeamIndex = Index,
        GameID = Game.ID,
        MapID = Game.Map,
        MaxFighterPerSide = Game.Players,
        MaxHeroPerFigther = Game.Heroes,
        MasterUUID = Members[0].UUID,
        Hostname = Battle == 0 ? "" : world.Battleground.Host,
        Hostport = Battle == 0 ? 0 : world.Battleground.Port,
        GameIndex = Members.Find(member => member.Player == viewer)?.Key ?? 0,
        Fighters = [.. Members.Select(static member => member.Describe())],
        SiegeRateList = Game.Bonus
    };
}
