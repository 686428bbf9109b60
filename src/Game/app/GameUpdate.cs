using ClientCore;
using Engine;

namespace Game;

/// <summary>The root of the running game: it owns the connection to the game server and drives all that runs by itself.</summary>
public sealed partial class GameUpdate : Component
{
    /// <summary>The one root. There is none before start-up.</summary>
    public static GameUpdate Instance => Find() ?? throw new InvalidOperationException("The game has no root yet.");

    /// <summary>The game server's client; none while no session runs.</summary>
    public Client? Client { get; private set; }

    /// <summary>The way to the program around the game; start-up sets it.</summary>
    public NtModule? NtModule { get; set; }

    /// <summary>A reconnect is under way.</summary>
    public bool Reconnecting { get; private set; }

    /// <summary>The root if start-up has made it.</summary>
    internal static GameUpdate? Find() => Runtime.Current.Single<Root>().Component;

    protected override void OnCreate() => Runtime.Single<Root>().Component = this;

    protected override void OnFrame() => Client?.update();

    private sealed class Root
    {
        public GameUpdate? Component;
    }
}
