using ClientCore;

namespace Game;

public sealed partial class ClientDungeonData
{
    /// <summary>The stars of a chapter and what they earn.</summary>
    public sealed class DungeonStarReward
    {
        public Dungeon.Type mDungeonType;
        public int mGroupID;
        public int mCurStar;
        public int mMaxStar;
        public List<Dungeon.StarReward> mRewards = [];
    }
}
