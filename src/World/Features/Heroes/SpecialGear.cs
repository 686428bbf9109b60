/*
 * Keeps one special piece per hero and raises its quality and its stars separately.
 * State.SpecialGear maps the hero's ID to his piece, and the item's ID is derived from the hero's
 * by a fixed offset. Give adds a piece, Describe and Grow preview and carry out one step of either
 * kind, and Strengthen passes the piece's attributes and skills on to the hero. A piece can be
 * there before its hero; it then waits, and can't be raised until he comes.
 */
using ClientCore;
using static ClientCore.SystemOnOffManager;

namespace World;

/// <summary>The pieces that belong to one hero each. Whoever has both the piece and its hero lets him wear it.</summary>
public sealed class SpecialGear(Resident player) : Feature(player), IStrengthens
{
    /// <summary>
    /// Added to a hero's ID to get his item's: hero 123 has item 800123. Subtracting it leads back.
    /// </summary>
    private const int ItemIDsFrom = 800_000;

    public bool IsOpen => Player.HasOpened(ESystemOnOffType.SOFT_SpecialEquipment);

    /// <summary>The pieces of the player's heroes that are still missing.</summary>
    public List<int> Missing => [.. State.Cards.Where(hero => IsThere(hero.ID) && !State.SpecialGear.ContainsKey(hero.ID)).Select(hero => ItemOf(hero.ID))];

    private SpecialGearRules Rules => World.Content.Get<SpecialGearRules>("special-gear");

    /// <summary>The skills of the last star that brought some.</summary>
    public void Strengthen(Card hero, Strength strength)
    {
        // Heroes without a piece gain nothing here.
        if (!State.SpecialGear.TryGetValue(hero.ID, out var piece))
            return;
        strength.AddPoints(Rules.AttributesOf(piece.Quality, piece.Star));
        strength.Skills.AddRange(SkillsOf(hero.ID, piece.Star));
    }

    /// <summary>A hero's piece, as the hero's record tells of it.</summary>
    public Card.SpecialEquipment Of(int heroID)
    {
        // Null when the player lacks the piece; the record then shows star and quality 0 but still
        // gives the name and the highest values.
        var piece = State.SpecialGear.GetValueOrDefault(heroID);
        return new Card.SpecialEquipment
        {
            Valid = IsThere(heroID),
            Obtained = piece is not null,
            Equiped = piece is not null && State.FindHero(heroID) is not null,
            ItemID = ItemOf(heroID),
            CardID = heroID,
            Star = piece?.Star ?? 0,
            Quality = piece?.Quality ?? 0,
            MaxStar = Rules.Stars.Count,
            MaxQuality = Rules.Qualities.Count,
            Name = Rules.Names.GetValueOrDefault(heroID, "")
        };
    }

    /// <summary>Gives the player a piece; one who has it gets something for it.</summary>
    /// <returns>What the player has got.</returns>
    public List<Reward> Give(int itemID)
    {
        var hero = itemID - ItemIDsFrom;
        // TryAdd fails if the hero's piece is there already; that piece keeps its quality and
        // stars, and the spare reward is granted instead.
        if (!State.SpecialGear.TryAdd(hero, new SpecialPiece()))
            return Player.Grant(Rules.Spare);
        // The piece is already in State, so the action has nothing left to change. Grow is called
        // only for a hero the player has.
        if (State.FindHero(hero) is { } wearer)
            Player.Grow(wearer, static _ => { });
        // The piece is only reported, not granted: it was recorded above.
        return [RewardOf(itemID)];
    }

    /// <summary>The piece of a hero.</summary>
    public static int ItemOf(int heroID) => heroID + ItemIDsFrom;

    public static Reward RewardOf(int itemID) => new NReward(AttributeType.AT_SpecialEquipment, itemID);

    private S2C_GetSpecialEquipmentHandbook Get(C2S_GetSpecialEquipmentHandbook request) => new()
    {
        // First what can grow, then what a hero of the player's waits for.
        Equipments = [.. World.Content.Fighters.Select(hero => Of(hero.ID)).OrderByDescending(piece => piece.Obtained).ThenByDescending(piece => State.FindHero(piece.CardID) is not null)]
    };

    /// <summary>
    /// The last two arguments say by how much quality and stars rise; of each pair one is 1 and the
    /// other 0, here and in the three methods below.
    /// </summary>
    private S2C_GetSpecialEquipmentUpgradeQualityInfo Get(C2S_GetSpecialEquipmentUpgradeQualityInfo request) => new() { Info = Describe(request.ItemID, 1, 0) };

    private S2C_GetSpecialEquipmentUpgradeStarInfo Get(C2S_GetSpecialEquipmentUpgradeStarInfo request) => new() { Info = Describe(request.ItemID, 0, 1) };

    private S2C_SpecialEquipmentUpgradeQuality Rise(C2S_SpecialEquipmentUpgradeQuality request) => new() { Result = Grow(request.ItemID, 1, 0) };

    private S2C_SpecialEquipmentUpgradeStar Rise(C2S_SpecialEquipmentUpgradeStar request) => new() { Result = Grow(request.ItemID, 0, 1) };

    private static List<int> SkillsOf(int heroID, int star)
    {
        var row = SpecialEquipStarDisplaySet.Instance.GetSpecialEquipStarDisplay(ItemOf(heroID));
        // Skills replace one another and don't add up. If star 1 brings some and stars 2 and 3
        // none, a piece with three stars still has those of star 1. At star 0 the range is empty,
        // and so is the result.
        return [.. Enumerable.Range(1, star).Select(row.SkillsOf).LastOrDefault(skills => skills.Length > 0) ?? []];
    }

    private SpecialEquipmentSystem.UpgradeInfo Describe(int itemID, int qualities, int stars)
    {
        var hero = itemID - ItemIDsFrom;
        SpecialEquipmentSystem.UpgradeInfo info = new() { ItemID = itemID, CardID = hero, Valid = IsThere(hero) };
        // Without the piece the answer holds only the IDs and whether there is such a hero.
        if (!State.SpecialGear.TryGetValue(hero, out var piece))
            return info;
        (info.Obtained, info.Quality, info.Star) = (true, piece.Quality, piece.Star);
        (info.OldAttributes, info.OldSkills) = (Rules.AttributesOf(piece.Quality, piece.Star), SkillsOf(hero, piece.Star));
        // No next step means the end of the chosen row; the other row may still go on.
        if (NextOf(piece, stars > 0) is not { } next)
        {
            info.MaxLevel = true;
            return info;
        }
        (info.NewAttributes, info.NewSkills) = (Rules.AttributesOf(piece.Quality + qualities, piece.Star + stars), SkillsOf(hero, piece.Star + stars));
        info.Materials = [.. next.Price.Select(Player.WithOwned)];
        return info;
    }

    /// <summary>
    /// Needs both the piece and its hero, then the opened system, then a further step, and takes
    /// payment last, so a refusal costs nothing. Old attributes and skills are read before the
    /// piece changes.
    /// </summary>
    private SpecialEquipmentSystem.UpgradeResult Grow(int itemID, int qualities, int stars)
    {
        var hero = itemID - ItemIDsFrom;
        SpecialEquipmentSystem.UpgradeResult result = new() { ItemID = itemID, CardID = hero };
        if (!State.SpecialGear.TryGetValue(hero, out var piece) || State.FindHero(hero) is not { } wearer)
            result.Result = SysError.E_InvalidItem;
        else if (!IsOpen)
            result.Result = SysError.E_NoEnoughLevel;
        else if (NextOf(piece, stars > 0) is not { } next)
            result.Result = SysError.E_MaxLevel;
        else if ((result.Result = Player.Pay(next.Price)) == SysError.E_Ok)
        {
            (result.OldAttributes, result.OldSkills) = (Rules.AttributesOf(piece.Quality, piece.Star), SkillsOf(hero, piece.Star));
            (piece.Quality, piece.Star) = (piece.Quality + qualities, piece.Star + stars);
            // The piece must have its new values before this call, as Strengthen reads them from
            // State.
            Player.Grow(wearer, static _ => { });
            (result.NewAttributes, result.NewSkills) = (Rules.AttributesOf(piece.Quality, piece.Star), SkillsOf(hero, piece.Star));
            (result.Quality, result.Star) = (piece.Quality, piece.Star);
        }
        return result;
    }

    /// <summary>
    /// The present number serves as index: with two stars, entry 2 holds the price of the third,
    /// and past the last entry the result is null.
    /// </summary>
    private SpecialGearRules.Step? NextOf(SpecialPiece piece, bool isStar) =>
        isStar ? Rules.Stars.ElementAtOrDefault(piece.Star) : Rules.Qualities.ElementAtOrDefault(piece.Quality);

    /// <summary>
    /// Goes by the world's fighters, not by the heroes the player has.
    /// </summary>
    private bool IsThere(int heroID) => World.Content.Fighters.Any(hero => hero.ID == heroID);
}
