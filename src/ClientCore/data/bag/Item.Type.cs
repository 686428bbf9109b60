/*
 * Numbers the item kinds. Tables and wire records carry these values as integers and
 * Item.CompareTo sorts by them, so renumbering changes both data and order. T_Unknown is also the
 * fallback for a kind missing from the item table.
 */
namespace ClientCore;

public partial class Item
{
    public enum Type
    {
        T_Unknown = -1,
        T_MainWeapon = 0,
        T_SubWeapon = 1,
        T_Armor = 2,
        T_Shoe = 3,
        T_Halidom = 4,
        T_Material = 5,
        T_Experience = 6,
        T_Fragment = 7,
        T_Lottery = 8,
        T_LotteryKey = 9,
        T_Gift = 10,
        T_HeadIcon = 11,
        T_SelectionGift = 12,
        T_MonthCard = 13,
        T_Jewel = 14,
        T_JewelSpecial = 15,
        T_Count = 16,
    }
}
