namespace ClientCore;

public static partial class SummitArena
{
    /// <summary>The set-up of a fight.</summary>
    public sealed class BattleData : IRecord
    {
        /// <summary>Names the battle when it is finished.</summary>
        public string UUID = "";

        /// <summary>The matches in their order.</summary>
        public List<BattleTeamPair> TeamPairs = [];

        /// <summary>Units that skills may call, by their <see cref="Card.ID"/>.</summary>
        public OrderedDictionary<int, Card> Summoned = [];

        /// <summary>Every skill of every unit, by its id.</summary>
        public OrderedDictionary<int, Skill> Skills = [];

        /// <inheritdoc cref="ClientCore.BattleData.CampDamageAmplify"/>
        public Dictionary<int, int> CampDamageAmplify = [];

        /// <inheritdoc cref="ClientCore.BattleData.CampDamageAmplify"/>
        public Dictionary<int, int> CampDamageResist = [];

        public void Sync(Wire w)
        {
            w.FixedText(ref UUID);
            w.Skip(1);
            var teamPairs = w.Count8(TeamPairs);
            var summoned = w.Count8(Summoned);
            var skills = w.Count32(Skills);
            var camps = w.Count8(CampDamageAmplify);
            CampFactors.Sync(w, CampDamageAmplify, CampDamageResist, camps);
            w.List(TeamPairs, teamPairs);
            w.Map(Summoned, summoned, card => card.ID);
            w.Map(Skills, skills, skill => skill.ID);
        }
    }
}
