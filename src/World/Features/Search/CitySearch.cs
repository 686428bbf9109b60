/*
 * Keeps a player's progress in a search that is played in rounds. There is no job that ends a
 * round: CatchUp notices the change when somebody reads Life, mails what was left and puts a fresh
 * SearchLife in place, then refills tickets. Code that needs the current round should therefore go
 * through Life before it reads State.Search or the search values in State.Player. Bases and stages
 * keep their progress under the same round, and they report deeds through Note, which feeds the
 * tasks.
 */
using ClientCore;
using static ClientCore.VesmarSearch;

namespace World;

/// <summary>A player's search of the city, which begins anew with every round: tickets, tasks, and the level that all of it leads to.</summary>
public sealed class CitySearch(Resident player) : Feature(player)
{
    /// <summary>
    /// Key of the daily count of bought tickets, which sets both the price and the limit.
    /// </summary>
    private const string Bought = "search tickets";

    /// <summary>What is of use only while the search goes on.</summary>
    private static readonly AttributeType[] ofARound =
        [AttributeType.AT_VesmarSearchTicket, AttributeType.AT_VesmarSearchExperience, AttributeType.AT_VesmarSearchPoint];

    /// <summary>
    /// The due moment a timer has already been set for, so that asking for the information
    /// repeatedly does not set another for the same ticket.
    /// </summary>
    private DateTimeOffset awaited;

    /// <summary>None in a world without it.</summary>
    internal SearchRules? Rules => World.Content.Find<SearchRules>("search");

    /// <summary>
    /// True only with rules present, so code behind this test may use Rules without a null check.
    /// </summary>
    internal bool IsOpen => Rules is { } rules && rules.IsOpenAt(Now) && Player.HasOpened(SystemOnOffManager.ESystemOnOffType.SOFT_VesmarSearch);

    /// <summary>That of the round that is open or comes next: whoever asks for it ends one that is over.</summary>
    internal SearchLife Life
    {
        get
        {
            // Must come before the return: a new round replaces State.Search, and a reference
            // taken earlier would belong to the old one.
            CatchUp();
            return State.Search;
        }
    }

    internal int Level => Progress.Level;

    internal WhatCanDoType CanDo
    {
        get
        {
            if (Rules is null)
                return default;
            // The tests below read State.Search directly, so the round has to be brought up to
            // date first.
            CatchUp();
            return IsOpen && (HasTask || HasLevel || Player.Feature<SearchBases>().HasFinds || Player.Feature<SearchTechnologies>().CanUpgrade)
                ? WhatCanDoType.WCDT_VesmarSearch
                : default;
        }
    }

    private DateTime Now => World.Clock.Now.DateTime;

    private bool HasTask => Rules!.Tasks.Exists(task => !State.Search.Tasks.Contains(task.ID) && DoneOf(task) >= task.Times);

    private bool HasLevel => RewardedLevels.Any(level => level.Number <= Level && !State.Search.Levels.Contains(level.Number));

    /// <summary>
    /// Rows are numbered before those without rewards are dropped, so the first row is level 1 and
    /// gaps do not shift the rest.
    /// </summary>
    private IEnumerable<(int Number, List<Reward> Rewards)> RewardedLevels =>
        Rules!.Levels.Select(static (level, place) => (place + 1, level.Rewards)).Where(static level => level.Rewards.Count > 0);

    /// <summary>The level, how far the player is on the way to the next one, and how long that is.</summary>
    private (int Level, int Experience, int Needed) Progress
    {
        get
        {
            // Each row's need is taken off the total until it no longer suffices. With rows of
            // 100, 200 and 0, a total of 250 gives level 2 with 150 of 200.
            var (level, experience) = (1, State.Player.VesmarSearchExperience);
            foreach (var needed in Rules?.Levels.Select(static row => row.Experience) ?? [])
            {
                // A need of 0 marks the highest level, where no progress is shown: with those
                // rows, 320 gives level 3 with 0 of 0.
                if (needed == 0 || experience < needed)
                    return (level, needed == 0 ? 0 : experience, needed);
                (level, experience) = (level + 1, experience - needed);
            }
            return (level, 0, 0);
        }
    }

    private TimeSpan TicketPause => TimeSpan.FromMinutes(Rules!.TicketMinutes);

    /// <summary>Notes something that tasks are about.</summary>
    internal void Note(Func<SearchRules.Errand, bool> isAbout)
    {
        // Read before counting, so that a deed done after a change of round goes to the new one.
        var life = Life;
        foreach (var task in Rules!.Tasks.Where(isAbout))
            life.Done[task.ID] = life.Done.GetValueOrDefault(task.ID) + 1;
    }

    private void CatchUp()
    {
        if (Rules is not { } rules)
            return;
        // Comes before the refill, because a new round also sets the moment from which tickets are
        // counted.
        if (!World.GoesOn(State.Search.Round, rules.RoundAt))
            BeginRound(rules);
        State.Search.TicketSince = Player.Refill(AttributeType.AT_VesmarSearchTicket, rules.Tickets, TicketPause, State.Search.TicketSince);
    }

    /// <summary>What was not claimed comes by mail, as far as it still is of use.</summary>
    private void BeginRound(SearchRules rules)
    {
        // Gathers finished tasks, reached levels and the rewards of bases with a party, whether or
        // not it is back. The points of a base are not among them.
        var left = rules.Tasks.Where(task => !State.Search.Tasks.Contains(task.ID) && DoneOf(task) >= task.Times).SelectMany(static task => task.Rewards)
            .Concat(RewardedLevels.Where(level => level.Number <= Level && !State.Search.Levels.Contains(level.Number)).SelectMany(static level => level.Rewards))
            .Concat(rules.Bases.Where(place => State.Search.Parties.ContainsKey(place.ID)).SelectMany(static place => place.Rewards));
        // Making a list here runs the query while the old State.Search and experience still stand.
        // Left until after the reset, it would find nothing of the old round. Tickets, experience
        // and points are dropped, since they end with the round.
        List<Reward> useful = [.. Reward.Sum(left.Where(static reward => !ofARound.Contains(reward.Type)))];
        // Tasks about the level or stars of cards can be fulfilled without ever searching, so a
        // letter also needs some trace of taking part.
        var wasHere = State.Search is { Done.Count: > 0 } or { Parties.Count: > 0 } or { Tasks.Count: > 0 };
        State.Search = new SearchLife { Round = rules.RoundAt(Now), TicketSince = World.Clock.Now };
        // Takes away exactly what is held; the full set of tickets is then given afresh.
        foreach (var kind in ofARound)
            Player.Change(kind, -Player.Has(new NReward(kind, 0)));
        Player.Change(AttributeType.AT_VesmarSearchTicket, rules.Tickets);
        Player.Feature<SearchStages>().BeginAnew();
        if (wasHere && useful.Count > 0)
            Player.Feature<Letters>().Deliver("The search is over", "The city closes its doors until the next search. This was still waiting for you.", useful);
    }

    private S2C_GetVesmarSearchInfo GetInfo(C2S_GetVesmarSearchInfo request)
    {
        if (Rules is not { } rules)
            return new S2C_GetVesmarSearchInfo();
        // May begin a new round or add tickets, so it is read before the numbers below.
        var life = Life;
        var (begin, end) = (rules.BeginAt(Now), rules.EndAt(Now));
        // The last whole day before the end: if the end falls on the 8th, the 7th is shown, while
        // LeftTime runs to the end itself.
        var last = end.AddDays(-1);
        var next = life.TicketSince + TicketPause;
        var isShort = State.Player.VesmarSearchTicket < rules.Tickets;
        // A timer is set once for each due moment; when it fires, CatchUp hands out the ticket
        // without waiting for a request.
        if (isShort && awaited != next)
        {
            awaited = next;
            World.After(next - World.Clock.Now, CatchUp);
        }
        var bases = Player.Feature<SearchBases>();
        return new S2C_GetVesmarSearchInfo
        {
            Info = new Info
            {
                Opened = IsOpen,
                BeginYear = begin.Year,
                BeginMonth = begin.Month,
                BeginDay = begin.Day,
                ValidYear = last.Year,
                ValidMonth = last.Month,
                ValidDay = last.Day,
                EndYear = last.Year,
                EndMonth = last.Month,
                EndDay = last.Day,
                LeftTime = (int)(end - Now).TotalSeconds,
                SearchPoint = State.Player.VesmarSearchPoint,
                SearchTicket = State.Player.VesmarSearchTicket,
                MaxSearchTicket = rules.Tickets,
                SearchTicketRecoverTimeLeft = isShort ? (int)Math.Ceiling((next - World.Clock.Now).TotalSeconds) : 0,
                HasTaskFinished = HasTask,
                HasLevelRewards = HasLevel,
                HasIdleBase = bases.HasIdle,
                HasTechnologyCanUpgrade = Player.Feature<SearchTechnologies>().CanUpgrade,
                Dungeons = Player.Feature<SearchStages>().All,
                Bases = bases.All
            }
        };
    }

    private S2C_GetVesmarSearchTicketPrice GetPrice(C2S_GetVesmarSearchTicketPrice request) =>
        new() { Price = TicketPrice, CurBuyNum = Player.Today(Bought), MaxBuyNum = Rules?.TicketPrices.Count ?? 0 };

    private S2C_BuyVesmarSearchTicket BuyTicket(C2S_BuyVesmarSearchTicket request)
    {
        // Pay stands last because it takes the gems: nothing is charged when the search is closed
        // or the day's limit is reached.
        var result = !IsOpen ? SysError.E_Cannot
            : Player.Today(Bought) >= Rules!.TicketPrices.Count ? SysError.E_NoEnoughNum
            : Player.Pay(AttributeType.AT_Gems, TicketPrice);
        if (result == SysError.E_Ok)
        {
            // Counted after paying, since the count moves TicketPrice on to the next entry.
            Player.CountToday(Bought);
            Player.Change(AttributeType.AT_VesmarSearchTicket, 1);
        }
        return new S2C_BuyVesmarSearchTicket { Result = result, CurTickets = State.Player.VesmarSearchTicket };
    }

    /// <summary>
    /// The price rises along the list with each purchase of the day. Past its end this gives 0, so
    /// BuyTicket must check the limit before it pays.
    /// </summary>
    private int TicketPrice => Rules?.TicketPrices.ElementAtOrDefault(Player.Today(Bought)) ?? 0;

    /// <summary>The tasks that are left.</summary>
    private S2C_GetVesmarSearchTaskInfo GetTasks(C2S_GetVesmarSearchTaskInfo request) => new()
    {
        Tasks =
        [
            .. (IsOpen ? Rules!.Tasks : []).Where(task => !Life.Tasks.Contains(task.ID)).Select(task => new VesmarSearch.Task
            {
                ID = task.ID,
                Type = task.Type,
                CanFinish = DoneOf(task) >= task.Times,
                Values = [task.Times, task.Of, 0],
                CurValue = Math.Min(task.Times, DoneOf(task)),
                Rewards = task.Rewards,
                Description = task.Text
            })
        ]
    };

    private S2C_FinishVesmarSearchTask ClaimTask(C2S_FinishVesmarSearchTask request)
    {
        var task = IsOpen ? Rules!.Tasks.Find(task => task.ID == request.TaskID) : null;
        // Add both tests and marks the claim: it returns false for a task already in the set. It
        // is reached only by a finished task, so an early request leaves no mark.
        var result = task is null || DoneOf(task) < task.Times ? SysError.E_Cannot
            : Life.Tasks.Add(task.ID) ? SysError.E_Ok : SysError.E_Already;
        return new S2C_FinishVesmarSearchTask { Result = result, TaskID = request.TaskID, Rewards = result == SysError.E_Ok ? Player.Grant(task!.Rewards) : [] };
    }

    private S2C_GetVesmarSearchLevelInfo GetLevel(C2S_GetVesmarSearchLevelInfo request)
    {
        if (Rules is not { } rules)
            return new S2C_GetVesmarSearchLevelInfo();
        // Comes before Progress, because a new round takes the experience away.
        var life = Life;
        var (level, experience, needed) = Progress;
        return new S2C_GetVesmarSearchLevelInfo
        {
            Level = level,
            Experience = experience,
            MaxExperience = needed,
            MvpRate = rules.GuideRate,
            MvpCardIDs = [GuideOf(rules)],
            LevelRewards =
            [
                .. RewardedLevels.Select(row => new LevelReward
                {
                    Level = row.Number,
                    CanObtain = row.Number <= level && !life.Levels.Contains(row.Number),
                    Obtained = life.Levels.Contains(row.Number),
                    Rewards = row.Rewards
                })
            ]
        };
    }

    private S2C_ObtainVesmarSearchLevelRewards ClaimLevel(C2S_ObtainVesmarSearchLevelRewards request)
    {
        // A level without rewards is not in the list; FirstOrDefault then gives an empty pair
        // whose rewards are null, and the claim is refused.
        var rewards = IsOpen && request.Level <= Level ? RewardedLevels.FirstOrDefault(level => level.Number == request.Level).Rewards : null;
        var result = rewards is null ? SysError.E_Cannot : Life.Levels.Add(request.Level) ? SysError.E_Ok : SysError.E_Already;
        return new S2C_ObtainVesmarSearchLevelRewards { Result = result, Level = request.Level, Rewards = result == SysError.E_Ok ? Player.Grant(rewards!) : [] };
    }

    /// <summary>The hero who knows the city in this round.</summary>
    internal static int GuideOf(SearchRules rules, int round) => rules.Guides[round % rules.Guides.Count];

    /// <summary>
    /// The guides take turns: with three of them, round 7 has the one at index 1.
    /// </summary>
    private int GuideOf(SearchRules rules) => GuideOf(rules, State.Search.Round);

    /// <summary>
    /// Tasks about cards are measured on the cards held now, the others by what Note has counted.
    /// This must read State.Search and not Life: BeginRound calls it while the old round still
    /// stands, and Life would start BeginRound again without end.
    /// </summary>
    private int DoneOf(SearchRules.Errand task) => task.Type switch
    {
        TaskType.TT_CardLevel => State.Cards.Count(hero => hero.Level >= task.Of),
        TaskType.TT_CardStar => State.Cards.Count(hero => hero.Star >= task.Of),
        _ => State.Search.Done.GetValueOrDefault(task.ID)
    };
}
