using Engine;

namespace Game;

/// <summary>The parts of one round on the page that ends a battle in the summit arena.</summary>
public sealed class UGUI_FeedingGroundBattleElement : Component
{
    public Label mRoundText = null!;
    public SceneObject mWinObject = null!;
    public SceneObject mLoseObject = null!;
    public GridLayout mHeroGrid = null!;

    /// <summary>One hero, as a <see cref="UGUI_BaseHeroTipsGrid"/>.</summary>
    public SceneObject mHeroElement = null!;
}
