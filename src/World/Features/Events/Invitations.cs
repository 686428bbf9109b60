/*
 * Runs two events, a daily reward for sharing and goals for the number of guests brought, and
 * handles the codes that guests enter. Codes aren't stored: each is cut from a player's UUID, so
 * Use searches the residents for its owner. Use then pays the guest and raises the Guests count in
 * the host's state, against which StatusOf measures the host's goals. Without invitation rules
 * neither event is listed or described.
 */
using System.Text.Json;
using ClientCore;

namespace World;

/// <summary>Players tell others of this world. Whoever comes enters the code of the one who has brought them.</summary>
public sealed class Invitations(Resident player) : Feature(player), IRunsEvents
{
    private const int CodeLength = 8;
    private const string Shared = "shared the game";
    /// <summary>
    /// Serves both as the key of the counter in State.Counts and as the beginning of each goal's
    /// claim key, such as "invited guests 5".
    /// </summary>
    private const string Guests = "invited guests";
    private const string Used = "invite code used";

    public IEnumerable<Activity> Running => Rules is null ? [] :
    [
        Entry(EventID.Sharing, "Share", hasReward: Player.Today(Shared) == 0),
        Entry(EventID.Inviting, "Invite", hasReward: Rules.Goals.Exists(goal => StatusOf(goal) == 1))
    ];

    private InvitationRules? Rules => World.Content.Find<InvitationRules>("invitations");

    public object? Describe(int id) => (id, Rules) switch
    {
        (EventID.Sharing, { } rules) => new { Content = rules.ShareWords, Url = "", Rewards = EventBoard.Form(rules.Share) },
        (EventID.Inviting, { } rules) => new
        {
            CurInvites = State.Counts.GetValueOrDefault(Guests),
            Rewards = rules.Goals.Select(goal => new { Num = goal.At, Status = $"{StatusOf(goal)}", Rewards = EventBoard.Form(goal.Rewards) }),
            InvitedRewards = EventBoard.Form(rules.Guest),
            CodeRewards = EventBoard.Form(rules.Code),
            Content = string.Format(rules.Words, CodeOf(State)),
            Url = ""
        },
        _ => null
    };

    public object? Act(int id, JsonElement action) => (id, Rules) switch
    {
        (EventID.Sharing, { } rules) => Share(rules),
        (EventID.Inviting, { } rules) => Claim(rules, action.At("Num").Int()),
        _ => null
    };

    /// <summary>
    /// The last eight characters of the UUID in capitals; a shorter UUID would throw here.
    /// </summary>
    private static string CodeOf(PlayerState state) => state.Player.UUID[^CodeLength..].ToUpperInvariant();

    private static string KeyOf(Prize goal) => $"{Guests} {goal.At}";

    private Activity Entry(int id, string name, bool hasReward)
    {
        // The entry runs from this midnight to the next, so the list shows a fresh one-day window
        // each day.
        var today = World.Clock.Now.Date;
        return EventBoard.Entry(World, id, name, today, today.AddDays(1), hasReward);
    }

    private object Share(InvitationRules rules)
    {
        if (Player.Today(Shared) > 0)
            return EventBoard.Refuse("You have shared the game today already.");
        // Counted before the reward is given, so a second share on the same day meets the check
        // above.
        Player.CountToday(Shared);
        return EventBoard.Give(Player, rules.Share);
    }

    private object Claim(InvitationRules rules, int guests)
    {
        if (rules.Goals.Find(goal => goal.At == guests) is not { } goal || StatusOf(goal) != 1)
            return EventBoard.Refuse("More of your friends have to come for this.");
        return EventBoard.Claim(Player, KeyOf(goal), goal.Rewards);
    }

    /// <summary>
    /// 2 is claimed, 1 is ready, 0 is too few guests. Claims don't lower the count, so three guests
    /// satisfy goals at 1 and at 3 alike.
    /// </summary>
    private int StatusOf(Prize goal) => Player.HasClaimed(KeyOf(goal)) ? 2 : State.Counts.GetValueOrDefault(Guests) >= goal.At ? 1 : 0;

    /// <summary>Every player was brought here by one other at most.</summary>
    private S2C_UseInviteCode Use(C2S_UseInviteCode request)
    {
        var code = request.Code.Trim();
        // A player's own code finds nobody, and case doesn't matter. Should two codes be equal,
        // the first resident found is the host.
        var host = World.Residents.FirstOrDefault(other => other != Player && other.Exists && string.Equals(CodeOf(other.Seen), code, StringComparison.OrdinalIgnoreCase));
        if (host is null || Rules is not { } rules)
            return new S2C_UseInviteCode { Result = SysError.E_InvalidCode };
        // Comes after the host is found, so a mistyped code doesn't use up the player's one claim.
        // Null is answered as used, and then no host is credited.
        if (Player.Claim(Used, rules.Code) is null)
            return new S2C_UseInviteCode { Result = SysError.E_Used };
        Player.Feature<Letters>().Deliver("Welcome from a friend", $"{Letters.Plain(host.Seen.Player.Name)} is glad that you have come.", rules.Guest);
        host.State.Counts[Guests] = host.State.Counts.GetValueOrDefault(Guests) + 1;
        return new S2C_UseInviteCode { Result = SysError.E_Ok };
    }
}
