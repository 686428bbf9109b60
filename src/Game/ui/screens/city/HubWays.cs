/*
 * Maps the name of each mode's button to a CityWay, which holds the window to open, the feature
 * that gates it and the names of tutorial steps tied to it. HubCard finds its entry by the name of
 * its scene object, so a button renamed in the scene but not here makes that lookup throw. Entries
 * begin with the defaults of the Way helper and change what differs through "with". The table is
 * built once, when the class is first used.
 */
using ClientCore;

namespace Game;

/// <summary>All that the windows of the modes lead to, by the names of their buttons.</summary>
internal static class HubWays
{
    /// <summary>
    /// UGUI_ActionSelectUI finds two of its cards by these constants, so they must match both the
    /// keys below and the names in the scene.
    /// </summary>
    public const string Boss = "holloksExpulsion";
    public const string Tower = "wayoftower";

    /// <summary>
    /// ToDictionary throws on a repeated name, which would keep the whole class from loading, so a
    /// name must be unique even across different From windows. Case counts: "ArenaBtn" and "arena"
    /// are two keys, though both open ArenaUI.
    /// </summary>
    public static IReadOnlyDictionary<string, CityWay> All { get; } = new CityWay[]
    {
        Way("endlessTowerBtn", "OstrevandCrusadeUI", FeatureGate.Crusade) with
        {
            Dot = WhatCanDoType.WCDT_Endless,
            NextSteps = ["GuideEndless.TryCompleteStep4"],
        },
        Way("activeBtn", "ActiveDungeonUI", FeatureGate.Events) with
        {
            Dot = WhatCanDoType.WCDT_ActivityDungeon,
            NextSteps = ["GuideActivityDungeon.TryCompleteStep4", "GuideActivityExp.TryCompleteStep4", "GuideActivityMaterial.TryCompleteStep4"],
        },
        Way(Tower, "WayOfTower", FeatureGate.Tower) with { NextSteps = ["GuideMoba.TryCompleteStep4"] },
        Way(Boss, "HolloksExpulsionUI", FeatureGate.Expulsion) with
        {
            Dot = WhatCanDoType.WCDT_WorldBossReward,
            FirstStep = "GuideHolloksExpulsion.TryCompleteStep4",
        },
        Way("PvpBtn", "PvPBattleUI", FeatureGate.Battles) with
        {
            FirstStep = "GuidePVP.TryCompleteStep4",
            With = static () => new UGUI_PvPBattleUI.Arguments { mEnterType = UGUI_PvPBattleUI.TypeEnter.PvPEnter },
        },
        Way("PvEBtn", "PvPBattleUI", FeatureGate.Machines) with
        {
            FirstStep = "GuidePVE.TryCompleteStep4",
            With = static () => new UGUI_PvPBattleUI.Arguments { mEnterType = UGUI_PvPBattleUI.TypeEnter.PvEEnter },
        },
        Way("mineBtn", "MineMainUI", FeatureGate.Mines) with { Dot = WhatCanDoType.WCDT_Mine, NextSteps = ["GuideHunt.TryCompleteStep4"] },
        Way("shopBtn", "ShopUI", FeatureGate.Shop) with { FirstStep = "GuideCommonShop.TryCompleteStep4" },
        Way("ArenaBtn", "ArenaUI") with { From = "ArenaSelectUI", Dot = WhatCanDoType.WCDT_Arena },
        Way("FeedingGroundBattle", "FeedingGroundBattleUI", FeatureGate.Summit) with
        {
            From = "ArenaSelectUI",
            FirstStep = "GuideFeedingGroundBattle.TryCompleteStep5",
        },
        Way("teamBattle", "PvPBattleUI", FeatureGate.Battles) with
        {
            From = "BattleSelectUI",
            FirstStep = "GuidePVP.TryCompleteStep4",
            With = static () => new UGUI_PvPBattleUI.Arguments { mEnterType = UGUI_PvPBattleUI.TypeEnter.PvPEnter },
        },
        Way("arena", "ArenaUI", FeatureGate.Arena) with { From = "BattleSelectUI", Dot = WhatCanDoType.WCDT_Arena },
        Way("heroesCraft", "HeroesCraftUI") with { From = "BattleSelectUI" },
        Way("trainingTower", "WayOfTower", FeatureGate.Tower) with { From = "BattleSelectUI", NextSteps = ["GuideMoba.TryCompleteStep4"] },
    }.ToDictionary(static way => way.Name);

    /// <summary>
    /// Without a gate, HubCard never locks the card.
    /// </summary>
    private static CityWay Way(string button, string? window = null, FeatureGate? gate = null) =>
        new(button, window, CityAfter.Closes) { From = "ActionSelectUI", Gate = gate };
}
