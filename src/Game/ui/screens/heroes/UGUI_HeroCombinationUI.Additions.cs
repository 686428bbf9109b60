/*
 * Adds up what a hero's fates bring and puts the sums into words. onGetCardRelation hands the
 * fates to AdditionsOf, and ShowAdditions then has GetAttributeValueStr word the sum of each
 * attribute. Both methods are static and work from their arguments and the fixed tables here, so
 * no call depends on an earlier one.
 */
using System.Globalization;
using ClientCore;
using static ClientCore.MagicAttribute;

namespace Game;

// What fates bring.
public partial class UGUI_HeroCombinationUI
{
    /// <summary>
    /// Turns ten thousandths into percent: 1250 * 0.01 gives 12.5.
    /// </summary>
    private const float ValueOfPercent = 0.01f;

    /// <summary>What a fate of three brings while so many of them are there.</summary>
    private static readonly float[] sharesOfThree = [0, 0.3f, 0.5f, 1];

    /// <summary>
    /// An attribute without an entry still gets a line, built from its converted name. The two
    /// speeds carry no percent sign.
    /// </summary>
    private static readonly Dictionary<MagicAttribute, string> texts = new()
    {
        [MA_Life] = "HP: +{0}% ",
        [MA_LifeQualifications] = "HP Aptitude: +{0}% ",
        [MA_Attack] = "Attack: +{0}%",
        [MA_PhysicsDefense] = "PDEF: +{0}% ",
        [MA_MagicDefense] = "MDEF: +{0}% ",
        [MA_Critical] = "Crit: +{0}% ",
        [MA_CriticalEffect] = "Crit Effect: +{0}% ",
        [MA_Hit] = "Hit: +{0}% ",
        [MA_Dodge] = "Dodge: +{0}% ",
        [MA_LifeRecovery] = "Recovery: +{0}% ",
        [MA_AttackSpeed] = "Speed: {0}",
        [MA_MoveSpeed] = "Speed: {0}",
        [MA_AttackQualifications] = "Attack Aptitude: +{0}% ",
        [MA_PhysicsDefenseQualifications] = "PDEF Aptitude: +{0}% ",
        [MA_MagicDefenseQualifications] = "MDEF Aptitude: +{0}% ",
    };

    /// <param name="plusValue">In ten thousandths.</param>
    public static string GetAttributeValueStr(MagicAttribute attribute, int plusValue) => texts.TryGetValue(attribute, out var text)
        ? string.Format(text, SetTwoDecimalPlaceAndReturnString(plusValue * ValueOfPercent))
        : string.Create(CultureInfo.InvariantCulture, $"{MagicAttributeConverter.convertString(attribute)}: +{plusValue * ValueOfPercent}%");

    /// <summary>What the fates of a hero bring with those who are there, in ten thousandths; nothing while the hero is missing.</summary>
    public static IReadOnlyList<KeyValuePair<MagicAttribute, float>> AdditionsOf(int hero, IEnumerable<CardRelation> fates)
    {
        OrderedDictionary<MagicAttribute, float> sums = [];
        // A fate that lists the hero as missing is skipped; one that doesn't list the hero at all
        // counts as if they were there. At least one hero must be there, so no fate adds an empty
        // share.
        foreach (var fate in fates.Where(f => f.Cards.GetValueOrDefault(hero, true) && f.Cards.ContainsValue(true)))
        {
            var there = fate.Cards.Values.Count(static isThere => isThere);
            // With two there and a value of 1000, a fate of three brings 0.5 * 1000 = 500 from the
            // table, and a fate of five brings 2 / 5 * 1000 = 400. The cast keeps the division
            // from being cut to 0.
            var share = fate.Cards.Count == 3 ? sharesOfThree[there] : (float)there / fate.Cards.Count;
            sums[fate.AttrType] = sums.GetValueOrDefault(fate.AttrType) + share * fate.AttrValue;
        }

        return [.. sums];
    }
}
