/*
 * Ties each battle request to the errand that asked for it, and turns the server's replies into a
 * running battle or a result window. Ask files the errand under its request; the start handlers
 * get it back through ErrandOf, pick a dungeon and a map, and pass them to Start, which fills the
 * globals and loads the map. The finish handlers go through Finish, which lets a reply through
 * only if its battle id is that of Global.battleData. That global therefore links both halves:
 * Start sets it, and Finish compares against it.
 */
using System.Globalization;
using System.Runtime.CompilerServices;
using ClientCore;
using Engine;
using static ClientCore.Dungeon.StartResult;

namespace Game;

/// <summary>What the server answers of battles against the environment: how they begin, and what becomes of those that were fought.</summary>
public sealed partial class BattleAnswers
{
    private const int WorldBossMap = 33;
    private const int FinishedWithReply = 0;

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
    /// The table holds its requests weakly and compares them by reference. An errand whose question
    /// is never answered goes away with the request, so nothing here has to remove it.
    /// </summary>
    private readonly ConditionalWeakTable<Request, Errand> errands = [];

    public static BattleAnswers Instance => Runtime.Current.Single<BattleAnswers>();

    private static Client? Client => GameUpdate.Instance.Client;

    private static NtModule? NtModule => GameUpdate.Instance.NtModule;

    /// <summary>Asks for a battle. Only the answer to this question begins it, for this errand.</summary>
    internal void Ask(Request question, Errand errand)
    {
        // Filed before sending, so that the reply can find the errand. Add throws on a request
        // that is already in the table, so a second attempt needs a new request object.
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
        // A returned errand also guarantees that battleData is not null, which the lines below
        // rely on.
        if (ErrandOf(result, battleData) is not { } errand)
            return;
        // The first card that is a boss, or whose row has ID -1, decides the number of life bars,
        // and the search ends there. Row -1 gives 100 bars, a known boss his LifeBarCount. If no
        // card fits, the count stays as it was.
        foreach (var card in battleData!.Monsters.Keys)
        {
            var row = Global.cardTemplateSet.getCardTemplate(card);
            if (!row.IsBoss && row.ID != -1)
                continue;
            UGUI_FightUI.mBossLifeBarCount = row.ID == -1 ? UnknownBossBars : row.LifeBarCount;
            break;
        }

        // There are no star conditions in this reply, so an empty list goes in, and the map is
        // fixed instead of being read from the dungeon's row.
        Start(errand, Global.dungeonSet.getDungeon(dungeonID), dungeonID, timeLimitation, [], battleData, WorldBossMap);
        UGUI_HolloksExpulsionUI.OpenBossPage = true;
    }

    [Hears(nameof(Client.OnStartGuildDungeon))]
    private void onStartGuildDungeon(
        GuildSystem.Result result, int dungeonID, int timeLimitation, List<Dungeon.StarCondition> conditions, BattleData? battleData)
    {
        // A refusal by the guild is told here and ends the matter. Otherwise SR_Ok takes the place
        // of the guild's own result, so that StartStage still checks the errand, the battle data
        // and whether a battle is running.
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
        // Built by hand because the table's row supplies only the name and the boss flag. The game
        // type and dungeon type come from the reply, and Start chooses by that game type whether
        // the battle can be fought.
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
        // SceneUrl must hold a whole number, which is the map's number: "33" loads map 33. With
        // any other text nothing is started and the player gets a notice.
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
        // The errand is found through the question that the client holds at this moment, not
        // through anything in the reply. It is null without a client, or if that question did not
        // come through Ask.
        var errand = Client?.Question is { } question && errands.TryGetValue(question, out var asking) ? asking : null;
        // A positive reply without battle data, or one that comes while a dungeon is current,
        // yields null without a word to the player.
        if (result == SR_Ok)
            return battleData is not null && DungeonManager.Instance.CurDungeon is null ? errand : null;
        // This refusal is kept apart from the table because its wording depends on which heroes
        // the errand allows.
        if (result == SR_CardTypeError)
            Message.Instance.sendNotice(WrongHeroes(errand));
        else
            refusals.Tell(result);
        return null;
    }

    /// <summary>
    /// Without an errand, or with a kind of heroes not listed here, the general text is used.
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
        // Tested before anything is changed, so that a battle without known rules leaves the
        // globals and the errand as they were.
        if (!DungeonRules.Has(dungeon.DungeonGameType))
        {
            Log.Error($"Nobody knows how dungeon {dungeonID} is fought: {dungeon.DungeonGameType}");
            Message.Instance.sendNotice("Battles of this kind are not open yet.");
            return;
        }

        // This has to be asked before battleData is assigned further down. If data of an earlier
        // battle is still set, the start is not reported and curDungeonID keeps its value, which
        // Finish later reports.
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
        // Loading comes last: ShowVSByType gives up on the new map unless both the current dungeon
        // and Global.battleData are there.
        SceneManager.Instance.StartLoadMap(map, errand.Map);
    }

    [Hears]
    private void onFinishDungeon(bool ok, bool win, string uuid, Dungeon.Settlement? settlement) =>
        Finish(ok, uuid, () =>
        {
            // These steps run only if Finish accepts the reply, so a late or foreign one moves no
            // guide step. The guide is checked before the result window is told, and only after a
            // victory.
            if (win)
                DungeonManager.Instance.checkGuideStep();
            GameManager.Instance.mFightUI?.FightEnd(win, settlement!);
        });

    [Hears]
    private void onFinishVesmarSearchDungeon(bool ok, bool win, string uuid, Dungeon.Settlement? settlement) =>
        Finish(ok, uuid, () => GameManager.Instance.mFightUI?.FightEnd(win, settlement!));

    [Hears]
    private void onFinishHolloksExpulsionBattle(bool ok, bool win, int changedScore, int curScore, string battleUUID) =>
        Finish(ok, battleUUID, () => GameManager.Instance.mFightUI?.HolloksExpulsionFightEnd(win, changedScore, curScore));

    [Hears(nameof(Client.OnFinishGuildDungeon))]
    private void onFinishGuildDungeon(GuildSystem.Result result, GuildDungeon.GuildDungeonSettlement? settlement)
    {
        // The reply itself carries no battle id, so it is taken from the request that the client
        // holds as its question.
        var uuid = (Client?.Question as C2S_FinishGuildDungeon)?.BattleUUID ?? "";
        // A missing settlement counts as failure. Then the guild's own refusal text replaces the
        // general notice.
        Finish(settlement is not null, uuid, () => GameManager.Instance.mFightUI?.GuildDungeonFinish(settlement!), () => Refusals.Guild.Tell(result));
    }

    /// <summary>Only the first answer to the battle that is shown counts; others were answered before or left.</summary>
    private void Finish(bool ok, string uuid, Action showResult, Action? tellWhy = null)
    {
        // The id is compared first, so TakeAnswer is not even called for a reply to another
        // battle.
        if (Global.battleData?.UUID != uuid || !DungeonManager.Instance.TakeAnswer())
            return;
        Global.AutoCommonAttack = false;
        if (!ok)
        {
            // The way back closes all windows.
            DungeonManager.Instance.onLeaveDungeon();
            if (tellWhy is null)
                Message.Instance.sendNotice("Dungeon data error, please try again later.");
            else
                tellWhy();
            return;
        }

        showResult();
        // Reported only for replies that were accepted and ok; a failed one has left the dungeon
        // and returned above.
        NtModule?.dungeonFinish(Global.curDungeonID, FinishedWithReply);
    }

    [Hears]
    private void onGetHolloksExpulsionInfo(HolloksExpulsion.Info info)
    {
        // The info opens a window only if it was asked for with this flag set. The flag is cleared
        // at once, so a further reply does not open the window again.
        if (!Global.isSendFromAchieve)
            return;
        Global.isSendFromAchieve = false;
        if (info.Valid)
            UIManager.Instance.OpenUIAsync("HolloksExpulsionUI", static (_, _) => UIManager.Instance.CloseUI("DailyTaskUI"));
        else
            Message.Instance.sendNotice("Holloks Expulsion is not started yet.");
    }

    /// <summary>
    /// The siege and season rewards are copied into plain dictionaries, which do not promise to
    /// keep the order. The win and lose lists are stored as the same objects that came in.
    /// </summary>
    [Hears]
    private void onFGGetGameRewards(
        int gameID, List<Reward> winRewards, List<Reward> loseRewards, OrderedDictionary<int, List<Reward>> siegeRewards,
        OrderedDictionary<int, List<Reward>> seasonRewards)
    {
        (Global.winRewards, Global.loseRewards) = (winRewards, loseRewards);
        (Global.siegeRewards, Global.seasonRewards) = (siegeRewards.ToDictionary(), seasonRewards.ToDictionary());
    }
}
