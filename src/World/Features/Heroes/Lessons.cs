/*
 * Raises the skills of heroes for gold, skill points and, at some levels, shards. The level is
 * part of the skill's ID, so a lesson replaces the ID in the hero's list by the next one. Check
 * decides whether a lesson is allowed and PriceOf what it costs, both for the description and for
 * Teach. Gold and shards paid are summed per hero in State.Counts, where SpentOn reads them and
 * Forget clears them.
 */
using ClientCore;

namespace World;

/// <summary>Skills that heroes learn better, for gold and points that come back by themselves.</summary>
public sealed class Lessons(Resident player) : Feature(player), IGivesBack
{
    private const int MostPoints = 10;
    private const int PointsAtOnce = 1;
    private const string CountedUntil = "skill points counted until";

    private static readonly TimeSpan PointPause = TimeSpan.FromMinutes(5);

    private GrowthTable.SkillRules Rules => World.Content.Get<GrowthTable>("growth").Skills;

    /// <summary>Whether one of the hero's skills can be taught now.</summary>
    public bool IsReady(Card hero) => Player.HasOpened(SystemOnOffManager.ESystemOnOffType.SOFT_Skill)
        && hero.Skills.Exists(skill => Check(hero, skill) == SysError.E_Ok && Player.CanPay(PriceOf(hero, skill)));

    /// <summary>Stars teach too, so what was paid is kept. Points come back by themselves.</summary>
    public IEnumerable<Reward> SpentOn(Card hero)
    {
        // The sums are read only while the result is being enumerated, so a caller must go through
        // it before calling Forget.
        if (State.Counts.GetValueOrDefault(GoldKey(hero)) is > 0 and var gold)
            yield return new NReward(AttributeType.AT_Gold, gold);
        if (State.Counts.GetValueOrDefault(ShardsKey(hero)) is > 0 and var shards)
            yield return Resident.ShardsOf(hero.ID, shards);
    }

    /// <summary>
    /// Clears only the record of what was paid; the skills of the hero stay as they are.
    /// </summary>
    public void Forget(Card hero)
    {
        State.Counts.Remove(GoldKey(hero));
        State.Counts.Remove(ShardsKey(hero));
    }

    /// <summary>Points come back one by one; whoever has never counted them has all.</summary>
    public void Recover() =>
        State.EndTimes[CountedUntil] = Player.Refill(AttributeType.AT_SkillPoint, MostPoints, PointPause, State.EndTimes.GetValueOrDefault(CountedUntil));

    /// <summary>
    /// The wait runs from the stored time: counted until 12:00 and asked at 12:02, it is 180
    /// seconds. Below the maximum the entry must exist, so Recover has to have run before; with
    /// full points it isn't read.
    /// </summary>
    private S2C_GetCardSkillUpgradeInfo Describe(C2S_GetCardSkillUpgradeInfo request) => new()
    {
        SkillPoint = State.Player.SkillPoint,
        SkillPointPerTime = PointsAtOnce,
        MaxSkillPoint = MostPoints,
        NextSkillPointTime = State.Player.SkillPoint < MostPoints ? (int)(State.EndTimes[CountedUntil] + PointPause - World.Clock.Now).TotalSeconds : 0,
        Skills = Player.FindCard(request.CardIndex) is { } hero ? [.. hero.Skills.Select(skill => Describe(hero, skill))] : []
    };

    private S2C_SkillUpgrade Teach(C2S_SkillUpgrade request)
    {
        S2C_SkillUpgrade reply = new();
        // The price is fixed before the skill grows, as the next level costs something else. Pay
        // takes the whole list, and its error becomes the answer when something is lacking.
        if (Player.FindCard(request.CardIndex) is not { } hero)
            reply.Result = SysError.E_InvalidCard;
        else if ((reply.Result = Check(hero, request.SkillID)) == SysError.E_Ok
            && PriceOf(hero, request.SkillID) is var price && (reply.Result = Player.Pay(price)) == SysError.E_Ok)
        {
            // Relies on PriceOf putting the gold first. The skill point is not remembered.
            Remember(GoldKey(hero), ((NReward)price[0]).Value);
            Remember(ShardsKey(hero), price.OfType<IReward>().Sum(shards => shards.ItemNum));
            Player.Count(Deed.SkillLessons);
            // The next level of a skill has the next ID, so adding one to the entry is the whole
            // lesson.
            Player.Grow(hero, card => card.Skills[card.Skills.IndexOf(request.SkillID)]++);
        }
        return reply;
    }

    private static string GoldKey(Card hero) => $"lessons {hero.ID} gold";

    private static string ShardsKey(Card hero) => $"lessons {hero.ID} shards";

    private void Remember(string key, int paid)
    {
        // Most lessons need no shards, and a zero would only leave an empty entry.
        if (paid > 0)
            State.Counts[key] = State.Counts.GetValueOrDefault(key) + paid;
    }

    private SkillUpgrade.CardSkillInfo Describe(Card hero, int skill)
    {
        var price = PriceOf(hero, skill);
        return new SkillUpgrade.CardSkillInfo
        {
            Actived = true,
            CanUpgrade = Check(hero, skill) == SysError.E_Ok && Player.CanPay(price),
            Gold = ((NReward)price[0]).Value,
            Quality = QualityFor(LevelOf(skill)),
            SrcSkillID = skill,
            DstSkillID = LevelOf(skill) < Rules.MaxLevel ? skill + 1 : -1,
            Materials = [.. price.OfType<IReward>().Select(Player.Describe)]
        };
    }

    /// <summary>Whether the hero can learn the next level, whatever it costs.</summary>
    private SysError Check(Card hero, int skill)
    {
        var level = LevelOf(skill);
        // A skill can't pass its hero: at hero level 12 it goes from 11 to 12 and then gets
        // E_NoEnoughLevel.
        return !hero.Skills.Contains(skill) ? SysError.E_InvalidSkill
            : level >= Rules.MaxLevel ? SysError.E_Cannot
            : level >= hero.Level ? SysError.E_NoEnoughLevel
            : hero.Quality < QualityFor(level) ? SysError.E_NoEnoughQuality
            : SysError.E_Ok;
    }

    private List<Reward> PriceOf(Card hero, int skill)
    {
        var level = LevelOf(skill);
        // Priced by the level the skill has now: with Gold at 100, the step from 7 to 8 costs 700
        // and one point. Gold must stay first, because others read price[0] as gold.
        List<Reward> price = [new NReward(AttributeType.AT_Gold, Rules.Gold * level), new NReward(AttributeType.AT_SkillPoint, 1)];
        // Shards are due only on leaving exactly this level, whereas the quality it asks for holds
        // for later levels too.
        if (Rules.Thresholds.Find(step => step.Level == level) is { } threshold)
            price.Add(Resident.ShardsOf(hero.ID, threshold.Shards));
        return price;
    }

    /// <summary>
    /// The last threshold reached counts, so the list must be sorted by level. With quality 2 from
    /// level 10 and 3 from level 20, level 15 needs 2 and level 9 needs 0.
    /// </summary>
    private int QualityFor(int level) => Rules.Thresholds.FindLast(step => step.Level <= level)?.Quality ?? 0;

    private static int LevelOf(int skill) => SkillTemplateSet.Instance.getSkillTemplate(skill).Level;
}
