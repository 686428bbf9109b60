/*
 * Carries one player's line of the score table that GameResult lists.
 */
namespace ClientCore;

public static partial class FightGame
{
    /// <summary>A player's score in a finished game.</summary>
    public sealed class PlayerRecord : IRecord
    {
        public string UUID = "";
        public int Kills;
        public int Death;
        public int CampID;

        public void Sync(Wire w)
        {
            w.Int32(ref CampID);
            w.Int32(ref Kills);
            w.Int32(ref Death);
            // Steps over four bytes that no field holds; without it the text would be read from
            // the wrong place.
            w.Skip(4);
            w.Text8(ref UUID);
        }
    }
}
