namespace ClientCore;

public static partial class ChatTypes
{
    /// <summary>An invitation within a normal message on the world channel.</summary>
    public abstract class WorldTypeNormalMsgInfo;
}
