/*
 * Numbers the game's events; EventInfo.For has records for ET_ReviveTeamCD and ET_RoundEnd only.
 */
namespace ClientCore;

public static partial class BattleGame
{
    public enum EventType
    {
        ET_ReviveTeamCD = 0,
        ET_RoundStart = 1,
        ET_RoundEnd = 2,
        ET_ChooseActor = 3,
        ET_ChooseEnd = 4,
    }
}
