/*
 * Drives a text field, opened from a template with a limit of 10, by typing, keys, pointer and
 * clipboard, and checks its text, focus and painted output. Type and Press each hand over one
 * input and run one frame, so an assertion right after them sees the result. Tests that don't
 * click the field call Focus first, since typing without focus is lost.
 */
namespace Engine.Tests;

public sealed class InputFieldTests : IDisposable
{
    private readonly CanvasStage stage = new();
    private readonly InputField field;
    private readonly List<string> changes = [];

    public InputFieldTests()
    {
        var window = stage.Open("window Notice\n  input words \"Type here\" size=200,40 font=20 limit=10");
        field = window.Find("words")!.Get<InputField>()!;
        field.Changed += changes.Add;
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void TypingGoesToTheFocusedFieldAlone()
    {
        Assert.Equal(["Type here"], stage.Paint().Texts);
        // Nothing has focus yet, so this text is dropped; it doesn't turn up when the click gives
        // the field focus afterwards.
        stage.Input.Type("lost");
        stage.Runtime.Advance();
        stage.Click(0, 0);
        Assert.Equal(["Type here"], stage.Paint().Texts);
        Type("añ英😀");
        Assert.Equal("añ英😀", field.Text);
        Assert.Equal(["añ英😀"], stage.Paint().Texts);

        stage.Input.Press(Key.Escape);
        stage.Runtime.Advance();
        // The first Escape is used up by leaving the field and isn't a back press. Once released
        // and pressed again, with no field focused, it is one.
        Assert.False(stage.Input.WasBackPressed);
        Assert.False(field.IsFocused);
        stage.Input.Release(Key.Escape);
        stage.Input.Press(Key.Escape);
        stage.Runtime.Advance();
        Assert.True(stage.Input.WasBackPressed);

        stage.Click(0, 0);
        // The field reaches from -100 to 100, so this click lands outside and takes the focus
        // away.
        stage.Click(500, 0);
        Assert.False(field.IsFocused);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    public void AFieldThatAPressBringsHasTheKeyboardHoweverOftenOnePresses(int presses)
    {
        var window = stage.Open("window Names\n  button rename size=100,40 at=0,200\n  image page size=600,600 active=no\n    input name size=200,40 at=0,-200");
        var name = window.Find("name")!.Get<InputField>()!;
        window.Find("rename")!.Get<Button>()!.Clicked += () =>
        {
            window.Find("page")!.SetActive(true);
            name.Focus();
        };
        // The button at 0,200 lies under the page once that is shown, as the page reaches from
        // -300 to 300. The second click therefore hits the page, beside the field, and still must
        // not take the focus that the first one gave.
        for (var i = 0; i < presses; i++)
            stage.Click(0, 200);
        Type("Ann");
        Assert.Equal("Ann", name.Text);
    }

    [Fact]
    public void WhatLiesOverAFieldTakesItsKeyboard()
    {
        field.Focus();
        Type("ab");
        CanvasStage.Add<Image>(field.Object.Parent!, 0, 0, 600, 300, "question");
        // Typing nothing just runs a frame, in which the field can lose the keyboard to the image
        // that now covers it.
        Type("");
        Type("cd");
        Assert.Equal("ab", field.Text);
    }

    [Fact]
    public void KeysEditWholeCharacters()
    {
        field.Focus();
        Type("ab");
        // One visible character made of three emoji and two joiners, 8 UTF-16 units long. With
        // "ab" it fills the limit of 10 exactly, and a single Backspace has to remove all 8.
        Type("👨‍👩‍👧");
        Assert.Equal("ab", field.Text[..2]);
        Press(Key.Backspace);
        Assert.Equal("ab", field.Text);
        Press(Key.Left);
        Type("é");
        Assert.Equal("aéb", field.Text);
        Press(Key.Home);
        // Leaves "éb" with the caret at the start. Shift and End then select both characters, and
        // typing replaces them.
        Press(Key.Delete);
        Press(Key.End, shift: true);
        Type("xyz");
        Assert.Equal("xyz", field.Text);
        Assert.Equal("xyz", changes[^1]);
    }

    [Fact]
    public void TheLimitCutsWhatIsTypedAndPasted()
    {
        field.Focus();
        Type("123456789");
        // The emoji takes two UTF-16 units and would make 11, so it is refused whole instead of
        // being cut in half.
        Type("😀");
        Assert.Equal("123456789", field.Text);
        stage.Runtime.Single<Clipboard>().Text = "a\r\nb\u0007cdefghijklmn";
        Press(Key.A, command: true);
        Press(Key.V, command: true);
        // The line break became one space and the control character vanished before the limit cut
        // the rest: "a", the space and "b" to "i" make 10.
        Assert.Equal("a bcdefghi", field.Text);
        Press(Key.A, command: true);
        Press(Key.X, command: true);
        Assert.Equal(("", "a bcdefghi"), (field.Text, stage.Runtime.Single<Clipboard>().Text));
        field.Text = "a longer text than allowed";
        Assert.Equal("a longer t", field.Text);
    }

    [Fact]
    public void TheMousePlacesTheCaretAndSelects()
    {
        // Zero means no limit; the texts below have 12 and 60 characters.
        field.CharacterLimit = 0;
        field.Text = "iiiiiiiiii英雄";
        stage.Down(-100 + 12 + 1, 0);
        stage.Move(-100 + 12 + 30, 0);
        stage.Up(-100 + 12 + 30, 0);
        Type("-");
        // The drag selected some of the ten narrow letters, and the dash replaced them. The range
        // leaves room for the width of the font.
        Assert.Matches("^-i{3,7}英雄$", field.Text);

        field.Text = string.Concat(Enumerable.Repeat("英雄", 30));
        stage.Runtime.Advance();
        // Sixty wide characters don't fit into the field, yet no piece after the first may be
        // painted beyond its edges.
        Assert.All(stage.Paint().Pieces.Skip(1), static p => Assert.InRange(p.Area.Right, -100, 100));
    }

    [Fact]
    public void PasswordsAreNeitherShownNorCopied()
    {
        field.IsSecret = true;
        field.Focus();
        Type("secret");
        Press(Key.A, command: true);
        Press(Key.C, command: true);
        Assert.Equal(["••••••"], stage.Paint().Texts);
        Assert.Equal("", stage.Runtime.Single<Clipboard>().Text);
    }

    [Fact]
    public void EnterEndsALineOrTheInput()
    {
        var submitted = "";
        field.Submitted += text => submitted = text;
        field.HasLines = true;
        field.Focus();
        Type("ab");
        Press(Key.Enter);
        Type("cd");
        // From the end of "cd" the caret goes up to the end of "ab", which is where the dash
        // lands.
        Press(Key.Up);
        Type("-");
        Assert.Equal("ab-\ncd", field.Text);
        // Without lines Enter submits and gives up the focus, while the line break already in the
        // text stays.
        field.HasLines = false;
        Press(Key.Enter);
        Assert.Equal("ab-\ncd", submitted);
        Assert.False(field.IsFocused);
    }

    private void Type(string text)
    {
        stage.Input.Type(text);
        stage.Runtime.Advance();
    }

    private void Press(Key key, bool shift = false, bool command = false)
    {
        stage.Input.Press(key, shift, command);
        stage.Runtime.Advance();
    }
}
