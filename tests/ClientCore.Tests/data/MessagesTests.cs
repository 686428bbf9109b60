/*
 * Runs through the message tables of the client and the battle client, so a newly registered
 * message is covered without a test of its own. Check writes an empty message and reads it back
 * through the same table. Replies must also have a handler registered for their type, or nothing
 * would receive them.
 */
namespace ClientCore.Tests;

public class MessagesTests
{
    /// <summary>The server answers with empty replies where it has nothing to say, so they must be complete.</summary>
    [Fact]
    public void EveryMessageTravelsWithNothingFilledIn()
    {
        foreach (var id in Messages.Requests.Ids)
            Check(Messages.Requests, Messages.Requests.Create(id)!);
        foreach (var id in Messages.Replies.Ids)
            Check(Messages.Replies, Messages.Replies.Create(id)!);
        foreach (var id in BattleMessages.Requests.Ids)
            Check(BattleMessages.Requests, BattleMessages.Requests.Create(id)!);
        foreach (var id in BattleMessages.Replies.Ids)
            Check(BattleMessages.Replies, BattleMessages.Replies.Create(id)!);
    }

    [Fact]
    public void EveryReplyHasAHandler()
    {
        // The handler is looked up by the type of the created message, and the id is the failure
        // text that tells which reply lacks one.
        Assert.All(Messages.Replies.Ids,
            id => Assert.True(Handlers<Client, Reply>.Exists(Messages.Replies.Create(id)!.GetType()), $"{id}"));
        Assert.All(BattleMessages.Replies.Ids,
            id => Assert.True(Handlers<BattleClient, BattleReply>.Exists(BattleMessages.Replies.Create(id)!.GetType()), $"{id}"));
    }

    /// <summary>
    /// S2C_Count serves as an id that has no message; reading it gives null rather than throwing.
    /// </summary>
    [Fact]
    public void UnknownIdsGiveNoMessage() => Assert.Null(Messages.Replies.Read(new Wire(BitConverter.GetBytes((ushort)S2CProtocol.S2C_Count))));

    /// <summary>
    /// Fails if a message reads back as another type or reads fewer bytes than it wrote. Fields
    /// hold only their defaults, so swapped fields of equal size are not noticed here; the byte
    /// tests are there for that.
    /// </summary>
    private static void Check<TMessage, TId>(MessageTable<TMessage, TId> table, TMessage message)
        where TMessage : class, IRecord where TId : struct, Enum
    {
        Wire writer = new();
        table.Write(writer, message);
        Wire reader = new(writer.Written.ToArray());
        Assert.IsType(message.GetType(), table.Read(reader));
        Assert.True(reader.AtEnd, $"{message.GetType().Name} leaves bytes unread.");
    }
}
