/*
 * Carries the price, conditions and results of a hero's next star, in the order that Sync sets.
 */
namespace ClientCore;

public static partial class CardWaken
{
    /// <summary>What the next star of a hero costs and changes.</summary>
    public sealed class Info : IRecord
    {
        public bool CanWaken;
        public int Gold;
        public bool IsMax;
        public Card.AttrChangeInfo ChangeInfo = new();
        public List<MaterialInfo> Materials = [];
        public List<SkillInfo> Skills = [];

        public void Sync(Wire w)
        {
            w.Bool(ref CanWaken);
            w.Int32(ref Gold);
            w.Bool(ref IsMax);
            var materials = w.Count8(Materials);
            // This count goes through Count32, the one for materials through Count8; the two calls
            // are not interchangeable.
            var skills = w.Count32(Skills);
            w.Record(ref ChangeInfo);
            w.List(Materials, materials);
            w.List(Skills, skills);
        }
    }
}
