/*
 * Carries what is shown of a rival: identity, strength and how the challenge against them stands.
 */
namespace ClientCore;

public static partial class Herocraft
{
    /// <summary>A rival on offer.</summary>
    public sealed class HerocraftChallengeTeamInfo : IRecord
    {
        public enumChallengeState ChallengeState;
        public int HeadID;
        public int Level;
        public int Power;
        public int ServerID;
        public string UUID = "";
        public string Name = "";

        public void Sync(Wire w)
        {
            // Both lengths open the record, ahead of the fixed fields, and are held until the
            // texts at its end, UUID before Name.
            var uuid = w.Length8(UUID);
            var name = w.Length8(Name);
            w.Enum8(ref ChallengeState);
            w.Int32(ref HeadID);
            w.Int32(ref Level);
            w.Int32(ref Power);
            w.Int32(ref ServerID);
            w.Text(ref UUID, uuid);
            w.Text(ref Name, name);
        }
    }
}
