/*
 * Tests the city's main screen alone, without a server. Each test plays the server by calling the
 * handlers of UGUI_MainUI or GameUpdate with made-up answers, then looks at dots, icons, labels
 * and windows. CityScreen opens the screen for Ann, who is at level 20 with 1000 battle points.
 * Much of what the screen shows comes from static fields of Global and UGUI_MainUI, so a test sets
 * those before it calls the handler that reads them.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.WhatCanDoType;

namespace Game.Tests;

public sealed class CityScreenTests : IDisposable
{
    private readonly CityScreen city = new("LevelTimeLimitUI", "InitialRechargeUI", "DungeonSceneUI", "SevenDaysGoalUI", "VesmarSearchUI");

    public void Dispose() => city.Dispose();

    /// <summary>
    /// Several kinds may share a button, as the mine and the world boss do, and one kind may light
    /// two, as the arena does.
    /// </summary>
    [Theory]
    [InlineData(WCDT_CardWaken, "06_HeroFormation_Btn")]
    [InlineData(WCDT_CardDrawGems, "cardDrawBtn")]
    [InlineData(WCDT_HallOfFameAchievement, "halloffame_btn")]
    [InlineData(WCDT_CardEquipJewel, "jewel_Btn")]
    [InlineData(WCDT_AchiDailyReward, "DailyAchieve_Btn")]
    [InlineData(WCDT_AchiNormalReward, "03_Achieve_Btn")]
    [InlineData(WCDT_Mine, "11_Activity_Btn")]
    [InlineData(WCDT_WorldBossReward, "11_Activity_Btn")]
    [InlineData(WCDT_Arena, "btn_Arena battleBtn")]
    public void ADotTellsWhereSomethingWaits(WhatCanDoType what, string buttons)
    {
        // Quests open at 20, just the level Ann has, so the rows about achievements can get their
        // dots.
        GameStage.OpenAt((SystemOnOffManager.ESystemOnOffType.SOFT_Quest, 20));
        Tell(what);
        Assert.Equal(buttons.Split(' '), Dotted());
        // Tell replaces the flags and doesn't add to them. This kind has no dot here, so the
        // former ones must go out.
        Tell(WCDT_CardEquipItem);
        Assert.Empty(Dotted());
    }

    [Fact]
    public void QuestsThatAreNotOpenYetHaveNoDots()
    {
        // One level above Ann's 20, so both quest buttons stay dark although their flags are set.
        GameStage.OpenAt((SystemOnOffManager.ESystemOnOffType.SOFT_Quest, 21));
        Tell(WCDT_AchiDailyReward | WCDT_AchiNormalReward);
        Assert.Empty(Dotted());
    }

    [Fact]
    public void LettersFriendsMessagesAndShardsHaveDots()
    {
        // None of these three calls may light a dot: the mail has Flag 2, the message goes to the
        // whole world and nobody applies as a friend.
        city.Main.OnGetMails(3, [new Mail { Flag = 2 }]);
        city.Main.onChat(0, 0, 0, 0, 0, 0, (int)ChatTypes.Channel.C_World, "", "", "", "Hello all");
        city.Main.onGetApplyFriends(0, 10, 1, []);
        Assert.Empty(Dotted());
        city.Main.OnGetMails(0, [new Mail { Flag = 2 }, new Mail { Flag = 1 }]);
        city.Main.onChat(0, 0, 0, 0, 0, 0, (int)ChatTypes.Channel.C_Private, "", "", "", "Hello you");
        city.Main.onGetApplyFriends(1, 10, 1, []);
        Assert.Equal(["07_Friend_Btn", "chatBtn", "10_Mail_Btn"], Dotted());

        // The unread message must be remembered outside the window, since the new screen gets no
        // chat of its own.
        UIManager.Instance.CloseUI("MainUI");
        city.Open<UGUI_MainUI>("MainUI");
        Assert.Contains("chatBtn", Dotted());
    }

    /// <summary>
    /// Looks at hidden buttons, too, so the statues' button must be gone and not merely switched
    /// off. The constructor registers no window for it, but it does for the search.
    /// </summary>
    [Fact]
    public void WhatIsNotBuiltHasNoButton() =>
        Assert.Equal(["search"], city.Main.Object.GetInChildren<Button>(withInactive: true).Select(static b => b.Object.Name).Intersect(["11_Worship_Btn", "search"]));

    /// <summary>
    /// A "!" marks a reward in the activities and a dot on the icons. The two don't always go
    /// together: "103!" alone shows Festival without a dot, while "103!,104!" shows it with one.
    /// </summary>
    [Theory]
    [InlineData("302", "limitDraw")]
    [InlineData("303!,302", "limitDraw!")]
    [InlineData("103!", "Festival")]
    [InlineData("103!,104!", "Festival!")]
    [InlineData("22!,61,64!", "SevenDaysGoal!,slotMachine,treasure!")]
    [InlineData("13", "Sign")]
    [InlineData("13!", "Sign!")]
    [InlineData("2!", "CDKey")]
    [InlineData("58!", "CDKey!")]
    [InlineData("6", "CDKey,GrowthFund")]
    [InlineData("35,56!", "monthCard!")]
    [InlineData("35!", "RecommendCommodity")]
    public void RunningActivitiesHaveIcons(string activities, string icons)
    {
        CityScreen.Player.Level = 25;
        // The second list must replace this one, so no icon or dot may remain from 48 and 12.
        city.Main.onGetActivityList([new Activity { ID = 48, HasReward = true }, new Activity { ID = 12, HasReward = true }]);
        city.Main.onGetActivityList([.. activities.Split(',').Select(static a => new Activity { ID = int.Parse(a.TrimEnd('!')), HasReward = a.EndsWith('!') })]);
        var shown = city.Find("events").Children.Where(static c => c.IsSwitchedOn).Select(static c => c.Name + (IsDotted(c) ? "!" : ""));
        // The month card is expected in every row. DistinctBy keeps the first of equal names, so a
        // "monthCard!" from the row wins over the plain one added here.
        Assert.Equal(icons.Split(',').Append("monthCard").DistinctBy(static i => i.TrimEnd('!')).Order(), shown.Order());
    }

    [Fact]
    public void AnOfferForTheLevelOpensOnceAndRunsOut()
    {
        var offer = city.Find("levelOffer");
        // 3725 seconds are 1 hour, 2 minutes and 5 seconds, shown as 01:02:05.
        city.Main.onGetActivityInfo(55, """{"IsValid":true,"LeftTime":3725}""");
        Assert.True(offer.IsActive);
        Assert.NotNull(UIManager.Instance.getUI("LevelTimeLimitUI"));
        UIManager.Instance.CloseUI("LevelTimeLimitUI");
        Assert.Equal(["Time Limit", "01:02:05"], city.Texts.Where(static t => t is "Time Limit" or "01:02:05"));

        // Still valid, but the window has been shown once and must not open again. Only the icon
        // counts on, and it goes after the 2 seconds.
        city.Main.onGetActivityInfo(55, """{"IsValid":true,"LeftTime":2}""");
        Assert.Null(UIManager.Instance.getUI("LevelTimeLimitUI"));
        city.Runtime.Advance(2.5);
        Assert.Equal((false, true), (offer.IsActive, UGUI_MainUI.mShowedLevelTimeLimit));
        // Text that can't be parsed must neither throw nor bring the offer back.
        city.Main.onGetActivityInfo(55, "no JSON");
        Assert.False(offer.IsActive);
    }

    [Fact]
    public void TheFirstTopUpIsOfferedOnceAtLevelTen()
    {
        city.Main.onGetActivityInfo(5, """{"Price":1}""");
        // Ann is at level 20 here and gets no offer; it comes at 10.
        Assert.Null(UIManager.Instance.getUI("InitialRechargeUI"));
        CityScreen.Player.Level = 10;
        for (var time = 0; time < 2; time++)
        {
            city.Main.onGetActivityInfo(5, """{"Price":1}""");
            Assert.Equal(time == 0, UIManager.Instance.getUI("InitialRechargeUI") is not null);
            // Closes the window after each round, so the second check can't see the one from the
            // first.
            UIManager.Instance.CloseUI("InitialRechargeUI");
        }
    }

    [Fact]
    public void OnlyAGiftOfAnOwnVipLevelIsNoticed()
    {
        CityScreen.Player.VipLevel = 2;
        // The gift of level 1 is taken and level 3 is above her own 2, so nothing waits. In the
        // second list her own level 2 is still open.
        city.Main.OnGetAllVipInfo(0, [new VipInfo { CurVipLevel = 1, Got = true }, new VipInfo { CurVipLevel = 3 }]);
        Assert.False(UGUI_MainUI.showVipRewardNotice);
        city.Main.OnGetAllVipInfo(0, [new VipInfo { CurVipLevel = 1, Got = true }, new VipInfo { CurVipLevel = 2 }]);
        Assert.True(UGUI_MainUI.showVipRewardNotice);
    }

    [Fact]
    public void TheWorldBossAndTheSearchShowWhileTheyAreOn()
    {
        var (boss, search) = (city.Find("boss"), city.Find("search"));
        city.Main.onGetHolloksExpulsionBossInfo(new HolloksExpulsion.BossInfo { Opened = true });
        // 259200 seconds are 72 hours, so the first second that passes turns the label to
        // 71:59:59.
        city.Main.onGetVesmarSearchInfo(new VesmarSearch.Info { Opened = true, LeftTime = 259200 });
        Assert.Equal((true, true), (boss.IsActive, search.IsActive));
        Assert.DoesNotContain(city.Texts, static t => t.StartsWith("71:", StringComparison.Ordinal));
        city.Runtime.Advance(1);
        Assert.Contains("71:59:59", city.Texts);
        city.Main.onGetHolloksExpulsionBossInfo(new HolloksExpulsion.BossInfo());
        city.Main.onGetVesmarSearchInfo(new VesmarSearch.Info());
        Assert.Equal((false, false), (boss.IsActive, search.IsActive));

        // With this feature in the list the boss stays hidden even while it is open.
        Global.features.Add(GameFeature.GF_HolloksExplusion);
        city.Main.onGetHolloksExpulsionBossInfo(new HolloksExpulsion.BossInfo { Opened = true });
        Assert.False(boss.IsActive);
    }

    [Theory]
    [InlineData(2000)]
    [InlineData(400)]
    public void TheBattlePointCountsToItsNewValue(int target)
    {
        Assert.Contains("Team Vemt: 1,000", city.Texts);
        var number = city.Main.mBattlePoint;
        var place = number.Object.LocalPosition;
        // Passes the change and the new value: 1000 and 2000, or -600 and 400.
        city.Main.onNotifyModified(ModifiedAttributeType.MAT_BattlePoint, target - 1000, target);
        var seen = new List<int>();
        for (var frame = 0; frame < 45; frame++)
            seen.Add(int.Parse(city.Texts.Single(static t => t.StartsWith("Team V", StringComparison.Ordinal))["Team Vemt:".Length..].Replace(",", "")));
        Assert.Equal(target, seen[^1]);
        // The number may only move towards its goal, without overshooting. At least 20 different
        // values show that it counts and doesn't jump.
        Assert.Equal(target > 1000 ? seen.Order() : seen.OrderDescending(), seen);
        Assert.InRange(seen.Distinct().Count(), 20, 45);
        Assert.Equal((22, place), (number.FontSize, number.Object.LocalPosition));

        city.Main.onNotifyModified(ModifiedAttributeType.MAT_BattlePoint, 1, 3000);
        city.Runtime.Advance(0.3);
        Assert.Equal(36, number.FontSize);
        // Closes the screen in the middle of the count, while the font is enlarged to 36. The
        // label must be left with the final number and its usual size of 22.
        UIManager.Instance.CloseUI("MainUI");
        Assert.Equal(("Team Vemt: 3,000", 22), (number.Text, number.FontSize));
    }

    [Fact]
    public void AChangeOfGoldPulses()
    {
        var gold = city.Main.mGoldLabel;
        city.Main.onNotifyModified(ModifiedAttributeType.MAT_Gold, -100, 1234567);
        city.Runtime.Advance(0.05);
        Assert.Contains("1,234,567", city.Texts);
        // Passes if either the size or the colour has changed. The new amount itself shows at once
        // and isn't counted up.
        Assert.NotEqual((1, Color.White), (gold.Object.LocalScale.X, gold.Color));
        // Closing in mid-pulse must put back both size and colour.
        UIManager.Instance.CloseUI("MainUI");
        Assert.Equal((1, Color.White), (gold.Object.LocalScale.X, gold.Color));
    }

    /// <summary>
    /// The edges of the twelve-hour clock: hour 0 is 12 AM, and hour 12 is 12 PM.
    /// </summary>
    [Theory]
    [InlineData(0, "12:05 AM")]
    [InlineData(11, "11:05 AM")]
    [InlineData(12, "12:05 PM")]
    [InlineData(23, "11:05 PM")]
    public void TheClockHasTwelveHours(int hour, string time)
    {
        city.Main.onServerTime(2026, 3, 4, hour, 5, 0, 1);
        Assert.Contains(time, city.Texts);
        var clock = city.Find("clock").Get<Rect>()!;
        // The press is made by position, at the clock's centre on the canvas. The long form with
        // date and zone shows only while it is held.
        var middle = clock.PointToCanvas(clock.Area.Center);
        city.Press(middle.X, middle.Y);
        Assert.Contains($"03/04/2026 {time}, PDT", city.Texts);
        city.Release(middle.X, middle.Y);
        Assert.DoesNotContain($"03/04/2026 {time}, PDT", city.Texts);
    }

    [Fact]
    public void TheOrganizationsChestsAreOpenForADay()
    {
        GameUpdate.Instance.onServerTime(2026, 3, 4, 23, 59, 0, 0);
        Global.mIsCanClaimDonationReward = true;
        city.Main.onNotifyWhatCanDo(0);
        Assert.True(city.Main.mOrganizationHint.Object.IsSwitchedOn);
        // One minute later a new day begins. That alone must put the dot out, without another
        // notice.
        GameUpdate.Instance.onServerTime(2026, 3, 5, 0, 0, 0, 0);
        Assert.False(city.Main.mOrganizationHint.Object.IsSwitchedOn);
    }

    [Fact]
    public void APlayersOwnTimeIsToldWithoutItsZone()
    {
        var now = city.Runtime.Clock.Now.LocalDateTime;
        GameUpdate.Instance.onServerTime(now.Year, now.Month, now.Day, now.Hour, now.Minute, now.Second, 0);
        Assert.Equal("", Global.ServerZone);
        // Eight hours off, wrapped to stay within 0 to 23: 20 becomes 4. Only when the server's
        // time differs from the player's is the zone told.
        GameUpdate.Instance.onServerTime(now.Year, now.Month, now.Day, (now.Hour + 8) % 24, now.Minute, now.Second, 0);
        Assert.Equal(", PST", Global.ServerZone);
    }

    [Fact]
    public void TheNextAimIsClaimedOrLedTo()
    {
        // Daily aims don't belong on this label, so "Eat" must not appear.
        city.Main.OnGetAchievements(Achievement.MainType.MT_Daily, 0, [], [new Achievement { Description = "Eat" }]);
        Assert.DoesNotContain("Eat", city.Texts);
        // An aim that can be finished goes before an earlier one that can't. Its AchiValue becomes
        // the dungeon to which the click leads.
        city.Main.OnGetAchievements(Achievement.MainType.MT_Main, 0, [], [new Achievement { Description = "Later" }, new Achievement { Description = "Now", CanFinish = true, AchiValue = 1001005 }]);
        Assert.Contains("Now", city.Texts);
        city.Click("aim");
        Assert.Equal((AchieveGuildToDungeon.AGTD_NormalDungeon, 1001005), (Global.achieveGuildType, Global.achieveDungeonID));
        Assert.Equal((true, false), (UIManager.Instance.getUI("DungeonSceneUI") is not null, UIManager.Instance.getUI("MainUI") is not null));
    }

    [Fact]
    public void TheActivitiesAreNewOncePerDayAndPlayer()
    {
        Global.GuideKey = "ann_Dawn&1_vo2";
        // The flag is static and follows the file only when this is called, so each change of
        // GuideKey needs another check.
        UGUI_MainUI.CheckIfHaveOpenedActivityUIToday();
        Assert.False(UGUI_MainUI.HaveOpenedActivityUIToday);
        UGUI_MainUI.WriteLocalActivityUIRecord();
        Assert.True(UGUI_MainUI.HaveOpenedActivityUIToday);

        Global.GuideKey = "bob_Dawn&1_vo2";
        UGUI_MainUI.CheckIfHaveOpenedActivityUIToday();
        Assert.False(UGUI_MainUI.HaveOpenedActivityUIToday);
        Global.GuideKey = "ann_Dawn&1_vo2";
        UGUI_MainUI.CheckIfHaveOpenedActivityUIToday();
        Assert.True(UGUI_MainUI.HaveOpenedActivityUIToday);
        // A record that holds no date counts as not opened today.
        PlayerFile.Write("_LocalRecordNewActivity.txt", "long ago");
        UGUI_MainUI.CheckIfHaveOpenedActivityUIToday();
        Assert.False(UGUI_MainUI.HaveOpenedActivityUIToday);
    }

    [Fact]
    public void ANamePlateStandsOverItsHero()
    {
        var eye = new SceneObject("eye") { Tag = Camera.MainTag, Position = new Vector3(0, 2, -10) };
        eye.Add(new Camera { FieldOfView = 90 });
        var plate = city.Main.mNameInfos[0];
        plate.setInfo(new Card { ID = TestTables.Hero, Level = 7, Star = 3 });
        // The point is 2 above the ground, as high as the eye, so y is 0. It lies 10 deep, where a
        // view of 90 degrees reaches 10 up; 5 to the side is half of that, and 180 is half of 360.
        plate.setPosition(new Vector3(5, 0, 0), 2);
        Assert.Equal(new Vector3(180, 0, 20), plate.Object.LocalPosition);
        Assert.Equal((87, "Lv: 7"), (plate.mStars.Get<Rect>()!.Width, plate.mLevel.Text));
    }

    /// <summary>
    /// A button that has no dot at all counts as undotted.
    /// </summary>
    private static bool IsDotted(SceneObject button) => button.Child("dot") is { IsSwitchedOn: true };

    private void Tell(WhatCanDoType what)
    {
        // The flags must be set first, because the handler is given 0 and has to find them here.
        Global.mWCDType = (int)what;
        city.Main.onNotifyWhatCanDo(0);
    }

    /// <summary>
    /// Leaves out inactive buttons and keeps the order of the screen, which the expected lists
    /// follow.
    /// </summary>
    private IEnumerable<string> Dotted() => city.Main.Object.GetInChildren<Button>().Select(static b => b.Object).Where(IsDotted).Select(static b => b.Name);
}
