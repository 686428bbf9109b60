/*
 * Numbers the ticket kinds 0 to 4, with TO_Count as their total.
 */
namespace ClientCore;

public static partial class CardDraw
{
    public enum TicketOption
    {
        TO_Gold = 0,
        TO_Gem = 1,
        TO_EquipGold = 2,
        TO_EquipGems = 3,
        TO_VIP = 4,
        TO_Count = 5,
    }
}
