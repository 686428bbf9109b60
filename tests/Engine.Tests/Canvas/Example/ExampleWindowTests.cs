/*
 * Opens the example window from its text template with thirty letters, clicks its cells and
 * buttons, and reads the outcome from what the stage paints. The constructor registers both
 * component classes before it opens the template, which puts them on its objects, and so Get finds
 * the window class right away.
 */
namespace Engine.Tests.Example;

public sealed class ExampleWindowTests : IDisposable
{
    private readonly CanvasStage stage = new();
    private readonly SceneObject window;

    public ExampleWindowTests()
    {
        var kinds = stage.Runtime.Single<Kinds>();
        kinds.AddClass(typeof(ExampleWindow));
        kinds.AddClass(typeof(ExampleCell));
        var path = Path.Combine(AppContext.BaseDirectory, "Canvas", "Example", "ExampleUI.txt");
        window = stage.Open(File.ReadAllText(path));
        // Only letters 1 and 2 are new, and Show chooses Friend 1.
        window.Get<ExampleWindow>()!.Show(Enumerable.Range(1, 30).Select(static i => new Letter($"Friend {i}", "Hello", i < 3)));
    }

    public void Dispose() => stage.Dispose();

    [Fact]
    public void TheChosenLetterIsDeletedAndTheNextOneStandsInItsPlace()
    {
        Assert.Equal(["Friend 1", "Friend 2", "Friend 3", "Friend 4", "Friend 5"], Senders());
        stage.Click(Cells()[1]);
        Assert.True(Cells()[1].Find("chosen")!.IsActive);
        stage.Click(window.Find("delete")!);
        // Friend 2 was chosen by the click, so Friend 3 moves up behind Friend 1.
        Assert.Equal(["Friend 1", "Friend 3"], Senders().Take(2));
    }

    [Fact]
    public void WithoutLettersThereIsNothingToDelete()
    {
        window.Get<ExampleWindow>()!.Show([]);
        stage.Runtime.Advance();
        Assert.Contains("There are no letters.", stage.Paint().Texts);
        Assert.False(window.Find("delete")!.Get<Button>()!.IsInteractable);
        stage.Click(window.Find("close")!);
        Assert.Empty(stage.Paint().Pieces);
    }

    private SceneObject[] Cells() => [.. window.Find("letters")!.Get<RecycledList>()!.Cells.Select(static c => c.Object)];

    /// <summary>
    /// Runs a frame first, so that refilled rows are painted. The prefix keeps subjects and labels
    /// out.
    /// </summary>
    private IEnumerable<string> Senders()
    {
        stage.Runtime.Advance();
        return stage.Paint().Texts.Where(static t => t.StartsWith("Friend"));
    }
}
