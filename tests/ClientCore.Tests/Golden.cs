using System.Linq.Expressions;
using System.Reflection;
using System.Text;
using System.Text.RegularExpressions;

namespace ClientCore.Tests;

/// <summary>
/// Compares records and messages with bytes typed by hand, in both directions. Bytes are hexadecimal; blanks are
/// free, 'text' stands for its UTF-8 bytes, and 00*62 repeats a byte.
/// </summary>
public static partial class Golden
{
    /// <summary>The record has these bytes, and these bytes give the record, with none left over.</summary>
    public static void Record<T>(string bytes, T record) where T : class, IRecord, new()
    {
        Assert.Equal(Hex(Bytes(bytes)), Hex(Write(record)));
        Wire reader = new(Bytes(bytes));
        T read = new();
        read.Sync(reader);
        Assert.True(reader.AtEnd, "The record leaves bytes unread.");
        Assert.Equivalent(record, read, strict: true);
    }

    /// <summary>The sender sends this id and these bytes, and the server reads them all.</summary>
    public static void Request(Func<Client, bool> sender, C2SProtocol id, string body)
    {
        Recorder client = new();
        Assert.True(sender(client));
        var request = Assert.Single(client.Sent);
        Assert.Equal(id, Messages.Requests.IdOf(request));
        Assert.Equal(Hex(Bytes(body)), Hex(Write(request)));
        Assert.Equal(Hex(Bytes(body)), Hex(Write(Read(Messages.Requests.Create(id)!, body))));
    }

    /// <summary>Whether the sender lets a message out.</summary>
    public static bool Sends(Func<Client, bool> sender)
    {
        Recorder client = new();
        return sender(client) && client.Sent.Count == 1;
    }

    /// <summary>The sender says no, and nothing goes out.</summary>
    public static void Refused(Func<Client, bool> sender) => Assert.False(Sends(sender));

    /// <summary>These bytes raise the event with these arguments, and the server writes the same bytes.</summary>
    public static void Reply(S2CProtocol id, string body, string raised, params object?[] arguments)
    {
        Client client = new();
        Raises(client, client.Raise, Messages.Replies.Create(id)!, body, raised, arguments);
    }

    /// <summary>The same for a message of the battle server.</summary>
    public static void Reply(BS2CProtocol id, string body, string raised, params object?[] arguments)
    {
        BattleClient client = new();
        Raises(client, client.Raise, BattleMessages.Replies.Create(id)!, body, raised, arguments);
    }

    /// <summary>The bytes of a <see cref="Card"/> that has an id and nothing else.</summary>
    public static string Unit(int id) => $"00000000 {id:x2}000000 00*126";

    /// <summary>The bytes of a <see cref="ClientCore.Skill"/> that has an id and nothing else.</summary>
    public static string Skill(int id) => $"{id:x2}000000 00*86";

    public static byte[] Bytes(string text)
    {
        List<byte> bytes = [];
        foreach (Match part in Parts().Matches(text))
        {
            if (part.Groups["text"].Success)
                bytes.AddRange(Encoding.UTF8.GetBytes(part.Groups["text"].Value));
            else if (part.Groups["hex"].Success)
                bytes.AddRange(Enumerable.Repeat(Convert.ToByte(part.Groups["hex"].Value, 16),
                    part.Groups["times"].Success ? int.Parse(part.Groups["times"].Value) : 1));
            else
                throw new FormatException($"'{part.Value}' is neither a byte nor a text.");
        }
        return [.. bytes];
    }

    public static byte[] Write(IRecord record) => Wire.BytesOf(record);

    private static T Read<T>(T message, string body) where T : IRecord
    {
        Wire reader = new(Bytes(body));
        message.Sync(reader);
        Assert.True(reader.AtEnd, $"{message.GetType().Name} leaves bytes unread.");
        return message;
    }

    private static void Raises<T>(object client, Func<T, bool> raise, T message, string body, string raised,
        object?[] arguments) where T : IRecord
    {
        Read(message, body);
        Assert.Equal(Hex(Bytes(body)), Hex(Write(message)));

        object?[]? received = null;
        Subscribe(client, raised, values => received = values);
        Assert.True(raise(message), $"No handler takes {message.GetType().Name}.");
        Assert.NotNull(received);
        Assert.Equal(arguments.Length, received.Length);
        for (var i = 0; i < arguments.Length; i++)
            Assert.Equivalent(arguments[i], received[i], strict: true);
    }

    private static void Subscribe(object client, string name, Action<object?[]> receive)
    {
        var raised = client.GetType().GetEvent(name) ?? throw new ArgumentException($"There is no event {name}.");
        ParameterExpression[] parameters = [.. raised.EventHandlerType!.GetMethod("Invoke")!.GetParameters()
            .Select(parameter => Expression.Parameter(parameter.ParameterType))];
        Expression values = Expression.NewArrayInit(typeof(object),
            parameters.Select(parameter => Expression.Convert(parameter, typeof(object))));
        raised.AddEventHandler(client, Expression.Lambda(raised.EventHandlerType,
            Expression.Invoke(Expression.Constant(receive), values), parameters).Compile());
    }

    private static string Hex(byte[] bytes) => Convert.ToHexString(bytes);

    [GeneratedRegex(@"'(?<text>[^']*)'|(?<hex>[0-9a-fA-F]{2})(\*(?<times>\d+))?|\S")]
    private static partial Regex Parts();

    private sealed class Recorder : Client
    {
        public List<Request> Sent { get; } = [];

        /// <summary>As if there were a server: only what does not fit its layout fails.</summary>
        public override bool Send(Request request)
        {
            try
            {
                Write(request);
            }
            catch (WireException)
            {
                return false;
            }
            Sent.Add(request);
            return true;
        }
    }
}
