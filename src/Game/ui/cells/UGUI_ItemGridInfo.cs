using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>An item that the player has, with its levels and attributes.</summary>
public sealed class UGUI_ItemGridInfo : UGUI_BaseTipsGrid
{
    private static readonly Vector2 star = new(29, 28);

    public Label mItemName = null!;
    public Label? mItemLevel;

    /// <summary>Tells from which level on a hero can wear the item, if the chosen one can't yet.</summary>
    public Label? mNeededLevel;

    /// <summary>The level as a bare number.</summary>
    public Label? mItemLevelNoStr;

    /// <summary>The attributes of an artifact in letters.</summary>
    public Label? mAttriText;
    public Image? mStarTiled;
    public Layout? mGrid;

    /// <summary>Copied for every attribute.</summary>
    public Label? mItemAttrElement;

    /// <summary>The mark of what is collected to make a whole.</summary>
    public Image? mFragSpr;

    public Item? mItem { get; private set; }

    public void setItem(Item item)
    {
        mItem = item;
        if (item.ItemType == Item.Type.T_Halidom)
            UGUI_JewelUI.setAttriText(mAttriText, item.Attributes);
        else
            mAttriText.Show("");
        setFargMent(item.Template);
        mItemName.Text = UIManager.Instance.setTextColor(item.Quality, item.Name);
        SetIcon(item.IconName);
        SetQuality(item.Quality);
        mItemLevel.Show($"Lv.{item.EnchantLevel}");
        ShowNeededLevel(item.Template.LevelLimitation);
        mItemLevelNoStr.Show($"{item.EnchantLevel}");
        mStarTiled?.Rect.Size = star * new Vector2(item.Star, 1);
        ShowAttributes(item);
    }

    /// <summary>Marks what is collected to make a whole.</summary>
    public void setFargMent(ItemTemplate item) => mFragSpr.SetActive(ItemLook.IsShard(item));

    /// <summary>Shows an item that is needed, with how many there are and how many it takes.</summary>
    /// <returns>Whether there are enough.</returns>
    public bool ShowNeed(ItemTemplate item, int owned, int needed)
    {
        setFargMent(item);
        SetIcon(item.IconName);
        SetQuality(item.Quality);
        mItemName.Text = owned < needed ? $"<color=#FF6A50>{owned}</color>/{needed}" : $"{owned}/{needed}";
        if (Get<UGUI_ClickItem>() is { } click)
            click.mItem = item;
        return owned >= needed;
    }

    private void ShowNeededLevel(int level)
    {
        if (mNeededLevel is null)
            return;
        var isTooHigh = ClientData.CardsData.GetCardByIndex(UGUI_FormationMainUI.mCurrentCardIndex)?.Level < level;
        mNeededLevel.Text = isTooHigh ? $"for heroes of Lv.{level}" : "";
        foreach (var part in Object.GetInChildren<Image>())
            part.Look = isTooHigh ? Looks.Grey : null;
    }

    private void ShowAttributes(Item item)
    {
        if (mItemAttrElement is null)
            return;
        mItemAttrElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mGrid);
        AddLine($"Refine level: {item.RefiningLevel}");
        foreach (var (attribute, value) in item.Attributes)
            AddLine(UGUI_HeroEquipUI.GetEquipValueStrByColor(attribute, value, "<color=#FFFFFF>"));

        void AddLine(string text) =>
            UIManager.Instance.AddChildElementByTemplete(mItemAttrElement.Object, "attri").Get<Label>()!.Text = text;
    }
}
