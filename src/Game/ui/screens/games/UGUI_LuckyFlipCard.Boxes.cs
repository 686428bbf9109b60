using ClientCore;
using Engine;

namespace Game;

// The chests that many turned cards open.
public partial class UGUI_LuckyFlipCard
{
    public Label curCumulativeValue = null!;
    public Image imageFillAmount = null!;

    /// <summary>As wide as the bar below the chests.</summary>
    public Rect grid = null!;
    public SceneObject gridItem = null!;

    /// <summary>Tells what is in a chest.</summary>
    public SceneObject getRewardObj = null!;
    public GridLayout mItemrGrid = null!;
    public SceneObject mItemTemplate = null!;

    internal void ShowDtailInfo(List<Reward> rewards)
    {
        UIManager.Instance.ShowRewards(mItemrGrid, mItemTemplate, rewards);
        getRewardObj.SetActive(true);
    }

    internal void HideDtailInfo() => getRewardObj.SetActive(false);

    private void ShowBoxes()
    {
        var boxes = mJson["AccRewards"];
        var turned = mJson["FlipCount"].Int;
        var boxNumMax = Math.Max(1, boxes[^1]["Count"].Int);
        curCumulativeValue.Text = $"{turned}";
        imageFillAmount.FillAmount = (float)turned / boxNumMax;
        HintState = boxes.Any(static box => box["Status"].Int == 1);
        UIManager.Instance.ClearNoActiveChildElmentByTransform(grid.Object);
        foreach (var box in boxes)
        {
            var cell = UIManager.Instance.AddChildElementByTemplete(gridItem, "box").Get<UGUI_LuckFlipBoxItem>()!;
            cell.Get<Rect>()!.Position = new(grid.Width * box["Count"].Int / boxNumMax - grid.Width / 2, 0);
            cell.Attach(this, box);
        }
    }
}
