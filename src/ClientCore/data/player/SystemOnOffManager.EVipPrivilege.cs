/*
 * Numbers the VIP privileges. SOnOffInfo.VipTypeID casts a received ESystemOnOffType to this enum,
 * so the numbers have to match and the names play no part.
 */
namespace ClientCore;

public static partial class SystemOnOffManager
{
    /// <summary>Privileges that a VIP level opens.</summary>
    public enum EVipPrivilege
    {
        VIP_MopupDungeonByGems = 0,
        VIP_BuySkillPoints = 1,
        VIP_InstantIntensifyEquip = 2,
        VIP_ResetArenaCD = 3,
        VIP_RefusalToFight = 4,
        VIP_plunderMineByGems = 5,
        VIP_PVPByGems = 6,
        VIP_ActiveDungeonByGems = 7,
        VIP_GemsCardDraw = 8,
        VIP_WorldBossAutoFight = 9,
        VIP_ItemDraw = 10,
        VIP_EndlesstowerJump = 11,
        VIP_EndlesstowerBuff = 12,
        VIP_HolloksExpulsionRaid = 13,
        /// <summary>
        /// One past the last privilege, 14 for the values 0 to 13.
        /// </summary>
        VIP_Privilege_Count = 14,
    }
}
