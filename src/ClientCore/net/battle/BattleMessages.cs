namespace ClientCore;

/// <summary>What client and battle server can say to each other.</summary>
public static class BattleMessages
{
    public static readonly MessageTable<BattleRequest, BC2SProtocol> Requests = new();

    public static readonly MessageTable<BattleReply, BS2CProtocol> Replies = new();
}
