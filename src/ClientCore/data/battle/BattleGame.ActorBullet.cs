/*
 * Carries one shot over the wire. The same Sync serves reading and writing, so the order and width
 * of its calls are the format: SkillID takes one byte, the other integers four, and both places
 * are float triples.
 */
namespace ClientCore;

public static partial class BattleGame
{
    /// <summary>Something that a unit shoots.</summary>
    public sealed class ActorBullet : IRecord
    {
        public int SkillID;
        public int Index;
        public int TargetIndex;
        public int Speed;
        public float StartX;
        public float StartY;
        public float StartZ;
        public float TargetX;
        public float TargetY;
        public float TargetZ;

        public void Sync(Wire w)
        {
            w.Byte(ref SkillID);
            w.Int32(ref Index);
            w.Int32(ref TargetIndex);
            w.Int32(ref Speed);
            w.Vector(ref StartX, ref StartY, ref StartZ);
            w.Vector(ref TargetX, ref TargetY, ref TargetZ);
        }
    }
}
