/*
 * Runs dungeons in groups, some open all the time and others for one week of a cycle, and pays a
 * first-victory reward per dungeon and week. Weeks are plain numbers: State.Counts holds the week
 * of a dungeon's last victory under Won and the last week paid under Paid, and comparing them with
 * the current week tells what can be claimed. Finish records a victory, Claim pays it within the
 * same week and SendRewards mails it later. Finish has to call SendRewards first, or a new victory
 * would overwrite an older unpaid one.
 */
using ClientCore;
using static ClientCore.Dungeon.StartResult;

namespace World;

/// <summary>
/// Dungeons for grown heroes, some of them open for a week in turn. Some heroes bring more there, and the first victory of
/// a week has a reward of its own.
/// </summary>
public sealed class ChallengeDungeons(Resident player) : DungeonMode(player)
{
    private const int DaysOfWeek = 7;

    /// <summary>No list of the client's names them.</summary>
    public override IReadOnlyList<Dungeon.Type> Types { get; } = [Dungeon.Type.T_Unknown];

    private List<ChallengeGroup> Groups => World.Content.Get<List<ChallengeGroup>>("challenge-groups");

    private bool IsUnlocked => Player.HasOpened(SystemOnOffManager.ESystemOnOffType.SOFT_ChallengeDungeonOpenLevel);

    /// <summary>Weeks begin on Mondays.</summary>
    private int Week => World.Clock.Today.DayNumber / DaysOfWeek;

    /// <summary>The weeks until those groups that take turns have all been open.</summary>
    private int Round => Groups.Max(static group => group.Week ?? 0) + 1;

    /// <summary>
    /// The first reason that applies is returned: a dungeon that is in no group, closed or not
    /// reached, then the level, then vitality.
    /// </summary>
    public override Dungeon.StartResult Check(Dungeon dungeon, IReadOnlyList<Card> team) =>
        Find(dungeon) is not { } group || !IsOpen(group) || !IsReached(dungeon) ? SR_NotOpen
        : !IsUnlocked || State.Player.Level < dungeon.LevelLimitation ? SR_LevelLimitation
        : State.Player.Vitality < dungeon.VitalityNeed ? SR_NoEnoughVitality
        : SR_Ok;

    public override int AttemptsLeft(Dungeon dungeon) => Find(dungeon) is null ? 0 : base.AttemptsLeft(dungeon);

    /// <summary>The first victory's reward waits in its group.</summary>
    public override List<Reward> ExtrasOf(Dungeon dungeon) => [];

    public override Dungeon.Settlement Finish(Dungeon dungeon, IReadOnlyList<Card> team, C2S_FinishDungeon result)
    {
        SendRewards();
        if (result.Win)
        {
            // Stars keeps the victory for good and drives IsPassed, while the count below matters
            // for the weekly reward.
            State.Stars[dungeon.ID] = 1;
            State.Counts[Won(dungeon.ID)] = Week;
        }
        return base.Finish(dungeon, team, result);
    }

    /// <summary>What was won in an earlier week and not claimed comes by mail.</summary>
    internal void SendRewards()
    {
        foreach (var id in Groups.SelectMany(static group => group.Dungeons))
        {
            var won = State.Counts.GetValueOrDefault(Won(id));
            // A dungeon never won reads 0 for both marks and is skipped, as 0 >= 0. A victory of
            // the current week is left for Claim.
            if (won == Week || State.Counts.GetValueOrDefault(Paid(id)) >= won)
                continue;
            // Marks the week of the victory, not the current one: won in week 105 and mailed in
            // 106, Paid becomes 105. If it became 106, a victory later in that week would be
            // refused as already paid.
            State.Counts[Paid(id)] = won;
            Player.Feature<Letters>().Deliver(DungeonSet.Instance.getDungeon(id).Name, "The week is over, and your reward still lay there.", ScriptOf(id).First);
        }
    }

    /// <summary>
    /// Adds up what the heroes of the team bring; one that the group does not list adds 0.
    /// </summary>
    protected override int BonusOf(Dungeon dungeon, IReadOnlyList<Card> team) =>
        Find(dungeon) is { } group ? team.Sum(hero => group.Heroes.GetValueOrDefault(hero.ID)) : 0;

    private S2C_GetChallengeDungeons GetGroups(C2S_GetChallengeDungeons request) => new() { Groups = [.. Groups.Select(Tell)] };

    private S2C_GetChallengeDungeonGroup GetGroup(C2S_GetChallengeDungeonGroup request) =>
        new() { Group = Groups.Find(group => group.ID == request.GroupID) is { } group ? Tell(group) : null };

    private S2C_ClaimChallengeDungeonPassReward Claim(C2S_ClaimChallengeDungeonPassReward request)
    {
        // The comparison with true also catches an unknown group, where the left side is null.
        if (Groups.Find(group => group.ID == request.GroupID)?.Dungeons.Contains(request.DungeonID) != true)
            return new S2C_ClaimChallengeDungeonPassReward { Result = SysError.E_InvalidDungeon };
        // A victory of an earlier week is refused here, because SendRewards mails its reward.
        if (!IsOfThisWeek(Won(request.DungeonID)))
            return new S2C_ClaimChallengeDungeonPassReward { Result = SysError.E_DungeonNotPassed };
        if (IsOfThisWeek(Paid(request.DungeonID)))
            return new S2C_ClaimChallengeDungeonPassReward { Result = SysError.E_Already };
        // Once this is set, a repeated request gets E_Already.
        State.Counts[Paid(request.DungeonID)] = Week;
        return new S2C_ClaimChallengeDungeonPassReward { Result = SysError.E_Ok, Rewards = Player.Grant(ScriptOf(request.DungeonID).First) };
    }

    private static string Won(int dungeon) => $"challenge {dungeon} won";

    private static string Paid(int dungeon) => $"challenge {dungeon} paid";

    /// <summary>
    /// A missing key reads as 0, which is far below the number of any current week and so does not
    /// match.
    /// </summary>
    private bool IsOfThisWeek(string key) => State.Counts.GetValueOrDefault(key) == Week;

    /// <summary>
    /// A dungeon listed in two groups is treated as part of the first.
    /// </summary>
    private ChallengeGroup? Find(Dungeon dungeon) => Groups.Find(group => group.Dungeons.Contains(dungeon.ID));

    private bool IsOpen(ChallengeGroup group) => WeeksUntil(group) == 0;

    /// <summary>
    /// A group without a Week is always open; the others wait for their turn. With Round 4, Week %
    /// Round 3 and a group of week 1, (1 - 3 + 4) % 4 gives 2 weeks. Adding Round keeps the
    /// difference from going negative.
    /// </summary>
    private int WeeksUntil(ChallengeGroup group) => group.Week is { } week ? (week - Week % Round + Round) % Round : 0;

    private ChallengeDungeon.Group Tell(ChallengeGroup group)
    {
        // Multiplying the week number back gives its Monday at midnight. A closed group shows the
        // dates of its next turn, an always open one those of the current week.
        var begin = DateOnly.FromDayNumber((Week + WeeksUntil(group)) * DaysOfWeek).ToDateTime(default);
        // EndTime is one minute before the next Monday, so Sunday 23:59. Flag is 1 for an open
        // group that takes turns and has no victory yet this week.
        return new ChallengeDungeon.Group
        {
            GroupID = group.ID,
            GroupName = group.Name,
            GroupImageUrl = $"{group.Picture}",
            GroupBackgroundImageUrl = group.Background,
            AlwaysOpen = group.Week is null,
            Opened = IsOpen(group),
            Flag = group.Week is not null && IsOpen(group) && !group.Dungeons.Exists(dungeon => IsOfThisWeek(Won(dungeon))) ? 1 : 0,
            BeginTime = World.Clock.Tell(begin),
            EndTime = World.Clock.Tell(begin.AddDays(DaysOfWeek).AddMinutes(-1)),
            Dungeons =
            [
                .. group.Dungeons.Select(DungeonSet.Instance.getDungeon).Select(dungeon => new Dungeon.MetaData
                {
                    ID = dungeon.ID,
                    Name = dungeon.Name,
                    Type = dungeon.DungeonType,
                    CanChallenge = IsOpen(group) && IsReached(dungeon),
                    IsPassed = State.Stars.ContainsKey(dungeon.ID)
                })
            ],
            PassRewards = new(group.Dungeons.Select(id => KeyValuePair.Create(id, new ChallengeDungeon.PassReward
            {
                DungeonID = id,
                CanClaim = IsOfThisWeek(Won(id)) && !IsOfThisWeek(Paid(id)),
                Claimed = IsOfThisWeek(Paid(id)),
                Rewards = ScriptOf(id).First
            }))),
            BonusCards = [.. group.Heroes.Select(static hero => new ChallengeDungeon.BonusCard { CardID = hero.Key, Percent = hero.Value })]
        };
    }
}
