using Engine;

namespace Game;

// Skills for which the unit gathers first.
public abstract partial class HeroKit
{
    /// <summary>How far the unit looks for somebody before it gathers.</summary>
    protected const float FacingRange = 20;

    private const string Gathering = "xuli";

    /// <summary>From the beginning of its charge to the end of its movement.</summary>
    private KitSkill? charged;
    private Routine? charge;
    private IDisposable? shelter;

    /// <summary>
    /// For skills that the unit gathers for: turns to an enemy, else to the nearest one and, without any, to whom its last skill
    /// was for.
    /// </summary>
    protected void Face(ActorBase? enemy = null)
    {
        enemy ??= EnemiesOf(Object, mType, FacingRange, 360, withInvisible: false, withTowers: false).Nearest();
        SkillTarget = enemy?.Object ?? SkillTarget;
        if (SkillTarget is { } target)
            LookAtTarget(target.Position);
    }

    private void BeginCharge(KitSkill skill)
    {
        if (!mIsAlive || !mCanAttack || mIsCharge || !mSkillDict.TryGetValue(skill.Key, out var own))
            return;
        skill.Aims?.Invoke();
        Interrupt();
        // Only now: an interruption ends whatever was under way.
        charged = skill;
        shelter = Hold(Held.StateImmune);
        mIsCharge = true;
        BeginAnew(skill.Warning!());
        mAnimator?.Play(Gathering);
        charge = Run(CastAfter(own.ChargeTime, skill));
    }

    private IEnumerator<Wait?> CastAfter(float seconds, KitSkill skill)
    {
        using (Hold(Held.Helpless))
            yield return Wait.Seconds(seconds);
        skill.Warning!().SetActive(false);
        cast(skill.Key);
        mIsCharge = false;
        if (ActingKey != skill.Key)
            EndCharge();
    }

    private void EndCharge()
    {
        if (charged is null)
            return;
        charge?.Stop();
        charged.Warning!().SetActive(false);
        charged = null;
        shelter?.Dispose();
        if (mAnimator is { StateName: Gathering } figure)
            figure.Play("stand");
        mIsCharge = false;
    }
}
