namespace ClientCore;

public static partial class Herocraft
{
    /// <summary>A place in a knockout group, taken by a player or empty.</summary>
    public sealed class KnockmatchPlayerInfo : IRecord
    {
        /// <summary>Whether a player has the place; nothing else is told of an empty one.</summary>
        public bool IsPlayer;
        public int Result;
        public int HeadID;
        public int Level;
        public int Power;
        public int ServerID;
        public string UUID = "";
        public string Name = "";
        public List<TeamMemBaseInfo> TeamMems = [];

        public void Sync(Wire w)
        {
            w.BoolNonZero(ref IsPlayer);
            if (!IsPlayer)
                return;
            var uuid = w.Length8(UUID);
            var name = w.Length8(Name);
            w.Byte(ref Result);
            w.Int32(ref HeadID);
            w.Int32(ref Level);
            w.Int32(ref Power);
            w.Int32(ref ServerID);
            var teamMems = w.Count8(TeamMems);
            w.Text(ref UUID, uuid);
            w.Text(ref Name, name);
            w.List(TeamMems, teamMems);
        }
    }
}
