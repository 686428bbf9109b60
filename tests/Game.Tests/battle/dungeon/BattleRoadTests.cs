/*
 * Runs a headless client against a world of its own, from the request for a stage to the stored
 * rewards. The constructor logs Ann in and collects each finished battle in results. Begin starts
 * the stage and hands the first hero to the AI, Fight moves the clock, and Ask reads what the
 * world itself has stored.
 */
using System.Numerics;
using ClientCore;
using World;

namespace Game.Tests;

/// <summary>From the request for a battle to what it brought, against the world.</summary>
public sealed class BattleRoadTests : IDisposable
{
    private const int Stage = 1001001;

    private readonly WorldHost world = TestWorld.Begin();
    private readonly HeadlessGame game;
    private readonly List<(bool Won, Dungeon.Settlement Brought)> results = [];

    public BattleRoadTests()
    {
        game = new HeadlessGame(world);
        game.AddTestWindows("LoginUI", "FightFontUI", "BossWarningUI", "MainUI", "DungeonSceneUI");
        game.Enter("Ann");
        // Subscribed before any battle begins, so no result is missed.
        GameUpdate.Instance.Client!.OnFinishDungeon += (_, won, _, brought) => results.Add((won, brought!));
    }

    public void Dispose()
    {
        // The client goes first, while the world it is connected to still exists.
        game.Dispose();
        world.Dispose();
    }

    [Fact]
    public void ABattleIsWonByItselfAndItsRewardsStay()
    {
        var gold = Global.player!.Gold;
        Begin();
        Fight();
        game.Until(() => results.Count > 0);
        // Single also fails if the same battle is settled twice.
        var (won, brought) = results.Single();
        Assert.Equal((true, 480, 36), (won, brought.Gold, brought.Experience));
        DungeonManager.Instance.onLeaveDungeon();
        game.Until(static () => Global.isInCityMap);
        // The purse grows by the 480 that the settlement names and by another 1000 that it doesn't
        // include.
        Assert.Equal(gold + 480 + 1000, Global.player.Gold);
        Assert.Equal(3, Stars());
    }

    [Theory]
    [InlineData(1)]
    [InlineData(12)]
    public void ALostConnectionCostsNoVictory(int second)
    {
        // The connection breaks after 1 or 12 seconds of fighting. The fight then goes on while
        // the client reconnects, and the victory must still be counted exactly once.
        Begin();
        Fight(second);
        Assert.Equal("ok", Ask(static w => w.Commands.Run("drop")));
        game.UntilOpen("ReconnectUI");
        Fight();
        game.Until(() => results.Count > 0);
        Assert.True(Assert.Single(results).Won);
        Assert.Equal(3, Stars());
    }

    private void Begin()
    {
        var team = Ask(static w => w.ResidentOf("Ann").State.Cards.ConvertAll(static card => card.Index));
        new StageErrand { Stage = Stage }.Start(GameUpdate.Instance.Client!, team);
        game.Until(static () => DungeonManager.Instance.dungeonState == DungeonState.DS_Start);
        var hero = DungeonManager.Instance.mTeamRoles.GetAt(0).Value;
        // Without this script the first hero would wait for a player's keys.
        AIFactory.Instance.AddAIScript(hero.Object, AISwitch.GetChangeAIName(hero.mType), hero);
    }

    /// <summary>Lets the hero fight on, for some seconds or to the end.</summary>
    private void Fight(int seconds = 90)
    {
        // Stops as soon as the state leaves DS_Start, which can be before the world has answered.
        // Callers therefore wait for results afterwards.
        for (; seconds > 0 && DungeonManager.Instance.dungeonState == DungeonState.DS_Start; seconds--)
            game.Runtime.Advance(1);
    }

    /// <summary>
    /// Each star is one bit of the stored number: 7 is binary 111, so three stars. A stage without
    /// an entry gives 0.
    /// </summary>
    private int Stars() => BitOperations.PopCount(Ask(static w => w.ResidentOf("Ann").State.Stars.GetValueOrDefault(Stage)));

    private T Ask<T>(Func<World.World, T> question) => world.Ask(question).Result;
}
