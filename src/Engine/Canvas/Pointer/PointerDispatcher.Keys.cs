/*
 * Lets keys press objects on the canvas by way of a pointer that each hotkey owns, set to the
 * middle of its rectangle and sent through the same press, release and cancel as a touch. Once a
 * frame, after touches and typing, held fingers are followed first, then new strokes are matched,
 * then lasting keys press again. While a field has the focus, no new press starts here.
 */
using System.Numerics;

namespace Engine;

public sealed partial class PointerDispatcher
{
    private readonly List<Hotkey> hotkeys = [];

    /// <summary>Whether a finger in the middle of something would hit it: it is on the screen, and nothing lies over it.</summary>
    public bool Reaches(Rect rect) => Reaches(rect, out _);

    internal void Add(Hotkey hotkey) => hotkeys.Add(hotkey);

    internal void Remove(Hotkey hotkey)
    {
        // Off the list first, so that nothing the cancel sets off can find it there; cancelling
        // instead of releasing means no click.
        hotkeys.Remove(hotkey);
        if (!hotkey.Finger.IsDown)
            return;
        Cancel(hotkey.Finger);
        Enter(hotkey.Finger, null);
    }

    private void TakeKeys()
    {
        for (var i = hotkeys.Count - 1; i >= 0; i--)
        {
            // Whatever a key does may have taken others away.
            if (i < hotkeys.Count && hotkeys[i].Finger.IsDown)
                Follow(hotkeys[i]);
        }

        // The index stays after a taken stroke, as the loop counts on that one leaving the list.
        for (var i = 0; i < input.Strokes.Count && Focused is null;)
        {
            if (input.Strokes[i] is { Key: { } key, IsRepeated: false } && Press(key))
                input.Take(key);
            else
                i++;
        }

        for (var i = hotkeys.Count - 1; i >= 0 && Focused is null; i--)
        {
            if (i < hotkeys.Count && hotkeys[i] is { Lasts: true, Finger.IsDown: false } hotkey && hotkey.IsHeld(input) && Reaches(hotkey.Object.Rect!))
                Press(hotkey);
        }
    }

    /// <summary>Of all that the key could press, the uppermost takes it.</summary>
    private bool Press(Key key)
    {
        Hotkey? top = null;
        (int, int) highest = default;
        foreach (var hotkey in hotkeys)
        {
            // Heights compare by their first number, then the second: (2, 0) beats (1, 5). On a
            // tie the hotkey added later wins.
            if (hotkey.Finger.IsDown || !hotkey.Keys.Contains(key) || !Reaches(hotkey.Object.Rect!, out var height) ||
                (top is not null && height.CompareTo(highest) < 0))
                continue;
            (top, highest) = (hotkey, height);
        }

        var press = new LastPress(key, default, top?.Object, Now);
        // Asked even when nothing was found, so a second stroke is swallowed although its button
        // has just gone.
        if (IsEcho(press))
            return true;
        if (top is null)
            return false;
        // Set before the press, so that a handler calling Renew changes this entry.
        last = key == Key.Enter ? press with { Rest = Math.Max(EchoTime, top.Rest) } : press;
        Press(top);
        return true;
    }

    private void Press(Hotkey hotkey)
    {
        var (finger, rect) = (hotkey.Finger, hotkey.Object.Rect!);
        finger.CanvasPosition = rect.PointToCanvas(rect.Area.Center);
        finger.Position = root.Display.ToPixel(finger.CanvasPosition);
        finger.Hit = root.HitAt(finger.CanvasPosition);
        Enter(finger, finger.Hit);
        Press(finger);
    }

    /// <summary>Lets go with the key.</summary>
    private void Follow(Hotkey hotkey)
    {
        var finger = hotkey.Finger;
        if (!input.WasCancelled && hotkey.IsHeld(input))
            return;
        // Hit anew, because a release clicks only if the click target still lies on top.
        finger.Hit = root.HitAt(finger.CanvasPosition);
        if (input.WasCancelled)
            Cancel(finger);
        else
            Release(finger);
        Enter(finger, null);
    }

    private static Vector2 MiddleOf(Rect rect) => rect.PointToCanvas(rect.Area.Center);

    /// <summary>Whether a finger in the middle of something would hit it, and how high that lies.</summary>
    private bool Reaches(Rect rect, out (int, int) height)
    {
        // A hit on a child, such as a label, counts for the rectangle's object too.
        for (var obj = root.HitAt(MiddleOf(rect), out height); obj is not null; obj = obj.Parent)
        {
            if (obj == rect.Object)
                return true;
        }

        return false;
    }
}
