using Engine;

namespace Game;

/// <summary>One feature of the game with the level that opens it, or what a new level has brought.</summary>
public sealed class UGUI_TeamUpgradeElement : Component
{
    private static readonly Color openTint = new(233 / 255f, 77 / 255f, 77 / 255f);
    private static readonly Color lockedTint = new(90 / 255f, 90 / 255f, 90 / 255f);

    private Image mBg = null!;
    private Image mIcon = null!;
    private Label mName = null!;
    private Label mOpenName = null!;
    private Label mDesc = null!;
    private SceneObject mOpenState = null!;
    private SceneObject mNewMark = null!;
    private SceneObject mLockState = null!;
    private Label mLockLevel = null!;

    /// <param name="openLevel">0 for what opens nothing.</param>
    public void Show(string icon, string name, string description, int openLevel, bool isOpen)
    {
        mIcon.Show($"AchieveIcon/{icon}");
        mName.Text = mOpenName.Text = name;
        mDesc.Text = description;
        mBg.Color = isOpen ? openTint : lockedTint;
        mOpenState.SetActive(isOpen);
        mNewMark.SetActive(openLevel > 0);
        mLockState.SetActive(!isOpen);
        mLockLevel.Text = isOpen ? "" : $"Lv.{openLevel}";
    }
}
