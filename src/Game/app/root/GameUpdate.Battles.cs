/*
 * Leads from the question for a battle to the loading of its map. Ask keeps the errand under its
 * request; when a reply comes, its handler gets the errand back through ErrandOf, which also
 * decides whether a battle may begin at all. The handlers differ in where dungeon and map come
 * from: plain, crusade and guild stages share StartStage, which takes both from the dungeon's row.
 * Start then does the common set-up in Global and DungeonManager.
 */
using System.Globalization;
using System.Runtime.CompilerServices;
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
        [SR_MaxOstrevandCrusadeLevel] = UGUI_OstrevandCrusadeUI.AllCleared,
        [SR_OstrevandCrusadeFailed] = "None of these heroes can fight on. Take others, or reset the crusade.",
    };

    /// <summary>
    /// Nothing here removes an entry; it goes when its request is no longer referenced.
    /// </summary>
    private readonly ConditionalWeakTable<Request, Errand> errands = [];

    /// <summary>Asks for a battle. Only the answer to this question begins it, for this errand.</summary>
    internal void Ask(Request question, Errand errand)
    {
        // The errand is stored before the question is sent, so that the reply is sure to find it.
        // Add throws for a key it already has, so each question needs a Request of its own.
        errands.Add(question, errand);
        Client?.Send(question);
    }

    [Hears]
    private void onStartDungeon(
        Dungeon.StartResult result, int dungeonID, int timeLimitation, List<Dungeon.StarCondition> conditions, BattleData? battleData) =>
        StartStage(result, dungeonID, timeLimitation, conditions, battleData);

    [Hears(nameof(Client.OnStartOstrevandCrusadeBattle))]
    private void onStartOstrevandCursadeBattle(
        Dungeon.StartResult result, int dungeonID, int timeLimitation, List<Dungeon.StarCondition> conditions, BattleData? battleData) =>
        StartStage(result, dungeonID, timeLimitation, conditions, battleData);

    [Hears]
    private void onStartHolloksExpulsionBattle(
        Dungeon.StartResult result, int bossID, int bossLevel, int dungeonID, int timeLimitation, BattleData? battleData)
    {
        // An errand comes back only together with battle data, which is why battleData needs no
        // further null check below.
        if (ErrandOf(result, battleData) is not { } errand)
            return;
        // The first monster that is a boss, or whose row has the ID -1, sets the number of life
        // bars. A row with -1 counts as an unknown boss and gets 100.
        foreach (var card in battleData!.Monsters.Keys)
        {
            var row = Global.cardTemplateSet.getCardTemplate(card);
            if (!row.IsBoss && row.ID != -1)
                continue;
            UGUI_FightUI.mBossLifeBarCount = row.ID == -1 ? UnknownBossBars : row.LifeBarCount;
            break;
        }

        Start(errand, Global.dungeonSet.getDungeon(dungeonID), dungeonID, timeLimitation, [], battleData, WorldBossMap);
        UGUI_HolloksExpulsionUI.OpenBossPage = true;
    }

    [Hears(nameof(Client.OnStartGuildDungeon))]
    private void onStartGuildDungeon(
        GuildSystem.Result result, int dungeonID, int timeLimitation, List<Dungeon.StarCondition> conditions, BattleData? battleData)
    {
        // Guild dungeons answer with a result type of their own. Once its refusals are dealt with,
        // StartStage gets SR_Ok, and ErrandOf has only the battle data, the current dungeon and
        // the errand left to check.
        if (!Refusals.Guild.Tell(result))
            StartStage(SR_Ok, dungeonID, timeLimitation, conditions, battleData);
    }

    [Hears]
    private void onStartVesmarSearchDungeon(
        Dungeon.StartResult result, int dungeonID, int timeLimitation, List<Dungeon.StarCondition> conditions,
        OrderedDictionary<VesmarSearch.TechnologyType, int> technologies, BattleData? battleData)
    {
        if (ErrandOf(result, battleData) is not { } errand)
            return;
        var row = Global.dungeonSet.getDungeon(dungeonID);
        // Game type and dungeon type come from the battle data instead of the row, so the check in
        // Start judges the kind of battle that the server sent. The map comes from there, too.
        Dungeon dungeon = new()
        {
            ID = dungeonID, Name = row.Name, DungeonIsBoss = row.DungeonIsBoss, DungeonGameType = battleData!.GameType, DungeonType = battleData.DungeonType,
        };
        Start(errand, dungeon, dungeonID, timeLimitation, conditions, battleData, battleData.MapID);

        // The set-up has taken those of the battle before away.
        foreach (var (technology, level) in technologies)
            Global.technologies[technology] = level;
    }

    private void StartStage(
        Dungeon.StartResult result, int dungeonID, int timeLimitation, List<Dungeon.StarCondition> conditions, BattleData? battleData)
    {
        if (ErrandOf(result, battleData) is not { } errand)
            return;
        var dungeon = Global.dungeonSet.getDungeon(dungeonID);
        // SceneUrl must hold the number of the map as text: "12" loads map 12, and anything that
        // isn't a whole number ends in the notice.
        if (int.TryParse(dungeon.SceneUrl, CultureInfo.InvariantCulture, out var map))
            Start(errand, dungeon, dungeonID, timeLimitation, conditions, battleData!, map);
        else
            Message.Instance.sendNotice("The dungeon does not exist.");
    }

    /// <summary>
    /// The errand whose battle begins now; else says why none does. While one is fought, the reply to an impatient second click begins none.
    /// </summary>
    private Errand? ErrandOf(Dungeon.StartResult result, BattleData? battleData)
    {
        // Looked up even for a refusal, because WrongHeroes needs the errand to name the heroes
        // allowed. It is null when the question didn't go through Ask.
        var errand = Client?.Question is { } question && errands.TryGetValue(question, out var asking) ? asking : null;
        // With SR_Ok but no battle data, or with a dungeon already current, the reply is dropped
        // without a notice.
        if (result == SR_Ok)
            return battleData is not null && DungeonManager.Instance.CurDungeon is null ? errand : null;
        if (result == SR_CardTypeError)
            Message.Instance.sendNotice(WrongHeroes(errand));
        else
            refusals.Tell(result);
        return null;
    }

    /// <summary>
    /// Without an errand, or with one that has no such limit, the general text is used.
    /// </summary>
    private static string WrongHeroes(Errand? errand) => errand?.Heroes switch
    {
        ActivityDungeon.Type.T_StrengthOnly => "Challenge by using MT heroes only.",
        ActivityDungeon.Type.T_AgilityOnly => "Challenge by using SUP heroes only.",
        ActivityDungeon.Type.T_IntellectOnly => "Challenge by using DPS heroes only.",
        _ => "Card type error",
    };

    private void Start(
        Errand errand, Dungeon dungeon, int dungeonID, int timeLimitation, List<Dungeon.StarCondition> conditions, BattleData battleData, int map)
    {
        // Checked before this method changes anything, so a refused kind leaves errand, dungeon
        // and battle data as they were.
        if (!DungeonRules.Has(dungeon.DungeonGameType))
        {
            Log.Error($"Nobody knows how dungeon {dungeonID} is fought: {dungeon.DungeonGameType}");
            Message.Instance.sendNotice("Battles of this kind are not open yet.");
            return;
        }

        // This must come before Global.battleData is set below, or the condition would never hold.
        // While the data of an earlier battle still stands, the dungeon ID noted then is kept and
        // nothing is reported.
        if (Global.battleData is null)
        {
            NtModule?.dungeonStart(dungeonID);
            Global.curDungeonID = dungeonID;
        }

        // Whoever repeats a battle goes with the same errand.
        errand.Newcomer = null;
        errand.Prepare(battleData);
        DungeonManager.Begin(dungeon, errand, timeLimitation);
        Global.battleData = battleData;
        Global.beginBattleRecord();
        Global.conditions = conditions;
        // Loading comes last, when dungeon, battle data and conditions are in place for the new
        // map.
        SceneManager.Instance.StartLoadMap(map, errand.Map);
    }
}
