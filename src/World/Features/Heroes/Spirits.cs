/*
 * Raises spirit levels of heroes for a price and lets the player spread the points they bring over
 * four attributes. Levels and given points are separate numbers in State.Counts, found by the two
 * Key methods; a missing one means 0. Raise adds a level, GivePoint spends a point and TakeBack
 * frees all points of a hero for gems. Strengthen turns points, the hero's level and the total of
 * all levels into bonuses, so one hero's rise can help others.
 */
using ClientCore;
using static ClientCore.Card;

namespace World;

/// <summary>The spirits of heroes with all their stars: levels bring points, which the player gives to what he likes.</summary>
public sealed class Spirits(Resident player) : Feature(player), IStrengthens, IGivesBack
{
    /// <summary>
    /// These four kinds are the ones that take points; loops over the keys cover all that a hero
    /// has been given.
    /// </summary>
    private static readonly Dictionary<SpiritAttrType, MagicAttribute> attributes = new()
    {
        [SpiritAttrType.SAT_Attack] = MagicAttribute.MA_Attack,
        [SpiritAttrType.SAT_Life] = MagicAttribute.MA_Life,
        [SpiritAttrType.SAT_PhysicsDefense] = MagicAttribute.MA_PhysicsDefense,
        [SpiritAttrType.SAT_MagicDefense] = MagicAttribute.MA_MagicDefense
    };

    private SpiritRules Rules => World.Content.Get<SpiritRules>("spirits");

    /// <summary>
    /// Adds up the levels of all the player's heroes: spirits at 3 and 5 make 8.
    /// </summary>
    private int Total => State.Cards.Sum(LevelOf);

    public void Strengthen(Card hero, Strength strength)
    {
        var level = LevelOf(hero);
        // Each point is worth a fixed amount for its kind: 4 points at a worth of 10 add 40.
        foreach (var (kind, attribute) in attributes)
            strength.AddPoints([new(attribute, PointsOf(hero, kind) * Rules.Worth[kind])]);
        // Extras add up: a hero keeps those of lower levels when he reaches a higher one.
        foreach (var extra in Rules.Extras.Where(extra => extra.Level <= level))
        {
            strength.AddPoints(extra.Attributes);
            if (extra.SkillID > 0)
                strength.Skills.Add(extra.SkillID);
        }

        // Unions depend on the total, so a hero whose own spirit is at 0 can gain too. ST_Unknown
        // stands for heroes of all kinds.
        foreach (var union in Rules.Unions.Where(union => union.Level <= Total && (union.For == SubType.ST_Unknown || union.For == hero.CardSubType)))
            strength.AddPoints(union.Bonus);
    }

    public IEnumerable<Reward> SpentOn(Card hero) => Rules.Levels.Take(LevelOf(hero)).SelectMany(price => price);

    /// <summary>
    /// The points must go along with the level, because Strengthen counts them without asking
    /// whether the level still covers them.
    /// </summary>
    public void Forget(Card hero)
    {
        State.Counts.Remove(Key(hero));
        foreach (var kind in attributes.Keys)
            State.Counts.Remove(Key(hero, kind));
    }

    /// <summary>
    /// SpiritPoint is all that the level has brought, including points already given. A NextValue
    /// of -1 marks an attribute that takes no more, and an empty list of materials the highest
    /// level.
    /// </summary>
    private S2C_GetCardSpiritInfo Describe(C2S_GetCardSpiritInfo request)
    {
        S2C_GetCardSpiritInfo reply = new() { Info = { CardID = request.CardID } };
        if (State.FindHero(request.CardID) is not { } hero)
            return reply;
        var level = LevelOf(hero);
        reply.Info = new SpiritInfo
        {
            CardID = hero.ID,
            SpiritLevel = level,
            SpiritPoint = level * Rules.PointsALevel,
            ResetPrice = Rules.Reset,
            BattlePoint = hero.BattlePoint,
            UpgradeMaterials = Rules.Levels.ElementAtOrDefault(level) ?? [],
            AttrInfo =
            [
                .. attributes.Keys.Select(kind => (Kind: kind, Points: PointsOf(hero, kind))).Select(own => new SpiritAttrInfo
                {
                    Type = own.Kind,
                    CurLevel = own.Points,
                    Value = own.Points * Rules.Worth[own.Kind],
                    NextValue = own.Points < Rules.MostPoints ? (own.Points + 1) * Rules.Worth[own.Kind] : -1
                })
            ],
            ExtraInfo = Rules.Extras
        };
        return reply;
    }

    /// <summary>
    /// The present level is the index of the next price: at level 0 the first entry is paid.
    /// </summary>
    private S2C_CardSpiritUpgrade Raise(C2S_CardSpiritUpgrade request)
    {
        S2C_CardSpiritUpgrade reply = new() { CardID = request.CardID };
        if (State.FindHero(request.CardID) is not { } hero)
            reply.Result = SysError.E_InvalidCard;
        else if (hero.Star < Rules.Stars)
            reply.Result = SysError.E_NoEnoughStar;
        else if (Rules.Levels.ElementAtOrDefault(LevelOf(hero)) is not { } next)
            reply.Result = SysError.E_MaxLevel;
        else if ((reply.Result = Player.Pay(next)) == SysError.E_Ok)
        {
            State.Counts[Key(hero)] = LevelOf(hero) + 1;
            // The levels of all spirits together may bring something to others too.
            Player.RefreshAll();
        }
        return reply;
    }

    /// <summary>
    /// Points are not stored as a remainder but compared: at level 2 with 3 points a level, the
    /// sixth can be given and a seventh is refused. The kind is checked first, so that no points
    /// are recorded for one outside the table.
    /// </summary>
    private S2C_CardSpiritAttrLevelUpgrade GivePoint(C2S_CardSpiritAttrLevelUpgrade request)
    {
        S2C_CardSpiritAttrLevelUpgrade reply = new() { CardID = request.CardID };
        if (State.FindHero(request.CardID) is not { } hero)
            reply.Result = SysError.E_InvalidCard;
        else if (!attributes.ContainsKey(request.AttrType) || attributes.Keys.Sum(kind => PointsOf(hero, kind)) >= LevelOf(hero) * Rules.PointsALevel)
            reply.Result = SysError.E_Cannot;
        else if (PointsOf(hero, request.AttrType) >= Rules.MostPoints)
            reply.Result = SysError.E_MaxLevel;
        else
        {
            Player.Grow(hero, _ => State.Counts[Key(hero, request.AttrType)] = PointsOf(hero, request.AttrType) + 1);
            reply.Result = SysError.E_Ok;
        }
        return reply;
    }

    /// <summary>
    /// The spirit keeps its level, so all its points can be given anew. With no points given the
    /// request is refused before gems are taken.
    /// </summary>
    private S2C_ResetCardSpiritAttrLevel TakeBack(C2S_ResetCardSpiritAttrLevel request)
    {
        S2C_ResetCardSpiritAttrLevel reply = new() { CardID = request.CardID };
        if (State.FindHero(request.CardID) is not { } hero)
            reply.Result = SysError.E_InvalidCard;
        else if (attributes.Keys.All(kind => PointsOf(hero, kind) == 0))
            reply.Result = SysError.E_Cannot;
        else if ((reply.Result = Player.Pay(AttributeType.AT_Gems, Rules.Reset)) == SysError.E_Ok)
            Player.Grow(hero, _ =>
            {
                foreach (var kind in attributes.Keys)
                    State.Counts.Remove(Key(hero, kind));
            });
        return reply;
    }

    /// <summary>
    /// Lists all unions, reached or not, with the total that each needs.
    /// </summary>
    private S2C_GetCardSpiritGraphInfo Describe(C2S_GetCardSpiritGraphInfo request) => new()
    {
        TotalLevel = Total,
        Info = [.. Rules.Unions.Select(union => new SpiritGraphAttrInfo { Enabled = union.Level <= Total, SubType = union.For, TotalLevel = union.Level, Attrs = union.Bonus })]
    };

    private int LevelOf(Card hero) => State.Counts.GetValueOrDefault(Key(hero));

    private int PointsOf(Card hero, SpiritAttrType kind) => State.Counts.GetValueOrDefault(Key(hero, kind));

    private static string Key(Card hero) => $"spirit {hero.ID}";

    /// <summary>
    /// The kind's name is part of the key, as in "spirit 12 SAT_Life"; renaming a member of the
    /// enum would cut off the points recorded under it.
    /// </summary>
    private static string Key(Card hero, SpiritAttrType kind) => $"spirit {hero.ID} {kind}";
}
