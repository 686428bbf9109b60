using ClientCore;
using Engine;

namespace Game;

/// <summary>A chest for so much of something. It tells what is in it while it is held, and is claimed when it is let go.</summary>
public abstract class CountBox : Component, IPress
{
    protected const int Claimed = 0;

    private const int Claimable = 1;

    /// <summary>Around the rewards of a tip, and between that and the edge of the screen.</summary>
    private const float Margin = 12;

    public Image mBoxImage = null!;

    /// <summary>Not reached yet, to be claimed, empty.</summary>
    public Picture[] mBoxSprites = null!;

    /// <summary>As the server has it: 1 can be claimed, 0 was claimed, any other is not reached yet.</summary>
    public int mStatus { get; protected set; }

    private bool isHeld;

    /// <summary>Puts a chest for each goal above a bar, where that is as full as the goal wants, and removes those of before.</summary>
    /// <param name="template">The resting chest; its parent is as wide as the bar.</param>
    /// <param name="name">Under which each goal has its count.</param>
    /// <returns>The greatest goal, at which the bar is full.</returns>
    public static int ShowRow<TBox>(SceneObject template, List<Json> goals, Action<TBox, Json> show, string name = "Count") where TBox : CountBox
    {
        var most = goals.Select(goal => goal[name].Int).Append(1).Max();
        var row = template.Parent!;
        var width = row.Get<Rect>()!.Width;
        UIManager.Instance.ClearNoActiveChildElmentByTransform(row);
        foreach (var goal in goals)
        {
            var count = goal[name].Int;
            var box = UIManager.Instance.AddChildElementByTemplete(template, $"box{count}").Get<TBox>()!;
            box.Get<Rect>()!.Position = new(width * count / most - width / 2, 0);
            show(box, goal);
        }

        return most;
    }

    public void OnPointerDown(Pointer pointer)
    {
        if (mStatus == Claimed)
            return;
        isHeld = true;
        showPage();
    }

    public void OnPointerUp(Pointer pointer)
    {
        var wasHeld = isHeld;
        LetGo();
        if (wasHeld && mStatus == Claimable)
            Claim();
    }

    public void OnPointerCancel(Pointer pointer) => LetGo();

    protected override void OnDisable() => LetGo();

    protected abstract void showPage();

    protected abstract void HidePage();

    protected abstract void Claim();

    /// <summary>Tells in a tip above the chest what is in it.</summary>
    protected void ShowTip(SceneObject tip, GridLayout grid, SceneObject cell, List<Reward> rewards)
    {
        UIManager.Instance.ShowRewards(grid, cell, rewards);
        var (chest, page) = (Get<Rect>()!, tip.Get<Rect>()!);
        page.Width = UIManager.Instance.getReCalculateGridRectSize(grid) + 2 * Margin;

        // The last chests of a row may stand close to the edge of the screen.
        var most = (Screen.CanvasWidth - page.Width) / 2 - Margin;
        var middle = Math.Clamp(chest.PointToCanvas(chest.Area.Center).X, -most, most);
        page.Position = page.Position with { X = tip.Parent!.Get<Rect>()!.PointFromCanvas(new(middle, 0)).X };
        tip.SetActive(true);
    }

    protected void ShowStatus(int status)
    {
        mStatus = status;
        mBoxImage.ShowOneOf(mBoxSprites, status switch { Claimable => 1, Claimed => 2, _ => 0 }, isNativeSize: true);
    }

    private void LetGo()
    {
        if (!isHeld)
            return;
        isHeld = false;
        HidePage();
    }
}
