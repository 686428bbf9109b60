namespace ClientCore;

public static partial class FightGame
{
    /// <summary>The hero in one slot of a member.</summary>
    public sealed class CardInfo : IRecord
    {
        /// <summary>-1 while the slot is empty.</summary>
        public int CardID = -1;
        public int Quality;
        public int Star;
        public int Level;
        public int BattlePoint;

        public void Sync(Wire w)
        {
            w.Int32(ref CardID);
            w.Int32(ref Quality);
            w.Int32(ref Star);
            w.Int32(ref Level);
            w.Int32(ref BattlePoint);
        }
    }
}
