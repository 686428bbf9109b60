/*
 * Checks the daily events: which can be chosen and when, their difficulties, the rewards for first
 * victories, and the sale of attempts. Open shows the list of events from an answer, and Choose
 * goes on to the difficulties of one and sends its dungeons and rewards. Several tests count
 * requests, and the one sent on opening is part of those counts. Time moves in two ways, with
 * Runtime.Advance for countdowns and with onServerTime for the change of day.
 */
using ClientCore;
using static ClientCore.ActivityDungeonExtraRewards;

namespace Game.Tests;

/// <summary>The window of the daily events, where the test is the game server.</summary>
public sealed class EventWindowTests : IDisposable
{
    private const int Gold = 1;
    private const int Vault = 5001001;

    private readonly SessionStage game = new();

    public EventWindowTests()
    {
        game.AddTestWindows("DungeonInfoUI");
        game.SignIn();
        // Level 18 lies between the limits used below: 10 is reached, 19 and 20 are not.
        Global.player = new Player { Name = "Ann", Level = 18, VipLevel = 4 };
    }

    public void Dispose() => game.Dispose();

    /// <summary>
    /// Days count from Monday as 0 to Sunday as 6, and all seven read "Every day". An event that is
    /// cooling down or has no attempts left can still be chosen; one that is closed or above the
    /// player's level can't.
    /// </summary>
    [Theory]
    [InlineData(SysError.E_Ok, 2, 10, new[] { 0, 2, 4 }, "Mon, Wed, Fri\nAttempts: 2", "Remaining: 2", true)]
    [InlineData(SysError.E_Cooldown, 1, 10, new[] { 0 }, "Cooling down… 00:01:30", "Remaining: 1", true)]
    [InlineData(SysError.E_NoEnoughChallengeNum, 0, 10, new[] { 0, 1, 2, 3, 4, 5, 6 }, "Every day", "", true)]
    [InlineData(SysError.E_NotOpen, 2, 10, new[] { 6 }, "Sun", "", false)]
    [InlineData(SysError.E_Ok, 2, 19, new[] { 0 }, "Unlock at Lv.19", "", false)]
    public void AnEventSaysWhenItIsThere(SysError open, int attempts, int level, int[] days, string about, string remains, bool canBeChosen)
    {
        var window = Open(new ActivityDungeon.Info { ID = 3, Open = open, ChallengeNum = attempts, LevelLimitation = level, OpenDays = [.. days], Colddown = open == SysError.E_Cooldown ? 90 : 0 });
        var cell = window.mCavernsGrid.Object.FirstInChildren<UGUI_CavernTypeElement>()!;
        Assert.Equal((about, remains, canBeChosen), (cell.mDesc.Text, cell.mLimitLabel.Text, cell.cavernButton.IsEnabled));
    }

    [Fact]
    public void OpenEventsComeFirstAndHaveTheNamesThatLessonsCall()
    {
        var window = Open(
            new() { ID = 1, Open = SysError.E_NotOpen }, new() { ID = 2, ChallengeNum = 1 },
            new() { ID = 3, Open = SysError.E_NoEnoughChallengeNum }, new() { ID = 4, ChallengeNum = 1 });
        // Events with attempts come first, then the used up one, then the closed one. The number
        // after Act does not follow this order: it counts the events that aren't closed as they
        // were sent, so 2, 3 and 4 get 0, 1 and 2, and the closed one gets -1.
        Assert.Equal(
            ["2 Act0", "4 Act2", "3 Act1", "1 Act-1"],
            window.mCavernsGrid.Object.Children.Select(static obj => obj.Get<UGUI_CavernTypeElement>()!).Where(static cell => cell.Object.IsSwitchedOn)
                .Select(static cell => $"{cell.Object.Name} {cell.cavernButton.Object.Name}"));
    }

    [Fact]
    public void TheServerIsAskedAgainOnceSomethingHasCooledDown()
    {
        Open(new ActivityDungeon.Info { ID = 3, Open = SysError.E_Cooldown, ChallengeNum = 1, Colddown = 2 });
        game.Runtime.Advance(1.5);
        Assert.Contains("00:00:01", game.Texts);
        game.Runtime.Advance(1);
        // 2.5 seconds have passed and the cooldown of 2 is over, so a second request must follow
        // the one from opening.
        game.Until(() => game.Requests.OfType<C2S_GetActivityDungeonTypeInfo>().Count() == 2);

        // A server that still says so, without a time, is asked again after a pause, and not with every frame.
        game.Receive(new S2C_GetActivityDungeonTypeInfo { Infos = [new() { ID = 3, Open = SysError.E_Cooldown, ChallengeNum = 1 }] });
        game.Runtime.Advance(2);
        // Two seconds bring one more request, the third in all.
        Assert.Equal(3, game.Requests.OfType<C2S_GetActivityDungeonTypeInfo>().Count());
    }

    [Fact]
    public void TheServerIsAskedAgainOnceItsDayIsOver()
    {
        game.Root.onServerTime(2026, 12, 31, 23, 59, 40, 0);
        Open(new ActivityDungeon.Info { ID = 3, Open = SysError.E_NoEnoughChallengeNum });
        game.Root.onServerTime(2026, 12, 31, 23, 59, 50, 0);
        // The date changes here. The next time is of the same new day and must not count as
        // another change.
        game.Root.onServerTime(2027, 1, 1, 0, 0, 0, 0);
        game.Root.onServerTime(2027, 1, 1, 0, 0, 10, 0);

        // Requests arrive in their order.
        game.Client.getRecommendFriends();
        game.UntilAsked<C2S_GetRecommendFriends>();
        // One request from opening and one for the new day. Those sent before the one for friends
        // are in by now, so the count is final.
        Assert.Equal(2, game.Requests.OfType<C2S_GetActivityDungeonTypeInfo>().Count());
    }

    [Fact]
    public void ADifficultyLeadsToItsStageWithItsReward()
    {
        var window = Choose(new() { ID = Gold, Name = "Gold Event", ChallengeNum = 2 });
        // Two dungeons were sent but four rows are shown. The first is open at level 18, the
        // second needs 20, and the rows without a dungeon say they are not open yet.
        Assert.Equal(
            ["Difficulty 1", "<color=#747474>Unlock at Lv.20</color>", "<color=#747474>Not open yet</color>", "<color=#747474>Not open yet</color>"],
            window.CavenrLeves.Select(static cell => cell.mLevelLimitText.Text));
        Assert.True(window.rewardBoxOpen.IsActive);

        // Late answers about another event change nothing.
        game.Receive(new S2C_GetActivityDungeonFirstRewardInfo { ActivityID = Gold + 1, Rewards = [new() { DungeonID = Vault, Rewards = [new NReward(AttributeType.AT_Gems, 1)] }] });
        Assert.True(window.rewardBoxOpen.IsActive);
        game.Click("Button_1");
        Assert.Null(UIManager.Instance.getUI("DungeonInfoUI"));
        game.Click("Button_0");
        game.UntilOpen("DungeonInfoUI");
        // The reward of 50 is the one sent for the first victory in this dungeon; it travels to
        // the stage window in static members.
        Assert.Equal((Vault, DungeonInfoType.T_CavernsOfTime, 50), (UGUI_DungeonInfoUI.mDungeonID, UGUI_DungeonInfoUI.mDgnInfoType, ((NReward)UGUI_DungeonInfoUI.mReward!).Value));
        Assert.Equal(ActivityDungeonFristRewardStatus.ADFRS_CanGet, UGUI_DungeonInfoUI.mActivityRewardType);
    }

    [Fact]
    public void FirstVictoriesAreClaimed()
    {
        Choose(new() { ID = Gold, Name = "Gold Event", ChallengeNum = 2 });
        // Choosing the event has already asked about its rewards. With those requests cleared, the
        // wait below can end with a new one alone.
        game.Requests.Clear();
        game.Click("rewards");
        game.Click("claim");
        game.UntilAsked<C2S_GetActivityDungeonFirstReward>();
        // Already claimed is no failure: the row turns to "Claimed" and the state is asked for
        // again, but no box with rewards opens.
        game.Receive(new S2C_GetActivityDungeonFirstReward { Result = Result.R_Already, ActivityID = Gold, DungeonID = Vault });
        Assert.Contains("Claimed", game.Texts);
        game.UntilAsked<C2S_GetActivityDungeonFirstRewardInfo>();
        Assert.Null(UIManager.Instance.getUI("GetRewardPromptBoxUI"));
        game.Receive(new S2C_GetActivityDungeonFirstReward { Result = Result.R_Ok, ActivityID = Gold, DungeonID = Vault, Rewards = [new NReward(AttributeType.AT_Gems, 50)] });
        game.UntilOpen("GetRewardPromptBoxUI");
    }

    /// <summary>From the list of events one sees behind which of them something waits, also where nothing is left to fight for.</summary>
    [Fact]
    public void ADotLeadsToTheRewardsThatWait()
    {
        var window = Open(new() { ID = 1, Open = SysError.E_NoEnoughChallengeNum }, new() { ID = 2, ChallengeNum = 1 }, new() { ID = 3, Open = SysError.E_NotOpen });
        // Rewards are asked about for the event without attempts as well, but not for the closed
        // one.
        game.Until(() => game.Requests.OfType<C2S_GetActivityDungeonFirstRewardInfo>().Select(static request => request.ActivityID).SequenceEqual([1, 2]));
        Tell(1, ActivityDungeonFristRewardStatus.ADFRS_CanGet);
        Tell(2, ActivityDungeonFristRewardStatus.ADFRS_CanNotGet);
        Assert.Equal([1], Marked());
        // Once the reward was fetched, its dot has to go.
        Tell(1, ActivityDungeonFristRewardStatus.ADFRS_Got);
        Assert.Empty(Marked());

        void Tell(int id, ActivityDungeonFristRewardStatus status) =>
            game.Receive(new S2C_GetActivityDungeonFirstRewardInfo { ActivityID = id, Rewards = [new() { DungeonID = Vault, Status = status }] });
        IEnumerable<int> Marked() =>
            window.mCavernsGrid.Object.GetInChildren<UGUI_CavernTypeElement>().Where(static cell => cell.mChestDot.Object.IsActive).Select(static cell => cell.CavernInfo.ID);
    }

    [Theory]
    [InlineData("Gold Event", true)]
    [InlineData("Something New", false)]
    public void AttemptsAreSoldForTheChosenEventOnly(string name, bool isSold)
    {
        // No attempts are left, so pressing a difficulty leads to the offer to buy some.
        Choose(new() { ID = Gold, Name = name, Open = SysError.E_NoEnoughChallengeNum });
        game.Click("Button_0");
        Assert.Contains("Not enough challenge attempts!", game.Texts);
        game.Click("buy");
        if (isSold)
            game.UntilAsked<C2S_GetResShopInfo>();
        // An offer for the attempts of another event must not raise a question, even though it
        // arrives while one is awaited.
        game.Receive(new S2C_GetResShopInfo { Info = { Type = ResShop.Type.T_ActivityDungeon_2, Num = 1, Price = 1, ResNum = 1 } });
        Assert.Null(Message.Instance.Shown);
        game.Receive(new S2C_GetResShopInfo { Info = { Type = ResShop.Type.T_ActivityDungeon_1, Num = 1, Price = 50, ResNum = 1 } });
        // "Gold Event" is tied to T_ActivityDungeon_1 and asks for its price. An event whose name
        // has no such offer stays silent, even when this answer comes.
        Assert.Equal(isSold ? "Are you sure you want to spend 50 Diamonds to obtain 1 challenge attempts?" : null, Message.Instance.Shown?.Box.szContent);
        Assert.Equal(isSold, game.Requests.OfType<C2S_GetResShopInfo>().Any());
    }

    private UGUI_ActiveDungeonUI Open(params List<ActivityDungeon.Info> infos)
    {
        var window = game.Open<UGUI_ActiveDungeonUI>("ActiveDungeonUI");
        game.Receive(new S2C_GetActivityDungeonTypeInfo { Infos = infos });
        return window;
    }

    /// <summary>Shows the difficulties of an event.</summary>
    private UGUI_ActiveDungeonUI Choose(ActivityDungeon.Info info)
    {
        // The event must be the first that isn't closed, since "Act0" is pressed, and its ID must
        // be Gold, since the rewards are sent for that ID.
        var window = Open(info);
        game.Click("Act0");
        game.Receive(new S2C_GetActivityDungeons
        {
            ChallengeNum = info.ChallengeNum, VitalityNeed = 6, Infos = [new() { DungeonID = Vault, LevelLimitation = 10 }, new() { DungeonID = Vault + 1, LevelLimitation = 20 }]
        });
        game.Receive(new S2C_GetActivityDungeonFirstRewardInfo
        {
            ActivityID = Gold, Rewards = [new() { DungeonID = Vault, Status = ActivityDungeonFristRewardStatus.ADFRS_CanGet, Rewards = [new NReward(AttributeType.AT_Gems, 50)] }],
        });
        return window;
    }
}
