/*
 * Redraws the chest row, the turned count and its bar from mJson whenever Attach runs; each chest
 * keeps this page, to show its contents in getRewardObj.
 */
using Engine;

namespace Game;

// The chests that many turned cards open.
public partial class UGUI_LuckyFlipCard
{
    public Label curCumulativeValue = null!;
    public Image imageFillAmount = null!;
    public SceneObject gridItem = null!;

    /// <summary>Tells what is in a chest.</summary>
    public SceneObject getRewardObj = null!;
    public GridLayout mItemrGrid = null!;
    public SceneObject mItemTemplate = null!;

    internal void HideDtailInfo() => getRewardObj.SetActive(false);

    private void ShowBoxes()
    {
        var boxes = mJson["AccRewards"];
        var turned = mJson["FlipCount"].Int;
        var most = CountBox.ShowRow(gridItem, [.. boxes], (UGUI_LuckFlipBoxItem box, Json goal) => box.Attach(this, goal));
        curCumulativeValue.Text = $"{turned}";
        // The cast keeps the fraction: 5 turned of 20 fill 0.25, where integer division would give
        // 0.
        imageFillAmount.FillAmount = (float)turned / most;
        HintState = boxes.Any(static box => box["Status"].Int == 1);
    }
}
