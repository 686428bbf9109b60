using ClientCore;
using Engine;

namespace Game;

// Lists whose cells are copies of a resting child.
public sealed partial class UIManager
{
    /// <summary>Adds a cell to a list.</summary>
    /// <param name="template">The resting cell; copies become its neighbours.</param>
    /// <param name="reuse">Takes the cell of that name when there is one already.</param>
    public SceneObject AddChildElementByTemplete(SceneObject template, string? in_name = null, bool reuse = false)
    {
        if (reuse && !string.IsNullOrEmpty(in_name) && template.Parent?.Child(in_name) is { } known)
        {
            known.SetActive(true);
            return known;
        }

        var cell = template.Clone(template.Parent);
        cell.SetActive(true);
        if (!string.IsNullOrEmpty(in_name))
            cell.Name = in_name;
        LetClick(cell);
        return cell;
    }

    /// <summary>Gives the buttons of a new cell the sound of clicks, which copies don't take over.</summary>
    internal void LetClick(SceneObject cell)
    {
        foreach (var button in cell.GetInChildren<Button>(withInactive: true))
            button.Clicked += PlayerAudioOnClickButton;
    }

    /// <summary>Fills a list anew, with a cell for each entry. Without a list or a resting cell there is nothing to do.</summary>
    /// <param name="name">The cells' names begin with it; their numbers follow.</param>
    public void Fill<TCell, T>(Layout? grid, SceneObject? template, string name, IEnumerable<T> entries, Action<TCell, T> show) where TCell : Component
    {
        if (grid is null || template is null)
            return;
        template.SetActive(false);
        ClearNoActiveChildElment(grid);
        foreach (var (i, entry) in entries.Index())
            show(AddChildElementByTemplete(template, $"{name}{i:D2}").Get<TCell>()!, entry);
    }

    /// <summary>Shows each entry in one of the cells that are there; those without an entry rest.</summary>
    public void Fill<TCell, T>(IReadOnlyList<TCell> cells, IReadOnlyList<T> entries, Action<TCell, T> show) where TCell : Component
    {
        for (var i = 0; i < cells.Count; i++)
        {
            cells[i].SetActive(i < entries.Count);
            if (i < entries.Count)
                show(cells[i], entries[i]);
        }
    }

    /// <summary>Shows each entry in a cell that serves again the next time; missing ones are made.</summary>
    public void Fill<TCell, T>(List<TCell> cells, SceneObject template, IReadOnlyList<T> entries, Action<TCell, T> show) where TCell : Component
    {
        template.SetActive(false);
        while (cells.Count < entries.Count)
            cells.Add(AddChildElementByTemplete(template).Get<TCell>()!);
        Fill(cells, entries, show);
    }

    /// <summary>Fills a long list anew, whose cells serve for other entries while it moves.</summary>
    /// <param name="from">As in <see cref="RecycledList.Refill"/>: say 0 where the player turned a tab, filtered or sorted.</param>
    public void Fill<TCell, T>(RecycledList list, IReadOnlyList<T> entries, Action<TCell, T> show, int? from = null) where TCell : Component
    {
        list.Count = entries.Count;
        list.Fill = (cell, index) => show(cell.Get<TCell>() ?? cell.GetInChildren<TCell>(withInactive: true).First(), entries[index]);
        list.Refill(from);
    }

    /// <summary>Fills a list anew with what something takes; each cell is named after its material, as <see cref="UGUI_HeroQualificationClick"/> reads it.</summary>
    public void ShowMaterials(Layout? grid, SceneObject? template, IEnumerable<MaterialInfo> materials) =>
        Fill(grid, template, "", materials, static (UGUI_HeroMaterialGridInfo cell, MaterialInfo material) =>
        {
            cell.Object.Name = $"{(int)material.ItemType}_{material.ItemID}";
            cell.Attach(material);
        });

    /// <summary>Fills a list anew with rewards.</summary>
    public void ShowRewards(Layout? grid, SceneObject? template, IEnumerable<Reward> rewards) =>
        Fill(grid, template, "reward", rewards, static (UGUI_BaseRewardTipsGrid cell, Reward reward) => cell.Attach(reward));

    /// <summary>Removes all cells of a list but the resting ones.</summary>
    public void ClearNoActiveChildElment(Layout? grid) => ClearNoActiveChildElmentByTransform(grid?.Object);

    /// <inheritdoc cref="ClearNoActiveChildElment"/>
    public void ClearNoActiveChildElmentByTransform(SceneObject? theTransform)
    {
        if (theTransform is null)
            return;
        foreach (var cell in theTransform.Children)
        {
            if (!cell.IsSwitchedOn)
                continue;
            cell.SetActive(false);
            cell.Destroy();
        }
    }

    /// <summary>Rests all cells of a list, to be used again by name.</summary>
    public void DisableAllChildElement(SceneObject theTransform)
    {
        foreach (var cell in theTransform.Children)
            cell.SetActive(false);
    }

    /// <summary>Gives a grid the length that its cells need.</summary>
    public void ReCalculateGridRect(GridLayout grid)
    {
        if (!grid.FitToCells())
            TellFreeGrid();
    }

    /// <summary>The length that the cells of a grid need.</summary>
    public float getReCalculateGridRectSize(GridLayout grid)
    {
        if (grid.MeasureCells() is { } length)
            return length;
        TellFreeGrid();
        return 0;
    }

    /// <summary>The entry at a place of a map, as it was filled; an empty one beyond its ends.</summary>
    public KeyValuePair<TKey, TValue> GetDictionaryElement<TKey, TValue>(IEnumerable<KeyValuePair<TKey, TValue>> dictionary, int index) =>
        dictionary.ElementAtOrDefault(index);

    private static void TellFreeGrid() =>
        Log.Error("Must set GridLayoutGroup constraint to [Fixed Row Count] or [Fixed Column Count] !!");
}
