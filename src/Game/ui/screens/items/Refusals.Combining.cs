using ClientCore;

namespace Game;

public static partial class Refusals
{
    /// <summary>What the player is told when pieces don't make a whole.</summary>
    public static readonly Refusals<SysError> Combining = new("System Error")
    {
        [SysError.E_NoEnoughMaterial] = "Not enough materials.",
        [SysError.E_NoEnoughLevel] = "Player level is too low.",
    };
}
