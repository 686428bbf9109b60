/*
 * Checks that Hands.KeyOf turns keypad Enter into Enter and keypad 5 into Key.Other, but gives
 * null for F11.
 */
using Engine;
using Raylib_cs;

namespace Desktop.Tests;

public sealed class HandsTests
{
    [Theory]
    [InlineData(KeyboardKey.KpEnter, Key.Enter)]
    [InlineData(KeyboardKey.Kp5, Key.Other)]
    [InlineData(KeyboardKey.F11, null)] // fills the screen
    public void EveryKeyThatIsNotTheWindowsReachesTheGame(KeyboardKey from, Key? to) => Assert.Equal(to, Hands.KeyOf(from));
}
