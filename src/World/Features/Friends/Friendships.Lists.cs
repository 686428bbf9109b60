/*
 * Builds the lists of friends, applicants and strangers that a player sees. Residents and
 * neighbours are both handled as Neighbour, so the same descriptions serve for either. Life holds
 * mostly UUIDs, which are resolved when a list is built, and World.AwayOf tells how long somebody
 * has been gone. Show pushes the friends and the first page of applicants after somebody else has
 * changed them.
 */
using ClientCore;

namespace World;

// What players read of each other.
public partial class Friendships
{
    private bool IsOpen => Player.HasOpened(SystemOnOffManager.ESystemOnOffType.SOFT_Friend);

    /// <summary>
    /// True sorts above false, so in descending order those who are present come first.
    /// </summary>
    private IEnumerable<Neighbour> OtherPlayers =>
        World.Residents.Where(other => other != Player && other.Exists).OrderByDescending(static other => other.IsPresent).Select(Ladder.Describe);

    /// <summary>Some who are about as strong as the player; never the same ones all the time.</summary>
    private Neighbour[] StrangersLikePlayer
    {
        get
        {
            // With 5 suggestions the 10 strangers nearest in battle points are picked and then
            // shuffled, so a caller that takes the first few gets a changing choice. Fewer come
            // back when there are fewer strangers.
            Neighbour[] near = [.. World.Neighbours.All.Where(IsStranger).OrderBy(who => Math.Abs(who.BattlePoint - State.Player.BattlePoint)).Take(2 * Rules.Suggestions)];
            World.Random.Shuffle(near);
            return near;
        }
    }

    /// <summary>
    /// A feature without an entry gives 0, so it sets no lower limit.
    /// </summary>
    private int Gate(SystemOnOffManager.ESystemOnOffType feature) => World.Content.Get<Unlocks>("unlocks").Levels.GetValueOrDefault(feature);

    private bool IsOpenTo(Neighbour who) => who.Level >= Gate(SystemOnOffManager.ESystemOnOffType.SOFT_Friend);

    /// <summary>
    /// A request can stand in two places: in the player's own Asked, or among the applicants of
    /// another resident. For a neighbour FindPlayer finds nobody, and the comparison with true
    /// turns null into false.
    /// </summary>
    private bool HasAsked(Neighbour who) => Life.Asked.ContainsKey(who.UUID) || World.FindPlayer(who.UUID)?.Seen.Friendship.Applicants.Contains(Me) == true;

    /// <summary>
    /// Leaves out everybody who already has a tie to the player, in either direction, and those
    /// whose level is too low for friendships.
    /// </summary>
    private bool IsStranger(Neighbour who) => IsOpenTo(who) && !Life.Friends.Contains(who.UUID) && !Life.Applicants.Contains(who.UUID) && !HasAsked(who);

    private Neighbour? FindFriend(int index) => Friends.FirstOrDefault(friend => friend.Index == index);

    /// <summary>The same feature of another player; neighbours have none.</summary>
    private Friendships? Of(Neighbour who) => World.FindPlayer(who.UUID)?.Feature<Friendships>();

    /// <summary>Tells what somebody else has changed.</summary>
    private void Show()
    {
        // Nothing is lost for an absent player, as the lists are built from the kept state
        // whenever they are asked for.
        if (!Player.IsPresent)
            return;
        Player.Push(List());
        Player.Push(Applicants(1));
    }

    /// <summary>
    /// A player without a guild can't invite: the null from Seen compares as false.
    /// </summary>
    private S2C_GetFriendsInfo List() => new()
    {
        MaxFriendsCnt = Rules.MostFriends,
        CurFriendsCnt = Life.Friends.Count,
        IsCanInvitation = World.Guilds.Seen(Me)?.Allows(Me, GuildSystem.GuildPriviType.GPT_Invatation) == true,
        HasApply = Life.Applicants.Count > 0,
        GiveVitalityNum = Player.Today(GiftsSent),
        GiveVitalityMaxNum = Rules.GiftsADay,
        Friends = [.. Friends.Select(Describe)]
    };

    /// <summary>
    /// Pages count from 1, so page 2 skips one full page. OfType drops applicants who can't be
    /// found any more, which means a page can be shorter than Page while ApplyCnt still counts
    /// them.
    /// </summary>
    private S2C_GetApplyListInfos Applicants(int page) => new()
    {
        PageIndex = page,
        ApplyCnt = Life.Applicants.Count,
        MaxApplyNum = Rules.MostApplicants,
        ApplyFriends = [.. Life.Applicants.Skip((page - 1) * Page).Take(Page).Select(World.FindAnybody).OfType<Neighbour>().Select(DescribeApplicant)]
    };

    private Friend.FriendDetail Describe(Neighbour friend)
    {
        // Zero means online. LoginTime is the time away in whole seconds, cut off: 90.7 becomes
        // 90, and half a second gives 0 although IsOnline is false.
        var away = World.AwayOf(friend);
        return new Friend.FriendDetail
        {
            Index = friend.Index,
            UUID = friend.UUID,
            Name = friend.Name,
            HeadIcon = friend.HeadIcon,
            Level = friend.Level,
            VIPLevel = friend.VipLevel,
            BattlePoint = friend.BattlePoint,
            HasGuild = friend.Guild != "",
            IsOnline = away == TimeSpan.Zero,
            LoginTime = (int)away.TotalSeconds,
            GiveMeVitalityNum = Life.Gifts.GetValueOrDefault(friend.UUID),
            IsGiveSomeoneVitality = Player.Today(SentTo(friend.UUID)) > 0
        };
    }

    /// <summary>
    /// Unlike the description of a friend, this one says whether the two are friends already, since
    /// it may be shown for anybody.
    /// </summary>
    private Friend.RecommendFriend Introduce(Neighbour who)
    {
        var away = World.AwayOf(who);
        return new Friend.RecommendFriend
        {
            Index = who.Index,
            Name = who.Name,
            HeadIcon = who.HeadIcon,
            Level = who.Level,
            VIPLevel = who.VipLevel,
            BattlePoint = who.BattlePoint,
            IsFriend = Life.Friends.Contains(who.UUID),
            IsOnline = away == TimeSpan.Zero,
            LoginTime = (int)away.TotalSeconds
        };
    }

    private Friend.FriendApply DescribeApplicant(Neighbour who)
    {
        var away = World.AwayOf(who);
        return new Friend.FriendApply
        {
            Index = who.Index,
            Name = who.Name,
            HeadIcon = who.HeadIcon,
            Level = who.Level,
            VIPLevel = who.VipLevel,
            BattlePoint = who.BattlePoint,
            IsOnline = away == TimeSpan.Zero,
            LoginTime = (int)away.TotalSeconds
        };
    }
}
