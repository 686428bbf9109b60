using ClientCore;

namespace Game;

/// <summary>
/// The attribute sheet of one unit. States change the plain values and work them out from the ones called "Real",
/// which are those of the unit without states.
/// </summary>
public sealed class ActorInfo
{
    private const string DefaultRules = "settings/ai/dufault_ai.pack";

    /// <summary>An empty sheet.</summary>
    public ActorInfo()
    {
    }

    public ActorInfo(
        int nID, string szName, ActorJob nJob, int nLife, int nDamage, int nPhysicsDefend, int nMagicDefend,
        float fMoveSpeed, float fAttackRange, float fViewRange)
    {
        ID = nID;
        Name = szName;
        Job = nJob;
        Life = MaxLife = RealMaxLife = nLife;
        Damage = RealDamage = nDamage;
        PhysicsDefend = RealPhysicsDefend = nPhysicsDefend;
        MagicDefend = RealMagicDefend = nMagicDefend;
        MoveSpeed = fMoveSpeed;
        AttackRange = fAttackRange;
        ViewRange = fViewRange;
        AIPath = DefaultRules;
        Skills = [];
    }

    /// <summary>A copy whose attack and defences are that many ten-thousandths of the original's.</summary>
    public ActorInfo(ActorInfo info, int nNum)
    {
        var share = nNum / 10000f;
        ID = info.ID;
        Level = info.Level;
        Name = info.Name;
        Job = info.Job;
        Life = info.Life;
        MaxLife = info.MaxLife;
        RealMaxLife = info.RealMaxLife;
        MoveSpeed = info.MoveSpeed;
        AttackRange = info.AttackRange;
        ViewRange = info.ViewRange;
        StealLife = info.StealLife;
        DamageAmplify = info.DamageAmplify;
        DamageResist = RealDamageResist = info.DamageResist;
        DamageAmplifyEx = info.DamageAmplifyEx;
        DamageResistEx = info.DamageResistEx;
        CriticalRate = info.CriticalRate;
        RealCriticalRate = info.RealCriticalRate;
        CriticalMulti = info.CriticalMulti;
        RealCriticalMulti = info.RealCriticalMulti;
        DodgeRate = info.DodgeRate;
        RealDodgeRate = info.RealDodgeRate;
        AntiCritical = info.AntiCritical;
        HitRate = info.HitRate;
        HasGrown = info.HasGrown;
        RealDamage = info.RealDamage;
        RealPhysicsDefend = info.RealPhysicsDefend;
        RealMagicDefend = info.RealMagicDefend;
        Damage = Math.Max(1, (int)(share * info.Damage));
        PhysicsDefend = (int)(share * info.PhysicsDefend);
        MagicDefend = (int)(share * info.MagicDefend);
        if (Global.isPvPBattle)
        {
            MaxLife = (int)(share * info.MaxLife);
            RealMaxLife = (int)(share * info.RealMaxLife);
        }

        Skills = CopiesOf(info.Skills ?? []);
        ExtraSkills = CopiesOf(info.ExtraSkills ?? []);
    }

    public ActorInfo(BattleGame.ActorInfo info)
    {
        ID = info.ID;
        Level = info.Level;
        Name = CardTemplateSet.Instance.getCardTemplate(info.ID).Name;
        Job = (ActorJob)info.CardType;
        Life = MaxLife = RealMaxLife = info.Life;
        Damage = RealDamage = info.Attack;
        PhysicsDefend = RealPhysicsDefend = info.PhysicsDefense;
        MagicDefend = RealMagicDefend = info.MagicDefense;
        MoveSpeed = info.MoveSpeed;
        AttackRange = info.AttackRange;
        ViewRange = info.ViewRange;
        StealLife = info.StealLife;
        DamageAmplify = info.DamageAmplify / 10000f;
        DamageResist = RealDamageResist = info.DamageResist / 10000f;
        DamageAmplifyEx = info.DamageAmplifyEx / 10000f;
        DamageResistEx = info.DamageResistEx / 10000f;
        CriticalRate = RealCriticalRate = info.Critical;
        CriticalMulti = RealCriticalMulti = info.CriticalEffect;
        DodgeRate = RealDodgeRate = info.Dodge;
        AntiCritical = info.AntiCritical;
        HitRate = info.Hit;
        Skills = CopiesOf(info.Skills);
        ExtraSkills = CopiesOf(info.ExtraSkills);
    }

    /// <param name="tType">The kind of battle, whose set-up holds the skills.</param>
    public ActorInfo(Card card, MapType tType)
    {
        ID = card.ID;
        Level = card.Level;
        Name = card.Name;
        Job = (ActorJob)card.CardType;
        Life = card.CurLife;
        MaxLife = RealMaxLife = card.Life;
        Damage = RealDamage = card.Attack;
        PhysicsDefend = RealPhysicsDefend = card.PhysicsDefense;
        MagicDefend = RealMagicDefend = card.MagicDefense;
        MoveSpeed = card.MoveSpeed;
        AttackRange = card.AttackRange;
        ViewRange = card.ViewRange;
        StealLife = card.StealLife;
        DamageAmplify = card.DamageAmplify / 10000f;
        DamageResist = RealDamageResist = card.DamageResist / 10000f;
        DamageAmplifyEx = card.DamageAmplifyEx / 10000f;
        DamageResistEx = card.DamageResistEx / 10000f;
        CriticalRate = RealCriticalRate = card.Critical;
        CriticalMulti = RealCriticalMulti = card.CriticalEffect;
        DodgeRate = RealDodgeRate = card.Dodge;
        AntiCritical = card.AntiCritical;
        HitRate = card.Hit;
        AIPath = card.AIPath;
        Skills = [];
        ExtraSkills = [];
        if (tType == MapType.MT_Guide)
            Skills.AddRange(card.Skills.Select(static id => id == -1 ? null : FromTable(id)));
        else if (SkillsOf(tType) is { } skills)
            TakeSkills(card, skills);
    }

    /// <param name="monster">One whose card is in the battle.</param>
    /// <inheritdoc cref="ActorInfo(Card, MapType)"/>
    public ActorInfo(Dungeon.Monster monster, MapType tType)
        : this(monster.Card ?? throw new ArgumentException($"The battle has no card {monster.CardID}."), tType)
    {
    }

    public int ID { get; set; } = -1;

    public string Name { get; } = "";

    public ActorJob Job { get; }

    public int Level { get; set; }

    public int Life { get; set; }

    public int MaxLife { get; set; }

    public int RealMaxLife { get; set; }

    /// <summary>How much of <see cref="RealMaxLife"/> comes from the unit's passive skill.</summary>
    public int AddedLife { get; set; }

    /// <summary>The life that a hero's card takes into the next fight, where the passive skill adds its share again.</summary>
    public int CardLife() => Math.Max(0, AddedLife == 0 ? Life : Life - (int)((long)Life * AddedLife / RealMaxLife));

    /// <summary>The attack value.</summary>
    public int Damage { get; set; }

    public int RealDamage { get; set; }

    public int PhysicsDefend { get; set; }

    public int RealPhysicsDefend { get; set; }

    public int MagicDefend { get; set; }

    public int RealMagicDefend { get; set; }

    /// <summary>Units a second.</summary>
    public float MoveSpeed { get; set; }

    /// <summary>How far common attacks reach.</summary>
    public float AttackRange { get; set; }

    /// <summary>How far the unit looks for enemies.</summary>
    public float ViewRange { get; set; }

    // Rates and what critical hits add, per 10,000.
    public int DodgeRate { get; set; }

    public int RealDodgeRate { get; set; }

    /// <summary>Is taken off the critical rate of whoever strikes the unit.</summary>
    public int AntiCritical { get; set; }

    public int HitRate { get; set; } = 10000;

    public int CriticalRate { get; set; }

    public int RealCriticalRate { get; set; }

    public int CriticalMulti { get; set; } = 10000;

    public int RealCriticalMulti { get; set; } = 10000;

    /// <summary>The share of its damage that the unit gains as life, per 10,000.</summary>
    public int StealLife { get; set; }

    /// <summary>A fraction that is added to the damage dealt.</summary>
    public float DamageAmplify { get; set; }

    /// <summary>A fraction that is taken off the damage received.</summary>
    public float DamageResist { get; set; }

    public float RealDamageResist { get; set; }

    /// <summary>A further factor on the damage dealt.</summary>
    public float DamageAmplifyEx { get; set; } = 1;

    /// <summary>A further factor on the damage received.</summary>
    public float DamageResistEx { get; set; } = 1;

    /// <summary>The unit's passive skill has changed its own values. A hero who comes back into a fight brings them along.</summary>
    public bool HasGrown { get; set; }

    /// <summary>By position; an empty position keeps its place.</summary>
    public List<Skill?>? Skills { get; set; }

    /// <summary>Skills that act by themselves.</summary>
    public List<Skill?>? ExtraSkills { get; set; }

    /// <summary>The file with the unit's rules of behaviour.</summary>
    public string? AIPath { get; }

    /// <summary>The defence that counts against an attacker of that kind.</summary>
    public int DefenceAgainst(ActorJob attacker) => attacker == ActorJob.AJ_Magic ? MagicDefend : PhysicsDefend;

    private static IReadOnlyDictionary<int, Skill>? SkillsOf(MapType type) => type switch
    {
        MapType.MT_Dungeon or MapType.MT_HolloksExpulsion or MapType.MT_VesmarSearch => Global.battleData?.Skills,
        MapType.MT_Arena or MapType.MT_MinePillage or MapType.MT_GuildBattle or MapType.MT_HeroesCraft_PVAI =>
            CommonPVPBattleData.Instance.mBattleData?.Skills,
        MapType.MT_SummitArena => CommonPVPBattleData.Instance.mSummitBattleData?.Skills,
        _ => null,
    };

    /// <summary>A skill as the table tells of it.</summary>
    internal static Skill FromTable(int id)
    {
        var row = SkillTemplateSet.Instance.getSkillTemplate(id);
        return new Skill(row.ID, row.Level, row.Colddown, row.Range)
        {
            Damage = row.Damage, TargetNumber = row.TargetNumber, CastTime = row.CastTime, EffectTime = row.EffectTime,
            EffectRange = row.EffectRange, EffectNumber = row.EffectNumber, EffectDamage = row.EffectDamage, Percent = row.Percent,
            Param = row.Param, ChargeTime = row.ChargeTime, Params = [.. row.Params],
        };
    }

    private static List<Skill?> CopiesOf(IEnumerable<Skill?> skills) =>
        [.. skills.Select(static s => s is { ID: > 0 } ? new Skill(s) : null)];

    private void TakeSkills(Card card, IReadOnlyDictionary<int, Skill> known)
    {
        foreach (var id in card.Skills)
        {
            if (id == -1)
                Skills!.Add(null);
            else if (known.TryGetValue(id, out var skill))
                Skills!.Add(skill);
        }

        foreach (var id in card.ExtraSkills)
        {
            if (known.TryGetValue(id, out var skill))
                ExtraSkills!.Add(skill);
        }
    }
}
