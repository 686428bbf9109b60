using ClientCore;

namespace World;

/// <summary>
/// Where players gather for battles that they fight at the same time: rooms for those who fight together, and a queue in which
/// rooms find each other. Neighbours come where players are missing. It begins empty with the world, as do the battles.
/// </summary>
public sealed partial class Lobby(World world)
{
    private readonly SortedDictionary<int, Room> rooms = [];
    private int last;

    /// <summary>None in a world without such battles.</summary>
    public LobbyRules? Rules => world.Content.Find<LobbyRules>("lobby");

    public Room? Find(int index) => rooms.GetValueOrDefault(index);

    public Room? RoomOf(Resident player) => rooms.Values.FirstOrDefault(room => room.Players.Contains(player));

    /// <summary>Those that players may come into.</summary>
    public IEnumerable<Room> OpenRooms(int game) => rooms.Values.Where(room => room.IsOpen && room.Game.ID == game);

    public Room Open(LobbyRules.Game game, RoomMember first)
    {
        Room room = new(++last, game);
        rooms.Add(room.Index, room);
        Join(room, first);
        return room;
    }

    /// <summary>Where no place is left, a neighbour gives his to a player.</summary>
    public void Join(Room room, RoomMember member)
    {
        if (room.IsFull && room.Guest is { } guest)
            Leave(room, guest);
        room.Members.Add(member);
        room.Tell(new S2C_FG_NotifyJoinTeam { Info = member.Describe() }, member.Player);
        if (member.Player is not null)
            KeepCompany(room);
    }

    /// <summary>Takes somebody out of a room. Whoever leaves a battle has lost it.</summary>
    public void Leave(Room room, RoomMember member)
    {
        var led = room.Members[0] == member;
        room.Members.Remove(member);
        if (room.Battle != 0)
        {
            world.Battleground.Leave(room.Battle, member.UUID);
            member.Player?.Feature<LobbyVisits>().Forfeit(room.Game);
        }

        if (!room.Players.Any())
        {
            Close(room);
            return;
        }

        room.Tell(new S2C_FG_NotifyLeaveTeam { UUID = member.UUID });
        if (led)
        {
            // The next player follows: a neighbour would start the battle by himself.
            var next = room.Members.First(static other => other.Player is not null);
            room.Members.Remove(next);
            room.Members.Insert(0, next);
            room.Tell(new S2C_FG_NotifyTeamMasterChanged { UUID = next.UUID });
        }
        if (room.IsWaiting)
            StopQueue(room);
    }

    /// <summary>Lets a room wait for opponents.</summary>
    public void Queue(Room room, Resident? starter)
    {
        room.IsQueued = true;
        room.Tell(new S2C_FG_NotifyQueuing { Status = FightGame.QueuingStatus.QS_Start }, starter);

        // The leader hears that the queue has begun before it ends.
        world.After(TimeSpan.FromSeconds(1), () => Match(room));
        world.After(TimeSpan.FromSeconds(Rules!.Patience), () => Match(room, withGuests: !IsAnybodyElseHere(room)));
        world.After(TimeSpan.FromSeconds(Rules.PatienceForPlayers), () => Match(room, withGuests: true));
    }

    public void StopQueue(Room room, Resident? stopper = null)
    {
        room.IsQueued = false;
        room.Tell(new S2C_FG_NotifyQueuing { Status = FightGame.QueuingStatus.QS_Failed }, stopper);
    }

    /// <summary>The world ends: players give up the battles that they are in.</summary>
    public void End()
    {
        foreach (var room in rooms.Values.Where(room => room.Battle != 0 && !room.IsNews(world.Clock.Now)).ToList())
            room.Members.Where(static member => member.Player is not null).ToList().ForEach(member => Leave(room, member));
    }

    private void Close(Room room)
    {
        room.IsQueued = false;
        rooms.Remove(room.Index);
    }

    private void Match(Room room, bool withGuests = false)
    {
        if (!room.IsWaiting)
            return;

        // Whoever is away would be defeated without a fight.
        Room[] waiting = [room, .. rooms.Values.Where(other => other != room && other.IsWaiting && other.Game == room.Game)];
        foreach (var other in waiting)
        {
            foreach (var away in other.Members.Where(static member => member.Player is { IsPresent: false }).ToList())
                Leave(other, away);
        }

        if (!room.IsWaiting)
            return;

        // Whoever fights the world has all that it takes.
        var rivals = room.Game.Sides == 1 ? null : waiting.Skip(1).FirstOrDefault(static other => other.IsWaiting);
        if (rivals is not null || withGuests || room.Game.Sides == 1)
            Fight(room, rivals);
    }

    /// <summary>Another player may be about to search, too.</summary>
    private bool IsAnybodyElseHere(Room room) => world.Residents.Any(other => !room.Players.Contains(other) && other.Feature<LobbyVisits>().IsHere);

    /// <param name="rivals">None to fight neighbours, or the world itself.</param>
    private void Fight(Room room, Room? rivals)
    {
        var game = room.Game;
        var strength = StrengthOf(room);
        HashSet<string> taken = [.. room.Members.Concat(rivals?.Members ?? []).Select(static member => member.UUID)];
        Room[] sides = game.Sides == 1 ? [room] : [room, rivals ?? new Room(0, game)];
        foreach (var side in sides)
        {
            var needed = side.Players.Any() ? strength : strength - HandicapOf(room);
            while (!game.IsForFewer && !side.IsFull)
                side.Members.Add(Invite(game, needed, taken));
        }

        BattleOrder order = new(LobbyVisits.Describe(world, game), [.. sides.Select(static side => side.Members.ConvertAll(static member => member.Fight()))])
        {
            Quarry = game.Quarry,
            Rate = game.Bonus.Count > 0 ? game.Bonus[Math.Min(room.Members.Count, game.Bonus.Count) - 1] : 1
        };
        var battle = world.Battleground.Open(order, outcome => End(sides, outcome));
        foreach (var side in sides)
        {
            (side.Battle, side.Found) = (battle, world.Clock.Now);
            side.Tell(new S2C_FG_NotifyQueuing { Status = FightGame.QueuingStatus.QS_Finished });
            foreach (var member in side.Members.Where(static member => member.Player is not null))
            {
                member.Player!.Push(new S2C_FG_NotifyQueuingFinished { Ok = true, GameIndex = member.Key, Hostname = world.Battleground.Host, Hostport = world.Battleground.Port });
            }
        }
    }

    private void End(Room[] sides, BattleOutcome outcome)
    {
        foreach (var (number, side) in sides.Index())
        {
            Close(side);
            foreach (var visits in side.Players.Select(static player => player.Feature<LobbyVisits>()))
                visits.Tell(visits.Book(side.Game, outcome.SeenFrom(number), outcome.Winner == number));
        }
    }
}
