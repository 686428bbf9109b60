/*
 * Plays attacks on a mine from the server's S2C_StartPillage to the finish request, the messages
 * to the player and the way back to the city. Begin sets up three own heroes against two others
 * and waits for the start. The tests then decide the fight by deaths, by time or by surrender, and
 * answer as the server would with S2C_FinishPillage. Its TargetIndex has to be the 2 that Begin
 * sent.
 */
using ClientCore;
using World;

namespace Game.Tests;

/// <summary>An attack on a mine from the server's set-up to the way back.</summary>
public sealed class MineFightTests : IDisposable
{
    private const int Hunted = 6001002;

    private readonly DungeonStage stage = new(isOnGameMaps: true);

    private static RobManager Fight => RobManager.Instance;

    private IEnumerable<C2S_FinishPillage> Results => stage.Requests.OfType<C2S_FinishPillage>();

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData(true, Hunted, "Victory!", "", false)]
    [InlineData(true, Hunted + 1, "Victory!", "No Heavy Splinter this time.", true)]
    [InlineData(true, null, "Sorry, no loot has been found.", "", true)]
    [InlineData(false, null, "Your heroes have fallen. Challenge failed! Please keep trying!", "", true)]
    public void TheSideThatFallsLosesAndThePlayerIsToldOnce(bool isWon, int? loot, string told, string notice, bool goesOn)
    {
        Begin();
        Assert.Equal((true, 180, 3), (Global.OpenAI, Fight.mStartTime, Fight.mSelfDict.Count));
        // The side that is to lose falls first; what follows must not turn the result.
        DungeonStage.KillAll(Fight, isOwn: !isWon);
        DungeonStage.KillAll(Fight, isOwn: isWon);
        Fight.GiveUp();
        stage.Until(() => Results.Any());
        Assert.Equal((isWon, 2, "raid"), (Results.First().Win, Results.First().TargetIndex, Results.First().BattleUUID));

        // The player hunts this item. Loot of Hunted ends the hunt and leaves needOpenPillObjPage
        // false, while Hunted + 1, or no loot, leaves it true.
        UGUI_HuntingUI.mPillageInfo = new() { ItemType = Item.Type.T_Halidom, ItemID = Hunted };
        // This answer names another target and the opposite result, so it must have no effect.
        stage.Receive(new S2C_FinishPillage { Win = !isWon, TargetIndex = 1 });
        stage.Receive(new S2C_FinishPillage { Win = isWon, TargetIndex = 2, Rewards = loot is { } item ? [new IReward(AttributeType.AT_Item, Item.Type.T_Halidom, item, 1)] : [] });
        stage.UntilText(told);
        stage.UntilText(notice);
        // The window with loot and the one without have differently named buttons.
        stage.Click(loot is null ? "okBtn" : "OK-Button");
        stage.Until(static () => Battle.Current is null && SceneManager.Instance.mMapType == MapType.MT_City);
        Assert.Equal((null, goesOn), (CommonPVPBattleData.Instance.mBattleData, RobManager.needOpenPillObjPage));
    }

    [Fact]
    public void TheMudGetsDeeperUntilTheTimeIsOver()
    {
        Begin();
        // Nobody may fall here, since the test needs the fight to last its full 180 seconds.
        Global.OpenAI = false;
        // The pace is read after 2, 62 and 122 seconds and drops by 0.1 each minute. The last 60
        // seconds below reach 182, past the limit.
        foreach (var (seconds, pace) in new[] { (2, 0.8f), (60, 0.7f), (60, 0.6f) })
        {
            stage.Runtime.Advance(seconds);
            Assert.All(Fight.mSelfDict.Values, hero => Assert.Equal(pace, hero.Get<slowdownState>()!.ShowdownPercent, 0.001));
        }

        // The mud slows the attackers only.
        Assert.All(Fight.mEnemyDict.Values, static unit => Assert.Null(unit.Get<slowdownState>()));
        Assert.Null(Fight.Outcome);
        stage.Runtime.Advance(60);
        Assert.False(Fight.Outcome);
        stage.Until(() => Results.Any());
        stage.Receive(new S2C_FinishPillage { TargetIndex = 2 });
        stage.UntilText("Time ran out. Challenge failed! Please keep trying!");
    }

    [Fact]
    public void ThePlayerSteersTheNextHeroWhenHisOwnFalls()
    {
        Begin();
        // Without automatic fighting the player steers one hero himself, so the hero who takes
        // over must lose his AIOnCharacter.
        Global.isAutoFight = false;
        DungeonStage.Kill(Fight.mSelfDict.Values.Single(static hero => hero.mType == ActorType.AT_Self));
        stage.Until(() => Fight.mSelfDict.Count == 2);
        var next = Battle.Current!.mainCharacter!.Get<ActorBase>()!;
        Assert.Equal((true, null), (next.mIsAlive, next.Get<AIOnCharacter>()));
        // The screen has to be told of the change as well, not just the battle.
        Assert.Contains($"setMainActor({next.Object.Name})", stage.Shown);
    }

    [Fact]
    public void WhoGivesUpIsBackInTheCityWithoutAWord()
    {
        Begin();
        Battle.Current!.Errand.GiveUp();
        stage.Until(() => Results.Any());
        Assert.False(Results.First().Win);
        // No button is clicked after this answer: the way back must not wait for the player.
        stage.Receive(new S2C_FinishPillage { TargetIndex = 2 });
        stage.Until(static () => Battle.Current is null && SceneManager.Instance.mMapType == MapType.MT_City);
    }

    private void Begin()
    {
        var battle = BattleSetup.MakeDuel("raid", Heroes(DungeonStage.Hero, DungeonStage.OtherHero, 100022), Heroes(DungeonStage.ThirdHero, 100023));
        stage.Send(new S2C_StartPillage { Result = SysError.E_Ok, TargetIndex = 2, BattleData = battle });
        stage.Until(() => Fight.mArenaState == DungeonState.DS_Start);
    }

    private static IEnumerable<Card> Heroes(params int[] ids) => ids.Select(static id => HeroBook.Make(id, 5));
}
