/*
 * Serves two ways to grow an artifact, and the requests that preview them. Enhancing feeds it
 * energy cells or untouched artifacts, whose worth becomes experience and levels; refining uses up
 * its like and a price for one step. Both look the item up with Find, test their conditions before
 * taking anything, and change it inside Player.Grow, which yields the attributes before and after.
 * Strengthen adds the bonuses of refined artifacts to a hero, and SpentOn adds up what an artifact
 * has taken.
 */
using ClientCore;

namespace World;

/// <summary>Artifacts that grow, in the bag or on a hero: enhanced by what they are fed, and refined with their like.</summary>
public sealed class Artifacts(Resident player) : Feature(player), IStrengthens
{
    /// <summary>
    /// Ids above this are energy cells, good only as food here; whole artifacts lie below it.
    /// </summary>
    private const int FirstEnergyCell = 8_000_000;

    private ArtifactRules Rules => World.Content.Get<ArtifactRules>("artifacts");

    /// <summary>Whether an artifact can be refined now.</summary>
    public bool IsReady(Item artifact) =>
        IsWhole(artifact) && Rules.NextOf(artifact) is { } next && Player.SparesOf(artifact).Count() >= next.Copies && Player.CanPay(next.Price);

    /// <summary>Refined artifacts give more than their own attributes.</summary>
    public void Strengthen(Card hero, Strength strength)
    {
        // Bonuses add up: at refining level 3, those for levels 1 and 3 count and one for level 5
        // doesn't.
        foreach (var artifact in hero.Equipments.Values.Select(slot => slot.item).OfType<Item>().Where(IsWhole))
            strength.AddPoints(Rules.BonusesOf(artifact).Where(bonus => bonus.Level <= artifact.RefiningLevel).SelectMany(bonus => bonus.Attributes));
    }

    /// <summary>All that an artifact has taken. What it was fed comes back as energy cells.</summary>
    public IEnumerable<Reward> SpentOn(Item artifact)
    {
        // Feeding subtracts each step as its level is passed, so the steps are added back: level 3
        // with 40 experience gives step 1 + step 2 + 40. Levels 0 and 1 have no steps behind them,
        // and Max keeps the count for Range from going negative.
        var eaten = artifact.Experience + Enumerable.Range(1, Math.Max(0, artifact.EnchantLevel - 1)).Sum(level => HalidomSystem.EnchantExp.Instance.getExperience(artifact.Quality, level));
        var cells = ItemTemplateSet.Instance.Items[Item.Type.T_Halidom].Keys.Where(id => id > FirstEnergyCell)
            .Select(id => KeyValuePair.Create(id, HalidomSystem.EnchantExtraExp.Instance.getParam(id)));
        // A refining step that took no copies gives back its price alone, so no reward of 0 items
        // arises.
        return
        [
            .. Change.For(eaten, Item.Type.T_Halidom, cells),
            .. Rules.Refining.Take(artifact.RefiningLevel).SelectMany(step => step.Copies == 0
                ? step.Price
                : [.. step.Price, new IReward(AttributeType.AT_Item, artifact.ItemType, artifact.ID, step.Copies)])
        ];
    }

    private S2C_GetHalidomEnchantInfo Describe(C2S_GetHalidomEnchantInfo request)
    {
        S2C_GetHalidomEnchantInfo reply = new() { Info = { ItemIndex = request.ItemIndex } };
        if (Find(request.ItemIndex) is not { } artifact)
            return reply;
        reply.Info.CurExperience = artifact.Experience;
        // At the highest level this is -1, from which Max is set, and no next attributes are
        // worked out.
        reply.Info.MaxExperience = StepOf(artifact);
        reply.Info.Max = reply.Info.MaxExperience < 0;
        reply.Info.CurAttributes = ArtifactRules.Enhanced(artifact, artifact.EnchantLevel);
        if (!reply.Info.Max)
            reply.Info.NextAttributes = ArtifactRules.Enhanced(artifact, artifact.EnchantLevel + 1);
        return reply;
    }

    /// <summary>Eats no more than helps.</summary>
    private S2C_HalidomEnchant Feed(C2S_HalidomEnchant request)
    {
        S2C_HalidomEnchant reply = new() { ItemIndex = request.ItemIndex };
        if (Find(request.ItemIndex) is not { } artifact)
            reply.Result = SysError.E_InvalidItem;
        else if (StepOf(artifact) < 0)
            reply.Result = SysError.E_MaxLevel;
        else if (FoodOf(artifact, request.Materials) is not { Count: > 0 } food)
            reply.Result = SysError.E_NoEnoughMaterial;
        else
        {
            Player.Count(Deed.ArtifactsEnhanced);
            (reply.OldAttributes, reply.NewAttributes) = Player.Grow(artifact, () => Feed(artifact, food));
            reply.Result = SysError.E_Ok;
        }
        return reply;
    }

    private S2C_GetHalidomRefiningInfo Describe(C2S_GetHalidomRefiningInfo request)
    {
        S2C_GetHalidomRefiningInfo reply = new() { Info = { ItemIndex = request.ItemIndex } };
        if (Find(request.ItemIndex) is not { } artifact)
            return reply;
        reply.Info.CurAttributes = ArtifactRules.Refined(artifact, artifact.RefiningLevel);
        reply.Info.ExtraInfo = [.. Rules.BonusesOf(artifact)];
        // After the last step there is no price or next level to show, so the reply ends here.
        if (Rules.NextOf(artifact) is not { } next)
        {
            reply.Info.Max = true;
            return reply;
        }
        reply.Info.NextAttributes = ArtifactRules.Refined(artifact, artifact.RefiningLevel + 1);
        reply.Info.Gold = next.Gold;
        reply.Info.SelfCost = next.Copies;
        reply.Info.Materials = [.. next.Materials.Cast<IReward>().Select(Player.Describe)];
        return reply;
    }

    private S2C_HalidomRefining Refine(C2S_HalidomRefining request)
    {
        S2C_HalidomRefining reply = new() { ItemIndex = request.ItemIndex };
        if (Find(request.ItemIndex) is not { } artifact)
            reply.Result = SysError.E_InvalidItem;
        else if (!Player.HasOpened(SystemOnOffManager.ESystemOnOffType.SOFT_HalidomRefining))
            reply.Result = SysError.E_NoEnoughLevel;
        else if (Rules.NextOf(artifact) is not { } next)
            reply.Result = SysError.E_MaxLevel;
        else if (Player.SparesOf(artifact).Take(next.Copies).ToList() is var copies && copies.Count < next.Copies)
            reply.Result = SysError.E_NoEnoughMaterial;
        else
        {
            // Pay is the last test because it takes the price; a lack of copies has been found out
            // before. The copies are removed only once it succeeds.
            reply.Result = Player.Pay(next.Price);
            if (reply.Result != SysError.E_Ok)
                return reply;
            copies.ForEach(copy => Player.RemoveItem(copy, 1));
            (reply.OldAttributes, reply.NewAttributes) = Player.Grow(artifact, () =>
            {
                // The level goes up first, because the attributes are worked out from the artifact
                // as it then stands.
                artifact.RefiningLevel++;
                artifact.Attributes = ArtifactRules.AttributesOf(artifact);
            });
        }
        return reply;
    }

    /// <summary>
    /// The id must be a multiple of 1000 below the energy cells: 1002000 passes, 1002003 and
    /// 8001000 don't. Null gives false.
    /// </summary>
    private static bool IsWhole(Item item) => item is { ItemType: Item.Type.T_Halidom, ID: < FirstEnergyCell } && item.ID % 1000 == 0;

    private Item? Find(int index) => Player.FindItem(index) is { Item: var item } && IsWhole(item) ? item : null;

    /// <summary>What the next level takes; −1 at the highest.</summary>
    private static int StepOf(Item artifact) => HalidomSystem.EnchantExp.Instance.getExperience(artifact.Quality, artifact.EnchantLevel);

    /// <summary>What the player offers, one by one; nothing at all when some of it isn't there or is no food.</summary>
    private List<Item> FoodOf(Item artifact, List<int> offered)
    {
        // An index may be repeated to offer several from one pile: 5, 5, 7 asks for two of the
        // item at 5, whose Num must then be at least 2. An index without an item makes this list
        // shorter than the offer, which refuses all of it.
        List<Item> food = [.. offered.Select(index => State.Items.Find(item => item.Index == index)).OfType<Item>()];
        var isFood = food.Count == offered.Count && food.CountBy(item => item).All(pile => pile.Value <= pile.Key.Num && IsFood(pile.Key));
        return isFood ? food : [];

        // An artifact can't eat itself, and another whole one is food only while untouched.
        bool IsFood(Item item) => item != artifact && item.ItemType == Item.Type.T_Halidom
            && (item.ID > FirstEnergyCell || (IsWhole(item) && item.IsUntouched));
    }

    private void Feed(Item artifact, List<Item> food)
    {
        // TakeWhile asks again before each bite, so food left over when the highest level is
        // reached stays in the bag.
        foreach (var bite in food.TakeWhile(_ => StepOf(artifact) > 0))
        {
            // Brings the bite's worth up to date before the next line reads it.
            bite.updateHalidomExperience();
            artifact.Experience += bite.HalidomExperience;
            Player.RemoveItem(bite, 1);
            // One bite can carry several levels, each with its own step: 250 experience against
            // steps of 100 and 120 gives two levels and leaves 30 towards the third.
            while (StepOf(artifact) is > 0 and var step && artifact.Experience >= step)
            {
                artifact.Experience -= step;
                artifact.EnchantLevel++;
            }
        }
        // Experience beyond the highest level has no step to count towards, so it is dropped.
        if (StepOf(artifact) < 0)
            artifact.Experience = 0;
        // Must follow the level changes, as must the update of the artifact's own worth below.
        artifact.Attributes = ArtifactRules.AttributesOf(artifact);
        artifact.updateHalidomExperience();
    }
}
