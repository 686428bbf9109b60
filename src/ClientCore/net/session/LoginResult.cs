/*
 * Outcome that CS2C_Login carries first; an unset Result equals LR_Failed.
 */
namespace ClientCore;

public enum LoginResult
{
    LR_Failed = 0,
    LR_Ok = 1,
    LR_Forbidden = 2
}
