using ClientCore;
using Engine;

namespace Game;

/// <summary>Somebody who has asked the player to be a friend.</summary>
public sealed class UGUI_FriendReplyItem : Component
{
    public UGUI_FriendItemBaseInfo itemBaseInfo = null!;

    public Friend.FriendApply? Person { get; private set; }

    /// <param name="person">None while the server hasn't told who it is.</param>
    public void Attach(Friend.FriendApply? person)
    {
        Person = person;
        itemBaseInfo.SetActive(person is not null);
        if (person is not null)
            itemBaseInfo.Attach(UGUI_FriendBaseInfo.Of(person));
    }
}
