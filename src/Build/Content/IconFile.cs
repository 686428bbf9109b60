using SkiaSharp;

namespace Content;

/// <summary>The picture of a program in several sizes, in the one file that Windows takes.</summary>
public static class IconFile
{
    private const int HeaderLength = 6;
    private const int EntryLength = 16;

    private static readonly int[] sizes = [16, 24, 32, 48, 256];

    /// <param name="path">The pictures are named by their size below it.</param>
    public static void Write(PictureBook book, string path, string file)
    {
        var pictures = sizes.Select(size => Draw(book, $"{path}/{size}")).ToList();
        using var writer = new BinaryWriter(File.Create(file));
        foreach (var number in (ReadOnlySpan<int>)[0, 1, sizes.Length])
            writer.Write((short)number);
        var place = HeaderLength + EntryLength * sizes.Length;
        foreach (var (size, picture) in sizes.Zip(pictures))
        {
            // A width and a height of 0 stand for 256.
            writer.Write([(byte)size, (byte)size, 0, 0]);
            writer.Write((short)1);
            writer.Write((short)32);
            writer.Write(picture.Length);
            writer.Write(place);
            place += picture.Length;
        }

        pictures.ForEach(writer.Write);
    }

    private static byte[] Draw(PictureBook book, string path)
    {
        var rule = book.Find(path) ?? throw new InvalidOperationException($"no rule covers {path}");
        using var picture = new Artist(book).Draw(rule, book.Layers(rule, path));
        using var png = picture.Encode(SKEncodedImageFormat.Png, 100);
        return png.ToArray();
    }
}
