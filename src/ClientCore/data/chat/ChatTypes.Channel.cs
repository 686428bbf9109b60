/*
 * Numbers the chat channels from 0 to 7, with -1 for an unknown one.
 */
namespace ClientCore;

public static partial class ChatTypes
{
    public enum Channel
    {
        C_Unknown = -1,
        C_World = 0,
        C_Activity = 1,
        C_Guild = 2,
        C_Private = 3,
        C_Horse = 4,
        C_Feedback = 5,
        C_HorseAdvanced = 6,
        C_GirlNotice = 7,
    }
}
