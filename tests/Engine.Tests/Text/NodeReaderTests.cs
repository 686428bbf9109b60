/*
 * Checks how NodeReader turns indented lines into a tree of nodes with kind, values and
 * attributes, and how a node converts its attributes. Mistakes in the layout are found while
 * reading; a value of the wrong type is found only when it is asked for.
 */
using System.Numerics;

namespace Engine.Tests;

public class NodeReaderTests
{
    [Fact]
    public void LinesBecomeATree()
    {
        // Windows line ends are put in to show that no stray character sticks to the last value of
        // a line. The \n inside the quotes is two characters here and is not touched.
        var roots = NodeReader.Read("""
            # a remark
            window Mail size=1280,720 hidden=no   # another
              text title "New \"mail\" # 1\n" color="#ff0000"

              text empty ""
                deep -3
            other
            """.Replace("\n", "\r\n"), "ui/Mail.txt");

        Assert.Equal(["window", "other"], roots.Select(static r => r.Kind));
        var (window, title) = (roots[0], roots[0].Children[0]);
        // The remark above counts as a line, hence 2. The fallback for hidden is true, so false
        // must come from the text.
        Assert.Equal(("Mail", new Vector2(1280, 720), false, 2), (window.Name, window.Vector2("size"), window.Bool("hidden", true), window.Line));
        // Within quotes # begins no remark, and \" and \n are turned into the characters they
        // stand for.
        Assert.Equal(["title", "New \"mail\" # 1\n"], title.Values);
        Assert.Equal("#ff0000", title["color"]);
        // An empty text in quotes is still a value, and the blank line before it does not end the
        // window.
        Assert.Equal(["empty", ""], window.Children[1].Values);
        Assert.Equal("-3", window.Children[1].First("deep")!.Name);
    }

    [Theory]
    [InlineData("a\n\tb", 2, "indent with blanks, not tabs")]
    [InlineData("  a", 1, "this line is indented below nothing")]
    [InlineData("a b=1 b=2", 1, "b is given twice")]
    [InlineData("a \"b", 1, "a quote is not closed")]
    [InlineData("a\n\"b\"", 2, "a line begins with the kind of its node")]
    [InlineData("a=1", 1, "a line begins with the kind of its node")]
    public void AMistakeIsToldWithItsPlace(string text, int line, string reason)
    {
        var mistake = Assert.Throws<ContentException>(() => NodeReader.Read(text, "x.txt"));
        Assert.Equal($"x.txt({line}): error: {reason}", mistake.Message);
    }

    [Theory]
    [InlineData("x=1.5", "x is \"1.5\", not a whole number")]
    [InlineData("x=1,,2", "x is \"\", not a number")]
    public void AValueThatDoesNotFitIsAMistake(string attribute, string reason)
    {
        var node = NodeReader.Read("a " + attribute, "x.txt")[0];
        // The comma tells which conversion the case is for. In 1,,2 the middle part is empty and
        // is the one reported.
        var mistake = Assert.Throws<ContentException>(() => attribute.Contains(',') ? node.Vector3("x").X : node.Int("x"));
        Assert.Equal(reason, mistake.Reason);
    }
}
