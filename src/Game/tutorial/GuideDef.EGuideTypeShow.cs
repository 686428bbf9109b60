namespace Game;

public static partial class GuideDef
{
    /// <summary>What a node of a guide shows.</summary>
    public enum EGuideTypeShow
    {
        EGTS_TALK = 0,
        EGTS_LIGHT_BUTTON = 1,
        EGTS_WAIT_SPECIFIC_STRING = 2,
        EGTS_LIGHT_SCENE_OBJECT = 3,
        EGTS_SPECIFIC_GUIDE = 4,
    }
}
