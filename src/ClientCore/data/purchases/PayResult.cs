/*
 * Tells how a purchase ended; 0 is success, so an unset value reads as PT_Ok.
 */
namespace ClientCore;

public enum PayResult
{
    PT_Ok = 0,
    PT_DatabaseFailed = 1,
    PT_NotPurchased = 2,
    PT_AlreadyPurchased = 3,
    PT_Processing = 4,
    PT_NoOrderSerial = 5,
    PT_NotEnough = 6,
}
