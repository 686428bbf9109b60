/*
 * Answers the client's requests about a player's mines, each reply carrying either data or a
 * SysError. A mine's status is not stored but worked out by StatusOf: an empty Team means idle, an
 * End still ahead means mining, otherwise it is finished. Handlers reach a mine through Find,
 * which yields null for one that is not open and also opens the free ones. Start fills the
 * MineLife with team, end and finds, Finish pays these out and puts a fresh one from Dig in its
 * place, so the cycle begins again at idle.
 */
using ClientCore;
using static ClientCore.MineSystem;
using static ClientCore.SysError;

namespace World;

/// <summary>The player's own mines: three heroes dig in each for some hours, and bring pieces of artifacts and what feeds them.</summary>
public sealed class Mines(Resident player) : Feature(player)
{
    private const int TeamSize = 3;

    /// <summary>The client counts qualities from here on; each one more means the first one's finds once more.</summary>
    private const int FirstQuality = 2;

    /// <summary>What a step of the team's power adds, in hundredths.</summary>
    private const int ExtraOfAStep = 25;

    private MineRules Rules => World.Content.Get<MineRules>("mines");

    private bool IsOpen => Player.HasOpened(SystemOnOffManager.ESystemOnOffType.SOFT_Mine);

    /// <summary>Heroes who have finished wait in a mine.</summary>
    public WhatCanDoType CanDo =>
        IsOpen && Player.Seen.Mines.Values.Any(mine => StatusOf(mine) == MineStatus.MS_Finished) ? WhatCanDoType.WCDT_Mine : 0;

    private S2C_GetMines GetAll(C2S_GetMines request)
    {
        S2C_GetMines reply = new();
        if (!IsOpen)
            return reply;
        // The position in Rules.Mines is the mine's ID. Find may open a free mine here, so even
        // this listing can change the player's state; what stays closed goes out as a slot with
        // its conditions.
        foreach (var (id, opening) in Rules.Mines.Index())
        {
            if (Find(id) is { } mine)
                reply.Mines.Add(Describe(id, mine));
            else
                reply.MineSlots[id] = new MineSlotInfo { ID = id, LevelLimitation = opening.Level, VipLevelLimitation = opening.VipLevel, Gems = opening.Gems };
        }
        return reply;
    }

    private S2C_GetMine Get(C2S_GetMine request) =>
        new() { MineID = request.MineID, Mine = Find(request.MineID) is { } mine ? Describe(request.MineID, mine) : null };

    /// <summary>
    /// Index is the position in Rules.Shifts, and Start looks the shift up by the same number when
    /// it comes back as ScaleIndex. Time is in seconds: 8 hours are sent as 28800.
    /// </summary>
    private S2C_GetMineScale GetShifts(C2S_GetMineScale request) => new()
    {
        Scales = [.. Rules.Shifts.Index().Select(static shift => new MineScaleInfo
        {
            Index = shift.Index,
            Name = shift.Item.Name,
            Time = shift.Item.Hours * 3600,
            Capacity = shift.Item.Finds
        })]
    };

    /// <summary>The heroes who are free to go.</summary>
    private S2C_GetMineCards GetFree(C2S_GetMineCards request) => new() { Cards = [.. State.Cards.Where(hero => !IsDigging(hero.Index))] };

    private S2C_GetRefreshMinePrice GetPrice(C2S_GetRefreshMinePrice request) => new() { Price = Rules.RefreshPrice };

    private S2C_BuyMineSlot Open(C2S_BuyMineSlot request) => new() { MineID = request.MineID, Result = Open(request.MineID) };

    private S2C_RefreshMine Improve(C2S_RefreshMine request) => new() { MineID = request.MineID, Result = Improve(Find(request.MineID)) };

    private S2C_StartMining Start(C2S_StartMining request) =>
        new() { MineID = request.MineID, Result = Start(Find(request.MineID), Rules.Shifts.ElementAtOrDefault(request.ScaleIndex), request.Cards) };

    private S2C_FinishMining Finish(C2S_FinishMining request)
    {
        S2C_FinishMining reply = new() { MineID = request.MineID, Result = E_InvalidMine };
        if (Find(request.MineID) is not { } mine)
            return reply;
        reply.Result = StatusOf(mine) switch
        {
            MineStatus.MS_Idle => E_NotMining,
            MineStatus.MS_Mining => E_Mining,
            _ => E_Ok
        };
        if (reply.Result != E_Ok)
            return reply;
        // One weighted draw is made for each find, and the same find may come up repeatedly. Raise
        // has its say on the count before the draws, while the training points depend only on the
        // hours and are added once.
        var finds = Rules.Qualities[mine.Quality].Finds;
        reply.Rewards = Player.Grant(Reward.Sum(Enumerable.Range(0, Player.Feature<WorldEvents>().Raise(EventID.Digging, mine.Finds + mine.ExtraFinds))
            .SelectMany(_ => World.Random.Choose(finds, static find => find.Weight).Rewards)
            .Append(new NReward(AttributeType.AT_TrainingPoint, mine.Hours * Rules.PointsAnHour))));
        // The new MineLife has no team, which makes the mine idle and its heroes free. A repeated
        // request therefore gets E_NotMining and no second reward. The quality is drawn anew, so
        // one that was raised with gems lasts for a single shift.
        State.Mines[request.MineID] = Dig();
        Player.Count(Deed.MinesEmptied);
        return reply;
    }

    private SysError Open(int id)
    {
        if (!IsOpen)
            return E_NoEnoughLevel;
        if (Rules.Mines.ElementAtOrDefault(id) is not { } opening)
            return E_InvalidMine;
        // Find has by now opened a mine that is free and whose levels are met, so such a mine ends
        // here with E_Already.
        if (Find(id) is not null)
            return E_Already;
        if (opening.VipLevel > State.Player.VipLevel)
            return E_NoEnoughVipLevel;
        if (opening.Level > State.Player.Level)
            return E_NoEnoughLevel;
        // Spend comes after the other checks because it takes the gems: whoever is refused above
        // has paid nothing.
        if (!Player.Spend(AttributeType.AT_Gems, opening.Gems))
            return E_NoEnoughGems;
        State.Mines[id] = Dig();
        return E_Ok;
    }

    private SysError Improve(MineLife? mine)
    {
        if (mine is null)
            return E_InvalidMine;
        if (StatusOf(mine) != MineStatus.MS_Idle)
            return E_Mining;
        // Quality is an index into Rules.Qualities, so with five of them 4 is the highest.
        if (mine.Quality >= Rules.Qualities.Count - 1)
            return E_MaxLevel;
        if (!Player.Spend(AttributeType.AT_Gems, Rules.RefreshPrice))
            return E_NoEnoughGems;
        mine.Quality++;
        return E_Ok;
    }

    private SysError Start(MineLife? mine, MineRules.Shift? shift, List<int> heroes)
    {
        if (mine is null)
            return E_InvalidMine;
        if (StatusOf(mine) != MineStatus.MS_Idle)
            return E_Mining;
        if (shift is null)
            return E_InvalidScale;
        var team = Player.FindTeam(heroes, TeamSize);
        if (team.Count != TeamSize)
            return E_InvalidCardNum;
        // Heroes in a finished mine still count as digging until Finish has emptied it.
        if (heroes.Exists(IsDigging))
            return E_InvalidCard;

        // Setting Team is what ends the idle state. Battle points, hours and finds are kept as
        // they are now, so a hero who grows stronger during the shift changes nothing about it.
        mine.Team = heroes;
        mine.BattlePoint = team.Sum(static hero => hero.BattlePoint);
        mine.Hours = shift.Hours;
        mine.End = World.Clock.Now.AddHours(shift.Hours);
        // Quality counts from 0, hence the one added: a shift of 10 finds brings 10 at quality 0
        // and 30 at quality 2.
        mine.Finds = shift.Finds * (mine.Quality + 1);
        // What is less than a whole find comes as often as it is large, so that the share that was told holds.
        var extra = mine.Finds * ExtraOfAStep * BattlePointToExtraCapacity.Instance.getExtraCapacity(mine.BattlePoint, out _);
        // With 30 finds and an extra capacity of 1, extra is 30 * 25 * 1 = 750 hundredths: 7 finds
        // for certain and an eighth in 50 of 100 cases.
        mine.ExtraFinds = extra / 100 + (World.Random.Next(100) < extra % 100 ? 1 : 0);
        return E_Ok;
    }

    /// <summary>A mine that is open to the player. Those that only a level keeps closed open by themselves.</summary>
    private MineLife? Find(int id)
    {
        // The ID comes from the client; one that is negative or too large gives null here instead
        // of an exception.
        if (!IsOpen || Rules.Mines.ElementAtOrDefault(id) is not { } opening)
            return null;
        // A mine that costs gems or asks for a higher level is not added, and mine stays null.
        if (!State.Mines.TryGetValue(id, out var mine) && opening.Gems == 0 && opening.Level <= State.Player.Level && opening.VipLevel <= State.Player.VipLevel)
            State.Mines[id] = mine = Dig();
        return mine;
    }

    private MineLife Dig()
    {
        var kinds = Rules.Qualities;
        // The choice is by weight, but only its index is stored, so the order of Qualities in the
        // content gives saved mines their meaning.
        return new MineLife { Quality = kinds.IndexOf(World.Random.Choose(kinds, static kind => kind.Weight)) };
    }

    private bool IsDigging(int hero) => State.Mines.Values.Any(mine => mine.Team.Contains(hero));

    private MineStatus StatusOf(MineLife mine) => mine.Team.Count == 0 ? MineStatus.MS_Idle
        : mine.End > World.Clock.Now ? MineStatus.MS_Mining
        : MineStatus.MS_Finished;

    private MineInfo Describe(int id, MineLife mine)
    {
        var kind = Rules.Qualities[mine.Quality];
        // Rounded up, so that the client is not told 0 while a fraction of a second is left. With
        // 2 of 8 hours to go, left is 7200 and UsedTime 28800 - 7200 = 21600.
        var left = Math.Max(0, (int)Math.Ceiling((mine.End - World.Clock.Now).TotalSeconds));
        return new MineInfo
        {
            ID = id,
            Quality = FirstQuality + mine.Quality,
            Capacity = mine.Finds,
            ExtraCapacity = mine.ExtraFinds,
            BattlePoint = mine.BattlePoint,
            Time = mine.Hours * 3600,
            UsedTime = mine.Team.Count == 0 ? 0 : mine.Hours * 3600 - left,
            EndTime = left,
            Status = StatusOf(mine),
            Name = kind.Name,
            Cards = State.HeroesAt(mine.Team),
            Fragments = [.. kind.Finds.SelectMany(static find => find.Rewards).OfType<IReward>().Select(static item => ItemTemplateSet.Instance.getItemTemplate(item.ItemType, item.ItemID))]
        };
    }
}
