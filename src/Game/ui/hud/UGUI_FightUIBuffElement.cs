using Engine;

namespace Game;

/// <summary>One thing that acts on the hero that is steered.</summary>
public sealed class UGUI_FightUIBuffElement : Component
{
    public Image mBuffImage = null!;
    public Image mBuffBgImage = null!;
    public Image mColddownImage = null!;
    public Label mCDLabel = null!;
}
