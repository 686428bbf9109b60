namespace ClientCore;

public partial class BattleRecord
{
    /// <summary>A hero's values as they were last seen in the battle.</summary>
    public sealed class ActorInfo : IRecord
    {
        public int mCardID;
        public int mAttack;
        public int mPhysicsDefense;
        public int mMagicDefense;
        public int mLife;

        public void Sync(Wire w)
        {
            w.Int32(ref mCardID);
            w.Int32(ref mAttack);
            w.Int32(ref mPhysicsDefense);
            w.Int32(ref mMagicDefense);
            w.Int32(ref mLife);
        }
    }
}
