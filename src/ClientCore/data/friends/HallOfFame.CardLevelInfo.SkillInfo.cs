/*
 * Describes one skill of a hero with its activation state and the level it needs; CardLevelInfo
 * lists such entries in AllSkills and handles them last.
 */
namespace ClientCore;

public static partial class HallOfFame
{
    public partial class CardLevelInfo
    {
        public sealed class SkillInfo : IRecord
        {
            public int mSkillID;
            public bool mActived;

            /// <summary>The level of fame that activates the skill.</summary>
            public int mActiveLevel;

            public void Sync(Wire w)
            {
                w.Int32(ref mSkillID);
                w.Bool(ref mActived);
                w.Int32(ref mActiveLevel);
            }
        }
    }
}
