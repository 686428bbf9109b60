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

    public void Join(Room room, RoomMember member)
    {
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
            room.Tell(new S2C_FG_NotifyTeamMasterChanged { UUID = room.Members[0].UUID });
        if (room is { IsQueued: true, Battle: 0 })
            StopQueue(room);
    }

    /// <summary>Lets a room wait for opponents.</summary>
    public void Queue(Room room, Resident? starter)
    {
        room.IsQueued = true;
        room.Tell(new S2C_FG_NotifyQueuing { Status = FightGame.QueuingStatus.QS_Start }, starter);

        // The leader hears that the queue has begun before it ends.
        world.After(TimeSpan.FromSeconds(1), () => Match(room));
        world.After(TimeSpan.FromSeconds(Rules!.Patience), () => Match(room, withGuests: true));
    }

    public void StopQueue(Room room, Resident? stopper = null)
    {
        room.IsQueued = false;
        room.Tell(new S2C_FG_NotifyQueuing { Status = FightGame.QueuingStatus.QS_Failed }, stopper);
    }

    private void Close(Room room)
    {
        room.IsQueued = false;
        rooms.Remove(room.Index);
    }

    private void Match(Room room, bool withGuests = false)
    {
        if (!room.IsQueued || room.Battle != 0)
            return;
        foreach (var away in room.Members.Where(static member => member.Player is { IsPresent: false }).ToList())
            Leave(room, away);
        if (!room.IsQueued)
            return;

        // Whoever fights the world has all that it takes.
        if (room.Game.Sides == 1)
        {
            Fight(room, null);
            return;
        }

        Room[] waiting = [.. rooms.Values.Where(other => other is { IsQueued: true, Battle: 0 } && other.Game == room.Game)];
        if (waiting.Length > 1)
            Fight(waiting[0], waiting[1]);
        else if (withGuests)
            Fight(room, null);
    }

    /// <param name="rivals">None to fight neighbours, or the world itself.</param>
    private void Fight(Room room, Room? rivals)
    {
        var game = room.Game;
        var strength = StrengthOf(room);
        HashSet<string> taken = [.. room.Members.Concat(rivals?.Members ?? []).Select(static member => member.UUID)];
        Room[] sides = game.Sides == 1 ? [room] : [room, rivals ?? new Room(0, game)];
        foreach (var side in sides)
        {
            while (game.Sides > 1 && !side.IsFull)
                side.Members.Add(Invite(game, strength, taken));
        }

        BattleOrder order = new(LobbyVisits.Describe(world, game), [.. sides.Select(static side => side.Members.ConvertAll(static member => member.Fight()))])
        {
            Rate = game.Bonus.Count > 0 ? game.Bonus[Math.Min(room.Members.Count, game.Bonus.Count) - 1] : 1
        };
        var battle = world.Battleground.Open(order, outcome => End(sides, outcome));
        foreach (var side in sides)
        {
            side.Battle = battle;
            side.Tell(new S2C_FG_NotifyQueuing { Status = FightGame.QueuingStatus.QS_Finished });
            foreach (var member in side.Members.Where(static member => member.Player is not null))
            {
                member.Player!.Feature<LobbyVisits>().Spend(game);
                member.Player.Push(new S2C_FG_NotifyQueuingFinished { Ok = true, GameIndex = member.Key, Hostname = world.Battleground.Host, Hostport = world.Battleground.Port });
            }
        }
    }

    private void End(Room[] sides, BattleOutcome outcome)
    {
        foreach (var (number, side) in sides.Index())
        {
            Close(side);
            foreach (var visits in side.Players.Select(static player => player.Feature<LobbyVisits>()))
                visits.Tell(visits.Book(side.Game, outcome, outcome.Winner == number));
        }
    }
}
