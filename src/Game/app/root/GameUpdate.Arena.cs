/*
 * Hands the replies to three kinds of attack on other players, with battle data that may be null,
 * unchanged to the manager of each kind, which judges the result itself.
 */
using ClientCore;

namespace Game;

public sealed partial class GameUpdate
{
    [Hears]
    private void onArenaAttack(Arena.AttackResult result, int index, string challengerUUID, PVPBattleData? battleData) =>
        ArenaManager.onArenaAttack(result, index, challengerUUID, battleData);

    [Hears]
    private void onStartPillage(SysError result, int targetIndex, PVPBattleData? battleData) => RobManager.onrobstart(result, targetIndex, battleData);

    [Hears]
    private void onSummitArenaAttack(SysError result, int index, string challengerUUID, SummitArena.BattleData? battleData) =>
        SummitArenaManager.onSummitArenaAttack(result, index, challengerUUID, battleData);
}
