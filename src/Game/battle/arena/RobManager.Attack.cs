using ClientCore;
using static ClientCore.SysError;

namespace Game;

// The way into an attack on a mine.
public sealed partial class RobManager
{
    private const int Map = 6;

    private static readonly Refusals<SysError> refusals = new("System error.")
    {
        [E_Unknown] = "Cannot plunder!",
        [E_NoEnoughGems] = "Not enough Diamonds.",
        [E_NoEnoughPillagePoint] = "Not enough attempts.",
        [E_NoEnoughLevel] = "Level Restriction",
        [E_InvalidCard] = "Card error",
        [E_InvalidTarget] = "Plunder target error.",
        [E_ForbiddenTime] = "Plunder has not started yet.",
        [E_NotRobot] = "No robots.",
    };

    /// <summary>Goes to the fight that the server has set up, or says why there is none.</summary>
    internal static void onrobstart(SysError result, int targetIndex, PVPBattleData? battleData)
    {
        // The answer to an impatient second click is none.
        if (refusals.Tell(result) || battleData is null || Running is not null)
            return;
        Visit.Put(new RobManager { mtargetIndex = targetIndex });
        CommonPVPBattleData.Instance.mBattleData = battleData;
        SceneManager.Instance.StartLoadMap(Map, MapType.MT_MinePillage);
    }
}
