using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace World;

/// <summary>Listens for HTTP requests on this machine and has them answered.</summary>
internal sealed class WebServer : IDisposable
{
    private const int LongestBody = 1 << 20;

    private readonly HttpListener listener = new();
    private readonly Func<string, string?, Task<WebAnswer>> answer;
    private readonly Task serving;

    /// <param name="port">0 takes a free one.</param>
    /// <param name="answer">Gives the answer to an address and a form; none where nothing was posted.</param>
    /// <exception cref="WorldException">The port is taken.</exception>
    public WebServer(int port, Func<string, string?, Task<WebAnswer>> answer)
    {
        this.answer = answer;
        Address = $"http://127.0.0.1:{(port == 0 ? FreePort() : port)}/";
        listener.Prefixes.Add(Address);
        try
        {
            listener.Start();
        }
        catch (HttpListenerException)
        {
            throw new WorldException($"Port {port} is taken by another program. Choose another one.");
        }
        serving = Task.Run(Serve);
    }

    public string Address { get; }

    public void Dispose()
    {
        listener.Close();
        serving.Wait();
    }

    private static int FreePort()
    {
        using TcpListener probe = new(IPAddress.Loopback, 0);
        probe.Start();
        return ((IPEndPoint)probe.LocalEndpoint).Port;
    }

    private async Task Serve()
    {
        try
        {
            while (true)
                _ = Answer(await listener.GetContextAsync());
        }
        catch (Exception e) when (e is HttpListenerException or ObjectDisposedException)
        {
            // The listener was closed.
        }
    }

    private async Task Answer(HttpListenerContext context)
    {
        using var response = context.Response;
        try
        {
            var request = context.Request;
            var found = IsFromAPage(request) ? WebAnswer.Forbidden : await answer(request.RawUrl ?? "/", await ReadForm(request));
            response.StatusCode = found.Status;
            response.ContentType = found.Type;
            response.ContentLength64 = found.Body.Length;
            await response.OutputStream.WriteAsync(found.Body);
        }
        catch (Exception e)
        {
            Trace.TraceError($"Web interface, {context.Request.Url?.AbsolutePath}: {e.Message}");
            Fail(response);
        }
    }

    /// <summary>
    /// Any page that is open in the player's browser can send requests to this machine, and must bring about nothing here.
    /// Browsers say so of each of them.
    /// </summary>
    private static bool IsFromAPage(HttpListenerRequest request) =>
        request.Headers["Origin"] is not null || request.Headers["Sec-Fetch-Site"] is not (null or "none" or "same-origin");

    private static async Task<string?> ReadForm(HttpListenerRequest request)
    {
        if (request.HttpMethod != "POST")
            return null;
        if (request.ContentLength64 is <= 0 or > LongestBody)
            return "";
        using StreamReader reader = new(request.InputStream, Encoding.UTF8);
        return await reader.ReadToEndAsync();
    }

    /// <summary>An empty page would look like an answer.</summary>
    private static void Fail(HttpListenerResponse response)
    {
        try
        {
            response.StatusCode = (int)HttpStatusCode.InternalServerError;
        }
        catch (InvalidOperationException)
        {
            // The answer was on its way already.
        }
    }
}
