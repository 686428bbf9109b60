using ClientCore;

namespace Game;

public sealed partial class GameUpdate
{
    [Hears]
    private void onArenaAttack(Arena.AttackResult result, int index, string challengerUUID, PVPBattleData? battleData) =>
        ArenaManager.onArenaAttack(result, index, challengerUUID, battleData);
}
