using System.Net;

namespace Engine;

/// <summary>Asks for http, https and file addresses. Answers arrive with a later frame, in the order of the requests.</summary>
public sealed class Web : IDisposable
{
    /// <summary>No page, list or picture is longer.</summary>
    private const long LongestAnswer = 16 << 20;

    /// <summary>No file that is to be kept is longer.</summary>
    private const long LongestFile = 512 << 20;

    private const int PieceLength = 64 * 1024;

    private readonly Runtime runtime = Runtime.Current;
    private readonly List<WebRequest> waiting = [];

    // Most worlds are on this machine, where no proxy finds them. Connections to their servers don't go through one either.
    private readonly HttpClient client = new(new SocketsHttpHandler { UseProxy = false }) { Timeout = System.Threading.Timeout.InfiniteTimeSpan };

    public Web() => runtime.FrameBegan += Deliver;

    /// <summary>How long to wait for the beginning of an answer, and then for each next piece of it.</summary>
    public TimeSpan Timeout { get; set; } = TimeSpan.FromSeconds(30);

    /// <summary>Whether an answer is still on its way. What has arrived is told with the next frame.</summary>
    public bool IsWaiting => waiting.Exists(static r => !r.Answer!.IsCompleted);

    public WebRequest Get(string address) => Start(address, null, LongestAnswer);

    /// <summary>Gets something large, such as a package.</summary>
    public WebRequest Download(string address) => Start(address, null, LongestFile);

    /// <summary>Sends fields the way that a form on a page does.</summary>
    public WebRequest Post(string address, IEnumerable<KeyValuePair<string, string>> fields) =>
        Start(address, new FormUrlEncodedContent(fields), LongestAnswer);

    public void Dispose()
    {
        runtime.FrameBegan -= Deliver;
        foreach (var request in waiting)
            request.Dispose();
        client.Dispose();
    }

    private static async Task<WebResponse> Read(string path)
    {
        try
        {
            return new WebResponse(await File.ReadAllBytesAsync(path).ConfigureAwait(false));
        }
        catch (Exception e) when (e is FileNotFoundException or DirectoryNotFoundException)
        {
            return new WebResponse([], WebError.NotFound, e.Message);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            return new WebResponse([], WebError.Other, e.Message);
        }
    }

    private async Task<WebResponse> Ask(Uri address, HttpContent? form, long longest, WebRequest request)
    {
        var timeout = Timeout;
        try
        {
            request.Report(0, timeout);
            using var message = new HttpRequestMessage(form is null ? HttpMethod.Get : HttpMethod.Post, address) { Content = form };
            using var response = await client.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, request.Cancelled).ConfigureAwait(false);
            if (!response.IsSuccessStatusCode)
            {
                var error = response.StatusCode is HttpStatusCode.NotFound or HttpStatusCode.Gone ? WebError.NotFound : WebError.Other;
                return new WebResponse([], error, $"{(int)response.StatusCode} {response.ReasonPhrase}");
            }

            var length = response.Content.Headers.ContentLength ?? 0;
            using var stream = await response.Content.ReadAsStreamAsync(request.Cancelled).ConfigureAwait(false);
            using var bytes = new MemoryStream();
            var piece = new byte[PieceLength];
            for (int count; (count = await stream.ReadAsync(piece, request.Cancelled).ConfigureAwait(false)) > 0;)
            {
                if (Math.Max(length, bytes.Length + count) > longest)
                    return new WebResponse([], WebError.Other, $"The answer is longer than {longest} bytes.");
                bytes.Write(piece, 0, count);
                request.Report(length > 0 ? Math.Min(1, (float)bytes.Length / length) : 0, timeout);
            }

            return new WebResponse(bytes.ToArray());
        }
        catch (Exception e) when (e is HttpRequestException or OperationCanceledException or IOException)
        {
            return new WebResponse([], WebError.NoConnection, e.Message);
        }
    }

    private WebRequest Start(string address, HttpContent? form, long longest)
    {
        var request = new WebRequest(address);
        request.Answer = !Uri.TryCreate(address, UriKind.Absolute, out var uri) ? Task.FromResult(new WebResponse([], WebError.Other, $"\"{address}\" is no address."))
            : uri.IsFile ? Task.Run(() => Read(uri.LocalPath))
            : uri.Scheme is "http" or "https" ? Task.Run(() => Ask(uri, form, longest, request))
            : Task.FromResult(new WebResponse([], WebError.Other, $"Nobody answers {uri.Scheme} addresses."));
        waiting.Add(request);
        return request;
    }

    private void Deliver()
    {
        // What is asked while answers are told is answered with a later frame.
        var count = waiting.Count;
        for (var i = 0; i < count; i++)
        {
            if (waiting[i].Answer!.IsCompleted)
                runtime.Guard(static r => r.Finish(), waiting[i]);
        }

        waiting.RemoveAll(static r => r.IsOver);
    }
}
