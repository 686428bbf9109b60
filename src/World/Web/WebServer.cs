using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using System.Text;
using ClientCore;

namespace World;

/// <summary>Listens for HTTP requests on this machine and has them answered, one a connection.</summary>
public sealed class WebServer : IDisposable
{
    /// <summary>Whoever comes then takes the place of whoever is here longest, so that silent ones keep nobody out.</summary>
    private const int MostConnections = 16;

    private const int SparedHandles = 16;

    private static readonly TimeSpan LongestTime = TimeSpan.FromSeconds(30);

    private readonly Listener listener;
    private readonly Func<string, string?, CancellationToken, Task<WebResponse>> answer;
    private readonly List<Socket> connections = [];

    /// <param name="port">0 takes a free one.</param>
    /// <param name="answer">Gives the answer to an address and a form, none where nothing was posted, unless whoever asks goes before.</param>
    /// <exception cref="WorldException">The port is taken.</exception>
    public WebServer(int port, Func<string, string?, CancellationToken, Task<WebResponse>> answer)
    {
        this.answer = answer;
        try
        {
            listener = new Listener(port, SparedHandles, connection => _ = Serve(connection));
        }
        catch (SocketException)
        {
            throw new WorldException($"Port {port} is taken by another program. Choose another one.");
        }
    }

    public string Address => $"http://127.0.0.1:{listener.Port}/";

    public void Dispose()
    {
        listener.Dispose();
        lock (connections)
            connections.ForEach(static connection => connection.Dispose());
    }

    private async Task Serve(Socket connection)
    {
        Add(connection);
        try
        {
            using CancellationTokenSource cancellation = new(LongestTime);
            using NetworkStream stream = new(connection);
            WebRequest? request = null;
            var problem = "";
            try
            {
                request = await WebRequest.Read(stream, cancellation.Token);
            }
            catch (WireException e)
            {
                problem = e.Message;
            }

            // Whoever still sends would lose the answer, and nobody works for those who have hung up.
            var draining = Drain();
            try
            {
                await Send(stream, request is null ? WebResponse.Plain(problem) with { Status = (int)HttpStatusCode.BadRequest }
                    : request.IsFromAPage ? WebResponse.Forbidden
                    : await Answer(request, cancellation.Token), cancellation.Token);
                connection.Shutdown(SocketShutdown.Send);
            }
            finally
            {
                // Until then, some may still wait to hear that the other end has gone.
                await draining;
            }

            async Task Drain()
            {
                try
                {
                    await stream.CopyToAsync(Stream.Null, cancellation.Token);
                }
                finally
                {
                    await cancellation.CancelAsync();
                }
            }
        }
        catch (Exception e) when (e is IOException or SocketException or ObjectDisposedException or OperationCanceledException)
        {
            // Whoever asked has gone, or had to.
        }
        finally
        {
            lock (connections)
                connections.Remove(connection);
            connection.Dispose();
        }
    }

    private void Add(Socket connection)
    {
        lock (connections)
        {
            if (connections.Count == MostConnections)
            {
                connections[0].Dispose();
                connections.RemoveAt(0);
            }
            connections.Add(connection);
        }
    }

    private async Task<WebResponse> Answer(WebRequest request, CancellationToken cancellationToken)
    {
        try
        {
            return await answer(request.Address, request.Form, cancellationToken).WaitAsync(cancellationToken);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Trace.TraceError($"Web interface, {request.Address.Split('?')[0]}: {e.Message}");
            return new WebResponse([], Status: (int)HttpStatusCode.InternalServerError);
        }
    }

    private static ValueTask Send(Stream stream, WebResponse found, CancellationToken cancellationToken) => stream.WriteAsync(
        (byte[])[.. Encoding.ASCII.GetBytes(
            $"HTTP/1.1 {found.Status} {(HttpStatusCode)found.Status}\r\nContent-Type: {found.Type}\r\nContent-Length: {found.Body.Length}\r\nConnection: close\r\n\r\n"),
            .. found.Body], cancellationToken);
}
