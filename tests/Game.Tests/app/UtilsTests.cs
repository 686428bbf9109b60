/*
 * Checks the small helpers of Utils, UIManager, SecondCounter and Global against fixed inputs and
 * results. xUnit builds a new instance for each case, so the runtime that the field initializer
 * begins belongs to one case and ends with Dispose. Most tests call a helper and compare what
 * comes back; the counter test instead moves the runtime's clock by hand and notes when the
 * callback fires.
 */
using System.Numerics;
using Engine;

namespace Game.Tests;

public sealed class UtilsTests : IDisposable
{
    private readonly Runtime runtime = TestTables.Begin(new RuntimeOptions { FailFast = true });

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void FilesAreCopiedAndMovedWhole()
    {
        var folder = Utils.GetDocumentPath();
        Assert.EndsWith("/Documents/", folder);
        Utils.WriteFile(folder + "a/b.txt", "new"u8.ToArray());
        Utils.CopyFile(folder + "a/b.txt", folder + "c/d.txt");
        // The copy has already put a file at the target, so the move has to replace it.
        Utils.MoveFile(folder + "a/b.txt", folder + "c/d.txt");
        // A missing source must neither throw nor touch the target, which is read next.
        Utils.CopyFile(folder + "missing", folder + "c/d.txt");
        Assert.Equal("new"u8.ToArray(), Utils.ReadFile(folder + "c/d.txt"));
        // One file in the whole folder means that the move took a/b.txt away and left nothing else
        // behind.
        Assert.Equal([Path.Combine(folder, "c", "d.txt")], Directory.GetFiles(folder, "*", SearchOption.AllDirectories));
    }

    [Theory]
    [InlineData(" f(x, y) ", true, "f", "x| y")]
    [InlineData("f()", true, "f", "before")]
    [InlineData("f(", false, "f", "before")]
    [InlineData("(a)", false, "", "before")]
    [InlineData("f", false, "", "before")]
    [InlineData("a)(", false, "a)", "before")]
    public void CallsAreReadFromTexts(string token, bool isCall, string name, string parameters)
    {
        // The "before" shows whether the array was replaced: it stays after a failed parse and
        // also after "f()", which succeeds without parameters. The name is written even on
        // failure, as "a)(" gives "a)".
        var (foundName, found) = ("", new[] { "before" });
        Assert.Equal(isCall, Utils.ParseFunctionToken(token, ref foundName, ref found));
        Assert.Equal((name, parameters), (foundName, string.Join('|', found)));
    }

    [Fact]
    public void SmallTextsAreRead()
    {
        Assert.Equal([1, 2, 3], Utils.toInt("1,2,3"));
        Assert.Null(Utils.toInt(null));
        // Null gives null, but an empty text is parsed as a number and throws.
        Assert.Throws<FormatException>(() => Utils.toInt(""));
        Assert.Equal(new Vector3(1, -2.5f, 3), Utils.VectorParse("(1, -2.5, 3)"));
        Assert.Equal(new Quaternion(0, 0.5f, 0, 1), Utils.QuaternionParse("(0,0.5,0,1)"));
        // Digits go from the end only, so "a1b22" keeps its inner 1.
        Assert.Equal(["abc", "a1b", ""], new[] { "abc", "a1b22", "12" }.Select(Utils.Prefex));
        Assert.Equal(["/ui/win.pack", "/a.txt", "Other/a.txt"],
            new[] { "Assets/BuildRes/ui/win.txt", "Assets/StreamingAssets/a.txt", "Other/a.txt" }.Select(Utils.ConvertAssetPathToStreamPath));
    }

    [Fact]
    public void MapsAreReadByPlace()
    {
        Dictionary<int, string> map = new() { [7] = "seven", [3] = "three" };
        // Places follow the order of insertion, not the keys: place 0 holds key 7. A place outside
        // the map, 2 or -1, gives the default pair instead of an exception.
        Assert.Equal([new(7, "seven"), new(3, "three"), default, default], new[] { 0, 1, 2, -1 }.Select(i => UIManager.Instance.GetDictionaryElement(map, i)));
    }

    [Fact]
    public void ACounterCatchesUpAfterAStall()
    {
        var ticks = new List<double>();
        var counter = new SceneObject().Add<SecondCounter>();
        counter.mCallBack = () => ticks.Add(Math.Round(runtime.Clock.Time, 2));
        counter.IsEnabled = false;
        runtime.Advance(3.5);
        counter.IsEnabled = true;
        runtime.Advance(1);
        // After 3.5 seconds switched off, three ticks are owed. They come one per frame of 1/30
        // second, at 3.53, 3.57 and 3.6, and the fourth waits until second 4 has passed.
        Assert.Equal([3.53, 3.57, 3.6, 4.03], ticks);
    }

    [Fact]
    public void TimesAreSecondsSince1970()
    {
        Assert.Equal(1_750_000_000, Global.ConvertDateTimeInt(Global.GetTime("1750000000")));
        // Compared in universal time, so the result doesn't depend on the machine's time zone.
        Assert.Equal(DateTime.UnixEpoch, Global.GetTime("0").ToUniversalTime());
    }
}
