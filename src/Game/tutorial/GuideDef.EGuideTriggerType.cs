namespace Game;

public static partial class GuideDef
{
    /// <summary>What happened that a guide may wait for.</summary>
    public enum EGuideTriggerType
    {
        /// <summary>Names one node by its id.</summary>
        EGT_APPOINT = -1,
        EGT_AUTO_TRIGGER = 0,
        EGT_LEVEL_UP = 1,
        EGT_STRING_TRIGGER = 2,
        EGT_PARAMS_TRIGGER = 3,
    }
}
