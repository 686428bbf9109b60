/*
 * Numbers the draw options from 0 without gaps, so that O_Count equals how many real options come
 * before it.
 */
namespace ClientCore;

public static partial class CardDraw
{
    public enum Option
    {
        O_Gold = 0,
        O_TenGold = 1,
        O_Gems = 2,
        O_TenGems = 3,
        O_HighVIPGems = 4,
        O_HighVIPTenGems = 5,
        O_EquipGold = 6,
        O_EquipTenGold = 7,
        O_EquipGems = 8,
        O_EquipTenGems = 9,
        O_Count = 10,
    }
}
