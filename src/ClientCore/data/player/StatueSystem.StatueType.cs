namespace ClientCore;

public static partial class StatueSystem
{
    /// <summary>The ranking whose best the statues show.</summary>
    public enum StatueType
    {
        ST_Arena = 0,
        ST_BattlePoint = 1,
        ST_Count = 2,
    }
}
