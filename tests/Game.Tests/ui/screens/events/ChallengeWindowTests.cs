/*
 * Checks the way through the challenge dungeons, from the list of groups to a group's dungeons and
 * on to a stage, and back again. Open shows the window and answers its first request with the
 * given groups; later answers replace a single group or find it gone. Tests press cells by their
 * IDs, which are also the names of their objects.
 */
using ClientCore;

namespace Game.Tests;

/// <summary>The window of the challenge dungeons, where the test is the game server.</summary>
public sealed class ChallengeWindowTests : IDisposable
{
    private const int Sow = 6001001;

    private readonly SessionStage game = new();

    public ChallengeWindowTests()
    {
        game.AddTestWindows("DungeonInfoUI");
        game.SignIn();
        Global.player = new Player { Name = "Ann", Level = 40 };
    }

    /// <summary>
    /// Each read builds a new group, so a test can change its copy without changing what another
    /// read returns.
    /// </summary>
    private static ChallengeDungeon.Group Wood => new()
    {
        GroupID = 601, GroupName = "The Wood", AlwaysOpen = true, Opened = true, GroupImageUrl = "0", GroupBackgroundImageUrl = "wood",
        Dungeons = [new() { ID = Sow, CanChallenge = true }, new() { ID = Sow + 1 }],
        PassRewards = new() { [Sow] = new() { DungeonID = Sow, CanClaim = true, Rewards = [new NReward(AttributeType.AT_Gems, 60)] } },
        BonusCards = [new() { CardID = 100021, Percent = 500 }, new() { CardID = 100024, Percent = 1550 }],
    };

    public void Dispose() => game.Dispose();

    [Fact]
    public void NewGroupsComeFirstAndClosedOnesAreLocked()
    {
        // Sent in the order 601, 602, 603. The flagged 602 moves to the front, and 603, which is
        // not opened, goes last and can't be entered.
        var window = Open(Wood, new() { GroupID = 602, Opened = true, Flag = 1, GroupImageUrl = "99" }, new() { GroupID = 603, GroupImageUrl = "x", GroupBackgroundImageUrl = "../../secret" });
        var cells = window.mGroupGrid.Object.Children.Where(static obj => obj.IsSwitchedOn).Select(static obj => obj.Get<UIElementScript>()!).ToList();
        Assert.Equal(["602", "601", "603"], cells.Select(static cell => cell.Object.Name));
        Assert.Equal([true, false, false], cells.Select(static cell => cell.mNew!.IsActive));
        game.Click("603");
        Assert.False(window.mDungeonPage.IsActive);
    }

    [Fact]
    public void ADungeonLeadsToItsStageAndBackToItsGroup()
    {
        var window = Open(Wood);
        game.Click("601");
        Assert.Contains(game.Texts, static text => text.EndsWith("(Locked)", StringComparison.Ordinal));
        // The second dungeon lacks CanChallenge, so its press must not open the stage.
        game.Click($"{Sow + 1}");
        Assert.Null(UIManager.Instance.getUI("DungeonInfoUI"));
        game.Click($"{Sow}");
        game.UntilOpen("DungeonInfoUI");
        Assert.Equal((Sow, DungeonInfoType.T_ChallengeDungeon, "ChallengeDungeonUI"), (UGUI_DungeonInfoUI.mDungeonID, UGUI_DungeonInfoUI.mDgnInfoType, Global.mCurrentMainUI));
        UIManager.Instance.OpenUIAsync("ChallengeDungeonUI");
        // Coming back asks for the group that was left, not for the list of all.
        game.UntilAsked<C2S_GetChallengeDungeonGroup>(static request => request.GroupID == 601);

        // It has closed meanwhile.
        game.Receive(new S2C_GetChallengeDungeonGroup());
        // An answer without a group sends the window back to the list, which it asks for again:
        // the first request came with opening, the second comes now.
        game.Until(() => game.Requests.OfType<C2S_GetChallengeDungeons>().Count() == 2);
        Assert.False(window.mDungeonPage.IsActive);
    }

    [Fact]
    public void TheWayBackFromAGroupLeadsToAllOfThemFirst()
    {
        var window = Open(Wood);
        game.Click("601");
        // The first press leaves the group and the second closes the window.
        game.Click("back");
        Assert.Equal((true, false), (window.mGroupPage.IsActive, window.mDungeonPage.IsActive));
        game.Click("back");
        game.Until(static () => UIManager.Instance.getUI("ChallengeDungeonUI") is null);
    }

    [Fact]
    public void TheBoxIsClaimedOnceAndThenTells()
    {
        var window = Open(Wood);
        game.Click("601");
        game.Click("box");
        game.UntilAsked<C2S_ClaimChallengeDungeonPassReward>(static request => request is { GroupID: 601, DungeonID: Sow });
        game.Receive(new S2C_ClaimChallengeDungeonPassReward { Result = SysError.E_Ok });
        game.UntilAsked<C2S_GetChallengeDungeonGroup>();
        // The server's state after the claim: the box is claimed and can't be claimed again.
        var after = Wood;
        (after.PassRewards[Sow].CanClaim, after.PassRewards[Sow].Claimed) = (false, true);
        game.Receive(new S2C_GetChallengeDungeonGroup { Group = after });
        UIManager.Instance.CloseUI("GetRewardPromptBoxUI");
        // The same press now shows what the box held, and no second claim goes out.
        game.Click("box");
        Assert.True(window.mPreviewPage.IsActive);
        Assert.Single(game.Requests.OfType<C2S_ClaimChallengeDungeonPassReward>());
    }

    [Fact]
    public void BonusHeroesAreToldTheBestFirst()
    {
        Open(Wood);
        game.Click("601");
        game.Click("bonus");
        // Percent counts hundredths: 1550 is 15.5% and is cut to 15, 500 is 5. The higher bonus
        // comes first although it was sent last.
        Assert.Equal(["Rewards +15%", "Rewards +5%"], game.Texts.Where(static text => text.StartsWith("Rewards", StringComparison.Ordinal)));
    }

    private UGUI_ChallengeDungeonUI Open(params List<ChallengeDungeon.Group> groups)
    {
        var window = game.Open<UGUI_ChallengeDungeonUI>("ChallengeDungeonUI");
        game.Receive(new S2C_GetChallengeDungeons { Groups = groups });
        return window;
    }
}
