namespace Game;

/// <summary>Keeps the player company while a lost connection is mended, which <see cref="Reconnection"/> does.</summary>
public sealed class UGUI_ReconnectUI : UGUI_UIBase
{
    /// <summary>Short losses pass unnoticed.</summary>
    private const float SecondsUnseen = 3;

    public override void OpenWindow()
    {
        base.OpenWindow();
        WhileOpen.Add(Battle.PauseAny(this));
        WhileOpen.Add(() => UIManager.Instance.showWaitingUI("Reconnecting...", SecondsUnseen, this), () => UIManager.Instance.closeWaitingUI(this));
    }
}
