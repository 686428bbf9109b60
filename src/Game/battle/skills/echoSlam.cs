/*
 * A routine strikes in pulses 0.2 seconds apart and then destroys the skill. Each pulse picks its
 * place anew, hits the enemies and towers around it, lengthens their running cooldowns and
 * silences them.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Lets the ground shake again and again, each time around one of the enemies ahead. Whoever stands there is silenced.</summary>
public sealed class echoSlam : SkillBase
{
    /// <param name="szPath">The pool of the hit effect.</param>
    /// <param name="nSkillCount">The casts that the caster had made.</param>
    public void setSkill(SceneObject gCaster, Skill skill, SceneObject? hitEffect, string szPath, int nSkillCount) =>
        Run(Pulse(gCaster.Get<ActorBase>()!, skill, hitEffect, szPath, nSkillCount));

    private IEnumerator<Wait?> Pulse(ActorBase caster, Skill skill, SceneObject? hitEffect, string path, int casts)
    {
        // The count is tested after the pulse, so even 0 gives one; 3 gives pulses at 0, 0.2 and
        // 0.4 seconds.
        for (var left = skill.TargetNumber; ; left--)
        {
            PulseOnce(caster, skill, hitEffect, path, casts);
            if (left <= 1)
                break;
            yield return Wait.Seconds(0.2);
        }

        Destroy();
    }

    private void PulseOnce(ActorBase caster, Skill skill, SceneObject? hitEffect, string path, int casts)
    {
        var ahead = ActorBase.onSelectTarget(caster.Object, skill.Range, -1, true, 120, true, true);
        // With nobody ahead the ground still shakes, at EffectRange in front of the caster.
        var place = ahead.Count > 0
            ? ahead[Runtime.Random.Next(ahead.Count)].Position
            : caster.getForwardPositionByRange(skill.EffectRange);
        caster.bulletHitCallback(null, 10);
        if (caster.mType == ActorType.AT_Self)
            CameraManager.Instance.ShakeCamera(0.2f, 0.4f, 3, false);

        // EnemiesAround searches around an object, so a bare one marks the place until the hits
        // are done.
        var middle = new SceneObject("echoSlam", Battle.Root) { Position = place };
        foreach (var target in EnemiesAround(middle, caster.mType, skill.EffectRange, withTowers: true))
        {
            target.playOtherHitEffect(path, hitEffect);
            target.onDotHit(caster, skill.ID, casts, SkillManager.Instance.getSkillDamage(caster, skill, target.Info), false, true);
            foreach (var own in target.SkillDict.Values)
            {
                // Only a skill that is still cooling down is put back: with ColdDown 10 and
                // EffectNumber 2000 it is ready 2 seconds later.
                if (own.CurColdDown > Now && Battle.IsDecidedHere)
                    own.CurColdDown += own.ColdDown * skill.EffectNumber / 10000;
            }

            target.GetOrAdd<forbiddenState>().setState(skill.ID, skill.EffectTime, false);
        }

        middle.Destroy();
    }
}
