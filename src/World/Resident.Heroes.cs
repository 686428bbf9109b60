using ClientCore;

namespace World;

public partial class Resident
{
    /// <summary>A material of a step of growth or of a recipe, beside what the player has of it.</summary>
    public MaterialInfo Describe(IReward material) => new()
    {
        ItemType = material.ItemType,
        ItemID = material.ItemID,
        ItemNum = material.ItemNum,
        ItemNumOwned = Has(material)
    };

    /// <summary>A part of a price, beside how much of it the player has where it is an item.</summary>
    public Reward WithOwned(Reward part) =>
        part is IReward need ? new IReward(need.Type, need.ItemType, need.ItemID, need.ItemNum) { ItemNumOwned = Has(need) } : part;

    /// <summary>Lets a hero grow, and tells the change of the main values.</summary>
    public Card.AttrChangeInfo Grow(Card hero, Action<Card> step)
    {
        var change = Preview(hero, step, static _ => { });
        RefreshBattlePoint();
        return change;
    }

    /// <summary>What a step of growth would change.</summary>
    public Card.AttrChangeInfo Preview(Card hero, Action<Card> step, Action<Card> back)
    {
        Card.AttrChangeInfo change = new()
        {
            SrcLife = hero.Life,
            SrcAttack = hero.Attack,
            SrcPhysicsDefense = hero.PhysicsDefense,
            SrcMagicDefense = hero.MagicDefense
        };
        step(hero);
        Refresh(hero);
        (change.DstLife, change.DstAttack) = (hero.Life, hero.Attack);
        (change.DstPhysicsDefense, change.DstMagicDefense) = (hero.PhysicsDefense, hero.MagicDefense);
        back(hero);
        Refresh(hero);
        return change;
    }
}
