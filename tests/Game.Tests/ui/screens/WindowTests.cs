using ClientCore;
using World;

namespace Game.Tests;

/// <summary>Tries windows against a world of their own, as its player Ann.</summary>
public abstract class WindowTests : IDisposable
{
    private readonly WorldHost world = TestWorld.Begin();

    /// <param name="windows">Those that only have to be there, beside the city's.</param>
    protected WindowTests(params string[] windows)
    {
        game = new HeadlessGame(world);
        game.AddTestWindows(["LoginUI", "MainUI", .. windows]);
        game.Enter("Ann");
        Global.GuideStep = -1;
    }

    private protected HeadlessGame game { get; }

    public void Dispose()
    {
        game.Dispose();
        world.Dispose();
        GC.SuppressFinalize(this);
    }

    /// <summary>Brings something about in the world and lets the game hear of it.</summary>
    protected void Tell(params string[] commands)
    {
        game.Tell(commands);
        game.Runtime.Advance(0.2);
    }

    /// <summary>What the world knows of Ann, or what it does for her.</summary>
    protected T Ask<T>(Func<Resident, T> question) => world.Ask(w => question(w.ResidentOf("Ann"))).Result;

    /// <summary>Has Ben live in the world, too, as somebody who has come some way.</summary>
    protected static Resident Settle(World.World world)
    {
        var ben = world.ResidentOf("Ben");
        world.Begin(ben, "Ben", "campaign");
        return ben;
    }

    /// <summary>Ann's card of a hero, as the world has it.</summary>
    protected Card CardOf(int hero) => Ask(me => me.State.Cards.Find(card => card.ID == hero)!);
}
