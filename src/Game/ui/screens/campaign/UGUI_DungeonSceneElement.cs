/*
 * Draws one stage of a chapter map: name, icon, ground, stars, lock and the line to the next
 * stage. Show fills these from the stage's state and its table row, with ShowIcon and ShowGround
 * choosing between the common look and the special one of the first stage. LeadTo lays the line
 * and needs both stages at their final places.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>A stage on the map of a chapter. Its object and its button bear the number of the stage.</summary>
public sealed class UGUI_DungeonSceneElement : Component
{
    /// <summary>
    /// One star's share of the strip: 3 stars make it 87 wide, 0 stars 0.
    /// </summary>
    private const int StarWidth = 29;
    private const int StarHeight = 28;
    private const int NameMargin = 20;
    private const int NameHeight = 29;

    private const float BossScale = 1.1f;

    private static readonly Color locked = new(88 / 255f, 88 / 255f, 88 / 255f);

    /// <summary>All of the stage but its name.</summary>
    public Rect mMedal = null!;
    public Label mDungeonName = null!;
    public Image mDungeonNameBg = null!;
    public Rect mStars = null!;
    public Image mDungeonBg = null!;
    public Image? mDungeonImg;

    /// <summary>The way to the next stage.</summary>
    public Image? mDungeonLine;
    public Picture? mPassedSprite;
    public Picture? mBlueLine;

    /// <summary>The mark of a boss.</summary>
    public Image? mStory;
    public Image? mLock;
    public UGUI_DungeonLevelBox? mLevelBox;

    /// <summary>Stands in place of the common look where the campaign begins.</summary>
    public SceneObject? mSpecialObject;
    public Image? mSpecialImgBg;
    public Image? mSpecialImage;
    public Picture? mSpecialPassedSprite;

    public bool mCanChallenge { get; private set; }

    /// <summary>Lays the way to the next stage.</summary>
    internal void LeadTo(UGUI_DungeonSceneElement next)
    {
        if (mDungeonLine is null)
            return;
        // A next stage at an offset of (30, 40) gives a width of 50 and a turn of about 53
        // degrees.
        var way = next.Object.LocalPosition - Object.LocalPosition;
        mDungeonLine.Rect.Width = way.Length();
        mDungeonLine.Object.LocalPose = mDungeonLine.Object.LocalPose with
        {
            Rotation = Turn.FromDegrees(new Vector3(0, 0, MathF.Atan2(way.Y, way.X) * 180 / MathF.PI)),
        };
    }

    /// <param name="isFirst">It is where the campaign begins.</param>
    internal void Show(Dungeon.MetaData stage, Dungeon row, bool isFirst)
    {
        Object.SetActive(true);
        Object.Name = mMedal.Object.Name = $"{stage.ID}";
        mCanChallenge = stage.CanChallenge;
        // The level is added only while it is what holds the player back: at level 20 a limit of
        // 25 shows (Lv.25), and a stage not open yet shows its bare name.
        mDungeonName.Text = stage.CanChallenge && Global.player?.Level < row.LevelLimitation ? $"{row.Name} (Lv.{row.LevelLimitation})" : row.Name;
        // Measured after the text is set: a name 80 wide gets a plate of 100.
        mDungeonNameBg.Rect.Size = new Vector2(mDungeonName.PreferredWidth + NameMargin, NameHeight);
        mStory.SetActive(row.DungeonIsBoss == 1);
        mMedal.Scale = row.DungeonIsBoss == 1 ? BossScale : 1;
        mLock.SetActive(!stage.CanChallenge);
        ShowIcon($"HeadIcon/{row.DungeonIcon}", isFirst);
        ShowGround(stage, isFirst);
        mDungeonLine?.OverridePicture = stage is { CanChallenge: true, IsPassed: true } ? mBlueLine : null;
        mStars.SetActive(stage is { CanChallenge: true, IsPassed: true });
        mStars.Size = new Vector2(stage.Star * StarWidth, StarHeight);
    }

    private void ShowIcon(string path, bool isFirst)
    {
        // The first stage falls back to the common image where no special one is set.
        var icon = isFirst && mSpecialImage is not null ? mSpecialImage : mDungeonImg;
        icon.Show(path);
        icon?.Look = mCanChallenge ? null : Looks.Grey;
    }

    private void ShowGround(Dungeon.MetaData stage, bool isFirst)
    {
        var isSpecial = isFirst && mSpecialImgBg is not null;
        mSpecialObject?.SetActive(isSpecial);
        mDungeonBg.IsEnabled = !isSpecial;
        var ground = isSpecial ? mSpecialImgBg! : mDungeonBg;
        ground.OverridePicture = !stage.CanChallenge ? null : isSpecial ? mSpecialPassedSprite : mPassedSprite;
        // Comes after the picture, whose size it takes.
        ground.SetNativeSize();
        // Locked stages of the normal mode stay white; those of other modes are darkened.
        ground.Color = stage.CanChallenge || stage.Type == Dungeon.Type.T_Normal ? Color.White : locked;
    }
}
