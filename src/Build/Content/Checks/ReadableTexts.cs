using System.Text;
using Engine;

namespace Content;

/// <summary>Texts are written in UTF-8. In another encoding, everything but plain letters would be shown as something else.</summary>
public sealed class ReadableTexts : IContentRule
{
    private static readonly string[] kinds = [".txt", ".tsv", ".json", ".graph", ".timeline"];
    private static readonly UTF8Encoding strict = new(false, throwOnInvalidBytes: true);

    public void Check(ContentSource source, Mistakes mistakes)
    {
        foreach (var path in source.Files.Where(static file => kinds.Contains(Path.GetExtension(file))).Select(source.FullPath))
        {
            var bytes = File.ReadAllBytes(path);
            try
            {
                strict.GetCharCount(bytes);
            }
            catch (DecoderFallbackException e)
            {
                mistakes.Add(new ContentException("isn't written in UTF-8", path, bytes.AsSpan(0, e.Index).Count((byte)'\n') + 1));
            }
        }
    }
}
