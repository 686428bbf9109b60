/*
 * Fills one row of the plunder log from a record, taking picture, frame and coloured name from the
 * item's template.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Something that others took from the player's mine.</summary>
public sealed class UGUI_MineLogElement : Component
{
    public Image mBoard = null!;
    public Image mItemImage = null!;
    public Label mLogText = null!;

    public void Attach(PillageSystem.Record record)
    {
        var item = ItemTemplateSet.Instance.getItemTemplate(record.ItemType, record.ItemID);
        mItemImage.Show(ItemLook.IconOf(item));
        mBoard.Show(ItemLook.FrameOf(item.Quality));
        // Only the item's name is coloured; the plunderer's goes through Label.Plain first.
        mLogText.Text = $"{Label.Plain(record.Name)} defeated you and plundered {UIManager.Instance.setTextColor(item.Quality, item.Name)} from you.";
    }
}
