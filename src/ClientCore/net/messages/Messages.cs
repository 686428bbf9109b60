namespace ClientCore;

/// <summary>What client and game server can say to each other.</summary>
public static class Messages
{
    public static readonly MessageTable<Request, C2SProtocol> Requests = new();

    public static readonly MessageTable<Reply, S2CProtocol> Replies = new();

    /// <summary>A new reply of the request's name with nothing filled in, or null when the request gets none.</summary>
    public static Reply? ReplyTo(Request request) =>
        ReplyTo(Requests.IdOf(request)) is { } reply ? Replies.Create(reply) : null;

    /// <summary>Whether the server answers such a request at all.</summary>
    public static bool HasReply(Request request) => ReplyTo(Requests.IdOf(request)) is not null;

    /// <summary>The reply that answers a request, or null when the request gets none. What was said in a chat is no answer.</summary>
    public static S2CProtocol? ReplyTo(C2SProtocol request)
    {
        switch (request)
        {
            case C2SProtocol.C2S_TextProtocol or C2SProtocol.C2S_GuideCompletes or C2SProtocol.C2S_Chat or C2SProtocol.C2S_SendBarrage:
                return null;
            case C2SProtocol.C2S_GetApplyFriends:
                return S2CProtocol.S2C_GetApplyListInfos;
            default:
                return Enum.TryParse(request.ToString().Replace("C2S_", "S2C_"), out S2CProtocol reply) ? reply : null;
        }
    }
}
