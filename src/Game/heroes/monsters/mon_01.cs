using System.Numerics;
using Engine;

namespace Game;

/// <summary>A plain monster: it strikes, and that is all it can do.</summary>
public sealed class mon_01 : ActorBase
{
    public mon_01() => mActorHeight = 1.6f;

    public override bool onSkillAttack(int nSkillID, SceneObject? target) => false;

    public override void onCastSkill()
    {
        if (mCurSkillID == 1)
            commonAttack();
        base.onCastSkill();
    }

    public void commonAttack()
    {
        if (AttackTarget is { } target)
            handleCommonAttack(target, Quaternion.Identity, false, 0, false);
    }

    /// <summary>Called by the clip of a fall: who lives gets up.</summary>
    public void fallOver()
    {
        if (Info.Life > 0)
            mAnimator?.SetBool(_paramisFall, false);
    }

    protected override void OnBlow(ActorBase target, ref HitInfo blow) =>
        blow = blow with { Entry = HitEntry.DirectWithTowers };
}
