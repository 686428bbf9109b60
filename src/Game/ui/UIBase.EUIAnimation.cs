/*
 * Chooses whether BeginOpenAnimation scales mPanel in when a window opens.
 */
namespace Game;

public abstract partial class UIBase
{
    public enum EUIAnimation
    {
        EUIA_NONE,
        EUIA_POP,
    }
}
