using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// Shows a hero in a picture of a window. All such views look at one place through one camera, so of several on the
/// screen the last one decides who is seen.
/// </summary>
public sealed class UGUI_HeroModelTexture : HeroModelView
{
    /// <summary>What the hero is seen in; it is as wide as it is high.</summary>
    public Image mModelTexture = null!;

    private bool mPlaySpecialAnimation;

    protected override SceneObject Ground => UIModelManager.Instance.mUIModelTransform;

    /// <summary>Shows a hero without artifacts, unless it is there or on its way already.</summary>
    public void LoadHeroModle(int CardId, bool playSpecialAnim)
    {
        if (PathOf(CardId) == CurHeroResUrl)
            return;
        mCard = null;
        mPlaySpecialAnimation = playSpecialAnim;
        loadOneActorRes(UrlOf(CardId));
    }

    /// <summary>Shows a hero of a player.</summary>
    public void LoadHeroModle(Card card)
    {
        mCard = card;
        loadOneActorRes(UrlOf(card.ID));
    }

    /// <summary>Shows a hero without artifacts.</summary>
    public void LoadHeroModleByTemplate(CardTemplate cardTemp)
    {
        mCard = null;
        loadOneActorRes(cardTemp.ModelUrl);
    }

    public override void ClearModel()
    {
        base.ClearModel();
        mModelTexture.OverridePicture = null;
    }

    /// <summary>Shows one effect under the hero without choosing it.</summary>
    public void showHeroEffectPreview(string effectPath)
    {
        if (!Global.features.Contains(GameFeature.GF_HalidomEffect))
            return;
        clearHeroEffect();
        ShowEffect(effectPath);
    }

    protected override Vector2? ToCanvas(Vector3 point)
    {
        var (view, picture) = (UIModelManager.Instance.mUIModelCamera.ToView(point), mModelTexture.Rect);
        return picture.PointToCanvas(new Vector2(picture.Area.X + view.X * picture.Area.Width, picture.Area.Y + view.Y * picture.Area.Height));
    }

    protected override void OnShown(SceneObject hero)
    {
        var stage = UIModelManager.Instance;
        if (IsRunning)
            stage.Enter(hero);
        else
            hero.SetActive(false);
        Stay.Add(() => stage.Leave(hero));
        mModelTexture.OverridePicture = stage.renderTexture;
        if (mPlaySpecialAnimation)
        {
            foreach (var animator in hero.GetInChildren<Animator>())
                animator.Play("Special");
        }

        mPlaySpecialAnimation = false;
        checkHeroEffect();
    }

    protected override void OnEnable()
    {
        if (HeroObj is { } hero)
            UIModelManager.Instance.Enter(hero);
    }

    protected override void OnDisable()
    {
        if (HeroObj is { } hero)
            UIModelManager.Instance.Leave(hero);
    }
}
