namespace ClientCore;

public static partial class VesmarSearch
{
    /// <summary>How far the player has come with a technology.</summary>
    public sealed class PlayerTechnologyInfo : IRecord
    {
        /// <summary>The level that the player holds.</summary>
        public int ID;
        public bool Learned;
        public bool Locked;
        public bool CanUpgrade;
        public bool IsMaxLevel;
        public int CurLevel;
        public int MaxLevel;
        public int PrevID;
        public int NextID;

        /// <summary>What the next level costs.</summary>
        public int TechnologyPoint;

        public void Sync(Wire w)
        {
            w.Int32(ref ID);
            w.Bool(ref Learned);
            w.Bool(ref Locked);
            w.Bool(ref CanUpgrade);
            w.Bool(ref IsMaxLevel);
            w.Int32(ref CurLevel);
            w.Int32(ref MaxLevel);
            w.Int32(ref PrevID);
            w.Int32(ref NextID);
            w.Int32(ref TechnologyPoint);
        }
    }
}
