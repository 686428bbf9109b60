using Engine;

namespace Game;

/// <summary>A stage of rewards in a battle for points.</summary>
public sealed class UGUI_FightElement : Component
{
    public Label mText = null!;
    public Image? mImage;
}
