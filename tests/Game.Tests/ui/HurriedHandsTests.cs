/*
 * Lets HurriedHands press up to 2000 times in a headless game, a tenth of a second apart, after
 * the player was given the full state, logged out and entered the city. It passes if nothing
 * throws, something can still be pressed and the log gains no error lines except those about
 * packages that are not made.
 */
using Bench;
using World;

namespace Game.Tests;

/// <summary>Somebody who presses everything, in a strong player's city.</summary>
public sealed class HurriedHandsTests
{
    private const int Presses = 2000;

    /// <summary>Music and some pictures are only made by the build.</summary>
    private const string NotMade = "There is no package";

    [Fact]
    public void WhoeverPressesEverythingCanGoOn()
    {
        using var world = TestWorld.Begin();
        using var game = new HeadlessGame(world);
        game.Enter("Ann");
        game.Order("state full");
        GameUpdate.Instance.DealLogout();
        game.Runtime.Advance(1);
        game.EnterCity();

        // Taken only now, so that errors from entering do not count.
        var mark = LogBook.Mark();
        HurriedHands hands = new(game.Runtime, 1);
        // Lives outside the lambda so that the message can tell at which press it ended.
        var press = 0;
        var failure = Record.Exception(() =>
        {
            for (; press < Presses && !hands.AreStuck; press++)
            {
                hands.Press();
                game.Runtime.Advance(0.1);
            }
        });
        var errors = LogBook.OwnSince(mark).Where(static line => line.StartsWith("error", StringComparison.Ordinal) && !line.Contains(NotMade, StringComparison.Ordinal));
        Assert.True(failure is null && !hands.AreStuck && !errors.Any(),
            $"Press {press}, after {hands.Trail}: {failure?.ToString() ?? string.Join('\n', errors.Prepend(hands.AreStuck ? "nothing can be pressed any more" : ""))}");
    }
}
