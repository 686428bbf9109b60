using ClientCore;
using Engine;
using static ClientCore.Arena.AttackResult;

namespace Game;

// The way into a fight of the arena.
public sealed partial class ArenaManager
{
    private const int Map = 13;

    private static readonly Refusals<Arena.AttackResult> refusals = new()
    {
        [AR_Failed] = "System error",
        [AR_NoPoint] = "No challenge attempts.",
        [AR_NotChallenger] = "System error",
        [AR_Challenged] = "You have challenged this player before; cannot challenge the same player repeatedly.",
        [AR_AttackColddown] = "Cooling down…",
        [AR_DefenseColddown] = "This player is being challenged by another player. Please try again later.",
    };

    /// <summary>Attacks the team at a place of the arena's list.</summary>
    public void onArenaStart(int index, List<int> cards) => GameUpdate.Instance.Client?.arenaAttack(index, cards);

    /// <summary>Goes to the fight that the server has set up, or says why there is none.</summary>
    internal static void onArenaAttack(Arena.AttackResult result, int index, string challengerUUID, PVPBattleData? battleData)
    {
        // The answer to an impatient second click is none.
        if (refusals.Tell(result) || battleData is null || Running is not null)
            return;
        Visit.Put(new ArenaManager { mIndex = index, mChallengerUUID = challengerUUID });
        CommonPVPBattleData.Instance.mBattleData = battleData;
        Global.beginBattleRecord();
        SceneManager.Instance.StartLoadMap(Map, MapType.MT_Arena);
    }
}
