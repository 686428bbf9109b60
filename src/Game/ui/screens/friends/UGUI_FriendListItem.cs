/*
 * Fills one row of the friend list and keeps the friend it shows, from which the window's click
 * methods learn whom a click concerns.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>A friend, with the stamina that friends send each other.</summary>
public sealed class UGUI_FriendListItem : Component
{
    public UGUI_FriendItemBaseInfo itemBaseInfo = null!;
    public SceneObject mSelectBg = null!;

    public Friend.FriendDetail? mFriendDetail { get; private set; }

    public void Attach(Friend.FriendDetail friend, bool isChosen)
    {
        mFriendDetail = friend;
        itemBaseInfo.Attach(UGUI_FriendBaseInfo.Of(friend));
        // Giving hides its button, while the one for taking stays and is merely disabled at 0.
        itemBaseInfo.mSend.SetActive(!friend.IsGiveSomeoneVitality);
        itemBaseInfo.mReceive?.IsInteractable = friend.GiveMeVitalityNum > 0;
        mSelectBg.SetActive(isChosen);
    }
}
