using Engine;

namespace Game;

/// <summary>An article that is bought several at a time.</summary>
public sealed class UGUI_VIPShopDetail : UGUI_BaseTipsGrid
{
    public Image? mFrag;
    public Label mItemName = null!;
    public Label mDescText = null!;

    /// <summary>How many are left.</summary>
    public Label mItemLastNum = null!;
    public Label mMinMaxText = null!;
    public Label mBuyText = null!;
    public Label mItemPrice = null!;

    public int mItemBuyNum { get; set; }
}
