/*
 * Checks how queued presses, moves, keys and text become the state of single frames. The tests
 * queue events on the shared Input and then call Runtime.Advance, which makes them readable for
 * one frame. Whatever is pressed stays held across frames until it is released or the focus is
 * lost, while the marks for pressed and released last for one frame.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class InputTests : IDisposable
{
    private readonly Runtime runtime = new(new RuntimeOptions { FailFast = true });
    private readonly Input input;

    public InputTests() => input = runtime.Single<Input>();

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void EveryPressAndReleaseHasAFrameOfItsOwn()
    {
        // Both taps are queued before the first frame. The move is folded into the release, and
        // the second press waits until the first touch has ended, so the six events fill four
        // frames.
        for (var i = 0; i < 2; i++)
        {
            input.Press(3, new Vector2(10, i));
            input.Move(3, new Vector2(20, i));
            input.Release(3, new Vector2(30, i));
        }

        var seen = new List<string>();
        for (var frame = 0; frame < 6; frame++)
        {
            runtime.Advance();
            seen.Add(string.Join(" ", input.Touches.Select(static t => $"{t.Phase} {t.Position.X}")));
        }

        Assert.Equal(["Began 10", "Ended 30", "Began 10", "Ended 30", "", ""], seen);
    }

    [Fact]
    public void TheMouseIsATouchAndStaysReadable()
    {
        input.MoveMouse(new Vector2(5, 5));
        runtime.Advance();
        // Moving without a button updates the pointer but makes no touch.
        Assert.Empty(input.Touches);
        Assert.Equal(new Vector2(5, 5), input.PointerPosition);

        input.Press(MouseButton.Left, new Vector2(6, 5));
        input.Press(MouseButton.Right, new Vector2(6, 5));
        runtime.Advance();
        // The right button adds no touch of its own; the one from the left button is the only one.
        Assert.Equal([new Touch(Touch.Mouse, TouchPhase.Began, new Vector2(6, 5), default)], input.Touches);
        Assert.True(input.WasPressed(MouseButton.Left) && input.IsHeld(MouseButton.Right));
        input.MoveMouse(new Vector2(9, 5));
        runtime.Advance();
        // The last value is the way since the frame before: 9 - 6 = 3.
        Assert.Equal([new Touch(Touch.Mouse, TouchPhase.Moved, new Vector2(9, 5), new Vector2(3, 0))], input.Touches);
        Assert.False(input.WasPressed(MouseButton.Left));
        runtime.Advance();
        Assert.Equal(TouchPhase.Resting, input.Touches[0].Phase);
        input.Release(MouseButton.Left, new Vector2(9, 5));
        runtime.Advance();
        Assert.True(input.WasReleased(MouseButton.Left));
        Assert.Equal(TouchPhase.Ended, input.Touches[0].Phase);
    }

    [Fact]
    public void LostFocusHoldsNothingAndReleasesNothing()
    {
        input.Press(MouseButton.Left, default);
        input.Press(Key.W);
        runtime.Advance();
        input.HasFocus = false;
        // This release comes after the focus was lost, so it must not count as one; the touch ends
        // as cancelled instead, and a button under it would not be clicked.
        input.Release(MouseButton.Left, default);
        runtime.Advance();
        Assert.Equal(TouchPhase.Cancelled, input.Touches.Single().Phase);
        Assert.False(input.WasReleased(MouseButton.Left) || input.IsHeld(MouseButton.Left) || input.IsHeld(Key.W));
        runtime.Advance();
        Assert.Empty(input.Touches);
        Assert.False(input.WasReleased(MouseButton.Left));
    }

    [Fact]
    public void WhatIsHeldStaysHeldWhenPressesAreForgotten()
    {
        input.Press(MouseButton.Left, default);
        runtime.Advance();
        input.Release(MouseButton.Left, default);
        input.Press(MouseButton.Right, default);
        input.Press(Key.W);
        // Drops the waiting presses but keeps the release queued before them. W still counts as
        // held, just not as newly pressed.
        input.ForgetPresses();
        // The press belonging to this release was forgotten, so the release is not reported
        // either.
        input.Release(MouseButton.Right, default);
        runtime.Advance();
        Assert.Equal((true, false), (input.WasReleased(MouseButton.Left), input.WasReleased(MouseButton.Right)));
        Assert.Equal((true, false), (input.IsHeld(Key.W), input.WasPressed(Key.W)));
    }

    [Fact]
    public void KeysAndTextKeepTheirOrderForOneFrame()
    {
        input.Type("a");
        input.Press(Key.Backspace);
        input.Type("b");
        input.Press(Key.Escape);
        runtime.Advance();
        // Text and keys share one list, since typing "a", erasing it and typing "b" gives another
        // result in another order.
        Assert.Equal(["a", "Backspace", "b", "Escape"], input.Strokes.Select(static s => s.Text ?? s.Key.ToString()));
        Assert.True(input.WasBackPressed);
        runtime.Advance();
        Assert.Empty(input.Strokes);
        // The strokes are gone after one frame, but the key was not released and so is still held.
        Assert.True(input.IsHeld(Key.Escape));
    }
}
