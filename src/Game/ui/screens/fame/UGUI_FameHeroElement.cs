/*
 * Draws one hero of a gallery together with what is asked of them, stars or a fame level.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>A hero of a gallery, grey until they have come far enough.</summary>
public sealed class UGUI_FameHeroElement : Component
{
    public Image mQualityBoard = null!;
    public Image mHeadIcon = null!;
    public Image mStars = null!;
    public SceneObject mFameLevelObject = null!;
    public Label mFameLevelText = null!;

    public void Show(int hero, HallOfFame.Handbook gallery)
    {
        var look = HeroLook.Of(hero);
        mHeadIcon.Show(look.Head);
        mQualityBoard.Show(look.GradeFrame);
        // A hero without an entry in CardsActived counts as not far enough, since the default is
        // false.
        mHeadIcon.Look = mQualityBoard.Look = gallery.CardsActived.GetValueOrDefault(hero) ? null : Looks.Grey;
        var isByStars = gallery.ActiveType == HallOfFame.HandbookActiveType.HBAT_Star;
        // Both demands are filled in, and ActiveType decides which one is seen.
        mStars.ShowStars(gallery.ActiveParam);
        mStars.SetActive(isByStars);
        mFameLevelObject.SetActive(!isByStars);
        mFameLevelText.Text = $"x{gallery.ActiveParam}";
    }
}
