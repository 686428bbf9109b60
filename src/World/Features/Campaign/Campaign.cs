/*
 * Runs the stages of the three campaign modes: whether one may be started, what a win or a sweep
 * books, the buying of new attempts, and the views of chapters and stages. Battles calls Check
 * before a fight and Finish when its result is booked; a sweep skips the fight and goes straight
 * to the inherited Reward. Both ways end up in CountAttempt, which raises the day's counter that
 * AttemptsLeft reads. Refresh removes that counter for gems and raises a second one, which sets
 * the price and the limit of further refreshes.
 */
using ClientCore;

namespace World;

/// <summary>The road through the chapters: what is open, what was won, and sweeps of what was won well.</summary>
public sealed class Campaign(Resident player) : DungeonMode(player)
{
    private static readonly IReward Ticket = new(AttributeType.AT_Item, Item.Type.T_Material, 30010, 1);
    /// <summary>
    /// Tried by PayForSweep only after no ticket could be spent and the privilege was found.
    /// </summary>
    private static readonly NReward InPlaceOfATicket = new(AttributeType.AT_Gems, 1);

    /// <summary>The modes of the campaign.</summary>
    public static IReadOnlyList<Dungeon.Type> Stages { get; } = [Dungeon.Type.T_Normal, Dungeon.Type.T_Hero, Dungeon.Type.T_Purgatory];

    /// <summary>The stars of all chapters in all modes.</summary>
    public static int MostStars => AllStars * DungeonSet.Instance.Dungeons.Values.Count(dungeon => Stages.Contains(dungeon.DungeonType));

    public override IReadOnlyList<Dungeon.Type> Types => Stages;

    /// <summary>
    /// Makes the inherited Finish hand the result on to Reward, which then notes the stars and
    /// claims the first victory's reward.
    /// </summary>
    protected override bool HasStars => true;

    /// <summary>
    /// The first condition that fails names the result. Attempts are compared with 0 and not with
    /// "less than 1", because AttemptsLeft gives −1 for a stage without a limit.
    /// </summary>
    public override Dungeon.StartResult Check(Dungeon dungeon, IReadOnlyList<Card> team) =>
        !IsReached(dungeon) ? Dungeon.StartResult.SR_NotOpen
        : State.Player.Level < dungeon.LevelLimitation ? Dungeon.StartResult.SR_LevelLimitation
        : AttemptsLeft(dungeon) == 0 ? Dungeon.StartResult.SR_NoEnoughChallgenNum
        : State.Player.Vitality < dungeon.VitalityNeed ? Dungeon.StartResult.SR_NoEnoughVitality
        : Dungeon.StartResult.SR_Ok;

    /// <summary>
    /// A defeat returns before the attempt is counted, so it costs none. Battles asks StillCounts
    /// before it calls this, so a win that comes after the last attempt was used isn't booked here.
    /// </summary>
    public override Dungeon.Settlement Finish(Dungeon dungeon, IReadOnlyList<Card> team, C2S_FinishDungeon result)
    {
        var settlement = base.Finish(dungeon, team, result);
        if (!result.Win)
            return settlement;
        CountAttempt(dungeon);
        return settlement;
    }

    /// <summary>The stages that may give one of these items, beside how far the player is with them.</summary>
    public IEnumerable<LootDungeon> SourcesOf(HashSet<(Item.Type Type, int ID)> items) => DungeonSet.Instance.Dungeons.Values
        .Where(dungeon => Types.Contains(dungeon.DungeonType)
            && World.Content.Find<DungeonScript>($"dungeons/{dungeon.ID}") is { } script
            && script.Drops.SelectMany(drop => drop.Rewards).Any(reward => reward is IReward item && items.Contains((item.ItemType, item.ItemID))))
        .Select(dungeon => new LootDungeon { DungeonID = dungeon.ID, Star = StarsOf(dungeon), Opened = IsReached(dungeon) });

    /// <summary>The chapters are the same in all modes.</summary>
    private S2C_GetDungeonGroups GetChapters(C2S_GetDungeonGroups request) => new()
    {
        Type = request.Type,
        DungeonGroups =
        [
            .. World.Content.Campaign.Chapters.Select(chapter =>
            {
                // Holds the chapter's stages of all three modes together, so the counts and stars
                // below are sums over the modes, whichever type was asked for.
                List<Dungeon> dungeons = [.. DungeonsOf(chapter.ID)];
                return new DungeonGroup
                {
                    ID = chapter.ID,
                    Name = chapter.Name,
                    ImgName = chapter.Picture,
                    DungeonNum = dungeons.Count,
                    OpenNum = dungeons.Count(IsReached),
                    CurStar = dungeons.Sum(StarsOf),
                    MaxStar = dungeons.Count * AllStars
                };
            })
        ]
    };

    /// <summary>By chapter, or all of a kind.</summary>
    private S2C_GetDungeons GetDungeons(C2S_GetDungeons request) => new()
    {
        Selector = request.Selector,
        Dungeons =
        [
            .. (request.Selector < 0
                ? DungeonsOf(-request.Selector)
                : DungeonSet.Instance.Dungeons.Values.Where(dungeon => dungeon.DungeonType == (Dungeon.Type)request.Selector))
            .Select(Describe)
        ]
    };

    /// <summary>
    /// Describes a dungeon of whatever kind, not just of the campaign: attempts and extras are
    /// asked of the mode that runs it, and this one stands in where there is none.
    /// </summary>
    private S2C_GetDungeonInfo GetDungeon(C2S_GetDungeonInfo request)
    {
        var dungeon = DungeonSet.Instance.getDungeon(request.DungeonID);
        // Without a script there are no drops, enemies or star conditions to show, so the answer
        // carries nothing but the ID, set on the Detail that the reply already holds.
        if (World.Content.Find<DungeonScript>($"dungeons/{request.DungeonID}") is not { } script)
            return new S2C_GetDungeonInfo { Detail = { ID = request.DungeonID } };
        var mode = Player.ModeOf(dungeon.DungeonType) ?? this;
        var attempts = mode.AttemptsLeft(dungeon);
        // Raised by the same event as in Reward, so that the gold shown agrees with the gold paid
        // where the team brings no bonus.
        var gold = Player.Feature<WorldEvents>().Raise(EventID.GoldRush, dungeon.Gold);
        // Drops are listed here whatever their chance, so an extra is something the victory may
        // bring, not a promise.
        List<Reward> extras = [.. mode.ExtrasOf(dungeon), .. script.Drops.SelectMany(static drop => drop.Rewards).OfType<NReward>()];

        // Whoever reads of gold or experience there takes it for all that the victory brings.
        NReward[] usual = [new(AttributeType.AT_Gold, gold), new(AttributeType.AT_Experience, dungeon.Experience)];
        // The usual gain joins only if an extra of its type exists: with 100 extra gold and 500
        // usual gold both go into the sum, but without extra gold the 500 appears in the Gold
        // field alone. Reward needs its namespace here because the inherited method Reward hides
        // the type's name.
        extras = ClientCore.Reward.Sum([.. extras, .. usual.Where(gain => extras.Exists(extra => extra.Type == gain.Type))]);
        return new S2C_GetDungeonInfo
        {
            Detail = new Dungeon.Detail
            {
                ID = dungeon.ID,
                Type = dungeon.DungeonType,
                GameType = dungeon.DungeonGameType,
                Star = StarsOf(dungeon),
                StarFlags = State.Stars.GetValueOrDefault(dungeon.ID),
                Vitality = dungeon.VitalityNeed,
                ChallengeNum = attempts,
                MaxChallengeNum = dungeon.ChallengeNum,
                CanChallenge = IsReached(dungeon) && attempts != 0,
                Experience = dungeon.Experience,
                CardExperience = Player.Feature<WorldEvents>().Raise(EventID.Drill, dungeon.CardExperience),
                Gold = gold,
                Honours = dungeon.Honours,
                RaidsItemType = Ticket.ItemType,
                RaidsItemID = Ticket.ItemID,
                RaidsItemNumOwned = Player.Has(Ticket),
                StarConditions = script.Stars,
                Monsters = [.. script.Enemies],
                Items =
                [
                    .. script.Drops.SelectMany(drop => drop.Rewards).OfType<IReward>()
                        .Select(item => new Dungeon.Loot { Type = item.ItemType, ID = item.ItemID })
                ],
                ExtraReward = extras,
                Name = dungeon.Name,
                Description = dungeon.Description
            }
        };
    }

    /// <summary>
    /// The stage is checked before the ticket or gem is spent, so a refused sweep costs nothing.
    /// Reward gets no battle result, so a sweep books no stars and no first reward; the player's
    /// current team does the learning.
    /// </summary>
    private S2C_RaidsDungeon Sweep(C2S_RaidsDungeon request)
    {
        var dungeon = DungeonSet.Instance.getDungeon(request.DungeonID);
        DungeonRaids.Info info = new() { Result = CheckSweep(dungeon) };
        if (info.Result == DungeonRaids.Result.R_Ok)
            info.Result = PayForSweep();
        if (info.Result == DungeonRaids.Result.R_Ok)
        {
            CountAttempt(dungeon);
            info.Settlement = Reward(dungeon, Player.Team);
        }
        return new S2C_RaidsDungeon { Info = info };
    }

    private S2C_GetDungeonRefreshInfo GetRefreshPrice(C2S_GetDungeonRefreshInfo request) => new()
    {
        DungeonID = request.DungeonID,
        Price = RefreshPrice(request.DungeonID),
        Num = Player.TriesToBuy - Player.Today($"refreshed {request.DungeonID}"),
        MaxNum = Player.TriesToBuy
    };

    /// <summary>
    /// Spending stands last among the conditions, so gems leave the player only when all the others
    /// have passed. A stage without a limit has −1 attempts left and is answered with
    /// RR_NotRequired.
    /// </summary>
    private S2C_RefreshDungeon Refresh(C2S_RefreshDungeon request)
    {
        var dungeon = DungeonSet.Instance.getDungeon(request.DungeonID);
        var result = !Types.Contains(dungeon.DungeonType) ? Dungeon.RefreshResult.RR_Failed
            : AttemptsLeft(dungeon) != 0 ? Dungeon.RefreshResult.RR_NotRequired
            : Player.Today($"refreshed {dungeon.ID}") >= Player.TriesToBuy ? Dungeon.RefreshResult.RR_NoEnoughNum
            : !Player.Spend(AttributeType.AT_Gems, RefreshPrice(dungeon.ID)) ? Dungeon.RefreshResult.RR_NoEnoughGems
            : Dungeon.RefreshResult.RR_Ok;
        if (result == Dungeon.RefreshResult.RR_Ok)
        {
            Player.CountToday($"refreshed {dungeon.ID}");
            // With the counter gone, AttemptsLeft starts again from the full ChallengeNum. The
            // refresh counter stays, or the price and the daily limit would start over as well.
            State.CountsToday.Remove($"attempts {dungeon.ID}");
        }
        return new S2C_RefreshDungeon { Result = result };
    }

    /// <summary>
    /// The price grows with the refreshes of this stage today: 50 for the first, 100 for the
    /// second, 150 for the third.
    /// </summary>
    private int RefreshPrice(int dungeon) => 50 * (1 + Player.Today($"refreshed {dungeon}"));

    private static IEnumerable<Dungeon> DungeonsOf(int chapter) =>
        DungeonSet.Instance.Dungeons.Values.Where(dungeon => dungeon.GroupID == chapter && Stages.Contains(dungeon.DungeonType));

    /// <summary>
    /// Reward doesn't count attempts, so whoever calls it for a campaign stage must call this once
    /// too. A stage of T_Hero counts towards both deeds.
    /// </summary>
    private void CountAttempt(Dungeon dungeon)
    {
        Player.CountToday($"attempts {dungeon.ID}");
        Player.Count(Deed.Stages);
        if (dungeon.DungeonType == Dungeon.Type.T_Hero)
            Player.Count(Deed.HardStages);
    }

    /// <summary>
    /// A dungeon outside the campaign gets the same answer as one with too few stars, which keeps
    /// other modes' dungeons from being swept here.
    /// </summary>
    private DungeonRaids.Result CheckSweep(Dungeon dungeon) =>
        !Types.Contains(dungeon.DungeonType) || StarsOf(dungeon) < AllStars ? DungeonRaids.Result.R_Not3Star
        : AttemptsLeft(dungeon) == 0 ? DungeonRaids.Result.R_NoChallengeNum
        : State.Player.Vitality < dungeon.VitalityNeed ? DungeonRaids.Result.R_NoVitality
        : DungeonRaids.Result.R_Ok;

    /// <summary>A ticket, or a gem for players who may.</summary>
    private DungeonRaids.Result PayForSweep() =>
        Player.Spend(Ticket) ? DungeonRaids.Result.R_Ok
        : !Player.HasPrivilege(SystemOnOffManager.EVipPrivilege.VIP_MopupDungeonByGems) ? DungeonRaids.Result.R_NoItem
        : Player.Spend(InPlaceOfATicket) ? DungeonRaids.Result.R_Ok
        : DungeonRaids.Result.R_NoGems;
}
