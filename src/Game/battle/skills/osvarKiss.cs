using Engine;

namespace Game;

/// <summary>Marks every enemy whom a kiss touches on its way, each once.</summary>
public sealed class osvarKiss : Component
{
    private readonly HashSet<SceneObject> mTargetList = [];
    private Osvar? mScript;

    /// <summary>The kiss leaves.</summary>
    public void Begin(Osvar owner)
    {
        mScript = owner;
        mTargetList.Clear();
    }

    protected override void OnContactEnter(SceneObject other)
    {
        if (mScript.OrNone() is { } owner && owner.SkillDict.TryGetValue(KitSkill.One, out var skill) &&
            owner.NewlyTouched(other, mTargetList) is { } enemy)
            enemy.GetOrAdd<osvarKissState>().setState(owner, enemy, skill, owner.mCommonHitEffect);
    }
}
