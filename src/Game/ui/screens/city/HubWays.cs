using ClientCore;
using static ClientCore.SystemOnOffManager.ESystemOnOffType;

namespace Game;

/// <summary>All that the window of the modes leads to, by the names of its buttons.</summary>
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
    }.ToDictionary(static way => way.Name);

    private static CityWay Way(string button, string window, FeatureGate? gate = null) =>
        new(button, window, CityAfter.Closes) { From = "ActionSelectUI", Gate = gate };
}
