namespace Game;

public static partial class GuideDef
{
    /// <summary>How far a node of a guide is.</summary>
    public enum EGuideState
    {
        EGS_READY = 0,
        EGS_RUN = 1,
        EGS_END = 2,
    }
}
