using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>A place in the scene where one hero stands to be looked at.</summary>
public sealed class UGUI_HeroModleInUI : HeroModelView
{
    /// <summary>What the hero stands under; it is hidden until the hero is there.</summary>
    public SceneObject? mHeroAnchor;

    private float mScale = 90;

    protected override SceneObject? Ground => mHeroAnchor;

    /// <summary>For the next model that comes.</summary>
    public void setScale(float fScale) => mScale = fScale;

    /// <summary>Shows a hero without artifacts.</summary>
    /// <param name="bSet">Without effect, like <paramref name="realasePreModel"/>: the hero before always leaves.</param>
    public void LoadHeroModle(int CardId, bool bSet, bool realasePreModel)
    {
        mCard = null;
        mHeroAnchor?.SetActive(false);
        loadOneActorRes(UrlOf(CardId));
    }

    /// <summary>Shows a hero of a player.</summary>
    public void LoadHeroModle(Card card)
    {
        mCard = card;
        mHeroAnchor?.SetActive(false);
        loadOneActorRes(UrlOf(card.ID));
    }

    /// <summary>Shows a hero of the player in the city, where it stays while it is the same one.</summary>
    public void LoadHeroModleInCity(Card card)
    {
        mCard = card;
        var path = PathOf(card.ID);
        if (path == CurHeroResUrl)
        {
            checkHeroEffect();
            return;
        }

        Expect(path);
        if (Stay.Run(this, loadOneActorResInCity(path)) is null)
            Load(path);
    }

    /// <summary>Loads a model one frame later, so that the one before is gone by then.</summary>
    public IEnumerator<Wait?> loadOneActorResInCity(string url)
    {
        yield return null;
        Load(url);
    }

    /// <summary>Removes the hero of the city.</summary>
    public void ClearModelInCity() => ClearModel();

    /// <inheritdoc cref="ClearModelInCity"/>
    public void DestroyModelInCity() => ClearModel();

    /// <summary>Gives a hero the size that heroes have here.</summary>
    /// <param name="name">Without effect, like <paramref name="parentObj"/>.</param>
    public void SetScaleByName(SceneObject heroobj, string name, SceneObject? parentObj) => heroobj.LocalScale = new Vector3(mScale);

    public void ResetAnchorPostion() => mHeroAnchor?.LocalPosition = Vector3.Zero;

    /// <summary>Hides all that lies directly below an object and is no figure.</summary>
    public void DisableModleEffect(SceneObject trans)
    {
        foreach (var child in trans.Children)
        {
            if (!IsFigure(child))
                child.SetActive(false);
        }
    }

    protected override Vector2? ToCanvas(Vector3 point) => Camera.Main?.ToView(point) is { Z: > 0 } view
        ? new Vector2((view.X - 0.5f) * Screen.CanvasWidth, (view.Y - 0.5f) * Screen.CanvasHeight)
        : null;

    protected override void OnShown(SceneObject hero)
    {
        SetScaleByName(hero, hero.Name, mHeroAnchor);
        mHeroAnchor?.SetActive(true);
        checkHeroEffect();
    }
}
