namespace ClientCore;

public static partial class SummitArena
{
    /// <summary>One match of a fight: a team of the player against one of the rival.</summary>
    public sealed class BattleTeamPair : IRecord
    {
        public List<Card> Attacker = [];
        public List<Card> Defender = [];

        public void Sync(Wire w)
        {
            var attacker = w.Count32(Attacker);
            var defender = w.Count32(Defender);
            w.List(Attacker, attacker);
            w.List(Defender, defender);
        }
    }
}
