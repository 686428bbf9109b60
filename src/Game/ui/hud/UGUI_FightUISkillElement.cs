using Engine;

namespace Game;

/// <summary>A button that the player fights with; its object is named after its key.</summary>
public sealed class UGUI_FightUISkillElement : Component
{
    public int nSkillID;
    public Image mSkillIcon = null!;
    public UGUI_FightUIColdDown mColdDown = null!;
    public Label mCDLabel = null!;
    public SceneObject mLock = null!;
    public SceneObject? mColdDownOverEffect;
    public SceneObject? mBackground;
    public SceneObject? mJoyStick;
}
