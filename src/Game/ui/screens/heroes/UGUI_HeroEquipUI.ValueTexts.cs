/*
 * Turns an equipment attribute and its raw integer into the text that a player reads. Most
 * formatters look the attribute up in one shared table of wordings, pick the wording for the
 * occasion, and let Number turn rates into percentages. An attribute outside the table gets a
 * nameless "+value" text. GetEquipValueByAttr doesn't consult the table: it tells rates by ranges
 * of the enum, so a change to an attribute or to the enum's order has to be checked in both
 * places.
 */
using ClientCore;
using static ClientCore.MagicAttribute;

namespace Game;

// How attributes of equipment read.
public partial class UGUI_HeroEquipUI
{
    /// <summary>
    /// Stands in for attributes that the table lacks. The item's own value is taken as whole
    /// points, but a star's value as a rate: 500 reads as +500 from the item and as 5 percent from
    /// a star.
    /// </summary>
    private static readonly ValueText other = new(" +{0}", IsRate: false, "+{0}%", IsStarRate: true, null, "{0}");

    /// <summary>Rates count ten thousandths and read as percentages.</summary>
    private static readonly Dictionary<MagicAttribute, ValueText> texts = new()
    {
        [MA_Life] = new("HP +{0} ", false, "HP +{0}%", true, "HP: {0}{1}</color>", "HP: {0}"),
        [MA_Attack] = new("Attack +{0}", false, "Attack +{0}%", true, "Attack: {0}{1}</color>", "Attack: {0}"),
        [MA_PhysicsDefense] = new("PDEF +{0}", false, "PDEF +{0}%", true, "PDEF: {0}{1}</color>", "PDEF: {0}"),
        [MA_MagicDefense] = new("MDEF +{0}", false, "MDEF +{0}%", true, "MDEF: {0}{1}</color>", "MDEF: {0}"),
        [MA_Critical] = Rate("Crit +{0}%", "Crit: {0}{1}%</color>", "Crit: {0}"),
        [MA_CriticalEffect] = Rate("Crit Effect +{0}% ", "Crit Effect: {0}{1}%</color>", "Crit Effect: {0}%"),
        [MA_Hit] = Rate("Hit Rate +{0}% ", "Hit Rate: {0}{1}%</color>", "Hit: {0}"),
        [MA_Dodge] = Rate("Dodge +{0}% ", "Dodge: {0}{1}%</color>", "Dodge: {0}"),
        [MA_LifeRecovery] = new("HP Recovery +{0} ", false, "HP Recovery +{0}%", true, "HP Recovery: {0}{1}</color>", "Recovery: {0}"),
        [MA_AttackSpeed] = Plain("Attack Speed +{0}", "Attack Speed: {0}{1}</color>", "Attack Speed: {0}"),
        [MA_MoveSpeed] = new("Move Speed +{0}", false, "Move Speed +{0}%", true, "Move Speed: {0}{1}</color>", "Move Speed: {0}"),
        [MA_LifeQualifications] = Plain("HP Aptitude +{0}", "HP Aptitude: {0}{1}</color>", "HP Aptitude: {0}"),
        [MA_AttackQualifications] = Plain("Attack Aptitude +{0}", "Attack Aptitude: {0}{1}</color>", "Attack Aptitude: {0}"),
        [MA_PhysicsDefenseQualifications] = Plain("PDEF Aptitude +{0} ", "PDEF Aptitude: {0}{1}</color>", "PDEF Aptitude: {0}"),
        [MA_MagicDefenseQualifications] = Plain("MDEF Aptitude +{0} ", "MDEF Aptitude: {0}{1}</color>", "MDEF Aptitude: {0}"),
        [MA_AntiCritical] = Rate("Anti Critical +{0}% ", null, "Anti Critical: {0}"),
        [MA_StealLife] = Rate("Steal Life +{0}% ", null, "Steal Life: {0}"),
        [MA_ReduceSkillCooldown] = Rate("Reduce Skill Cooldown +{0}% ", null, "Reduce Skill Cooldown: {0}"),
        [MA_DamageAmplify] = Rate("Damage Amplify +{0}% ", null, "Damage Amplify: {0}"),
        [MA_DamageResist] = Rate("Damage Resist +{0}% ", null, "Damage Resist: {0}"),
    };

    /// <summary>What an item gives, as in "Attack +120".</summary>
    public static string GetEquipValueStr(MagicAttribute attribute, int plusValue)
    {
        var text = texts.GetValueOrDefault(attribute, other);
        return string.Format(text.Gain, Number(plusValue, text.IsRate));
    }

    /// <summary>What a star gives: most attributes grow by a percentage.</summary>
    public static string GetEquipStarUpAndTireValueStr(MagicAttribute attribute, int plusValue)
    {
        // Star has its own rate flag, because the same attribute may be whole points on an item
        // and a percentage on a star: 500 on MA_Attack gives "Attack +500" above, but 5 percent
        // here.
        var text = texts.GetValueOrDefault(attribute, other);
        return string.Format(text.Star, Number(plusValue, text.IsStarRate));
    }

    /// <summary>What an item gives, with the value in a colour of its own.</summary>
    /// <param name="colorStr">The opening tag of the colour.</param>
    public static string GetEquipValueStrByColor(MagicAttribute attribute, int plusValue, string colorStr) =>
        texts.GetValueOrDefault(attribute) is { Coloured: { } line } text ? string.Format(line, colorStr, Number(plusValue, text.IsRate)) : $" +{plusValue}";

    /// <summary>A value, and what was added to it.</summary>
    public static string GetEquipValueStr(MagicAttribute attribute, int srcValue, int plusValue)
    {
        var text = texts.GetValueOrDefault(attribute, other);
        // A critical value is still converted to a percentage; only the sign after the gain is
        // left out.
        var sign = text.IsRate && attribute != MA_Critical ? "%" : "";
        // Raised words the source value alone, and the gain follows in a fixed colour. Both
        // numbers go through the same flag, so they share a unit.
        return $"{string.Format(text.Raised, Number(srcValue, text.IsRate))} <color=#af0c00>+{Number(plusValue, text.IsRate)}{sign}</color>";
    }

    /// <summary>The value alone.</summary>
    public static string GetEquipValueByAttr(MagicAttribute attribute, int plusValue) =>
        attribute is (>= MA_Critical and <= MA_Dodge) or (>= MA_DamageAmplify and <= MA_MagicDefensePercent) ? $"{Number(plusValue, isRate: true)}% " : $"{plusValue}";

    /// <summary>
    /// Dividing by a float keeps the fraction: 1234 becomes 0.1234 and then 12.34, where integer
    /// division would give 0.
    /// </summary>
    private static string Number(int value, bool isRate) =>
        isRate ? UGUI_HeroUIBase.SetTwoDecimalPlaceAndReturnString(value / 10000f * 100) : $"{value}";

    /// <summary>
    /// Uses one wording for item and star, both as rates. A null coloured text sends
    /// GetEquipValueStrByColor to its nameless fallback.
    /// </summary>
    private static ValueText Rate(string gain, string? coloured, string raised) => new(gain, true, gain, true, coloured, raised);

    /// <summary>
    /// Also shares one wording, but a star adds whole points here, not a percentage.
    /// </summary>
    private static ValueText Plain(string gain, string coloured, string raised) => new(gain, false, gain, false, coloured, raised);

    /// <summary>
    /// IsRate governs Gain, Coloured and Raised; IsStarRate governs only Star. The number is {0}
    /// everywhere except in Coloured, where {0} is the opening colour tag and {1} the number, and
    /// the text closes the tag itself.
    /// </summary>
    private sealed record ValueText(string Gain, bool IsRate, string Star, bool IsStarRate, string? Coloured, string Raised);
}
