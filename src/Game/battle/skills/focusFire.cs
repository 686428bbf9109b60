using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>Shoots a volley within half a second, at a hero if there is one, else at anybody.</summary>
public sealed class focusFire : SkillBase
{
    private const float VolleyTime = 0.5f;
    private const float AimTime = 0.25f;

    /// <summary>Where arrows wait before they fly; none for the object of the volley itself.</summary>
    public SceneObject? mMethodObject;

    private PlacedActor mActor;
    private Skill mSkill = new();
    private SceneObject? mArrowEffect;
    private SceneObject? mArrowHitEffect;
    private List<SceneObject> mTargetList = [];
    private string mPath = "";

    /// <summary>Readies single shots.</summary>
    /// <param name="szPath">The pool of the arrows.</param>
    public void setSkill(ActorBase gCaster, Skill skill, SceneObject? arrow, SceneObject? hitEffect, string szPath) =>
        (mActor, mSkill, mArrowEffect, mArrowHitEffect, mPath) = (new PlacedActor(gCaster), skill, arrow, hitEffect, szPath);

    /// <summary>Begins a volley.</summary>
    /// <param name="targetList">May change while arrows fly.</param>
    /// <inheritdoc cref="setSkill(ActorBase, Skill, SceneObject?, SceneObject?, string)"/>
    public void setSkill(
        ActorBase gCaster, Skill skill, SceneObject? arrow, SceneObject? hitEffect, List<SceneObject> targetList, string szPath)
    {
        setSkill(gCaster, skill, arrow, hitEffect, szPath);
        mTargetList = targetList;
        Run(Shoot(Math.Max(1, (int)skill.EffectNumber)));
    }

    /// <summary>Spends an arrow; it is lost when there is nobody left.</summary>
    public void SelectTarget()
    {
        if (mTargetList.Count == 0)
            return;
        var hero = mTargetList.Find(static t => t.OrNone()?.Get<ActorBase>() is { IsHero: true });
        if ((hero ?? mTargetList[Runtime.Random.Next(mTargetList.Count)]).OrNone() is { } target)
            shoot(target);
    }

    public void shoot(SceneObject target)
    {
        if (GameManager.Instance.getActorEffect(mPath, mArrowEffect, true) is not { } arrow)
            return;
        var random = Runtime.Random;
        arrow.HangBelow(mMethodObject.OrNone() ?? Object, new Vector3(random.Next(-1, 3), random.Next(-2, 2), 0));
        // An arrow that waits flies on when its archer falls.
        Battle.Current?.Run(arrowFire(target, arrow));
    }

    private IEnumerator<Wait?> Shoot(int count)
    {
        for (var i = 0; i < count; i++)
        {
            if (i > 0)
                yield return Wait.Seconds(VolleyTime / count);
            SelectTarget();
        }
    }

    private IEnumerator<Wait?> arrowFire(SceneObject target, SceneObject arrow)
    {
        var (caster, skill, path, hitEffect) = (mActor, mSkill, mPath, mArrowHitEffect);
        yield return Wait.Seconds(AimTime);
        if (!arrow.Exists())
            yield break;
        arrow.SetParent(Battle.Root);
        var damage = caster.Actor is { } archer && target.OrNone()?.Get<ActorBase>() is { } unit
            ? SkillManager.Instance.getSkillDamage(archer, skill, unit.Info)
            : 0;
        arrow.GetOrAdd<bulletMove>().setTarget(
            caster.Actor, true, target.OrNone(), damage, hitEffect, 5, 0.2f, false, false, 0, false, false, path);
    }
}
