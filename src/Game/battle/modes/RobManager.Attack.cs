using ClientCore;
using Engine;
using static ClientCore.SysError;

namespace Game;

// The way into an attack on a mine.
public partial class RobManager
{
    private static readonly Refusals<SysError> refusals = new("System error.")
    {
        [E_Unknown] = "Cannot feed!",
        [E_NoEnoughGems] = "Not enough Diamonds.",
        [E_NoEnoughPillagePoint] = "Not enough attempts.",
        [E_NoEnoughLevel] = "Level Restriction",
        [E_InvalidCard] = "Card error",
        [E_InvalidTarget] = "Group Feeding target error.",
        [E_ForbiddenTime] = "Group Feeding not started yet.",
        [E_NotRobot] = "No robots.",
    };

    private readonly Scope attack = new();

    /// <summary>Listens for the answer to the attack that is about to be asked for.</summary>
    public void onRobStart()
    {
        attack.Dispose();
        Listen(attack);
    }

    [Hears(nameof(Client.OnStartPillage))]
    private void onrobstart(SysError result, int targetIndex, PVPBattleData? battleData)
    {
        attack.Dispose();
        refusals.Tell(result);
    }
}
