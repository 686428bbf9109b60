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
    private const int MostGuests = 16;

    private const int SparedHandles = 16;

    private static readonly TimeSpan LongestStay = TimeSpan.FromSeconds(30);

    private readonly Entrance entrance;
    private readonly Func<string, string?, CancellationToken, Task<WebAnswer>> answer;
    private readonly List<Socket> guests = [];

    /// <param name="port">0 takes a free one.</param>
    /// <param name="answer">Gives the answer to an address and a form, none where nothing was posted, unless whoever asks goes before.</param>
    /// <exception cref="WorldException">The port is taken.</exception>
    public WebServer(int port, Func<string, string?, CancellationToken, Task<WebAnswer>> answer)
    {
        this.answer = answer;
        try
        {
            entrance = new Entrance(port, SparedHandles, guest => _ = Serve(guest));
        }
        catch (SocketException)
        {
            throw new WorldException($"Port {port} is taken by another program. Choose another one.");
        }
    }

    public string Address => $"http://127.0.0.1:{entrance.Port}/";

    public void Dispose()
    {
        entrance.Dispose();
        lock (guests)
            guests.ForEach(static guest => guest.Dispose());
    }

    private async Task Serve(Socket guest)
    {
        LetIn(guest);
        try
        {
            using CancellationTokenSource patience = new(LongestStay);
            using NetworkStream stream = new(guest);
            WebQuestion? question = null;
            var problem = "";
            try
            {
                question = await WebQuestion.Read(stream, patience.Token);
            }
            catch (WireException e)
            {
                problem = e.Message;
            }

            // Whoever still sends would lose the answer, and nobody works for those who have hung up.
            var hearing = HearOut();
            try
            {
                await Tell(stream, question is null ? WebAnswer.Plain(problem) with { Status = (int)HttpStatusCode.BadRequest }
                    : question.IsFromAPage ? WebAnswer.Forbidden
                    : await Answer(question, patience.Token), patience.Token);
                guest.Shutdown(SocketShutdown.Send);
            }
            finally
            {
                // Until then, some may still wait to hear that their guest has gone.
                await hearing;
            }

            async Task HearOut()
            {
                try
                {
                    await stream.CopyToAsync(Stream.Null, patience.Token);
                }
                finally
                {
                    await patience.CancelAsync();
                }
            }
        }
        catch (Exception e) when (e is IOException or SocketException or ObjectDisposedException or OperationCanceledException)
        {
            // Whoever asked has gone, or had to.
        }
        finally
        {
            lock (guests)
                guests.Remove(guest);
            guest.Dispose();
        }
    }

    private void LetIn(Socket guest)
    {
        lock (guests)
        {
            if (guests.Count == MostGuests)
            {
                guests[0].Dispose();
                guests.RemoveAt(0);
            }
            guests.Add(guest);
        }
    }

    private async Task<WebAnswer> Answer(WebQuestion question, CancellationToken patience)
    {
        try
        {
            return await answer(question.Address, question.Form, patience).WaitAsync(patience);
        }
        catch (Exception e) when (e is not OperationCanceledException)
        {
            Trace.TraceError($"Web interface, {question.Address.Split('?')[0]}: {e.Message}");
            return new WebAnswer([], Status: (int)HttpStatusCode.InternalServerError);
        }
    }

    private static ValueTask Tell(Stream stream, WebAnswer found, CancellationToken patience) => stream.WriteAsync(
        (byte[])[.. Encoding.ASCII.GetBytes(
            $"HTTP/1.1 {found.Status} {(HttpStatusCode)found.Status}\r\nContent-Type: {found.Type}\r\nContent-Length: {found.Body.Length}\r\nConnection: close\r\n\r\n"),
            .. found.Body], patience);
}
