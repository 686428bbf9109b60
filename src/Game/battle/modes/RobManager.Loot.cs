using ClientCore;

namespace Game;

public partial class RobManager
{
    /// <summary>Whether the loot has the item that the player hunts.</summary>
    public bool checkIfResultContainsJewelFarg(List<Reward> rewards) =>
        UGUI_HuntingUI.mPillageInfo is { } hunt && rewards.OfType<IReward>().Any(r => r.ItemType == hunt.ItemType && r.ItemID == hunt.ItemID);
}
