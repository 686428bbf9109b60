/*
 * Keeps a player's friendships and answers the client's requests about them: finding people,
 * asking, accepting, parting, and sending or taking stamina. The requests work on the stored
 * FriendLife, whose lists hold UUIDs that are looked up in the world when needed. A new friendship
 * passes Refuse first and is then entered by Befriend. Where the other side is a player, his own
 * Friendships is changed in the same call and shown to him; a neighbour instead gets a planned
 * time, and CatchUp acts on it later.
 */
using ClientCore;
using static ClientCore.Friend.Result;

namespace World;

/// <summary>Whom a player knows: who asks whom, and who helps whom out with stamina. Whatever concerns another player is told there at once.</summary>
public sealed partial class Friendships(Resident player) : Feature(player)
{
    private const int Page = 10;
    /// <summary>
    /// The Index in a gift request that means all friends instead of one.
    /// </summary>
    private const int Everybody = -1;
    /// <summary>
    /// Counts the day's presents to all friends together, against GiftsADay; SentTo names the
    /// counter for a single friend.
    /// </summary>
    private const string GiftsSent = "friend gifts";

    /// <summary>
    /// UUIDs that nobody answers to are dropped here, so this can be shorter than Life.Friends,
    /// which the limits are checked against.
    /// </summary>
    public IEnumerable<Neighbour> Friends => Life.Friends.Select(World.FindAnybody).OfType<Neighbour>();

    /// <summary>The friends who play at the moment.</summary>
    public IEnumerable<Resident> Here => Life.Friends.Select(World.FindPlayer).OfType<Resident>().Where(static friend => friend.IsPresent);

    private FriendRules Rules => World.Content.Get<FriendRules>("friends");

    private FriendLife Life => State.Friendship;

    private string Me => State.Player.UUID;

    private static string SentTo(string uuid) => $"friend gift {uuid}";

    /// <summary>
    /// Catching up first puts answers that have come due, and the day's presents, into the list
    /// that is sent.
    /// </summary>
    private S2C_GetFriendsInfo List(C2S_GetFriendsInfo request)
    {
        CatchUp();
        return List();
    }

    private S2C_GetApplyListInfos Applicants(C2S_GetApplyFriends request)
    {
        CatchUp();
        return Applicants(Math.Max(1, request.PageIndex));
    }

    /// <summary>Other players come first, and then neighbours of the player's strength.</summary>
    private S2C_GetRecommendFriends Suggest(C2S_GetRecommendFriends request) => new()
    {
        MaxFriendsCnt = Rules.MostFriends,
        CurFriendsCnt = Life.Friends.Count,
        RecommendFriends =
        [
            .. OtherPlayers.Where(IsStranger).Concat(StrangersLikePlayer).Take(Rules.Suggestions).Select(Introduce)
        ]
    };

    /// <summary>
    /// A blank keyword must be caught, because Contains would match every name with it. Shorter
    /// names come first, so "Ann" stands before "Annabel" and isn't cut off by the page limit.
    /// </summary>
    private S2C_GetFriendsByKeyword Search(C2S_GetFriendsByKeyword request)
    {
        var word = request.Keyword.Trim();
        return new S2C_GetFriendsByKeyword
        {
            MaxFriendsCnt = Rules.MostFriends,
            CurFriendsCnt = Life.Friends.Count,
            FindFriends = word == "" ? [] :
            [
                .. OtherPlayers.Concat(World.Neighbours.All).Where(who => who.Name.Contains(word, StringComparison.OrdinalIgnoreCase))
                    .OrderBy(static who => who.Name.Length).Take(Page).Select(Introduce)
            ]
        };
    }

    private S2C_AddFriendByUUID Add(C2S_AddFriendByUUID request) => new() { Result = Ask(World.FindAnybody(request.UUID)) };

    /// <summary>
    /// Agreeing works only for somebody who is waiting among the applicants; any other way of
    /// adding is a new question.
    /// </summary>
    private S2C_AddFriendByIndex Add(C2S_AddFriendByIndex request)
    {
        var who = World.FindAnybody(request.Index);
        return new S2C_AddFriendByIndex
        {
            Index = request.Index,
            AddType = request.AddType,
            Result = request.AddType == Friend.addFrom.AF_AgreeAdd ? Accept(who) : Ask(who)
        };
    }

    /// <summary>Those for whom there is no room go on waiting.</summary>
    private S2C_BatchAddFriend Add(C2S_BatchAddFriend request) => new() { Result = All(Life.Applicants, uuid => Accept(World.FindAnybody(uuid)), R_FriendObjectNotExist) };

    /// <summary>
    /// Remove both takes the applicant off the list and tells whether he was there, so a second
    /// refusal gets R_FriendObjectNotExist.
    /// </summary>
    private S2C_DenyFriendApply Refuse(C2S_DenyFriendApply request) => new()
    {
        Index = request.Index,
        Result = World.FindAnybody(request.Index) is { } who && Life.Applicants.Remove(who.UUID) ? R_Ok : R_FriendObjectNotExist
    };

    private S2C_BatchDenyApply Refuse(C2S_BatchDenyApply request)
    {
        Life.Applicants.Clear();
        return new S2C_BatchDenyApply { Result = R_Ok };
    }

    private S2C_DelFriend Part(C2S_DelFriend request)
    {
        if (FindFriend(request.Index) is not { } friend)
            return new S2C_DelFriend { Index = request.Index, Result = R_NotFriends };
        Forget(friend.UUID);
        // A friendship between players is entered on both sides, so it has to be struck out on
        // both.
        if (Of(friend) is { } other)
        {
            other.Forget(Me);
            other.Show();
        }

        return new S2C_DelFriend { Index = request.Index, Result = R_Ok };
    }

    private S2C_GiveSomeoneVitality Give(C2S_GiveSomeoneVitality request) => new()
    {
        Index = request.Index,
        Result = request.Index == Everybody ? All(Life.Friends.Where(uuid => Player.Today(SentTo(uuid)) == 0), Give, Life.Friends.Count == 0 ? R_NotFriends : R_HaveBeenGaveSomeoneVatality)
            : FindFriend(request.Index) is { } friend ? Give(friend.UUID)
            : R_NotFriends
    };

    /// <summary>
    /// The presents leave the store in the same step that reads their number, so they can't be
    /// eaten twice.
    /// </summary>
    private S2C_ReceiveVitality Take(C2S_ReceiveVitality request) => FindFriend(request.Index) switch
    {
        null => new S2C_ReceiveVitality { Index = request.Index, Result = R_NotFriends },
        var friend when Life.Gifts.Remove(friend.UUID, out var gifts) => new S2C_ReceiveVitality { Index = request.Index, Result = R_Ok, Reward = Eat(gifts) },
        _ => new S2C_ReceiveVitality { Index = request.Index, Result = R_ReceiveVatalityFailed }
    };

    /// <summary>
    /// Adds up presents from former friends too, which the request for a single friend can't reach.
    /// The sum must be taken before the store is cleared.
    /// </summary>
    private S2C_BatchReceiveVitality Take(C2S_BatchReceiveVitality request)
    {
        var gifts = Life.Gifts.Values.Sum();
        Life.Gifts.Clear();
        return new S2C_BatchReceiveVitality { Result = R_Ok, Reward = Eat(gifts) };
    }

    /// <summary>
    /// Works on a copy, since Accept removes applicants from the very list that is passed in. All
    /// are tried before the results are judged: one success makes the whole a success, otherwise
    /// the first failure is told, or nobody if the list was empty.
    /// </summary>
    private static Friend.Result All(IEnumerable<string> people, Func<string, Friend.Result> act, Friend.Result nobody)
    {
        Friend.Result[] results = [.. people.ToArray().Select(act)];
        return results.Contains(R_Ok) ? R_Ok : results.FirstOrDefault(nobody);
    }

    private Friend.Result Ask(Neighbour? who)
    {
        if (Refuse(who) is var refusal and not R_Ok)
            return refusal;
        // If he is already waiting for the player's answer, asking him counts as consent, and they
        // become friends at once. Refuse has ruled out null by now.
        if (Life.Applicants.Contains(who!.UUID))
        {
            Befriend(who);
            Show();
            return R_Ok;
        }

        if (HasAsked(who))
            return R_FriendAlreadyApply;
        if (Of(who) is not { } other)
            return AskNeighbour(who);
        if (other.Life.Applicants.Count >= Rules.MostApplicants)
            return R_FriendSomeOneApplyFull;
        // The newest applicant goes to the front.
        other.Life.Applicants.Insert(0, Me);
        other.Show();
        return R_Ok;
    }

    /// <summary>
    /// Somebody who is refused, for want of room for example, stays among the applicants, because
    /// only Befriend takes him off.
    /// </summary>
    private Friend.Result Accept(Neighbour? who) => who is null || !Life.Applicants.Contains(who.UUID) ? R_FriendObjectNotExist
        : Refuse(who) is var refusal and not R_Ok ? refusal
        : Befriend(who);

    /// <summary>Why the player cannot be friends with somebody.</summary>
    private Friend.Result Refuse(Neighbour? who) => who is null ? R_FriendSomeOneIndexError
        : who.UUID == Me ? R_FriendMyIndexError
        : Life.Friends.Contains(who.UUID) ? R_FriendAlreadyExist
        : !IsOpen ? R_MyLevelLack
        : !IsOpenTo(who) ? R_SomeoneLevelLack
        : Life.Friends.Count >= Rules.MostFriends ? R_FriendMyCapacityFull
        : Of(who)?.Life.Friends.Count >= Rules.MostFriends ? R_FriendSomeoneCapacityFull
        : R_Ok;

    /// <summary>
    /// Checks nothing itself: callers must have had R_Ok from Refuse. It shows the change to the
    /// other player only; Ask and CatchUp call Show for this one.
    /// </summary>
    private Friend.Result Befriend(Neighbour who)
    {
        Remember(who.UUID);
        if (Of(who) is { } other)
        {
            other.Remember(Me);
            other.Show();
        }

        return R_Ok;
    }

    private Friend.Result Give(string uuid)
    {
        if (Player.Today(SentTo(uuid)) > 0)
            return R_HaveBeenGaveSomeoneVatality;
        if (Player.Today(GiftsSent) >= Rules.GiftsADay)
            return R_GiveVatalityLimited;
        // Three counts are kept: the day's total for the limit, the lasting deed, and the mark
        // that stops a second present to this friend today.
        Player.CountToday(GiftsSent);
        Player.Count(Deed.StaminaGifts);
        Player.CountToday(SentTo(uuid));
        if (World.FindPlayer(uuid)?.Feature<Friendships>() is { } other)
            other.Receive(Me);
        else
            ThankLater(uuid);
        return R_Ok;
    }

    private void Receive(string from)
    {
        // Presents that haven't been taken pile up by sender: a second one turns 1 into 2.
        Life.Gifts[from] = Life.Gifts.GetValueOrDefault(from) + 1;
        Show();
    }

    private NReward Eat(int gifts)
    {
        // With a Stamina of 5, three presents make one reward of 15.
        NReward stamina = new(AttributeType.AT_Vitality, gifts * Rules.Stamina);
        Player.Grant(stamina);
        return stamina;
    }

    private void Remember(string uuid)
    {
        // Friendship settles questions in both directions; entries left here would go on using up
        // places under MostApplicants.
        Life.Applicants.Remove(uuid);
        Life.Asked.Remove(uuid);
        Life.Friends.Add(uuid);
    }

    /// <summary>What he has sent before stays the player's.</summary>
    private void Forget(string uuid)
    {
        Life.Friends.Remove(uuid);
        // A neighbour who is no longer a friend doesn't return the last favour.
        Life.Returning.Remove(uuid);
    }
}
