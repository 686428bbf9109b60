/*
 * Strengthens heroes by two kinds of fates from the "fates" content: sets of heroes the player
 * has, and items that a hero wears. Nothing is stored here; each call looks the heroes up in
 * State. Strengthen applies the bonuses, Welcome spreads the effect of a new hero, and the two Get
 * methods list the fates for display, also for heroes the player lacks.
 */
using ClientCore;

namespace World;

/// <summary>The fates of heroes: what they gain by others in the house, and by what they wear.</summary>
public sealed class Relations(Resident player) : Feature(player), IStrengthens
{
    private Fates Fates => World.Content.Get<Fates>("fates");

    /// <summary>How many fates are complete.</summary>
    public int Complete => Fates.Heroes.Count(fate => fate.Heroes.TrueForAll(Has));

    public void Strengthen(Card hero, Strength strength)
    {
        // A fate counts even while incomplete: with two of its three heroes in the house, the
        // share is BonusOf(2).
        foreach (var fate in FatesOf(hero.ID))
            strength.AddShare(fate.Attribute, fate.BonusOf(fate.Heroes.Count(Has)));
        strength.AddShares(ItemFatesOf(hero.ID).Where(fate => fate.IsWornBy(hero)).SelectMany(fate => fate.Attributes));
    }

    /// <summary>Lets the others gain by a hero who is new, and tells which fates that completes.</summary>
    public void Welcome(Card hero)
    {
        // The new hero must already be in State.Cards, since Has looks there; otherwise none of
        // his fates would be found complete. The list is made once because it is searched again
        // for each card.
        List<HeroFate> fates = [.. FatesOf(hero.ID)];
        foreach (var friend in State.Cards.Where(card => fates.Exists(fate => fate.Heroes.Contains(card.ID))))
            Player.Refresh(friend);
        List<string> complete = [.. fates.Where(fate => fate.Heroes.TrueForAll(Has)).Select(fate => fate.Name)];
        if (complete.Count > 0)
            Player.Push(new S2C_NotifyRelationChanged { RelationNames = complete });
    }

    /// <summary>
    /// Name and full bonus are given whether or not the fate is complete; Cards tells which of its
    /// heroes are there.
    /// </summary>
    private S2C_GetCardRelation Get(C2S_GetCardRelation request) => new()
    {
        CardIndex = IndexOf(request.CardID),
        Relation =
        [
            .. FatesOf(request.CardID).Select(fate => new CardRelation
            {
                Name = fate.Name,
                AttrType = fate.Attribute,
                AttrValue = fate.Bonus,
                AttrMaxValue = fate.Bonus,
                Cards = new(fate.Heroes.Select(id => KeyValuePair.Create(id, Has(id))))
            })
        ]
    };

    private S2C_GetEquipRelations Get(C2S_GetEquipRelations request)
    {
        var hero = State.FindHero(request.CardID);
        return new S2C_GetEquipRelations
        {
            CardIndex = IndexOf(request.CardID),
            Relations =
            [
                .. ItemFatesOf(request.CardID).Select(fate => new EquipSystem.RelationInfo
                {
                    Name = fate.Name,
                    ItemType = fate.Item.ItemType,
                    ItemID = fate.Item.ID,
                    Enabled = hero is not null && fate.IsWornBy(hero),
                    Attributes = fate.Attributes
                })
            ]
        };
    }

    private IEnumerable<HeroFate> FatesOf(int id) => Fates.Heroes.Where(fate => fate.Heroes.Contains(id));

    /// <summary>
    /// Item fates belong to a SubType and not to a single ID, so heroes who share one share these
    /// fates.
    /// </summary>
    private IEnumerable<ItemFate> ItemFatesOf(int id) =>
        Fates.Items.Where(fate => fate.For == CardTemplateSet.Instance.getCardTemplate(id).SubType);

    private bool Has(int id) => State.FindHero(id) is not null;

    /// <summary>
    /// An index of -1 tells that the player doesn't have the hero.
    /// </summary>
    private int IndexOf(int id) => State.FindHero(id)?.Index ?? -1;
}
