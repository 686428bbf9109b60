using ClientCore;

namespace World;

// The neighbours: they open rooms, come into those of players, and fight where nobody else does.
public partial class Lobby
{
    /// <summary>How many rooms of neighbours players always find.</summary>
    private const int RoomsOfGuests = 3;

    /// <summary>Guests are drawn from so many who are as strong as the players.</summary>
    private const int Choice = 8;

    /// <summary>So much weaker are the opponents for each victory that players are behind, and stronger for each that they are ahead.</summary>
    private const double Handicap = 0.25;

    /// <summary>Nobody is in two rooms.</summary>
    private HashSet<string> Taken => [.. rooms.Values.SelectMany(static room => room.Members).Select(static member => member.UUID)];

    /// <summary>Opens rooms until players have some to choose from.</summary>
    public void Welcome(LobbyRules.Game game, double strength)
    {
        var taken = Taken;
        while (game.HasRooms && OpenRooms(game.ID).Count() < RoomsOfGuests)
        {
            var room = Open(game, Invite(game, strength, taken));
            while (room.Members.Count < game.Players - 1 && world.Random.Next(2) == 0)
                Join(room, Invite(game, strength, taken));

            // Whoever finds no player goes on to something else.
            world.After(TimeSpan.FromSeconds(world.Random.Next(40, 120)), () =>
            {
                if (!room.Players.Any())
                    Close(room);
            });
        }
    }

    /// <summary>Somebody about as strong as the players, and old enough for the game.</summary>
    private RoomMember Invite(LobbyRules.Game game, double strength, HashSet<string> taken)
    {
        var guests = world.Neighbours.All.Where(guest => guest.Heroes.Count >= game.Heroes && !taken.Contains(guest.UUID))
            .Select(guest => (Guest: guest, Heroes: guest.Heroes.Take(game.Heroes)))
            .OrderBy(guest => guest.Guest.Level < game.Level).ThenBy(guest => Math.Abs(guest.Heroes.Average(Prowess.Of) - strength)).Take(Choice).ToArray();
        var (who, heroes) = guests[world.Random.Next(guests.Length)];
        taken.Add(who.UUID);
        return new RoomMember(who.UUID, who.Name, who.Level, null) { Heroes = [.. heroes] };
    }

    private static double StrengthOf(Room room) =>
        room.Members.Where(member => member.Player is not null || !room.Players.Any()).SelectMany(static member => member.Heroes).OfType<Card>()
            .Select(Prowess.Of).DefaultIfEmpty().Average();

    private static double HandicapOf(Room room) => Handicap * room.Players.Average(player => player.Feature<LobbyVisits>().ArrearsIn(room.Game));

    /// <summary>Lets neighbours come while players wait, and go when it takes too long. One who leads starts when all are there.</summary>
    private void KeepCompany(Room room)
    {
        if (!room.Game.HasRooms || room.HasCompany)
            return;
        room.HasCompany = true;
        var waited = 0;
        LookAgain();

        void LookAgain() => world.After(TimeSpan.FromSeconds(world.Random.Next(2, 6)), Look);

        void Look()
        {
            foreach (var gone in room.Members.Where(static member => member.HasGone()).ToList())
                Leave(room, gone);
            if (!rooms.ContainsKey(room.Index) || room.Battle != 0)
                return;
            waited++;
            if (room.IsQueued)
            {
                waited = 0;
            }
            else if (!room.IsFull)
            {
                if ((room.IsCalling || room.Members[0].Player is null) && world.Random.Next(3) > 0)
                    Join(room, Invite(room.Game, StrengthOf(room), Taken));
            }
            else if (room.Members[0].Player is null)
            {
                if (room.Members.TrueForAll(static member => member.IsReady))
                    Queue(room, null);
            }
            else if (waited > 20 && room.Guest is { } bored)
            {
                waited = 0;
                Leave(room, bored);
            }

            LookAgain();
        }
    }
}
