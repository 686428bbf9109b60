/*
 * Carries the price, conditions and results of a hero's quality upgrade, with Sync fixing the
 * order in which they travel.
 */
namespace ClientCore;

public static partial class CardUpgrade
{
    /// <summary>What the next quality of a hero costs and changes.</summary>
    public sealed class Info : IRecord
    {
        public bool CanUpgrade;
        public int Gold;

        /// <summary>The level that the hero needs.</summary>
        public int LevelLimitation;
        public bool IsMax;
        public Card.AttrChangeInfo ChangeInfo = new();
        public List<MaterialInfo> Materials = [];
        public List<int> Skills = [];

        public void Sync(Wire w)
        {
            w.Bool(ref CanUpgrade);
            w.Int32(ref Gold);
            w.Int32(ref LevelLimitation);
            w.Bool(ref IsMax);
            // Both counts come before ChangeInfo and the entries of both lists after it, so they
            // are held in locals until then. Moving a call changes the message layout.
            var materials = w.Count8(Materials);
            var skills = w.Count8(Skills);
            w.Record(ref ChangeInfo);
            w.List(Materials, materials);
            w.List(Skills, skills);
        }
    }
}
