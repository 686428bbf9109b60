/*
 * Translates between attributes and two texts, a table key and a display name. One array holds
 * both, indexed by the attribute's number, so parsing searches the keys and formatting looks up a
 * row through Find.
 */
namespace ClientCore;

/// <summary>The texts of the combat attributes: the key in tables and the short name on screens.</summary>
public static class MagicAttributeConverter
{
    /// <summary>
    /// Row n belongs to the attribute with value n: row 4 is MA_Critical. Display names repeat, as
    /// HP does for Life and LifePercent, so only keys can be turned back into attributes.
    /// </summary>
    private static readonly (string Key, string Name)[] Texts =
    [
        ("Life", "HP"),
        ("Attack", "Attack"),
        ("PhysicsDefense", "PDEF"),
        ("MagicDefense", "MDEF"),
        ("Critical", "Crit"),
        ("CriticalEffect", "Crit Effect"),
        ("Hit", "Hit"),
        ("Dodge", "Dodge"),
        ("LifeRecovery", "Recovery"),
        ("AttackSpeed", "Attack Speed"),
        ("MoveSpeed", "Move Speed"),
        ("LifeQualifications", "HP Aptitude"),
        ("AttackQualifications", "Attack Aptitude"),
        ("PhysicsDefenseQualifications", "PDEF Aptitude"),
        ("MagicDefenseQualifications", "MDEF Aptitude"),
        ("AntiCritical", "Anti Critical"),
        ("StealLife", "Steal Life"),
        ("ReduceSkillCooldown", "Reduce Skill Cooldown"),
        ("DamageAmplify", "Damage Amplify"),
        ("DamageResist", "Damage Resist"),
        ("LifePercent", "HP"),
        ("AttackPercent", "Attack"),
        ("PhysicsDefensePercent", "PDEF"),
        ("MagicDefensePercent", "MDEF"),
    ];

    /// <summary>
    /// Matches the whole key, case included. FindIndex returns -1 when nothing matches, which casts
    /// to MA_Unknown.
    /// </summary>
    public static MagicAttribute convert(string text) =>
        (MagicAttribute)Array.FindIndex(Texts, entry => entry.Key == text);

    public static string convert(MagicAttribute attribute) => Find(attribute).Key;

    public static string convertString(MagicAttribute attribute) => Find(attribute).Name;

    /// <summary>
    /// The cast to uint turns -1 into a huge number, so one comparison rejects MA_Unknown as well
    /// as MA_Count and above; those get two empty texts.
    /// </summary>
    private static (string Key, string Name) Find(MagicAttribute attribute) =>
        (uint)attribute < Texts.Length ? Texts[(int)attribute] : ("", "");
}
