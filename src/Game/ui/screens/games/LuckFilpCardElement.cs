using ClientCore;
using Engine;

namespace Game;

/// <summary>A card of the lucky game: the player turns it up and gets what is on its face.</summary>
public sealed class LuckFilpCardElement : Component
{
    public SceneObject card = null!;
    public SceneObject cardBack = null!;
    public UGUI_BaseRewardTipsGrid cardElement = null!;

    /// <summary>Marks a card that the player chose.</summary>
    public SceneObject? seclet;

    /// <summary>The card's place in the game, as the server counts.</summary>
    public int index;

    public int ticketsNum;

    /// <summary>Whether the player may turn a card now; it tells why not. None keeps the card as it is.</summary>
    public Func<bool>? mCallBack;

    /// <summary>Shows the face, or the back.</summary>
    public void SetRewardByStatus(bool isFliped)
    {
        card.SetActive(isFliped);
        cardBack.SetActive(!isFliped);
    }

    public void setCarsIndex(int value) => index = value;

    public void GetTicketsNum(int num) => ticketsNum = num;

    public void SetReward(Reward reward) => cardElement.Attach(reward);

    /// <summary>Turns the card up, unless the server can't be asked.</summary>
    public void OnClickFilpCard()
    {
        if (mCallBack?.Invoke() == true && UGUI_LuckyFlipCard.Do(Json.Object(("Type", "Flip"), ("Index", index))))
            SetRewardByStatus(true);
    }
}
