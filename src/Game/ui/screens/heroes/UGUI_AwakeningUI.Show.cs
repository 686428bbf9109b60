/*
 * Opens the painting of the chosen hero, and celebrates a refining that raised an aptitude.
 * HeroQualification shows the card with its old aptitude and starts TurnOver, which swaps in the
 * new one. The routine is kept in show, so that a further celebration or closing the page stops
 * the one before.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

// The painting of a hero, and the celebration of a higher aptitude.
public partial class UGUI_AwakeningUI
{
    private const float Turn = 0.5f;

    public SceneObject mPreviewPage = null!;
    public Image mPreviewImage = null!;
    public Label mPreviewName = null!;

    /// <summary>Tells what the hero gained, below his card, which turns over.</summary>
    public UGUI_HeroGrowNormal heroAwaken = null!;

    private Routine? show;

    public void onClickShowPreview()
    {
        var look = HeroLook.Of(curSelectCardID);
        mPreviewPage.SetActive(true);
        mPreviewName.Text = look.Name;
        Run(Global.loadHalfBodyTextureTo(mPreviewImage, look.Painting));
    }

    public void onClickClosePreview() => mPreviewPage.SetActive(false);

    public void OnClickCloseAwakenPage()
    {
        show?.Stop();
        heroAwaken.SetActive(false);
    }

    private void HeroQualification(Card hero, Card.AttrChangeInfo info, float before, float after)
    {
        show?.Stop();
        heroAwaken.ShowGains(info);
        heroAwaken.SetActive(true);
        var look = HeroLook.Of(hero);
        Show(heroAwaken.mHeroCard!, look with { Aptitude = before });
        show = Run(TurnOver(look with { Aptitude = after }));
    }

    /// <summary>
    /// The card rests, narrows to no width and widens again, half a second each. Its look changes
    /// at zero width, where the swap can't be seen. The scale is reset first, as a stopped run may
    /// have left it narrow.
    /// </summary>
    private IEnumerator<Wait?> TurnOver(HeroLook grown)
    {
        var card = heroAwaken.mHeroCard!.Object;
        card.LocalScale = Vector3.One;
        heroAwaken.mAwakenEffect!.SetActive(false);
        yield return Wait.Seconds(Turn);
        TweenScale.Begin(card, Turn, new Vector3(0, 1, 1));
        yield return Wait.Seconds(Turn);
        heroAwaken.mAwakenEffect!.SetActive(true);
        Show(heroAwaken.mHeroCard!, grown);
        TweenScale.Begin(card, Turn, Vector3.One);
    }
}
