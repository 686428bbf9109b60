using ClientCore;
using Engine;

namespace Game;

/// <summary>Celebrates a new star of a jewel.</summary>
public sealed class UGUI_JewelUpgrade : Component
{
    public Image mBoard = null!;
    public Image mBoardAfter = null!;
    public Image mIcon = null!;
    public Image mIconAfter = null!;
    public Label mName = null!;
    public Label mNameAfter = null!;
    public Label mAttri = null!;
    public Label mAttriAfter = null!;
    public GridLayout mAttriGrid = null!;

    /// <summary>Copied for every attribute that grew.</summary>
    public SceneObject mAttriElement = null!;

    /// <param name="item">The jewel.</param>
    /// <param name="star">The star that it has won.</param>
    /// <param name="before">Its attributes without that star.</param>
    /// <param name="after">Its attributes now.</param>
    public void showPage(Item item, int star, IReadOnlyDictionary<MagicAttribute, int> before, IReadOnlyDictionary<MagicAttribute, int> after)
    {
        this.SetActive(true);
        foreach (var (board, icon) in new[] { (mBoard, mIcon), (mBoardAfter, mIconAfter) })
        {
            board.Show(ItemLook.FrameOf(item.Quality));
            icon.Show(ItemLook.IconOf(item.Template));
        }

        (mName.Text, mNameAfter.Text) = (UGUI_JewelUI.NameOf(item, star - 1), UGUI_JewelUI.NameOf(item, star));
        UGUI_JewelUI.setAttriText(mAttri, before);
        UGUI_JewelUI.setAttriText(mAttriAfter, after);
        mAttriElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mAttriGrid);
        foreach (var (kind, now) in after)
        {
            if (now <= before.GetValueOrDefault(kind))
                continue;
            var line = UIManager.Instance.AddChildElementByTemplete(mAttriElement, "attri").Get<UGUI_JewelGemElement>()!;
            line.mAttriText.Show(MagicAttributeConverter.convertString(kind));
            line.mAttriBefore.Show(Text(before.GetValueOrDefault(kind)));
            line.mAttriAfter.Show(Text(now));
            line.mAttriPlus.Show($"+{Text(now - before.GetValueOrDefault(kind))}");

            string Text(int value) => UGUI_HeroEquipUI.GetEquipValueByAttr(kind, value);
        }
    }

    public void onClickClose() => this.SetActive(false);
}
