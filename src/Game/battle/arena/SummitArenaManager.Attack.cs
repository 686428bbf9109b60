using ClientCore;

namespace Game;

// The way into a match of the summit arena.
public sealed partial class SummitArenaManager
{
    private const int Map = 13;

    private static readonly Refusals<SysError> refusals = new("System error. Please try later.")
    {
        [SysError.E_Cooldown] = "Cooling down…",
        [SysError.E_NoEnoughSummitArenaPoint] = "No challenge attempts.",
        [SysError.E_Locked] = "This player is being challenged by another player. Please try again later.",
    };

    /// <summary>All whose models the first round needs.</summary>
    internal static IEnumerable<int> Cards => [.. Instance.mCurSelfTeam.Concat(Instance.mCurEnemyTeam).Select(static card => card.ID)];

    /// <summary>Goes to the match that the server has set up, or says why there is none.</summary>
    internal static void onSummitArenaAttack(SysError result, int index, string challengerUUID, SummitArena.BattleData? battleData)
    {
        if (refusals.Tell(result) || battleData is null || Running is not null)
            return;
        Visit.Put(new SummitArenaManager { mSummitIndex = index, mSummitChallengerUUID = challengerUUID });
        CommonPVPBattleData.Instance.mSummitBattleData = battleData;
        Global.beginBattleRecord();
        SceneManager.Instance.StartLoadMap(Map, MapType.MT_SummitArena);
    }
}
