using ClientCore;
using static ClientCore.Friend.Result;

namespace World;

// What the neighbours do about it: they answer when they have time, return favours, and come by themselves.
public partial class Friendships
{
    /// <summary>Seconds from a question or a present to the answer of somebody who is here.</summary>
    private const int Soonest = 4;
    private const int Latest = 20;

    private Sayings Sayings => World.Content.Get<Sayings>("sayings");

    /// <summary>Lets those neighbours act whose time has come.</summary>
    public void CatchUp()
    {
        if (!IsOpen)
            return;
        var hasChanged = ThinkOfPlayer();
        foreach (var who in Due(Life.Asked))
        {
            if (Refuse(who) != R_Ok)
                continue;
            Befriend(who);
            Player.Feature<Conversation>().Hear(who, Sayings.Welcome);
            hasChanged = true;
        }

        foreach (var who in Due(Life.Returning))
        {
            Life.Gifts[who.UUID] = Life.Gifts.GetValueOrDefault(who.UUID) + 1;
            Player.Feature<Conversation>().Hear(who, Sayings.Thanks);
            hasChanged = true;
        }

        if (hasChanged)
            Show();
    }

    private Friend.Result AskNeighbour(Neighbour who)
    {
        if (Life.Asked.Count >= Rules.MostApplicants)
            return R_FriendMyApplyFull;
        Life.Asked[who.UUID] = WhenReady(who);
        return R_Ok;
    }

    private void ThankLater(string uuid)
    {
        if (World.Neighbours.Find(uuid) is { } who && World.Random.NextDouble() < Rules.Gratitude)
            Life.Returning[uuid] = WhenReady(who);
    }

    /// <summary>Whoever is away answers when it is time to come back, and so does a player's neighbour after the player has left.</summary>
    private DateTimeOffset WhenReady(Neighbour who)
    {
        var pause = TimeSpan.FromSeconds(World.Random.Next(Soonest, Latest));
        while (who.AwayAt(World.Clock.Now + pause) > TimeSpan.Zero)
            pause += TimeSpan.FromMinutes(10);
        World.After(pause, CatchUp);
        return World.Clock.Now + pause;
    }

    private Neighbour[] Due(Dictionary<string, DateTimeOffset> plans)
    {
        string[] due = [.. plans.Where(plan => plan.Value <= World.Clock.Now).Select(static plan => plan.Key)];
        foreach (var uuid in due)
            plans.Remove(uuid);
        return [.. due.Select(World.Neighbours.Find).OfType<Neighbour>()];
    }

    /// <summary>Once a day, some friends send stamina and some strangers would like to be friends.</summary>
    private bool ThinkOfPlayer()
    {
        var today = World.Clock.Today;
        if (Life.Day == today)
            return false;
        Life.Day = today;
        foreach (var friend in Friends.Where(friend => !friend.IsPlayer && World.Random.NextDouble() < Rules.Kindness))
            Life.Gifts[friend.UUID] = Life.Gifts.GetValueOrDefault(friend.UUID) + 1;
        var callers = World.Random.Next(1, Rules.CallersADay + 1);
        foreach (var caller in StrangersLikePlayer.Take(callers))
        {
            if (Refuse(caller) == R_Ok && Life.Applicants.Count < Rules.MostApplicants)
                Life.Applicants.Insert(0, caller.UUID);
        }

        return true;
    }
}
