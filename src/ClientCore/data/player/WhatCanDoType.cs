/*
 * Packs what the player can do now into one number, so that several things can be joined with |
 * and tested with &. For example, WCDT_CardUpgrade and WCDT_CardUpgradeSkill together are 1 + 4 =
 * 5.
 */
namespace ClientCore;

/// <summary>What the player can do now, one bit each.</summary>
[Flags]
public enum WhatCanDoType
{
    WCDT_Unknown = 0,
    WCDT_CardUpgrade = 1 << 0,
    WCDT_CardWaken = 1 << 1,
    WCDT_CardUpgradeSkill = 1 << 2,
    WCDT_CardEquipItem = 1 << 3,
    WCDT_CardDrawGold = 1 << 4,
    WCDT_CardDrawGems = 1 << 5,
    WCDT_AchiNormalReward = 1 << 6,
    WCDT_AchiDailyReward = 1 << 7,
    WCDT_AchiMainReward = 1 << 8,
    WCDT_ActivityDungeon = 1 << 9,
    WCDT_Arena = 1 << 10,
    WCDT_Mine = 1 << 11,
    WCDT_Friend = 1 << 12,
    WCDT_Activity = 1 << 13,
    WCDT_Endless = 1 << 14,
    WCDT_ActivityFirst = 1 << 15,
    WCDT_EquipDrawGold = 1 << 16,
    WCDT_EquipDrawGems = 1 << 17,
    WCDT_WorldBossReward = 1 << 18,
    WCDT_CardRefinery = 1 << 19,
    WCDT_StatueWorship = 1 << 20,
    WCDT_HallOfFameHandbook = 1 << 21,
    WCDT_HallOfFameAchievement = 1 << 22,
    WCDT_CardEquipJewel = 1 << 23,
    /// <summary>
    /// Bit 24 is the highest in use; the underlying int has bits 25 to 30 left before its sign bit.
    /// </summary>
    WCDT_VesmarSearch = 1 << 24,
}
