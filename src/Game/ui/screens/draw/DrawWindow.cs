using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// A window in which something can be drawn. Nothing can be pressed while the answer to a draw is awaited, and what draws cost is
/// asked for anew after midnight and after a lost connection.
/// </summary>
public abstract class DrawWindow : UGUI_UIBase
{
    private static readonly Refusals<SysError> refusals = new("Unknown error") { InBox = true, [SysError.E_Cooldown] = "Cooling down…" };

    protected CardDraw.Option mLastOption { get; set; }

    public override void OnReconnected() => Release();

    /// <summary>Asks for all that the window says of its draws.</summary>
    protected virtual void AskForOffers() => Client?.getCardDrawInfo();

    protected void Draw(CardDraw.Option option)
    {
        mLastOption = option;
        Hold();
        Client?.cardDraw(option);
    }

    /// <summary>Says why nothing was drawn, and lets the player go on.</summary>
    protected bool IsRefused(SysError result)
    {
        if (result != SysError.E_Ok)
            Release();
        return refusals.Tell(result);
    }

    /// <summary>Nothing can be pressed until <see cref="Release"/>.</summary>
    protected virtual void Hold() => DisableButton();

    protected virtual void Release() => EnableButton();
}
