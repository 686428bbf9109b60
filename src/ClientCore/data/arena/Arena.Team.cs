/*
 * Syncs one rival and his defending cards in a fixed order. Inside Arena the plain name Team means
 * this class and not ClientCore.Team, which has fewer fields and another wire layout.
 */
namespace ClientCore;

public static partial class Arena
{
    /// <summary>A rival with the team that defends for him.</summary>
    public sealed class Team : IRecord
    {
        /// <summary>Counted from 0.</summary>
        public int Rank;
        public bool Win;
        public bool CanChallenge;
        public int WinCount;
        public int HeadIconID;
        public int BattlePoint;
        public int Level;
        public string Name = "";
        public List<Card> Cards = [];

        public void Sync(Wire w)
        {
            w.Int32(ref Rank);
            w.Bool(ref Win);
            w.Bool(ref CanChallenge);
            w.Int32(ref WinCount);
            w.Int32(ref HeadIconID);
            w.Int32(ref BattlePoint);
            w.Int32(ref Level);
            // Both sizes go before both bodies: name length, card count, characters, cards.
            // Reading needs each size before its body.
            var name = w.Length32(Name);
            var cards = w.Count8(Cards);
            w.Text(ref Name, name);
            w.List(Cards, cards);
        }
    }
}
