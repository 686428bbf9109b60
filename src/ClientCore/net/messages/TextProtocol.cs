/*
 * Exchanges named text messages with the server: sendTextProtocol wraps a TextProtocol in a
 * request, and an incoming reply is routed by its Name through mTextProtocols to the one handler
 * registered under that name, or logged when there is none.
 */
using System.Diagnostics;

namespace ClientCore;

public sealed class C2S_TextProtocol : Request
{
    public TextProtocol Data = new();

    public override void Sync(Wire w) => w.Record(ref Data);
}

public sealed class S2C_TextProtocol : Reply
{
    public TextProtocol Data = new();

    public override void Sync(Wire w) => w.Record(ref Data);
}

public partial class Client
{
    /// <summary>
    /// Names are matched exactly, including case, and registering a name again replaces its earlier
    /// handler.
    /// </summary>
    private readonly Dictionary<string, TextProtocolHandler> mTextProtocols = [];

    public delegate void TextProtocolHandler(string name, List<TextProtocolData> dataList);

    public bool sendTextProtocol(TextProtocol data) => Send(new C2S_TextProtocol { Data = data });

    /// <summary>Names the only handler of the text messages of this name.</summary>
    public void registerTextProtocol(string name, TextProtocolHandler callback) => mTextProtocols[name] = callback;

    /// <summary>
    /// Removing a name that is not registered does nothing.
    /// </summary>
    public void unregisterTextProtocol(string name) => mTextProtocols.Remove(name);

    private void onTextProtocol(S2C_TextProtocol m)
    {
        if (mTextProtocols.TryGetValue(m.Data.Name, out var handler))
            handler(m.Data.Name, m.Data.DataList);
        else
            Trace.TraceWarning($"Nobody handles the text message {m.Data.Name}.");
    }
}
