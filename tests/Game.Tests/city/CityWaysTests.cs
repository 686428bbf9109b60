/*
 * Follows the ways out of the city: which window a button or a feature name opens, what stays open
 * beside it, and which level or VIP gate refuses with which words. Tests press a button through
 * CityScreen or call UGUI_Utility.GotoDungeonByName, then ask UIManager which windows are there.
 * Gates are set with GameStage.OpenAt or SystemsOnOff.OnGetInfos before the button is pressed.
 * Windows, gates and the player are reached through static members, so a test that walks through
 * many buttons has to restore the city itself between them.
 */
using Engine;
using static ClientCore.SystemOnOffManager;
using static ClientCore.SystemOnOffManager.ESystemOnOffType;

namespace Game.Tests;

public sealed class CityWaysTests : IDisposable
{
    /// <summary>What is left when the window of a button has opened: over the city, in its place, or alone.</summary>
    private const string Ways = """
        SevenDaysGoal SevenDaysGoalUI place
        07_Friend_Btn FriendUI alone
        05_Hero_Btn HeroListingUI alone
        RecommendCommodity RecommendCommodityUI over
        goldGemBtn VIPUI over
        10_Mail_Btn MailUI alone
        btn_Mail MailUI alone
        06_HeroFormation_Btn FormationMainUI alone
        09_Recycle_Btn EquipRecycleUI alone
        WheelOfFortune WheelOfFortuneUI place
        GrowthFund GrowthFundUI place
        btn_Ranking rankingUI alone
        OnlineReward OnlineReward place
        Sign SignUI place
        08_Halidon_Btn HeroHalidomUI alone
        InitialRecharge InitialRechargeUI over
        DailyAchieve_Btn DailyAchieveUI alone
        Festival FestivalUI place
        04_Bag_Btn BagUI alone
        VIPShop VIPShopUI alone
        btn_Shop ShopUI alone
        HeadBoard SystemUI over
        halloffame_btn HallOfFameUI alone
        btn_Arena ArenaSelectUI place
        03_Achieve_Btn AchievementUI alone
        07_EquipBag_Btn HeroEquipBagUI alone
        chatBtn ChatUI over
        CDKey ActivityUI place
        TimeLimitCommodity TimeLimitCommodityUI place
        TopLeftToVipBtn VIPUI over
        onClickHolloksExplusion HolloksExpulsionUI alone
        onClickVesmarSearch VesmarSearchUI alone
        onClickChallengeDungeon ChallengeDungeonUI alone
        clickFestivalBtn FestivalUI place
        onClickGem JewelUI alone
        onClickTraining TrainingUI alone
        OnClickAwakening AwakeningUI alone
        onClickSpecialEquip SpecialBagUI alone
        onClickLimitDraw CardDrawLimitUI place
        onClickDungeonUI DungeonSceneUI place
        onClickCardDraw CardDrawUI place
        onClickEquipDraw ItemDrawUI place
        onClickPvPUI BattleSelectUI place
        onClickActionUI ActionSelectUI place
        onClickSevenOpenPack SevenOpenPackUI place
        onClickGuildUI GuildUI alone
        onClickHero FormationMainUI alone
        onClickFacebook FaceBookUI alone
        onClickMonthCard MonthCardUI alone
        onClickSlotMachine SlotMachineUI alone
        onClickTreasure WinTreasureUI alone
        onClickAccumulative AccumulativeTopupUI alone
        """;

    /// <summary>
    /// Takes the names from Windows.All, so a window added there is covered without a change here.
    /// Except also drops repeated names, so each is handed over once.
    /// </summary>
    private readonly CityScreen city = new(
        [.. Windows.All.Select(static w => w.Name).Except(["MainUI", "MessageBoxUI", "NoticeUI", "UpPartResource", "UpdateUI", "LoadingUI", "WaitingUI"])]);

    public void Dispose() => city.Dispose();

    [Fact]
    public void EveryButtonLeadsToItsWindow()
    {
        var windows = UIManager.Instance;
        // A row is button, window and what is left, parted by single spaces. Trim also removes a
        // carriage return, should the source file have them.
        foreach (var row in Ways.Split('\n').Select(static r => r.Trim().Split(' ')))
        {
            var (button, window, left) = (row[0], row[1], row[2]);
            // The other window must differ from the one the button opens, or the check on it would
            // find the new window. Only 04_Bag_Btn opens BagUI, so that row uses MailUI.
            var other = window == "BagUI" ? "MailUI" : "BagUI";
            windows.OpenUIAsync(other);
            windows.OpenUIAsync("ChatUI");
            city.Press(button);
            Assert.True(windows.getUI(window) is not null, $"{button} does not open {window}");
            // "over" keeps the city, the chat and the other window. "place" closes the city and
            // the chat but keeps the other window. "alone" closes all three.
            Assert.True(windows.getUI("MainUI") is not null == (left == "over"), $"{button} and the city");
            Assert.True(windows.getUI("ChatUI") is not null == (left == "over"), $"{button} and the chat beside it");
            // "is" binds tighter than "==", and "or" belongs to the pattern, so this compares two
            // truths: the other window is there, and the row says "over" or "place".
            Assert.True(windows.getUI(other) is not null == left is "over" or "place", $"{button} and other windows");
            // The button stands on both sides only so that a failure names its row.
            Assert.Equal((button, "MainUI"), (button, Global.mCurrentMainUI));
            windows.CloseUI(window);
            windows.CloseUI(other);
            windows.CloseUI("ChatUI");
            // Most ways close the city, and the next button can only be pressed once it is open
            // again.
            windows.OpenUIAsync("MainUI");
        }

        // Read after all rows, so it is the state after onClickHero, the last row that opens the
        // formation window.
        Assert.Equal(1, UGUI_FormationMainUI.openPostion);
    }

    [Fact]
    public void WhoeverIsBackInTheCityIsLedThereFromThenOn()
    {
        city.Press("onClickAccumulative");
        // Makes the top-up window the place that leaving another window leads back to. Once LeadTo
        // has brought the player to the city, leaving the bag must end there and not at the top-up
        // window.
        Global.mCurrentMainUI = "AccumulativeTopupUI";
        UIManager.Instance.getUI("AccumulativeTopupUI")!.LeadTo("MainUI");
        city.Press("04_Bag_Btn");
        UIManager.Instance.ClickExcitOneUI("BagUI");
        Assert.NotNull(UIManager.Instance.getUI("MainUI"));
    }

    /// <summary>
    /// The last row sets the same gate at 12 but expects a refusal up to 17, so the event button
    /// has a bar of its own at 18.
    /// </summary>
    [Theory]
    [InlineData("07_Friend_Btn", SOFT_Friend, "The Friend System unlocks at Lv.12.")]
    [InlineData("08_Halidon_Btn", SOFT_Halidom, "Vemt Cell Combine unlocks at Lv.12.")]
    [InlineData("DailyAchieve_Btn", SOFT_Quest, "Daily quest unlocks at Lv.12.")]
    [InlineData("03_Achieve_Btn", SOFT_Quest, "Achievement unlocks at Lv.12.")]
    [InlineData("btn_Ranking", SOFT_Rank, "Ranking unlocks at Lv.12.")]
    [InlineData("onClickGuildUI", SOFT_Guild, "Organization unlocks at Lv.12.")]
    [InlineData("onClickEquipDraw", SOFT_EquipCardDraw, "Equipment Draw unlocks at Lv.12.")]
    [InlineData("onClickGem", SOFT_Jewel, "Gem system unlocks at Lv.12.")]
    [InlineData("onClickActionUI", SOFT_Arena, "Event unlocks at Lv.18.", 18)]
    public void AGateOpensAtItsLevel(string button, ESystemOnOffType feature, string refusal, int level = 12)
    {
        GameStage.OpenAt((feature, 12));
        // One level below the bar the button must refuse and leave the city open; at the bar
        // itself it must let the player through.
        CityScreen.Player.Level = level - 1;
        city.Press(button);
        Assert.Contains(refusal, city.Texts);
        Assert.NotNull(UIManager.Instance.getUI("MainUI"));
        CityScreen.Player.Level = level;
        city.Press(button);
        // A closed city proves the way was taken, as none of these buttons opens its window over
        // the city.
        Assert.Null(UIManager.Instance.getUI("MainUI"));
    }

    [Fact]
    public void WhatIsStillClosedShowsItsLevel()
    {
        GameStage.OpenAt((SOFT_CardRefining, 12));
        (CityScreen.Player.Level, Global.OpenGuide) = (11, false);
        city.Main.UpdateMainZoneButton();
        Assert.Contains("Lv.12", city.Texts);
        Assert.Equal(Looks.Grey, city.Find("awakeningBtn").Get<Image>()!.Look);
        // The gate here opens at 12, but the next check covers all texts of the city, so the level
        // must satisfy other gates too. The event button, for one, wants 18.
        CityScreen.Player.Level = 18;
        city.Main.UpdateMainZoneButton();
        Assert.DoesNotContain(city.Texts, static t => t.StartsWith("Lv.", StringComparison.Ordinal));
        Assert.Null(city.Find("awakeningBtn").Get<Image>()!.Look);
    }

    /// <summary>By the button that leads there, for all that a new level is told to bring.</summary>
    private static readonly Dictionary<ESystemOnOffType, string> announced = new()
    {
        [SOFT_Skill] = "05_Hero_Btn", [SOFT_Shop] = "btn_Shop", [SOFT_Quest] = "DailyAchieve_Btn", [SOFT_Friend] = "07_Friend_Btn", [SOFT_HeroCombination] = "05_Hero_Btn",
        [SOFT_Arena] = "btn_Arena", [SOFT_ActiveDungeon] = "11_Activity_Btn", [SOFT_Rank] = "btn_Ranking", [SOFT_Guild] = "12_Guild_Btn",
        [SOFT_Mine] = "11_Activity_Btn", [SOFT_Pillage] = "11_Activity_Btn", [SOFT_EndlessTower] = "11_Activity_Btn", [SOFT_PVP] = "battleBtn", [SOFT_TimeTravel] = "battleBtn",
        [SOFT_Halidom] = "08_Halidon_Btn", [SOFT_CardRefining] = "awakeningBtn", [SOFT_Training] = "trainingBtn", [SOFT_Fame] = "halloffame_btn",
        [SOFT_Jewel] = "jewel_Btn", [SOFT_SummitArena] = "btn_Arena", [SOFT_VesmarSearch] = "search",
    };

    [Fact]
    public void WhatANewLevelAnnouncesIsOpen()
    {
        var unlocks = TestWorld.Content.Get<World.Unlocks>("unlocks");
        SystemsOnOff.Instance.OnGetInfos(unlocks.ToReply().Infos, [], []);
        // A feature in News without an entry in the table above throws at the lookup and fails the
        // test, so a new announcement needs its button added there.
        Assert.All(unlocks.News.Keys, feature =>
        {
            // Each feature is tried at exactly its own opening level, not at one where everything
            // is open.
            CityScreen.Player.Level = unlocks.Levels[feature];
            city.Main.UpdateMainZoneButton();
            // The search button also depends on news from the server, so an opened search with
            // time left is sent before looking.
            city.Main.onGetVesmarSearchInfo(new ClientCore.VesmarSearch.Info { Opened = true, LeftTime = 60 });
            var button = city.Find(announced[feature]);
            Assert.Equal((true, null), (button.IsActive, button.Get<Image>()!.Look));
        });
    }

    [Fact]
    public void ATutorialGoesOnEvenWhereTheGateRefuses()
    {
        GameStage.OpenAt((SOFT_Training, 21));
        // The lesson has to be running before the press, since the press is what completes its
        // step.
        var training = GameUpdate.Instance.Object.Add<GuideTraining>();
        city.Press("onClickTraining");
        // The step counts once although the gate at 21 refuses and no training window opens.
        Assert.Equal(1, training.Steps);
        Assert.Null(UIManager.Instance.getUI("TrainingUI"));
    }

    /// <summary>
    /// The name asked for isn't always the window's: MineUI leads to MineMainUI and MineUIEx to
    /// HuntingUI. Only VIPUI leaves the city open behind it.
    /// </summary>
    [Theory]
    [InlineData("CavernsOfTimeUI", "ActiveDungeonUI")]
    [InlineData("WayOfTower", "WayOfTower")]
    [InlineData("MineUI", "MineMainUI")]
    [InlineData("MineUIEx", "HuntingUI")]
    [InlineData("DungeonArrayUI", "DungeonArrayUI")]
    [InlineData("VIPUI", "VIPUI", true)]
    public void FeaturesAreReachedByName(string name, string window, bool isOverCity = false)
    {
        UGUI_Utility.GotoDungeonByName(name, BulidNameType.none, true);
        Assert.Equal((true, isOverCity), (UIManager.Instance.getUI(window) is not null, UIManager.Instance.getUI("MainUI") is not null));
    }

    [Theory]
    [InlineData("CavernsOfTimeUI", SOFT_ActiveDungeon, "Daily Event unlocks at Lv.12.")]
    [InlineData("WayOfTower", SOFT_TimeTravel, "Training Center unlocks at Lv.12.")]
    [InlineData("PvPBattleUI", SOFT_PVP, "Real-time Battle unlocks at Lv.12.")]
    public void AClosedFeatureIsCalledByItsOwnName(string name, ESystemOnOffType feature, string refusal)
    {
        // One level short of the bar. WayOfTower is held by the SOFT_TimeTravel gate here, so name
        // and gate needn't match.
        GameStage.OpenAt((feature, 12));
        CityScreen.Player.Level = 11;
        UGUI_Utility.GotoDungeonByName(name, BulidNameType.none, true);
        Assert.Contains(refusal, city.Texts);
    }

    [Fact]
    public void TheEquipmentDrawWantsVipAndLevel()
    {
        // The first list holds player levels and the second VIP levels. The VIP privilege is cast
        // because both lists use the same entry type.
        SystemsOnOff.Instance.OnGetInfos(
            [new SOnOffInfo { TypeID = SOFT_EquipCardDraw, OpenLevel = 12 }], [new SOnOffInfo { TypeID = (ESystemOnOffType)EVipPrivilege.VIP_ItemDraw, OpenLevel = 3 }], []);
        (CityScreen.Player.Level, CityScreen.Player.VipLevel) = (20, 2);
        // Level 20 is enough, so VIP 2 against 3 must be the reason given. The next try turns this
        // round, with VIP 3 and level 11.
        Go();
        Assert.Contains("Equipment Draw unlocks at VIP 3.", city.Texts);
        (CityScreen.Player.Level, CityScreen.Player.VipLevel) = (11, 3);
        Go();
        Assert.Contains("Equipment Draw unlocks at Lv.12.", city.Texts);
        // VIP is still 3 from the try before, so both bars are now met exactly.
        CityScreen.Player.Level = 12;
        Go();
        Assert.NotNull(UIManager.Instance.getUI("ItemDrawUI"));

        static void Go() => UGUI_Utility.GotoDungeonByName("ItemDrawUI", BulidNameType.none, true);
    }

    /// <summary>
    /// No other class can refer to this private type, so the press must find it and
    /// TryCompleteStep5 by name. Renaming either would leave Steps at 0.
    /// </summary>
    private sealed class GuideTraining : GuideStepBase
    {
        public int Steps { get; private set; }

        public void TryCompleteStep5() => Steps++;
    }
}
