/*
 * Plays one summit arena match from the lobby to the changed rank, and then checks that the teams
 * were kept. The test fills three teams through the window, WinMatch wins two rounds by removing
 * the enemies, and the result is compared in the window and in the world. The constructor has to
 * wait for all data before a window is opened.
 */
using ClientCore;

namespace Game.Tests;

/// <summary>From the summit arena through a match and back, against the world.</summary>
public sealed class SummitRoadTests : WindowTests
{
    public SummitRoadTests()
    {
        Tell("state full", "level 60");
        game.Until(static () => HeadlessGame.HasAllData);
    }

    private static UGUI_FeedingGroundBattleUI Lobby => UIManager.Instance.getUI<UGUI_FeedingGroundBattleUI>("FeedingGroundBattleUI")!;

    [Fact]
    public void ThreeTeamsWinAPlaceAndAreKnownTheNextTime()
    {
        UIManager.Instance.OpenUIAsync("ArenaSelectUI");
        game.Click("FeedingGroundBattle");
        game.UntilText("Challenge attempts: 5/5");
        game.UntilText("Highest rank");
        var before = Ask(static me => me.State.Summit.Best);
        // Kept from before the fight, because the lobby's cells change with the new rank. Rank
        // counts from 0, so the texts below show it plus one.
        var rival = Lobby.mEnemies[0].mEnemy!;
        game.Click("fight");
        game.UntilOpen("FeedingGroundSetTeamUI");
        game.UntilText("Fight");
        game.Click("waitHero0");
        game.Click("saveBtn");

        // Whoever is in the first team already stays there.
        game.Click("waitHero0");
        // The second team is saved empty here, since waitHero0 cannot be taken twice. That is why
        // saving the third team brings the complaint, and why tab2 is visited afterwards.
        game.Click("saveBtn");
        game.Click("waitHero2");
        game.Click("saveBtn");
        game.UntilText("Each team has to send in one hero.");
        game.Click("tab2");
        game.Click("waitHero1");
        game.Click("saveBtn");
        game.Click("saveBtn");
        WinMatch();

        game.UntilText("Victory!");
        game.UntilText($"{rival.Rank + 1}");
        game.Click("OK-Button");
        game.Click("continueBtn");
        game.UntilText("Challenge attempts: 4/5");
        game.UntilText($"Rank {rival.Rank + 1}");
        Assert.Equal((1, rival.Rank), Ask(static me => (me.State.Summit.Victories, me.State.Summit.Best)));
        // Makes sure the match did change the best rank; otherwise the check above could pass
        // without a win.
        Assert.NotEqual(before, rival.Rank);

        // The heroes who attacked defend now, too.
        Assert.Equal([1, 1, 1], Ask(static me => me.State.Summit.Teams.ConvertAll(static team => team.Count)));
        UIManager.Instance.Open(new UGUI_FeedingGroundSetTeamUI.Arguments { defenseTeam = false, enemyInfo = rival });
        game.UntilText("Team 1      Vemt ");
        Assert.Equal(Ask(static me => me.State.Summit.Teams[0]), Heroes());

        // Empty slots count as -1 and are dropped, which leaves the IDs in slot order for the
        // comparison with the world.
        static List<int> Heroes() =>
            [.. UIManager.Instance.getUI<UGUI_FeedingGroundSetTeamUI>("FeedingGroundSetTeamUI")!.mHeroScripts.Select(static slot => slot.MyCard?.ID ?? -1).Where(static id => id > 0)];
    }

    /// <summary>
    /// Waits for each round to start before removing enemies, and repeats the removal every 0.2
    /// seconds until the round number moves on, so enemies who appear later are caught too. Two
    /// wins decide the match, so no third round is awaited.
    /// </summary>
    private void WinMatch()
    {
        for (var round = 0; round < 2; round++)
        {
            game.Until(() => SummitArenaManager.Instance is { mArenaState: DungeonState.DS_Start } match && match.mSummitRound == round);
            while (SummitArenaManager.Instance.mSummitRound == round)
            {
                DungeonStage.KillAll(SummitArenaManager.Instance, isOwn: false);
                game.Runtime.Advance(0.2);
            }
        }
    }
}
