namespace ClientCore;

public partial class Card
{
    /// <summary>What one hero learned in a battle.</summary>
    public sealed class ExperienceInfo : IRecord
    {
        public int CardID;
        public int CardStar;
        public int CardQuality;
        public int LevelUpNum;

        /// <summary>The level after the battle.</summary>
        public int CurLevel;

        /// <summary>How full the experience bar was before the battle, from 0 to 1.</summary>
        public float BeginExpPercent;
        public float EndExpPercent;

        public void Sync(Wire w)
        {
            w.Int32(ref CardID);
            w.Int32(ref CardStar);
            w.Int32(ref CardQuality);
            w.Int16(ref LevelUpNum);
            w.Int16(ref CurLevel);
            w.Float(ref BeginExpPercent);
            w.Float(ref EndExpPercent);
        }
    }
}
