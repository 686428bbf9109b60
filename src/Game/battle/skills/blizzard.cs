/*
 * Strikes, slows and tints the enemies around its object in pulses, driven by a coroutine instead
 * of OnStep. startCast sets the deadline and starts Pulse, which ends the blizzard itself and then
 * tells the caster that the cast is over.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Hurts and slows everybody around it twice a second.</summary>
public sealed class blizzard : SkillBase
{
    private static readonly Color Frost = new(74 / 255f, 145 / 255f, 202 / 255f);

    private ActorBase? mScript;
    private float mSkillTime;

    public void startCast(SceneObject caster, Skill skill)
    {
        mScript = caster.Get<ActorBase>()!;
        mSkillTime = Now + skill.CastTime;
        Run(Pulse(mScript, skill));
    }

    /// <summary>Ends it and puts it back to its caster.</summary>
    public void onBlizzardEnd()
    {
        // A deadline in the past makes Pulse leave its loop at its next check.
        mSkillTime = Now - 1;
        GameManager.Instance.disableGameObject(Object, 1, mScript.OrNone()?.Object);
    }

    /// <summary>Tints a unit as if it froze.</summary>
    internal static void Tint(ActorBase unit, float seconds) => unit.GetOrAdd<changeColorState>().setState(Frost, seconds);

    private IEnumerator<Wait?> Pulse(ActorBase caster, Skill skill)
    {
        while (true)
        {
            foreach (var target in EnemiesAround(Object, caster.mType, skill.EffectRange, withTowers: true))
            {
                Strike(caster, skill, target);
                target.GetOrAdd<slowdownState>().setState(
                    caster.Object.Id, skill.ID, skill.EffectNumber, skill.EffectTime, false, null, 0, "", false);
                Tint(target, skill.EffectTime);
            }

            // Checked after the strikes, so even a CastTime of 0 gives one pulse; 2 seconds give
            // five, at 0, 0.5, 1, 1.5 and 2. The small margin keeps rounding from adding a further
            // one.
            if (Now >= mSkillTime - 1e-3f)
                break;
            yield return Wait.Seconds(0.5);
        }

        onBlizzardEnd();
        caster.onCastEnd();
    }
}
