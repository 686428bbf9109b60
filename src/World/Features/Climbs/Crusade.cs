/*
 * Runs a climb whose whole progress lies in State.Crusade: the levels passed, the failed mark and
 * what the heroes have left. Start opens a battle for the level at index Passed, and Finish books
 * its result; Sweep pays for a level without a battle. Both ways of winning end in Pass, which
 * adds the level's pay and moves Passed on. Reset swaps the climb for a new one. Resets and daily
 * earnings are counted apart from the climb, under keys of the day, so a reset doesn't renew them.
 */
using System.Numerics;
using ClientCore;
using static ClientCore.Dungeon.StartResult;

namespace World;

/// <summary>
/// The Ostrevand Crusade: one level after the other, with up to six heroes, whose wounds stay until the player begins it
/// anew. What was won well can be swept the next time, and hurts nobody.
/// </summary>
public sealed class Crusade(Resident player) : DungeonMode(player)
{
    /// <summary>
    /// Counts free and bought resets alike, so both the number left and the price follow from this
    /// one counter.
    /// </summary>
    private const string Resets = "crusade resets";

    public override IReadOnlyList<Dungeon.Type> Types { get; } = [Dungeon.Type.T_OstrevandCrusade];

    private CrusadeRules Rules => World.Content.Get<CrusadeRules>("crusade");

    /// <summary>None after the last one.</summary>
    private CrusadeRules.Level? Next => Rules.Levels.ElementAtOrDefault(State.Crusade.Passed);

    /// <summary>The first levels as far as all of them were won with every star.</summary>
    private int Sweepable => Rules.Levels.TakeWhile(level => State.StarsOf(level.Dungeon) >= AllStars).Count();

    /// <summary>
    /// With 1 free reset, 2 to buy and 1 used today, 1 + 2 - 1 = 2 are left.
    /// </summary>
    private int ResetsLeft => Rules.FreeResets + Player.TriesToBuy - Player.Today(Resets);

    /// <summary>
    /// The price grows with each reset beyond the free ones. With 1 free reset and a base price of
    /// 50, the first costs 0, the second 50 * (1 - 1 + 1) = 50 and the third 100.
    /// </summary>
    private int ResetPrice => Player.Today(Resets) < Rules.FreeResets ? 0 : Rules.ResetPrice * (Player.Today(Resets) - Rules.FreeResets + 1);

    /// <summary>Something can be swept, or a free reset leads out of a dead end.</summary>
    internal WhatCanDoType CanDo =>
        IsOpen && (State.Crusade.Passed < Sweepable || Player.Today(Resets) < Rules.FreeResets && (Next is null || State.Crusade.HasFailed))
            ? WhatCanDoType.WCDT_Endless
            : default;

    private bool IsOpen => Player.HasOpened(SystemOnOffManager.ESystemOnOffType.SOFT_EndlessTower);

    protected override bool HasStars => true;

    /// <summary>Its levels begin with a request of their own.</summary>
    public override Dungeon.StartResult Check(Dungeon dungeon, IReadOnlyList<Card> team) => SR_NotOpen;

    /// <summary>
    /// After the last level Next is null, and no ID equals null, so nothing counts any more.
    /// </summary>
    public override bool StillCounts(Dungeon dungeon) => dungeon.ID == Next?.Dungeon;

    public override Dungeon.Settlement Finish(Dungeon dungeon, IReadOnlyList<Card> team, C2S_FinishDungeon result)
    {
        // Runs for defeats too. It has to come before Pass, which adds to the settlement that it
        // returns.
        var settlement = base.Finish(dungeon, team, result);
        if (!result.Win)
            return settlement;
        // Only a victory moves the climb; after a defeat Passed stays, and Start offers the same
        // level again.
        Pass(settlement);
        return settlement;
    }

    private S2C_GetOstrevandCrusadeInfo GetInfo(C2S_GetOstrevandCrusadeInfo request)
    {
        // Wounds remembers this for the request for heroes that may follow; without it, that one
        // could answer with their lives in the tower.
        Player.Feature<Wounds>().Show(isTower: false);
        // CurLevel is the number of levels passed and so also the zero-based index of the next. At
        // the end it equals MaxLevel, the dungeon is -1 and no rewards are promised.
        return new S2C_GetOstrevandCrusadeInfo
        {
            Info = new Dungeon.OstrevandCrusadeInfo
            {
                CurLevel = State.Crusade.Passed,
                MaxLevel = Rules.Levels.Count,
                Failed = State.Crusade.HasFailed,
                RefreshNum = Player.Today(Resets),
                FreeRefreshNum = Math.Max(0, Rules.FreeResets - Player.Today(Resets)),
                RefreshPrice = ResetPrice,
                GoldPerDay = Player.Today(Earned(AttributeType.AT_Gold)),
                GoldMaxPerDay = Rules.GoldADay,
                ChallengeCoinPerDay = Player.Today(Earned(AttributeType.AT_ChallengeCoin)),
                ChallengeCoinMaxPerDay = Rules.CoinsADay,
                MaxRaidsLevel = Sweepable,
                CurDungeonID = Next?.Dungeon ?? -1,
                Rewards = Next is { } level ? Promised(level) : []
            }
        };
    }

    private S2C_StartOstrevandCrusadeBattle Start(C2S_StartOstrevandCrusadeBattle request)
    {
        // Hurt puts in what each hero has left in this climb, so the check for survivors and the
        // battle itself both see the wounds.
        var team = Player.FindTeam(request.CardIndex, PlayerState.TeamSize).ConvertAll(State.Crusade.Hurt);
        // The empty team has to be refused before the wounds are looked at: TrueForAll is true for
        // an empty list and would report a failed crusade.
        var result = !IsOpen ? SR_LevelLimitation
            : Next is null ? SR_MaxOstrevandCrusadeLevel
            : team.Count == 0 ? SR_MemberError
            : team.TrueForAll(static hero => hero.CurLife < 1) ? SR_OstrevandCrusadeFailed
            : SR_Ok;
        S2C_StartOstrevandCrusadeBattle reply = new() { Result = result, DungeonID = Next?.Dungeon ?? -1 };
        if (result != SR_Ok)
            return reply;

        // SR_Ok implies that there is a next level, so the ID is not -1 here.
        var dungeon = DungeonSet.Instance.getDungeon(reply.DungeonID);
        reply.TimeLimitation = dungeon.TimeLimitation;
        reply.Conditions = ScriptOf(dungeon).Stars;
        reply.BattleData = Player.Feature<Battles>().Begin("battle", dungeon, team);
        return reply;
    }

    private S2C_RaidsOstrevandCrusade Sweep(C2S_RaidsOstrevandCrusade request)
    {
        // Passed is an index, Sweepable a count: with 5 levels won with every star, the fifth can
        // be swept at Passed 4, and at Passed 5 the sweep is refused.
        DungeonRaids.Info info = new()
        {
            Result = Next is null ? DungeonRaids.Result.R_MaxOstrevandCrusadeLevel
                : State.Crusade.Passed >= Sweepable ? DungeonRaids.Result.R_MaxOstrevandCrusadeRaidsLevel
                : DungeonRaids.Result.R_Ok
        };
        if (info.Result == DungeonRaids.Result.R_Ok)
        {
            // The reward must be worked out before Pass, which makes Next another level.
            info.Settlement = Reward(DungeonSet.Instance.getDungeon(Next!.Dungeon), Player.Team);
            Pass(info.Settlement);
        }
        return new S2C_RaidsOstrevandCrusade { Info = info };
    }

    private S2C_ResetOstrevandCrusade Reset(C2S_ResetOstrevandCrusade request)
    {
        // Spending comes last, so that a refusal for the limit costs nothing.
        var result = ResetsLeft < 1 ? SysError.E_MaxNum
            : !Player.Spend(AttributeType.AT_Gems, ResetPrice) ? SysError.E_NoEnoughGems
            : SysError.E_Ok;
        if (result == SysError.E_Ok)
        {
            // Counted only after paying, because the count raises ResetPrice. The new Climb then
            // drops progress, wounds and the failed mark together.
            Player.CountToday(Resets);
            State.Crusade = new Climb();
        }
        return new S2C_ResetOstrevandCrusade { Result = result };
    }

    /// <summary>Pays for the level and leads on to the next one.</summary>
    private void Pass(Dungeon.Settlement settlement)
    {
        // Needs a level that is still ahead. It is taken before Passed grows, or the pay would be
        // that of the following level.
        var level = Next!;
        Player.Count(Deed.CrusadeLevels);
        settlement.Gold += Earn(AttributeType.AT_Gold, level.Gold, Rules.GoldADay);
        settlement.ChallengeCoin += Earn(AttributeType.AT_ChallengeCoin, level.Coins, Rules.CoinsADay);
        State.Crusade.Passed++;
        State.Crusade.HasFailed = false;
    }

    private int Earn(AttributeType kind, int amount, int mostADay) => Player.Earn(kind, amount, Earned(kind), mostADay);

    /// <summary>
    /// Yields nothing once the day's limit is reached, so that no reward of zero is promised.
    /// </summary>
    private IEnumerable<Reward> StillEarned(AttributeType kind, int amount, int mostADay) =>
        Player.Earnable(amount, Earned(kind), mostADay) is > 0 and var left ? [new NReward(kind, left)] : [];

    /// <summary>
    /// One counter a day for each kind, used for paying, for the promise and for what GetInfo
    /// shows.
    /// </summary>
    private static string Earned(AttributeType kind) => $"crusade {kind}";

    /// <summary>What the next victory may bring: what the day still allows, then what there is only once, then what chance gives.</summary>
    private List<Reward> Promised(CrusadeRules.Level level)
    {
        var dungeon = DungeonSet.Instance.getDungeon(level.Dungeon);
        return
        [
            .. StillEarned(AttributeType.AT_ChallengeCoin, level.Coins, Rules.CoinsADay), .. StillEarned(AttributeType.AT_Gold, level.Gold, Rules.GoldADay),
            .. ExtrasOf(dungeon), .. ScriptOf(dungeon).Drops.SelectMany(static drop => drop.Rewards)
        ];
    }
}
