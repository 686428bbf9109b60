/*
 * Lists the ways out of the city's screen as data, one CityWay for each button or operation, and
 * finds them by name. Nothing is opened here: the caller gets an entry from Find and calls its
 * Take, which completes FirstStep, asks the gate, runs Prepare, goes to the Feature or opens the
 * Window, and then completes NextSteps. Adding a button therefore mostly means adding an entry.
 * The table is built once, on first use, while the functions inside the entries run only when they
 * are needed.
 */
using ClientCore;
using static ClientCore.SystemOnOffManager.ESystemOnOffType;
using static Game.CityAfter;

namespace Game;

/// <summary>All that can be reached from the city's screen.</summary>
internal static class CityWays
{
    /// <summary>
    /// The gate of the events button takes its level from this constant, whereas the Worship gate
    /// names a system in SystemOnOffManager. It is public so that other code can compare with the
    /// same number.
    /// </summary>
    public const int EventsLevel = 18;

    /// <summary>
    /// Names must differ, but windows may repeat: MailUI has two buttons. NextSteps and the closing
    /// of the city work only with a Window, since Take returns early without one; Worship therefore
    /// only asks the server in Prepare, and names its window as Answer. Closes shuts the city
    /// screen alone, ClosesWithWindows also what was opened from it, and an entry with neither
    /// leaves it open below. With is used only if Take gets no arguments; for the VIP button it
    /// gives at least 1, so VIP level 0 opens at 1 and level 7 at 7.
    /// </summary>
    public static IReadOnlyList<CityWay> All { get; } =
    [
        // Told apart by the names of their buttons.
        new("SevenDaysGoal", "SevenDaysGoalUI", Closes),
        new("07_Friend_Btn", "FriendUI", ClosesWithWindows)
        {
            Gate = FeatureGate.Friends,
            NextSteps = ["GuideStepFriend.TryCompleteStep3"],
        },
        new("05_Hero_Btn", "HeroListingUI", ClosesWithWindows)
        {
            Prepare = static () =>
            {
                // Prepare runs after the gate has let the player through and before the window is
                // asked for, so the flag is already set when HeroListingUI opens. The onClickHero
                // entry sets the same flag for FormationMainUI.
                Global.showHandBookInfo = true;
                // Completed here and not in NextSteps, because those follow only after the window
                // was asked for. It isn't a FirstStep either, which would count even when the
                // press is refused.
                GuideStepBase.TryComplete("GuideStep10.TryCompleteStep2Ex");
            },
        },
        new("RecommendCommodity", "RecommendCommodityUI"),
        new("goldGemBtn", "VIPUI"),
        new("10_Mail_Btn", "MailUI", ClosesWithWindows),
        new("btn_Mail", "MailUI", ClosesWithWindows),
        new("06_HeroFormation_Btn", "FormationMainUI", ClosesWithWindows)
        {
            NextSteps =
            [
                "GuideStep2.TryCompleteStep4", "GuideStep5.TryCompleteStep4", "GuideStep6.TryCompleteStep8", "GuideStep7.TryCompleteStep6",
                "GuideStep13.TryCompleteStep2", "GuideStepSkill.TryCompleteStep6", "GuideSupport.TryCompleteStep3", "GuideVemtRefine.TryCompleteStep2",
            ],
        },
        new("09_Recycle_Btn", "EquipRecycleUI", ClosesWithWindows) { FirstStep = "GuideRecycle.TryCompleteStep3" },
        new("WheelOfFortune", "WheelOfFortuneUI", Closes),
        new("GrowthFund", "GrowthFundUI", Closes),
        new("btn_Ranking") { Feature = "rankingUI" },
        new("goldAddBtn") { Prepare = static () => BuyResourcesMessage.Instance.BuyResRequest(ClientCore.ResShop.Type.T_Gold, true, null) },
        new("goldVitalityBtn") { Prepare = static () => BuyResourcesMessage.Instance.BuyResRequest(ClientCore.ResShop.Type.T_Vitality, true, null) },
        new("OnlineReward", "OnlineReward", Closes),
        new("SuperVip") { Prepare = static () => GameUpdate.Instance.Client?.getActivityInfo(EventID.SuperVip) },
        new("Sign", "SignUI", Closes)
        {
            FirstStep = "GuideSign.TryCompleteStep3",
            Prepare = static () => UGUI_SystemNoticeUI.IsFirstLogin = false,
        },
        new("08_Halidon_Btn", "HeroHalidomUI", ClosesWithWindows) { Gate = FeatureGate.Artifacts },
        new("InitialRecharge", "InitialRechargeUI"),
        new("DailyAchieve_Btn", "DailyAchieveUI", ClosesWithWindows)
        {
            Gate = FeatureGate.Quests,
            NextSteps = ["GuideStepDailyTask.TryCompleteStep3"],
        },
        new("11_Worship_Btn")
        {
            Answer = "WorshipUI",
            Gate = new(SOFT_StatueSystem, "The Worship system unlocks at Lv.{0}."),
            Prepare = static () => GameUpdate.Instance.Client?.getStatueInfo((int)ClientCore.StatueSystem.StatueType.ST_Arena),
        },
        new("Festival", "FestivalUI", Closes),
        new("04_Bag_Btn", "BagUI", ClosesWithWindows),
        new("VIPShop", "VIPShopUI", ClosesWithWindows),
        new("btn_Shop", "ShopUI", ClosesWithWindows) { NextSteps = ["GuideCommonShop.TryCompleteStep4"] },
        new("HeadBoard", "SystemUI"),
        new("halloffame_btn", "HallOfFameUI", ClosesWithWindows) { Gate = FeatureGate.Fame, FirstStep = "GuideHallOfFame.TryCompleteStep4" },
        new("btn_Arena", "ArenaSelectUI", Closes) { Gate = FeatureGate.Arena, Prepare = Click },
        new("03_Achieve_Btn", "AchievementUI", ClosesWithWindows)
        {
            Gate = FeatureGate.Quests with { Refusal = "Achievement unlocks at Lv.{0}." },
            NextSteps = ["GuideAchieve.TryCompleteStep3"],
        },
        new("07_EquipBag_Btn", "HeroEquipBagUI", ClosesWithWindows)
        {
            NextSteps = ["GuideStepEquipRefine.TryCompleteStep3", "GuideEquipUpstar.TryCompleteStep2"],
        },
        new("chatBtn", "ChatUI"),
        new("CDKey", "ActivityUI", Closes),
        new("TimeLimitCommodity", "TimeLimitCommodityUI", Closes),
        new("TopLeftToVipBtn", "VIPUI") { With = static () => new UGUI_VIPUI.Arguments { currentLevelIndex = Math.Max(1, Global.player?.VipLevel ?? 0) } },

        // Operations of the screen.
        new("onClickHolloksExplusion", "HolloksExpulsionUI", ClosesWithWindows) { FirstStep = "GuideHolloksExpulsion.TryCompleteStep4" },
        new("onClickVesmarSearch", "VesmarSearchUI", ClosesWithWindows) { Button = "search" },
        new("onClickChallengeDungeon", "ChallengeDungeonUI", ClosesWithWindows)
        {
            FirstStep = "GuideChallengeDungeon.TryCompleteStep5",
            Gate = FeatureGate.Challenges,
        },
        new("clickFestivalBtn", "FestivalUI", Closes),
        new("onClickGem", "JewelUI", ClosesWithWindows) { Button = "jewel_Btn", FirstStep = "GuideGem.TryCompleteStep3", Gate = FeatureGate.Jewels },
        new("onClickTraining", "TrainingUI", ClosesWithWindows)
        {
            Button = "trainingBtn",
            FirstStep = "GuideTraining.TryCompleteStep5",
            Gate = FeatureGate.Training,
        },
        new("OnClickAwakening", "AwakeningUI", ClosesWithWindows)
        {
            Button = "awakeningBtn",
            Gate = FeatureGate.Awakening,
        },
        new("onClickSpecialEquip", "SpecialBagUI", ClosesWithWindows)
        {
            Button = "specialBtn",
            FirstStep = "GuideSpecialEquip.TryCompleteStep5",
            Gate = FeatureGate.SpecialEquipment,
        },
        new("onClickLimitDraw", "CardDrawLimitUI", Closes),
        new("onClickDungeonUI", "DungeonSceneUI", Closes)
        {
            FirstStep = "GuideStep13.TryCompleteStep7",
            Prepare = Click,
        },
        new("onClickCardDraw", "CardDrawUI", Closes)
        {
            Prepare = Click,
            NextSteps = ["GuideStep1.TryCompleteStep9"],
        },
        new("onClickEquipDraw", "ItemDrawUI", Closes)
        {
            Button = "equipDrawBtn",
            Gate = FeatureGate.EquipmentDraw,
            Prepare = Click,
        },
        new("onClickPvPUI", "BattleSelectUI", Closes),
        new("onClickActionUI", "ActionSelectUI", Closes)
        {
            Button = "11_Activity_Btn",
            Gate = new("Event unlocks at Lv.{0}.", static () => EventsLevel),
            Prepare = static () => GuideStepBase.TryComplete(
                "GuideActivityDungeon.TryCompleteStep3", "GuideActivityExp.TryCompleteStep3", "GuideActivityMaterial.TryCompleteStep3",
                "GuideEndless.TryCompleteStep3", "GuideHunt.TryCompleteStep3", "GuideMoba.TryCompleteStep3",
                "GuideHolloksExpulsion.TryCompleteStep3", "GuideCommonShop.TryCompleteStep3"),
        },
        new("onClickSevenOpenPack", "SevenOpenPackUI", Closes),
        new("onClickGuildUI") { Button = "12_Guild_Btn", FirstStep = "GuideOrg.TryCompleteStep3", Feature = "GuildUI" },
        new("onClickHero", "FormationMainUI", ClosesWithWindows) { Prepare = static () => Global.showHandBookInfo = true },
        new("onClickFacebook", "FacebookUI", ClosesWithWindows),
        new("onClickMonthCard", "MonthCardUI", ClosesWithWindows),
        new("onClickSlotMachine", "SlotMachineUI", ClosesWithWindows),
        new("onClickTreasure", "WinTreasureUI", ClosesWithWindows),
        new("onClickAccumulative", "AccumulativeTopupUI", ClosesWithWindows),
        new("onClickBuyGems") { Prepare = static () => Message.Instance.sendNotice("Not open yet.") },
    ];

    /// <summary>
    /// Has to stand below All, as static members get their values in the order of the text; above
    /// it, All would still be null. Two entries with the same name make ToDictionary throw, and
    /// then the whole class can't be used, not just that entry.
    /// </summary>
    private static readonly Dictionary<string, CityWay> byName = All.ToDictionary(static w => w.Name);

    /// <summary>
    /// Gives null for an unknown name, so the caller must check before calling Take. Upper and
    /// lower case count: "OnClickAwakening" is found, "onClickAwakening" is not, though most other
    /// operations begin with a small letter. A null name throws.
    /// </summary>
    public static CityWay? Find(string name) => byName.GetValueOrDefault(name);

    /// <summary>
    /// Serves as Prepare for entries that need the click sound played for them. As Take runs
    /// Prepare only past the gate, a press on the arena button below its level doesn't play it from
    /// here.
    /// </summary>
    private static void Click() => UIManager.Instance.PlayerAudioOnClickButton();
}
