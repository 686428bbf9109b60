/*
 * Pays chests once a day for the seconds a player has spent here since midnight. StatusOf decides
 * each chest from today's count under its key and from Seconds; the list, the page and Act all go
 * by it. The key holds the chest's time, so chests need different times.
 */
using System.Text.Json;
using ClientCore;

namespace World;

/// <summary>Chests for the time that the player spends here, anew every day.</summary>
public sealed class OnlineTime(Resident player) : Feature(player), IRunsEvents
{
    private const int Ahead = 0;
    private const int Reached = 1;
    private const int Claimed = 2;

    public IEnumerable<Activity> Running => Boxes.Count == 0 ? [] : [EventBoard.Entry(World, EventID.OnlineTime, "Online time", Boxes.Exists(box => StatusOf(box) == Reached))];

    /// <summary>By the seconds that they take.</summary>
    private List<Prize> Boxes => World.Content.Find<List<Prize>>("online-time") ?? [];

    /// <summary>
    /// Reading this may change state: for a present player it calls Visit before it reads the
    /// count. StatusOf reads it again for each chest not yet claimed.
    /// </summary>
    private int Seconds
    {
        get
        {
            if (Player.IsPresent)
                Player.Visit();
            return Player.Done(Deed.SecondsHere, World.Clock.Now.Date);
        }
    }

    public object? Describe(int id) => id != EventID.OnlineTime || Boxes.Count == 0 ? null : new
    {
        Online = Seconds,
        AllGot = Boxes.TrueForAll(box => StatusOf(box) == Claimed),
        Rewards = Boxes.Select(box => new { Time = box.At, Status = StatusOf(box), Rewards = EventBoard.Form(box.Rewards) })
    };

    public object? Act(int id, JsonElement action)
    {
        if (id != EventID.OnlineTime)
            return null;
        if (Boxes.Find(box => box.At == action.At("Time").Int()) is not { } box)
            return EventBoard.Refuse("Unknown error");
        switch (StatusOf(box))
        {
            case Reached:
                // This count is what turns the chest to Claimed for the rest of the day.
                Player.CountToday(KeyOf(box));
                return EventBoard.Give(Player, box.Rewards);
            case Claimed:
                return EventBoard.Refuse("You have claimed this already.");
            default:
                return EventBoard.Refuse("This chest opens later today.");
        }
    }

    /// <summary>
    /// The claim is tested first. With 600 seconds, an unclaimed chest at 600 is Reached and one at
    /// 1800 is Ahead.
    /// </summary>
    private int StatusOf(Prize box) => Player.Today(KeyOf(box)) > 0 ? Claimed : Seconds >= box.At ? Reached : Ahead;

    private static string KeyOf(Prize box) => $"online {box.At}";
}
