/*
 * Numbers the reasons for a kick, from 0 to 1.
 */
namespace ClientCore;

public enum KickReason
{
    KR_Forbidden = 0,
    KR_KickByOtherUser = 1
}
