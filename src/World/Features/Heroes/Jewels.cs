/*
 * Keeps the jewels of heroes. A jewel lies either in the bag, State.Items, or in State.Jewels with
 * its hero, group and slot; PutOn and TakeOff move it between the two, and requests that change
 * what is worn end with Finish, which refreshes the hero and the battle points. Levels are bought
 * with fragments and stars with gold, both through Grow, which rebuilds the attributes. The jewels
 * worn in a group may together form a skill, found by SkillOf and handed to the hero by
 * Strengthen. Smelting removes jewels of the bag and grants what the rules return for them.
 */
using ClientCore;
using static ClientCore.JewelSystem;
using static ClientCore.SystemOnOffManager;

namespace World;

/// <summary>Jewels: worn by heroes, enhanced with the essence of others, and smelted into it.</summary>
public sealed class Jewels(Resident player) : Feature(player), IStrengthens, IGivesBack
{
    /// <summary>
    /// Marks a group whose jewels form no skill; it also goes to the client as the SkillID, so
    /// Strengthen has to filter it out.
    /// </summary>
    private const int NoSkill = -1;

    private JewelRules Rules => World.Content.Get<JewelRules>("jewels");

    private bool IsOpen => Player.HasOpened(ESystemOnOffType.SOFT_Jewel);

    /// <summary>Whether a hero has an empty slot for a jewel of the bag.</summary>
    public bool IsReady(Card hero) => IsOpen && State.Items.Exists(IsJewel)
        && Rules.Groups.Any(group => group.Value.Index().Any(slot => slot.Item <= hero.Level && WornAt(hero, group.Key, slot.Index) is null));

    /// <summary>Of the skills of a family, a hero has only the best.</summary>
    public void Strengthen(Card hero, Strength strength)
    {
        foreach (var jewel in State.Jewels.Where(jewel => jewel.Hero == hero.Index))
            strength.AddPoints(jewel.Item.Attributes);
        // Skills that share their number without the last three digits are one family, and the
        // highest number wins: 12003, 12005 and 14002 leave 12005 and 14002. This works across
        // groups, so two groups cannot stack one family.
        strength.Skills.AddRange(Rules.Groups.Keys.Select(group => SkillOf(hero, group)).Where(skill => skill != NoSkill)
            .GroupBy(skill => skill / 1000).Select(family => family.Max()));
    }

    /// <summary>The hero gives his jewels back as they are.</summary>
    public void Forget(Card hero) => State.Jewels.FindAll(jewel => jewel.Hero == hero.Index).ForEach(TakeOff);

    private S2C_GetCardJewelSlotInfo Describe(C2S_GetCardJewelSlotInfo request) => new()
    {
        CardID = request.CardID,
        SlotGroups = State.FindHero(request.CardID) is { } hero ? [.. Rules.Groups.Select(group => Describe(hero, group.Key, group.Value))] : []
    };

    private S2C_GetJewelEnchantInfo Describe(C2S_GetJewelEnchantInfo request)
    {
        S2C_GetJewelEnchantInfo reply = new() { Info = { ItemIndex = request.ItemIndex } };
        if (FindJewel(request.ItemIndex) is not { } jewel)
            return reply;
        reply.Info.OldAttributes = jewel.Attributes;
        reply.Info.Max = jewel.EnchantLevel >= Rules.MaxLevel;
        // At the highest level there is no next one to describe, so the reply ends before
        // attributes and prices are asked for.
        if (reply.Info.Max)
            return reply;
        reply.Info.NeedUpgradeStar = jewel.EnchantLevel >= Rules.CapOf(jewel);
        reply.Info.NewAttributes = Rules.AttributesOf(jewel.Template, jewel.EnchantLevel + 1, jewel.Star);
        reply.Info.Price = Rules.PriceOf(jewel, jewel.EnchantLevel, 1);
        // Uses the count that a quick enhancement would buy with the fragments at hand, so it
        // changes with the player's balance.
        reply.Info.OneClickPrice = Rules.PriceOf(jewel, jewel.EnchantLevel, LevelsFor(jewel, isQuick: true));
        return reply;
    }

    /// <summary>One level, or as many as there is essence for before the next star.</summary>
    private S2C_JewelEnchant Enhance(C2S_JewelEnchant request)
    {
        S2C_JewelEnchant reply = new() { ItemIndex = request.ItemIndex };
        // The order of the checks picks the error: a jewel at the highest level is told so, and
        // only one below it is sent to get a star.
        if (FindJewel(request.ItemIndex) is not { } jewel)
            reply.Result = SysError.E_InvalidItem;
        else if (jewel.EnchantLevel >= Rules.MaxLevel)
            reply.Result = SysError.E_MaxLevel;
        else if (jewel.EnchantLevel >= Rules.CapOf(jewel))
            reply.Result = SysError.E_NoEnoughStar;
        else
        {
            var levels = LevelsFor(jewel, request.OneClick);
            // Paid in one sum before anything grows; if it fails, the jewel, the count of deeds
            // and the attributes stay as they were.
            reply.Result = Player.Pay(AttributeType.AT_JewelFragment, Rules.PriceOf(jewel, jewel.EnchantLevel, levels));
            if (reply.Result != SysError.E_Ok)
                return reply;
            reply.EnchantCount = levels;
            Player.Count(Deed.GemsEnhanced, levels);
            (reply.OldAttributes, reply.NewAttributes) = Grow(jewel, () => jewel.EnchantLevel += levels);
        }
        return reply;
    }

    private S2C_GetJewelUpgradeStarInfo Describe(C2S_GetJewelUpgradeStarInfo request)
    {
        S2C_GetJewelUpgradeStarInfo reply = new() { Info = { ItemIndex = request.ItemIndex } };
        if (FindJewel(request.ItemIndex) is not { } jewel)
            return reply;
        reply.Info.OldAttributes = jewel.Attributes;
        reply.Info.Max = jewel.Star >= Rules.MaxStar;
        if (reply.Info.Max)
            return reply;
        // Mirrors the check in Enhance, so levels and stars take turns: with a cap of 10, a jewel
        // at level 9 can only be enhanced, and at level 10 it needs a star first.
        reply.Info.NeedUpgradeEnchantLevel = jewel.EnchantLevel < Rules.CapOf(jewel);
        reply.Info.NewAttributes = Rules.AttributesOf(jewel.Template, jewel.EnchantLevel, jewel.Star + 1);
        reply.Info.Price = Rules.PriceOfStar(jewel, jewel.Star + 1);
        return reply;
    }

    /// <summary>
    /// A star costs gold, while levels cost fragments. The price is asked for the star to be
    /// reached, so a jewel with 2 stars pays the price of star 3.
    /// </summary>
    private S2C_JewelUpgradeStar GiveStar(C2S_JewelUpgradeStar request)
    {
        S2C_JewelUpgradeStar reply = new() { ItemIndex = request.ItemIndex };
        if (FindJewel(request.ItemIndex) is not { } jewel)
            reply.Result = SysError.E_InvalidItem;
        else if (jewel.Star >= Rules.MaxStar)
            reply.Result = SysError.E_MaxLevel;
        else if (jewel.EnchantLevel < Rules.CapOf(jewel))
            reply.Result = SysError.E_NoEnoughEnchantLevel;
        else if ((reply.Result = Player.Pay(AttributeType.AT_Gold, Rules.PriceOfStar(jewel, jewel.Star + 1))) == SysError.E_Ok)
        {
            Player.Count(Deed.GemStars);
            (reply.OldAttributes, reply.NewAttributes) = Grow(jewel, () => jewel.Star++);
        }

        return reply;
    }

    private S2C_EquipJewel Wear(C2S_EquipJewel request)
    {
        S2C_EquipJewel reply = new() { CardID = request.CardID, ItemIndex = request.ItemIndex, Type = request.Type, Pos = request.Pos };
        // The jewel must lie in the bag, so one that is already worn can't be put on a second
        // time. An unknown group gives null and a position outside it gives 0; both fail the
        // pattern and end as E_InvalidIndex, which also means that a slot in the rules needs a
        // level above 0. The search for another special jewel skips the requested slot, because
        // whatever sits there is about to be replaced.
        if (State.FindHero(request.CardID) is not { } hero)
            reply.Result = SysError.E_InvalidCard;
        else if (State.Items.Find(item => item.Index == request.ItemIndex) is not { } jewel || !IsJewel(jewel))
            reply.Result = SysError.E_InvalidItem;
        else if (Rules.Groups.GetValueOrDefault(request.Type)?.ElementAtOrDefault(request.Pos) is not (> 0 and var level))
            reply.Result = SysError.E_InvalidIndex;
        else if (!IsOpen || hero.Level < level)
            reply.Result = SysError.E_NoEnoughLevel;
        else if (IsSpecial(jewel) && WornIn(hero, request.Type).Any(other => other.Slot != request.Pos && IsSpecial(other.Item)))
            reply.Result = SysError.E_CannotSetMoreJewelSpecial;
        else
        {
            PutOn(hero, request.Type, request.Pos, jewel);
            reply.Result = Finish(hero);
        }
        return reply;
    }

    private S2C_UnequipJewel Return(C2S_UnequipJewel request)
    {
        S2C_UnequipJewel reply = new() { CardID = request.CardID, Type = request.Type, Pos = request.Pos };
        if (State.FindHero(request.CardID) is not { } hero)
            reply.Result = SysError.E_InvalidCard;
        else if (WornAt(hero, request.Type, request.Pos) is not { } jewel)
            reply.Result = SysError.E_NotEquiped;
        else
        {
            // The jewel goes back to the bag before Finish, so that the refresh finds the hero
            // without it.
            TakeOff(jewel);
            reply.Result = Finish(hero);
        }
        return reply;
    }

    private S2C_GetJewelSkills Describe(C2S_GetJewelSkills request) => new()
    {
        CardID = request.CardID,
        SkillGroup = [.. Rules.Groups.Keys.Select(group => new SkillGroup { slotType = group, Skills = [.. Rules.Skills.Select(skill => skill.Describe(group))] })]
    };

    /// <summary>Fills a group with the best jewels for a skill, of those that the hero wears there and those of the bag.</summary>
    private S2C_EquipJewelBySkill WearAll(C2S_EquipJewelBySkill request)
    {
        S2C_EquipJewelBySkill reply = new() { CardID = request.CardID, Type = request.Type, ID = request.ID };
        // All slots of the group must be open, even if the skill needs fewer. Worn jewels are
        // listed before those of the bag, and MaxBy keeps the first of equals, so a jewel already
        // in place isn't swapped for one that is no better.
        if (State.FindHero(request.CardID) is not { } hero)
            reply.Result = SysError.E_InvalidCard;
        else if (!Rules.Groups.TryGetValue(request.Type, out var slots) || Rules.Skills.Find(skill => skill.Describe(request.Type).ID == request.ID) is not { } skill)
            reply.Result = SysError.E_InvalidSkill;
        else if (!IsOpen || slots.Exists(level => hero.Level < level))
            reply.Result = SysError.E_NoEnoughLevel;
        else if (BestFor(skill.Jewels[request.Type], [.. WornIn(hero, request.Type).Select(jewel => jewel.Item), .. State.Items.Where(IsJewel)]) is not { } best)
            reply.Result = SysError.E_NoEnoughMaterial;
        else
        {
            // Unwanted jewels leave first to make room. The list is copied because TakeOff removes
            // from State.Jewels, which WornIn is still reading.
            foreach (var jewel in WornIn(hero, request.Type).Where(jewel => !best.Contains(jewel.Item)).ToList())
                TakeOff(jewel);
            // The chosen jewels that are still in the bag go to the first empty slot; those
            // already worn stay where they are. First throws if no slot is empty, so a skill must
            // not name more jewels than its group has slots.
            foreach (var jewel in best.Where(State.Items.Contains))
                PutOn(hero, request.Type, Enumerable.Range(0, slots.Count).First(slot => WornAt(hero, request.Type, slot) is null), jewel);
            reply.Result = Finish(hero);
        }
        return reply;
    }

    /// <summary>
    /// A selection that FindAll rejects shows no rewards instead of an error.
    /// </summary>
    private S2C_GetJewelDeconstructInfo Describe(C2S_GetJewelDeconstructInfo request) => new() { Rewards = [.. ReturnsOf(FindAll(request.ItemIndices) ?? [])] };

    private S2C_JewelDeconstruct Smelt(C2S_JewelDeconstruct request)
    {
        // An empty selection passes FindAll as an empty list, so the count is checked as well.
        if (FindAll(request.ItemIndices) is not { Count: > 0 } jewels)
            return new S2C_JewelDeconstruct { Result = SysError.E_InvalidItem };
        // Worked out in full before the jewels are removed, so the rewards come from them as they
        // were in the bag.
        List<Reward> returns = [.. ReturnsOf(jewels)];
        jewels.ForEach(jewel => Player.RemoveItem(jewel, 1));
        return new S2C_JewelDeconstruct { Result = SysError.E_Ok, Rewards = Player.Grant(returns) };
    }

    private static bool IsJewel(Item item) => item.ItemType is Item.Type.T_Jewel or Item.Type.T_JewelSpecial;

    private static bool IsSpecial(Item jewel) => jewel.ItemType == Item.Type.T_JewelSpecial;

    /// <summary>The best jewel for each kind; null when one is missing.</summary>
    private static List<Item>? BestFor(List<int> kinds, List<Item> jewels)
    {
        List<Item> best = [];
        foreach (var kind in kinds)
        {
            // Quality decides, and the level only between equals. Jewels already chosen are left
            // out, so kinds 2 and 2 need two different jewels.
            if (jewels.Except(best).Where(jewel => jewel.RefiningLevel == kind).MaxBy(jewel => (jewel.Quality, jewel.EnchantLevel)) is not { } next)
                return null;
            best.Add(next);
        }
        return best;
    }

    private SlotGroup Describe(Card hero, SlotType type, List<int> levels)
    {
        // Taken from all worn jewels of the group, for the number of special ones and the sum of
        // attributes; the slots below are looked up one by one so that empty ones appear too.
        List<Item> jewels = [.. WornIn(hero, type).Select(jewel => jewel.Item)];
        return new SlotGroup
        {
            Type = type,
            SpecialNum = jewels.Count(IsSpecial),
            OpenLevel = levels[0],
            SkillID = SkillOf(hero, type),
            CardLevelLimitations = levels,
            Jewels =
            [
                .. levels.Select((level, slot) => WornAt(hero, type, slot) is { } jewel
                    ? new Card.EquipInfo { SlotIndex = slot, Equiped = true, item = jewel.Item }
                    : new Card.EquipInfo { SlotIndex = slot, CanEquip = hero.Level >= level })
            ],
            Attributes = new(jewels.SelectMany(jewel => jewel.Attributes).GroupBy(value => value.Key).Select(kind => KeyValuePair.Create(kind.Key, kind.Sum(value => value.Value))))
        };
    }

    /// <summary>The skill that a hero's jewels of a group make together.</summary>
    private int SkillOf(Card hero, SlotType group)
    {
        List<Item> jewels = [.. WornIn(hero, group).Select(jewel => jewel.Item)];
        // Both sides are sorted, so slots don't matter, but kinds and count must match exactly:
        // worn 3, 1, 3 fits a skill of 1, 3, 3, while 1, 3 doesn't. The poorest jewel sets the
        // skill: qualities 4, 2 and 5 ask for the one of quality 2. Min is only evaluated when a
        // skill was found, so a hero without jewels gets NoSkill as long as each skill names a
        // jewel.
        return Rules.Skills.Find(skill => skill.Jewels[group].Order().SequenceEqual(jewels.Select(jewel => jewel.RefiningLevel).Order()))
            ?.SkillFor(jewels.Min(jewel => jewel.Quality)) ?? NoSkill;
    }

    private Item? FindJewel(int index) => Player.FindItem(index) is { Item: var item } && IsJewel(item) ? item : null;

    /// <summary>Jewels of the bag, each of them once; null when one isn't there.</summary>
    private List<Item>? FindAll(List<int> indices)
    {
        List<Item> jewels = [.. State.Items.Where(item => IsJewel(item) && indices.Contains(item.Index))];
        // The counts differ when an index is unknown, belongs to no jewel or comes twice: 5 and 5
        // find one jewel for two indices, so the whole request is refused.
        return jewels.Count == indices.Count ? jewels : null;
    }

    private IEnumerable<SetJewel> WornIn(Card hero, SlotType group) => State.Jewels.Where(jewel => jewel.Hero == hero.Index && jewel.Group == group);

    private SetJewel? WornAt(Card hero, SlotType group, int slot) => WornIn(hero, group).FirstOrDefault(jewel => jewel.Slot == slot);

    private int LevelsFor(Item jewel, bool isQuick)
    {
        // A quick enhancement stops at the cap of the current star: level 6 under a cap of 10
        // gives at most 4.
        var most = isQuick ? Rules.CapOf(jewel) - jewel.EnchantLevel : 1;
        // Each price covers all levels up to that count, and counting ends at the first that is
        // too dear. If 3 levels cost 90 and 4 cost 130, 100 fragments buy 3.
        var affordable = Enumerable.Range(1, Math.Max(1, most)).TakeWhile(levels => Rules.PriceOf(jewel, jewel.EnchantLevel, levels) <= State.Player.JewelFragment);
        // One level even when none is affordable, so that the player sees its price and Enhance
        // fails at the payment instead of succeeding with nothing.
        return Math.Max(1, affordable.Count());
    }

    /// <summary>
    /// Merges the returns by type, so jewels worth 40 and 60 of one type give a single reward of
    /// 100; sums of zero are dropped.
    /// </summary>
    private IEnumerable<Reward> ReturnsOf(List<Item> jewels) => jewels.SelectMany(Rules.ReturnsOf).GroupBy(part => part.Type)
        .Select(kind => new NReward(kind.Key, kind.Sum(part => part.Value))).Where(reward => reward.Value > 0);

    private (Dictionary<MagicAttribute, int> Before, Dictionary<MagicAttribute, int> After) Grow(Item jewel, Action step) => Player.Grow(jewel, () =>
    {
        step();
        // Rebuilt from template, level and star instead of added to, and done inside the step, so
        // that the attributes after it already hold the change.
        jewel.Attributes = Rules.AttributesOf(jewel.Template, jewel.EnchantLevel, jewel.Star);
    });

    private void PutOn(Card hero, SlotType group, int slot, Item jewel)
    {
        // Empties the slot first, since WornAt expects one jewel in each and would find only the
        // first of two.
        if (WornAt(hero, group, slot) is { } other)
            TakeOff(other);
        Player.TakeOut(jewel);
        State.Jewels.Add(new SetJewel { Hero = hero.Index, Group = group, Slot = slot, Item = jewel });
    }

    /// <summary>
    /// Doesn't refresh the hero, so several jewels can be moved before a single Finish; whoever
    /// calls Forget has to see to the refresh.
    /// </summary>
    private void TakeOff(SetJewel jewel)
    {
        State.Jewels.Remove(jewel);
        Player.PutBack(jewel.Item);
    }

    private SysError Finish(Card hero)
    {
        Player.Refresh(hero);
        Player.RefreshBattlePoint();
        return SysError.E_Ok;
    }
}
