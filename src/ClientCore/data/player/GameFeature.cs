/*
 * Numbers the switchable features explicitly, from 1 to 16 with no name for 0. Unknown is -1, so a
 * variable left at its default matches no named feature.
 */
namespace ClientCore;

/// <summary>Features that the server switches on for the player.</summary>
public enum GameFeature
{
    GF_Unknown = -1,
    GF_InviteFriend = 1,
    GF_VipUI = 2,
    GF_ActiveKey = 3,
    GF_Ranking = 4,
    GF_Carddraw = 5,
    GF_NoGuide = 6,
    GF_WorldBoss = 7,
    GF_MineText = 8,
    GF_HeroesCraft = 9,
    GF_HalidomTransform = 10,
    GF_Worhsip = 11,
    GF_InviteCode = 12,
    GF_OffTeam = 13,
    GF_CloseAutoFightLimit = 14,
    GF_HolloksExplusion = 15,
    GF_HalidomEffect = 16,
}
