using World;

namespace Game.Tests;

/// <summary>A player in the city, over a real connection to the world.</summary>
internal sealed class CityStage : IDisposable
{
    private readonly WorldHost world = new(WorldContent.FromFolder(ContentFiles.Folder));

    public CityStage(params string[] windows)
    {
        Game = new HeadlessGame(world);
        Game.AddTestWindows(["LoginUI", "ReconnectUI", .. windows]);
        Enter("Ann");
    }

    public HeadlessGame Game { get; }

    public UGUI_MainUI Main => UIManager.Instance.getUI<UGUI_MainUI>("MainUI") ?? throw new InvalidOperationException("The city's screen is closed.");

    public void Enter(string account)
    {
        Game.Enter(account);
        SceneManager.Instance.StartLoadMap(SceneManager.City, MapType.MT_City);
        Game.UntilOpen("MainUI");
    }

    /// <summary>Brings something about in the world.</summary>
    public void Tell(string command)
    {
        var done = world.Ask(w => w.Commands.Run(command));
        Game.Until(() => done.IsCompleted);
        Assert.Equal("ok", done.Result);
    }

    public void Dispose()
    {
        Game.Dispose();
        world.Dispose();
    }
}
