namespace Game;

/// <summary>Keeps the player company while a lost connection is mended.</summary>
public sealed class UGUI_ReconnectUI : UGUI_UIBase
{
    private const string Key = "Reconnecting";

    /// <summary>Short losses pass unnoticed.</summary>
    private const float SecondsUnseen = 3;

    private Reconnection? way;

    public override void OpenWindow()
    {
        base.OpenWindow();
        WhileOpen.Add(static () => UIManager.Instance.closeWaitingUI(Key));
        UIManager.Instance.showWaitingUI("Reconnecting...", SecondsUnseen, Key);
        if (GameUpdate.Instance.Client is not { } client)
            return;
        way = new Reconnection(GameUpdate.Instance, client);
        WhileOpen.Add(way);
        way.Succeeded += CloseSelf;
    }

    protected override void OnFrame() => way?.Update();
}
