using ClientCore;
using Engine;

namespace Game;

/// <summary>Somebody who climbs the tower: a head, and a name with it.</summary>
public class UGUI_EndlessTowerFriendShowElement : Component
{
    public Image mIcon = null!;
    public Label mNameText = null!;
    public EndlessTower.FriendFloorInfo? mInfo;

    public void Attach(EndlessTower.FriendFloorInfo info) => mInfo = info;

    /// <summary>Shows the friend who was attached.</summary>
    public void ShowSelf()
    {
        if (mInfo is { } friend)
            AttachSelfInfomation(friend.HeadIcon, friend.Name);
    }

    public void AttachSelfInfomation(int headIcon, string inName)
    {
        mIcon.ShowHead(headIcon);
        mNameText.Text = inName;
    }
}
