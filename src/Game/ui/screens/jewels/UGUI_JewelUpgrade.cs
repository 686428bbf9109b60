/*
 * Fills a before-and-after panel for one jewel: both sides get the same frame and picture, while
 * names, attribute texts and a grid of growth lines tell the two stars apart. showPage switches
 * its own object on and writes everything from its arguments, so a later call needs no clearing
 * first, and onClickClose only hides the object again. Names and attribute texts are made by
 * UGUI_JewelUI, the formatted values by UGUI_HeroEquipUI.
 */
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
        // An attribute that is missing from before counts as 0, so one that the new star brings in
        // gets a line too: 0 to 30 grows by 30. Equal or smaller values drop out: 100 to 120 is
        // listed, 100 to 100 is not.
        var grown = after.Select(now => (now.Key, Before: before.GetValueOrDefault(now.Key), After: now.Value)).Where(static kind => kind.After > kind.Before);
        UIManager.Instance.Fill(mAttriGrid, mAttriElement, "attri", grown, static (UGUI_JewelGemElement line, (MagicAttribute Key, int Before, int After) kind) =>
        {
            line.mAttriText.Show(MagicAttributeConverter.convertString(kind.Key));
            line.mAttriBefore.Show(UGUI_HeroEquipUI.GetEquipValueByAttr(kind.Key, kind.Before));
            line.mAttriAfter.Show(UGUI_HeroEquipUI.GetEquipValueByAttr(kind.Key, kind.After));
            line.mAttriPlus.Show($"+{UGUI_HeroEquipUI.GetEquipValueByAttr(kind.Key, kind.After - kind.Before)}");
        });
    }

    public void onClickClose() => this.SetActive(false);
}
