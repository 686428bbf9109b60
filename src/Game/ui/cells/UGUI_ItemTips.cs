using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Tells more of the reward that the player holds. The panel grows with the description.</summary>
public sealed class UGUI_ItemTips : Component
{
    private const float lineSpaceOffset = 5;

    public Rect tipsPanel = null!;
    public Image itemIcon = null!;
    public Image itemFrame = null!;

    /// <summary>The mark of what is collected to make a whole.</summary>
    public Image fragmentIcon = null!;
    public Label itemName = null!;
    public Label itemNumber = null!;
    public Label itemDescribe = null!;

    public Vector2 tipsOriginalSize = new(289, 156);

    /// <summary>Shows an item; nothing for an unknown one.</summary>
    public void Attach(Item.Type type, int id)
    {
        var item = ItemTemplateSet.Instance.getItemTemplate(type, id);
        if (item.ID == -1)
            return;
        SetItemIcon(item);
        SetItemFrame(item);
        SetFragmentIcon(item);
        SetItemName(item);
        SetItemNumber(item);
        SetItemDescribe(item);
        SetTipsSize();
        Object.SetActive(true);
    }

    /// <summary>Shows a reward that is no item; nothing for one without a description.</summary>
    public void Attach(Reward reward)
    {
        if (UGUI_BaseRewardTipsGrid.GetRewardDescriptionWithoutItem(reward.Type) is not { Length: > 0 } description)
            return;
        const int Quality = Global.DefaultQualityWithoutItem;
        fragmentIcon.SetActive(false);
        itemDescribe.Text = Card.GetContentForOneColorWithPropsQuality(Quality, description);
        itemName.Text = Card.GetContentForOneColorWithPropsQuality(Quality, UGUI_BaseRewardTipsGrid.GetRewardNameWithoutItem(reward) ?? "");
        itemNumber.Text = "";
        itemIcon.Show(UGUI_BaseRewardTipsGrid.GetRewardIconPathWithoutItem(reward));
        itemFrame.Show(ItemLook.FrameOf(Quality));
        SetTipsSize();
        Object.SetActive(true);
    }

    public void SetItemIcon(ItemTemplate item) => itemIcon.Show(ItemLook.IconOf(item));

    public void SetItemFrame(ItemTemplate item) => itemFrame.Show(ItemLook.FrameOf(item.Quality));

    public void SetFragmentIcon(ItemTemplate item) =>
        fragmentIcon.SetActive(ItemLook.IsShard(item));

    public void SetItemName(ItemTemplate item) => itemName.Text = Card.GetContentForOneColorWithPropsQuality(item.Quality, item.Name);

    public void SetItemNumber(ItemTemplate item) =>
        itemNumber.Text = $"Owned {ClientData.BagData.GetStuffNumInBag(item.ItemType, item.ID)}";

    public void SetItemDescribe(ItemTemplate item) =>
        itemDescribe.Text = Card.GetContentForOneColorWithPropsQuality(item.Quality, item.Description);

    /// <summary>Makes room for all lines of the description.</summary>
    public void SetTipsSize() => Fit(tipsPanel, tipsOriginalSize, itemDescribe);

    /// <summary>Gives a panel its size, and more height for a description of several lines.</summary>
    internal static void Fit(Rect panel, Vector2 size, Label description)
    {
        var line = description.LineSpacing * description.FontSize + lineSpaceOffset;
        var height = description.PreferredHeight;
        var more = MathF.Round(line) >= MathF.Round(height) ? 0 : MathF.Round(height - line);
        panel.Size = size + new Vector2(0, more);
    }

    /// <summary>Puts a panel beside a cell, as far as it stays on the screen.</summary>
    /// <param name="tips">What moves: the panel or what holds it.</param>
    internal static void PutBeside(SceneObject cell, SceneObject tips, Vector2 size, Vector3 offset)
    {
        tips.Position = cell.Position;
        tips.LocalPosition += offset;
        var highest = new Vector2(Screen.CanvasWidth, Screen.CanvasHeight) / 2 - size;
        tips.Position = Vector3.Min(tips.Position, new Vector3(highest, tips.Position.Z));
    }
}
