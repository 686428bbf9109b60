/*
 * Puts a changed copy of the windows into the Raw/ui folder of the game's documents and checks
 * that the login window is built from it. The copy arrives either before the update window opens
 * or while it is open, and must be used in both cases without a restart. A local web answers that
 * no update is needed, so the game goes on to the login by itself.
 */
namespace Game.Tests;

public sealed class NewerWindowsTests : IDisposable
{
    private readonly FakeWeb web = new();
    private HeadlessGame game = null!;

    public void Dispose()
    {
        game.Dispose();
        web.Dispose();
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void NewerWindowsAreSeenAtOnce(bool isThereBefore)
    {
        web["update"] = """{"NeedUpdate":false,"CurVersion":10000}""";
        game = new HeadlessGame(web.Address, web.Address);
        if (isThereBefore)
            Install();
        game.UntilOpen("UpdateUI");
        if (!isThereBefore)
            Install();
        game.UntilOpen("LoginUI");
        game.Runtime.Advance(1);
        Assert.Contains("Newer windows", string.Join('|', game.Texts));
    }

    private static void Install()
    {
        var raw = Utils.GetDocumentPath() + "Raw/ui";
        foreach (var file in Directory.EnumerateFiles(Path.Combine(ContentFiles.Folder, "ui"), "*", SearchOption.AllDirectories))
        {
            // The path below the ui folder is kept, so each copy has the same relative name as the
            // file it takes the place of.
            var to = Path.Combine(raw, Path.GetRelativePath(Path.Combine(ContentFiles.Folder, "ui"), file));
            Directory.CreateDirectory(Path.GetDirectoryName(to)!);
            File.Copy(file, to, true);
        }
        // Only the copy gets this extra line, so seeing its text proves that the copy was read and
        // not the built window.
        File.AppendAllText(Path.Combine(raw, "LoginUI.txt"), "\n  text newer \"Newer windows\" size=300,40\n");
    }
}
