using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Shows one reward or hero, and tells more of a reward while it is held.</summary>
public sealed class UGUI_RewardItem : Component, IPress, IHover
{
    private const float IconSize = 100;

    public Label? itemName;
    public Image icon = null!;
    public Image frame = null!;

    /// <summary>The mark of what is collected to make a whole.</summary>
    public Image fragment = null!;

    /// <summary>A strip of stars.</summary>
    public Image star = null!;
    public Label number = null!;
    public Image? mQualification;
    public SceneObject? mLock;

    /// <summary>None for a cell that tells no more.</summary>
    public UGUI_ItemTips? tipsPanel;

    /// <summary>Puts the tips beside the cell, <see cref="tipsPanelPositionOffset"/> away from its middle.</summary>
    public bool needTipsChangePosition = true;
    public Vector3 tipsPanelPositionOffset = new(70, 70, 0);

    /// <summary>The kind of the item that is shown.</summary>
    public Item.Type rewardType { get; private set; } = Item.Type.T_Unknown;

    /// <summary>The item that is shown; -1 for anything else.</summary>
    public int rewardID { get; private set; } = -1;

    /// <summary>The kind of a reward that is no item.</summary>
    public AttributeType attributeType { get; private set; } = AttributeType.AT_Unknown;

    /// <summary>The reward that was shown last.</summary>
    public Reward? mReward { get; private set; }

    private bool HasTips => tipsPanel is not null && (rewardID != -1 || attributeType != AttributeType.AT_Unknown);

    /// <summary>Shows a hero, of whom the cell tells no more.</summary>
    public void Attach(CardTemplate? card)
    {
        if (card is null)
            return;
        Clear();
        ShowHero(card);
        number.SetActive(false);
    }

    public void Attach(Reward? reward)
    {
        if (reward is null)
            return;
        mReward = reward;
        Clear();
        if (reward is IReward { Type: AttributeType.AT_Item } item)
            ShowItem(item);
        else if (reward is NReward amount)
            ShowAmount(amount);
    }

    public void SetItemName(string name) => itemName.Show(name);

    public void SetFrameQuality(int theQuality) => frame.Show(ItemLook.FrameOf(theQuality));

    public void SetLock(bool islock) => mLock?.SetActive(islock);

    public void OnPointerDown(Pointer pointer)
    {
        if (HasTips)
            ShowTips();
    }

    public void OnPointerUp(Pointer pointer) => HideTips();

    public void OnPointerCancel(Pointer pointer) => HideTips();

    public void OnPointerEnter(Pointer pointer)
    {
    }

    public void OnPointerExit(Pointer pointer) => HideTips();

    /// <summary>Puts the tips beside the cell, as far as they stay on the screen.</summary>
    public void SetTipsPosition()
    {
        if (needTipsChangePosition && tipsPanel is not null)
            UGUI_ItemTips.PutBeside(Object, tipsPanel.Object, tipsPanel.tipsPanel.Size, tipsPanelPositionOffset);
    }

    private void ShowTips()
    {
        if (rewardID != -1)
            tipsPanel!.Attach(rewardType, rewardID);
        else
            tipsPanel!.Attach(mReward!);
        SetTipsPosition();
    }

    private void HideTips()
    {
        if (HasTips)
            tipsPanel.SetActive(false);
    }

    /// <summary>Leaves nothing of what a cell in a list showed before.</summary>
    private void Clear()
    {
        (rewardType, rewardID, attributeType) = (Item.Type.T_Unknown, -1, AttributeType.AT_Unknown);
        star.SetActive(false);
        fragment.SetActive(false);
        mQualification.SetActive(false);
        Show(null, "", 0);
        number.Text = "";
        number.SetActive(true);
    }

    private void ShowHero(CardTemplate card)
    {
        Show(HeroLook.Of(card).Head, card.Name, card.Quality);
        star.ShowStars(card.Star);
    }

    private void ShowItem(IReward reward)
    {
        var item = ItemTemplateSet.Instance.getItemTemplate(reward.ItemType, reward.ItemID);
        if (item.ID == -1)
            return;
        (rewardType, rewardID) = (item.ItemType, item.ID);
        Show(ItemLook.IconOf(item), item.Name, item.Quality);
        fragment.SetActive(item.ItemType == Item.Type.T_Fragment
            || ClientBagData.IsEquipFragment(item.ItemType, item.ID)
            || ClientBagData.IsHalidomFragment(item.ItemType, item.ID));
        number.Text = ItemLook.CountText(reward.ItemNum);
    }

    private void ShowAmount(NReward reward)
    {
        attributeType = reward.Type;
        if (reward.Type == AttributeType.AT_Card)
        {
            ShowHero(CardTemplateSet.Instance.getCardTemplate(reward.Value));
            return;
        }

        var name = RewardKind.Of(reward.Type).ShortName ?? UGUI_BaseRewardTipsGrid.GetRewardNameWithoutItem(reward);
        Show(UGUI_BaseRewardTipsGrid.GetRewardIconPathWithoutItem(reward), name ?? "", Global.DefaultQualityWithoutItem);

        // Of equipment, the value says which.
        number.Text = reward.Type == AttributeType.AT_SpecialEquipment ? "1" : ItemLook.CountText(reward.Value);
    }

    private void Show(string? picture, string name, int quality)
    {
        icon.Show(picture);
        icon.Rect.Size = new Vector2(IconSize);
        SetItemName(name);
        SetFrameQuality(quality);
    }
}
