/*
 * Holds a hero's state and moves it in three ways. Sync(Wire) carries the stored fields in binary
 * form, Sync(JsonWire) carries a stored team's member under short keys, and the constructor with a
 * MetaData expands a summary. The last two take what they were not told from the row that
 * CardTemplateSet gives for the hero's ID, so their results depend on that table. The Can
 * properties are views of single bits in CanDo.
 */
namespace ClientCore;

/// <summary>A hero as the server describes it: the player's own, a stored team's, or any unit of a battle.</summary>
public sealed partial class Card : IRecord, IJsonRecord
{
    public const int MaxQuality = 13;
    public const int MaxSkillSlotNum = 6;

    /// <summary>The server's key of an owned hero; the same hero has the same <see cref="ID"/> for everybody.</summary>
    public int Index;
    /// <summary>
    /// The key into the hero table, used by Name, the summary constructor and the JSON reader.
    /// </summary>
    public int ID;
    public Type CardType;
    public SubType CardSubType;
    public CampType CardCampType;
    public int Star;
    public int Quality;
    /// <summary>
    /// Zero or less in a summary means not told, and the table's value is taken instead: 0 with a
    /// row value of 13.5 gives 13.5, while 15 stays 15.
    /// </summary>
    public float Qualifications;
    public int RefiningLevel;
    public int Level;
    public float AttackRange;
    public float ViewRange;
    /// <summary>
    /// This and MaxExperience travel only in the binary form; the summary constructor and the JSON
    /// form leave them as they are.
    /// </summary>
    public int Experience;
    public int MaxExperience;
    /// <summary>
    /// Only the binary form can tell a wounded hero; the other two ways set this to the same table
    /// value as Life.
    /// </summary>
    public int CurLife;
    public int Life;
    public int Attack;
    public int PhysicsDefense;
    public int MagicDefense;
    public int DefenseParam;
    public int Critical;
    public int CriticalEffect;
    public int Hit;
    public int Dodge;
    public float LifeRecovery;
    public float AttackSpeed;
    public float MoveSpeed;
    /// <summary>
    /// A hero built from a summary keeps 0 here and in the six fields that follow, as the
    /// constructor does not set them.
    /// </summary>
    public int AntiCritical;
    public int StealLife;
    public int ReduceSkillCooldown;
    public int DamageAmplify;
    public int DamageResist;
    public int DamageAmplifyEx;
    public int DamageResistEx;
    public int BattlePoint;

    /// <summary>The state of the artifact effect; -1 where nobody told it, which cannot be sent.</summary>
    public int HalidomEffect;
    public CardCanDo CanDo;
    public int MaxEquipmentNum;
    public string AIPath = "";
    /// <summary>
    /// Keyed by SlotIndex, not by position; the artifact lookup reads the keys 4 and 5.
    /// </summary>
    public OrderedDictionary<int, EquipInfo> Equipments = [];
    public List<EquipTierInfo> Tiers = [];
    /// <summary>
    /// Null if there is none, which Sync sends as a flag ahead of the contents.
    /// </summary>
    public SpecialEquipment? SpecialEquip;
    public List<int> Skills = [];
    public List<int> ExtraSkills = [];

    public Card()
    {
    }

    /// <summary>Completes a hero told in short from the hero table.</summary>
    public Card(MetaData summary)
    {
        // This one row supplies the combat values below, which are the table's and not scaled by
        // the summary's level, star or quality.
        var row = CardTemplateSet.Instance.getCardTemplate(summary.ID);
        Index = summary.Index;
        ID = summary.ID;
        CardType = row.Type;
        CardSubType = row.SubType;
        CardCampType = row.CampType;
        Star = summary.Star;
        Quality = summary.Quality;

        // A ranking tells no aptitude.
        Qualifications = summary.Qualifications > 0 ? summary.Qualifications : row.Qualifications;
        RefiningLevel = row.RefiningLevel;
        Level = summary.Level;
        AttackRange = row.AttackRange;
        ViewRange = row.ViewRange;
        CurLife = row.Life;
        Life = row.Life;
        Attack = row.Attack;
        PhysicsDefense = row.PhysicsDefense;
        MagicDefense = row.MagicDefense;
        // Set to a constant, not read from the row; the JSON form does not touch this field.
        DefenseParam = 1;
        Critical = row.Critical;
        CriticalEffect = row.CriticalEffect;
        Hit = row.Hit;
        Dodge = row.Dodge;
        LifeRecovery = row.LifeRecovery;
        AttackSpeed = row.AttackSpeed;
        MoveSpeed = row.MoveSpeed;
        BattlePoint = summary.BattlePoint;
        HalidomEffect = -1;
    }

    /// <summary>
    /// Looked up at each read, so it follows ID and is neither stored nor sent.
    /// </summary>
    public string Name => CardTemplateSet.Instance.getCardTemplate(ID).Name;
    public int HalidomEffectState => HalidomEffect;
    /// <summary>
    /// Several bits can be set at once: a CanDo of 5 is 1 + 4, so CanUpgrade and CanUpgradeSkill
    /// are true and the others false.
    /// </summary>
    public bool CanUpgrade => CanDo.HasFlag(CardCanDo.CCD_Upgrade);
    public bool CanWaken => CanDo.HasFlag(CardCanDo.CCD_Waken);
    public bool CanUpgradeSkill => CanDo.HasFlag(CardCanDo.CCD_UpgradeSkill);
    public bool CanEquipOrCombineEquip => CanDo.HasFlag(CardCanDo.CCD_EquipItem);
    public bool CanRefining => CanDo.HasFlag(CardCanDo.CCD_Refining);
    public bool CanUpgradeHallOfFameLevel => CanDo.HasFlag(CardCanDo.CCD_UpgradeHallOfFameLevel);
    public bool CanEquipJewel => CanDo.HasFlag(CardCanDo.CCD_EquipJewel);
    public bool RefiningExists => CanDo.HasFlag(CardCanDo.CCD_RefiningExists);

    /// <summary>The order by level, quality and aptitude, the highest first.</summary>
    public static int SortCard(Card a, Card b) =>
        (b.Level, b.Quality, b.Qualifications).CompareTo((a.Level, a.Quality, a.Qualifications));

    /// <summary>The order by aptitude, level and quality, the highest first.</summary>
    public static int SortCardEx(Card a, Card b) =>
        (b.Qualifications, b.Level, b.Quality).CompareTo((a.Qualifications, a.Level, a.Quality));

    /// <inheritdoc cref="SortCardEx"/>
    public static int SortCardExRe(Card a, Card b) => SortCardEx(a, b);

    /// <summary>
    /// The order and width of these calls are the binary format, for reading and writing alike. A
    /// field that is added, moved or widened on one side only shifts everything after it.
    /// </summary>
    public void Sync(Wire w)
    {
        w.Int32(ref Index);
        w.Int32(ref ID);
        w.Enum8(ref CardType);
        w.Enum8(ref CardSubType);
        w.Enum8(ref CardCampType);
        w.Byte(ref Star);
        w.Byte(ref Quality);
        w.Float(ref Qualifications);
        w.Byte(ref RefiningLevel);
        w.Int32(ref Level);
        w.Float(ref AttackRange);
        w.Float(ref ViewRange);
        w.Int32(ref Experience);
        w.Int32(ref MaxExperience);
        w.Int32(ref CurLife);
        w.Int32(ref Life);
        w.Int32(ref Attack);
        w.Int32(ref PhysicsDefense);
        w.Int32(ref MagicDefense);
        w.Int32(ref DefenseParam);
        w.Int32(ref Critical);
        w.Int32(ref CriticalEffect);
        w.Int32(ref Hit);
        w.Int32(ref Dodge);
        w.Float(ref LifeRecovery);
        w.Float(ref AttackSpeed);
        w.Float(ref MoveSpeed);
        w.Int32(ref AntiCritical);
        w.Int32(ref StealLife);
        w.Int32(ref ReduceSkillCooldown);
        w.Int32(ref DamageAmplify);
        w.Int32(ref DamageResist);
        w.Int32(ref DamageAmplifyEx);
        w.Int32(ref DamageResistEx);
        w.Int32(ref BattlePoint);
        w.Byte(ref HalidomEffect);
        w.Enum32(ref CanDo);
        w.Byte(ref MaxEquipmentNum);
        // From here on four counts, a text length and a presence flag come before any of their
        // contents, so all six are kept in locals.
        var equipments = w.Count8(Equipments);
        var tiers = w.Count8(Tiers);
        var skills = w.Count8(Skills);
        var extraSkills = w.Count8(ExtraSkills);
        var aiPath = w.Length8(AIPath);
        var specialEquip = w.Has(SpecialEquip);
        // The contents come in another order than their counts: path, slots, set bonuses, special
        // equipment, then both skill lists.
        w.Text(ref AIPath, aiPath);
        // The lambda takes each key from the slot's own SlotIndex, so the map's keys and the
        // records agree after reading.
        w.Map(Equipments, equipments, slot => slot.SlotIndex);
        w.List(Tiers, tiers);
        w.Record(ref SpecialEquip, specialEquip);
        w.List(Skills, skills);
        w.List(ExtraSkills, extraSkills);
    }

    /// <summary>A member of a stored team. Its life does not travel and is that of the hero table.</summary>
    public void Sync(JsonWire w)
    {
        w.Int("i", ref ID);
        // The wire takes an int by reference, so the enum goes through a local and is copied back.
        // Writing copies back the same value.
        var type = (int)CardType;
        w.Int("t", ref type);
        CardType = (Type)type;
        w.Int("s", ref Star);
        w.Int("q", ref Quality);
        w.Float("qf", ref Qualifications);
        w.Int("l", ref Level);
        w.Float("ar", ref AttackRange);
        w.Float("vr", ref ViewRange);
        w.Int("a", ref Attack);
        w.Int("pd", ref PhysicsDefense);
        w.Int("md", ref MagicDefense);
        w.Int("c", ref Critical);
        w.Int("ce", ref CriticalEffect);
        w.Int("h", ref Hit);
        w.Int("do", ref Dodge);
        w.Float("lr", ref LifeRecovery);
        w.Float("as", ref AttackSpeed);
        w.Float("ms", ref MoveSpeed);
        w.Int("ac", ref AntiCritical);
        w.Int("sl", ref StealLife);
        w.Int("rsc", ref ReduceSkillCooldown);
        w.Int("da", ref DamageAmplify);
        w.Int("dr", ref DamageResist);
        w.Int("daex", ref DamageAmplifyEx);
        w.Int("drex", ref DamageResistEx);
        w.Int("bp", ref BattlePoint);
        w.Int("he", ref HalidomEffect);
        w.List("sk", ref Skills);
        w.List("esk", ref ExtraSkills);
        // Writing ends here; what follows restores fields that have no key in the JSON form.
        if (!w.Reading)
            return;

        // This must come after the "i" key above, since only then does ID hold the hero just read.
        var row = CardTemplateSet.Instance.getCardTemplate(ID);
        // A stored member tells no key of an owned hero, so an earlier value must not remain.
        Index = -1;
        // Role and camp are taken from the table, whereas CardType was read from "t".
        CardSubType = row.SubType;
        CardCampType = row.CampType;
        CurLife = row.Life;
        Life = row.Life;
    }

    /// <summary>
    /// A hero named Anna at level 30 gives "Anna Lv.30"; the name costs a table lookup.
    /// </summary>
    public override string ToString() => $"{Name} Lv.{Level}";
}
