namespace ClientCore;

/// <summary>Requests that a lost connection may have swallowed: not sent yet, or sent and not answered.</summary>
internal sealed class OpenRequests
{
    private readonly List<Entry> entries = [];

    /// <summary>Keeps a request. There is no frame yet when it cannot be sent now.</summary>
    public void Add(byte[] message, byte[]? frame) => entries.Add(new Entry(message, frame));

    /// <summary>A frame has left; returns the request that it carried, if any.</summary>
    public C2SProtocol? Sent(byte[] frame)
    {
        Entry? entry = entries.Find(entry => entry.Frame == frame);
        if (entry is null)
            return null;
        entry.Sent = true;
        if (entry.Answered || entry.Answer is null || entry.IsRepeated)
            entries.Remove(entry);
        return entry.Request;
    }

    /// <summary>A reply has arrived. It may overtake the news that its request has left.</summary>
    public void Answered(S2CProtocol reply)
    {
        var oldest = entries.Find(entry => entry is { Frame: not null, Answered: false } && entry.Answer == reply);
        if (oldest is null)
            return;
        oldest.Answered = true;
        if (oldest.Sent)
            entries.Remove(oldest);
    }

    /// <summary>Gives up all requests: those to send again, in their order, and those whose answer will never come.</summary>
    public (List<byte[]> Unsent, List<C2SProtocol> Unanswered) TakeAll()
    {
        entries.RemoveAll(entry => entry.Answered || entry.IsRepeated);
        List<byte[]> unsent = [.. entries.Where(entry => !entry.Sent).Select(entry => entry.Message)];
        List<C2SProtocol> unanswered = [.. entries.Where(entry => entry.Sent).Select(entry => entry.Request)];
        entries.Clear();
        return (unsent, unanswered);
    }

    private sealed class Entry(byte[] message, byte[]? frame)
    {
        public byte[] Message { get; } = message;

        public byte[]? Frame { get; } = frame;

        public C2SProtocol Request { get; } = (C2SProtocol)BitConverter.ToUInt16(message);

        public S2CProtocol? Answer { get; } = Messages.ReplyTo((C2SProtocol)BitConverter.ToUInt16(message));

        /// <summary>Purchases and battle results are sent again by those who wait for them.</summary>
        public bool IsRepeated => Request is C2SProtocol.C2S_IAPPayForProduct or C2SProtocol.C2S_FinishDungeon;

        public bool Sent { get; set; }

        public bool Answered { get; set; }
    }
}
