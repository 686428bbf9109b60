namespace ClientCore;

public static partial class BattleGame
{
    /// <summary>What became of a unit's wish to use a skill.</summary>
    public enum ActorCastResult
    {
        CR_Unknown = 0,
        CR_Ok = 1,
        CR_NoTarget = 2,
        CR_Colddown = 3,
        CR_Forbidden = 4,
        CR_Casting = 5,
        CR_Death = 6,
        CR_NoSkill = 7,
        CR_ForceAttacking = 8,
    }
}
