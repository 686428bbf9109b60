/*
 * Talks to a running web server over real connections, mostly with raw sockets, so that malformed,
 * unfinished and oversized requests can be sent as well. The shared server echoes the address and
 * the form it was given, or fails on purpose at one address. Ask connects, sends text and reads
 * until the server hangs up, and Hear does the reading for it.
 */
using System.Net.Sockets;
using System.Text;

namespace World.Tests;

public sealed class WebServerTests : IDisposable
{
    private const string Ours = "Host: 127.0.0.1";

    /// <summary>
    /// Port 0 lets the system choose a free port, which Connect then takes from the server's
    /// address.
    /// </summary>
    private readonly WebServer server = new(0, static (address, form, _) =>
        address == "/fails" ? throw new InvalidOperationException("on purpose") : Task.FromResult(WebResponse.Plain($"{address} {form ?? "nothing"}")));

    public void Dispose() => server.Dispose();

    [Fact]
    public async Task WhoeverAsksIsAnsweredWhileManyOthersSayNothing()
    {
        var silent = Enumerable.Range(0, 200).Select(_ => Connect()).ToList();
        using HttpClient client = new();
        Assert.Equal("/ nothing", await client.GetStringAsync(server.Address));
        Assert.Equal("/ a=b%C3%A4", await (await client.PostAsync(server.Address, new FormUrlEncodedContent([new("a", "bä")]))).Content.ReadAsStringAsync());

        // Those who came first had to make room, or the program would run out of handles.
        Assert.All(silent.Take(150), static guest => Assert.True(guest.Poll(TimeSpan.FromSeconds(20), SelectMode.SelectRead)));
        silent.ForEach(static guest => guest.Dispose());
    }

    /// <summary>What takes long would hold up everybody else for nothing.</summary>
    [Fact]
    public async Task NobodyWorksForThoseWhoHaveHungUp()
    {
        TaskCompletionSource begun = new(), given = new();
        using WebServer slow = new(0, async (_, _, cancellationToken) =>
        {
            begun.SetResult();
            // The continuation runs however the delay ends, so the cancellation becomes a signal
            // instead of an exception.
            await Task.Delay(Timeout.Infinite, cancellationToken).ContinueWith(_ => given.SetResult(), TaskScheduler.Default);
            return WebResponse.NotFound;
        });
        // The end of this block hangs up. Before that, the wait makes sure that the handler has
        // begun, or there would be nothing to cancel.
        using (var guest = Connect(slow))
        {
            guest.Send(Encoding.ASCII.GetBytes($"GET / HTTP/1.1\r\n{Ours}\r\n\r\n"));
            await begun.Task.WaitAsync(TimeSpan.FromSeconds(20));
        }
        await given.Task.WaitAsync(TimeSpan.FromSeconds(20));
    }

    /// <summary>
    /// Header names match in any case, and a port after the host is accepted. A second Host header
    /// is refused even if the first is right. A lone "GET" gives 400 rather than 403, so the
    /// request line is judged before the missing host. The last case sends no body: the announced
    /// length is enough to refuse it.
    /// </summary>
    [Theory]
    [InlineData("200 OK", "GET /a?b HTTP/1.1", Ours)]
    [InlineData("200 OK", "GET / HTTP/1.1", "host:127.0.0.1:80", "Sec-Fetch-Site: none")]
    [InlineData("500 InternalServerError", "GET /fails HTTP/1.1", Ours)]
    [InlineData("403 Forbidden", "GET / HTTP/1.1", "Host: somewhere.example")]
    [InlineData("403 Forbidden", "GET / HTTP/1.1", Ours, "Host: somewhere.example")]
    [InlineData("403 Forbidden", "GET / HTTP/1.1")]
    [InlineData("403 Forbidden", "POST / HTTP/1.1", Ours, "origin: null")]
    [InlineData("403 Forbidden", "GET / HTTP/1.1", Ours, "Sec-Fetch-Site: cross-site")]
    [InlineData("400 BadRequest", "DELETE / HTTP/1.1", Ours)]
    [InlineData("400 BadRequest", "GET / HTTP/2", Ours)]
    [InlineData("400 BadRequest", "GET")]
    [InlineData("400 BadRequest", "POST / HTTP/1.1", Ours, "Transfer-Encoding: chunked")]
    [InlineData("400 BadRequest", "POST / HTTP/1.1", Ours, "Content-Length: -1")]
    [InlineData("400 BadRequest", "POST / HTTP/1.1", Ours, "Content-Length: 1", "Content-Length: 2")]
    [InlineData("400 BadRequest", "POST / HTTP/1.1", Ours, "Content-Length: 2000000")]
    public void OnlyWhatIsUnderstoodAndAllowedIsAnswered(string status, params string[] lines) =>
        Assert.StartsWith($"HTTP/1.1 {status}\r\n", Ask(string.Join("\r\n", lines) + "\r\n\r\n"));

    /// <summary>
    /// Sends more than eight million letters in one go before reading. The server has to take them
    /// in, or the connection might break before the answer is heard.
    /// </summary>
    [Fact]
    public void WhoeverSendsTooMuchIsToldSoAllTheSame() =>
        Assert.StartsWith("HTTP/1.1 400 ", Ask($"GET /{new string('a', 1 << 23)} HTTP/1.1\r\n{Ours}\r\n\r\n"));

    [Fact]
    public void WhatArrivesInPiecesIsPutTogether()
    {
        using var guest = Connect();
        // Each byte is sent by itself, and the socket does not hold small pieces back. The length
        // of 3 ends the form at "abc", so the "d" must not appear.
        foreach (var letter in $"POST / HTTP/1.1\r\n{Ours}\r\nContent-Length: 3\r\n\r\nabcd")
            guest.Send([(byte)letter]);
        Assert.EndsWith("\r\n\r\n/ abc", Hear(guest));
    }

    private string Ask(string words)
    {
        using var guest = Connect();
        guest.Send(Encoding.ASCII.GetBytes(words));
        return Hear(guest);
    }

    private Socket Connect() => Connect(server);

    private static Socket Connect(WebServer server)
    {
        Socket guest = new(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        guest.Connect("127.0.0.1", new Uri(server.Address).Port);
        return guest;
    }

    /// <summary>All that is said until the other side hangs up.</summary>
    private static string Hear(Socket guest)
    {
        // If the server does not hang up, reading fails after 20 seconds instead of waiting
        // forever. The stream does not own the socket, so the caller disposes of it.
        guest.ReceiveTimeout = 20_000;
        using StreamReader reader = new(new NetworkStream(guest));
        return reader.ReadToEnd();
    }
}
