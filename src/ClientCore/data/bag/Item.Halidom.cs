/*
 * Computes an artifact's attribute value from its base value and its enchant and refining levels,
 * by two separate formulas that share LevelParam. In both, a refining level weighs five times as
 * much as an enchant level, and -1 marks a level to be left out.
 */
namespace ClientCore;

public partial class Item
{
    /// <summary>
    /// An artifact's attribute at these levels, growing with the powers of the level parameters. A level of -1 leaves
    /// its share out.
    /// </summary>
    public static int calHalidomAttribute(MagicAttribute attribute, int value, int enchantLevel, int refiningLevel)
    {
        // Attributes beyond MA_LifeRecovery, and MA_CriticalEffect, do not grow with levels.
        if (attribute is > MagicAttribute.MA_LifeRecovery or MagicAttribute.MA_CriticalEffect)
            return value;
        var enchant = Math.Pow(LevelParam(enchantLevel), enchantLevel);
        var refining = Math.Pow(LevelParam(refiningLevel), 5 * refiningLevel);
        if (enchantLevel == -1)
            return (int)(value * refining);
        // With a parameter of 1.1 at both levels, a value of 100 at enchant level 2 and refining
        // level 1 gives 100 * (1.21 + 1.61), cut to 282.
        return refiningLevel == -1 ? (int)(value * enchant) : (int)(value * (enchant + refining));
    }

    /// <summary>An artifact's attribute at these levels, growing evenly with them.</summary>
    public static int getHalidomAttributeNum(MagicAttribute attribute, int value, int enchantLevel, int refiningLevel)
    {
        // Each part includes the base value, so using both counts it twice. With a parameter of
        // 0.5, a value of 100 at enchant level 2 and refining level 1 gives 200 and 350, hence 551
        // with the final 1.
        var enchanted = (int)(LevelParam(enchantLevel) * value * enchantLevel + value);
        var refined = (int)(LevelParam(refiningLevel) * value * refiningLevel * 5 + value);
        switch (attribute)
        {
            case >= MagicAttribute.MA_Life and <= MagicAttribute.MA_MagicDefense:
                if (enchantLevel == -1)
                    return refined + 1;
                return refiningLevel == -1 ? enchanted + 1 : enchanted + refined + 1;
            // Only refining raises these; the enchant level has no effect on the result.
            case MagicAttribute.MA_Critical or (>= MagicAttribute.MA_Hit and <= MagicAttribute.MA_LifeRecovery):
                return refiningLevel == -1 ? 1 : refined + 1;
            default:
                return value + 1;
        }
    }

    private static float LevelParam(int level) => Card.LevelParamSet.Instance.getParamByLevel(level);
}
