/*
 * Writes a small package into a temporary folder, reads it once while it is whole, then damages it
 * in three ways and checks the message each time. The later steps reuse the same file, so their
 * order matters.
 */
using System.IO.Compression;

namespace World.Tests;

public sealed class TextPackageTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("vesmar-content").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void WhatIsDamagedSaysWhatToDo()
    {
        var file = Path.Combine(folder, "world.pack");
        using (var zip = ZipFile.Open(file, ZipArchiveMode.Create))
        {
            using StreamWriter writer = new(zip.CreateEntry("a.json").Open());
            // The numbers 0 to 4999 make 18,890 digits, enough that the packed file can lose 2000
            // bytes in its middle.
            writer.Write(string.Concat(Enumerable.Range(0, 5000)));
        }
        Assert.StartsWith("0123", TextPackage.Read(folder, "world")["a.json"]);

        var whole = File.ReadAllBytes(file);
        // The last 30 bytes include the zip's closing record, without which its directory cannot
        // be found. The scratch starts behind the entry's header and spoils packed data instead.
        // The third package is empty.
        byte[] cut = whole[..^30], scratched = [.. whole];
        scratched.AsSpan(100, 2000).Fill(0xff);
        foreach (var package in (byte[][])[cut, scratched, []])
        {
            File.WriteAllBytes(file, package);
            Assert.Equal($"{file} is damaged. Unpack or build the game again.", Assert.Throws<WorldException>(() => TextPackage.Read(folder, "world")).Message);
        }
        Assert.Throws<WorldException>(() => TextPackage.Check(folder, "world"));
        // The file is still the empty one, so under its new name it counts as damaged, while the
        // old name now has no file at all.
        File.Move(file, Path.Combine(folder, "settings.pack"));
        Assert.Contains("is damaged", Assert.Throws<WorldException>(() => TextPackage.Read(folder, "settings")).Message);
        Assert.Contains("is missing", Assert.Throws<WorldException>(() => TextPackage.Read(folder, "world")).Message);
    }
}
