using ClientCore;
using Engine;

namespace Game;

/// <summary>A light that an artifact can put under its hero; grey while the artifact isn't refined enough.</summary>
public sealed class UGUI_HaloCell : Component
{
    public Label mDesc = null!;
    public Image mIcon = null!;
    public SceneObject mSelected = null!;

    public HalidomEffectDisplay? Effect { get; private set; }

    public void Attach(HalidomEffectDisplay effect, bool isReached)
    {
        Effect = effect;
        mDesc.Text = effect.Name;
        mIcon.Show($"Icon/{effect.Icon}");
        mIcon.Look = isReached ? null : Looks.Grey;
    }
}
