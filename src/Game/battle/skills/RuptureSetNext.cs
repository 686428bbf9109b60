/*
 * Hands a bleed on to a new bearer: SetNext starts a coroutine that waits, searches around its own
 * object and puts a Rupture with the same skill and cast count on the first unit found.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Waits where somebody bled to death, and then marks the nearest enemy.</summary>
public sealed class RuptureSetNext : Component
{
    public void SetNext(ActorBase caster, Skill skill, int nSkillCount, float fTime, ActorType type, SceneObject? effect) =>
        Run(SetNextDelayByTime(caster, skill, nSkillCount, fTime, type, effect));

    private IEnumerator<Wait?> SetNextDelayByTime(
        ActorBase caster, Skill skill, int nSkillCount, float fTime, ActorType type, SceneObject? effect)
    {
        var remembered = new PlacedActor(caster);
        yield return Wait.Seconds(fTime);
        // Set before the exit below, so that this object goes whether or not a new bearer is
        // found.
        Object.DestroyAfter(1);
        // The caster may have died during the wait, and then the bleed ends here.
        if (remembered.Actor is not { mIsAlive: true } ||
            ActorBase.onSelectTargetByType(Object, type, skill.EffectRange, -1, false, 360, false, false, false).FirstOrDefault() is not { } next)
            yield break;
        var path = $"{Object.Name}_10_{Clock.Time}";
        next.GetOrAdd<Rupture>().setSkill(
            caster, type, skill, GameManager.Instance.getActorEffect(path, effect.OrNone(), true), path, nSkillCount);
    }
}
