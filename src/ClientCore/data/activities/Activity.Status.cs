/*
 * Gives the states that Activity.Sync passes through Enum8; a default value means closed.
 */
namespace ClientCore;

public sealed partial class Activity
{
    public enum Status
    {
        S_Closed = 0,
        S_Open = 1,
        S_Incomming = 2,
    }
}
