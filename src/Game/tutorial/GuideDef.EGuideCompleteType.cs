namespace Game;

public static partial class GuideDef
{
    /// <summary>What the player did that may complete a node of a guide.</summary>
    public enum EGuideCompleteType
    {
        EGCT_CLICK_ANYWHERE = 0,
        EGCT_CLICK_LIGHT_BUTTON = 1,
        EGCT_MOVE_ARRIVED_POINT = 2,
    }
}
