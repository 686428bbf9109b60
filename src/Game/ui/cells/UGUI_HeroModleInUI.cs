using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>A place where one hero stands to be looked at.</summary>
public sealed class UGUI_HeroModleInUI : Component
{
    /// <summary>What the hero stands under; it is hidden until the hero is there.</summary>
    public SceneObject mHeroAnchor = null!;

    /// <summary>How the hero is turned, in degrees.</summary>
    public Vector3 mHeroInitRotation;

    private float mScale = 90;

    /// <summary>The path of the model that is shown or on its way; empty for none.</summary>
    public string CurHeroResUrl { get; private set; } = "";

    /// <summary>None until the model is there.</summary>
    public SceneObject? HeroObj { get => field.OrNone(); private set; }

    private string PoolName => Path.GetFileNameWithoutExtension(CurHeroResUrl);

    /// <summary>For the next model that comes.</summary>
    public void setScale(float fScale) => mScale = fScale;

    /// <summary>Shows a hero of the player in the city.</summary>
    public void LoadHeroModleInCity(Card card)
    {
        var path = Global.getHeroUrlInUI(CardTemplateSet.Instance.getCardTemplate(card.ID).ModelUrl).ToLowerInvariant();
        if (path == CurHeroResUrl || path.Length == 0)
            return;
        ClearModelInCity();
        CurHeroResUrl = path;
        GameObjectPoolMgr.Instance.Prepare(path, PoolName, onActorResLoaded);
    }

    /// <summary>Removes the model together with its pool.</summary>
    public void ClearModelInCity()
    {
        if (CurHeroResUrl.Length > 0)
            GameObjectPoolMgr.Instance.Release(CurHeroResUrl, PoolName);
        CurHeroResUrl = "";
    }

    /// <summary>Removes the model.</summary>
    public void DestroyModelInCity()
    {
        CurHeroResUrl = "";
        HeroObj?.Destroy();
    }

    private void onActorResLoaded(string path, string name, SceneObject? template, string param)
    {
        // Another hero may have been wanted since.
        if (!this.Exists() || path != CurHeroResUrl || GameObjectPoolMgr.Instance.CreateGameObject(path, name) is not { } hero)
            return;
        hero.SetParent(mHeroAnchor, keepWorldPose: false);
        hero.LocalPose = new Pose(Vector3.Zero, Turn.FromDegrees(mHeroInitRotation), new Vector3(mScale));
        HeroObj = hero;
        mHeroAnchor.SetActive(true);
    }
}
