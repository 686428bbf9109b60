/*
 * Sells draws from the pools in the content and decides what comes out. A request is checked and
 * paid first, then the public Draw repeats DrawOne, which counts the draw, lets Choose pick a
 * prize and hands it over. Welcome turns a hero into a card or shards. State.Counts holds all
 * draws under a key, which drives the guaranteed prizes, while the counter of the day and
 * State.EndTimes only govern free draws. Other callers of Draw can bring their own key and star.
 */
using System.Globalization;
using System.Text.Json;
using ClientCore;

namespace World;

/// <summary>New heroes and equipment: free from time to time, otherwise for tickets, gold or diamonds.</summary>
public sealed class Draws(Resident player) : Feature(player), IRunsEvents
{
    private const int Ten = 10;
    /// <summary>
    /// The days for which a pool's guests stay before the next ones take their place.
    /// </summary>
    private const int GuestDays = 3;

    /// <summary>
    /// Without this content there are no pools, and each request to draw ends in E_InvalidOption.
    /// </summary>
    private List<DrawPool> Pools => World.Content.Find<List<DrawPool>>("draws") ?? [];

    /// <summary>The draws that cost nothing now.</summary>
    public WhatCanDoType FreeNow => Pools.Where(pool => IsOpen(pool) && IsFree(pool)).Aggregate(default(WhatCanDoType), (all, pool) => all | pool.One switch
    {
        CardDraw.Option.O_Gold => WhatCanDoType.WCDT_CardDrawGold,
        CardDraw.Option.O_Gems => WhatCanDoType.WCDT_CardDrawGems,
        CardDraw.Option.O_EquipGold => WhatCanDoType.WCDT_EquipDrawGold,
        CardDraw.Option.O_EquipGems => WhatCanDoType.WCDT_EquipDrawGems,
        _ => 0
    });

    IEnumerable<Activity> IRunsEvents.Running => [];

    private int Today => World.Clock.Today.DayNumber;

    /// <summary>Whether an item can come out of a draw of heroes, or of one of equipment.</summary>
    public bool Gives(Item.Type type, int id, bool isOfEquipment) => Pools.Exists(pool => pool.IsOfEquipment == isOfEquipment && (isOfEquipment || IsOpen(pool)) && pool.Prizes.Exists(prize =>
        prize.IsSpecialGear && type == C2S_AtlasLoot.SpecialEquipment
        || prize.Rewards.Exists(reward => reward is IReward item && item.ItemType == type && item.ItemID == id)
        || prize.Shards > 0 && type == Item.Type.T_Fragment && GradesIn(pool).SelectMany(HeroesOf).Any(hero => Resident.ShardsOf(hero, 1).ItemID == id)));

    /// <summary>Draws and gives what comes.</summary>
    /// <param name="count">Under this name the draws are counted.</param>
    /// <param name="reply">Gets what came.</param>
    /// <param name="star">Whom the pool is about.</param>
    public void Draw(DrawPool pool, string count, int times, S2C_CardDraw reply, int star = 0)
    {
        // Whatever isn't paid in gems counts as a draw for gold. All the draws are counted at
        // once, before the first is made.
        Player.Count((pool.Money, pool.IsOfEquipment) switch
        {
            (AttributeType.AT_Gems, false) => Deed.HeroDraws,
            (AttributeType.AT_Gems, true) => Deed.EquipDraws,
            (_, false) => Deed.GoldHeroDraws,
            _ => Deed.GoldEquipDraws
        }, times);
        // Each draw gets a number of its own, so a guarantee can fall in the middle of a ten.
        while (times-- > 0)
            DrawOne(pool, count, reply, star);
    }

    /// <summary>The heroes whom a pool can bring now.</summary>
    public List<int> HeroesOf(DrawPool pool) => [.. GradesIn(pool).SelectMany(grade => HeroesOf(pool, grade))];

    /// <summary>How long the heroes stay who can be drawn now.</summary>
    object? IRunsEvents.Describe(int id) => id != EventID.DrawPromotion || !Pools.Exists(pool => pool.Guests > 0) ? null : new
    {
        Open = true,
        ImageUrl = "",
        LeftTime = $"{(int)(World.Clock.Now.Date.AddDays(GuestDays - Today % GuestDays) - World.Clock.Now.DateTime).TotalSeconds}"
    };

    object? IRunsEvents.Act(int id, JsonElement action) => null;

    private S2C_GetCardDrawInfo Get(C2S_GetCardDrawInfo request) => new() { Infos = [.. Pools.SelectMany(Describe)] };

    /// <summary>
    /// The extras have no pool of their own: they are the Besides of the VIP pool. An unknown type
    /// gets an empty list.
    /// </summary>
    private S2C_GetSystemLoot Get(C2S_GetSystemLoot request) => new()
    {
        SystemType = request.SystemType,
        Rewards = request.SystemType == GameSystemType.GST_CardDrawVipExtra
            ? Pools.Find(pool => pool.Loot == GameSystemType.GST_CardDrawVip)?.Besides ?? []
            : Pools.Find(pool => pool.Loot == request.SystemType) is { } pool ? LootOf(pool) : []
    };

    /// <summary>All that a pool can bring.</summary>
    public List<Reward> LootOf(DrawPool pool) =>
    [
        .. HeroesOf(pool).Select(HeroReward),
        .. pool.Prizes.Where(IsThere).SelectMany(prize => prize.IsSpecialGear ? [.. SpecialGear.Missing.Select(SpecialGear.RewardOf)] : prize.Rewards)
    ];

    private S2C_CardDraw Draw(C2S_CardDraw request)
    {
        var pool = Pools.Find(known => request.Option == known.One || request.Option == known.Ten);
        // Paying comes last, so a refused request costs nothing. A ten takes ten tickets or
        // TenPrice.
        var result = pool is null ? SysError.E_InvalidOption
            : !IsOpen(pool) ? pool.IsOfEquipment ? SysError.E_NoEnoughLevel : SysError.E_NoEnoughVipLevel
            : request.Option == pool.One ? PayOne(pool)
            : Pay(pool, Ten, pool.TenPrice);
        S2C_CardDraw reply = new() { Result = result };
        if (result != SysError.E_Ok)
            return reply;
        var times = request.Option == pool!.One ? 1 : Ten;
        Draw(pool, Key(pool), times, reply);
        // Each draw picks one extra, and equal picks are put together: if ten draws pick the first
        // entry seven times and the second three times, these are granted times 7 and times 3. An
        // empty list has no entry to pick, hence the check.
        if (pool.Besides.Count > 0)
            reply.ExtraRewards = Player.Grant(Enumerable.Range(0, times).CountBy(_ => World.Random.Next(pool.Besides.Count))
                .SelectMany(drawn => Reward.Times([pool.Besides[drawn.Key]], drawn.Value)));
        return reply;
    }

    private SysError PayOne(DrawPool pool)
    {
        if (IsFree(pool))
        {
            // IsFree looks at both: the count uses up the day's free draws, the end time holds
            // back the next one. Neither is touched by paid draws.
            Player.CountToday(Key(pool));
            State.EndTimes[Key(pool)] = World.Clock.Now + TimeSpan.FromMinutes(pool.FreePause);
            return SysError.E_Ok;
        }
        return Pay(pool, 1, pool.Price);
    }

    /// <summary>
    /// Tickets go first. If they don't suffice, the full price is asked: seven tickets make a ten
    /// no cheaper.
    /// </summary>
    private SysError Pay(DrawPool pool, int tickets, int price) =>
        Player.Spend(pool.Ticket, tickets) ? SysError.E_Ok : Player.Pay(pool.Money, price);

    private void DrawOne(DrawPool pool, string count, S2C_CardDraw reply, int star)
    {
        // Counts from 1 and also grows when a wish or the first hero decides, so those draws use
        // up a number too.
        var number = State.Counts[count] = State.Counts.GetValueOrDefault(count) + 1;
        // Removing the wish makes it serve one draw only. It goes before all other rules.
        if (World.Wishes.Remove("draw", out var wish))
        {
            Welcome(int.Parse(wish, CultureInfo.InvariantCulture), reply);
            return;
        }
        // If the player already has this hero, the draw goes on to Choose, which looks for another
        // stranger.
        if (number == 1 && pool.First > 0 && State.FindHero(pool.First) is null)
        {
            Welcome(pool.First, reply);
            return;
        }
        var prize = Choose(pool, number);
        // The star's turn overrules whatever was chosen. The caller has to name a star for pools
        // where this can happen, as it is 0 otherwise.
        if (prize.IsStar || IsEvery(pool.StarEvery, number))
        {
            Welcome(star, reply);
            return;
        }
        if (prize.Hero is { } grade)
        {
            // The first draw prefers heroes whom the player lacks, but falls back to the whole
            // grade, since Any needs at least one.
            var strangers = Strangers(pool, grade);
            Welcome(Any(number == 1 && strangers.Count > 0 ? strangers : HeroesOf(pool, grade)), reply);
            return;
        }
        // Shards belong to the star if there is one, otherwise to any hero of the pool. Choose
        // lets special gear through only while some is missing, so Any has something to take.
        reply.Rewards.AddRange(prize.IsSpecialGear ? SpecialGear.Give(Any(SpecialGear.Missing))
            : Player.Grant(prize.Shards > 0 ? [Resident.ShardsOf(star > 0 ? star : Any(HeroesOf(pool)), prize.Shards)] : prize.Rewards));
    }

    private DrawPool.Prize Choose(DrawPool pool, int number)
    {
        // Leaves out prizes that couldn't be handed over, such as a grade without heroes, because
        // Any fails on an empty list.
        var there = pool.Prizes.FindAll(prize =>
            prize.Hero is { } grade ? HeroesOf(pool, grade).Count > 0 : IsThere(prize) && (prize.Shards == 0 || HeroesOf(pool).Count > 0));
        // Whoever draws for the first time meets somebody new.
        var prizes = number == 1 ? there.FindAll(prize => prize.Hero is { } grade && Strangers(pool, grade).Count > 0)
            : IsEvery(pool.BestEvery, number) ? there.FindAll(prize => prize.IsBest)
            : IsEvery(pool.RareEvery, number) ? HeroesFrom(DrawPool.Grade.S)
            : [];
        // Catches guarantees that found nothing above, and the plain hero guarantee, which has no
        // case there. With HeroEvery 10 and RareEvery 50, draw 20 brings a hero from grade C up,
        // and draw 50 one from S up, or from C up if there is none.
        if (prizes.Count == 0 && (number == 1 || IsEvery(pool.HeroEvery, number) || IsEvery(pool.RareEvery, number)))
            prizes = HeroesFrom(DrawPool.Grade.C);
        if (prizes.Count == 0)
            prizes = there;
        // The chances count among the prizes left in the list, so a guarantee keeps their
        // proportions to each other.
        return World.Random.Choose(prizes, prize => prize.Chance);

        // Comparing a missing grade gives false, so prizes that aren't heroes drop out.
        List<DrawPool.Prize> HeroesFrom(DrawPool.Grade least) => there.FindAll(prize => prize.Hero >= least);
    }

    /// <summary>
    /// Zero switches a guarantee off and must be tested first, as the remainder would divide by
    /// zero. For 10, number 20 is a hit and 25 isn't.
    /// </summary>
    private static bool IsEvery(int draws, int number) => draws > 0 && number % draws == 0;

    /// <summary>A hero joins; one who is there already leaves shards.</summary>
    private void Welcome(int hero, S2C_CardDraw reply)
    {
        if (Player.AddCard(hero) is not null)
        {
            reply.Rewards.Add(HeroReward(hero));
            return;
        }
        // The index is that of the entry added next: with two rewards so far it is 2. Adding the
        // reward first would make it point one too far.
        reply.ConvertedInfos.Add(new Reward.ConvertedInfo { Index = reply.Rewards.Count, CardID = hero });
        reply.Rewards.Add(IReward.InPlaceOf(hero));
    }

    private SpecialGear SpecialGear => Player.Feature<SpecialGear>();

    /// <summary>Equipment that belongs to one hero alone comes to players who can use it.</summary>
    private bool IsThere(DrawPool.Prize prize) => !prize.IsSpecialGear || SpecialGear.IsOpen && SpecialGear.Missing.Count > 0;

    /// <summary>
    /// Needs a list with at least one entry.
    /// </summary>
    private int Any(List<int> those) => those[World.Random.Next(those.Count)];

    private static IEnumerable<DrawPool.Grade> GradesIn(DrawPool pool) => pool.Prizes.Select(prize => prize.Hero).OfType<DrawPool.Grade>();

    /// <summary>All heroes of a grade.</summary>
    public List<int> HeroesOf(DrawPool.Grade grade) =>
        [.. World.Content.Fighters.Where(hero => Card.GetCardAptitudeInt(hero.Qualifications) == (int)grade).Select(hero => hero.ID)];

    private List<int> HeroesOf(DrawPool pool, DrawPool.Grade grade)
    {
        // A window moves over the heroes by Guests every GuestDays days. With 7 heroes and 2
        // guests, period 10 skips 20 % 7 = 6 and takes the last and the first; the doubled list
        // lets it run over the end.
        var all = HeroesOf(grade);
        return pool.Guests == 0 || pool.Guests >= all.Count
            ? all
            : [.. all.Concat(all).Skip(Today / GuestDays * pool.Guests % all.Count).Take(pool.Guests)];
    }

    private List<int> Strangers(DrawPool pool, DrawPool.Grade grade) => HeroesOf(pool, grade).FindAll(id => State.FindHero(id) is null);

    private static NReward HeroReward(int id) => new(AttributeType.AT_Card, id);

    /// <summary>
    /// Named after the single draw, so singles and tens share one count. The same key serves
    /// State.Counts, the counter of the day and State.EndTimes.
    /// </summary>
    private static string Key(DrawPool pool) => $"draws {pool.One}";

    private int Drawn(DrawPool pool) => State.Counts.GetValueOrDefault(Key(pool));

    private int FreeLeft(DrawPool pool) => Math.Max(0, pool.FreeADay - Player.Today(Key(pool)));

    /// <summary>
    /// Zero both when no pause was ever set and when it is over.
    /// </summary>
    private TimeSpan Pause(DrawPool pool) =>
        State.EndTimes.TryGetValue(Key(pool), out var end) && end > World.Clock.Now ? end - World.Clock.Now : TimeSpan.Zero;

    private bool IsFree(DrawPool pool) => FreeLeft(pool) > 0 && Pause(pool) == TimeSpan.Zero;

    /// <summary>
    /// Equipment depends on an unlocked feature, heroes on a privilege; a pool of heroes that names
    /// none is open to everyone.
    /// </summary>
    private bool IsOpen(DrawPool pool) => pool.IsOfEquipment
        ? Player.HasOpened(SystemOnOffManager.ESystemOnOffType.SOFT_EquipCardDraw)
        : pool.Privilege is not { } privilege || Player.HasPrivilege(privilege);

    private IEnumerable<CardDraw.Info> Describe(DrawPool pool) =>
    [
        new CardDraw.Info
        {
            // The wait is rounded up, so 0.2 seconds show as 1 and not as ready. The entry for ten
            // has no wait and no free draws, since only singles can be free.
            Option = pool.One,
            Colddown = (int)Math.Ceiling(Pause(pool).TotalSeconds),
            FreeNum = FreeLeft(pool),
            Price = pool.Price,
            OriginPrice = pool.Price,
            DrawNum = Drawn(pool)
        },
        new CardDraw.Info { Option = pool.Ten, Price = pool.TenPrice, OriginPrice = pool.TenPrice, DrawNum = Drawn(pool) }
    ];
}
