using Engine;

namespace Game;

/// <summary>The rune that is held; holding the button tells what it does.</summary>
public sealed class UGUI_FightUIRuneBtn : Component, IPress
{
    private UGUI_FightUI? screen;

    public void OnPointerDown(Pointer pointer) => screen?.onShowRuneDesc();

    public void OnPointerUp(Pointer pointer) => screen?.onHideRuneDesc();

    public void OnPointerCancel(Pointer pointer) => screen?.onHideRuneDesc();

    protected override void OnCreate() => screen = Object.GetInParents<UGUI_FightUI>();
}
