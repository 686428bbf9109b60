using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// Shows one hero to be looked at. Whoever was wanted last is shown; views of the same hero share what was loaded for it.
/// </summary>
public abstract class HeroModelView : Component
{
    private const float EffectDepth = 0.1f;

    /// <summary>Where heads begin and where hats end, in heights of their figure.</summary>
    private const float Chin = 0.5f;
    private const float Hat = 1.06f;

    /// <summary>How a hero is turned who has just come, in degrees.</summary>
    public Vector3 mHeroInitRotation;

    /// <summary>The area with the <see cref="RotateTrgetObject"/> that turns the hero.</summary>
    public SceneObject? mDragHeroObj;

    private RotateTrgetObject? heroTarget;
    private SceneObject? mHeroObj;
    private SceneObject? effect;

    protected HeroModelView() => Scope.Add(Stay);

    /// <summary>The path of the model that is shown or on its way; empty for none.</summary>
    public string CurHeroResUrl { get; private set; } = "";

    /// <summary>None until the hero is there.</summary>
    public SceneObject? HeroObj => mHeroObj.OrNone();

    /// <summary>Where the hero's head is seen on the canvas; none while nobody is there.</summary>
    public Area? Head
    {
        get
        {
            if (HeroObj is not { IsActive: true } hero)
                return null;
            var height = hero.GetInChildren<ModelRenderer>().Select(static part => part.Model?.Height ?? 0).DefaultIfEmpty().Max() * hero.WorldPose.Scale.Y;
            if (ToCanvas(hero.Position + Vector3.UnitY * (height * Chin)) is not { } low || ToCanvas(hero.Position + Vector3.UnitY * (height * Hat)) is not { } high)
                return null;
            var size = high.Y - low.Y;
            return new Area(low.X - size / 2, low.Y, size, size);
        }
    }

    /// <summary>What ends with the hero who is shown or on its way.</summary>
    protected Scope Stay { get; } = new();

    /// <summary>Whose artifacts are shown; none for a hero without any.</summary>
    protected Card? mCard { get; set; }

    /// <summary>What heroes stand on; none where they can't be shown.</summary>
    protected abstract SceneObject? Ground { get; }

    /// <summary>Keeps the next hero from showing off when it comes.</summary>
    public void RotateHeroInit()
    {
        heroTarget = mDragHeroObj?.Get<RotateTrgetObject>();
        heroTarget?.playAnimAndAudioThisTime = false;
    }

    /// <summary>True when this hero would appear at once.</summary>
    public bool getIsReady(int cardid) => PathOf(cardid) is var path && GameObjectPoolMgr.Instance.isReady(path, NameOf(path));

    /// <summary>Removes the hero.</summary>
    public virtual void ClearModel()
    {
        CurHeroResUrl = "";
        Stay.Dispose();
    }

    /// <summary>Shows the artifact effect that the player chose for the hero, or the best one that the hero has reached.</summary>
    public void checkHeroEffect()
    {
        if (!Global.features.Contains(GameFeature.GF_HalidomEffect))
            return;
        clearHeroEffect();
        if (mCard is not null && HeroObj is not null)
            ShowEffect(EffectOf(mCard));
    }

    public void clearHeroEffect()
    {
        effect?.Destroy();
        effect = null;
    }

    /// <summary>Puts an object on a layer, with those directly below it that are figures too.</summary>
    public void SetGameObjectLayer(SceneObject obj, int layer)
    {
        obj.Layer = layer;
        foreach (var child in obj.Children)
        {
            if (IsFigure(child))
                SetGameObjectLayer(child, layer);
        }
    }

    /// <summary>Loads a model; it appears when <see cref="onActorResLoaded"/> is told.</summary>
    /// <param name="url">As the hero's row names it.</param>
    public void loadOneActorRes(string url)
    {
        Expect(PathOf(url));
        Load(CurHeroResUrl);
    }

    public void onActorResLoaded(string path, string name, SceneObject? template, string customData)
    {
        if (!this.Exists() || path != CurHeroResUrl || Ground is not { } ground ||
            GameObjectPoolMgr.Instance.CreateGameObject(path, name + customData) is not { } hero)
            return;
        Stay.Add(() => Remove(hero));
        hero.SetParent(ground, keepWorldPose: false);
        hero.LocalPose = new Pose(Vector3.Zero, Turn.FromDegrees(mHeroInitRotation), Vector3.One);
        SetGameObjectLayer(hero, ground.Layer);
        hero.GetInChildren<ActorBase>(withInactive: true).FirstOrDefault()?.Destroy();
        foreach (var child in hero.Children)
        {
            if (child.Name == "arrow")
                child.Destroy();
        }

        mHeroObj = hero;
        OnShown(hero);
        heroTarget ??= mDragHeroObj?.Get<RotateTrgetObject>();
        heroTarget?.Target = hero;
    }

    protected static string PathOf(int cardID) => PathOf(UrlOf(cardID));

    protected static string UrlOf(int cardID) => CardTemplateSet.Instance.getCardTemplate(cardID).ModelUrl;

    protected static bool IsFigure(SceneObject obj) => obj.Get<ModelRenderer>() is { Model.Bones.Count: > 0 };

    /// <summary>Lets the hero before go and waits for the model at that path.</summary>
    protected void Expect(string path)
    {
        ClearModel();
        CurHeroResUrl = path;
    }

    /// <summary>Loads the model that is waited for; nothing for an empty path.</summary>
    protected void Load(string path)
    {
        if (path.Length > 0)
            GameObjectPoolMgr.Instance.Share(Stay, path, NameOf(path), onActorResLoaded);
    }

    /// <summary>Shows an effect under the hero; nothing for an empty name.</summary>
    protected void ShowEffect(string effectString)
    {
        if (effectString.Length == 0 || mCard is null || HeroObj is not { } hero)
            return;
        effect = HeroHolyHalo.PutUnder(hero, effectString, EffectDepth, mCard.ID);
        if (effect is not null)
            GameManager.Instance.SetEachChildObj(effect, hero.Layer);
    }

    /// <summary>Where a point of the hero's place is seen; none behind the camera.</summary>
    protected abstract Vector2? ToCanvas(Vector3 point);

    /// <summary>The hero has come and stands on the ground.</summary>
    protected abstract void OnShown(SceneObject hero);

    private static string PathOf(string url) => Global.getHeroUrlInUI(url).ToLowerInvariant();

    private static string NameOf(string path) => Path.GetFileNameWithoutExtension(path);

    private static string EffectOf(Card card)
    {
        var chosen = Global.cardHalidomEffectDictionary;
        var isChosen = chosen.TryGetValue(card.ID, out var id);
        if (isChosen && Card.getCardContainEffectID(card, id) is { Length: > 0 } wanted)
            return wanted;
        var best = Card.getCardContainedMaxEffectID(card, out var effect);
        if (!isChosen || best != id)
        {
            chosen[card.ID] = best;
            GameUpdate.Instance.SaveCardHalidomEffectSettings();
        }

        return effect;
    }

    private void Remove(SceneObject hero)
    {
        clearHeroEffect();
        mHeroObj = null;
        if (hero.Exists())
            GameObjectPoolMgr.Instance.Recycle(hero);
    }
}
