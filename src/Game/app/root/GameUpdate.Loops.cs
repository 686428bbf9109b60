using Engine;

namespace Game;

public sealed partial class GameUpdate
{
    private const float PingPatience = 3;

    private Reconnection? mending;

    /// <summary>The work of every second of game time.</summary>
    public IEnumerator<Wait?> UpdatePerSecond()
    {
        while (true)
        {
            yield return Wait.Seconds(1);
            ClientData.UpdatePerSecond();
        }
    }

    protected override void OnFrame()
    {
        WatchConnection();
        Frames.Run();
        if (Runtime.Single<Input>().WasBackPressed && !UIManager.Instance.HasWayBack)
            NtModule?.showExit();
        ShowTeamUpgradeUI();
        OpenNewDungeonGroup();
        if (Global.recordingBattle && Global.battleRecord is { } record && !Clock.IsPaused)
            record.DeltaTime += Clock.RealDelta;
        Global.luaEnv?.Tick();
    }

    protected override void OnStep() => Steps.Run();

    /// <summary>Handles what the game server sent, and sees to it that a lost connection is mended.</summary>
    private void WatchConnection()
    {
        if (Client is not { } client)
            return;
        if (mending is { IsOver: false })
            mending.Update();

        // This comes first: a connection may come about between the two questions.
        if (client.isConnecting())
            return;
        if (!client.isOffline())
        {
            client.update();

            // A message may have ended the session.
            if (Client != client || !client.isLongPing())
                return;
        }

        if (!Global.needReconnect || Reconnecting)
            return;
        client.close();
        if (Global.sessionID.Length > 0)
            mending = new Reconnection(this, client);
        else
            ReturnToSignIn("The connection to the server was lost.");
    }

    /// <summary>After a pause the silence of the server shows soon.</summary>
    private void OnPaused(bool isPaused)
    {
        if (!isPaused)
            return;
        Global.needShowReconnectBox = true;
        Client?.setPingTimeForQuickReconnect(PingPatience);
    }
}
