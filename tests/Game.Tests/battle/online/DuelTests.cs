/*
 * Plays one duel from the command that starts it to the window the player returns to. On the way,
 * first the game server and then the battle server is lost, and the texts for a defeat are checked
 * against made-up scores. The steps build on each other: the towers kept before the second loss
 * are compared after it, and later get the life that decides the duel.
 */
using ClientCore;

namespace Game.Tests;

/// <summary>A duel on the world's own battle server, from its notice to its end.</summary>
public sealed class DuelTests : WindowTests
{
    public DuelTests() : base("PvPBattleUI")
    {
    }

    [Fact]
    public void ThePlayerFightsAndHearsHowItEnds()
    {
        Assert.Equal("ok", Ask(static me => me.World.Commands.Run("fight Solo 8")));
        game.Until(static () => UIManager.Instance.getUI<UGUI_FightUI>("FightUI")?.mMainActor is not null && BattleManager.Instance.AllActors.Count > 1);
        var hero = BattleManager.Instance.PvPMainActor!;
        Assert.Equal((ActorType.AT_Self, true), (hero.mType, hero.SkillDict.ContainsKey(10)));
        Assert.True(hero.mCanMove);

        // Whoever loses the game server for a while fights on.
        Ask(static me => me.World.Commands.Run("drop"));
        game.UntilOpen("ReconnectUI");
        game.Until(static () => UIManager.Instance.getUI("ReconnectUI") is null);
        // The same hero object shows that losing the game server didn't set up the battle anew.
        Assert.Equal((hero, BattleManager.Instance), (BattleManager.Instance.PvPMainActor, Battle.Current!.Online));

        // Whoever loses the battle server gets everything anew, and the towers stand.
        var towers = Towers;
        Assert.Equal(4, towers.Length);
        var isBack = false;
        // Listens before the connection is cut, so that the end of the new setup can't be missed.
        BattleManager.Instance.battleClient!.OnGameInitActorInfoEnd += () => isBack = true;
        Ask(static me => me.World.Commands.Run("cut"));
        game.Until(() => isBack);
        // The screen must have taken up the living hero too, since his buttons are checked next.
        game.Until(static () => BattleManager.Instance.PvPMainActor is { mIsAlive: true } risen && UIManager.Instance.getUI<UGUI_FightUI>("FightUI")?.mMainActor == risen);
        Assert.False(UIManager.Instance.getUI<UGUI_FightUI>("FightUI")!.mDict.Values.Single().isCommonLocked);

        game.Runtime.Advance(3);
        Assert.Equal(towers, Towers);
        Assert.All(towers, static tower => Assert.True(tower.Object.IsActive && tower is { mIsAlive: true, Info.Life: > 0 }));

        // A duel is over before its time once somebody has struck down enough.
        Assert.Equal("Heroes struck down by your side: 0, by theirs: 3", BattleManager.Instance.TellDefeat([new() { CampID = 0 }, new() { CampID = 1, Kills = 3 }]));

        // When the time is over, towers decide, and kills where these are level.
        Assert.Contains("Life of towers", game.Texts);
        // From this message on, TellDefeat speaks of time that ran out, which the same call didn't
        // do before.
        BattleManager.Instance.battleClient!.Raise(new BattleClient.S2C_NotifyCampInfo());
        // Two towers a side with 9 life each make 18 against 18, so kills decide.
        foreach (var tower in towers)
            tower.Info.Life = 9;
        Assert.Equal("Time ran out. Heroes struck down by your side: 0, by theirs: 1", BattleManager.Instance.TellDefeat([new() { CampID = 0 }, new() { CampID = 1, Kills = 1 }]));
        // Now 9 + 8 = 17 stands against 18, and the 7 kills passed below no longer matter.
        towers.First(static tower => tower.mType == ActorType.AT_SelfTower).Info.Life = 8;
        Assert.Equal("Time ran out. Life left in your towers: 17, in theirs: 18", BattleManager.Instance.TellDefeat([new() { Kills = 7 }]));

        Ask(static me =>
        {
            me.World.Battleground.End(1, 0);
            return true;
        });
        // Either sign of the end will do, as the next line takes the player out in both cases.
        game.Until(static () => BattleManager.Instance.battleGameInfo is null || UIManager.Instance.getUI("PvPBattleInfoUI") is not null);
        BattleManager.Instance.onBattleEnd();
        game.UntilOpen("PvPBattleUI");
        Assert.False(Global.isPvPBattle);
    }

    /// <summary>
    /// Sorted by id, so that two readings can be compared one by one.
    /// </summary>
    private static DungeonTower[] Towers => [.. BattleManager.Instance.AllActors.Values.OfType<DungeonTower>().OrderBy(static tower => tower.Object.Id)];
}
