/*
 * Ends a player's stay, by sign-out, by a kick from the server or by quitting the game. Sign-outs
 * pass through ReturnToSignIn, which closes the windows, stops the network, clears the player's
 * data and opens the sign-in screen, in that order. A kick first switches off
 * Global.needReconnect, which WatchConnection reads, and the player's answer to the message
 * decides between signing in, reconnecting and quitting.
 */
using ClientCore;
using Engine;

namespace Game;

public sealed partial class GameUpdate
{
    internal const int LeftByPlayer = 2;

    /// <summary>Forgets all that belongs to the player who was signed in.</summary>
    public void ClearPlayerData()
    {
        UIManager.Instance.onLogout();
        Battle.Current?.End();
        SceneManager.Instance.TurnBack();
        DungeonManager.Forget();
        TellDungeonLeft(LeftByPlayer);
        SignedOut?.Invoke();
        InitGlobalAttribute();
    }

    /// <summary>Gives all shared values that belong to a player their first value again.</summary>
    public void InitGlobalAttribute()
    {
        Visit.End();
        Global.OpenGuide = Get<startGame>()?.OpenGuide ?? true;
        Global.sessionID = "";
    }

    /// <summary>Leads back to the sign-in screen after a sign-out.</summary>
    public void DealLogout()
    {
        Global.isLogoutState = true;
        ReturnToSignIn();
    }

    public void onLogout(Json result)
    {
        // Kept apart from Global.sessionID, which DealLogout resets on its way through
        // InitGlobalAttribute.
        Global.identifyCode = result["SessionID"].Text;
        DealLogout();
    }

    /// <param name="processed">The player has agreed already.</param>
    public void onNeedQuit(bool processed)
    {
        if (processed)
            Quit();
        else
            Ask("Are you sure you want to leave?", onQuitClick, "Leave");
    }

    [Hears]
    public void onKick(KickReason reason)
    {
        // While this is false, WatchConnection leaves a lost connection alone, so the message
        // stays up to the player and no new Reconnection starts behind it.
        Global.needReconnect = false;
        mending?.Dispose();
        if (reason == KickReason.KR_KickByOtherUser)
        {
            Message.Instance.TellNews(
                "Your account is logged in on another device. If this operation was not done by you, your password might have been exposed. Press Accept to log in again.",
                onKickClick, "Accept");
            return;
        }

        Message.Instance.TellNews(reason == KickReason.KR_Forbidden ? "Login forbidden." : "Kicked out by the server.", onForceQuitClick, "Quit");
    }

    private static void Ask(string text, MessageBoxCallBack callback, string okCaption = "Accept") =>
        Message.Instance.sendMessageBox(new sMessageBoxInfo { szContent = text, callback = callback, szOkBtnText = okCaption });

    private void Quit() => Runtime.Single<GameProcess>().Quit();

    private void onQuitClick(bool IsClickOk, bool isSelect)
    {
        if (IsClickOk)
            Quit();
    }

    /// <summary>
    /// Both answers quit, unlike in onQuitClick, where declining keeps the game running.
    /// </summary>
    private void onForceQuitClick(bool IsClickOk, bool isSelect) => Quit();

    private void onKickClick(bool IsClickOk, bool isSelect)
    {
        // For other kinds of account both answers lead to the sign-in screen; only AT_Ossmere
        // tells accepting from declining.
        if (Global.authType != AuthType.AT_Ossmere)
        {
            ReturnToSignIn();
        }
        else if (IsClickOk)
        {
            PublisherPages.Open(Runtime.Single<ServiceKeys>().AccountSecurityPage);
            Quit();
        }
        else if (Client is { } client)
        {
            Global.needReconnect = true;
            // WatchConnection updates this in later frames until it is over. It needs the client
            // that is still held, hence the check above.
            mending = new Reconnection(this, client);
        }
    }

    /// <summary>Ends the session and leads back to the sign-in screen.</summary>
    /// <param name="reason">What the player reads there; empty for nothing.</param>
    internal void ReturnToSignIn(string reason = "")
    {
        UIManager.Instance.CloseAllUI();
        UIManager.Instance.mHorseUI?.CloseWindow();
        // StopNetwork sets Client to null, so what ClearPlayerData sets off, such as the handlers
        // of SignedOut, finds no client to send through.
        StopNetwork();
        ClearPlayerData();
        // Takes back what onKick switched off; otherwise WatchConnection would ignore a connection
        // lost in the next session.
        Global.needReconnect = true;
        UIManager.Instance.OpenLoginUI(false);
        if (reason.Length > 0)
            Message.Instance.TellNews(reason);
    }
}
