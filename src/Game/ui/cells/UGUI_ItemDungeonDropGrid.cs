/*
 * Shows one stage as a row with its name, a picture and its stars, and sets its button and its two
 * state objects by whether the stage is open. Attach fills the row and ends in SetSrars, which
 * copies the hidden star template once per star.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>A stage that drops an item. One that is still closed can't be pressed.</summary>
public sealed class UGUI_ItemDungeonDropGrid : Component
{
    private const int MostStars = 7;
    private const string Picture = "HeadIcon/1002";

    private static readonly Color closed = new(0.5f, 0.5f, 0.5f);

    public Layout? mStarsGrid;
    public SceneObject? mStartTemplete;
    public Image? mIcon;
    public Label? mDungeonName;
    public SceneObject mWhenOpen = null!;
    public SceneObject mWhenClose = null!;

    public int mDungeonID { get; private set; }

    /// <summary>
    /// Looked up anew at each use; a button on the object itself comes before one below it, and
    /// having neither throws.
    /// </summary>
    public Button mButton => Get<Button>() ?? Object.GetInChildren<Button>(withInactive: true).First();

    public void Attach(LootDungeon lootDungeon)
    {
        mDungeonID = lootDungeon.DungeonID;
        mDungeonName.Show(DungeonSet.Instance.getDungeon(mDungeonID).Name);
        mIcon.Show(Picture);
        mIcon?.Color = lootDungeon.Opened ? Color.White : closed;
        mButton.IsInteractable = lootDungeon.Opened;
        mWhenOpen.SetActive(lootDungeon.Opened);
        mWhenClose.SetActive(!lootDungeon.Opened);
        // A closed stage passes 0, so SetSrars still runs its clearing step but adds no star.
        SetSrars(lootDungeon.Opened ? lootDungeon.Star : 0);
    }

    public void SetSrars(int starsNum)
    {
        if (mStarsGrid is null || mStartTemplete is null)
            return;
        UIManager.Instance.ClearNoActiveChildElment(mStarsGrid);
        // A count of 3 adds copies named "0", "1" and "2"; a count above MostStars adds none
        // instead of stopping at seven.
        for (var i = 0; i < starsNum && starsNum <= MostStars; i++)
            UIManager.Instance.AddChildElementByTemplete(mStartTemplete, $"{i}");
    }

    protected override void OnCreate() => mStartTemplete?.SetActive(false);
}
