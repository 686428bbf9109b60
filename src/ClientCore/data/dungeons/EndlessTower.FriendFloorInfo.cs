/*
 * Carries a friend's icon, floor and name, as an element of the FriendsFloor list in
 * EndlessTower.Info.
 */
namespace ClientCore;

public static partial class EndlessTower
{
    public sealed class FriendFloorInfo : IRecord
    {
        public int HeadIcon;
        public int Floor;
        public string Name = "";

        public void Sync(Wire w)
        {
            w.Int32(ref HeadIcon);
            w.Int32(ref Floor);
            w.Text8(ref Name);
        }
    }
}
