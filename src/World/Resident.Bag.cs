using ClientCore;

namespace World;

public partial class Resident
{
    private const int NotCombined = -1;

    /// <summary>Puts items into the bag, onto stacks of the same kind while these have room.</summary>
    public void AddItem(Item.Type type, int id, int num)
    {
        var row = ItemTemplateSet.Instance.getItemTemplate(type, id);
        if (row.ID == -1)
            throw new InvalidOperationException($"There is no item {id} of the kind {type}.");
        var room = Math.Max(1, row.MaxNum);
        while (num > 0)
        {
            var stack = room == 1 ? null : State.Items.Find(item => item.ItemType == type && item.ID == id && item.Num < room);
            if (stack is null)
            {
                stack = new Item(type, id, 0, ++State.LastItemIndex, row.Star, row.EnchantLevel, row.RefiningLevel, 0, 0, false);
                TellUse(stack);
                State.Items.Add(stack);
            }
            var added = Math.Min(num, room - stack.Num);
            stack.Num += added;
            num -= added;
            Push(new S2C_NotifyAddItem { Info = Describe(stack, added) });
        }
    }

    /// <summary>Takes items out of the bag, from the smallest stacks first. The player must have them.</summary>
    public void RemoveItem(Item.Type type, int id, int num)
    {
        foreach (var stack in State.Items.Where(item => item.ItemType == type && item.ID == id).OrderBy(item => item.Num).ToList())
        {
            var taken = Math.Min(num, stack.Num);
            if (taken == 0)
                return;
            RemoveItem(stack, taken);
            num -= taken;
        }
    }

    public void RemoveItem(Item stack, int num)
    {
        stack.Num -= num;
        if (stack.Num <= 0)
            State.Items.Remove(stack);
        Push(new S2C_NotifyItemModified { Info = Describe(stack, stack.Num) });
    }

    /// <summary>Takes a whole stack out of the bag without using it up.</summary>
    public void TakeOut(Item stack)
    {
        State.Items.Remove(stack);
        Push(new S2C_NotifyItemModified { Info = Describe(stack, 0) });
    }

    /// <summary>Puts back what was taken out.</summary>
    public void PutBack(Item stack)
    {
        State.Items.Add(stack);
        Push(new S2C_NotifyAddItem { Info = Describe(stack, stack.Num) });
    }

    /// <summary>An item of the bag, or one that a hero wears.</summary>
    public (Item Item, Card? Wearer)? FindItem(int index) =>
        State.Items.Find(item => item.Index == index) is { } stack ? (stack, null)
        : State.Cards.Find(card => card.Equipments.Values.Any(slot => slot.item?.Index == index)) is { } hero
            ? (hero.Equipments.Values.Select(slot => slot.item).First(item => item?.Index == index)!, hero)
        : State.Jewels.Find(jewel => jewel.Item.Index == index) is { } set ? (set.Item, FindCard(set.Hero))
        : null;

    /// <summary>Tells of an item that has grown, and lets its wearer gain by it.</summary>
    public void TellChange(Item item)
    {
        Push(new S2C_NotifyItemModified { Info = Describe(item, item.Num) });
        if (FindItem(item.Index) is not { Wearer: { } hero })
            return;
        Refresh(hero);
        RefreshBattlePoint();
    }

    /// <summary>Lets an item grow, and tells its attributes before and after.</summary>
    public (Dictionary<MagicAttribute, int> Before, Dictionary<MagicAttribute, int> After) Grow(Item item, Action step)
    {
        Dictionary<MagicAttribute, int> before = new(item.Attributes);
        step();
        TellChange(item);
        return (before, new(item.Attributes));
    }

    /// <summary>What lies in the bag and is of the same kind, if nobody has worked on it.</summary>
    public IEnumerable<Item> SparesOf(Item item) => State.Items.Where(other =>
        other != item && other.ItemType == item.ItemType && other.ID == item.ID && other.IsUntouched);

    /// <summary>Lets an item know how many of its kind make something else, and whether the player is far enough for that.</summary>
    private void TellUse(Item item)
    {
        var recipe = Feature<Workshop>().Recipes.Find(recipe => recipe.IsOfShards && recipe.Uses(item.ItemType, item.ID));
        (item.CombineNeedNum, item.CanCombine) = item.ItemType == Item.Type.T_Fragment
            ? (Heroes.ShardsForAHero, true)
            : (recipe?.Materials.First().ItemNum ?? NotCombined, recipe?.Level <= Seen.Player.Level);
    }

    /// <summary>Tells what can be made of the bag at a new level.</summary>
    private void TellNewUses()
    {
        foreach (var item in State.Items.Where(static item => !item.CanCombine && item.CombineNeedNum != NotCombined))
        {
            TellUse(item);
            if (item.CanCombine)
                TellChange(item);
        }
    }

    private static Item.ModifiedInfo Describe(Item item, int num) => new()
    {
        ItemType = item.ItemType,
        ItemID = item.ID,
        ItemIndex = item.Index,
        ItemNum = num,
        Star = item.Star,
        EnchantLevel = item.EnchantLevel,
        RefiningLevel = item.RefiningLevel,
        Experience = item.Experience,
        CombineNeedNum = item.CombineNeedNum,
        CanCombine = item.CanCombine,
        Attributes = item.Attributes
    };
}
