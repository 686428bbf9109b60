/*
 * Checks which frame, aptitude mark, camp picture and star strip a hero card shows for the values
 * it is given. xUnit makes a new instance for each case, so each has its own stage with a small
 * BagUI window, whose template places the cell under the name hero. The tests call that cell
 * directly and compare its picture overrides.
 */
using System.Numerics;
using ClientCore;

namespace Game.Tests;

public sealed class HeroCardTests : IDisposable
{
    private readonly GameStage stage = new();
    private readonly UGUI_HeroCard cell;

    public HeroCardTests()
    {
        stage.Add("BagUI", """
            window BagUI
              TestWindow
              use ui/cells/herocard hero
                UGUI_HeroCard
            """);
        cell = stage.Open<TestWindow>("BagUI").Object.Find("hero")!.Get<UGUI_HeroCard>()!;
    }

    public void Dispose() => stage.Dispose();

    /// <summary>
    /// Neighbouring values pin the steps: 4 and 5 get different frames, and so do 15 and 16.
    /// Quality 0 must leave no override.
    /// </summary>
    [Theory]
    [InlineData(0, null)]
    [InlineData(4, "Common_1")]
    [InlineData(5, "Common_2")]
    [InlineData(15, "Common_3")]
    [InlineData(16, "Common_4")]
    [InlineData(21, "Common_5")]
    public void TheFrameTellsTheQuality(int quality, string? frame)
    {
        cell.SetQuality(quality);
        Assert.Equal(frame, cell.mQualityBg!.OverridePicture?.Path.Split('/')[^1]);
    }

    /// <summary>
    /// 11.9 and 12 lie on two sides of one step, 16.9 and 17 on two sides of another, so rounding
    /// the aptitude first would fail here.
    /// </summary>
    [Theory]
    [InlineData(0, null)]
    [InlineData(11.9f, "qualification_1")]
    [InlineData(12, "qualification_2")]
    [InlineData(16.9f, "qualification_5")]
    [InlineData(17, "qualification_6")]
    public void TheMarkTellsTheAptitude(float aptitude, string? mark)
    {
        cell.setQualification(aptitude);
        Assert.Equal(mark, cell.mQualification!.OverridePicture?.Path.Split('/')[^1]);
    }

    [Fact]
    public void AnEmptyCellKeepsOnlyTheCampOfAHeroWhoWasOwned()
    {
        cell.AttachMetaData(new Card.MetaData { ID = TestTables.Hero, Quality = 5, Star = 5 });
        Assert.Equal(new Vector2(29, 140), cell.mStar!.Rect.Size);
        Assert.NotNull(cell.mHeadIcon!.OverridePicture);
        var camp = cell.mCamp!.OverridePicture;
        // Attaching no card clears four pictures and folds the stars to height 0 but keeps the
        // camp, which only goes with the null meta data below.
        cell.Attach(null);
        Assert.All([cell.mHeadIcon, cell.mQualityBg!, cell.mType!, cell.mQualification!], static i => Assert.Null(i.OverridePicture));
        Assert.Equal((camp, 0), (cell.mCamp.OverridePicture, cell.mStar.Rect.Height));
        cell.AttachMetaData(null);
        Assert.Null(cell.mCamp.OverridePicture);
    }
}
