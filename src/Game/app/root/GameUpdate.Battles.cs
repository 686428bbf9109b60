using System.Globalization;
using ClientCore;
using Engine;
using static ClientCore.Dungeon.StartResult;

namespace Game;

// How battles against the environment begin.
public sealed partial class GameUpdate
{
    private const int WorldBossMap = 33;

    /// <summary>How many bars the life of an unknown boss takes.</summary>
    private const int UnknownBossBars = 100;

    /// <summary>Why a battle does not begin. Whatever else is wrong, the window that asked for it tells.</summary>
    private static readonly Refusals<Dungeon.StartResult> refusals = new()
    {
        [SR_Unknown] = "System error: Unknown",
        [SR_NoEnoughChallgenNum] = "Not enough challenge attempts!",
        [SR_LevelLimitation] = "Level Restriction",
        [SR_NotOpen] = "Locked",
        [SR_MemberError] = "System error: Member Error",
        [SR_ExtraMemberError] = "System error: Extra Member Error",
        [SR_Colddown] = "Cooling down...",
    };

    [Hears]
    private void onStartDungeon(
        Dungeon.StartResult result, int dungeonID, int timeLimitation, List<Dungeon.StarCondition> conditions, BattleData? battleData) =>
        StartStage(StageErrand.Of, result, dungeonID, timeLimitation, conditions, battleData);

    [Hears(nameof(Client.OnStartOstrevandCrusadeBattle))]
    private void onStartOstrevandCursadeBattle(
        Dungeon.StartResult result, int dungeonID, int timeLimitation, List<Dungeon.StarCondition> conditions, BattleData? battleData) =>
        StartStage(static _ => new CrusadeErrand(), result, dungeonID, timeLimitation, conditions, battleData);

    [Hears]
    private void onStartHolloksExpulsionBattle(
        Dungeon.StartResult result, int bossID, int bossLevel, int dungeonID, int timeLimitation, BattleData? battleData)
    {
        if (!MayStart(result, battleData))
            return;
        foreach (var card in battleData!.Monsters.Keys)
        {
            var row = Global.cardTemplateSet.getCardTemplate(card);
            if (!row.IsBoss && row.ID != -1)
                continue;
            UGUI_FightUI.mBossLifeBarCount = row.ID == -1 ? UnknownBossBars : row.LifeBarCount;
            break;
        }

        Start(new WorldBossErrand(), Global.dungeonSet.getDungeon(dungeonID), dungeonID, timeLimitation, [], battleData, WorldBossMap);
        UGUI_HolloksExpulsionUI.OpenBossPage = true;
    }

    [Hears(nameof(Client.OnStartGuildDungeon))]
    private void onStartGuildDungeon(
        GuildSystem.Result result, int dungeonID, int timeLimitation, List<Dungeon.StarCondition> conditions, BattleData? battleData)
    {
        if (result != GuildSystem.Result.R_Ok)
            Refusals.Guild.Tell(result);
        else
            StartStage(_ => new GuildBossErrand(new GuildDungeonData(dungeonID, battleData!.UUID)), SR_Ok, dungeonID, timeLimitation, conditions, battleData);
    }

    [Hears]
    private void onStartVesmarSearchDungeon(
        Dungeon.StartResult result, int dungeonID, int timeLimitation, List<Dungeon.StarCondition> conditions,
        OrderedDictionary<VesmarSearch.TechnologyType, int> technologies, BattleData? battleData)
    {
        if (!MayStart(result, battleData))
            return;
        var dungeon = new Dungeon { ID = dungeonID, DungeonGameType = battleData!.GameType, DungeonType = battleData.DungeonType };
        Start(new CitySearchErrand(), dungeon, dungeonID, timeLimitation, conditions, battleData, battleData.MapID);

        // The set-up has taken those of the battle before away.
        foreach (var (technology, level) in technologies)
            Global.technologies[technology] = level;
    }

    private void StartStage(
        Func<Dungeon.Type, Errand> errand, Dungeon.StartResult result, int dungeonID, int timeLimitation, List<Dungeon.StarCondition> conditions,
        BattleData? battleData)
    {
        if (!MayStart(result, battleData))
            return;
        var dungeon = Global.dungeonSet.getDungeon(dungeonID);
        if (int.TryParse(dungeon.SceneUrl, CultureInfo.InvariantCulture, out var map))
            Start(errand(dungeon.DungeonType), dungeon, dungeonID, timeLimitation, conditions, battleData!, map);
        else
            Message.Instance.sendNotice($"ID={dungeonID}dungeon cannot be found in the configuration.");
    }

    /// <summary>Says why a battle does not begin. While one is fought, the reply to an impatient second click is none.</summary>
    private bool MayStart(Dungeon.StartResult result, BattleData? battleData)
    {
        if (result == SR_Ok)
            return battleData is not null && DungeonManager.Instance.CurDungeon is null;
        if (result == SR_CardTypeError)
            Message.Instance.sendNotice(WrongHeroes());
        else
            refusals.Tell(result);
        return false;
    }

    private static string WrongHeroes() => UGUI_FormationFightUI.activityDungeonType switch
    {
        ActivityDungeon.Type.T_StrengthOnly => "Challenge by using MT heroes only.",
        ActivityDungeon.Type.T_AgilityOnly => "Challenge by using SUP heroes only.",
        ActivityDungeon.Type.T_IntellectOnly => "Challenge by using DPS heroes only.",
        _ => "Card type error",
    };

    private void Start(
        Errand errand, Dungeon dungeon, int dungeonID, int timeLimitation, List<Dungeon.StarCondition> conditions, BattleData battleData, int map)
    {
        if (!DungeonRules.Has(dungeon.DungeonGameType))
        {
            Log.Error($"Nobody knows how dungeon {dungeonID} is fought: {dungeon.DungeonGameType}");
            Message.Instance.sendNotice("Battles of this kind are not open yet.");
            return;
        }

        if (Global.battleData is null)
        {
            NtModule?.dungeonStart(dungeonID);
            Global.curDungeonID = dungeonID;
        }

        DungeonManager.Begin(dungeon, errand, timeLimitation);
        Global.battleData = battleData;
        Global.beginBattleRecord();
        Global.conditions = conditions;
        SceneManager.Instance.StartLoadMap(map, errand.Map);
    }
}
