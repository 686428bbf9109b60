/*
 * Runs the services that keep things on disk against a real temporary folder. Each test gets its
 * own folder and a runtime that points to it, and asks that runtime for DataFolder, Preferences or
 * Credentials. What they wrote is then read back through the same service, from the folder itself,
 * or by a second runtime started on the same folder. BusyFiles and the making of names are tested
 * without files of their own.
 */
namespace Engine.Tests;

public sealed class FilesTests : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("data");
    /// <summary>
    /// Not readonly, because one test ends this runtime and puts a second one in its place; Dispose
    /// then ends whichever is the current one.
    /// </summary>
    private Runtime runtime;

    public FilesTests() => runtime = Start();

    public void Dispose()
    {
        // The runtime ends first, so that nothing it still has to save or close meets a folder
        // that is gone.
        runtime.Dispose();
        folder.Delete(true);
    }

    [Fact]
    public void AFileIsReplacedWholeOrNotAtAll()
    {
        var data = runtime.Single<DataFolder>();
        Assert.Null(data.ReadText("a/b.txt"));
        data.Write("a/b.txt", "a long first text");
        data.Write("a/b.txt", "short");
        Assert.Equal("short", data.ReadText("a/b.txt"));

        // This makes a/folder a directory, so the next write cannot put a file there. The listing
        // afterwards must show b.txt alone: a failed write leaves no half-made file behind.
        data.Write("a/folder/x", "");
        Assert.ThrowsAny<Exception>(() => data.Write("a/folder", "a folder is in the way"));
        Assert.Equal(["b.txt"], Directory.GetFiles(Path.Combine(folder.FullName, "a")).Select(Path.GetFileName));
        Assert.Throws<ArgumentException>(() => data.Write("../out.txt", ""));
        data.Delete("a/b.txt");
        Assert.False(data.Has("a/b.txt"));
    }

    /// <summary>On Windows, nobody can move a file that is open.</summary>
    [Theory]
    [InlineData(typeof(IOException), 2, null)]
    [InlineData(typeof(UnauthorizedAccessException), 2, null)]
    [InlineData(typeof(IOException), 3, typeof(IOException))]
    [InlineData(typeof(FileNotFoundException), 1, typeof(FileNotFoundException))]
    public void WaitsAWhileForWhoeverLooksIntoAFile(Type refusal, int refusals, Type? outcome)
    {
        // Counts the calls, refused ones included. With 2 refusals the third call succeeds, so
        // tries is 3 and nothing is thrown; with 3 the last refusal comes out, again after 3
        // calls. FileNotFoundException is an IOException too, yet it must come out after a single
        // call, as waiting brings no file back.
        var tries = 0;
        var failure = Record.Exception(() => BusyFiles.Insist(
            () =>
            {
                if (tries++ < refusals)
                    throw (Exception)Activator.CreateInstance(refusal)!;
            },
            tries: 3,
            pause: TimeSpan.Zero));
        Assert.Equal(outcome, failure?.GetType());
        Assert.Equal(outcome is null ? refusals + 1 : refusals, tries);
    }

    /// <summary>
    /// Escapes are the UTF-8 bytes in hex, so é becomes %C3%A9. A name that would be empty, begin
    /// with a dot or a blank, or be a device name such as con gets a % in front, and a blank or dot
    /// at the end is escaped.
    /// </summary>
    [Theory]
    [InlineData("Guild_7.txt", "Guild_7.txt")]
    [InlineData("../../etc/x", "%..%2F..%2Fetc%2Fx")]
    [InlineData("..", "%.%2E")]
    [InlineData("", "%")]
    [InlineData("con.txt", "%con.txt")]
    [InlineData("a b&c%", "a b&c%25")]
    [InlineData(" a ", "% a%20")]
    [InlineData("é", "%C3%A9")]
    public void ANameFromOutsideStaysAName(string text, string expected)
    {
        Assert.Equal(expected, DataFolder.NameFor(text));
        // Writing shows that the name is also accepted as a path: Write throws for one that leads
        // out of the folder, as with ../out.txt above.
        runtime.Single<DataFolder>().Write(DataFolder.NameFor(text), "x");
    }

    [Fact]
    public void LongNamesStayApart()
    {
        // Both have 501 characters and differ in the last one alone, so merely cutting them to the
        // 200 allowed would make them equal.
        var names = new[] { "a", "b" }.Select(static end => DataFolder.NameFor(new string('n', 500) + end)).ToList();
        Assert.NotEqual(names[0], names[1]);
        Assert.All(names, static n => Assert.InRange(n.Length, 1, 200));
    }

    [Fact]
    public void AFolderInPlaceOfThePreferencesKeepsNobodyFromPlaying()
    {
        // A directory under the file's name can be neither read nor replaced as a file. Flush must
        // bear that, and the value must still be there in memory.
        folder.CreateSubdirectory("preferences.json");
        var preferences = runtime.Single<Preferences>();
        preferences.Set("starts", 3);
        preferences.Flush();
        Assert.Equal(3, preferences.Int("starts"));
    }

    /// <summary>What was paid and not delivered yet may stand there, and nowhere else.</summary>
    [Fact]
    public void DamagedPreferencesAreKeptBesideTheNewOnes()
    {
        var data = runtime.Single<DataFolder>();
        // The text breaks off inside a string and does not parse. It has to be in place before
        // Preferences is asked for, and must turn up unchanged under the name ending in .old.
        data.Write("preferences.json", "{\"Order0\":\"7");
        var preferences = runtime.Single<Preferences>();
        preferences.Set("starts", 3);
        preferences.Flush();
        Assert.Equal(("{\"Order0\":\"7", "{\"starts\":3}"), (data.ReadText("preferences.json.old"), data.ReadText("preferences.json")));
    }

    [Fact]
    public void PreferencesAndSecretsAreThereAtTheNextStart()
    {
        var preferences = runtime.Single<Preferences>();
        preferences.Set("account", "Ann \"the\" 7th");
        preferences.Set("starts", 3);
        preferences.Set("gone", 1);
        preferences.Delete("gone");
        runtime.Single<Credentials>().Set("token", "secret");
        // There was no Flush before this, so all that was set must be on disk by the time Dispose
        // returns.
        runtime.Dispose();

        runtime = Start();
        preferences = runtime.Single<Preferences>();
        // The 9 is the fallback for a missing number; getting it back shows that the deletion was
        // saved as well.
        Assert.Equal(("Ann \"the\" 7th", 3, false, 9), (preferences.Text("account"), preferences.Int("starts"), preferences.Has("gone"), preferences.Int("gone", 9)));
        var credentials = runtime.Single<Credentials>();
        Assert.Equal("secret", credentials.Find("token"));
        // Windows has no such file modes, and asking for them there throws.
        if (!OperatingSystem.IsWindows())
        {
            foreach (var file in folder.GetFiles("cred*"))
                Assert.Equal(UnixFileMode.UserRead | UnixFileMode.UserWrite, file.UnixFileMode);
        }

        credentials.Delete("token");
        Assert.Null(credentials.Find("token"));
    }

    private Runtime Start() => new(new RuntimeOptions { FailFast = true, DataFolder = folder.FullName });
}
