/*
 * Carries one challenger's profile and line-ups as a JSON record, with a single Sync for both
 * directions. The teams are not nested objects: each one is packed as its own JSON text under the
 * keys t0, t1 and t2.
 */
namespace ClientCore;

public static partial class SummitArena
{
    /// <summary>A challenger.</summary>
    public sealed class PlayerInfo : IJsonRecord
    {
        public string Name = "";
        public string UUID = "";
        public string ServerName = "";
        public int ServerID;
        public int Level;
        public int VipLevel;
        public int HeadIconID;

        /// <summary>Counted from 0.</summary>
        public int Rank;

        /// <summary>One for each match.</summary>
        public Team[] mTeams = [new(), new(), new()];

        public void Sync(JsonWire w)
        {
            w.Text("n", ref Name);
            w.Text("u", ref UUID);
            w.Text("sn", ref ServerName);
            w.Int("si", ref ServerID);
            w.Int("l", ref Level);
            w.Int("vl", ref VipLevel);
            w.Int("hi", ref HeadIconID);
            w.Int("r", ref Rank);
            for (var i = 0; i < MAX_TEAM_NUM; i++)
            {
                // When writing, the team must become text before the field is handled. When
                // reading, the text starts empty, is filled by the next call and is then parsed
                // into a new Team that replaces the old one.
                var team = w.Reading ? "" : JsonWire.Write(mTeams[i]);
                w.Text($"t{i}", ref team);
                if (w.Reading)
                    mTeams[i] = JsonWire.Read<Team>(team);
            }
        }
    }
}
