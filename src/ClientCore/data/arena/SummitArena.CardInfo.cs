/*
 * Maps one hero to JSON under short keys, as an entry in the card lists of BattleOneMatch.
 * Qualifications is the one field kept as a float; the others are whole numbers.
 */
namespace ClientCore;

public static partial class SummitArena
{
    /// <summary>A hero in the log or in the ranking.</summary>
    public sealed class CardInfo : IJsonRecord
    {
        public int ID;
        public int Level;
        public int Star;
        public int Quality;
        public float Qualifications;

        public void Sync(JsonWire w)
        {
            w.Int("i", ref ID);
            w.Int("l", ref Level);
            w.Int("s", ref Star);
            w.Int("q", ref Quality);
            w.Float("qs", ref Qualifications);
        }
    }
}
