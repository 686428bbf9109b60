/*
 * Describes one possible victim with the cards shown for them, and can print itself for display.
 */
namespace ClientCore;

public static partial class PillageSystem
{
    /// <summary>Somebody who may be plundered.</summary>
    public sealed class Target : IRecord
    {
        public int Level;
        public int Percent;
        public bool IsRobot;

        /// <summary>Names the target when it is attacked.</summary>
        public int Index;
        public string Name = "";
        public List<Card> Cards = [];

        public void Sync(Wire w)
        {
            // Level and Percent are int fields sent through the 16-bit call, so larger values do
            // not fit.
            w.Int16(ref Level);
            w.Int16(ref Percent);
            w.Bool(ref IsRobot);
            w.Byte(ref Index);
            var name = w.Length8(Name);
            var cards = w.Count8(Cards);
            w.Text(ref Name, name);
            w.List(Cards, cards, Card.MetaData.build);
        }

        /// <summary>
        /// With Name "Ann", Percent 30 and no robot this gives Ann[, the Player text, then ][30].
        /// </summary>
        public override string ToString() => $"{Name}[{(IsRobot ? Texts.Robot : Texts.Player)}][{Percent}]";
    }
}
