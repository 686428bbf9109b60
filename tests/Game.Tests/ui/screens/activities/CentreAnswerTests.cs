/*
 * Plays the server's part against the activity centre, so that the moment and content of each
 * answer are the test's own choice. List sends the events and Tell the detail of one of them, both
 * through game.Receive; what the client asks for is found in game.Requests. A page whose detail
 * has not been told is still on its way, which lets clicks fall between question and answer.
 */
using ClientCore;
using static ClientCore.Activity.Status;

namespace Game.Tests;

/// <summary>The activity centre, where the test is the game server and answers when it likes.</summary>
public sealed class CentreAnswerTests : IDisposable
{
    /// <summary>
    /// A goal of 60 Diamonds that can be claimed, with 100 spent. Its button sends {"Gems":60},
    /// whichever event the detail is told for.
    /// </summary>
    private const string Spent = """{"Consumed":100,"Rewards":[[60,{"Status":1,"Rewards":[[0,500]]}]]}""";

    private readonly SessionStage game = new();

    public CentreAnswerTests()
    {
        game.SignIn();
        Global.player = new Player { Level = 20 };
        game.Open<UGUI_ActivityUI>("ActivityUI");
    }

    /// <summary>
    /// Evaluated at each use, so a wait on it sees requests that are made later.
    /// </summary>
    private IEnumerable<(int, string)> Actions => game.Requests.OfType<C2S_DoActivityAction>().Select(static wish => (wish.ActID, wish.Action));

    public void Dispose() => game.Dispose();

    [Fact]
    public void AButtonIsAboutThePageThatThePlayerSees()
    {
        List((23, S_Open), (8, S_Open));
        Tell(23, Spent);

        // The page of the other event is still on its way.
        game.Click("8");
        game.Click("get");
        game.Until(() => Actions.Any());
        // Event 8 is chosen but has no detail yet, so the button on view still belongs to 23 and
        // must send that number.
        Assert.Equal([(23, """{"Gems":60}""")], Actions);
    }

    [Fact]
    public void WhatIsDoneOnOnePageMayHaveChangedThoseThatWereSeenBefore()
    {
        List((23, S_Open), (8, S_Open));
        Tell(23, Spent);
        game.Click("8");
        Tell(8, Spent);
        game.Receive(new S2C_DoActivityAction { ActID = 8, JsonString = """{"Error":0,"Rewards":[]}""" });
        Tell(8, Spent);
        game.Click("23");
        // The page of 23 was asked for once at the start. The action on 8 makes what is known of
        // it stale, so going back has to ask a second time.
        game.Until(() => game.Requests.OfType<C2S_GetActivityInfo>().Count(static question => question.ActID == 23) == 2);
    }

    [Fact]
    public void WhatAGiftCodeBringsCountsOnThePagesThatWereSeenBefore()
    {
        List((23, S_Open));
        Tell(23, Spent);
        UIManager.Instance.getUI<UGUI_ActivityUI>("ActivityUI")!.ClickSelectKeyActivity();
        game.Receive(new S2C_UseActiveKey { Result = ActiveKey.Result.R_Ok, Rewards = [.. Reward.ParseList("8,5,30001,5")] });
        game.UntilOpen("GetRewardPromptBoxUI");
        game.Click("OK-Button");
        game.Runtime.Advance(1);
        game.Click("23");
        // As after an action, the rewards of a code may change any page, so 23 is asked for again
        // instead of being shown from before.
        game.Until(() => game.Requests.OfType<C2S_GetActivityInfo>().Count(static question => question.ActID == 23) == 2);
    }

    [Fact]
    public void NobodyPaysForAnEventThatHasNotBegun()
    {
        GameUpdate.Instance.onServerTime(2026, 3, 4, 9, 30, 0, 0);
        List((67, S_Incomming), (7, S_Incomming));
        // Event 7 is the one on view first, so its detail is told before 67 is chosen.
        Tell(7, """{"Recharged":0,"Rewards":[]}""");
        Assert.DoesNotContain("Top Up", game.Texts);
        Assert.Contains(game.Texts, static text => text.StartsWith("Begins on ", StringComparison.Ordinal) && text.EndsWith(", PST", StringComparison.Ordinal));
        game.Click("67");
        Tell(67, """{"Rewards":[{"Gems":60,"ProductID":"vesmar.gems.60","Status":2,"Rewards":[[0,500]]}]}""");
        game.Click("get");
        Assert.Contains("This event hasn't begun yet.", game.Texts);
        // The button can be clicked but only brings the notice; no order number is asked for, so
        // no payment starts.
        Assert.Empty(game.Requests.OfType<C2S_IAPGetOrderSerial>());
    }

    [Fact]
    public void DiamondsAreSpentOnlyByWhoHasThemAndSaysSo()
    {
        List((32, S_Open));
        Tell(32, """{"Rewards":[{"Index":4,"VipLevel":1,"LeftNum":2,"CanBuy":1,"Price":20,"Rewards":[[0,500]]}]}""");
        // One Diamond short: the question about spending must not appear, and another prompt has
        // to be cancelled before the next try.
        Global.player!.Gems = 19;
        game.Click("get");
        Assert.DoesNotContain("Do you want to spend 20 Diamonds to buy?", game.Texts);
        game.Click("cancelBtn");
        Global.player.Gems = 20;
        game.Click("get");
        Assert.Contains("Do you want to spend 20 Diamonds to buy?", game.Texts);
        game.Runtime.Advance(0.5);
        // The question alone sends nothing, even after half a second; only okBtn does.
        Assert.Empty(Actions);
        game.Click("okBtn");
        game.Until(() => Actions.Any());
        Assert.Equal([(32, """{"Index":4}""")], Actions);
    }

    [Fact]
    public void TheEntryOfTheFundsLeadsBackFromTheLevelsOfOne()
    {
        List((6, S_Open));
        Tell(6, """{"0":{"Bought":true,"Price":300,"VipLevel":0,"Rewards":[[12,{"Status":1,"Rewards":[[1,80]]}]]},"2":{"Bought":false,"Price":980,"VipLevel":2,"Rewards":[]}}""");
        game.Click("buy");
        Assert.Contains("Claim at Lv.12", game.Texts);
        // Fund 0 is bought, so its button led to its levels. Choosing the entry that is already
        // chosen must lead back to the list of funds.
        game.Click("6");
        Assert.Contains("Buy Fund", game.Texts);
    }

    [Fact]
    public void APlaceHasItsHolder()
    {
        List((17, S_Open));
        Tell(17, """{"Rewards":[{"BeginRank":1,"EndRank":2,"Rewards":[]},{"BeginRank":0,"EndRank":0,"Rewards":[]}]}""");
        // Places count from zero: the range 0 to 0 is the first place and names the first guild,
        // while 1 to 2 covers two places and names nobody.
        game.Receive(new S2C_GetGuildRankInfo { GuildRank = [Guild("Lantern Bearers"), Guild("The Ferrymen")] });
        Assert.Contains("Lantern Bearers", game.Texts);
        Assert.DoesNotContain("The Ferrymen", game.Texts);
    }

    private static GuildSystem.GuildRankInfo Guild(string name) => new() { GuildName = name, GuildLevel = 3 };

    /// <summary>
    /// A PassedTime of 100,000 seconds is more than a day, so no event counts as new and is moved
    /// for that.
    /// </summary>
    private void List(params (int ID, Activity.Status Status)[] events) =>
        game.Receive(new S2C_GetActivityList
        {
            Activities = [.. events.Select(static known => new Activity { ID = known.ID, Name = $"Event {known.ID}", CurStatus = known.Status, PassedTime = 100_000 })]
        });

    private void Tell(int id, string detail) => game.Receive(new S2C_GetActivityInfo { ActID = id, JsonString = detail });
}
