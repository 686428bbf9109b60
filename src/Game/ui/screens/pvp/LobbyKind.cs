using ClientCore;
using static ClientCore.BattleGame.GameType;
using static ClientCore.ResShop.Type;
using static ClientCore.SystemOnOffManager.ESystemOnOffType;
using static Game.PvPBattleGameType;

namespace Game;

/// <summary>A kind of real-time battle: what players read of it, and how they come into it.</summary>
/// <param name="Game">What the battle server calls it.</param>
/// <param name="Picture">A row of the pictures of modes.</param>
internal sealed record LobbyKind(PvPBattleGameType Type, BattleGame.GameType Game, string Picture, string Name, string Description)
{
    public static IReadOnlyDictionary<PvPBattleGameType, LobbyKind> All { get; } = new LobbyKind[]
    {
        new(PvPBGT_None, GT_Normal, "pvp", "", ""),
        new(PvPBGT_PlayerVsElectron, GT_Defense, "siege", "Jungle Blood", "Defeat your opponent and become the owner of this place.")
        {
            HasRooms = true, Gate = new(SOFT_PVP_Siege, "Battle Points Mode opens at Lv.{0}"),
        },
        new(PvPBGT_SoloBattle, GT_Solo, "solo", "Solo Battle", "One hero each. The first to defeat the other three times wins."),
        new(PvPBGT_TeamVsTeam, GT_Normal, "duo", "2V2", "A strong person will not be defeated in the Arena!")
        {
            HasRooms = true, Gate = new(SOFT_PVP_Nomal, "Unlock at Lv.{0}"), Purchase = T_PVPNormal,
        },
        new(PvPBGT_TeamDestoryTower, GT_Tower, "towers", "Tower Battle", "Guard the base and prevent it from being attacked.") { HasRooms = true },
        new(PvPBGT_DeathMatch, GT_DeathMatch, "match", "Death Match", "Be the last survivor to win!")
        {
            Gate = new(SOFT_PVP_DeathMatch, "Death Match unlocks at Lv.{0}"), Purchase = T_PvPDeathMatchNum,
            Team = static () => new UGUI_DungeonArrayUI.Arguments { Errand = new DeathMatchErrand() },
        },
        new(PvPBGT_PlayerVsElectronSiege, GT_Siege, "siege", "Battle Points Mode", "Kill more monsters in the given time to receive more points.")
        {
            HasRooms = true, Gate = new(SOFT_PVP_Siege, "Battle Points Mode opens at Lv.{0}"), Purchase = T_PvPSiegeNum, LeadsMainTeam = true,
        },
        new(PvPBGT_TeamAttackBoss, GT_Boss, "group", "Group Fight", "Fight random boss combinations together with your comrades to see which team member is the best damage dealer!")
        {
            HasRooms = true, Gate = FeatureGate.GroupFight, Purchase = T_PvPBossNum,
        },
        new(PvPBGT_Herocraft, GT_Herocraft, "craft", "", ""),
        new(PvPBGT_SingleLine, GT_SingleTower, "lane", "Abyss of Ice", "Fight, summoner, and shatter the enemy's crystal!")
        {
            Gate = new(SOFT_PVP_SingleLine, "Abyss of Ice opens at Lv.{0}"), Purchase = T_SingleTower,
            Team = static () => new UGUI_FormationFightUI.Arguments(new LaneErrand()),
        },
    }.ToDictionary(static kind => kind.Type);

    public FeatureGate? Gate { get; init; }

    /// <summary>Players look for fellows before they look for opponents.</summary>
    public bool HasRooms { get; init; }

    /// <summary>What diamonds buy when the attempts are used up.</summary>
    public ResShop.Type Purchase { get; init; } = T_Count;

    /// <summary>Where the heroes are chosen, and what for.</summary>
    public Func<WindowArguments> Team { get; init; } = static () => new UGUI_DungeonArrayUI.Arguments { Errand = new LobbyErrand() };

    /// <summary>The heroes who are chosen are the main team from then on.</summary>
    public bool LeadsMainTeam { get; init; }
}
