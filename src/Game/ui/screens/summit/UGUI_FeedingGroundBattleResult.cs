using Engine;

namespace Game;

/// <summary>The parts of the page that ends a battle in the summit arena.</summary>
public sealed class UGUI_FeedingGroundBattleResult : Component
{
    public SceneObject mWinTitle = null!;
    public SceneObject mLoseTitle = null!;
    public Rect mRankRect = null!;
    public Label mCurRank = null!;
    public Label mRankIncrease = null!;
    public Rect mContinueRect = null!;
    public GridLayout mTeamGrid = null!;

    /// <summary>Stands there when no round was fought to its end.</summary>
    public SceneObject mNothing = null!;

    /// <summary>One round, as a <see cref="UGUI_FeedingGroundBattleElement"/>.</summary>
    public SceneObject mTeamElement = null!;
}
