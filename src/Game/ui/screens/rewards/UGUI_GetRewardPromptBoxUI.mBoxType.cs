/*
 * Tells the reward box the occasion, from which it picks the headline and whether to say what was
 * missed.
 */
namespace Game;

public partial class UGUI_GetRewardPromptBoxUI
{
    /// <summary>What the rewards are for.</summary>
    public enum mBoxType
    {
        GT_Ahieve = 0,
        GT_Combie = 1,
        GT_Exchange = 2,
        GT_RobSuccess = 3,
        GT_Resolve = 4,
        GT_Reset = 5,
        GT_Donation = 6,
        GT_Worship = 7,
        GT_BuyGem = 8,
        GT_GiveAwayGem = 9,
    }
}
