using ClientCore;
using Engine;

namespace Game;

/// <summary>Somebody whom the player could ask to be a friend.</summary>
public sealed class UGUI_FriendRequestItem : Component
{
    public UGUI_FriendItemBaseInfo itemBaseInfo = null!;
    public SceneObject requestButton = null!;
    public SceneObject requested = null!;

    public Friend.RecommendFriend? Person { get; private set; }

    /// <param name="isAsked">The player has asked already.</param>
    public void Attach(Friend.RecommendFriend person, bool isAsked)
    {
        Person = person;
        itemBaseInfo.Attach(UGUI_FriendBaseInfo.Of(person));
        requestButton.SetActive(!person.IsFriend && !isAsked);
        requested.SetActive(!person.IsFriend && isAsked);
    }
}
