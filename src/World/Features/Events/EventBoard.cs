using System.Text.Json;
using ClientCore;

namespace World;

/// <summary>What is on for some time, whoever runs it.</summary>
public sealed class EventBoard(Resident player) : Feature(player)
{
    /// <summary>What a letter says about rewards that nobody has claimed in time.</summary>
    internal const string Unclaimed = "You have earned this, and not claimed it in time. Here it is.";
    private const int ManyYears = 10;

    private IEnumerable<IRunsEvents> Hosts => FeatureTable.RunningEvents.Select(Player.Feature).Cast<IRunsEvents>();

    /// <summary>An answer to whoever cannot do that.</summary>
    public static object Refuse(string reason) => new { Error = 1, ErrorMsg = reason };

    public static object NoDiamonds => Refuse("Not enough Diamonds");

    /// <summary>Gives a player what an action brings, and is the answer to it.</summary>
    public static object Give(Resident player, IEnumerable<Reward> rewards) => new { Error = 0, ErrorMsg = "", Rewards = Form(player.Grant(rewards)) };

    /// <summary>The same for what is there once: whoever has had what the key names gets nothing.</summary>
    public static object Claim(Resident player, string key, IEnumerable<Reward> rewards) =>
        player.Claim(key, []) is null ? Refuse("You have claimed this already.") : Give(player, rewards);

    /// <summary>Rewards as windows of events read them.</summary>
    public static int[][] Form(IEnumerable<Reward> rewards) => [.. rewards.Select(reward => reward.ToJson())];

    /// <summary>The entry in the list of events for one that runs from one time to another.</summary>
    public static Activity Entry(World world, int id, string name, DateTime begin, DateTime end, bool hasReward = false)
    {
        var now = world.Clock.Now.DateTime;
        return new()
        {
            ID = id,
            Name = name,
            CurStatus = now < begin ? Activity.Status.S_Incomming : now < end ? Activity.Status.S_Open : Activity.Status.S_Closed,
            HasReward = hasReward && now >= begin,
            BeginTime = world.Clock.Tell(begin),
            EndTime = world.Clock.Tell(end.AddMinutes(-1)),
            PassedTime = (int)(now - begin).TotalSeconds,
            LeftTime = (int)Math.Max(0, Math.Ceiling((end - now).TotalSeconds))
        };
    }

    /// <summary>The entry for an event that is always there.</summary>
    public static Activity Entry(World world, int id, string name, bool hasReward)
    {
        DateTime begin = new(world.Clock.Now.Year, 1, 1);
        return Entry(world, id, name, begin, begin.AddYears(ManyYears), hasReward);
    }

    /// <summary>The entry for the round of an event that is open or comes next.</summary>
    public static Activity Entry(World world, RecurringEvent known, bool hasReward = false)
    {
        var now = world.Clock.Now.DateTime;
        return Entry(world, known.ID, known.Name, known.BeginAt(now), known.EndAt(now), hasReward);
    }

    private S2C_GetActivityList List(C2S_GetActivityList request) =>
        new() { Activities = [.. Hosts.SelectMany(host => host.Running).OrderBy(activity => activity.ID)] };

    private S2C_GetActivityInfo Describe(C2S_GetActivityInfo request) => new()
    {
        ActID = request.ActID,
        JsonString = Text(Hosts.Select(host => host.Describe(request.ActID)).FirstOrDefault(found => found is not null) ?? new { })
    };

    private S2C_DoActivityAction Act(C2S_DoActivityAction request) => new() { ActID = request.ActID, JsonString = Text(Do(request.ActID, request.Action)) };

    private object Do(int id, string wish)
    {
        try
        {
            var action = JsonForm.Parse(wish.Length > 0 ? wish : "{}");
            return Hosts.Select(host => host.Act(id, action)).FirstOrDefault(done => done is not null) ?? Refuse("This event is over.");
        }
        catch (FormatException)
        {
            return Refuse("Unknown error");
        }
    }

    private static string Text(object answer) => JsonSerializer.Serialize(answer);
}
