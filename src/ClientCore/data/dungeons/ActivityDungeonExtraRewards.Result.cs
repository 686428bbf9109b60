namespace ClientCore;

public static partial class ActivityDungeonExtraRewards
{
    /// <summary>The answer to claiming a first reward.</summary>
    public enum Result
    {
        R_Failed = 0,
        R_Ok = 1,
        R_Already = 2,
    }
}
