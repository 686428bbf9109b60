using ClientCore;
using Engine;

namespace Game;

/// <summary>Holds the parts of a plain cell for the window that fills it.</summary>
public sealed class UIElementScript : Component
{
    public Image? mRawImage;
    public Image? mIcon;
    public Image? mQuality;
    public Image? mSelectSprite;
    public Label? mName;
    public Label? mTimeText;
    public Label? mText;
    public Image? mBoxImage;
    public List<Picture> mBoxSprites = [];
    public SceneObject? mLock;
    public SceneObject? mNew;

    /// <summary>What the cell stands for.</summary>
    public int mID;
    public bool canClaim;
    public bool Claimed;

    public List<Reward> mRewards { get; set; } = [];
}
