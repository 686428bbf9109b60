using Engine;

namespace Game;

/// <summary>The tab of one event.</summary>
public sealed class UGUI_LimitTipsElement : Component
{
    public Button mButton = null!;
    public Image mSelectImg = null!;
    public Label mNameText = null!;
}
