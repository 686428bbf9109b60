/*
 * Checks how a label measures, breaks, colours and places its text. The constructor makes one
 * label of 200 by 100 at font size 20, so an em is 20 units and ten of them fit across. Widths and
 * heights are read straight from the label, while Lines and Painted first advance a frame and then
 * read what the label sent to the recording painter.
 */
using System.Numerics;
using System.Text;

namespace Engine.Tests;

public sealed class TextTests : IDisposable
{
    private readonly CanvasStage stage = new();
    private readonly Label label;

    public TextTests()
    {
        label = stage.Add<Label>(0, 0, 200, 100).Get<Label>()!;
        label.FontSize = 20;
    }

    public void Dispose() => stage.Dispose();

    [Theory]
    [InlineData("AVATAR", false, 3.6847)]
    [InlineData("To Wave, Yes.", true, 6.6477)]
    [InlineData("f-ty \"A\" Łódź Ελ Да", false, 8.9815)]
    [InlineData("英雄", true, 2)]
    public void WidthsAreThoseOfTheTypeface(string text, bool isBold, float widthInEms)
    {
        label.IsBold = isBold;
        label.Text = text;
        Assert.Equal(widthInEms * 20, label.PreferredWidth, 0.05f);
    }

    /// <summary>
    /// A value that follows a word without a blank gets a gap of 4 units, a fifth of the font size,
    /// found as the width of the whole less that of its two parts. Times, grouped numbers, file
    /// names, addresses and a plural in brackets stay closed, and a tag in between does not prevent
    /// the gap.
    /// </summary>
    [Theory]
    [InlineData("Attack:14", "Attack:", "14", true)]
    [InlineData("Crit:<color=#FFFFFF>0.6%</color>", "Crit:", "0.6%", true)]
    [InlineData("Vemt:+15", "Vemt:", "+15", true)]
    [InlineData("Anna,Ben", "Anna,", "Ben", true)]
    [InlineData("Point(s).Do", "Point(s).", "Do", true)]
    [InlineData("seconds(3 left)", "seconds", "(3 left)", true)]
    [InlineData("point(s)", "point", "(s)", false)]
    [InlineData("game.txt", "game.", "txt", false)]
    [InlineData("16:05", "16:", "05", false)]
    [InlineData("5,000", "5,", "000", false)]
    [InlineData("Lv. 3: 5", "Lv. 3:", " 5", false)]
    [InlineData("http://", "http:", "//", false)]
    public void WhatFollowsAWordWithoutABlankKeepsItsDistance(string text, string word, string value, bool isApart)
    {
        var apart = WidthOf(text) - WidthOf(word) - WidthOf(value);
        Assert.Equal(isApart ? 4 : 0, apart, 1f);

        float WidthOf(string part)
        {
            label.Text = part;
            return label.PreferredWidth;
        }
    }

    [Fact]
    public void LinesBreakWhereReadersExpectIt()
    {
        // Covers breaks at blanks, between Chinese characters, inside a word wider than the line,
        // and at a line feed. Blanks and the line feed stay at the end of their line.
        label.Text = "The wide river runs slowly. 英雄们，准备战斗！勇敢的战士们 Unbreakablewordthatistoolong\nend";
        Assert.Equal(
            ["The wide river runs ", "slowly. 英雄们，准备", "战斗！勇敢的战士们 ", "Unbreakablewordtha", "tistoolong\n", "end"],
            Lines());
        Assert.Equal(6 * 20 * Typeface.Regular.LineHeight, label.PreferredHeight, 0.01f);

        label.LineSpacing = 0.5f;
        // The spacing applies to the five steps between lines and not to the first line: 1 + 5 ×
        // 0.5 = 3.5.
        Assert.Equal(3.5f * 20 * Typeface.Regular.LineHeight, label.PreferredHeight, 0.01f);
        label.Wraps = false;
        Assert.Equal(2, Lines().Length);

        (label.Wraps, label.Text) = (true, "The wide river runs\u00a0slowly.");
        // The no-break space ties the last two words together, so both move to the next line.
        Assert.Equal(["The wide river ", "runs\u00a0slowly."], Lines());
    }

    /// <summary>
    /// Expected values list a glyph's letter, colour and size. Closing tags without an opening one
    /// and unreadable values change nothing, what is no tag is shown as text, and the alpha of an
    /// eight-digit colour does not appear in the result.
    /// </summary>
    [Theory]
    [InlineData("a<color=#FF0000>b</color>c", "a ffffff 20, b ff0000 20, c ffffff 20")]
    [InlineData("<COLOR=Lime>a<size=30>b</size></COLOR>c", "a 00ff00 20, b 00ff00 30, c ffffff 20")]
    [InlineData("<color=#02c53080>a", "a 02c530 20")]
    [InlineData("a</color></size>b<color=nonsense>c<size=NaN>d", "a ffffff 20, b ffffff 20, c ffffff 20, d ffffff 20")]
    [InlineData("1<2>0", "1 ffffff 20, < ffffff 20, 2 ffffff 20, > ffffff 20, 0 ffffff 20")]
    [InlineData("<color=red></color>", "")]
    public void TagsChangePartsAndStrayOnesDoNoHarm(string text, string expected)
    {
        label.Text = text;
        stage.Runtime.Advance();
        // The factor 255.5 keeps truncation from losing a step: a part stored as 2/255 gives 2.004
        // and so 2, even if slightly rounded down.
        Assert.Equal(expected, string.Join(", ", stage.Paint().Glyphs.Select(static g =>
            $"{g.Rune} {(int)(g.Color.R * 255.5f):x2}{(int)(g.Color.G * 255.5f):x2}{(int)(g.Color.B * 255.5f):x2} {g.Size:0}")));
    }

    [Theory]
    [InlineData("<color=red><size=99>boss</size>")]
    [InlineData("a<b")]
    public void WhatPlayersWriteKeepsItsTags(string name)
    {
        label.Text = $"<color=lime>{Label.Plain(name)}</color> won";
        // Without wrapping the whole text is one piece, so it can be compared in one go.
        label.Wraps = false;
        Assert.Equal([name + " won"], Lines());
    }

    [Fact]
    public void TextStandsWhereItIsAligned()
    {
        label.Text = "英";
        (label.Alignment, label.VerticalAlignment) = (HorizontalAlignment.Right, VerticalAlignment.Middle);
        stage.Runtime.Advance();
        var place = stage.Paint().Pieces.Single().Area;
        // The character is one em wide, so its left side stands at 100 - 20 = 80.
        Assert.Equal(80, place.X, 0.01f);
        var middle = (Typeface.Regular.Ascent - Typeface.Regular.Descent) / 2 * 20;
        // The baseline lies below the middle by half of ascent less descent, which centres the
        // glyph's full height.
        Assert.Equal(-middle, place.Y, 0.01f);

        label.Text = string.Concat(Enumerable.Repeat("英雄", 100));
        label.SmallestFontSize = 5;
        stage.Runtime.Advance();
        // At size 10 a line holds 20 characters, and the 200 need ten lines. These fill the height
        // of 100 if a line is no higher than its font size; taller lines push the size a little
        // lower.
        Assert.InRange(stage.Paint().Glyphs[0].Size, 8, 10);
        label.SmallestFontSize = 0;
        (label.VerticalAlignment, label.CutsOff) = (VerticalAlignment.Top, true);
        // At size 20 a line is about 24.5 high, so four fit into 100 and the rest is cut off.
        Assert.Equal(4, Lines().Length);
    }

    [Fact]
    public void ColoursFollowTheLabelTheGradientAndTheFade()
    {
        label.Text = "a";
        label.Color = new Color(1, 0, 0);
        Assert.Equal(new Color(1, 0, 0), Painted());
        label.Color = new Color(0, 1, 0, 0.5f);
        Assert.Equal(new Color(0, 1, 0, 0.5f), Painted());
        label.Look = Looks.Grey;
        // Green weighs 0.59 in the grey value; the alpha stays as it was.
        Assert.Equal(new Color(0.59f, 0.59f, 0.59f, 0.5f), Painted());
        label.Look = null;
        label.Text = "<color=#ff0000>a</color>";
        // The tag's colour replaces the label's entirely, including its alpha of 0.5.
        Assert.Equal(new Color(1, 0, 0), Painted());
        CanvasRoot.Current.LeastBrightness = 0.5f;
        label.Text = "<color=#ff0000>b</color>";
        // This is what mixing in white gives if red weighs 0.3: 0.3 + 0.7 × 0.286 is about 0.5.
        Assert.InRange(Painted().G, 0.28f, 0.29f);
        label.Text = "a";
        label.Color = Color.White;
        var gradient = label.Add<Gradient>();
        gradient.topColor = new Color(0, 0, 1);
        stage.Window.Add<Fade>().Alpha = 0.5f;
        Assert.Equal(new Color(0, 0, 1, 0.5f), Painted());
        gradient.IsEnabled = false;
        Assert.Equal(new Color(1, 1, 1, 0.5f), Painted());
    }

    [Fact]
    public void ARectangleCanFollowItsText()
    {
        label.Fit = TextFit.Both;
        label.Text = "AVATAR\nA";
        label.FitToText();
        // The width comes from the longer line, 3.6847 × 20 = 73.7, as a whole number.
        Assert.Equal(new Vector2(74, 49), label.Rect.Size);
    }

    private Color Painted()
    {
        stage.Runtime.Advance();
        // Single also checks that the label painted exactly one piece.
        return stage.Paint().Pieces.Single().Color;
    }

    private string[] Lines()
    {
        stage.Runtime.Advance();
        return [.. stage.Paint().Texts];
    }
}
