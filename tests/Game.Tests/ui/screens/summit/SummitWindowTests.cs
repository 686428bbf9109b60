/*
 * Checks the lobby, the battle reports and the team window of the summit arena with made-up server
 * answers. Open shows the lobby and then delivers its Info, while SetTeams opens the team window
 * directly from arguments. Requests are awaited or read from game.Requests. The team tests also
 * touch SummitTeams, which reads and writes a text file belonging to the signed-in player.
 */
using ClientCore;

namespace Game.Tests;

/// <summary>What the summit arena shows of what the server says, where the test is the server.</summary>
public sealed class SummitWindowTests : IDisposable
{
    private readonly SessionStage game = new();

    public SummitWindowTests()
    {
        game.SignIn();
        // The slash in the UUID is deliberate: it cannot stand in a file name and shows below
        // whether the name of the team file is escaped.
        Global.player = new Player { Name = "Me", UUID = "me/1", Level = 50 };
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Ranks count from 0 and -1 means none, so 11 is told as Rank 12. Of 3,725 seconds the label
    /// shows the minutes and seconds after the full hour, 2:05. A pause of 0 leaves it empty.
    /// </summary>
    [Theory]
    [InlineData(-1, -1, 0, "Unranked / Unranked / Highest rank: Unranked / ")]
    [InlineData(0, 0, 3725, "Rank 1 / Highest rank: 1 / Highest rank: 1 / Cooldown: 2:05")]
    [InlineData(11, 4, 1, "Rank 12 / Highest rank: 5 / Highest rank: 5 / Cooldown: 0:01")]
    public void ThePlayersPlaceIsTold(int rank, int best, int pause, string shown)
    {
        var window = Open(new() { Rank = rank, MaxRank = best, Colddown = pause, Challengers = [Rival("Ann"), Rival("Ben")] });
        Assert.Equal(shown, string.Join(" / ", new[] { window.mRankText, window.mRankHighestText, window.mRankHighestOutsideText, window.mCooldownLabel }
            .Select(static label => System.Text.RegularExpressions.Regex.Replace(label.Text, "<[^>]*>", ""))));
        Assert.Equal([true, true, false], window.mEnemies.Select(static cell => cell.Object.IsActive));
        // After 1.1 seconds a pause of 1 has run out and its label has to be empty, while the long
        // one is still counting.
        game.Runtime.Advance(1.1);
        Assert.Equal(pause > 1, window.mCooldownLabel.Text.Length > 0);
    }

    /// <summary>
    /// The cooldown is asked about with the price from Info, 20. Without attempts the price has to
    /// be fetched from the server first, 60. With neither in the way the team window takes over the
    /// chosen rival.
    /// </summary>
    [Theory]
    [InlineData(30, 5, "Do you want to use 20 diamonds to clear CD?")]
    [InlineData(0, 0, "Do you want to use 60 diamonds to buy points?")]
    [InlineData(0, 5, null)]
    public void AFightNeedsARestAndAnAttempt(int pause, int points, string? question)
    {
        var window = Open(new() { Colddown = pause, Point = points, MaxPoint = 5, ClearColddownPrice = 20, Challengers = [Rival("Ann"), Rival("Ben")] });
        window.onClickFight(window.mEnemies[1]);
        if (question is null)
        {
            Assert.Equal((false, "Ben", 1), (UGUI_FeedingGroundSetTeamUI.defenseTeam, UGUI_FeedingGroundSetTeamUI.enemyInfo?.Name, UGUI_FeedingGroundSetTeamUI.enemyIndex));
            return;
        }

        if (points == 0)
        {
            game.UntilAsked<C2S_GetBuySummitArenaPointPrice>();
            game.Receive(new S2C_GetBuySummitArenaPointPrice { CurNum = 4, MaxNum = 8, Price = 60 });
        }

        game.UntilText(question);
    }

    /// <summary>
    /// Win and the battle points are stored from the attacker's side. The same round is therefore a
    /// victory with 300 against 200 for the attacker, and a defeat with 200 against 300 for the
    /// defender.
    /// </summary>
    [Theory]
    [InlineData(true, "Won Lost", "300 / 200")]
    [InlineData(false, "Lost Won", "200 / 300")]
    public void AReportIsToldFromThePlayersSide(bool isAttacker, string marks, string powers)
    {
        SummitArena.BattleOneMatch round = new() { Win = true, AttackerBattlePoint = 300, DefenderBattlePoint = 200 };
        var window = Open(new() { Records = [new() { Attack = isAttacker, Name = "Ann", ServerID = 7, BattleTime = 3600, Matches = [round, round] }] });
        window.onClickShowLog();
        Assert.Contains("Ann_s7", game.Texts);
        Assert.Contains("1 hour ago", game.Texts);
        game.Click("report");
        var cells = window.mLogInfoElements;
        Assert.Equal([true, true, false], cells.Select(static cell => cell.Object.IsActive));
        // The range [5..] cuts off the five characters in front of the number.
        Assert.Equal((marks, powers), ($"{Mark(cells[0].mWinObject)} {Mark(cells[0].mEnemyWinObject)}", $"{cells[0].mSelfVemtLabel!.Text[5..]} / {cells[0].mEnemyVemtLabel!.Text[5..]}"));

        static string Mark(Engine.SceneObject? won) => won!.IsActive ? "Won" : "Lost";
    }

    [Fact]
    public void AReportBelongsToItsRowWhateverHasHappenedSince()
    {
        SummitArena.BattleRecord ann = new() { Name = "Ann", ServerID = 7 };
        var window = Open(new() { Records = [ann] });
        window.onClickShowLog();
        // New records arrive while the log is open and push Ann from index 0 to 1. A row that
        // looked up its record by position would now show Ben.
        game.Receive(new S2C_GetSummitArenaInfo { Result = SysError.E_Ok, Info = new() { Opened = true, Records = [new() { Name = "Ben", ServerID = 7 }, ann] } });
        game.Click("report");
        Assert.Equal("Ann_s7", window.mLogInfoEnemyName.Text);
    }

    /// <summary>
    /// Rank counts from 0, and a smaller one is better. Team 1 is hidden from 998 down, team 2 is
    /// still known at 299 but no longer at 49, and team 3 vanishes at 48.
    /// </summary>
    [Theory]
    [InlineData(999, "1 2 3")]
    [InlineData(998, "2 3")]
    [InlineData(299, "2 3")]
    [InlineData(49, "3")]
    [InlineData(48, "")]
    public void TheBetterARivalTheLessIsKnownOfTheTeams(int rank, string known)
    {
        var rival = Rival("Ann");
        rival.Rank = rank;
        var window = SetTeams(new UGUI_FeedingGroundSetTeamUI.Arguments { defenseTeam = false, enemyInfo = rival });
        // The query runs while Join reads it, so each team is clicked right before its own panel
        // is checked.
        Assert.Equal(known, string.Join(' ', Enumerable.Range(0, 3).Where(team =>
        {
            window.onClickTeam(team);
            return window.mEnemyTeamObject.IsActive;
        }).Select(static team => team + 1)));
    }

    /// <summary>
    /// Null means the text comes back unchanged. Otherwise the result is always three lines of six:
    /// short lines are filled with -1, "x" and the empty place become -1, an empty line is an empty
    /// team, and the seventh hero and the fourth line are dropped.
    /// </summary>
    [Theory]
    [InlineData("1|2|3|-1|-1|-1\n-1|-1|-1|-1|-1|-1\n4|-1|-1|-1|-1|5\n", null)]
    [InlineData("5|6", "5|6|-1|-1|-1|-1\n-1|-1|-1|-1|-1|-1\n-1|-1|-1|-1|-1|-1\n")]
    [InlineData("1|x||2\r\n\n7|8|9|10|11|12|13\nmore", "1|-1|-1|2|-1|-1\n-1|-1|-1|-1|-1|-1\n7|8|9|10|11|12\n")]
    public void TeamsAreReadFromWhateverTheFileHolds(string text, string? read) => Assert.Equal(read ?? text, new SummitTeams(text).ToString());

    [Fact]
    public void HeroesWhoHaveLeftStayInTheFileAndAreSent()
    {
        new SummitTeams("404|-1|-1|-1|-1|-1\n405\n406\n").Save();
        // The slash of the UUID has become %2F; unescaped it would point into a subfolder.
        Assert.Single(Directory.GetFiles(Utils.GetDocumentPath(), "FeedingBattleTeam_me%2F1.txt"));
        UGUI_FeedingGroundBattleUI.curDefTeam = [new() { Cards = [new() { ID = 1 }] }];
        var window = SetTeams(new UGUI_FeedingGroundSetTeamUI.Arguments { defenseTeam = false, enemyInfo = Rival("Ann"), enemyIndex = 2 });
        // From the last team, going on means attacking. The IDs come from the file saved above,
        // and the test gives the player no such heroes, yet they have to be sent as they are.
        window.onClickTeam(2);
        window.onClickNextTeam();
        game.UntilAsked<C2S_SummitArenaAttack>();
        var attack = game.Requests.OfType<C2S_SummitArenaAttack>().Single();
        Assert.Equal((2, "404 405 406"), (attack.Index, string.Join(' ', attack.Teams.Select(static team => team.Single()))));
        // Attacking must not overwrite the defending teams, although these differ from the ones
        // sent.
        Assert.Empty(game.Requests.OfType<C2S_SetSummitArenaTeam>());
    }

    private UGUI_FeedingGroundSetTeamUI SetTeams(UGUI_FeedingGroundSetTeamUI.Arguments arguments)
    {
        UIManager.Instance.Open(arguments);
        game.UntilOpen("FeedingGroundSetTeamUI");
        return UIManager.Instance.getUI<UGUI_FeedingGroundSetTeamUI>("FeedingGroundSetTeamUI")!;
    }

    private static SummitArena.PlayerInfo Rival(string name) => new() { Name = name, Level = 40 };

    /// <summary>
    /// Marks the given Info as opened and delivers it after the window is there, as a server's
    /// answer would arrive.
    /// </summary>
    private UGUI_FeedingGroundBattleUI Open(SummitArena.Info info)
    {
        info.Opened = true;
        var window = game.Open<UGUI_FeedingGroundBattleUI>("FeedingGroundBattleUI");
        game.Receive(new S2C_GetSummitArenaInfo { Result = SysError.E_Ok, Info = info });
        return window;
    }
}
