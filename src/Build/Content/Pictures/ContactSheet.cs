/*
 * Draws each path by its rule, sets the pictures in rows from left to right and saves the sheet as
 * a PNG. A path that no rule covers ends the whole sheet with an exception.
 */
using Engine;
using SkiaSharp;

namespace Content;

/// <summary>Puts pictures side by side on one, so that a person can judge them.</summary>
public static class ContactSheet
{
    public static void Write(PictureBook book, IEnumerable<string> paths, string file)
    {
        var artist = new Artist(book);
        var pictures = paths.AsParallel().AsOrdered().Select(path =>
        {
            var rule = book.Find(path) ?? throw new InvalidOperationException($"no rule covers {path}");
            return artist.Draw(rule, book.Layers(rule, path));
        }).ToList();

        const int width = 2000, gap = 16;
        var places = new List<SKPoint>();
        int x = gap, y = gap, row = 0;
        foreach (var picture in pictures)
        {
            // A row breaks when the picture and its gap would pass the right edge: two pictures
            // 900 wide fit at 16 and 932, a third starts the next row. The first of a row never
            // breaks, so an overwide picture leaves no empty row.
            if (x + picture.Width + gap > width && x > gap)
                (x, y, row) = (gap, y + row + gap, 0);
            places.Add(new SKPoint(x, y));
            x += picture.Width + gap;
            row = Math.Max(row, picture.Height);
        }

        using var sheet = new SKBitmap(width, y + row + gap);
        using var canvas = new SKCanvas(sheet);
        canvas.Clear(new SKColor(0x24, 0x3a, 0x66));
        foreach (var (picture, place) in pictures.Zip(places))
            canvas.DrawBitmap(picture, place, SKSamplingOptions.Default);
        using var data = sheet.Encode(SKEncodedImageFormat.Png, 100);
        File.WriteAllBytes(file, data.ToArray());
    }
}
