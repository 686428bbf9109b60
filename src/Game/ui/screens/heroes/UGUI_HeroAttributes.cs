/*
 * Fills the page of a hero's values, either from a card of the player or from a handbook entry and
 * its template row. Both ways ask for the bonuses of heroes and of equipment first and then write
 * the values, without waiting for the answers. The bonuses are set by separate calls that share
 * one grid: SetHeroCombinationInfo empties it, SetEquipCombinationInfo only appends, so the
 * heroes' bonuses have to be set first.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>The page of a hero's values, with the bonuses that others and equipment bring.</summary>
public sealed class UGUI_HeroAttributes : Component
{
    private const float ValueOfPercent = 100;

    public Label? cardType;
    public Label? cardLife;
    public Label? cardStrength;
    public Label? cardDodge;
    public Label? cardexplosive;
    public Label? cardPhyDefense;
    public Label? cardMagDefense;
    public Label? cardHitRate;

    /// <summary>Copied for every bonus.</summary>
    public SceneObject heroCombinationElement = null!;
    public GridLayout heroCombinationGrid = null!;

    private static Client? Client => GameUpdate.Instance.Client;

    public void SetCardAttributes(Card? currentCard)
    {
        // Without a card nothing is asked for, and the labels keep what they showed before.
        if (currentCard is not { } card)
            return;
        AskForBonuses(card.ID);
        SetValues(card.CardSubType, card.Life, card.Attack, card.PhysicsDefense, card.MagicDefense);
        SetRates(card.Dodge, card.Critical, card.Hit);
    }

    /// <summary>Shows a hero whom the player doesn't have.</summary>
    public void SetCardAttributesHandBook(HandBookHero info)
    {
        // Life, attack and defences come from the entry, but role and rates from the template row.
        var (row, entry) = (info.tmpTemplate, info.cardinfo);
        AskForBonuses(row.ID);
        SetValues(row.SubType, entry.Life, entry.Attack, entry.PhysicsDefense, entry.MagicDefense);
        SetRates(row.Dodge, row.Critical, row.Hit);
    }

    public void SetHeroCombinationInfo(List<CardRelation> relation)
    {
        heroCombinationElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(heroCombinationGrid);
        AddRows(relation, static (row, bonus) => row.SetCombinationInfo(bonus));
    }

    /// <summary>Adds the bonuses of equipment, which are told after those of heroes.</summary>
    public void SetEquipCombinationInfo(List<EquipSystem.RelationInfo> relations) => AddRows(relations, static (row, bonus) => row.SetCombinationInfo(bonus));

    private static void AskForBonuses(int cardID)
    {
        Client?.getCardRelation(cardID);
        Client?.getEquipRelations(cardID);
    }

    /// <summary>
    /// Dividing by a float keeps the fraction: 1250 becomes 12.5, not 12, before it is made into
    /// text.
    /// </summary>
    private static string Percent(int value) => $"{UGUI_HeroUIBase.SetTwoDecimalPlaceAndReturnString(value / ValueOfPercent)}%";

    /// <summary>
    /// Nothing is removed here, so rows pile up below those already there until
    /// SetHeroCombinationInfo clears the grid; an empty list adds none.
    /// </summary>
    private void AddRows<T>(List<T> bonuses, Action<UGUI_HeroCombinationDetail, T> fill)
    {
        foreach (var bonus in bonuses)
            fill(UIManager.Instance.AddChildElementByTemplete(heroCombinationElement, "crelation").Get<UGUI_HeroCombinationDetail>()!, bonus);
    }

    private void SetValues(Card.SubType role, int life, int attack, int physicsDefense, int magicDefense)
    {
        cardType.Show(HeroLook.RoleOf(role));
        cardLife.Show($"{life}");
        cardStrength.Show($"{attack}");
        cardPhyDefense.Show($"{physicsDefense}");
        cardMagDefense.Show($"{magicDefense}");
    }

    private void SetRates(int dodge, int critical, int hit)
    {
        cardDodge.Show(Percent(dodge));
        cardexplosive.Show(Percent(critical));
        cardHitRate.Show(Percent(hit));
    }
}
