namespace Engine.Tests.Example;

/// <summary>A window class to copy: it puts results into bound fields and answers the buttons of its template.</summary>
internal sealed class ExampleWindow : Component
{
    private RecycledList letters = null!;
    private SceneObject empty = null!;
    private Button delete = null!;

    private List<Letter> shown = [];
    private Letter? chosen;

    /// <summary>Raised when the player claims what the letters bring.</summary>
    public event Action? Claimed;

    public void Show(IEnumerable<Letter> all)
    {
        shown = [.. all];
        chosen = shown.FirstOrDefault();
        letters.Count = shown.Count;
        letters.Fill = (cell, index) => cell.Get<ExampleCell>()!.Show(shown[index], shown[index] == chosen);
        letters.Refill();
        empty.SetActive(shown.Count == 0);
        delete.IsInteractable = chosen is not null;
    }

    private void Choose(ExampleCell cell)
    {
        chosen = cell.Letter;
        letters.Refill();
    }

    private void Delete() => Show(shown.Where(l => l != chosen));

    private void Claim() => Claimed?.Invoke();

    private void Close() => Object.SetActive(false);
}
