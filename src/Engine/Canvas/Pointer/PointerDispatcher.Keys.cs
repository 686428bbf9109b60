namespace Engine;

public sealed partial class PointerDispatcher
{
    private readonly List<Hotkey> hotkeys = [];

    internal void Add(Hotkey hotkey) => hotkeys.Add(hotkey);

    internal void Remove(Hotkey hotkey)
    {
        hotkeys.Remove(hotkey);
        if (!hotkey.Finger.IsDown)
            return;
        Cancel(hotkey.Finger);
        Enter(hotkey.Finger, null);
    }

    /// <summary>Whoever came last goes first, as what opened last lies on top.</summary>
    private void TakeKeys()
    {
        for (var i = hotkeys.Count - 1; i >= 0; i--)
        {
            // Whatever a key does may have taken others away.
            if (i < hotkeys.Count)
                Take(hotkeys[i]);
        }
    }

    private void Take(Hotkey hotkey)
    {
        var finger = hotkey.Finger;
        if (!finger.IsDown)
        {
            if (Focused is not null || hotkey.FindPress(input) is not { } key || !Reaches(hotkey))
                return;
            input.Take(key);
            Press(finger);
            return;
        }

        if (!input.WasCancelled && hotkey.IsHeld(input))
            return;
        finger.Hit = root.HitAt(finger.CanvasPosition);
        if (input.WasCancelled)
            Cancel(finger);
        else
            Release(finger);
        Enter(finger, null);
    }

    private bool Reaches(Hotkey hotkey)
    {
        var (finger, rect) = (hotkey.Finger, hotkey.Object.Rect!);
        finger.CanvasPosition = rect.PointToCanvas(rect.Area.Center);
        finger.Position = root.Display.ToPixel(finger.CanvasPosition);
        finger.Hit = root.HitAt(finger.CanvasPosition);
        for (var obj = finger.Hit; obj is not null; obj = obj.Parent)
        {
            if (obj != hotkey.Object)
                continue;
            Enter(finger, finger.Hit);
            return true;
        }

        return false;
    }
}
