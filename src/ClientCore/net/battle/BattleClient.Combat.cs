/*
 * Turns the battle server's replies about fighting into events: casts, states, damage and healing,
 * cooldowns, bullets, knock-back, links and shields. A message's Sync sets the layout, and the
 * handler that takes its class passes the fields to Tell for the matching event. Two handlers take
 * classes whose names differ from the event's, which works because the parameter's type and not
 * the name selects them. Damage and healing share one layout through a common base class. Ids and
 * types are ints in the fields, but some travel as a byte, so the width must be checked message by
 * message.
 */
namespace ClientCore;

public partial class BattleClient
{
    public delegate void PActorCastSkill(BattleGame.ActorCastResult result, int index, int targetIndex, int skillID,
        int attackSpeed, int attackStage, float oriX, float oriY, float oriZ, float effectPosX, float effectPosY,
        float effectPosZ);
    /// <summary>
    /// The caster comes last here but first on the wire, and type stands before seconds while the
    /// wire has it after; rely on the names in the handler, not on the position.
    /// </summary>
    public delegate void PActorAddState(int index, int skillID, int type, float seconds, bool bUp, int casterIndex);
    public delegate void PActorRemoveState(int index, int type);
    /// <summary>
    /// Same arguments as PActorHeal. The value comes fourth, after caster and skill, although the
    /// message carries it second.
    /// </summary>
    public delegate void PActorDamage(int index, int casterIndex, int skillID, int value, int curLife, int maxLife,
        bool isCritical);
    public delegate void PActorHeal(int index, int casterIndex, int skillID, int value, int curLife, int maxLife,
        bool isCritical);
    public delegate void PActorDefenseStatus(int index, int casterIndex, int type);
    public delegate void PActorSkillColddown(int index, int skillID, int colddown);
    public delegate void PActorShootBullet(BattleGame.ActorBullet bullet);
    public delegate void PHitBackProcess(int actorIndex, float distance, float speed, int fram, bool fall,
        float fromPosX, float fromPosY, float fromPosZ, float toPosX, float toPosY, float toPosZ);
    /// <summary>
    /// listIndex is the message's own list, shared by the listeners; one that keeps or changes it
    /// should take a copy.
    /// </summary>
    public delegate void PActorLinkStateProcess(int actorIndex, int type, int skillID, float duration,
        List<int> listIndex);
    public delegate void PLookEffectPath(int actorIndex, float x, float y, float z, float radius);
    public delegate void POnSynchShield(int cardIndex, int type, int value, int duration);

    public event PActorCastSkill? OnActorCastSkill;
    public event PActorAddState? OnActorAddState;
    public event PActorRemoveState? OnActorRemoveState;
    public event PActorDamage? OnActorDamage;
    public event PActorHeal? OnActorHeal;
    public event PActorDefenseStatus? OnActorDefenseStatus;
    public event PActorSkillColddown? OnActorSkillColddown;
    public event PActorShootBullet? OnActorShootBullet;
    public event PHitBackProcess? OnHitBackProcess;
    public event PActorLinkStateProcess? OnActorLinkStateProcess;
    public event PLookEffectPath? OnLookEffectPath;
    public event POnSynchShield? OnSynchShield;

    private void onActorCastSkill(S2C_ActorCastSkill m) =>
        Tell(OnActorCastSkill, on => on(m.Result, m.Index, m.TargetIndex, m.SkillID, m.AttackSpeed, m.AttackStage, m.OriX,
            m.OriY, m.OriZ, m.EffectPosX, m.EffectPosY, m.EffectPosZ));
    private void onActorAddState(S2C_ActorAddState m) =>
        Tell(OnActorAddState, on => on(m.Index, m.SkillID, m.Type, m.Seconds, m.Up, m.CasterIndex));
    private void onActorRemoveState(S2C_ActorRemoveState m) => Tell(OnActorRemoveState, on => on(m.Index, m.Type));
    private void onActorDamage(S2C_ActorDamage m) =>
        Tell(OnActorDamage, on => on(m.Index, m.CasterIndex, m.SkillID, m.Value, m.CurLife, m.MaxLife, m.IsCritical));
    private void onActorHeal(S2C_ActorHeal m) =>
        Tell(OnActorHeal, on => on(m.Index, m.CasterIndex, m.SkillID, m.Value, m.CurLife, m.MaxLife, m.IsCritical));
    private void onActorDefenseStatus(S2C_ActorDefenseStatus m) =>
        Tell(OnActorDefenseStatus, on => on(m.Index, m.CasterIndex, m.Type));

    /// <summary>
    /// A negative cooldown raises no event, while zero does, so a listener can be told that the
    /// skill is ready. With Colddown -1 nothing happens; 0 and 1500 are passed on, the latter being
    /// one and a half seconds.
    /// </summary>
    private void onActorSkillColddown(S2C_ActorSkillColddown m)
    {
        if (m.Colddown >= 0)
            Tell(OnActorSkillColddown, on => on(m.Index, m.SkillID, m.Colddown));
    }

    private void onActorShootBullet(S2C_ActorShootBullet m) => Tell(OnActorShootBullet, on => on(m.Bullet));
    /// <summary>
    /// Takes S2C_HitBackSync although the event is named otherwise; changing this parameter's type
    /// would detach the message from its event.
    /// </summary>
    private void onHitBackProcess(S2C_HitBackSync m) =>
        Tell(OnHitBackProcess, on => on(m.ActorIndex, m.Distance, m.Speed, m.Fram, m.Fall, m.FromPosX, m.FromPosY, m.FromPosZ,
            m.ToPosX, m.ToPosY, m.ToPosZ));
    private void onActorLinkStateProcess(S2C_ActorProcessLinkState m) =>
        Tell(OnActorLinkStateProcess, on => on(m.ActorIndex, m.Type, m.SkillID, m.Duration, m.ListIndex));
    private void onLookEffectPath(S2C_LookEffectPath m) =>
        Tell(OnLookEffectPath, on => on(m.ActorIndex, m.X, m.Y, m.Z, m.Radius));
    private void onSynchShield(S2C_SynchShield m) => Tell(OnSynchShield, on => on(m.CardIndex, m.Type, m.Value, m.Duration));

    public sealed class S2C_ActorCastSkill : BattleReply
    {
        public BattleGame.ActorCastResult Result;
        public int Index;
        public int TargetIndex;

        /// <summary>The skill's slot, as in all messages of a battle: 1 is the attack.</summary>
        public int SkillID;
        public int AttackSpeed;
        public int AttackStage;
        public float OriX;
        public float OriY;
        public float OriZ;
        public float EffectPosX;
        public float EffectPosY;
        public float EffectPosZ;

        public override void Sync(Wire w)
        {
            // The result comes first and travels as a small enum. No early return follows, so the
            // remaining fields are present whatever the result is, unlike in S2C_SwitchActor.
            w.Enum8(ref Result);
            w.Int32(ref Index);
            w.Int32(ref TargetIndex);
            w.Int32(ref SkillID);
            w.Int32(ref AttackSpeed);
            w.Int32(ref AttackStage);
            w.Vector(ref OriX, ref OriY, ref OriZ);
            w.Vector(ref EffectPosX, ref EffectPosY, ref EffectPosZ);
        }
    }

    public sealed class S2C_ActorAddState : BattleReply
    {
        public int Index;
        public int SkillID;
        public int Type;
        public float Seconds;
        public bool Up;
        public int CasterIndex;

        public override void Sync(Wire w)
        {
            // The caster leads here, before the unit that gets the state. Ints 7, 3, 12 mean that
            // caster 7 puts a state on unit 3 with skill 12; following the order of the fields
            // would make 7 the target.
            w.Int32(ref CasterIndex);
            w.Int32(ref Index);
            w.Int32(ref SkillID);
            w.Float(ref Seconds);
            // A byte, and placed after Seconds: moving it up beside the ints would break the float
            // that precedes it.
            w.Byte(ref Type);
            w.Bool(ref Up);
        }
    }

    public sealed class S2C_ActorRemoveState : BattleReply
    {
        public int Index;
        public int Type;

        public override void Sync(Wire w)
        {
            w.Int32(ref Index);
            w.Byte(ref Type);
        }
    }

    /// <summary>A unit lost or won life.</summary>
    public abstract class ActorLifeChange : BattleReply
    {
        public int Index;
        public int CasterIndex;
        public int SkillID;
        public int Value;
        public int CurLife;
        public int MaxLife;
        public bool IsCritical;

        /// <summary>
        /// Serves damage and healing alike, so a change here alters both layouts. Value stands
        /// between the unit and the caster: ints 3, 250, 7, 750, 1000 mean that unit 3 has a Value
        /// of 250 from caster 7 and is now at 750 of 1000 life. Nothing is computed here: CurLife
        /// and MaxLife come from the server as they are.
        /// </summary>
        public override void Sync(Wire w)
        {
            w.Int32(ref Index);
            w.Int32(ref Value);
            w.Int32(ref CasterIndex);
            w.Int32(ref CurLife);
            w.Int32(ref MaxLife);
            // A byte here, whereas the cast and state messages send the skill as an Int32; the
            // slot must fit one byte in this layout.
            w.Byte(ref SkillID);
            w.Bool(ref IsCritical);
        }
    }

    /// <summary>
    /// Adds nothing to the base but its type, and that is what counts: it leads to onActorDamage,
    /// while S2C_ActorHeal leads to onActorHeal. Merged into one class, the two could no longer be
    /// told apart, as no field says which one it is.
    /// </summary>
    public sealed class S2C_ActorDamage : ActorLifeChange;

    public sealed class S2C_ActorHeal : ActorLifeChange;

    public sealed class S2C_ActorDefenseStatus : BattleReply
    {
        public int Index;
        public int CasterIndex;
        public int Type;

        public override void Sync(Wire w)
        {
            w.Int32(ref Index);
            w.Int32(ref CasterIndex);
            w.Byte(ref Type);
        }
    }

    public sealed class S2C_ActorSkillColddown : BattleReply
    {
        public int Index;
        public int SkillID;

        /// <summary>In milliseconds.</summary>
        public int Colddown;

        public override void Sync(Wire w)
        {
            w.Int32(ref Index);
            // The cooldown comes before the skill, the reverse of the fields, and the skill
            // follows as a byte.
            w.Int32(ref Colddown);
            w.Byte(ref SkillID);
        }
    }

    public sealed class S2C_ActorShootBullet : BattleReply
    {
        public BattleGame.ActorBullet Bullet = new();

        public override void Sync(Wire w) => w.Record(ref Bullet);
    }

    public sealed class S2C_HitBackSync : BattleReply
    {
        public int ActorIndex;
        public float Distance;
        public float Speed;
        public int Fram;
        public bool Fall;
        public float FromPosX;
        public float FromPosY;
        public float FromPosZ;
        public float ToPosX;
        public float ToPosY;
        public float ToPosZ;

        public override void Sync(Wire w)
        {
            w.Int32(ref ActorIndex);
            w.Float(ref Distance);
            w.Float(ref Speed);
            w.Int32(ref Fram);
            w.Bool(ref Fall);
            // Start before end. Both are plain vectors, so exchanging these lines would compile
            // and reverse the push.
            w.Vector(ref FromPosX, ref FromPosY, ref FromPosZ);
            w.Vector(ref ToPosX, ref ToPosY, ref ToPosZ);
        }
    }

    public sealed class S2C_ActorProcessLinkState : BattleReply
    {
        public int ActorIndex;
        public int Type;
        public int SkillID;
        public float Duration;
        /// <summary>
        /// Starts empty and not null, because Sync hands it to Count8 and List as it stands.
        /// </summary>
        public List<int> ListIndex = [];

        public override void Sync(Wire w)
        {
            w.Int32(ref ActorIndex);
            w.Byte(ref Type);
            w.Int32(ref SkillID);
            w.Float(ref Duration);
            // C# evaluates the argument first, so Count8 handles the count before List handles the
            // entries, which is the order on the wire. A link to three units is a count of 3 and
            // then three indexes; with a count of 0 no entries follow.
            w.List(ListIndex, w.Count8(ListIndex));
        }
    }

    public sealed class S2C_LookEffectPath : BattleReply
    {
        public int ActorIndex;
        public float X;
        public float Y;
        public float Z;
        public float Radius;

        public override void Sync(Wire w)
        {
            w.Int32(ref ActorIndex);
            w.Vector(ref X, ref Y, ref Z);
            w.Float(ref Radius);
        }
    }

    /// <summary>
    /// Names its target by CardIndex, not by an actor index as the other messages here do; Type is
    /// a byte between two ints.
    /// </summary>
    public sealed class S2C_SynchShield : BattleReply
    {
        public int CardIndex;
        public int Type;
        public int Value;
        public int Duration;

        public override void Sync(Wire w)
        {
            w.Int32(ref CardIndex);
            w.Byte(ref Type);
            w.Int32(ref Value);
            w.Int32(ref Duration);
        }
    }
}
