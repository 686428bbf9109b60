/*
 * Checks where AchievmentGuide leads from the list of achievements: to a window, to a notice
 * saying when a feature unlocks, or nowhere. The constructor opens the list, and Go sends one
 * achievement through the guide and lets a tenth of a second pass. The tests then compare which
 * windows are open, because a successful lead replaces the list and a refused one leaves it
 * standing.
 */
using ClientCore;
using static ClientCore.Achievement.Type;
using static ClientCore.SystemOnOffManager;

namespace Game.Tests;

/// <summary>Where the list of achievements leads.</summary>
public sealed class AchievementWayTests : IDisposable
{
    private const string Caller = "AchievementUI";

    /// <summary>
    /// The names come from Windows.All, so a window added there is included here without further
    /// work. The seven exceptions are taken out by name.
    /// </summary>
    private readonly CityScreen city = new(
        [.. Windows.All.Select(static w => w.Name).Except(["MainUI", "MessageBoxUI", "NoticeUI", "UpPartResource", "UpdateUI", "LoadingUI", "WaitingUI"])]);

    public AchievementWayTests() => UIManager.Instance.OpenUIAsync(Caller);

    public void Dispose() => city.Dispose();

    /// <summary>
    /// The first value is the expected window; the kinds after it are gathered into the array.
    /// </summary>
    [Theory]
    [InlineData("DungeonSceneUI", T_FinishDungeon, T_FinishDungeonGroup, T_FinishHeroDungeon, T_FinishHeroDungeonGroup)]
    [InlineData("ActiveDungeonUI", T_FinishActivityDungeon)]
    [InlineData("OstrevandCrusadeUI", T_FinishChallengeDungeon, T_FinishChallengeDungeonGroup, T_GoOstrevandCrusade)]
    [InlineData("ArenaUI", T_Arena, T_ArenaWin)]
    [InlineData("HeroDetailInfoUI", T_CardLevel, T_BattlePoint, T_CardUpgradeSkill)]
    [InlineData("CardDrawUI", T_CardNum, T_CardDrawGoldNum, T_CardDrawGemsNum, T_CardDrawNum)]
    [InlineData("ItemDrawUI", T_EquipCardDrawGoldNum, T_EquipCardDrawGemsNum)]
    [InlineData("WayOfTower", T_DailyTimeTravel)]
    [InlineData("ShopUI", T_DailyShop)]
    [InlineData("GuildUI", T_GuildDonation, T_GuildDungeon)]
    [InlineData("MonthCardUI", T_MonthCard)]
    [InlineData("FriendUI", T_FriendGiveVitality, T_FriendArenaPK)]
    [InlineData("PvPBattleUI", T_FriendPVPPK, T_ACHI_PVP_SIEGE, T_ACHI_PVP_DEATH_MATCH, T_ACHI_PVP_DEATH_MATCH_WIN)]
    [InlineData("MineMainUI", T_HalidomCombine, T_FinishMine)]
    [InlineData("HeroHalidomUI", T_HalidomIntensify)]
    [InlineData("HeroEquipBagUI", T_EquipRefining, T_EquipmentIntensify)]
    [InlineData("JewelUI", T_ACHI_JEWEL_ENCHANT, T_ACHI_JEWEL_UPGRADESTAR)]
    [InlineData("FeedingGroundBattleUI", T_SummitArenaWinNumber, T_SummitArenaNumber)]
    public void EachKindLeadsToItsWindowInPlaceOfTheList(string window, params Achievement.Type[] kinds)
    {
        foreach (var kind in kinds)
        {
            // The guide closed the list in the round before, so it has to be opened again for the
            // next kind.
            UIManager.Instance.OpenUIAsync(Caller);
            Go(kind);
            // The kind stands on both sides so that a failure names the one that went wrong.
            Assert.Equal((kind, true, false), (kind, IsOpen(window), IsOpen(Caller)));
            // Without this the next kind could pass merely because the window of the last one was
            // still open.
            UIManager.Instance.CloseUI(window);
        }
    }

    /// <summary>
    /// Most cases are closed by the player's level, 30. The draw for gems is closed by VIP 3 as
    /// well, and there the notice has to name the VIP level instead of the player's.
    /// </summary>
    [Theory]
    [InlineData(T_DailyTimeTravel, ESystemOnOffType.SOFT_TimeTravel, "Training Center unlocks at Lv.30.")]
    [InlineData(T_DailyShop, ESystemOnOffType.SOFT_Shop, "Mysterious Shop unlocks at Lv.30.")]
    [InlineData(T_HalidomCombine, ESystemOnOffType.SOFT_Pillage, "Vemt Cell Combine unlocks at Lv.30.")]
    [InlineData(T_FinishMine, ESystemOnOffType.SOFT_Mine, "Feeding Ground unlocks at Lv.30.")]
    [InlineData(T_EquipCardDrawGoldNum, ESystemOnOffType.SOFT_EquipCardDraw, "Equipment Draw unlocks at Lv.30.")]
    [InlineData(T_EquipCardDrawGemsNum, ESystemOnOffType.SOFT_EquipCardDraw, "Equipment Draw unlocks at VIP 3.", 3)]
    [InlineData(T_HolloksExpulsion, ESystemOnOffType.SOFT_HolloksExpulsion, "Holloks Expulsion unlocks at Lv.30.")]
    [InlineData(T_ACHI_JEWEL_ENCHANT, ESystemOnOffType.SOFT_Jewel, "Gem system unlocks at Lv.30.")]
    [InlineData(T_SummitArenaNumber, ESystemOnOffType.SOFT_SummitArena, "Vivovuz Iverir Aduvoz unlocks at Lv.30.")]
    public void WhatIsStillClosedSaysWhenItOpensAndLeavesTheListThere(Achievement.Type kind, ESystemOnOffType feature, string notice, int vipLevel = 0)
    {
        // Two separate lists go in: limits by player level, and limits by VIP level, whose key is
        // a VIP privilege cast to the feature type. A VIP level of 0 sets no limit.
        SystemsOnOff.Instance.OnGetInfos(
            [new SOnOffInfo { TypeID = feature, OpenLevel = 30 }], [new SOnOffInfo { TypeID = (ESystemOnOffType)EVipPrivilege.VIP_ItemDraw, OpenLevel = vipLevel }], []);
        Go(kind);
        // Comparing the whole filtered list also rules out a second notice beside the expected
        // one.
        Assert.Equal([notice], city.Texts.Where(static text => text.Contains("unlocks at", StringComparison.Ordinal)));
        Assert.True(IsOpen(Caller));
    }

    [Theory]
    [InlineData(1001001, "DungeonInfoUI")]
    [InlineData(1, null)]
    public void AStageLeadsBackToTheList(int stage, string? window)
    {
        Go(T_FinishDungeonSpecial, stage);
        // Expects exactly one of the two: the stage's window in place of the list, or the list
        // alone when the stage does not exist.
        Assert.Equal((window is not null, window is null), (window is not null && IsOpen(window), IsOpen(Caller)));
        // Leaving the stage's window has to bring back the list it was called from, which is why
        // the guide is given the caller's name.
        if (window is not null)
            UIManager.Instance.ClickExcitOneUI(window);
        Assert.True(IsOpen(Caller));
        Assert.Equal(window is null, city.Texts.Contains("The dungeon does not exist."));
    }

    [Fact]
    public void WhatIsDoneAnywhereLeadsNowhere()
    {
        // T_Count is in the row too, to show that a kind without a destination is passed over
        // quietly.
        foreach (var kind in new[] { T_PillageWin, T_Level, T_VipLevel, T_EquipmentCombine, T_DailyVitalityGift, T_WorldChat, T_Count })
            Go(kind);
        Assert.True(IsOpen(Caller));
    }

    private static bool IsOpen(string window) => UIManager.Instance.getUI(window) is not null;

    /// <summary>
    /// For T_FinishDungeonSpecial the value is the stage's ID; the other tests leave it at 1.
    /// </summary>
    private void Go(Achievement.Type kind, int value = 1)
    {
        AchievmentGuide.guide(new Achievement { AchiType = kind, AchiValue = value }, Caller);
        city.Runtime.Advance(0.1);
    }
}
