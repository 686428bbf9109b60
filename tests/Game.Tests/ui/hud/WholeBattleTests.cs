/*
 * Plays a whole stage against a test world and follows it to the result and on to the city. Begin
 * enters the game and starts the stage, and End strikes down one side until a given text appears.
 * The tests then click on from the result.
 */
using World;

namespace Game.Tests;

/// <summary>A battle as a player sees it, from the answer of the world to what was won and back to the city.</summary>
public sealed class WholeBattleTests : IDisposable
{
    private const int FirstStage = 1001001;

    /// <summary>
    /// The game is built on the world, so the world comes first here and is disposed last.
    /// </summary>
    private readonly WorldHost world = TestWorld.Begin();
    private readonly HeadlessGame game;

    public WholeBattleTests() => game = new HeadlessGame(world);

    public void Dispose()
    {
        game.Dispose();
        world.Dispose();
    }

    [Theory]
    [InlineData(true, "Victory!", "winContinueBtn")]
    [InlineData(false, "Defeat", "loseContinueBtn")]
    public void ABattleLeadsToItsResultAndBackToTheCity(bool isWon, string banner, string wayOn)
    {
        Begin();
        // Read before the result, as a victory must raise the gold and a defeat must not.
        var gold = Global.player!.Gold;
        game.UntilText("The Broken Gate");
        End(isWon, banner);
        game.Until(() => game.Texts.Contains("Continue"));
        game.Click(wayOn);
        game.Until(static () => SceneManager.Instance.mMapType == MapType.MT_City && Global.isInCityMap);
        Assert.Equal(isWon, Global.player.Gold > gold);
    }

    [Fact]
    public void ASlowAnswerIsWaitedForAndShownOnce()
    {
        Begin();
        game.HasPromptAnswers = false;
        // The delay is ordered before the battle ends, so that End meets the waiting text first;
        // it must be gone when the result shows.
        game.Order("delay 60");
        End(isWon: true, "Waiting for the result...");
        game.Order("later 60");
        game.UntilText("Victory!");
        Assert.DoesNotContain("Waiting for the result...", game.Texts);
    }

    [Theory]
    [InlineData("skills", "HeroDetailInfoUI")]
    [InlineData("gear", "HeroEquipBagUI")]
    [InlineData("levels", "HeroDetailInfoUI")]
    [InlineData("altar", "CardDrawUI")]
    public void ADefeatLeadsToWhereHeroesGrow(string way, string window)
    {
        Begin();

        // Ways that are shut aren't offered.
        game.Order("level 30");
        End(isWon: false, "Defeat");
        game.Click(way);
        game.UntilOpen(window);
        Assert.Null(UIManager.Instance.getUI("MainUI"));
    }

    private void Begin()
    {
        game.Enter("Ann");
        game.Until(static () => ClientData.CardsData.getCardNumber > 0);
        // All the cards are sent into the fight, which is why the line before waits until there
        // are some.
        new StageErrand { Stage = FirstStage }.Start(GameUpdate.Instance.Client!, [.. ClientData.CardsData.Cards.Select(static c => c.Index)]);
        game.Until(static () => DungeonManager.Instance.dungeonState == DungeonState.DS_Start);
    }

    /// <summary>Lets one side fall until the screen says something.</summary>
    private void End(bool isWon, string text) => game.Until(() =>
    {
        var run = DungeonManager.Instance;
        // Until calls this again and again, so units that appear later fall too. ToArray makes a
        // copy, since removing a unit during the walk could break it.
        foreach (var unit in (isWon ? run.mMonstersDict : run.mTeamRoles).Values.ToArray())
            DungeonStage.Kill(unit);
        return game.Texts.Contains(text);
    });
}
