namespace ClientCore;

public partial class BattleRecord
{
    /// <summary>One hit, with all that its damage was computed from.</summary>
    public sealed class SingleRecord : IRecord
    {
        public float mTime;
        public int mAttackId;
        public int mAttackerId;
        public int mDefenderId;
        public int mSkillId;
        public int mBaseDamage;

        /// <summary>The defence against the attacker's kind of damage.</summary>
        public int mDefense;
        public float mDamageAmplify;
        public float mDamageResist;
        public float mDamageAmplifyEx;
        public float mDamageResistEx;

        /// <summary>1 for a normal hit, more for a critical one.</summary>
        public float mCritical;
        public int mFinalDamage;

        public static int getSize() => 52;

        public void Sync(Wire w)
        {
            w.Float(ref mTime);
            w.Int32(ref mAttackId);
            w.Int32(ref mAttackerId);
            w.Int32(ref mDefenderId);
            w.Int32(ref mSkillId);
            w.Int32(ref mBaseDamage);
            w.Int32(ref mDefense);
            w.Float(ref mDamageAmplify);
            w.Float(ref mDamageResist);
            w.Float(ref mDamageAmplifyEx);
            w.Float(ref mDamageResistEx);
            w.Float(ref mCritical);
            w.Int32(ref mFinalDamage);
        }

        public byte[] toBytes() => Wire.BytesOf(this);
    }
}
