/*
 * Carries the values of a hero that the hero table cannot know. Writing goes from a Card through
 * Of into Sync; reading fills an empty summary in Sync and hands it to the Card constructor, which
 * completes it.
 */
namespace ClientCore;

public partial class Card
{
    /// <summary>A hero in short; the hero table knows the rest.</summary>
    public sealed class MetaData : IRecord
    {
        public int Index;
        public int ID;
        public int Star;
        public int Quality;
        public int Level;
        public int BattlePoint;
        public float Qualifications;

        /// <summary>A hero in short.</summary>
        public static MetaData Of(Card card) => new()
        {
            Index = card.Index,
            ID = card.ID,
            Star = card.Star,
            Quality = card.Quality,
            Level = card.Level,
            BattlePoint = card.BattlePoint,
            Qualifications = card.Qualifications
        };

        /// <summary>A whole hero that travels in short: <c>w.List(Cards, n, Card.MetaData.build);</c></summary>
        public static void build(Wire w, ref Card card)
        {
            // While reading there need not be a card yet, so Of, which reads its fields, is called
            // only for writing.
            var summary = w.Reading ? new MetaData() : Of(card);
            summary.Sync(w);
            // Writing leaves the caller's hero untouched; reading replaces it with a new one.
            if (w.Reading)
                card = new Card(summary);
        }

        public void Sync(Wire w)
        {
            w.Int32(ref Index);
            w.Int32(ref ID);
            w.Byte(ref Star);
            w.Byte(ref Quality);
            w.Int32(ref Level);
            w.Int32(ref BattlePoint);
            w.Float(ref Qualifications);
        }
    }
}
