/*
 * Hands the event page JSON as a server would send it and checks the rows that it builds. Attach
 * takes the number of an event, which decides how the detail is read, and the detail itself; Rows
 * then gives the visible rows in the order shown, so that most comparisons check order as well as
 * content. Nothing is sent to a world here. xUnit makes a new instance for each case, so each
 * starts with a fresh stage and page, and only repeated calls of Attach within one test show what
 * a page keeps.
 */
using Engine;

namespace Game.Tests;

/// <summary>What the pages of events make of what the server tells.</summary>
public sealed class ActivityDetailTests : IDisposable
{
    private readonly GameStage stage = new();
    private readonly UGUI_CommonActivityDetail page;

    public ActivityDetailTests()
    {
        // Sums of money are divided by this and lose the remainder: in the case of event 9 below,
        // 650 and 600 both read as $6.
        Global.moneyFactor = 100;
        stage.AddTestWindows("UpPartResource");
        page = (UGUI_CommonActivityDetail)stage.Open<UGUI_ActivityUI>("ActivityUI").commonActivityDetail!;
        // Attach is called directly, without an event being chosen in the window, so the page and
        // the two objects above it are switched on by hand.
        page.Object.Parent!.Parent!.SetActive(true);
        page.Object.SetActive(true);
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Each expected row reads "condition|button|JSON sent by the button". What can be claimed
    /// comes first: of the levels 8 with Status 2 and 6 with Status 1, 6 leads. Ranks count from
    /// zero in the detail, so 3 to 9 is shown as No.4-10. Purchases show what is left, 3 - 1 giving
    /// 2/3. The last case names no rows and expects none.
    /// </summary>
    [Theory]
    [InlineData(3, """{"Info":[[8,{"Status":2,"Rewards":~}],[6,{"Status":1,"Rewards":~}]]}""", "Player's level reaches 6|Claim|6", "Player's level reaches 8||8")]
    [InlineData(7, """{"Recharged":60,"Rewards":[[60,{"Status":0,"Rewards":~}]]}""", "Topped up 60 Diamonds||{\"Gems\":60}")]
    [InlineData(9, """{"TotalPayDay":1,"Rewards":[[1,{"Day":0,"Recharge":650,"Status":2,"Rewards":~}],[2,{"Day":1,"Recharge":600,"Status":1,"Rewards":~}],[9,{"Day":-3,"Status":1,"Rewards":~}]]}""",
        "Top up $6 on day 2|Claim|{\"Day\":2}", "Top up $6 on day 1||{\"Day\":1}")]
    [InlineData(14, """{"BattlePoint":9,"Rewards":[[1,{"BattlePoint":5000,"Status":2,"Rewards":~}]]}""", "Team Vemt reaches 5,000||{\"BattlePoint\":1}")]
    [InlineData(25, """{"CardDrawCnt":1,"Rewards":[[3,{"Desc":"Draw!","Status":2,"Rewards":~}]]}""", "Draw!|GO|{\"ID\":3}")]
    [InlineData(42, """{"Info":[{"TaskID":4,"TaskDesc":"Work","Status":1,"Rewards":~}]}""", "Work|Claim|4")]
    [InlineData(54, """{"Count":2,"Rewards":[[5,{"Status":3,"Rewards":~}]]}""", "Join Hollok Battle 5 times (Now 2)|GO|{\"Count\":5}")]
    [InlineData(62, """{"Rewards":[[2,{"Status":1,"Rewards":~}]]}""", "Cumulative Login: 3 days|Claim|{\"Day\":2}")]
    [InlineData(67, """{"Rewards":[{"Gems":60,"ProductID":"a","Status":2,"Rewards":~}]}""", "|Top Up|{\"Gems\":60}")]
    [InlineData(104, """{"TotalDay":2,"Rewards":[[1,{"Gems":[60],"Status":2,"Rewards":~}],[2,{"Gems":[60],"Status":2,"Rewards":~}]]}""",
        "Top up 60 Diamonds at one time.|Top Up|{\"Day\":2}", "Top up 60 Diamonds at one time.||{\"Day\":1}")]
    [InlineData(106, """{"Rewards":[[48,"Fight",2,~],[13,"March",1,~]]}""", "March|Claim|{\"TargetID\":13}", "Fight|GO|{\"TargetID\":48}")]
    [InlineData(15, """{"Rewards":[{"BeginRank":3,"EndRank":9,"Rewards":~},{"BeginRank":0,"EndRank":0,"Rewards":~}]}""", "No.1||{}", "No.4-10||{}")]
    [InlineData(20, """{"Rewards":[[1,{"Status":1,"BuyLimit":5,"BuyCount":7,"NumOwned":1,"Num":2,"ItemType":5,"ItemID":30001,"Rewards":[[0,500]]}]]}""", "500 Gold|(Redeem)|{\"Index\":1}")]
    [InlineData(21, """{"Rewards":[[1,{"Price":"9","Discount":5,"BuyMax":3,"Bought":1,"Total":1,"Rewards":~}],[2,{"Price":"9","Discount":5,"BuyMax":"x","Bought":1,"Total":0,"Rewards":~}]]}""",
        "Price: 9 Diamonds|Purchase 2/3|{\"Index\":1}", "Price: 9 Diamonds|(Purchase)|{\"Index\":2}")]
    [InlineData(32, """{"Rewards":[{"Index":1,"VipLevel":1,"LeftNum":0,"CanBuy":0,"Price":5,"Rewards":~},{"Index":2,"VipLevel":2,"LeftNum":1,"CanBuy":2,"Price":5,"Rewards":~}]}""",
        "<color=#FFF920>VIP 2</color> attempts: 1|Top up|{\"Index\":2}", "<color=#FFF920>VIP 1</color> attempts: 0||{\"Index\":1}")]
    [InlineData(45, """{"exchangeDesc":"","Integral":60,"Rewards":[{"Integral":10,"exchangeNum":0,"Rewards":~},{"Integral":60,"exchangeNum":1,"Rewards":~},{"Integral":90,"exchangeNum":1,"Rewards":~}]}""",
        "Redemption Attempts: 1|Redeem|{\"Integral\":60}", "Redemption Attempts: 1|Top Up|{\"Integral\":90}", "Redemption Attempts: 0||{\"Integral\":10}")]
    [InlineData(101, """{"Rewards":[[1,{"CanBuy":0,"Status":0,"Rewards":~,"Exchanges":~}]]}""", "Gold x500|(Redeem)|{\"Index\":1}")]
    [InlineData(103, """{"CurDay":1,"Rewards":[[1,{"Price":60,"BuyMax":2,"Bought":2,"Total":1,"Rewards":~}],[2,{"Price":60,"BuyMax":2,"Bought":0,"Total":1,"Rewards":~}]]}""",
        "||{\"Day\":2}", "||{\"Day\":1}")]
    [InlineData(4, """{"Rewards":[[1,{"Status":1,"Rewards":~}]]}""")]
    public void RowsSayWhatIsToBeDoneAndWhatThatBrings(int id, string detail, params string[] rows)
    {
        // The tilde keeps the cases short and becomes a list with one reward, 500 gold.
        page.Attach(id, detail.Replace("~", "[[0,500]]", StringComparison.Ordinal));
        Assert.Equal(rows, Rows.Select(static row => $"{row.condition.Text}|{ButtonOf(row)}|{row.JsonString}"));

        // A hidden button gives an empty text, one that is shown but cannot be pressed gives its
        // text in brackets.
        static string ButtonOf(UGUI_GiftItemElement row) =>
            !row.getButton.Object.IsSwitchedOn ? "" : row.getButton.IsInteractable ? row.buttonText.Text : $"({row.buttonText.Text})";
    }

    /// <summary>The player is asked about what the world takes.</summary>
    [Theory]
    [InlineData(21, """[[1,{"Price":"9","Discount":5,"BuyMax":3,"Bought":1,"Total":1,"Rewards":[]}]]""")]
    [InlineData(32, """[{"Index":1,"VipLevel":1,"LeftNum":1,"CanBuy":1,"Price":5,"Rewards":[]}]""")]
    [InlineData(103, """[[1,{"Price":5,"OriginalPrice":9,"BuyMax":2,"Bought":0,"Total":1,"Rewards":[]}]]""")]
    public void WhatIsSoldCostsWhatItsRowSays(int id, string articles)
    {
        page.Attach(id, $$"""{"CurDay":1,"Rewards":{{articles}}}""");
        // All three cases must come to 5: event 21 takes Discount and not the 9 of Price, event
        // 103 takes Price and not the 9 of OriginalPrice.
        Assert.Equal((GiftAction.Purchase, 5), (Rows[0].Action, Rows[0].Price));
    }

    [Fact]
    public void WhatWasBoughtIsLastAndHasNoPriceUntilItIsOfferedAgain()
    {
        // The same page is attached three times, so a row that was sold out has to get its place
        // and its price back once canBuy is 1 again.
        Assert.Equal(["1 5 Diamonds", "2 9 Diamonds"], Counter(canBuy: 1));
        Assert.Equal(["2 9 Diamonds", "1 "], Counter(canBuy: 0));
        Assert.Equal(["1 5 Diamonds", "2 9 Diamonds"], Counter(canBuy: 1));

        IEnumerable<string> Counter(int canBuy)
        {
            page.Attach(32, $$"""{"Rewards":[{"Index":1,"CanBuy":{{canBuy}},"Price":5,"Rewards":[]},{"Index":2,"CanBuy":1,"Price":9,"Rewards":[]}]}""");
            // The price is read only where its label is switched on; a sold-out row therefore
            // gives its name and a blank.
            return Rows.Select(static row => $"{row.Object.Name} {(row.extraData!.Object.IsSwitchedOn ? row.extraData.Text : "")}");
        }
    }

    /// <summary>
    /// Counted backwards from the last entry until a day is absent: 1,2,4,5,6 gives 4 to 6 and so
    /// 3, while 1,2,3,5 gives only 1. The lone 4 counts although CurDay is 6, so the run need not
    /// reach the present day.
    /// </summary>
    [Theory]
    [InlineData("1,2,4,5,6", 3)]
    [InlineData("1,2,3,5", 1)]
    [InlineData("4", 1)]
    [InlineData("", 0)]
    public void DaysInARowEndWithTheLast(string days, int row)
    {
        // An empty text leaves no entries at all. Day is one less than the key, and Status
        // alternates between 1 for odd and 0 for even days, so both must count as topped up.
        var entries = days.Split(',', StringSplitOptions.RemoveEmptyEntries).Select(static day => $$"""[{{day}},{"Day":{{int.Parse(day) - 1}},"ProductID":"a_5","Status":{{int.Parse(day) % 2}},"Rewards":[]}]""");
        page.Attach(10, $$"""{"CurDay":6,"Rewards":[{{string.Join(',', entries)}}]}""");
        Assert.Equal($"Topped up Diamonds for {row} straight day{(row == 1 ? "" : "s")}.", page.extraDataTwo!.Text);
    }

    [Fact]
    public void ThePresentForDaysInARowIsTheFirstThatWasNotClaimed()
    {
        // A and B are put in place of the two states; neither capital occurs elsewhere in the
        // text, so the plain replacement touches nothing else.
        const string detail = """{"TotalPayDay":4,"Rewards":[[3,{"Day":-2,"Status":A,"Rewards":[[0,1]]}],[5,{"Day":-4,"Status":B,"Rewards":[[0,2]]}]]}""";
        page.Attach(9, detail.Replace("A", "0", StringComparison.Ordinal).Replace("B", "2", StringComparison.Ordinal));
        // With the present for 3 days at Status 0 it is passed over, and the one for 5 days
        // becomes the target.
        Assert.Equal("Top up 5 days in a row to receive the reward. (Topped-up days: 4)", page.mDailyTopupTargetObject!.condition.Text);
        page.Attach(9, detail.Replace("A", "1", StringComparison.Ordinal).Replace("B", "2", StringComparison.Ordinal));
        // At Status 1 the present for 3 days is claimable, so it is the target again and lights
        // the hint.
        Assert.Equal("{\"Day\":3}", page.mDailyTopupTargetObject.JsonString);
        Assert.True(page.HintState);
        // Another event on the same page must put away both the target and the hint of the last
        // one.
        page.Attach(3, """{"Info":[]}""");
        Assert.False(page.mDailyTopupTargetObject.Object.IsSwitchedOn || page.HintState);
    }

    [Theory]
    [InlineData(104)]
    [InlineData(105)]
    public void WhatAnotherDayAsksForIsOverOrStillToCome(int id)
    {
        page.Attach(id, """{"TotalDay":2,"Rewards":[[1,{"Gems":[60],"Status":2,"Rewards":[]}],[3,{"Gems":[60],"Status":2,"Rewards":[]}],[4,{"Gems":[60],"Status":0,"Rewards":[]}]]}""");
        // On day 2, day 3 is still to come and day 1 is over. Day 4 has Status 0 and bears no mark
        // although it lies ahead, so the state counts before the day.
        Assert.Equal(["Not yet", "", "Missed"], Rows.Select(static row => row.unreached!.IsSwitchedOn ? row.unreached.Get<Label>()!.Text : ""));
    }

    [Theory]
    [InlineData(9)]
    [InlineData(10)]
    public void DaysThatPassedWithoutATopUpAreMissedAndLast(int id)
    {
        // The index of the array becomes Day, and the key is one more. The states 2, 1, 2, 2 thus
        // belong to the rows 1 to 4.
        var days = ((int[])[2, 1, 2, 2]).Select(static (status, day) => $$"""[{{day + 1}},{"Day":{{day}},"Status":{{status}},"Rewards":[]}]""");
        page.Attach(id, $$"""{"CurDay":3,"Rewards":[{{string.Join(',', days)}}]}""");
        // Row 2 can be claimed and leads. Rows 3 and 4 are not over with CurDay 3 and keep their
        // order, and row 1 has passed without a top-up and goes to the end.
        Assert.Equal(["2 ", "3 Not yet", "4 Not yet", "1 Missed"],
            Rows.Select(static row => $"{row.Object.Name} {(row.unreached!.IsSwitchedOn ? row.unreached.Get<Label>()!.Text : "")}"));
    }

    [Fact]
    public void NothingStaysOfAnEventWhoseNumberAnotherTakesOver()
    {
        page.Attach(42, """{"Info":[{"TaskID":1,"TaskDesc":"Sweep","Status":2,"Rewards":[]},{"TaskID":2,"TaskDesc":"Sing","Status":1,"Rewards":[]}]}""");
        page.Attach(42, """{"Info":[{"TaskID":1,"TaskDesc":"Sleep","Status":2,"Rewards":[]}]}""");
        // Task 1 comes again under the same number with other words, and task 2 not at all: the
        // old text must be replaced and the second row must go.
        Assert.Equal(["Sleep"], Rows.Select(static row => row.condition.Text));

        // Scripts may call this one by itself.
        page.setActivity67(Json.Parse("""{"Rewards":[{"Gems":60,"Status":2,"Rewards":[]}]}"""));
        // The row is named after its 60 Gems; the row of event 42 must be gone although Attach was
        // not called in between.
        Assert.Equal(["60"], Rows.Select(static row => row.Object.Name));
    }

    [Fact]
    public void AnExchangeKnowsHowOftenItIsStillThere()
    {
        page.Attach(28, """{"Rewards":[[1,{"Status":1,"Bought":3,"BuyMax":10,"Rewards":[[8,5,30004,2]],"Exchanges":[[8,5,30001,5],[0,9]]}],[2,{"Status":0,"Bought":1,"BuyMax":1,"Rewards":[[0,1],[0,2]],"Exchanges":[[0,9]]}]]}""");
        var (one, several) = (Rows[0], Rows[1]);
        // The first article gives a single reward and is exchanged, up to 10 - 3 = 7 times more.
        Assert.Equal((GiftAction.Exchange, 7, "Sun Feather x2", "Progress: 3/10"), (one.Action, one.mMaxExchangeNum, one.condition.Text, one.extraData!.Text));
        // One cell for each of the two things asked in return; cells that are switched off do not
        // count.
        Assert.Equal(2, one.exchangeGrid!.Object.Children.Count(static cell => cell.IsSwitchedOn));
        // With two rewards the row is claimed rather than exchanged and names no single reward; at
        // Status 0, with 1 of 1 taken, its button is dead.
        Assert.Equal((GiftAction.Claim, null, false), (several.Action, several.mExchangeReward, several.getButton.IsInteractable));
    }

    /// <summary>
    /// Read anew at each use, so it follows the latest Attach. Rows that are switched off are
    /// passed over.
    /// </summary>
    private List<UGUI_GiftItemElement> Rows => [.. page.grid.Object.Children.Where(static row => row.IsSwitchedOn).Select(static row => row.Get<UGUI_GiftItemElement>()!)];
}
