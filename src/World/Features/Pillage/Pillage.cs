/*
 * Lets a player raid others for pieces of artifacts and sell off the risk of being raided by
 * hiring a guard. Search picks targets for one piece and keeps them in Life as owners and robots,
 * and the client names a target by its place in those two lists joined, owners first. Owners are
 * fought: Start opens a duel and Finish settles it. Robots are beaten at once by Sweep. Both ways
 * spend an attempt through TakeAttempt and hand out loot through Plunder, which empties the lists
 * when a piece is won.
 */
using ClientCore;
using static ClientCore.SysError;

namespace World;

/// <summary>The hunt for pieces of artifacts in the mines of others, and what keeps others away from the player's own.</summary>
public sealed class Pillage(Resident player) : Feature(player)
{
    private const int Owners = 3;
    private const int Robots = 2;
    private const int MostHeroes = 3;

    /// <summary>Whoever is no more levels away than this is about as far as the player.</summary>
    private const int Near = 5;

    /// <summary>
    /// Key in State.EndTimes for the moment up to which attempts have been refilled; the next one
    /// is due one Pause later.
    /// </summary>
    private const string CountedUntil = "pillage attempt";
    /// <summary>
    /// Key in EndTimes for the end of the guard. Without an entry the default moment is long past,
    /// so the mine counts as unguarded.
    /// </summary>
    private const string Guarded = "pillage guard";

    private static readonly NReward Attempt = new(AttributeType.AT_PillagePoint, 1);

    /// <summary>
    /// Null in a world without raids. IsOpen tests for that, so it has to be asked before anything
    /// that reads the rules.
    /// </summary>
    private PillageRules Rules => MineRaids.RulesOf(World)!;

    private PillageLife Life => State.Pillage;

    private TimeSpan Pause => TimeSpan.FromMinutes(Rules.Pause);

    /// <summary>
    /// The first entry must be an item reward, since an empty list or another kind of reward throws
    /// here.
    /// </summary>
    private IReward Guard => (IReward)Rules.Guard[0];

    /// <summary>Whether others can hunt in the player's mine now.</summary>
    internal bool IsExposed => IsOpen && Player.Seen.EndTimes.GetValueOrDefault(Guarded) <= World.Clock.Now;

    /// <summary>The heroes who defend the player's mine.</summary>
    internal List<Card> Defence => Player.Seen.DefenceOf(Player.Seen.Pillage.Team, MostHeroes);

    /// <summary>
    /// Part of IsExposed too: a player who has not opened raids cannot be raided either.
    /// </summary>
    private bool IsOpen => MineRaids.RulesOf(World) is not null && Player.HasOpened(SystemOnOffManager.ESystemOnOffType.SOFT_Pillage);

    private bool CanSweep => State.Stars.ContainsKey(World.Content.Get<Unlocks>("unlocks").Dungeons.GetValueOrDefault(SystemOnOffManager.ESystemOnOffDungeonType.SOFDP_PillageSweep));

    private S2C_GetPillageTargets Search(C2S_GetPillageTargets request)
    {
        S2C_GetPillageTargets reply = new() { Info = { ItemType = request.ItemType, ItemID = request.ItemID } };
        // The item must be a piece that one of the player's recipes uses; otherwise the reply
        // names the item and has no targets.
        if (!IsOpen || !Player.Feature<Workshop>().Recipes.Exists(recipe => MineRaids.IsPiece(request.ItemType, request.ItemID) && recipe.Uses(request.ItemType, request.ItemID)))
            return reply;
        // Has to run before the reply is filled: it writes the CountedUntil entry, which is read
        // below without a fallback.
        Recover();
        // The same targets are kept between requests so that the places sent to the client still
        // fit when Start or Sweep gets them back. A new choice needs a reason: a wish for it, an
        // empty list, an owner now guarded or another piece.
        if (request.Refresh || Life.Owners.Count == 0 || Life.Owners.Exists(IsGuarded) || (Life.ItemType, Life.ItemID) != (request.ItemType, request.ItemID))
        {
            (Life.ItemType, Life.ItemID) = (request.ItemType, request.ItemID);
            // Reads the piece from Life, so that must be set first.
            Choose();
        }

        reply.Info.CurPillagePoint = Player.Has(Attempt);
        reply.Info.MaxPillagePoint = Rules.Attempts;
        // Seconds until the next attempt, rounded up, or 0 when none is missing. With a Pause of
        // 30 minutes and the last refill counted 10 minutes ago, this is 1200.
        reply.Info.PillagePointTime = Player.Has(Attempt) < Rules.Attempts ? (int)Math.Ceiling((State.EndTimes[CountedUntil] + Pause - World.Clock.Now).TotalSeconds) : 0;
        // Places are numbered before those who can no longer be found are dropped, so a gap does
        // not shift the numbers of the others.
        reply.Info.Targets = [.. Life.Owners.Concat(Life.Robots).Select(World.FindAnybody).Index().Where(static one => one.Item is not null).Select(one => Describe(one.Item!, one.Index))];
        return reply;
    }

    private S2C_GetPillageDefenseCards GetDefence(C2S_GetPillageDefenseCards request) => new() { Cards = Defence };

    private S2C_SetPillageDefenseCards SetDefence(C2S_SetPillageDefenseCards request)
    {
        if (Player.FindTeam(request.CardIndics, MostHeroes).Count == 0)
            return new S2C_SetPillageDefenseCards { Result = E_InvalidCard };
        Life.Team = request.CardIndics;
        return new S2C_SetPillageDefenseCards { Result = E_Ok };
    }

    private S2C_StartPillage Start(C2S_StartPillage request)
    {
        S2C_StartPillage reply = new() { TargetIndex = request.TargetIndex };
        var team = Player.FindTeam(request.CardIndics, MostHeroes);
        // Looks among the owners alone, so the place of a robot gives null and ends as an invalid
        // target.
        var target = Find(Life.Owners, request.TargetIndex);
        if (IsOpen)
            Recover();
        // The order matters: the null test shields the guard test. The attempt is merely checked
        // here and is spent when the battle is settled.
        reply.Result = !IsOpen ? E_NoEnoughLevel : target is null || IsGuarded(target.UUID) ? E_InvalidTarget : team.Count == 0 ? E_InvalidCard
            : Player.Has(Attempt) == 0 ? E_NoEnoughPillagePoint : E_Ok;
        if (reply.Result != E_Ok)
            return reply;
        // The battle remembers the rival's UUID, and Finish goes by that, because the list of
        // owners may have changed by then.
        var battle = Player.Feature<Battles>().Open("pillage", rival: target!.UUID);
        battle.Team = request.CardIndics;
        reply.BattleData = BattleSetup.MakeDuel(battle.UUID, Player.Supported(team), DefenceOf(target), Rules.Endurance);
        return reply;
    }

    private Reply Finish(C2S_FinishPillage request)
    {
        S2C_FinishPillage refusal = new() { TargetIndex = request.TargetIndex };
        // The attempt is spent on defeat as on victory. If none is left, the refusal is sent and
        // no loot is rolled.
        return Player.Feature<Battles>().Settle("pillage", request.BattleUUID, battle => TakeAttempt() != E_Ok ? refusal : new S2C_FinishPillage
        {
            Win = request.Win,
            TargetIndex = request.TargetIndex,
            Rewards = request.Win && World.FindAnybody(battle.Rival) is { } target ? Plunder(target, ChanceOf(target)) : []
        }) ?? refusal;
    }

    /// <summary>A game that has just been started fights no more, and what it has left is lost.</summary>
    public void Arrive()
    {
        // Win is left unset, so the open battle is settled as a defeat and costs its attempt.
        if (Player.Feature<Battles>().LeftOpen("pillage") is { } battle)
            Finish(new C2S_FinishPillage { BattleUUID = battle.UUID });
    }

    /// <summary>A victory over a robot that is certain.</summary>
    private S2C_QuickPillageRobot Sweep(C2S_QuickPillageRobot request)
    {
        // Robots are numbered after the owners: with three owners, place 4 is robot 1. A place
        // below 3 turns negative, which Find answers with null.
        var target = Find(Life.Robots, request.TargetIndex - Life.Owners.Count);
        S2C_QuickPillageRobot reply = new()
        {
            Result = !IsOpen ? E_NoEnoughLevel
                : Find(Life.Owners, request.TargetIndex) is not null ? E_NotRobot
                : target is null ? E_InvalidTarget
                : !CanSweep ? E_Unknown
                : TakeAttempt()
        };
        // Uses the same low chance that Describe shows for a robot.
        if (reply.Result == E_Ok)
            reply.Rewards = Plunder(target!, Rules.LowChance);
        return reply;
    }

    private S2C_GetPillageProtectInfo GetGuard(C2S_GetPillageProtectInfo request) => !IsOpen ? new S2C_GetPillageProtectInfo() : new S2C_GetPillageProtectInfo
    {
        Info = new PillageSystem.ProtectInfo
        {
            ItemType = Guard.ItemType,
            ItemID = Guard.ItemID,
            ItemNumOwned = Player.Has(Guard),
            Price = Rules.GuardPrice,
            Time = Rules.GuardHours * 3600,
            CurTime = Player.SecondsLeft(Guarded)
        }
    };

    private S2C_PillageProtect HireGuard(C2S_PillageProtect request)
    {
        if (!IsOpen)
            return new S2C_PillageProtect { Result = E_NoEnoughLevel };
        // A guard item is used up first; gems are charged if there is none.
        if (!Player.Spend(Guard) && !Player.Spend(AttributeType.AT_Gems, Rules.GuardPrice))
            return new S2C_PillageProtect { Result = E_NoEnoughGems };
        // Time still left is kept: with 2 hours to go, a guard of 8 hours ends 10 hours from now.
        // A lapsed guard starts from now.
        var end = State.EndTimes.GetValueOrDefault(Guarded);
        State.EndTimes[Guarded] = (end > World.Clock.Now ? end : World.Clock.Now).AddHours(Rules.GuardHours);
        return new S2C_PillageProtect { Result = E_Ok };
    }

    private S2C_GetPillageRecords GetLosses(C2S_GetPillageRecords request) => new()
    {
        Records = [.. Life.Losses.Select(loss =>
        {
            // The age in seconds is worked out anew for each request, from the stored moment of
            // the loss.
            loss.Record.Time = (int)(World.Clock.Now - loss.Time).TotalSeconds;
            return loss.Record;
        })]
    };

    /// <summary>Attempts come back one by one, and the first ones are there at once.</summary>
    private void Recover() =>
        State.EndTimes[CountedUntil] = Player.Refill(AttributeType.AT_PillagePoint, Rules.Attempts, Pause, State.EndTimes.GetValueOrDefault(CountedUntil));

    private SysError TakeAttempt()
    {
        // Refills first, so that an attempt that came due since the last request can be spent.
        Recover();
        return Player.Spend(Attempt) ? E_Ok : E_NoEnoughPillagePoint;
    }

    /// <summary>Finds some who are about as strong as the player. Other players come first.</summary>
    private void Choose()
    {
        // The player's team strength, taken at a percentage: 10,000 points at 80 percent make
        // 8,000.
        var strength = StrengthOf(Player.Supported(State.Team)) * Rules.Strength / 100;
        // Others qualify if they are exposed, have a piece to spare and field a team more than
        // half and less than twice as strong as the measure: for 8,000, between 4,000 and 16,000.
        var players = World.Residents.Where(other => other != Player && other.Exists && other.Feature<Pillage>().IsExposed && MineRaids.HasSpare(other, Life.ItemType, Life.ItemID))
            .Where(other => Distance(other.Seen.Team) < Math.Log(2)).Select(Ladder.Describe);
        // The ten closest neighbours are shuffled; the first two become robots and the rest fill
        // up the owners, so nobody is both. At least two neighbours must exist, or the slices
        // below throw.
        var neighbours = World.Neighbours.All.OrderBy(other => Distance(DefenceOf(other))).Take(2 * (Owners + Robots)).ToArray();
        World.Random.Shuffle(neighbours);
        // Sorting comes after Take, so it orders the chosen three, strongest defence first, and
        // has no say in who is chosen.
        Life.Owners = [.. players.Concat(neighbours[Robots..]).Take(Owners).OrderByDescending(one => StrengthOf(DefenceOf(one))).Select(static one => one.UUID)];
        Life.Robots = [.. neighbours[..Robots].Select(static one => one.UUID)];

        // The logarithm of the ratio makes half as strong and twice as strong equally far away.
        double Distance(List<Card> team) => Math.Abs(Math.Log(StrengthOf(team) / strength));

        // At least 1, so that an empty team leads neither to a division by zero nor to the
        // logarithm of zero.
        static double StrengthOf(List<Card> team) => Math.Max(1, team.Sum(static hero => hero.BattlePoint));
    }

    /// <summary>
    /// A negative or too large index gives null, as does somebody who no longer exists.
    /// </summary>
    private Neighbour? Find(List<string> targets, int index) => targets.ElementAtOrDefault(index) is { } uuid ? World.FindAnybody(uuid) : null;

    /// <summary>Whoever was found here may have hired a guard since.</summary>
    private bool IsGuarded(string uuid) => World.FindPlayer(uuid) is { } owner && !owner.Feature<Pillage>().IsExposed;

    /// <summary>
    /// Another player is defended by the team set up for it, a neighbour by the first three of the
    /// usual team.
    /// </summary>
    private List<Card> DefenceOf(Neighbour target) => World.FindPlayer(target.UUID) is { } player ? player.Feature<Pillage>().Defence : [.. target.Team.Take(MostHeroes)];

    private PillageSystem.Target Describe(Neighbour target, int index)
    {
        var isRobot = index >= Life.Owners.Count;
        return new PillageSystem.Target
        {
            Index = index,
            Name = isRobot ? $"{target.Name}'s robot" : target.Name,
            Level = target.Level,
            IsRobot = isRobot,
            Percent = isRobot ? Rules.LowChance : ChanceOf(target),
            Cards = DefenceOf(target)
        };
    }

    /// <summary>
    /// For a player of level 20, a target of level 26 gives the high chance, 15 to 25 the fair one
    /// and 14 the low one.
    /// </summary>
    private int ChanceOf(Neighbour target) => (target.Level - State.Player.Level) switch
    {
        > Near => Rules.HighChance,
        < -Near => Rules.LowChance,
        _ => Rules.FairChance
    };

    /// <summary>What a victory brings. Whoever has lost what was hunted is left alone, so the next hunt begins anew.</summary>
    private List<Reward> Plunder(Neighbour target, int chance)
    {
        Player.Count(Deed.Plunders);
        List<Reward> loot = [.. Rules.Victory];
        // Next gives 0 to 99, so a chance of 30 wins on 0 to 29. Rob runs after a lucky roll and
        // must succeed for a player; a neighbour loses nothing, and the piece is simply granted.
        if (World.Random.Next(100) < chance && (World.FindPlayer(target.UUID) is not { } victim || MineRaids.Rob(victim, State.Player.Name, Life.ItemType, Life.ItemID)))
        {
            loot.Insert(0, new IReward(AttributeType.AT_Item, Life.ItemType, Life.ItemID, 1));
            (Life.Owners, Life.Robots) = ([], []);
        }

        return Player.Grant(loot);
    }
}
