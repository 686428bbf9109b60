using ClientCore;
using static ClientCore.SystemOnOffManager.ESystemOnOffType;

namespace Game;

/// <summary>All that the windows of the modes lead to, by the names of their buttons.</summary>
internal static class HubWays
{
    public const string Boss = "holloksExpulsion";
    public const string Tower = "wayoftower";

    public static IReadOnlyDictionary<string, CityWay> All { get; } = new CityWay[]
    {
        Way("endlessTowerBtn", "OstrevandCrusadeUI", new(SOFT_EndlessTower, "Ostrevand Crusade unlocks at Lv.{0}.")) with
        {
            Dot = WhatCanDoType.WCDT_Endless,
            NextSteps = ["GuideEndless.TryCompleteStep4"],
        },
        Way("activeBtn", "ActiveDungeonUI", new(SOFT_ActiveDungeon, "Daily Event unlocks at Lv.{0}.")) with
        {
            Dot = WhatCanDoType.WCDT_ActivityDungeon,
            NextSteps = ["GuideActivityDungeon.TryCompleteStep4", "GuideActivityExp.TryCompleteStep4", "GuideActivityMaterial.TryCompleteStep4"],
        },
        Way(Tower, "WayOfTower", new(SOFT_TimeTravel, "Training Center unlocks at Lv.{0}.")) with { NextSteps = ["GuideMoba.TryCompleteStep4"] },
        Way(Boss, "HolloksExpulsionUI", new(SOFT_HolloksExpulsion, "Holloks Expulsion unlocks at Lv.{0}.")) with { FirstStep = "GuideHolloksExpulsion.TryCompleteStep4" },
        Way("PvpBtn", "PvPBattleUI", new(SOFT_PVP, "Real-time Battle unlooks at Lv.{0}.")) with
        {
            FirstStep = "GuidePVP.TryCompleteStep4",
            With = static () => new UGUI_PvPBattleUI.Arguments { mEnterType = UGUI_PvPBattleUI.TypeEnter.PvPEnter },
        },
        Way("PvEBtn", "PvPBattleUI") with
        {
            FirstStep = "GuidePVE.TryCompleteStep4",
            With = static () => new UGUI_PvPBattleUI.Arguments { mEnterType = UGUI_PvPBattleUI.TypeEnter.PvEEnter },
        },
        Way("mineBtn", "MineMainUI", new(SOFT_Mine, "Feeding Ground unlocks at Lv.{0}.")) with { Dot = WhatCanDoType.WCDT_Mine, NextSteps = ["GuideHunt.TryCompleteStep4"] },
        Way("shopBtn", "ShopUI", new(SOFT_Shop, "Mysterious Shop unlocks at Lv.{0}.")) with { FirstStep = "GuideCommonShop.TryCompleteStep4" },
        Way("ArenaBtn", "ArenaUI") with { From = "ArenaSelectUI", Dot = WhatCanDoType.WCDT_Arena },
        Way("FeedingGroundBattle", "FeedingGroundBattleUI", new(SOFT_SummitArena, "Vivovuz Iverir Aduvoz unlocks at Lv.{0}")) with
        {
            From = "ArenaSelectUI",
            FirstStep = "GuideFeedingGroundBattle.TryCompleteStep5",
        },
        Way("teamBattle", "PvPBattleUI", new(SOFT_PVP, "Hit Lv.{0} or lower enemies.")) with
        {
            From = "BattleSelectUI",
            With = static () => new UGUI_PvPBattleUI.Arguments { mEnterType = UGUI_PvPBattleUI.TypeEnter.PvPEnter },
        },
        Way("arena", "ArenaUI", new(SOFT_Arena, "Arena unlocks at Lv.{0}.")) with { From = "BattleSelectUI", Dot = WhatCanDoType.WCDT_Arena },
        Way("heroesCraft"),
        Way("trainingTower", "WayOfTower", new(SOFT_TimeTravel, "Training Center unlocks at Lv.{0}.")) with { From = "BattleSelectUI" },
    }.ToDictionary(static way => way.Name);

    private static CityWay Way(string button, string? window = null, FeatureGate? gate = null) =>
        new(button, window, CityAfter.Closes) { From = "ActionSelectUI", Gate = gate };
}
