/*
 * Runs events that are open on certain weekdays, each with several dungeons as its difficulties.
 * Check and Finish get a dungeon and look up its event with Find, while the requests name the
 * event by its ID. StateOf weighs day, attempts and rest in one place, and Check, the list, the
 * purchase and the marker CanDo all build on it. Finish writes what the others read: victories and
 * rest are kept per event, the first victory per dungeon in State.Stars. That entry is what later
 * lets TakeFirstReward pay out.
 */
using ClientCore;
using static ClientCore.ActivityDungeonExtraRewards;
using static ClientCore.Dungeon.StartResult;

namespace World;

/// <summary>The events of the day. A victory takes an attempt, a defeat some minutes; each difficulty has a reward for its first victory.</summary>
public sealed class DailyEvents(Resident player) : DungeonMode(player)
{
    /// <summary>
    /// In seconds, so two minutes.
    /// </summary>
    private const int RestAfterDefeat = 120;

    /// <summary>
    /// The dungeon types this mode answers for.
    /// </summary>
    public override IReadOnlyList<Dungeon.Type> Types { get; } = [Dungeon.Type.T_Activity];

    /// <summary>Marks what waits for the player today: a fight, or the reward for a first victory.</summary>
    public WhatCanDoType CanDo => Events.Exists(IsWaiting) ? WhatCanDoType.WCDT_ActivityDungeon : WhatCanDoType.WCDT_Unknown;

    private List<DailyEvent> Events => World.Content.Get<List<DailyEvent>>("daily-events");

    /// <summary>
    /// Day number 0 was a Monday, so Monday is 0 and Sunday 6. The days in the content must count
    /// the same way, unlike System.DayOfWeek, where Sunday is 0.
    /// </summary>
    private int DayOfWeek => World.Clock.Today.DayNumber % 7;

    /// <summary>
    /// The first reason that applies is the answer. The stricter of the two levels counts: an event
    /// from 20 with a dungeon from 30 needs 30. Vitality and the heroes are looked at only when
    /// StateOf finds nothing against the event.
    /// </summary>
    public override Dungeon.StartResult Check(Dungeon dungeon, IReadOnlyList<Card> team) =>
        Find(dungeon) is not { } one ? SR_NotOpen
        : State.Player.Level < Math.Max(one.Level, dungeon.LevelLimitation) ? SR_LevelLimitation
        : StateOf(one) switch
        {
            SysError.E_NotOpen => SR_NotOpen,
            SysError.E_NoEnoughChallengeNum => SR_NoEnoughChallgenNum,
            SysError.E_Cooldown => SR_Colddown,
            _ when State.Player.Vitality < dungeon.VitalityNeed => SR_NoEnoughVitality,
            _ => team.All(one.Admits) ? SR_Ok : SR_CardTypeError
        };

    /// <summary>
    /// A dungeon that belongs to no event has no attempts.
    /// </summary>
    public override int AttemptsLeft(Dungeon dungeon) => Find(dungeon) is { } one ? AttemptsLeft(one) : 0;

    /// <summary>The gold in the barrels. The first victory's reward waits in the events' window.</summary>
    public override List<Reward> ExtrasOf(Dungeon dungeon)
    {
        // Adds up the gold at all points of the script; points without a reward or with another
        // kind count 0. Barrels of 50 and 30 gold give 80.
        var gold = ScriptOf(dungeon).Script.OfType<Dungeon.DASceneObj>().SelectMany(static objects => objects.Points.Values)
            .Sum(static found => found is { RewardType: SceneObjReward.Type.SORT_Gold } ? found.Num : 0);
        // Without gold the list stays empty, rather than holding a reward of 0.
        return gold > 0 ? [new NReward(AttributeType.AT_Gold, gold)] : [];
    }

    public override Dungeon.Settlement Finish(Dungeon dungeon, IReadOnlyList<Card> team, C2S_FinishDungeon result)
    {
        // The dungeon must belong to an event, for the keys below need its ID. Check turns others
        // away with SR_NotOpen.
        var one = Find(dungeon)!;
        if (result.Win)
        {
            // Only victories use up attempts, and all difficulties of an event draw on the same
            // count.
            Player.CountToday(Won(one));
            Player.Count(Deed.Trials);
            // StatusOf and TakeFirstReward ask only whether the entry exists, so winning again
            // changes nothing for them.
            State.Stars[dungeon.ID] = 1;
        }
        else
        {
            // The whole event rests, not just the dungeon that was lost.
            State.EndTimes[Resting(one)] = World.Clock.Now.AddSeconds(RestAfterDefeat);
        }
        return base.Finish(dungeon, team, result);
    }

    /// <summary>
    /// Closed events are listed too, with their state and days. The loot of all difficulties is
    /// merged: pairs of type and ID compare by value, so Distinct leaves each item once.
    /// </summary>
    private S2C_GetActivityDungeonTypeInfo GetEvents(C2S_GetActivityDungeonTypeInfo request) => new()
    {
        Infos =
        [
            .. Events.Select(one => new ActivityDungeon.Info
            {
                ID = one.ID,
                Type = one.Heroes,
                Open = StateOf(one),
                ChallengeNum = AttemptsLeft(one),
                MaxChallengeNum = one.Attempts,
                LevelLimitation = one.Level,
                Colddown = RestOf(one),
                OpenDays = one.Days,
                Name = one.Name,
                Description = one.Description,
                Items =
                [
                    .. one.Dungeons.SelectMany(id => ScriptOf(id).Drops).SelectMany(static drop => drop.Rewards)
                        .OfType<IReward>().Select(item => (item.ItemType, item.ItemID)).Distinct().Select(item => new Dungeon.Loot { Type = item.ItemType, ID = item.ItemID })
                ]
            })
        ]
    };

    private S2C_GetActivityDungeons GetDungeons(C2S_GetActivityDungeons request)
    {
        if (Find(request.ID) is not { } one)
            return new S2C_GetActivityDungeons();
        // An event needs at least one dungeon, since the first one's vitality is shown for the
        // whole event.
        List<Dungeon> dungeons = [.. one.Dungeons.Select(DungeonSet.Instance.getDungeon)];
        return new S2C_GetActivityDungeons
        {
            ChallengeNum = AttemptsLeft(one),
            MaxChallengeNum = one.Attempts,
            Colddown = RestOf(one),
            VitalityNeed = dungeons[0].VitalityNeed,
            Infos = [.. dungeons.Select(dungeon => new ActivityDungeon.DungeonInfo { DungeonID = dungeon.ID, LevelLimitation = dungeon.LevelLimitation, Name = dungeon.Name })]
        };
    }

    private S2C_BuyActivityDungeonRes Buy(C2S_BuyActivityDungeonRes request)
    {
        S2C_BuyActivityDungeonRes reply = new() { Type = request.Type };
        // The request must name the kind of purchase that belongs to this event; otherwise nothing
        // is paid and Result stays unset.
        if (Find(request.ID) is not { } one || one.Purchase != request.Type)
            return reply;
        // Only a closed day prevents buying; a rest or attempts that are left do not.
        reply.Result = StateOf(one) == SysError.E_NotOpen ? SysError.E_NotOpen : Player.Feature<ResourceShop>().Pay(request.Type, 1);
        return reply;
    }

    /// <summary>
    /// Shows the plain rewards, without the factor that TakeFirstReward applies. An unknown event
    /// gives an empty list.
    /// </summary>
    private S2C_GetActivityDungeonFirstRewardInfo GetFirstRewards(C2S_GetActivityDungeonFirstRewardInfo request) => new()
    {
        ActivityID = request.ActivityID,
        Rewards =
        [
            .. (Find(request.ActivityID)?.Dungeons ?? []).Select(id => new ActivityDungeonFirstReward
            {
                DungeonID = id,
                Status = StatusOf(id),
                Rewards = ScriptOf(id).First
            })
        ]
    };

    private S2C_GetActivityDungeonFirstReward TakeFirstReward(C2S_GetActivityDungeonFirstReward request)
    {
        S2C_GetActivityDungeonFirstReward reply = new() { ActivityID = request.ActivityID, DungeonID = request.DungeonID };
        // Covers an unknown event, a dungeon from another event and one not yet won.
        if (Find(request.ActivityID)?.Dungeons.Contains(request.DungeonID) != true || !State.Stars.ContainsKey(request.DungeonID))
            return reply;
        // The factor is the one in force when the reward is claimed, not when the victory was won.
        // A null from Claim means it was taken before.
        var given = Player.Claim(FirstOf(request.DungeonID), ClientCore.Reward.Times(ScriptOf(request.DungeonID).First, Player.Feature<WorldEvents>().Raise(EventID.DoubleRewards, 1)));
        (reply.Result, reply.Rewards) = given is null ? (Result.R_Already, []) : (Result.R_Ok, given);
        return reply;
    }

    /// <summary>
    /// The claim is asked first, because the star stays after the reward is taken.
    /// </summary>
    private ActivityDungeonFristRewardStatus StatusOf(int dungeon) =>
        Player.HasClaimed(FirstOf(dungeon)) ? ActivityDungeonFristRewardStatus.ADFRS_Got
        : State.Stars.ContainsKey(dungeon) ? ActivityDungeonFristRewardStatus.ADFRS_CanGet
        : ActivityDungeonFristRewardStatus.ADFRS_CanNotGet;

    /// <summary>
    /// On an open day, an event that is resting or used up still counts while a first reward lies
    /// unclaimed.
    /// </summary>
    private bool IsWaiting(DailyEvent one) => State.Player.Level >= one.Level && StateOf(one) switch
    {
        SysError.E_Ok => true,
        SysError.E_NotOpen => false,
        _ => one.Dungeons.Exists(id => StatusOf(id) == ActivityDungeonFristRewardStatus.ADFRS_CanGet)
    };

    /// <summary>
    /// Finish counts under this key and AttemptsLeft reads it, so both must use the same text.
    /// </summary>
    private static string Won(DailyEvent one) => $"event {one.ID} won";

    /// <summary>
    /// Names the end time that Finish sets and RestOf reads.
    /// </summary>
    private static string Resting(DailyEvent one) => $"event {one.ID} rests";

    private DailyEvent? Find(int id) => Events.Find(one => one.ID == id);

    private DailyEvent? Find(Dungeon dungeon) => Events.Find(one => one.Dungeons.Contains(dungeon.ID));

    /// <summary>
    /// With 3 attempts, 1 bought and 2 victories, 2 are left. StateOf compares with exactly 0, so
    /// the result must not fall below it.
    /// </summary>
    private int AttemptsLeft(DailyEvent one) => Math.Max(0, one.Attempts + Player.Feature<ResourceShop>().BoughtToday(one.Purchase) - Player.Today(Won(one)));

    /// <summary>The seconds until the next attempt.</summary>
    private int RestOf(DailyEvent one) => Player.SecondsLeft(Resting(one));

    /// <summary>
    /// The order decides what the player is told: an event both used up and resting reports the
    /// missing attempts.
    /// </summary>
    private SysError StateOf(DailyEvent one) =>
        !one.Days.Contains(DayOfWeek) ? SysError.E_NotOpen
        : AttemptsLeft(one) == 0 ? SysError.E_NoEnoughChallengeNum
        : RestOf(one) > 0 ? SysError.E_Cooldown
        : SysError.E_Ok;
}
