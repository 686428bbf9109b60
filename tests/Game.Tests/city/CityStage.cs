/*
 * Starts a world, connects a headless game to it and brings that game into the city, whose main
 * screen tests can then reach; disposal closes the game before the world it talks to.
 */
using World;

namespace Game.Tests;

/// <summary>A player in the city, over a real connection to the world.</summary>
internal sealed class CityStage : IDisposable
{
    private readonly WorldHost world = TestWorld.Begin();

    public CityStage(params string[] windows)
    {
        Game = new HeadlessGame(world);
        Game.AddTestWindows(["LoginUI", "ReconnectUI", .. windows]);
        Game.EnterCity();
    }

    public HeadlessGame Game { get; }

    public UGUI_MainUI Main => UIManager.Instance.getUI<UGUI_MainUI>("MainUI") ?? throw new InvalidOperationException("The city's screen is closed.");

    public void Dispose()
    {
        Game.Dispose();
        world.Dispose();
    }
}
