/*
 * Checks how a result from the server becomes words for the player. Tell returns whether the
 * result is a refusal and shows its text, but a lack of diamonds or gold leads on to a way of
 * getting them.
 */
using ClientCore;
using static ClientCore.SysError;

namespace Game.Tests;

public sealed class RefusalsTests : IDisposable
{
    private static readonly Refusals<SysError> refusals = new("System error") { [E_NoEnoughLevel] = "Level is too low", [E_Cannot] = "" };

    private readonly SessionStage game = new();

    public void Dispose() => game.Dispose();

    /// <summary>
    /// E_Unknown has no entry and falls back to the words given to the constructor. E_Cannot has an
    /// empty one, so it is refused without a word.
    /// </summary>
    [Theory]
    [InlineData(E_Ok, false)]
    [InlineData(E_NoEnoughLevel, true, "Level is too low")]
    [InlineData(E_Unknown, true, "System error")]
    [InlineData(E_Cannot, true)]
    public void APlayerReadsWhatStandsBesideTheResult(SysError result, bool isRefused, params string[] words)
    {
        game.Join();
        Assert.Equal(isRefused, refusals.Tell(result));
        Assert.Equal(words, game.Texts);
    }

    [Fact]
    public void WhoLacksDiamondsIsLedToThemInEveryFamilyOfResults()
    {
        game.Join();
        Assert.True(Refusals.Guild.Tell(GuildSystem.Result.R_GemsLack));
        game.Runtime.Advance();
        Assert.Contains(game.Texts, static text => text.StartsWith("You don't have enough Diamonds", StringComparison.Ordinal));
    }

    [Fact]
    public void WhoLacksGoldIsOfferedSome()
    {
        game.SignIn();
        Assert.True(refusals.Tell(E_NoEnoughGold));
        // Here the offer begins with a request to the shop, and the test passes once that is sent.
        game.UntilAsked<C2S_GetResShopInfo>();
    }
}
