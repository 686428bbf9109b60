using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>The halo of an artifact under a hero.</summary>
public sealed class HeroHolyHalo : Component
{
    private const string LargeHero = "Razor";

    /// <summary>What grows with the hero.</summary>
    public SceneObject? mScaleObject;

    /// <summary>Puts the effect of an artifact under a hero.</summary>
    /// <param name="name">The effect's template.</param>
    /// <param name="cardID">Who the hero is.</param>
    /// <returns>None where there is no such effect.</returns>
    public static SceneObject? PutUnder(SceneObject hero, string name, float depth, int cardID)
    {
        if (GameManager.Instance.getEffect(name) is not { } template)
            return null;
        var effect = template.Clone(hero);
        effect.LocalPosition = new Vector3(0, -depth, 0);
        effect.LocalScale = Vector3.One;
        var isLarge = CardTemplateSet.Instance.getCardTemplate(cardID).ModelUrl.Contains(LargeHero, StringComparison.Ordinal);
        effect.Get<HeroHolyHalo>()?.setSize(!isLarge);
        return effect;
    }

    public void setSize(bool normal)
    {
        if (mScaleObject.Exists())
            mScaleObject.LocalScale = normal ? new Vector3(0.75f, 1, 0.75f) : new Vector3(1.5f);
    }
}
