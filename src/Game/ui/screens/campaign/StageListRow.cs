using ClientCore;
using Engine;

namespace Game;

/// <summary>A chapter in the plain list, or one of its stages, with its sign and the stars that were earned there.</summary>
public sealed class StageListRow : Component
{
    public Image mSign = null!;
    public Label mName = null!;

    /// <summary>Rests where no stars are known.</summary>
    public SceneObject mEarned = null!;

    /// <summary>A chapter's stars in numbers, and those of a stage as a strip.</summary>
    public Label? mCount;
    public Image? mStars;

    /// <summary>Marks the chapter whose stages are listed.</summary>
    public SceneObject? mChosen;

    internal void Show(DungeonGroup chapter)
    {
        Object.Name = $"{chapter.ID}";
        mSign.Show(chapter.ImgName.Length > 0 ? $"HeadIcon/{chapter.ImgName}" : null);
        mSign.Look = chapter.OpenNum > 0 ? null : Looks.Grey;
        mName.Text = chapter.Name;
        mEarned.SetActive(chapter.MaxStar > 0);
        mCount.Show($"{chapter.CurStar}/{chapter.MaxStar}");
    }

    internal void Show(Dungeon.MetaData stage)
    {
        Object.Name = $"{stage.ID}";
        var row = DungeonSet.Instance.getDungeon(stage.ID);
        mSign.Show($"HeadIcon/{row.DungeonIcon}");
        mSign.Look = stage.CanChallenge ? null : Looks.Grey;
        mName.Text = row.Name + (stage.CanChallenge ? "" : " (Locked)");
        mEarned.SetActive(stage.IsPassed);
        mStars.ShowStars(stage.Star);
    }
}
