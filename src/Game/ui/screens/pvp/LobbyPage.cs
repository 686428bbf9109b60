using ClientCore;

namespace Game;

/// <summary>A page of the lobby. Only one of them is seen at a time.</summary>
public abstract class LobbyPage : FadingPage
{
    protected UGUI_PvPBattleUI Lobby => Object.GetInParents<UGUI_PvPBattleUI>()!;

    /// <summary>What the player is about to fight.</summary>
    protected UGUI_PvPBattle_MainPage Choice => Lobby.mUGUI_PvPBattle_MainPage;

    protected static LobbyStay Stay => LobbyStay.Instance;

    /// <summary>Shows this page in place of the one before.</summary>
    public void Appear()
    {
        if (Object.IsSwitchedOn)
            return;
        Lobby.Turn(this);
        Run(HandleCrossFadeColor());
    }
}
