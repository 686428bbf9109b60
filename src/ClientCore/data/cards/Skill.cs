/*
 * Holds the numbers of one skill as a battle uses them, unlike SkillTemplate, which holds the
 * table row and its texts. The values arrive through Sync, through the short constructor or by
 * copying another skill. Sync and the copy constructor each list the fields by hand, so a new
 * field has to be added to both.
 */
namespace ClientCore;

/// <summary>One skill of a battle unit, with its numbers for the unit's level.</summary>
public sealed partial class Skill : IRecord
{
    /// <summary>
    /// SkillTemplate reads this many columns from 21 on, up to 26, and takes column 27 for
    /// something else. Sync also sends this many floats, so a change here affects both the table
    /// and the message layout.
    /// </summary>
    public const int MaxParamNum = 6;

    public int ID;
    public Type SkillType;
    public int Level;
    public float InitColddown;
    public float ColdDown;
    public int Damage;
    public float Range;
    public int TargetNumber;
    public float CastTime;
    public float EffectTime;
    public float EffectRange;
    public float EffectNumber;
    public int EffectDamage;
    public float Percent;
    public float Param;
    public bool CanBreakCharge;
    public float ChargeTime;
    public int Attenuation;
    public float[] Params = new float[MaxParamNum];

    /// <summary>Belongs to the running battle and does not travel.</summary>
    public float CurColdDown;

    public Skill()
    {
    }

    /// <summary>
    /// Sets four values only; the others stay at zero or false, and Params holds six zeros.
    /// </summary>
    public Skill(int nID, int nLevel, float fCD, float fRange)
    {
        ID = nID;
        Level = nLevel;
        ColdDown = fCD;
        Range = fRange;
    }

    /// <summary>The same skill, ready to be cast.</summary>
    public Skill(Skill other)
    {
        // CurColdDown is left out on purpose and starts at 0 in the copy.
        ID = other.ID;
        SkillType = other.SkillType;
        Level = other.Level;
        InitColddown = other.InitColddown;
        ColdDown = other.ColdDown;
        Damage = other.Damage;
        Range = other.Range;
        TargetNumber = other.TargetNumber;
        CastTime = other.CastTime;
        EffectTime = other.EffectTime;
        EffectRange = other.EffectRange;
        EffectNumber = other.EffectNumber;
        EffectDamage = other.EffectDamage;
        Percent = other.Percent;
        Param = other.Param;
        CanBreakCharge = other.CanBreakCharge;
        ChargeTime = other.ChargeTime;
        Attenuation = other.Attenuation;
        // A new array, so changing the copy's parameters leaves the other skill's alone.
        Params = [.. other.Params];
    }

    public void Sync(Wire w)
    {
        w.Int32(ref ID);
        w.Enum8(ref SkillType);
        w.Int32(ref Level);
        w.Float(ref InitColddown);
        w.Float(ref ColdDown);
        w.Int32(ref Damage);
        w.Float(ref Range);
        w.Int32(ref TargetNumber);
        w.Float(ref CastTime);
        w.Float(ref EffectTime);
        w.Float(ref EffectRange);
        w.Float(ref EffectNumber);
        w.Int32(ref EffectDamage);
        w.Float(ref Percent);
        w.Float(ref Param);
        w.Bool(ref CanBreakCharge);
        w.Float(ref ChargeTime);
        w.Int32(ref Attenuation);
        // No count travels with the parameters, so Params must hold at least MaxParamNum entries;
        // a shorter array throws here.
        for (var i = 0; i < MaxParamNum; i++)
            w.Float(ref Params[i]);
    }
}
