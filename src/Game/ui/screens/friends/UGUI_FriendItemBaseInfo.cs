using Engine;

namespace Game;

/// <summary>How somebody is shown in a list of people. A list may leave out some of it.</summary>
public sealed class UGUI_FriendItemBaseInfo : Component
{
    private static readonly Color here = new(0.5f, 0.91f, 0.42f);
    private static readonly Color away = new(0.73f, 0.79f, 0.93f);

    public Image? headIcon;
    public SceneObject? vipObject;
    public Label? vipLevel;
    public Label? playerName;
    public Label? playerLevel;
    public Label? onlineState;
    public Label? playerSign;
    public Label? battlePoint;

    /// <summary>Gives a friend stamina; rests once that was done today.</summary>
    public Button? mSend;

    /// <summary>Takes the stamina that a friend has sent.</summary>
    public Button? mReceive;

    public void Attach(UGUI_FriendBaseInfo who)
    {
        headIcon.Show(who.headIcon);
        vipObject?.SetActive(who.vipLevel > 0);
        vipLevel.Show($"{who.vipLevel}");
        playerName.Show(who.playerName);
        playerLevel.Show($"{who.playerLevel}");
        onlineState.Show(who.isOnline ? "Online" : "Offline");
        onlineState?.Color = who.isOnline ? here : away;
        battlePoint.Show($"{who.battlePoint:N0}");
    }
}
