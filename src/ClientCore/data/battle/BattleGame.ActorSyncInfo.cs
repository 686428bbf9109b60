/*
 * Syncs a unit's place, a second float triple, its speeds and its status, which travels as one
 * byte. Both speeds are integers here but floats in ActorInfo, so taking one over from there needs
 * a cast.
 */
namespace ClientCore;

public static partial class BattleGame
{
    /// <summary>Where a unit is and how fast it acts, told from time to time.</summary>
    public sealed class ActorSyncInfo : IRecord
    {
        public int ActorIndex;
        public float PosX;
        public float PosY;
        public float PosZ;
        public float OriX;
        public float OriY;
        public float OriZ;
        public int MoveSpeed;
        public int AttackSpeed;
        public int Status;

        public void Sync(Wire w)
        {
            w.Int32(ref ActorIndex);
            w.Vector(ref PosX, ref PosY, ref PosZ);
            w.Vector(ref OriX, ref OriY, ref OriZ);
            w.Int32(ref MoveSpeed);
            w.Int32(ref AttackSpeed);
            w.Byte(ref Status);
        }
    }
}
