/*
 * Shows and carries out the three ways a piece grows, and reckons what it has taken so that
 * Recycling can pay it back. A request finds its piece by index, passes its checks, then pays and
 * hands the change to Grow as a step. Grow runs the step and works out the attributes anew from
 * the template, enchant level, refining level and star, so a change to any of these has to go
 * through it. SpentOn must mirror what Enhance, Feed and GiveStar take, or a reset would return
 * the wrong amount.
 */
using ClientCore;

namespace World;

/// <summary>Equipment that grows, in the bag or on a hero: enhanced for gold, refined with stones, and given stars.</summary>
public sealed class Forge(Resident player) : Feature(player), IStrengthens
{
    private const int LevelsAtOnce = 5;

    /// <summary>A star is shown as ten thousandths, all else in hundredths.</summary>
    private const int Fine = 100;

    private ForgeRules Rules => World.Content.Get<ForgeRules>("forge");

    /// <summary>A piece never outgrows twice the player's level.</summary>
    private int Cap => 2 * State.Player.Level;

    /// <summary>
    /// Enhance tests this before Cap, so E_MaxLevel means that no growth is left, and
    /// E_NoEnoughLevel that the player has to rise first.
    /// </summary>
    private int HighestCap => 2 * State.Player.MaxLevel;

    /// <summary>A stage teaches to enhance several levels at once.</summary>
    private bool IsQuickOpen => !World.Content.Get<Unlocks>("unlocks").Dungeons.TryGetValue(SystemOnOffManager.ESystemOnOffDungeonType.SOFDP_BATIntensify, out var stage)
        || State.Stars.ContainsKey(stage);

    /// <summary>Whether a piece can win its next star now.</summary>
    public bool IsReady(Item piece) =>
        piece.ItemType <= Item.Type.T_Shoe && NextStar(piece) is { } next && Player.SparesOf(piece).Count() >= next.Copies && Player.CanPay(next.Materials);

    /// <summary>Pieces of one set that are worn together give more, from the second one on.</summary>
    public void Strengthen(Card hero, Strength strength)
    {
        // Empty slots drop out in OfType. Bonuses are taken in list order, one fewer than the
        // pieces worn: a single piece gives none, four give the first three together.
        foreach (var worn in hero.Equipments.Values.Select(slot => slot.item).OfType<Item>().GroupBy(item => item.Template.TierID))
            strength.AddShares(BonusesOf(worn.Key).Take(worn.Count() - 1).SelectMany(bonus => bonus.Attributes));
    }

    /// <summary>All that a piece has taken.</summary>
    public IEnumerable<Reward> SpentOn(Item piece)
    {
        // The levels and stars of the template came with the piece and are not paid back. Range
        // throws on a negative count, so the refining level must not lie below the template's.
        var isNew = piece.Template;
        if (piece.EnchantLevel > isNew.EnchantLevel)
            yield return new NReward(AttributeType.AT_Gold, PriceOf(piece, isNew.EnchantLevel, piece.EnchantLevel - isNew.EnchantLevel));
        // Experience holds only what goes beyond the present level, because Feed subtracts each
        // need it meets. The needs are added back here: with a base of 100, a piece that rose from
        // 0 to 2 and has 50 over took 100 + 200 + 50 = 350.
        var experience = piece.Experience + Enumerable.Range(isNew.RefiningLevel, piece.RefiningLevel - isNew.RefiningLevel).Sum(NeededFor);
        // These may be other stones than the ones fed, since Change.For starts with the largest
        // and rounds the rest up to one more of the smallest.
        foreach (var stones in Change.For(experience, Item.Type.T_Material, Rules.Refined.Stones))
            yield return stones;
        // The entry at position n is the price of the step from star n to n + 1, as in NextStar. A
        // piece that went from star 1 to 3 gets entries 1 and 2.
        foreach (var star in Rules.Stars.Take(isNew.Star..piece.Star))
        {
            foreach (var material in star.Materials)
                yield return material;
            if (star.Copies > 0)
                yield return new IReward(AttributeType.AT_Item, piece.ItemType, piece.ID, star.Copies);
        }
    }

    private S2C_GetEquipEnchantInfo Describe(C2S_GetEquipEnchantInfo request)
    {
        S2C_GetEquipEnchantInfo reply = new() { Info = { ItemIndex = request.ItemIndex } };
        if (Find(request.ItemIndex) is not { } piece)
            return reply;
        var set = piece.Template.TierID;
        reply.Info.Tiers = [.. BonusesOf(set).Select(bonus => new Card.EquipTierInfo { TierID = set, Attributes = bonus.Attributes })];
        reply.Info.OldAttributes = piece.Attributes;
        // Measured by HighestCap and not by Cap, so a piece that only waits for the player's level
        // still shows its next attributes and price.
        reply.Info.Max = piece.EnchantLevel >= HighestCap;
        if (reply.Info.Max)
            return reply;
        reply.Info.NewAttributes = Rules.AttributesOf(piece.Template, piece.EnchantLevel + 1, piece.RefiningLevel, piece.Star);
        reply.Info.Price = PriceOf(piece, piece.EnchantLevel, 1);
        // At Cap, LevelsFor still answers 1, so this then equals the price of a single level.
        reply.Info.OneClickPrice = PriceOf(piece, piece.EnchantLevel, LevelsFor(piece, isQuick: true));
        return reply;
    }

    private S2C_EquipEnchant Enhance(C2S_EquipEnchant request)
    {
        S2C_EquipEnchant reply = new() { ItemIndex = request.ItemIndex };
        if (Find(request.ItemIndex) is not { } piece)
            reply.Result = SysError.E_InvalidItem;
        else if (request.OneClick && !IsQuickOpen)
            reply.Result = SysError.E_Cannot;
        else if (piece.EnchantLevel >= HighestCap)
            reply.Result = SysError.E_MaxLevel;
        else if (piece.EnchantLevel >= Cap)
            reply.Result = SysError.E_NoEnoughLevel;
        else
        {
            var levels = LevelsFor(piece, request.OneClick);
            // PriceOf starts from the present level, so payment comes before Grow raises it. If
            // Pay refuses, nothing is counted and the piece stays as it was.
            reply.Result = Player.Pay(AttributeType.AT_Gold, PriceOf(piece, piece.EnchantLevel, levels));
            if (reply.Result != SysError.E_Ok)
                return reply;
            Player.Count(Deed.EquipmentEnhanced, levels);
            (reply.OldAttributes, reply.NewAttributes) = Grow(piece, () => piece.EnchantLevel += levels);
        }
        return reply;
    }

    private S2C_GetEquipRefiningInfo Describe(C2S_GetEquipRefiningInfo request)
    {
        S2C_GetEquipRefiningInfo reply = new() { Info = { ItemIndex = request.ItemIndex } };
        if (Find(request.ItemIndex) is not { } piece)
            return reply;
        var rules = Rules.Refined;
        reply.Info.Max = piece.RefiningLevel >= rules.MaxLevel;
        reply.Info.CurExperience = piece.Experience;
        reply.Info.MaxExperience = reply.Info.Max ? 0 : NeededFor(piece.RefiningLevel);
        // Only the share that refining adds is shown here, not the full attributes as for
        // enhancing.
        reply.Info.OldAttributes = ForgeRules.Share(piece.Template, rules.Gain * piece.RefiningLevel);
        reply.Info.NewAttributes = reply.Info.Max ? [] : ForgeRules.Share(piece.Template, rules.Gain * (piece.RefiningLevel + 1));
        reply.Info.Options =
            [.. rules.Stones.Select(stone => new EquipSystem.RefiningOption { ItemType = Item.Type.T_Material, ItemID = stone.Key, Experience = stone.Value })];
        reply.Info.ExtraInfo = [.. rules.Bonuses.Select(bonus => new EquipSystem.RefiningExtraInfo { Level = bonus.Level, Attributes = bonus.Attributes })];
        return reply;
    }

    /// <summary>Takes no more stones than there are and than help.</summary>
    private S2C_EquipRefining Refine(C2S_EquipRefining request)
    {
        S2C_EquipRefining reply = new() { ItemIndex = request.ItemIndex };
        // Made with a count of 1, as it only names the kind of stone for the type check, for Has
        // and for the removal in Feed.
        IReward stone = new(AttributeType.AT_Item, Item.Type.T_Material, request.ExpItemID, 1);
        if (Find(request.ItemIndex) is not { } piece || request.ExpItemNum < 1
            || request.ExpItemType != stone.ItemType || !Rules.Refined.Stones.TryGetValue(request.ExpItemID, out var experience))
            reply.Result = SysError.E_InvalidItem;
        else if (!Player.HasOpened(SystemOnOffManager.ESystemOnOffType.SOFT_EquipRefining))
            reply.Result = SysError.E_NoEnoughLevel;
        else if (piece.RefiningLevel >= Rules.Refined.MaxLevel)
            reply.Result = SysError.E_MaxLevel;
        else if (Player.Has(stone) == 0)
            reply.Result = SysError.E_NoEnoughMaterial;
        else
        {
            // Kept from before Grow, because Feed changes the level and the reply compares the
            // two.
            var level = piece.RefiningLevel;
            // Counts once for a request, however many stones it uses.
            Player.Count(Deed.EquipmentRefined);
            Grow(piece, () => Feed(piece, stone, Math.Min(request.ExpItemNum, Player.Has(stone)), experience));
            (reply.Result, reply.Levelup) = (SysError.E_Ok, piece.RefiningLevel > level);

            // What a level brings for good is told by itself, and once.
            (reply.OldAttributes, reply.NewAttributes) = (RefinedTo(level), RefinedTo(piece.RefiningLevel));
        }
        return reply;

        Dictionary<MagicAttribute, int> RefinedTo(int reached) => new(ForgeRules.Share(piece.Template, Rules.Refined.Gain * reached));
    }

    private S2C_GetEquipUpgradeStarInfo Describe(C2S_GetEquipUpgradeStarInfo request)
    {
        S2C_GetEquipUpgradeStarInfo reply = new() { Info = { ItemIndex = request.ItemIndex } };
        if (Find(request.ItemIndex) is not { } piece)
            return reply;
        // Every attribute kind of the template shows the same figure: with a StarGain of 5, star 2
        // gives 5 * 100 * 2 = 1000 ten thousandths, which is 10 percent.
        var gain = Rules.StarGain * Fine;
        reply.Info.OldAttributes = piece.Star == 0 ? [] : new(piece.Template.Attributes.Keys.Select(kind => KeyValuePair.Create(kind, gain * piece.Star)));
        if (NextStar(piece) is not { } next)
        {
            reply.Info.Max = true;
            return reply;
        }
        reply.Info.NewAttributes = new(piece.Template.Attributes.Keys.Select(kind => KeyValuePair.Create(kind, gain * (piece.Star + 1))));
        reply.Info.SelfCost = next.Copies;
        // Cast throws on a reward of another kind, so the materials of a star must all be items in
        // the rules.
        reply.Info.Materials = [.. next.Materials.Cast<IReward>().Select(Player.Describe)];
        return reply;
    }

    private S2C_EquipUpgradeStar GiveStar(C2S_EquipUpgradeStar request)
    {
        S2C_EquipUpgradeStar reply = new() { ItemIndex = request.ItemIndex };
        if (Find(request.ItemIndex) is not { } piece)
            reply.Result = SysError.E_InvalidItem;
        else if (!Player.HasOpened(SystemOnOffManager.ESystemOnOffType.SOFT_EquipRiseStar))
            reply.Result = SysError.E_NoEnoughLevel;
        else if (NextStar(piece) is not { } next)
            reply.Result = SysError.E_MaxLevel;
        else if (Player.SparesOf(piece).Take(next.Copies).ToList() is var copies && copies.Count < next.Copies || !Player.Spend(next.Materials))
            reply.Result = SysError.E_NoEnoughMaterial;
        else
        {
            // The copies are counted before Spend runs, so a lack of them costs no materials. They
            // were put in a list first, so removing them can't disturb the search that found them.
            copies.ForEach(copy => Player.RemoveItem(copy, 1));
            (reply.OldAttributes, reply.NewAttributes) = Grow(piece, () => piece.Star++);
            reply.Result = SysError.E_Ok;
        }
        return reply;
    }

    private List<ForgeRules.SetBonus> BonusesOf(int set) => Rules.Sets.GetValueOrDefault(set) ?? [];

    /// <summary>
    /// Qualities 1 to 4 allow 2 to 5 stars, any other value 6.
    /// </summary>
    private static int StarsFor(int quality) => quality is >= 1 and <= 4 ? quality + 1 : 6;

    /// <summary>
    /// Equipment is recognised by the order of the enum: whatever stands up to T_Shoe passes, and
    /// anything else is treated as not found.
    /// </summary>
    private Item? Find(int index) => Player.FindItem(index) is { Item: { ItemType: <= Item.Type.T_Shoe } piece } ? piece : null;

    /// <summary>
    /// A quick step ends at Cap or after LevelsAtOnce, whichever is nearer: with a Cap of 40, a
    /// piece at 38 rises by 2 and one at 30 by 5. The lower bound of 1 keeps the count positive at
    /// or above Cap.
    /// </summary>
    private int LevelsFor(Item piece, bool isQuick) => isQuick ? Math.Clamp(Cap - piece.EnchantLevel, 1, LevelsAtOnce) : 1;

    /// <summary>
    /// Sums the price of each level left behind. Level 0 costs as much as level 1, so three levels
    /// from 0 cost 1 + 1 + 2 = 4 times gold times quality.
    /// </summary>
    private int PriceOf(Item piece, int from, int levels) =>
        Enumerable.Range(from, levels).Sum(level => Rules.Enhancing.Gold * Math.Max(1, piece.Quality) * Math.Max(1, level));

    /// <summary>
    /// What it takes to leave this level: with a base of 100, level 0 needs 100 and level 1 needs
    /// 200.
    /// </summary>
    private int NeededFor(int level) => Rules.Refined.Experience * (level + 1);

    /// <summary>
    /// Null once the quality allows no more stars or the price list ends, whichever comes first.
    /// </summary>
    private ForgeRules.StarPrice? NextStar(Item piece) => piece.Star < StarsFor(piece.Quality) ? Rules.Stars.ElementAtOrDefault(piece.Star) : null;

    /// <summary>
    /// Uses stones one at a time and stops at the highest level, so those that could no longer help
    /// stay with the player. Must run inside Grow, which brings the attributes up to date.
    /// </summary>
    private void Feed(Item piece, IReward stone, int most, int experience)
    {
        var used = 0;
        for (; used < most && piece.RefiningLevel < Rules.Refined.MaxLevel; used++)
        {
            piece.Experience += experience;
            // One stone can carry a piece over several levels: with a base of 100, a stone of 350
            // lifts it from 0 to 2 and leaves 50.
            while (piece.RefiningLevel < Rules.Refined.MaxLevel && piece.Experience >= NeededFor(piece.RefiningLevel))
            {
                piece.Experience -= NeededFor(piece.RefiningLevel);
                piece.RefiningLevel++;
            }
        }
        // What the last stone gave beyond the highest level is dropped, so SpentOn doesn't count
        // it either.
        if (piece.RefiningLevel >= Rules.Refined.MaxLevel)
            piece.Experience = 0;
        Player.RemoveItem(stone.ItemType, stone.ItemID, used);
    }

    /// <summary>
    /// The attributes are replaced and not added to, so repeated steps can't pile up errors. They
    /// are set within the action given to Player.Grow, after the step has changed the levels they
    /// depend on.
    /// </summary>
    private (Dictionary<MagicAttribute, int> Before, Dictionary<MagicAttribute, int> After) Grow(Item piece, Action step) => Player.Grow(piece, () =>
    {
        step();
        piece.Attributes = Rules.AttributesOf(piece.Template, piece.EnchantLevel, piece.RefiningLevel, piece.Star);
    });
}
