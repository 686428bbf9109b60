using ClientCore;

namespace World;

/// <summary>A signed-in player. The session outlives its connections.</summary>
public sealed class Session
{
    /// <summary>Nobody waits for more answers at the same time.</summary>
    private const int MostRemembered = 50;

    private readonly List<Exchange> exchanges = [];
    private readonly List<Exchange> lost = [];
    private Exchange? present;
    private int repeated;

    internal Session(string account, string id)
    {
        Account = account;
        ID = id;
    }

    public string Account { get; }

    public string ID { get; }

    /// <summary>The connection that speaks for this session now.</summary>
    internal Link? Link { get; set; }

    public bool IsConnected => Link is { Connected: true };

    /// <summary>Ends the connection, as a bad network does. The session remains.</summary>
    public void Drop() => Link?.End();

    /// <summary>Sends a reply or notification. It is lost when the player is not connected.</summary>
    /// <exception cref="WireException">It does not fit its layout.</exception>
    public void Push(Reply message)
    {
        Wire writer = new();
        Messages.Replies.Write(writer, message);
        var words = Say(writer.Written.ToArray());

        // Whoever comes back is told all amounts as they are then.
        if (message is not S2C_NotifyModified)
            present?.Words.Add(words);
    }

    /// <summary>Answers a question, unless its answer was lost: then it is said again, and nothing is done twice.</summary>
    internal void Answer(Request request, byte[] question, Action answering)
    {
        present = new Exchange(question);
        if (repeated > 0 && lost.Find(known => known.Question.AsSpan().SequenceEqual(question)) is { } given)
        {
            lost.Remove(given);
            present.Words.AddRange(given.Words.ConvertAll(words => Say(words.Message)));
        }
        else
        {
            answering();
        }
        if (repeated > 0 && --repeated == 0)
            lost.Clear();

        // Whoever only asks how things are hears how they are by then.
        if (present.Words.Count > 0 && request is not (Inquiry or C2S_GetPlayer))
            exchanges.Add(present);
        if (exchanges.Count > MostRemembered)
            exchanges.RemoveAt(0);
        present = null;
    }

    /// <summary>The client is back, and asks again for what it has not heard before.</summary>
    /// <param name="serial">Of the last frame that has reached it on the connection before.</param>
    /// <param name="questions">How many there are.</param>
    internal void Resume(int serial, int questions)
    {
        lost.AddRange(exchanges.Where(exchange => exchange.Words[^1].Serial is var last && (last == 0 || last > serial)));
        exchanges.Clear();
        repeated = questions;
        if (questions == 0)
            lost.Clear();
    }

    private CS2C_Proxy Say(byte[] message)
    {
        CS2C_Proxy words = new() { Message = message };
        if (IsConnected)
            Link!.Send(words);
        return words;
    }

    /// <summary>What was said to a question. Words have a serial once they have left.</summary>
    private sealed record Exchange(byte[] Question)
    {
        public List<CS2C_Proxy> Words { get; } = [];
    }
}
