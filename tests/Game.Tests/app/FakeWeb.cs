/*
 * Serves fixed answers over HTTP on the local machine and records what was asked. The constructor
 * finds a free port, starts the listener and sets off one loop, which takes requests one after the
 * other until Dispose closes the listener. Tests change the answers while the loop reads them,
 * hence the concurrent collections.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Game.Tests;

/// <summary>A web interface that answers by the first word of the path; nothing else is found.</summary>
internal sealed class FakeWeb : IDisposable
{
    private readonly HttpListener server = new();
    private readonly ConcurrentDictionary<string, byte[]> answers = [];

    public FakeWeb()
    {
        // Port 0 lets the system pick a free port; the probe is disposed before the listener
        // claims it.
        using (var probe = new TcpListener(IPAddress.Loopback, 0))
        {
            probe.Start();
            Address = $"http://127.0.0.1:{((IPEndPoint)probe.LocalEndpoint).Port}/";
        }

        server.Prefixes.Add(Address);
        server.Start();
        _ = Serve();
    }

    public string Address { get; }

    /// <summary>What was asked for and what came with it.</summary>
    public ConcurrentQueue<string> Requests { get; } = [];

    public string this[string path]
    {
        set => answers[path] = Encoding.UTF8.GetBytes(value);
    }

    public void Put(string path, byte[] file) => answers[path] = file;

    public void Forget(string path) => answers.TryRemove(path, out _);

    public void Dispose() => server.Close();

    private async Task Serve()
    {
        try
        {
            while (true)
            {
                var context = await server.GetContextAsync();
                using var reader = new StreamReader(context.Request.InputStream);
                // Recorded before the answer goes out, so whoever has the answer also finds the
                // request. Sending x=1 to /a?b=2 is kept as a?b=2x=1.
                Requests.Enqueue(context.Request.RawUrl!.TrimStart('/') + await reader.ReadToEndAsync());
                // The whole path counts, without query and outer slashes: /a/b/?c=1 finds a/b.
                var found = answers.TryGetValue(context.Request.Url!.AbsolutePath.Trim('/'), out var answer);
                context.Response.StatusCode = found ? 200 : 404;
                context.Response.Close(answer ?? [], willBlock: false);
            }
        }
        catch (Exception e) when (e is HttpListenerException or ObjectDisposedException or InvalidOperationException)
        {
            // The server was closed.
        }
    }
}
