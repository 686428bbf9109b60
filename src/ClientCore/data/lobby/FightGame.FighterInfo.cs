/*
 * Describes one room member and their heroes. Sync passes both text lengths, the level, the battle
 * points and the card count before the texts and the list, so three locals carry the sizes down.
 */
namespace ClientCore;

public static partial class FightGame
{
    /// <summary>A member of a room.</summary>
    public sealed class FighterInfo : IRecord
    {
        public string UUID = "";
        public string Name = "";
        public int Level;
        public int BattlePoint;
        public List<CardInfo> Cards = [];

        public void Sync(Wire w)
        {
            var uuid = w.Length8(UUID);
            var name = w.Length8(Name);
            w.Int16(ref Level);
            w.Int32(ref BattlePoint);
            var cards = w.Count8(Cards);
            w.Text(ref UUID, uuid);
            w.Text(ref Name, name);
            w.List(Cards, cards);
        }
    }
}
