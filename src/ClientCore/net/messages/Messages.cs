namespace ClientCore;

/// <summary>What client and game server can say to each other.</summary>
public static class Messages
{
    public static readonly MessageTable<Request, C2SProtocol> Requests = new();

    public static readonly MessageTable<Reply, S2CProtocol> Replies = new();

    /// <summary>A new reply of the request's name with nothing filled in, or null when the request gets none.</summary>
    public static Reply? ReplyTo(Request request)
    {
        C2SProtocol id = Requests.IdOf(request);
        string name = id == C2SProtocol.C2S_GetApplyFriends
            ? nameof(S2CProtocol.S2C_GetApplyListInfos)
            : id.ToString().Replace("C2S_", "S2C_");
        return Enum.TryParse(name, out S2CProtocol reply) ? Replies.Create(reply) : null;
    }
}
