using Engine;

namespace Game;

// Effects that the model brings along: they show for a while, on the unit or where it stood.
public abstract partial class HeroKit
{
    private readonly Dictionary<SceneObject, (SceneObject Parent, Pose Pose)> homes = [];

    /// <summary>Effects of common attacks, by the number that clips pass.</summary>
    public SceneObject[] mCommonEffect = [];

    /// <summary>Effects of skills, by the number that clips pass.</summary>
    public SceneObject[] mSkillEffects = [];

    /// <summary>Shown on whom a common attack strikes.</summary>
    public SceneObject? mCommonHitEffect;

    protected float CommonEffectTime { get; init; } = 1;

    protected float SkillEffectTime { get; init; } = 2;

    /// <summary>Which effects of skills go with the unit; the others stay where they began.</summary>
    protected int[] EffectsOnUnit { get; init; } = [];

    // Clips call these.
    public virtual void playCommonEffect(int nID) => Show(mCommonEffect[nID], CommonEffectTime);

    public virtual void playSkillEffects(int nID)
    {
        if (EffectsOnUnit.Contains(nID))
            Show(mSkillEffects[nID], SkillEffectTime);
        else
            Leave(mSkillEffects[nID], SkillEffectTime);
    }

    /// <summary>Shows an effect on the unit, anew when it still shows.</summary>
    protected void Show(SceneObject? effect, float seconds)
    {
        if (effect.Exists())
            GameManager.Instance.disableGameObject(effect, seconds, BeginAnew(effect));
    }

    /// <summary>Shows an effect that stays where the unit stands now.</summary>
    protected void Leave(SceneObject? effect, float seconds)
    {
        if (!effect.Exists())
            return;
        var home = BeginAnew(effect);
        effect.HangBelow(home);
        GameManager.Instance.disableGameObject(effect, seconds, home);
        effect.SetParent(Battle.Root);
    }

    /// <returns>Where the effect belongs.</returns>
    private SceneObject BeginAnew(SceneObject effect)
    {
        if (!homes.TryGetValue(effect, out var home))
            homes[effect] = home = (effect.Parent ?? Object, effect.LocalPose);
        TakeHome(effect, home);
        effect.SetActive(true);
        return home.Parent;
    }

    private void PutEffectsAway()
    {
        foreach (var (effect, home) in homes)
        {
            if (effect.Exists())
                TakeHome(effect, home);
        }
    }

    private static void TakeHome(SceneObject effect, (SceneObject Parent, Pose Pose) home)
    {
        effect.SetActive(false);
        effect.SetParent(home.Parent);
        effect.LocalPose = home.Pose;
    }
}
