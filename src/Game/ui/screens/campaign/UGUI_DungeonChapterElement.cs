using ClientCore;
using Engine;

namespace Game;

/// <summary>A chapter in the list beside the map.</summary>
public sealed class UGUI_DungeonChapterElement : Component
{
    public Label mChapterName = null!;
    public Label mStarNum = null!;
    public Image mChapterBg = null!;

    /// <summary>Marks a chapter where something waits that was earned.</summary>
    public Image mHint = null!;

    public Image? mChapterImg;

    /// <param name="selected">The ground of the chapter that the map shows; none for others.</param>
    /// <param name="hasBox">The box of a stage that was won is still full.</param>
    internal void Show(DungeonGroup chapter, ClientDungeonData.DungeonStarReward stars, Picture? selected, bool isOpen, bool hasBox)
    {
        mChapterName.Text = chapter.Name;
        mStarNum.Text = $"{stars.mCurStar}/{stars.mMaxStar}";
        mChapterBg.OverridePicture = selected;
        if (chapter.ImgName.Length > 0)
            mChapterImg.Show($"HeadIcon/{chapter.ImgName}");
        mHint.SetActive(hasBox || stars.mRewards.Exists(r => !r.IsGot && stars.mCurStar >= r.Star));
        foreach (var image in Object.GetInChildren<Image>())
            image.Look = isOpen ? null : Looks.Grey;
    }
}
