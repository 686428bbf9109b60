/*
 * Describes a hero's current and next level of fame: the price, the attributes and skills on both
 * sides, the rewards and the full skill list. Sync mixes plain values with counts in one leading
 * block and handles the seven collections afterwards, so the counts wait in locals.
 */
namespace ClientCore;

public static partial class HallOfFame
{
    /// <summary>A hero's level of fame and the next one.</summary>
    public sealed partial class CardLevelInfo : IRecord
    {
        public int CardID;

        /// <summary>What the next level costs.</summary>
        public int Gold;
        public int LevelLimitation;
        public bool CanUpgrade;
        public int CurLevel;
        public int NextLevel;

        /// <summary>The level that brings the next skill.</summary>
        public int NextLevelToActiveSkill;

        /// <summary>What the next level costs besides gold.</summary>
        public List<Reward> Materials = [];
        public OrderedDictionary<MagicAttribute, int> CurMagicAttributes = [];
        public OrderedDictionary<MagicAttribute, int> NextMagicAttributes = [];
        public List<int> CurSkills = [];
        public List<int> NextSkills = [];
        public List<Reward> NextRewards = [];
        public List<SkillInfo> AllSkills = [];

        public void Sync(Wire w)
        {
            w.Int32(ref CardID);
            w.Int32(ref Gold);
            w.Byte(ref LevelLimitation);
            // The materials' count stands apart from the other six, between the level limit and
            // the upgrade flag.
            var materials = w.Count8(Materials);
            w.Bool(ref CanUpgrade);
            // Both levels are signed bytes, so they can be negative but cannot exceed 127.
            w.SByte(ref CurLevel);
            w.SByte(ref NextLevel);
            var curMagicAttributes = w.Count8(CurMagicAttributes);
            var nextMagicAttributes = w.Count8(NextMagicAttributes);
            var curSkills = w.Count8(CurSkills);
            var nextSkills = w.Count8(NextSkills);
            var nextRewards = w.Count8(NextRewards);
            var allSkills = w.Count8(AllSkills);
            // Comes after the last count and before the first content, and takes two bytes where
            // the current and next level take one.
            w.Int16(ref NextLevelToActiveSkill);
            // Contents follow in the order of their counts.
            w.List(Materials, materials, Reward.build);
            w.buildAttributes(CurMagicAttributes, curMagicAttributes);
            w.buildAttributes(NextMagicAttributes, nextMagicAttributes);
            w.List(CurSkills, curSkills);
            w.List(NextSkills, nextSkills);
            w.List(NextRewards, nextRewards, Reward.build);
            w.List(AllSkills, allSkills);
        }
    }
}
