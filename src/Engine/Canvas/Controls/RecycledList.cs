using System.Numerics;

namespace Engine;

/// <summary>
/// A scrolling list with cells only for the rows in view. The content's first child is the cell that all others are
/// copies of; it rests.
/// </summary>
public sealed class RecycledList : ScrollView
{
    private readonly List<(SceneObject Object, int Index)> cells = [];
    private float height;

    /// <summary>It was out of sight since it was filled last.</summary>
    private bool isNew = true;

    /// <summary>Tells of each new cell, before it shows an entry for the first time.</summary>
    public event Action<SceneObject>? Made;

    /// <summary>How many entries there are.</summary>
    public int Count { get; set; }

    /// <summary>The cells in a row.</summary>
    public int Columns { get; set; } = 1;

    /// <summary>The space between the cells.</summary>
    public Vector2 Spacing { get; set; }

    /// <summary>The room above the first row and below the last one.</summary>
    public float Margin { get; set; }

    /// <summary>Shows an entry in a cell, which may have shown another one before. Without it the list is empty.</summary>
    public Action<SceneObject, int>? Fill { get; set; }

    /// <summary>The cells in view with the entries that they show.</summary>
    public IReadOnlyList<(SceneObject Object, int Index)> Cells => cells;

    internal override Shelf? Shelf => Template?.Rect is not { } cell ? null : new Shelf(
        new Vector2(Content!.Area.X, Content.Area.Top - Margin), cell.Size, Spacing, Columns, Fill is null ? 0 : Count);

    private SceneObject? Template => Content?.Object.Children.FirstOrDefault();

    /// <summary>How much of the content lies above the view.</summary>
    private float Above => Content!.Object.LocalPosition.Y + Content.Area.Top - Rect.Area.Top;

    /// <summary>
    /// Fills all cells in view anew, inside this call. The list stays where the player has scrolled it, and begins at its
    /// top when it comes into sight.
    /// </summary>
    /// <param name="from">The entry whose row comes to the top, for a list that shows something else now.</param>
    public void Refill(int? from = null)
    {
        if (Template is not { Rect: { } cell } template || Content is null)
            return;
        template.SetActive(false);
        if (isNew)
            from ??= 0;
        isNew = false;
        var step = cell.Height + Spacing.Y;
        var rows = (Count + Columns - 1) / Columns;
        var length = MathF.Max(0, rows * step - Spacing.Y) + 2 * Margin;
        if (from is not null || length != Content.Height)
        {
            var way = from is { } entry ? Math.Clamp(entry, 0, Math.Max(0, Count - 1)) / Columns * step : Above;
            Stop();
            Content.Height = length;
            ScrollTo(Math.Clamp(way, 0, MathF.Max(0, length - Rect.Height)));
        }

        Show(all: true);
    }

    /// <summary>Shows nothing until there are entries again.</summary>
    public void Clear()
    {
        Count = 0;
        Refill();
    }

    protected override void OnMoved() => Show(all: false);

    protected internal override void OnDisable()
    {
        base.OnDisable();
        isNew = true;
    }

    protected internal override void OnLateFrame()
    {
        base.OnLateFrame();
        if (height != Rect.Height)
            Show(all: false);
    }

    private void ScrollTo(float way) => Content!.Position += new Vector2(0, way - Above);

    private void Show(bool all)
    {
        height = Rect.Height;
        cells.RemoveAll(static c => !c.Object.Exists());
        if (Template is not { Rect: { } shape } template || Content is null)
            return;
        var step = shape.Size + Spacing;
        var above = Above - Margin;
        var first = Math.Max(0, (int)MathF.Floor((above + Spacing.Y + 0.01f) / step.Y)) * Columns;
        var end = Fill is null ? 0 : Math.Min(Count, ((int)MathF.Ceiling((above + height) / step.Y - 0.001f)) * Columns);

        for (var index = first; index < end; index++)
        {
            var place = cells.FindIndex(c => c.Index == index && c.Object.IsSwitchedOn);
            if (place >= 0 && !all)
                continue;
            if (place < 0)
                place = Take(template, first, end);
            var cell = cells[place].Object;
            cells[place] = (cell, index);
            var corner = new Vector2(Content.Area.X, Content.Area.Top - Margin) + new Vector2(index % Columns, -(index / Columns)) * step;
            var pivot = new Vector2(shape.Pivot.X, shape.Pivot.Y - 1) * shape.Size;
            cell.LocalPosition = new Vector3(corner + pivot, template.LocalPosition.Z);
            cell.SetActive(true);
            Fill!(cell, index);
        }

        foreach (var (cell, index) in cells)
        {
            if (index < first || index >= end)
                cell.SetActive(false);
        }
    }

    /// <summary>A cell that shows nothing in view, or a new one.</summary>
    private int Take(SceneObject template, int first, int end)
    {
        var place = cells.FindIndex(c => c.Index < first || c.Index >= end || !c.Object.IsSwitchedOn);
        if (place >= 0)
            return place;
        var cell = template.Clone(Content!.Object);
        cell.Name = template.Name;
        Made?.Invoke(cell);
        cells.Add((cell, -1));
        return cells.Count - 1;
    }
}
