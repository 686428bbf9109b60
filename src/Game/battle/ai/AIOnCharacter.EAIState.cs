/*
 * Gives the values of mAIState, which starts at AS_FIGHT because that is zero.
 */
namespace Game;

public partial class AIOnCharacter
{
    public enum EAIState
    {
        AS_FIGHT = 0,
        AS_ESCAPE = 1,
        AS_BACK_FROM_TOWER = 2,
        AS_EAT_RUNE = 3,
    }
}
