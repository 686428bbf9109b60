using System.Numerics;
using Engine;

namespace Game;

/// <summary>
/// Places cells of one size in lines, page by page if it is told how many lines a page has. Its cells are children that stay
/// where they are until it is asked.
/// </summary>
public sealed class UIGrid : Component
{
    private const string Unplaced = "display";

    public Arrangement arrangement;

    /// <summary>Cells in a line, or in a column where these come first; 0 places nothing.</summary>
    public int maxPerLine = 1;
    public float cellWidth = 200;
    public float cellHeight = 200;

    /// <summary>Places all cells with the next frame.</summary>
    public bool repositionNow;

    /// <summary>Goes by the names of the cells.</summary>
    public bool sorted;

    /// <summary>Leaves no place for cells that are switched off.</summary>
    public bool hideInactive = true;

    /// <summary>Lines of a page; 0 for one page without end.</summary>
    public int maxPerColumn;

    /// <summary>Switches cells by what can be seen, so that even those that are off keep their places.</summary>
    public bool AutoHideUnVisible;

    private readonly List<SceneObject> mChildren = [];

    public enum Arrangement
    {
        Horizontal = 0,
        Vertical = 1,
        HorizontalCenter = 2,
        HorizontalToLeft = 3,
        VerticalCenter = 4,
    }

    /// <summary>The cells that <see cref="AutoHideUnVisible"/> looks after.</summary>
    public IReadOnlyList<SceneObject> Children => mChildren;

    /// <summary>Of all cells in one line.</summary>
    public float width => cellWidth * Object.Children.Count(c => c.Name != Unplaced && (c.IsSwitchedOn || !hideInactive));

    private IEnumerable<SceneObject> Cells
    {
        get
        {
            var cells = AutoHideUnVisible ? mChildren.Where(static c => c.Exists()) : Object.Children;
            return sorted ? cells.OrderBy(static c => c.Name, StringComparer.Ordinal) : cells;
        }
    }

    private int ActiveCount => Object.Children.Count(static c => c.IsSwitchedOn);

    public void Reposition() => Reposition(out _);

    /// <param name="posy">The lower edge of the last full line.</param>
    public void Reposition(out int posy)
    {
        posy = 0;
        if (arrangement == Arrangement.VerticalCenter && ActiveCount is > 0 and var active)
            maxPerLine = active;
        if (maxPerLine <= 0)
            return;
        var inLine = ActiveCount is > 0 and var few && few < maxPerLine ? few : maxPerLine;
        var count = 0;
        foreach (var cell in Cells.ToList())
        {
            if (cell.Name != Unplaced && (AutoHideUnVisible || cell.IsSwitchedOn || !hideInactive))
                cell.LocalPosition = PlaceOf(count++, inLine);
        }

        posy = -(int)(cellHeight * (count / maxPerLine));
    }

    /// <summary>The cell of that name, made of a template when there is none yet.</summary>
    /// <param name="forcecreate">Makes one in any case.</param>
    public SceneObject AddChildFromTemplate(SceneObject template, string sname, bool forcecreate)
    {
        if (!forcecreate && Find(sname) is { } known)
        {
            if (AutoHideUnVisible)
                known.SetActive(true);
            return known;
        }

        var cell = template.Clone(Object);
        cell.SetActive(true);
        if (sname.Length > 0)
            cell.Name = sname;
        if (AutoHideUnVisible)
            mChildren.Add(cell);
        return cell;
    }

    /// <returns>False when there is no cell of that name.</returns>
    public bool DelChildrenWithName(string sname)
    {
        if (Find(sname) is not { } cell)
            return false;
        mChildren.Remove(cell);
        cell.Destroy();
        return true;
    }

    /// <summary>Removes all cells, also those out of view, but not what rests here for others.</summary>
    public void ClearActivedChild()
    {
        UIManager.Instance.ClearNoActiveChildElmentByTransform(Object);
        foreach (var cell in mChildren)
            cell.Destroy();
        mChildren.Clear();
    }

    public SceneObject? GetFront() => Cells.FirstOrDefault();

    /// <summary>Switches on the cells that are seen through a panel, and off all others.</summary>
    public void UpdateVisibleCells(ClipArea panel)
    {
        if (maxPerLine <= 0 || Get<Rect>() is not { } grid || panel.Get<Rect>() is not { } view)
            return;
        for (var i = 0; i < mChildren.Count; i++)
        {
            var place = PlaceOf(i, maxPerLine);
            var corner = new Vector2(place.X, place.Y);
            var upper = view.PointFromCanvas(grid.PointToCanvas(corner));
            var lower = view.PointFromCanvas(grid.PointToCanvas(corner + new Vector2(cellWidth, -cellHeight)));
            mChildren[i].SetActive(new Area(upper.X, lower.Y, lower.X - upper.X, upper.Y - lower.Y).Overlaps(panel.Shown));
        }
    }

    protected override void OnFrame()
    {
        if (!repositionNow)
            return;
        repositionNow = false;
        Reposition();
    }

    private SceneObject? Find(string name) => name.Length == 0 ? null : Object.Child(name);

    /// <param name="inLine">The cells that a centred line is made for.</param>
    private Vector3 PlaceOf(int index, int inLine)
    {
        var page = maxPerColumn > 0 ? index / (maxPerLine * maxPerColumn) : 0;
        var (line, place) = (index / maxPerLine, index % maxPerLine);
        var spot = arrangement switch
        {
            Arrangement.Vertical => new Vector2(line, place),
            Arrangement.HorizontalCenter => new(index % inLine - (inLine - 1) / 2f + inLine * page, OnPage(index / inLine)),
            Arrangement.HorizontalToLeft => new(maxPerLine - 1 - place + maxPerLine * page, OnPage(line)),
            Arrangement.VerticalCenter => new(OnPage(line), place - (maxPerLine - 1) / 2f + maxPerLine * page),
            _ => new(place + maxPerLine * page, OnPage(line)),
        };
        return new Vector3(spot.X * cellWidth, -spot.Y * cellHeight, 0);

        int OnPage(int number) => maxPerColumn > 0 ? number % maxPerColumn : number;
    }
}
