namespace ClientCore;

/// <summary>What was asked and not answered: not sent yet, or sent on this connection.</summary>
internal sealed class OpenRequests
{
    private readonly List<Entry> entries = [];

    /// <param name="frame">None when it cannot be sent now.</param>
    public void Add(byte[] message, Request? question, byte[]? frame) => entries.Add(new Entry(message, question, frame));

    /// <summary>A frame has left; returns the request that it carried, if any.</summary>
    public C2SProtocol? Sent(byte[] frame)
    {
        if (entries.Find(entry => entry.Frame == frame) is not { } entry)
            return null;
        entry.IsSent = true;
        if (entry.IsAnswered || entry.Answer is null)
            entries.Remove(entry);
        return entry.Id;
    }

    /// <summary>A reply has arrived, perhaps before the news that its request has left. Returns what it answers.</summary>
    public Request? Answered(Reply reply)
    {
        var id = Messages.Replies.IdOf(reply);
        if (entries.Find(entry => entry is { Frame: not null, IsAnswered: false } && entry.Answer == id) is not { } oldest)
            return null;
        oldest.IsAnswered = !reply.HasMore;
        if (oldest is { IsAnswered: true, IsSent: true })
            entries.Remove(oldest);
        return oldest.Question;
    }

    /// <summary>Gives up all that has no answer, in its order.</summary>
    public List<Entry> TakeAll()
    {
        List<Entry> open = [.. entries.Where(entry => !entry.IsAnswered)];
        entries.Clear();
        return open;
    }

    internal sealed class Entry(byte[] message, Request? question, byte[]? frame)
    {
        public byte[] Message => message;

        /// <summary>None for what came as bytes.</summary>
        public Request? Question => question;

        public byte[]? Frame => frame;

        public C2SProtocol Id { get; } = (C2SProtocol)BitConverter.ToUInt16(message);

        public S2CProtocol? Answer { get; } = Messages.ReplyTo((C2SProtocol)BitConverter.ToUInt16(message));

        /// <summary>
        /// Goes out once the connection is there again. A purchase doesn't, because whoever keeps its receipt sends it again anyway.
        /// </summary>
        public bool Waits => Id != C2SProtocol.C2S_IAPPayForProduct;

        public bool IsSent { get; set; }

        public bool IsAnswered { get; set; }
    }
}
