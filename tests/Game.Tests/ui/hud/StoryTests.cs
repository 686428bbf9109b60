/*
 * Plays short stories through StoryDialogUI and checks how sentences are typed, what moves them on
 * and who hears of the end. The constructor puts stories 1 to 3 into the static mDialogues; Tell
 * starts one and notes its end in heard, and Sentence reads the name and the words on the screen.
 */
using ClientCore;

namespace Game.Tests;

public sealed class StoryTests : IDisposable
{
    private readonly GameStage stage = new();
    private readonly List<string> heard = [];

    public StoryTests()
    {
        Add(1, "Anna\tHello <color=#ff0000>you</color>!\t1024\t2\t1", "Bor\tBye.\t\t9\t\t\t\t1");
        Add(2, "Bor\tAgain.");
        // A story without rows, which must still report its end.
        Add(3);
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// The opening tag costs one step and the closing tag none: step 6 ends before the tag, 7 gives
    /// an empty pair, 9 gives "bi" and 12 gives " w" after the pair.
    /// </summary>
    [Theory]
    [InlineData(6, "Say a ")]
    [InlineData(7, "Say a <color=#ff9d40></color>")]
    [InlineData(9, "Say a <color=#ff9d40>bi</color>")]
    [InlineData(10, "Say a <color=#ff9d40>big</color>")]
    [InlineData(12, "Say a <color=#ff9d40>big</color> w")]
    [InlineData(99, "Say a <color=#ff9d40>big</color> word")]
    public void ColouredWordsAreNeverCutOpen(int steps, string shown) =>
        Assert.Equal(shown, StoryDialogUI.Typed("Say a <color=#ff9d40>big</color> word", steps));

    [Fact]
    public void ATapShowsTheSentenceAndTheNextOneGoesOn()
    {
        Tell(1);
        // The sentence has 10 letters and signs, so at most 6 means it is still being typed. The
        // first tap completes it, the second moves on.
        Assert.InRange(Sentence()[1].Length, 1, 6);
        stage.Click(0, 0);
        Assert.Equal(["Anna", "Hello you!"], Sentence());
        stage.Click(0, 0);
        stage.Runtime.Advance(0.5);
        Assert.Equal(["Bor", "Bye."], Sentence());

        // This one goes on by itself.
        stage.Runtime.Advance(0.6);
        Assert.Empty(stage.Texts);
        Assert.Equal(["1 is over"], heard);
    }

    [Fact]
    public void NobodyFightsWhileAStoryIsTold()
    {
        Battle.Begin();
        Tell(1);
        Assert.False(Global.OpenAI);
        UIManager.Instance.CloseUI("StoryDialogUI");
        Assert.True(Global.OpenAI);
    }

    [Fact]
    public void ATalkCanBeSkipped()
    {
        Add(4, "Anna\tOne.", "Anna\tTwo.");
        Tell(4);
        stage.Runtime.Advance(0.1);
        stage.Click("skip");
        stage.Runtime.Advance(0.1);
        Assert.Equal(["4 is over"], heard);
        Assert.Empty(stage.Texts);
    }

    [Fact]
    public void EveryoneWhoBeganAStoryHearsOfItsEndOnce()
    {
        Tell(1);
        stage.Runtime.Advance(0.1);
        // Story 2 cuts off story 1, whose end is reported first. Story 3 begins from the callback
        // of 2, has nothing to say and ends at once.
        Tell(2, () => Tell(3, () => heard.Add("and more")));
        stage.Runtime.Advance(0.5);
        Assert.Equal(["Bor", "Again."], Sentence());
        stage.Click(0, 0);
        stage.Runtime.Advance(0.1);
        Assert.Equal(["1 is over", "2 is over", "3 is over", "and more"], heard);
        Assert.Null(UIManager.Instance.getUI("StoryDialogUI"));
    }

    private void Tell(int story, Action? then = null) => StoryDialogUI.ShowDialog(story, () =>
    {
        heard.Add($"{story} is over");
        then?.Invoke();
    });

    /// <summary>
    /// Coloured words are texts of their own, so all after the name are joined, without the label
    /// of the skip button.
    /// </summary>
    private List<string> Sentence() => [.. stage.Texts.Take(1), string.Concat(stage.Look().Texts.Skip(1).Where(static text => text != "Skip"))];

    private static void Add(int id, params string[] rows)
    {
        var table = new TabFile(string.Join('\n', ["name\ttext", .. rows]));
        StoryDialogUI.mDialogues[id] = [.. rows.Select((_, i) => StoryDialogUI.OneDialogue.Read(table, i))];
    }
}
