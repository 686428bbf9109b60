using ClientCore;
using Engine;

namespace Game;

/// <summary>A level of the crusade, left or right of the way up.</summary>
public sealed class UGUI_OstrevandCrusadeElement : Component
{
    public Rect mElementRect = null!;
    public Rect mBgRect = null!;

    /// <summary>The way on to the next level.</summary>
    public Rect mLineRect = null!;
    public Label floor = null!;
    public Image mBossImg = null!;
    public Image mHeadIcon = null!;
    public Image[] mStars = null!;

    /// <summary>A star that was won.</summary>
    public Picture mStarSprite = null!;

    /// <summary>Marks the level that is next.</summary>
    public SceneObject mSelect = null!;

    /// <param name="nFloor">0 for the first level.</param>
    public void attach(int nFloor, Dungeon.MetaData dungeon)
    {
        var row = DungeonSet.Instance.getDungeon(dungeon.ID);
        floor.Text = $"{nFloor + 1}";
        mBossImg.SetActive(row.DungeonIsBoss == 1);
        mHeadIcon.Show($"HeadIcon/{row.DungeonIcon}");
        for (var i = 0; i < mStars.Length; i++)
            mStars[i].OverridePicture = i < dungeon.Star ? mStarSprite : null;
        setLeft(nFloor % 2 == 0);
    }

    public void setLeft(bool bLeft)
    {
        mElementRect.Position = new(bLeft ? -118 : 118, 60);
        LadderSide.Place(mBgRect, mLineRect, bLeft, new(102, 50));
    }
}
