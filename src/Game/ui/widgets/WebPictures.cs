/*
 * Hands out pictures by web address, from the disk if a file is there and otherwise over the
 * network. Load reads the kept file and falls back to Download when it yields no picture; Download
 * shares running requests through downloading, and Keep writes the result to the file that FileOf
 * names.
 */
using Engine;

namespace Game;

/// <summary>Pictures from the web. Each is fetched once and then kept on the disk.</summary>
public sealed class WebPictures
{
    private readonly Runtime runtime = Runtime.Current;
    private readonly Dictionary<string, WebRequest> downloading = [];

    /// <summary>Where the pictures are kept.</summary>
    public string Folder { get; } = Utils.GetDocumentPath() + "ImageCache/";

    /// <summary>Gives the picture at an address, or none when it can't be had.</summary>
    public void Load(string address, Action<Picture?> show)
    {
        var file = FileOf(address);
        if (!File.Exists(file))
        {
            Download(address, show);
            return;
        }

        var kept = runtime.Single<Web>().Get(new Uri(file).AbsoluteUri);
        kept.Then(() =>
        {
            if (runtime.Single<Pictures>().Add(address, kept.Bytes) is { } picture)
            {
                show(picture);
                return;
            }

            Log.Error($"{file} is no picture and is fetched anew. {kept.ErrorText}");
            Download(address, show);
        });
    }

    /// <summary>The name stays the same in every run.</summary>
    private string FileOf(string address)
    {
        // The 32 bits wrap on overflow, and the cast can make the name a negative number. Another
        // calculation would no longer find the files already kept.
        var hash = 2166136261;
        foreach (var letter in address)
            hash = (hash ^ letter) * 16777619;
        return $"{Folder}{(int)hash}";
    }

    private void Download(string address, Action<Picture?> show)
    {
        // A second call for an address still on its way joins that request, so the picture is
        // fetched and written once.
        if (!downloading.TryGetValue(address, out var request))
        {
            if (!Uri.TryCreate(address, UriKind.Absolute, out var uri) || uri.Scheme is not ("http" or "https"))
            {
                Log.Error($"\"{address}\" is no address of a picture.");
                show(null);
                return;
            }

            Log.Info($"start down load{address}");
            request = downloading[address] = runtime.Single<Web>().Get(address);
            request.Then(() => Keep(address, request));
        }

        request.Then(() => show(request.Picture));
    }

    private void Keep(string address, WebRequest request)
    {
        // Removed even after a failure, so that a later Load can try again.
        downloading.Remove(address);
        if (request.Picture is null)
        {
            Log.Error($"{address}: {(request.Error == WebError.None ? "that is no picture" : request.ErrorText)}");
            return;
        }

        try
        {
            Utils.WriteFile(FileOf(address), request.Bytes);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            // A failed write costs only the copy on the disk; the callers still get the picture.
            Log.Error(e.Message);
        }
    }
}
