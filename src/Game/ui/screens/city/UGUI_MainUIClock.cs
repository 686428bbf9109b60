using Engine;

namespace Game;

/// <summary>Tells the date for as long as the clock is held.</summary>
public sealed class UGUI_MainUIClock : Component, IPress
{
    public UGUI_MainUI? mMainUI;

    public void OnPointerDown(Pointer pointer) => mMainUI?.showClockInfo();

    public void OnPointerUp(Pointer pointer) => mMainUI?.hideClockInfo();

    public void OnPointerCancel(Pointer pointer) => mMainUI?.hideClockInfo();

    protected override void OnCreate() => mMainUI ??= Object.GetInParents<UGUI_MainUI>();
}
