/*
 * Carries a computer-played ally: a name, a team of cards and the skills by ID.
 */
namespace ClientCore;

public static partial class WorldBossSystem
{
    /// <summary>An ally that the computer plays.</summary>
    public sealed class WorldBossRobotData : IRecord
    {
        public string Name = "";
        public List<Card> Team = [];
        public OrderedDictionary<int, Skill> Skills = [];

        public void Sync(Wire w)
        {
            // The name's length and both counts go first, then the contents in the same order.
            var name = w.Length8(Name);
            var team = w.Count8(Team);
            var skills = w.Count32(Skills);
            w.Text(ref Name, name);
            w.List(Team, team);
            // The key comes from each skill's own ID.
            w.Map(Skills, skills, skill => skill.ID);
        }
    }
}
