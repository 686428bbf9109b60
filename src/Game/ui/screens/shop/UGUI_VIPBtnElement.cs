using ClientCore;
using Engine;

namespace Game;

/// <summary>Chooses a VIP level.</summary>
public sealed class UGUI_VIPBtnElement : Component
{
    public Image mBtnImg = null!;
    public Label mLabel = null!;

    /// <summary>The level's gift pack can be bought.</summary>
    public SceneObject mHint = null!;

    public void Attach(VipInfo info, bool isWaiting)
    {
        mLabel.Text = $"VIP {info.CurVipLevel}";
        mHint.SetActive(isWaiting);
    }

    /// <param name="picture">Covers the button's own; none for a level that isn't chosen.</param>
    public void Choose(Picture? picture) => mBtnImg.OverridePicture = picture;
}
