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
    public UGUI_FightStateUI mBuffs = null!;

    /// <summary>The hero's index on the battle server.</summary>
    public int PVPActorIndex = -1;
}
