/*
 * Checks the window for changing a name on a session stage, where the test hands the server's
 * replies to the client through Receive. The constructor signs in, sets a bare player and opens
 * the window, which the tests then find open. Names are either refused by the window with a text
 * or sent on as a request; replies are followed up to the logout.
 */
using ClientCore;

namespace Game.Tests;

/// <summary>Names, where the test is the game server.</summary>
public sealed class NamingTests : IDisposable
{
    private readonly SessionStage game = new();

    public NamingTests()
    {
        game.SignIn();
        Global.player = new Player();
        game.Open<UGUI_ChangeNameUI>("ChangeNameUI");
    }

    private static UGUI_ChangeNameUI Window => UIManager.Instance.getUI<UGUI_ChangeNameUI>("ChangeNameUI")!;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The lengths fit a count of two for a Chinese character and one for a Latin letter: nine make
    /// 18 and are refused, eight make 16 and pass, "一a" makes 3 and passes, while "ab" makes 2 and
    /// is refused.
    /// </summary>
    [Theory]
    [InlineData("", "Please input your name.")]
    [InlineData("ab", "Name must be 3-16 characters.")]
    [InlineData("一二三四五六七八九", "Name must be 3-16 characters.")]
    [InlineData("a\u3000b", "The name does not meet the requirement! Failed to change!")]
    [InlineData("a|b", "The name does not meet the requirement! Failed to change!")]
    [InlineData("一a", null)]
    [InlineData("一二三四五六七八", null)]
    public void ANameIsRefusedWithAReason(string name, string? refusal)
    {
        Window.mNameInput.Text = name;
        Window.onClickRename();
        game.Runtime.Advance(0.2);
        if (refusal is not null)
            Assert.Contains(refusal, game.Texts);
        else
            game.UntilAsked<C2S_Rename>(request => request.Name == name);
        // Refused or sent, the name must stay in the input and the input must keep the focus.
        Assert.Equal((name, true), (Window.mNameInput.Text, Window.mNameInput.IsFocused));
    }

    [Fact]
    public void ANewNameLeadsBackToTheSignInScreen()
    {
        // No request precedes this: the window has to react to the reply alone.
        game.Receive(new S2C_Rename { Result = SysError.E_InvalidName });
        game.UntilText("The name does not meet the requirement or has been taken! Failed to change!");
        game.Receive(new S2C_Rename { Result = SysError.E_Ok });
        game.UntilText("Changed successfully, please log in again.");
        game.Click("okBtn");
        game.Until(() => game.Host.Calls.Any(static call => call.StartsWith("authLogout", StringComparison.Ordinal)));
    }
}
