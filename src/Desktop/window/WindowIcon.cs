/*
 * Cuts the embedded icon file into its PNG images by the directory at its start, and hands them to
 * the window together.
 */
using System.Buffers.Binary;
using Raylib_cs;

namespace Desktop;

/// <summary>Gives the window the picture of the program, in all sizes that its file has.</summary>
internal static unsafe class WindowIcon
{
    private const string File = "vesmar.ico";
    private const int HeaderLength = 6;
    private const int EntryLength = 16;

    public static void Show()
    {
        using var source = typeof(WindowIcon).Assembly.GetManifestResourceStream(File)!;
        var file = new byte[source.Length];
        source.ReadExactly(file);
        // The number of images is a 16-bit value at byte 4.
        var images = new Image[BinaryPrimitives.ReadInt16LittleEndian(file.AsSpan(4))];
        for (var i = 0; i < images.Length; i++)
        {
            var entry = file.AsSpan(HeaderLength + i * EntryLength, EntryLength);
            // For the second image the entry starts at 6 + 16 = 22, with its length at byte 30 and
            // its place, counted from the file's start, at 34.
            var (length, place) = (BinaryPrimitives.ReadInt32LittleEndian(entry[8..]), BinaryPrimitives.ReadInt32LittleEndian(entry[12..]));
            images[i] = Raylib.LoadImageFromMemory(".png", file[place..(place + length)]);
        }

        fixed (Image* first = images)
            Raylib.SetWindowIcons(first, images.Length);
        // Raylib's memory is not garbage collected.
        Array.ForEach(images, Raylib.UnloadImage);
    }
}
