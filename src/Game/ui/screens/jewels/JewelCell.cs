using ClientCore;
using Engine;

namespace Game;

/// <summary>A jewel, or the slot for one. A template may leave out any part.</summary>
public abstract class JewelCell : Component
{
    private const float ShineTime = 1;

    /// <summary>The frame of the jewel's quality.</summary>
    public Image? mBoard;
    public Image? mIcon;
    public Label? mLevel;

    /// <summary>What the jewel gives, in letters.</summary>
    public Label? mAttriText;
    public SceneObject? mLock;

    /// <summary>Invites to put a jewel here.</summary>
    public SceneObject? mAdd;

    /// <summary>Seen while there is a jewel to put here.</summary>
    public SceneObject? mEffect;

    /// <summary>Shines when a jewel has come here.</summary>
    public SceneObject? mShine;

    /// <summary>The slot; none for a jewel of the bag.</summary>
    public Card.EquipInfo? mEquipInfo { get; private set; }

    /// <summary>The jewel of the bag that is shown.</summary>
    public Item? mItem { get; private set; }

    /// <summary>The hero's level that opens the slot.</summary>
    public int mLevelLimitation { get; private set; }

    public Item? Jewel => mItem ?? mEquipInfo?.item;

    public void ShowJewel(Item jewel)
    {
        mItem = jewel;
        Show(jewel);
    }

    /// <param name="slot">The slot and what is in it.</param>
    /// <param name="openLevel">The hero's level that opens it.</param>
    /// <param name="level">The hero's level.</param>
    public void ShowSlot(Card.EquipInfo slot, int openLevel, int level)
    {
        (mEquipInfo, mLevelLimitation) = (slot, openLevel);
        var isEmpty = slot.item is null;
        mLock?.SetActive(isEmpty && level < openLevel);
        mAdd?.SetActive(isEmpty && level >= openLevel);
        mEffect?.SetActive(isEmpty && level >= openLevel && ClientData.BagData.jewelsList.Count > 0);
        Show(slot.item);
    }

    public void Shine()
    {
        if (mShine is null)
            return;
        mShine.SetActive(true);
        GameManager.Instance.disableGameObject(mShine, ShineTime, mShine.Parent);
    }

    private void Show(Item? jewel)
    {
        mIcon.SetActive(jewel is not null);
        mIcon.Show(jewel is null ? null : ItemLook.IconOf(jewel.Template));
        mBoard.Show(jewel is null ? null : ItemLook.FrameOf(jewel.Quality));
        mLevel.Show(jewel is null ? "" : Card.GetContentForOneColorWithPropsQuality(jewel.Quality, $"+{jewel.EnchantLevel}"));
        UGUI_JewelUI.setAttriText(mAttriText, jewel?.Attributes ?? []);
    }
}
