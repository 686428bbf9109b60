using System.Numerics;
using Engine;

namespace Game;

/// <summary>The head of one of the player's heroes.</summary>
public sealed class UGUI_FightUIHeadElement : Component
{
    public Image mHeadIcon = null!;
    public Image mLifeBar = null!;
    public Image mSelState = null!;
    public UGUI_FightUIColdDown mColdDown = null!;
    public Label mCDLabel = null!;
    public Image mWarning = null!;
    public SceneObject? mDeathImage;
    public UGUI_FightStateUI? mBuffs;
    public SceneObject? mNextKey;

    /// <summary>The hero's index on the battle server.</summary>
    public int PVPActorIndex = -1;

    /// <summary>The places of two rows of three, as the summit arena shows its teams.</summary>
    private static readonly Vector3[] summitPos =
        [new(0, 0, 0), new(115, 0, 0), new(230, 0, 0), new(14, 16, 0), new(129, 16, 0), new(244, 16, 0)];

    public void setSummitPos(int nIdx) => Object.LocalPosition = summitPos[nIdx];
}
