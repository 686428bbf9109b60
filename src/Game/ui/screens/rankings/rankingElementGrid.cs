using Engine;

namespace Game;

/// <summary>One row of a ranking.</summary>
public sealed class rankingElementGrid : Component
{
    public Label? mName;
    public Label mValueInfo = null!;
    public Label mRank = null!;

    /// <summary>Stands before the first three, with one of <see cref="mWinnerThree"/>.</summary>
    public Image? mWinnerFlag;
    public Picture[] mWinnerThree = [];

    /// <summary>Stands where the rank would, for those who have none.</summary>
    public SceneObject? mNotRankFlag;
}
