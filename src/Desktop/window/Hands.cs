using System.Numerics;
using Engine;
using Raylib_cs;

namespace Desktop;

/// <summary>Hands what the player does at the window to the game's input.</summary>
/// <param name="find">Whose input it is for at the moment.</param>
internal sealed class Hands(GameWindow window, Func<Input> find)
{
    private static readonly Dictionary<KeyboardKey, Key> keys = MatchKeys().ToDictionary();

    private readonly MissedPresses missed = new();
    private Vector2 mouse = new(float.NaN);
    private Input? last;

    /// <summary>Where the mouse was when the screen last told of a press.</summary>
    private Vector2 pressed;

    /// <summary>Looks what happened since the last time. The library forgets presses that were shorter than that.</summary>
    public void LookAgain()
    {
        window.Look();
        Read();
    }

    /// <summary>Forgets what was pressed until now: it was meant for a picture that is gone. What is held stays held.</summary>
    public void ForgetPresses()
    {
        LookAgain();
        missed.Forget();
        find().ForgetPresses();
    }

    /// <summary>Takes in what the library saw when it showed the last picture.</summary>
    public void Read()
    {
        var input = find();
        input.HasFocus = window.HasFocus;

        // Whoever comes after a movie doesn't know yet where the mouse rests.
        var position = window.ToArea(Raylib.GetMousePosition());
        if (position != mouse || input != last)
            input.MoveMouse(mouse = position);
        last = input;
        ReadShortPresses(input);
        Read(input, MouseButton.Left, Raylib_cs.MouseButton.Left);
        Read(input, MouseButton.Right, Raylib_cs.MouseButton.Right);
        Read(input, MouseButton.Middle, Raylib_cs.MouseButton.Middle);
        var wheel = Raylib.GetMouseWheelMoveV();
        if (wheel != Vector2.Zero)
            input.Turn(wheel);

        var shift = Raylib.IsKeyDown(KeyboardKey.LeftShift) || Raylib.IsKeyDown(KeyboardKey.RightShift);
        var command = OperatingSystem.IsMacOS()
            ? Raylib.IsKeyDown(KeyboardKey.LeftSuper) || Raylib.IsKeyDown(KeyboardKey.RightSuper)
            : Raylib.IsKeyDown(KeyboardKey.LeftControl) || Raylib.IsKeyDown(KeyboardKey.RightControl);

        // What goes with Alt is meant for the window.
        var alt = Raylib.IsKeyDown(KeyboardKey.LeftAlt) || Raylib.IsKeyDown(KeyboardKey.RightAlt);
        while (Raylib.GetKeyPressed() is var pressed and not 0)
        {
            var from = (KeyboardKey)pressed;
            alt |= from is KeyboardKey.LeftAlt or KeyboardKey.RightAlt;
            if (from == KeyboardKey.F11 || (alt && from is KeyboardKey.Enter or KeyboardKey.KpEnter))
                window.SwitchFilling();
            if (alt || KeyOf(from) is not { } key)
                continue;
            input.Press(key, shift, command);
            if (key == Key.Other || !Raylib.IsKeyDown(from))
                input.Release(key);
        }

        foreach (var (from, to) in keys)
        {
            // Who ended a movie by it may hold it a moment longer.
            if (Raylib.IsKeyPressedRepeat(from) && !alt && input.IsHeld(to))
                input.Press(to, shift, command);
            if (Raylib.IsKeyReleased(from))
                input.Release(to);
        }

        while (Raylib.GetCharPressed() is var character and not 0)
            input.Type(char.ConvertFromUtf32(character));
    }

    /// <summary>What a key is to the game; nothing if it is meant for the window.</summary>
    internal static Key? KeyOf(KeyboardKey from) => from == KeyboardKey.F11 ? null : keys.GetValueOrDefault(from, Key.Other);

    private static IEnumerable<(KeyboardKey From, Key To)> MatchKeys()
    {
        foreach (var key in Enum.GetValues<Key>().Where(static k => k != Key.Other))
        {
            var name = key is >= Key.Digit0 and <= Key.Digit9 ? ((KeyboardKey)('0' + (key - Key.Digit0))).ToString() : key.ToString();
            yield return (Enum.Parse<KeyboardKey>(name), key);
        }

        yield return (KeyboardKey.KpEnter, Key.Enter);
    }

    private void ReadShortPresses(Input input)
    {
        var heard = window.CountPresses();
        if (heard > 0)
            pressed = mouse;
        if (!missed.Look(heard, Raylib.IsCursorOnScreen(), Raylib.IsMouseButtonPressed(Raylib_cs.MouseButton.Left), Raylib.GetTime()))
            return;
        input.Press(MouseButton.Left, pressed);
        input.Release(MouseButton.Left, pressed);
    }

    private void Read(Input input, MouseButton button, Raylib_cs.MouseButton source)
    {
        if (Raylib.IsMouseButtonPressed(source))
            input.Press(button, mouse);
        if (Raylib.IsMouseButtonReleased(source))
            input.Release(button, mouse);
    }
}
