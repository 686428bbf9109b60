namespace ClientCore;

public static partial class CardWaken
{
    /// <summary>A skill that a star unlocks or replaces.</summary>
    public sealed class SkillInfo : IRecord
    {
        public int Star;
        public bool Enabled;

        /// <summary>The skill before.</summary>
        public int SrcSkillID;
        public int SkillID;

        public void Sync(Wire w)
        {
            w.Byte(ref Star);
            w.Bool(ref Enabled);
            w.Int32(ref SrcSkillID);
            w.Int32(ref SkillID);
        }
    }
}
