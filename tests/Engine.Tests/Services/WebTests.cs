/*
 * Sends requests through the runtime's Web service to a small HTTP server inside the test process.
 * The server answers with the method, address and body it received, except for a few paths that
 * fail, stay silent or never end. Answers arrive on other threads but are shown to the game by
 * frames, so the tests pass each request to Advance, which runs frames until it is over. Only then
 * are its text and error read.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Engine.Tests;

public sealed class WebTests : IDisposable
{
    private readonly Runtime runtime = new(new RuntimeOptions { FailFast = true });
    private readonly HttpListener server = new();
    private readonly string address;

    public WebTests()
    {
        // Port 0 lets the system choose a free port, which HttpListener cannot do from its prefix.
        // The probe must be closed before the server starts, or the port would still be taken.
        using (var probe = new TcpListener(IPAddress.Loopback, 0))
        {
            probe.Start();
            address = $"http://127.0.0.1:{((IPEndPoint)probe.LocalEndpoint).Port}/";
        }

        server.Prefixes.Add(address);
        server.Start();
        // Not awaited: it runs up to its first wait for a request and goes on beside the test
        // until the server is closed.
        _ = Serve();
    }

    public void Dispose()
    {
        runtime.Dispose();
        server.Close();
    }

    [Fact]
    public void AnAnswerIsSeenOnALaterFrame()
    {
        var web = runtime.Single<Web>();
        var get = web.Get(address + "list?a=1");
        var post = web.Post(address + "order", [new("id", "5"), new("name", "a b&c")]);
        // Gives the answer up to 200 ms to come in. As no frame has run yet, the request must not
        // be over, however far it has got.
        SpinWait.SpinUntil(() => get.Progress > 0, 200);
        Assert.False(get.IsOver);
        Advance(get);
        Advance(post);
        Assert.Equal("GET /list?a=1 ", get.Text);
        // The body is form encoded: a blank becomes + and the & becomes %26, so it cannot be taken
        // for the start of another field.
        Assert.Equal("POST /order id=5&name=a+b%26c", post.Text);
        Assert.Equal((WebError.None, 1f), (get.Error, get.Progress));
    }

    [Fact]
    public void NoProxyIsAsked()
    {
        var usual = HttpClient.DefaultProxy;
        // A request sent through this proxy would not bring back the server's answer. The setting
        // holds for the whole process, so it is put back before the answer is checked.
        HttpClient.DefaultProxy = new WebProxy("http://127.0.0.1:9");
        var answer = Advance(runtime.Single<Web>().Get(address + "list"));
        HttpClient.DefaultProxy = usual;
        Assert.Equal("GET /list ", answer.Text);
    }

    [Fact]
    public void ErrorsAreToldApart()
    {
        var web = runtime.Single<Web>();
        // The blank becomes %20 in the file address, so Web has to decode the path to find the
        // file.
        var file = Path.Combine(runtime.Single<DataFolder>().Root, "x y.txt");
        File.WriteAllText(file, "here");
        Assert.Equal("here", Advance(web.Get(new Uri(file).AbsoluteUri)).Text);
        Assert.Equal(WebError.NotFound, Advance(web.Get("file:///none/at/all")).Error);
        Assert.Equal(WebError.NotFound, Advance(web.Get(address + "missing")).Error);
        Assert.Equal(WebError.Other, Advance(web.Get(address + "broken")).Error);
        // The server takes /silent and never replies, so this short limit is what ends the
        // request, and running out of time counts as NoConnection.
        web.Timeout = TimeSpan.FromSeconds(0.2);
        Assert.Equal(WebError.NoConnection, Advance(web.Get(address + "silent")).Error);
        // A long limit again, so that the errors below come from the address or from the answer
        // and not from the clock.
        web.Timeout = TimeSpan.FromSeconds(30);
        Assert.Equal(WebError.Other, Advance(web.Get("ftp://x/y")).Error);
        Assert.Equal(WebError.Other, Advance(web.Get("no address")).Error);
        Assert.Equal(WebError.Other, Advance(web.Get(address + "endless")).Error);
        server.Stop();
        Assert.Equal(WebError.NoConnection, Advance(web.Get(address)).Error);
    }

    /// <summary>
    /// Runs at most 5000 frames. The pause of a millisecond gives the network real time, as frames
    /// alone could be used up before an answer arrives. A request still open after that fails the
    /// test.
    /// </summary>
    private WebRequest Advance(WebRequest request)
    {
        for (var i = 0; i < 5000 && !request.IsOver; i++)
        {
            runtime.Advance();
            Thread.Sleep(1);
        }

        Assert.True(request.IsOver);
        return request;
    }

    /// <summary>
    /// Sends blocks of 64 KB without end. The way out is the exception thrown once the client has
    /// hung up, so that is its normal finish.
    /// </summary>
    private static async Task Babble(Stream stream)
    {
        try
        {
            while (true)
                await stream.WriteAsync(new byte[64 * 1024]);
        }
        catch (Exception e) when (e is IOException or HttpListenerException or ObjectDisposedException)
        {
            // Nobody listens any more.
        }
    }

    private async Task Serve()
    {
        try
        {
            while (true)
            {
                var context = await server.GetContextAsync();
                if (context.Request.RawUrl == "/silent")
                    continue;
                if (context.Request.RawUrl == "/endless")
                {
                    // Not awaited, as it would otherwise keep Serve from taking the next request.
                    _ = Babble(context.Response.OutputStream);
                    continue;
                }

                context.Response.StatusCode = context.Request.RawUrl switch { "/missing" => 404, "/broken" => 500, _ => 200 };
                using var reader = new StreamReader(context.Request.InputStream);
                var answer = $"{context.Request.HttpMethod} {context.Request.RawUrl} {await reader.ReadToEndAsync()}";
                context.Response.Close(Encoding.UTF8.GetBytes(answer), false);
            }
        }
        catch (Exception e) when (e is HttpListenerException or ObjectDisposedException)
        {
        }
    }
}
