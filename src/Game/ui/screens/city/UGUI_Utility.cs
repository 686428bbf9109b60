using ClientCore;
using static ClientCore.SystemOnOffManager.ESystemOnOffType;

namespace Game;

/// <summary>The way into a feature from anywhere in the game.</summary>
public static class UGUI_Utility
{
    private const string Crusade = "OstrevandCrusadeUI";

    private static readonly Dictionary<string, FeatureGate[]> gates = new()
    {
        ["ActiveDungeonUI"] = [FeatureGate.Events],
        ["HolloksExpulsionUI"] = [FeatureGate.Expulsion],
        ["ArenaUI"] = [FeatureGate.Arena],
        ["ShopUI"] = [FeatureGate.Shop],
        ["WayOfTower"] = [FeatureGate.Tower],
        ["rankingUI"] = [new(SOFT_Rank, "Ranking unlocks at Lv.{0}.")],
        ["MineUI"] = [FeatureGate.Mines],
        ["MineUIEx"] = [FeatureGate.Hunting],
        ["PvPBattleUI"] = [FeatureGate.Battles],
        ["GuildUI"] = [FeatureGate.Guild],
        ["ItemDrawUI"] = [FeatureGate.EquipmentDrawVip, FeatureGate.EquipmentDraw],
        [Crusade] = [FeatureGate.Crusade],
        ["FeedingGroundBattleUI"] = [FeatureGate.Summit],
    };

    /// <summary>Opens the window of a feature in place of the city's screen, if the player has come so far.</summary>
    /// <param name="isSceneBulid">Without effect.</param>
    /// <param name="arguments">What the window is opened with.</param>
    /// <param name="from">The window that leads there; none for the one in front.</param>
    public static void GotoDungeonByName(string openName, BulidNameType nameType, bool isSceneBulid, WindowArguments? arguments = null, string? from = null)
    {
        var name = openName.Replace("CavernsOfTimeUI", "ActiveDungeonUI");
        if (name == "rankingUI" && !Global.features.Contains(GameFeature.GF_Ranking))
            return;
        if (!LetPass(name) || nameType == BulidNameType.endlessTower && name != Crusade && !LetPass(Crusade))
            return;
        if (name == "MineUIEx")
            name = "HuntingUI";
        UIManager.Instance.PlayerAudioOnClickButton();
        if (name.Length > 0 && UIManager.Instance.LetPass(name))
            UIManager.Instance.OpenAnew(name, name == "VIPUI" ? null : Leave, Prepare(name) ?? arguments, from);
    }

    /// <summary>What keeps players of low levels from a feature.</summary>
    internal static FeatureGate? GateOf(string name) => gates.GetValueOrDefault(name)?[^1];

    private static bool LetPass(string name) => gates.GetValueOrDefault(name, []).All(static gate => gate.LetPass());

    private static void Leave(string window, UIBase opened)
    {
        UGUI_MainUI.CloseSubWindows(window);
        UIManager.Instance.CloseUI("MainUI");
    }

    private static UGUI_DungeonArrayUI.Arguments? Prepare(string name)
    {
        if (name == "MineUI")
            return null;
        if (name == "ArenaUI")
            UGUI_MainUI.noChallenge = false;
        if (name != "DungeonArrayUI")
            return null;

        // The team that works in a mine.
        UIManager.Instance.CloseUI("MineMainUI");
        RobManager.Instance.disabelSceneCollider();
        return new() { Errand = new MineErrand() };
    }
}
