/*
 * Handles the server's two replies about a summit arena attack, the first leading into the battle
 * map and the second out of it. The start reply puts index, challenger and battle data into shared
 * singletons before the map load begins. The finish reply shows the outcome in the fight window
 * or, when refused, sends the player to the city.
 */
using ClientCore;

namespace Game;

public sealed partial class GameUpdate
{
    private const int SummitMap = 13;

    [Hears]
    private void onSummitArenaAttack(SysError result, int index, string challengerUUID, SummitArena.BattleData? battleData)
    {
        if (result == SysError.E_Unknown)
            Message.Instance.sendNotice("System error. Please try later.");
        else if (result == SysError.E_Locked)
            Message.Instance.sendNotice("This player is being challenged by another player. Please try again later.");
        // Any other refusal ends here without a notice.
        if (result != SysError.E_Ok)
            return;
        var arena = ArenaManager.Instance;
        (arena.mSummitIndex, arena.mSummitChallengerUUID) = (index, challengerUUID);
        CommonPVPBattleData.Instance.mSummitBattleData = battleData;
        Global.beginBattleRecord();
        SceneManager.Instance.StartLoadMap(SummitMap, MapType.MT_SummitArena);
    }

    [Hears]
    private void onSummitArenaFinishAttack(
        SysError result, bool win, List<Reward> maxRankRewards, int newRank, int oldRank, int newMaxRank, int oldMaxRank, string battleUUID)
    {
        if (result == SysError.E_Ok)
        {
            // Without the fight window the outcome goes unshown, and an accepted result still
            // returns without loading the city.
            if (UIManager.Instance.getUI("FightUI") is not null)
                GameManager.Instance.mFightUI?.showSummitArenaResultPage(win, ArenaManager.Instance.mSummitRoundResult, newRank, oldRank);
            return;
        }

        DungeonManager.Instance.releaseFightResource();
        Global.IsBackFromSummitArena = true;
        SceneManager.Instance.StartLoadMap(SceneManager.City, MapType.MT_City);
        Message.Instance.sendNotice("Data error.");
    }
}
