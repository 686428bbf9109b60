/*
 * Syncs one unit's fighting values and skills in a fixed order, with no field names on the wire,
 * so a field added, dropped or widened on one end alone shifts everything behind it. GameInfo
 * gathers these records through addActorInfo, and FighterInfo refers to them by their position in
 * that list, not by ID.
 */
namespace ClientCore;

public static partial class BattleGame
{
    /// <summary>A unit's strength in a battle on the battle server.</summary>
    public sealed class ActorInfo : IRecord
    {
        public int ID;
        public Card.Type CardType;
        public int Star;
        public int Quality;
        public int Level;
        public float AttackRange;
        public float ViewRange;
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
        public int AntiCritical;
        public int StealLife;
        public int ReduceSkillCooldown;
        public int DamageAmplify;
        public int DamageResist;
        public int DamageAmplifyEx;
        public int DamageResistEx;
        public int BattlePoint;
        public int HalidomEffect;
        public List<Skill> Skills = [];
        public List<Skill> ExtraSkills = [];

        public void Sync(Wire w)
        {
            w.Int32(ref ID);
            w.Enum8(ref CardType);
            // Star and Quality are ints here but travel as one byte each, as does HalidomEffect,
            // so larger values don't fit; Level takes four.
            w.Byte(ref Star);
            w.Byte(ref Quality);
            w.Int32(ref Level);
            w.Float(ref AttackRange);
            w.Float(ref ViewRange);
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
            // Both counts stand before the first skill. With 3 skills and 1 extra skill the wire
            // holds 3, 1, then the three and the one; syncing a list before the second count would
            // take a skill's bytes for that count.
            var skills = w.Count8(Skills);
            var extraSkills = w.Count8(ExtraSkills);
            w.List(Skills, skills);
            w.List(ExtraSkills, extraSkills);
        }
    }
}
