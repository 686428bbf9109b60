/*
 * Numbers the combat attributes; the values from 0 to 23 double as row indexes into the text table
 * of MagicAttributeConverter, so both must keep the same order.
 */
namespace ClientCore;

/// <summary>The combat attributes, keys of every attribute map.</summary>
public enum MagicAttribute
{
    /// <summary>
    /// Equals the -1 that a failed key search in MagicAttributeConverter yields.
    /// </summary>
    MA_Unknown = -1,
    MA_Life = 0,
    MA_Attack = 1,
    MA_PhysicsDefense = 2,
    MA_MagicDefense = 3,
    MA_Critical = 4,
    MA_CriticalEffect = 5,
    MA_Hit = 6,
    MA_Dodge = 7,
    MA_LifeRecovery = 8,
    MA_AttackSpeed = 9,
    MA_MoveSpeed = 10,
    MA_LifeQualifications = 11,
    MA_AttackQualifications = 12,
    MA_PhysicsDefenseQualifications = 13,
    MA_MagicDefenseQualifications = 14,
    MA_AntiCritical = 15,
    MA_StealLife = 16,
    MA_ReduceSkillCooldown = 17,
    MA_DamageAmplify = 18,
    MA_DamageResist = 19,
    MA_LifePercent = 20,
    MA_AttackPercent = 21,
    MA_PhysicsDefensePercent = 22,
    MA_MagicDefensePercent = 23,
    /// <summary>
    /// The number of real attributes, which has no text of its own.
    /// </summary>
    MA_Count = 24,
}
