using ClientCore;

namespace World;

/// <summary>Makes battle units from the tables: heroes by what they have become, monsters by their level.</summary>
public static class HeroBook
{
    private static readonly Dictionary<MagicAttribute, Action<Card, int>> Gear = new()
    {
        [MagicAttribute.MA_Life] = (card, value) => card.Life += value,
        [MagicAttribute.MA_Attack] = (card, value) => card.Attack += value,
        [MagicAttribute.MA_PhysicsDefense] = (card, value) => card.PhysicsDefense += value,
        [MagicAttribute.MA_MagicDefense] = (card, value) => card.MagicDefense += value,
        [MagicAttribute.MA_Critical] = (card, value) => card.Critical += value,
        [MagicAttribute.MA_CriticalEffect] = (card, value) => card.CriticalEffect += value,
        [MagicAttribute.MA_Hit] = (card, value) => card.Hit += value,
        [MagicAttribute.MA_Dodge] = (card, value) => card.Dodge += value,
        [MagicAttribute.MA_LifeRecovery] = (card, value) => card.LifeRecovery += value,
        [MagicAttribute.MA_AntiCritical] = (card, value) => card.AntiCritical += value,
        [MagicAttribute.MA_StealLife] = (card, value) => card.StealLife += value,
        [MagicAttribute.MA_ReduceSkillCooldown] = (card, value) => card.ReduceSkillCooldown += value,
        [MagicAttribute.MA_DamageAmplify] = (card, value) => card.DamageAmplify += value,
        [MagicAttribute.MA_DamageResist] = (card, value) => card.DamageResist += value
    };

    public static readonly MagicAttribute[] MainValues =
        [MagicAttribute.MA_Life, MagicAttribute.MA_Attack, MagicAttribute.MA_PhysicsDefense, MagicAttribute.MA_MagicDefense];

    /// <summary>Rates and factors count ten thousandths.</summary>
    private const int Whole = 10_000;

    /// <summary>When all of a hero's skills have it, however many he has.</summary>
    private const int PointsOfASkillLevel = 60;

    /// <summary>
    /// What heroes are worth at first, by the grade of their aptitude. Equally grown, all of a grade win equally often: whoever has less life and attack has the better skills.
    /// </summary>
    private static readonly int[] PointsOfAGrade = [410, 420, 431, 442, 453, 464];

    private const int EquipmentSlots = 6;

    public static IEnumerable<CardTemplate> Heroes => CardTemplateSet.Instance.Cards.Values.Where(static row => row.IsForPlayers);

    /// <summary>A hero as a player gets him.</summary>
    public static Card Make(int id, int index, int level, LevelTable levels)
    {
        var hero = Make(id, level);
        hero.Index = index;
        hero.MaxExperience = levels.HeroExperience(level);
        hero.MaxEquipmentNum = EquipmentSlots;
        AddSlots(hero);
        return hero;
    }

    /// <summary>Gives a hero the slots for equipment that are missing.</summary>
    public static void AddSlots(Card hero)
    {
        for (var slot = 0; slot < EquipmentSlots; slot++)
            hero.Equipments.TryAdd(slot, new Card.EquipInfo { SlotIndex = slot, CanEquip = true });
    }

    /// <summary>A unit of a battle that belongs to nobody.</summary>
    public static Card Make(int id, int level)
    {
        var row = CardTemplateSet.Instance.getCardTemplate(id);
        if (row.ID == -1)
            throw new InvalidOperationException($"There is no hero {id}.");
        Card unit = new()
        {
            Index = -1,
            ID = id,
            CardType = row.Type,
            CardSubType = row.SubType,
            CardCampType = row.CampType,
            Star = row.Star,
            Quality = row.Quality,
            Qualifications = row.Qualifications,
            RefiningLevel = row.RefiningLevel,
            Level = level,
            AttackRange = row.AttackRange,
            ViewRange = row.ViewRange,
            AttackSpeed = row.AttackSpeed,
            MoveSpeed = row.MoveSpeed,
            AIPath = row.AIPath,
            Skills = [.. row.Skills.Where(skill => skill != 0)]
        };
        Refresh(unit);
        return unit;
    }

    /// <summary>Works out the unit's values from its row, levels and equipment.</summary>
    /// <param name="unit">What it has become.</param>
    /// <param name="strength">What it gains beside.</param>
    public static void Refresh(Card unit, Strength? strength = null)
    {
        var row = CardTemplateSet.Instance.getCardTemplate(unit.ID);
        var growth = Math.Pow(Card.LevelParamSet.Instance.getParamByLevel(unit.Level), unit.Level - 1)
            * (1 + 0.06 * (unit.Quality - row.Quality)) * (1 + 0.12 * (unit.Star - row.Star));
        unit.Life = Grown(row.Life, MagicAttribute.MA_Life);
        unit.Attack = Grown(row.Attack, MagicAttribute.MA_Attack);
        unit.PhysicsDefense = Grown(row.PhysicsDefense, MagicAttribute.MA_PhysicsDefense);
        unit.MagicDefense = Grown(row.MagicDefense, MagicAttribute.MA_MagicDefense);
        unit.DefenseParam = 1;
        unit.Critical = row.Critical;
        unit.CriticalEffect = row.CriticalEffect;
        unit.Hit = row.Hit;
        unit.Dodge = row.Dodge;
        unit.LifeRecovery = row.LifeRecovery;
        unit.AntiCritical = unit.StealLife = unit.ReduceSkillCooldown = 0;
        unit.DamageAmplify = row.DamageAmplify;
        unit.DamageResist = row.DamageResist;
        unit.DamageAmplifyEx = unit.DamageResistEx = Whole;
        foreach (var slot in unit.Equipments.Values)
        {
            foreach ((var kind, var value) in slot.item?.Attributes ?? [])
                Gear.GetValueOrDefault(kind)?.Invoke(unit, value);
        }
        foreach ((var kind, var value) in (strength?.Points ?? []).Concat((strength?.Shares ?? []).Where(share => !MainValues.Contains(share.Key))))
            Gear.GetValueOrDefault(kind)?.Invoke(unit, value);
        unit.ExtraSkills = [.. strength?.Skills ?? []];
        unit.CurLife = unit.Life;
        unit.BattlePoint = PointsOf(unit.Life, unit.Attack, unit.PhysicsDefense, unit.MagicDefense) + (int)Math.Round(growth * PointsOfSkills(row))
            + (int)(PointsOfASkillLevel * unit.Skills.Select(static skill => SkillTemplateSet.LevelOf(skill) - 1).DefaultIfEmpty().Average());

        int Grown(int value, MagicAttribute kind) =>
            (int)Math.Round(value * growth * (1 + (strength?.Shares.GetValueOrDefault(kind) ?? 0) / (double)Whole));
    }

    private static int PointsOf(int life, int attack, int physicsDefense, int magicDefense) => life / 10 + attack * 2 + physicsDefense + magicDefense;

    /// <summary>What a hero's skills are worth, compared with those of others.</summary>
    private static int PointsOfSkills(CardTemplate row) =>
        row.IsForPlayers ? PointsOfAGrade[Card.GetCardAptitudeInt(row.Qualifications)] - PointsOf(row.Life, row.Attack, row.PhysicsDefense, row.MagicDefense) : 0;

    /// <summary>A skill with its numbers for its level, as it travels to a battle; null when there is no such skill.</summary>
    public static Skill? SkillOf(int id)
    {
        var row = SkillTemplateSet.Instance.getSkillTemplate(id);
        if (row.ID == -1)
            return null;
        return new Skill
        {
            ID = id,
            SkillType = row.Type,
            Level = row.Level,
            InitColddown = row.InitColddown,
            ColdDown = (float)row.NumberOf("cooldown"),
            Damage = (int)Math.Round(row.NumberOf("damage")),
            Range = row.Range,
            TargetNumber = row.TargetNumber,
            CastTime = row.CastTime,
            EffectTime = (float)row.NumberOf("effectTime"),
            EffectRange = row.EffectRange,
            EffectNumber = (float)row.NumberOf("effectNumber"),
            EffectDamage = (int)Math.Round(row.NumberOf("effectDamage")),
            Percent = (float)row.NumberOf("percent"),
            Param = (float)row.NumberOf("param"),
            CanBreakCharge = row.CanBreak,
            ChargeTime = row.ChargeTime,
            Attenuation = row.Attenuation,
            Params = [.. row.Params]
        };
    }
}
