/*
 * Runs the first code block of the patches' readme as a script, then opens the sign window and
 * waits for the text that the example promises.
 */
namespace Game.Tests;

/// <summary>What the readme of patches begins with.</summary>
public sealed class PatchExampleTests : WindowTests
{
    [Fact]
    public void TheExampleWorksAsItStands()
    {
        var readme = File.ReadAllText(Path.Combine(AppContext.BaseDirectory, "../../../../../src/Game/app/patch/README.md"));
        using LuaEnv lua = new();
        // The block starts with its language tag, which is cut off. It has to define
        // Patch.install, as the appended call runs it.
        lua.Run(readme.Split("```")[1]["lua".Length..] + "Patch.install()", "example");
        UIManager.Instance.OpenUIAsync("SignUI");
        game.UntilText("Come back tomorrow!");
    }
}
