/*
 * Raises a hero's fame level for a price, which lifts all his values and unlocks skills at some
 * levels. The level is a number in State.Counts under Key, and a missing entry means 0. Rise goes
 * through Check, Player.Pay and Player.Grow; Describe shows the present level and previews the
 * next. SpentOn and Forget serve to refund the levels and erase them, in that order, as SpentOn
 * reads the entry that Forget removes.
 */
using ClientCore;

namespace World;

/// <summary>The fame of heroes: with every level all their values rise, and some levels bring a skill.</summary>
public sealed class Renown(Resident player) : Feature(player), IStrengthens, IGivesBack
{
    private const int StarsNeeded = 5;

    /// <summary>What a level adds to the hero's values, in ten thousandths.</summary>
    private const int BonusOfALevel = 200;

    /// <summary>
    /// The entry at index n holds price, needed hero level and skill for the rise from fame n to n
    /// + 1.
    /// </summary>
    private List<GrowthTable.FameRise> Levels => World.Content.Get<GrowthTable>("growth").Fame;

    public void Strengthen(Card hero, Strength strength)
    {
        var level = LevelOf(hero);
        strength.AddToAll(BonusOfALevel * level);
        // A skill of 0 means that the level brings none.
        strength.Skills.AddRange(Levels.Take(level).Select(rise => rise.Skill).Where(skill => skill != 0));
    }

    public IEnumerable<Reward> SpentOn(Card hero) => Levels.Take(LevelOf(hero)).SelectMany(rise => rise.Price);

    public void Forget(Card hero) => State.Counts.Remove(Key(hero));

    private S2C_GetCardHallOfFameLevelInfo Describe(C2S_GetCardHallOfFameLevelInfo request)
    {
        // NextLevel stays -1 for a hero the player lacks and for one at the highest level.
        S2C_GetCardHallOfFameLevelInfo reply = new() { Info = { CardID = request.CardID, NextLevel = -1 } };
        if (State.FindHero(request.CardID) is not { } hero)
            return reply;
        var info = reply.Info;
        var level = info.CurLevel = LevelOf(hero);
        // Levels are counted from 1 here: a skill in the third entry becomes active at level 3.
        List<(int Skill, int Level)> skills = [.. Levels.Select((rise, i) => (rise.Skill, Level: i + 1)).Where(row => row.Skill != 0)];
        info.CurSkills = [.. skills.Where(row => row.Level <= level).Select(row => row.Skill)];
        info.AllSkills = [.. skills.Select(row => new HallOfFame.CardLevelInfo.SkillInfo { mSkillID = row.Skill, mActived = row.Level <= level, mActiveLevel = row.Level })];
        info.CurMagicAttributes = ValuesOf(hero.Life, hero.Attack, hero.PhysicsDefense, hero.MagicDefense);
        if (level >= Levels.Count)
            return reply;
        var next = Levels[level];
        // The second action undoes the first. It uses the level read above, because LevelOf would
        // already return the raised one.
        var change = Player.Preview(hero, _ => SetLevel(hero, level + 1), _ => SetLevel(hero, level));
        (info.NextLevel, info.LevelLimitation, info.Gold) = (level + 1, next.Level, next.Price.OfType<NReward>().Sum(price => price.Value));
        info.NextMagicAttributes = ValuesOf(change.DstLife, change.DstAttack, change.DstPhysicsDefense, change.DstMagicDefense);
        info.Materials = [.. next.Price.OfType<IReward>().Select(Player.WithOwned)];
        info.CanUpgrade = Check(hero) == SysError.E_Ok && Player.CanPay(next.Price);
        // Find returns (0, 0) when no later level brings a skill, which the pattern rejects.
        if (skills.Find(row => row.Level > level) is { Skill: not 0 } coming)
            (info.NextSkills, info.NextLevelToActiveSkill) = ([coming.Skill], coming.Level);
        return reply;
    }

    private S2C_CardHallOfFameLevelUpgrade Rise(C2S_CardHallOfFameLevelUpgrade request)
    {
        S2C_CardHallOfFameLevelUpgrade reply = new() { CardID = request.CardID };
        if (State.FindHero(request.CardID) is not { } hero)
            reply.Result = SysError.E_InvalidCard;
        else if ((reply.Result = Check(hero)) == SysError.E_Ok && (reply.Result = Player.Pay(Levels[LevelOf(hero)].Price)) == SysError.E_Ok)
            Player.Grow(hero, _ => SetLevel(hero, LevelOf(hero) + 1));
        return reply;
    }

    /// <summary>
    /// Levels recorded under this text are found only by the same text, so a change to it would
    /// make them read as 0.
    /// </summary>
    private static string Key(Card hero) => $"fame {hero.ID}";

    /// <summary>
    /// Pairs values with HeroBook.MainValues by position, so callers must keep to its order and
    /// pass no more values than it has.
    /// </summary>
    private static OrderedDictionary<MagicAttribute, int> ValuesOf(params ReadOnlySpan<int> values)
    {
        OrderedDictionary<MagicAttribute, int> all = [];
        for (var i = 0; i < values.Length; i++)
            all.Add(HeroBook.MainValues[i], values[i]);
        return all;
    }

    /// <summary>
    /// The highest level is ruled out first, since Levels has no entry at that index. A hero with
    /// too few stars gets the same answer as one whose level is too low.
    /// </summary>
    private SysError Check(Card hero) => LevelOf(hero) >= Levels.Count ? SysError.E_MaxLevel
        : hero.Star < StarsNeeded || hero.Level < Levels[LevelOf(hero)].Level ? SysError.E_NoEnoughLevel
        : SysError.E_Ok;

    internal int LevelOf(Card hero) => State.Counts.GetValueOrDefault(Key(hero));

    private void SetLevel(Card hero, int level) => State.Counts[Key(hero)] = level;
}
