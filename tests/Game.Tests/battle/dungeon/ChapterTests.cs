/*
 * Plays the stages of the first chapter in order with a headless client, and separately loses the
 * defence stage on purpose. World and client are used side by side: the world is told the start
 * state before Ann enters, and her stored state is changed directly where a test needs progress.
 * Fight starts a stage and advances it second by second while closing windows, and Win adds the
 * check for victory and the way back to the city, from where the next stage can start.
 */
using ClientCore;
using ClientCore.Tests;
using World;
using Xunit.Abstractions;

namespace Game.Tests;

/// <summary>A new player's way through the first chapter, with nobody at the keys. What it tells helps to balance stages.</summary>
public sealed class ChapterTests : IDisposable
{
    private const int FirstStage = 1001001;
    private const int StageWithShards = 1001004;
    private const int Defence = 1001009;
    private const int Stages = 12;
    private const int LongestBattle = 300;
    private const int Luck = 1;

    /// <summary>
    /// Before each of these stages all heroes rise by one quality, so twice in the whole run.
    /// </summary>
    private static readonly int[] closeFights = [1001008, 1001012];

    /// <summary>Its clock stands: what a world does every minute draws on its luck, and a slow machine would find other drops.</summary>
    private readonly WorldHost world = TestWorld.Begin(time: new ManualTime());
    private readonly ITestOutputHelper output;

    public ChapterTests(ITestOutputHelper output)
    {
        this.output = output;
        // Must be set before Ann enters, as it decides what she starts with. The defence test
        // replaces it with "campaign" in time.
        world.Ask(static w => w.StartState = "new").Wait();
    }

    public void Dispose() => world.Dispose();

    [Fact]
    public void TheFirstHeroesWinEveryStageByThemselves()
    {
        using var game = new HeadlessGame(world);
        game.Enter("Ann");
        // The answer to a draw makes the client fetch its cards again. Without that, the wait for
        // the second card would not end.
        GameUpdate.Instance.Client!.OnCardDraw += static (_, _, _, _) => ClientData.CardsData.getCards(true);
        GameUpdate.Instance.Client.cardDraw(CardDraw.Option.O_Gold);
        game.Until(static () => ClientData.CardsData.getCardNumber == 2);

        // Chance decides too, and now and then it loses a late stage. Another number, another evening.
        for (var i = 0; i < Luck; i++)
            game.Runtime.Random.Next();
        // Runs from 1001001 to 1001012. The order matters, since levels, cards and stars carry
        // over: two heroes fight the first four stages, three the rest.
        foreach (var stage in Enumerable.Range(FirstStage, Stages))
        {
            // Whoever has never steered switches it on anew.
            Global.isAutoFight = true;
            if (closeFights.Contains(stage))
                EvolveAll();
            Win(game, stage);
            if (stage == StageWithShards)
                CallAThirdHero(game);
        }
    }

    [Fact]
    public void ABaseThatNobodyDefendsFalls()
    {
        // Comes before Enter, so that Ann already owns three cards when she arrives.
        LiveInMidChapter();
        using var game = new HeadlessGame(world);
        game.Enter("Ann");
        game.Until(static () => ClientData.CardsData.getCardNumber == 3);
        // Needs Ann in the world, so it follows Enter. It gives her all three stars, 7 in bits,
        // for the stage just before the defence.
        ReachTheDefence();
        // Taking the AI off every hero leaves them idle, so the enemies reach the base unhindered.
        Assert.Equal("Your base has fallen.", Fight(game, Defence, static hero => hero.Get<AIOnCharacter>()?.Destroy()).Defeat);
    }

    private static void CallAThirdHero(HeadlessGame game)
    {
        GameUpdate.Instance.Client!.OnCardCombine += static (_, _, _, _) => ClientData.CardsData.getCards(true);
        GameUpdate.Instance.Client.cardCombine(1001008);
        game.Until(static () => ClientData.CardsData.getCardNumber == 3);
    }

    /// <summary>The guide has shown it with one hero by then.</summary>
    private void EvolveAll() => world.Ask(static w =>
    {
        // Changes the world's own state, so RefreshAll has to follow. Wait holds the test until it
        // is done, and the next stage starts with the new quality.
        var ann = w.ResidentOf("Ann");
        ann.State.Cards.ForEach(static hero => hero.Quality++);
        ann.RefreshAll();
        return true;
    }).Wait();

    private void LiveInMidChapter() => world.Ask(static w => w.StartState = "campaign").Wait();

    private void ReachTheDefence() => world.Ask(static w => w.ResidentOf("Ann").State.Stars[Defence - 1] = 7).Wait();

    private void Win(HeadlessGame game, int stage)
    {
        Fight(game, stage);
        // "Continue" only tells that the result page is open. Victory is checked after it, so a
        // lost battle fails with its stage number.
        game.Until(() => game.Texts.Contains("Continue"));
        Assert.True(game.Texts.Contains("Victory!"), $"{stage} was lost");
        game.Click("winContinueBtn");
        // Both must hold before the next stage is requested: the map is the city, and the player
        // has arrived in it.
        game.Until(static () => SceneManager.Instance.mMapType == MapType.MT_City && Global.isInCityMap);
    }

    /// <summary>Lets a battle go to its end.</summary>
    private DungeonManager Fight(HeadlessGame game, int stage, Action<ActorBase>? prepare = null)
    {
        new StageErrand { Stage = stage }.Start(GameUpdate.Instance.Client!, [.. ClientData.CardsData.Cards.Take(3).Select(static c => c.Index)]);
        game.Until(static () => DungeonManager.Instance.dungeonState == DungeonState.DS_Start);
        var battle = DungeonManager.Instance;
        // The roles exist only once the battle has started, and prepare reaches them before the
        // first second passes.
        foreach (var hero in battle.mTeamRoles.Values)
            prepare?.Invoke(hero);
        var seconds = 0;
        // Ends with the battle or after 300 seconds. Each second at most one window is closed, so
        // several at once take several rounds of the loop.
        for (; battle.dungeonState == DungeonState.DS_Start && seconds < LongestBattle; seconds++)
        {
            game.Runtime.Advance(1);
            if (UIManager.Instance.getUI("TeamUpgradeUI") is not null)
                game.Click(0, 0);
            else if (game.Texts.Contains("Got it"))
                game.Click("okBtn");
            else if (UIManager.Instance.getUI("StoryDialogUI") is not null)
                game.Click(0, 0);
        }

        var lives = battle.mTeamRoles.Values.Select(static hero => $"{hero.Info.Life * 100 / hero.Info.MaxLife}%");
        output.WriteLine($"{stage}: {seconds} s, life left {string.Join(' ', lives)}, levels {string.Join(' ', ClientData.CardsData.Cards.Select(static c => c.Level))} of {Global.player!.Level}");
        // Returned even if time ran out, so callers judge the outcome themselves, by Defeat or by
        // the texts on screen.
        return battle;
    }
}
