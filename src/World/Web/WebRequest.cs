using System.Globalization;
using System.Text;
using ClientCore;

namespace World;

/// <summary>What somebody asks for over HTTP. Only what the game and the command line send is understood.</summary>
internal sealed record WebRequest(string Address, string? Form, ILookup<string, string> Headers)
{
    private const int LongestHead = 1 << 15;
    private const int LongestBody = 1 << 20;

    /// <summary>
    /// Any page that is open in the player's browser can send requests to this machine, and must bring about nothing here.
    /// Browsers say so of each of them, unless the page's own name leads to this machine.
    /// </summary>
    public bool IsFromAPage =>
        Headers.Contains("Origin") || Headers["Sec-Fetch-Site"].Any(static from => from is not ("none" or "same-origin"))
        || !Headers["Host"].Select(static host => host.Split(':')[0]).SequenceEqual(["127.0.0.1"]);

    /// <exception cref="WireException">It can't be understood; the message says why.</exception>
    /// <exception cref="IOException">Whoever asks has gone.</exception>
    public static async Task<WebRequest> Read(Stream stream, CancellationToken cancellationToken)
    {
        var arrived = new byte[LongestHead];
        var count = 0;
        int end;
        var emptyLine = "\r\n\r\n"u8.ToArray();
        while ((end = arrived.AsSpan(0, count).IndexOf(emptyLine)) < 0)
        {
            if (count == LongestHead)
                throw new WireException("The address or what stands below it is too long.");
            count += await stream.ReadAtLeastAsync(arrived.AsMemory(count), 1, cancellationToken: cancellationToken);
        }

        var lines = Encoding.UTF8.GetString(arrived, 0, end).Split("\r\n");
        if (lines[0].Split(' ') is not [("GET" or "POST") and var method, ['/', ..] and var address, "HTTP/1.1"])
            throw new WireException("Only GET and POST with HTTP/1.1 are understood.");
        var headers = lines.Skip(1).Select(static line => line.Split(':', 2))
            .ToLookup(static field => field[0], static field => field.Length > 1 ? field[1].Trim() : "", StringComparer.OrdinalIgnoreCase);

        var body = new byte[LengthOf(headers)];
        var begun = arrived.AsMemory(end + emptyLine.Length, Math.Min(count - end - emptyLine.Length, body.Length));
        begun.CopyTo(body);
        await stream.ReadExactlyAsync(body.AsMemory(begun.Length), cancellationToken);
        return new WebRequest(address, method == "POST" ? Encoding.UTF8.GetString(body) : null, headers);
    }

    private static int LengthOf(ILookup<string, string> headers)
    {
        if (headers.Contains("Transfer-Encoding"))
            throw new WireException("What is sent needs a Content-Length.");
        return headers["Content-Length"].ToList() switch
        {
            [] => 0,
            [var length] when int.TryParse(length, NumberStyles.None, CultureInfo.InvariantCulture, out var bytes) && bytes <= LongestBody => bytes,
            _ => throw new WireException($"The Content-Length is a number up to {LongestBody}.")
        };
    }
}
