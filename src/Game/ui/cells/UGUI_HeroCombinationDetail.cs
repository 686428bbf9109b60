/*
 * Fills one row with a bonus that comes either from a group of heroes or from a piece of
 * equipment. Both forms of SetCombinationInfo send their words through SetTexts, which greys them
 * while the bonus is inactive, and then fill the cells in heros. Describe and Gain are static and
 * only build text, so they can be called without a row.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>A bonus that a hero has together with others, or with a piece of equipment.</summary>
public sealed class UGUI_HeroCombinationDetail : Component
{
    /// <summary>
    /// Turns ten thousandths into percent: 1250 / 100 gives 12.5. It is a float because an integer
    /// division would cut that to 12.
    /// </summary>
    private const float ValueOfPercent = 100;

    public Label mName = null!;
    public Label mDescribe = null!;

    /// <summary>The bonus in short.</summary>
    public Label mGain = null!;

    /// <summary>The heroes who belong to it, or the item.</summary>
    public UGUI_BaseRewardTipsGrid[] heros = null!;

    public void SetCombinationInfo(CardRelation cardRelation)
    {
        SetCombinationText(cardRelation);
        SetHeroIcon(cardRelation);
    }

    public void SetCombinationInfo(EquipSystem.RelationInfo equipRelation)
    {
        SetTexts(equipRelation.Name, Describe(equipRelation), Gains(equipRelation), equipRelation.Enabled);
        // The bonus names a single item, so the first cell holds it and the rest are hidden. The
        // row needs at least one cell, or heros[0] throws.
        for (var i = 0; i < heros.Length; i++)
            heros[i].SetActive(i == 0);
        heros[0].Attach(equipRelation.ItemType, equipRelation.ItemID);
        heros[0].mRewardInfoIconImage?.Look = equipRelation.Enabled ? null : Looks.Grey;
    }

    /// <param name="value">In ten thousandths.</param>
    internal static string Gain(MagicAttribute attribute, int value) => $"{MagicAttributeConverter.convertString(attribute)} +{value / ValueOfPercent}%";

    internal static string Grey(string text) => $"<color=#777777>{text}</color>";

    /// <summary>What a piece of equipment gives to its hero.</summary>
    internal static string Describe(EquipSystem.RelationInfo bonus) =>
        $"Equip {ItemTemplateSet.Instance.getItemTemplate(bonus.ItemType, bonus.ItemID).Name} or better: {Gains(bonus)}";

    /// <summary>What a bonus takes and gives, and whether the player has all that it takes.</summary>
    internal static (string Text, bool IsActive) Describe(CardRelation bonus)
    {
        var isActive = true;
        List<string> names = [];
        foreach (var id in bonus.Cards.Keys)
        {
            var card = ClientData.CardsData.CardsByID.GetValueOrDefault(id);
            // A hero the player lacks is null here, and comparing null with >= gives false. One
            // missing hero therefore makes the whole bonus inactive, even when bonus.Quality is 0.
            isActive &= card?.Quality >= bonus.Quality;
            names.Add(card?.Name ?? Grey(CardTemplateSet.Instance.getCardTemplate(id).Name));
        }

        // Joins the names as a sentence does: three become "A, B and C", two become "A and B", and
        // a single one stands alone.
        var members = names.Count > 1 ? $"{string.Join(", ", names[..^1])} and {names[^1]}" : string.Concat(names);
        var attribute = MagicAttributeConverter.convertString(bonus.AttrType);
        var rate = bonus.AttrMaxValue / ValueOfPercent;
        // A quality of 0 asks for no evolving, so the text only tells the player to have the
        // heroes.
        var text = bonus.Quality != 0
            ? $"Evolve {members} to {Card.GetQualityName(bonus.Quality)} to increase {attribute} by {rate}%"
            : $"Have {members} to increase {attribute} by {rate}%";
        return (text, isActive);
    }

    private static string Gains(EquipSystem.RelationInfo bonus) => string.Join(", ", bonus.Attributes.Select(static a => Gain(a.Key, a.Value)));

    private void SetCombinationText(CardRelation bonus)
    {
        var (text, isActive) = Describe(bonus);
        SetTexts(bonus.Name, text, Gain(bonus.AttrType, bonus.AttrMaxValue), isActive);
    }

    private void SetTexts(string name, string text, string gain, bool isActive)
    {
        mName.Text = isActive ? name : Grey(name);
        mDescribe.Text = isActive ? text : Grey(text);
        mGain.Text = isActive ? gain : Grey(gain);
    }

    private void SetHeroIcon(CardRelation bonus)
    {
        for (var i = 0; i < heros.Length; i++)
        {
            // Cells beyond the last hero are hidden and skipped, which keeps GetAt within range.
            // Heroes beyond the last cell aren't shown.
            heros[i].SetActive(i < bonus.Cards.Count);
            if (i >= bonus.Cards.Count)
                continue;
            var (id, isThere) = bonus.Cards.GetAt(i);
            heros[i].mRewardInfoIconImage.Show(HeroLook.Of(id).Head);
            heros[i].Get<UGUI_BaseHeroTipsGrid>()?.CardID = id;
            heros[i].setQuality(Card.GetIconQuality(bonus.Quality));
            // The flag stored with each hero decides the look of that head alone, so one row can
            // mix grey and normal heads.
            heros[i].mRewardInfoIconImage?.Look = isThere ? null : Looks.Grey;
        }
    }
}
