/*
 * Carries one row of the contest's ranking, with the player's identity, strength and server.
 */
namespace ClientCore;

public static partial class Herocraft
{
    /// <summary>A place in the ranking.</summary>
    public sealed class HerocraftRank : IRecord
    {
        public int Rank;
        public int Score;
        public int HeadID;
        public int Level;
        public int Power;
        public int SeverID;
        public string UUID = "";
        public string Name = "";
        public string ServerName = "";

        public void Sync(Wire w)
        {
            // Three lengths come first, then six numbers, then the three texts in the order of
            // their lengths; swapping two texts alone would cut them at each other's length.
            var uuid = w.Length8(UUID);
            var name = w.Length8(Name);
            var serverName = w.Length8(ServerName);
            w.Int32(ref Rank);
            w.Int32(ref Score);
            w.Int32(ref HeadID);
            w.Int32(ref Level);
            w.Int32(ref Power);
            w.Int32(ref SeverID);
            w.Text(ref UUID, uuid);
            w.Text(ref Name, name);
            w.Text(ref ServerName, serverName);
        }
    }
}
