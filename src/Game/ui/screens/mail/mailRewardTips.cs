using ClientCore;

namespace Game;

/// <summary>An item that came with a letter, and tells more while it is held.</summary>
public sealed class mailRewardTips : UGUI_dungeonTips
{
    /// <param name="itemIndex">Its place among the presents.</param>
    /// <param name="mX">How far the panel stands to the right of the cell.</param>
    /// <param name="mY">How far above.</param>
    public void Attach(Item.Type inType, int inID, int itemNum, int itemIndex, float mX, float mY)
    {
        (thisType, thisId, detailPanelPositionOffset) = (inType, inID, new(mX, mY, 0));
        Attach(inType, inID, itemIndex);
        SetItemNumber($"{itemNum}");
    }
}
