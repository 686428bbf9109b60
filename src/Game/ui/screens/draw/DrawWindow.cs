using ClientCore;
using Engine;

namespace Game;

/// <summary>A window in which something can be drawn.</summary>
public abstract class DrawWindow : UGUI_UIBase
{
    private static readonly Refusals<SysError> refusals = new("Unknown error") { InBox = true, [SysError.E_Cooldown] = "Cooling down…" };

    protected CardDraw.Option mLastOption { get; set; }

    /// <summary>Asks for all that the window says of its draws.</summary>
    protected virtual void AskForOffers() => Client?.getCardDrawInfo();

    protected void Draw(CardDraw.Option option)
    {
        mLastOption = option;
        Client?.cardDraw(option);
    }

    /// <summary>Says why nothing was drawn.</summary>
    protected static bool IsRefused(SysError result) => refusals.Tell(result);
}
