namespace ClientCore;

public static partial class BattleGame
{
    /// <summary>Kinds of real-time battles.</summary>
    public enum GameType
    {
        /// <summary>
        /// The number travels as one byte in GameInfo.Sync; CampInfo.For returns null for
        /// GT_Normal, GT_Defense and GT_SingleTower.
        /// </summary>
        GT_Normal = 0,
        GT_Tower = 1,
        GT_Solo = 2,
        GT_Defense = 3,
        GT_DeathMatch = 4,
        GT_Siege = 5,
        GT_Boss = 6,
        GT_Herocraft = 7,
        GT_SingleTower = 8
    }
}
