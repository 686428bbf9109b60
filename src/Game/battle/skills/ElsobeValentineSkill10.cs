using ClientCore;
using Engine;

namespace Game;

/// <summary>A field on an effect of a hero: who comes close is hit once in each cast and must attack the hero.</summary>
public sealed class ElsobeValentineSkill10 : Component
{
    /// <summary>Whose field it is; the unit whose model holds it, when nobody says otherwise.</summary>
    public ActorBase? mCaster;

    /// <summary>What the field deals; none before the first cast.</summary>
    public Skill? mSkill;

    /// <summary>Whom this cast has hit already.</summary>
    public HashSet<SceneObject> mTargetList { get; } = [];

    protected override void OnCreate() => mCaster ??= Object.GetInParents<ActorBase>();

    protected override void OnStep()
    {
        if (mCaster is null || mSkill is null)
            return;
        foreach (var target in ActorBase.onSelectTargetByType(Object, mCaster.mType, 4, -1, true, 360, true, false, true))
        {
            if (!mTargetList.Add(target))
                continue;
            var enemy = target.Get<ActorBase>()!;
            enemy.onHit(
                mCaster, mSkill.ID, true, SkillManager.Instance.getSkillDamage(mCaster, mSkill, enemy.Info), false, false, 1, true);
            enemy.GetOrAdd<forceAttackState>().setState(enemy, mSkill.EffectTime, mCaster.Object);
        }
    }
}
