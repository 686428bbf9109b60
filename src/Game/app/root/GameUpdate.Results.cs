/*
 * Handles the server's answers about finished battles, and two related pieces of news. The battle
 * handlers differ in what they show and pass that as a delegate to Finish, which decides whether
 * the answer still counts. Finish then either leaves the dungeon with a notice or shows the result
 * and tells NtModule. The remaining handlers open the expulsion window when it was asked for, and
 * store reward lists in Global.
 */
using ClientCore;

namespace Game;

// What the server makes of the battles that were fought.
public sealed partial class GameUpdate
{
    private const int FinishedWithReply = 0;

    [Hears]
    private void onFinishDungeon(bool ok, bool win, string uuid, Dungeon.Settlement? settlement) =>
        Finish(ok, uuid, () =>
        {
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
        // The answer itself carries no battle id, so the id comes from the request that Client
        // holds as its Question.
        var uuid = (Client?.Question as C2S_FinishGuildDungeon)?.BattleUUID ?? "";
        // A settlement marks success here, so the first delegate runs only when there is one;
        // otherwise the second tells the reason from result in place of the general notice.
        Finish(settlement is not null, uuid, () => GameManager.Instance.mFightUI?.GuildDungeonFinish(settlement!), () => Refusals.Guild.Tell(result));
    }

    /// <summary>Only the first answer to the battle that is shown counts; others were answered before or left.</summary>
    private void Finish(bool ok, string uuid, Action showResult, Action? tellWhy = null)
    {
        // The ids are compared first, so an answer to another battle returns before TakeAnswer is
        // called. With battle A shown, an answer for B is dropped and the one for A can still be
        // taken.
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
        // Reached after lost battles too, since ok and not win decides whether Finish gets this
        // far.
        NtModule?.dungeonFinish(Global.curDungeonID, FinishedWithReply);
    }

    [Hears]
    private void onGetHolloksExpulsionInfo(HolloksExpulsion.Info info)
    {
        // The flag works once: it is cleared before info is judged, so a further answer does
        // nothing until the flag is set again.
        if (!Global.isSendFromAchieve)
            return;
        Global.isSendFromAchieve = false;
        if (info.Valid)
            UIManager.Instance.OpenUIAsync("HolloksExpulsionUI", static (_, _) => UIManager.Instance.CloseUI("DailyTaskUI"));
        else
            Message.Instance.sendNotice("Holloks Expulsion is not started yet.");
    }

    [Hears]
    private void onFGGetGameRewards(
        int gameID, List<Reward> winRewards, List<Reward> loseRewards, OrderedDictionary<int, List<Reward>> siegeRewards,
        OrderedDictionary<int, List<Reward>> seasonRewards)
    {
        (Global.winRewards, Global.loseRewards) = (winRewards, loseRewards);
        (Global.siegeRewards, Global.seasonRewards) = (siegeRewards.ToDictionary(), seasonRewards.ToDictionary());
    }
}
