using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// Sweeps ahead of its caster and hits every enemy in front of it once. It hangs below a holder on the caster, which goes
/// with it at the end.
/// </summary>
public sealed class MoveForwardSkill : SkillBase
{
    /// <summary>Its states take hold less often of higher targets.</summary>
    public bool bCheckAttenuation;
    public int mAttenuationParm;
    public int mSkillLevel = 1;

    /// <summary>Its holder goes when it has arrived; else it stays there and hits whoever comes.</summary>
    public bool mNeedDestroy = true;

    private readonly HashSet<int> mInstanceIDList = [];
    private ActorBase? mActorbase;
    private Vector3 mTargetPos;
    private float mSpeed;
    private SceneObject? mBruiseEffect;
    private Skill mSkill = new();
    private bool mbHitBack;
    private float mbHidBackDis = 1;
    private bool mDamage = true;
    private bool mIsUpAndDown;
    private bool mNeedCallBack;

    /// <param name="targetPos">As seen from the holder.</param>
    /// <param name="bruiseEffect">Shown on whom it hits.</param>
    /// <param name="bDamage">Off for a sweep that only puts states on those whom it meets.</param>
    public void setEffect(
        SceneObject caster, Vector3 targetPos, SceneObject? bruiseEffect, float fSpeed, Skill skill, bool bHitBack, float bHidBackDis,
        bool bDamage)
    {
        mActorbase = caster.Get<ActorBase>();
        mInstanceIDList.Clear();
        (mTargetPos, mBruiseEffect, mSpeed, mSkill) = (targetPos, bruiseEffect, fSpeed, skill);
        (mbHitBack, mbHidBackDis, mDamage) = (bHitBack, bHidBackDis, bDamage);
        mIsUpAndDown = mNeedCallBack = false;
        mbStart = true;
    }

    /// <param name="currentRayIndex">Without effect.</param>
    /// <inheritdoc cref="setEffect"/>
    public void setDeathRay(
        SceneObject caster, Vector3 targetPos, SceneObject? bruiseEffect, float fSpeed, Skill skill, int currentRayIndex, bool bHitBack,
        float bHidBackDis, bool bDamage) =>
        setEffect(caster, targetPos, bruiseEffect, fSpeed, skill, bHitBack, bHidBackDis, bDamage);

    /// <summary>Throws those whom it hits into the air.</summary>
    public void NeedUuAndDown() => mIsUpAndDown = true;

    /// <summary>Lets the caster know when it arrives.</summary>
    public void NeedCallBack() => mNeedCallBack = true;

    protected override void OnStep()
    {
        if (mActorbase is { IsDestroyed: false, mIsAlive: true } caster)
            HitNewcomers(caster);
        if (!mbStart || mActorbase is { IsDestroyed: false, mIsAlive: true } && GoesOn())
            return;
        mbStart = false;
        if (mNeedCallBack && mActorbase is { IsDestroyed: false, mIsAlive: true })
            mActorbase.bulletHitCallback(Object, mSkill.ID);
        SkillEnd();
        if (mNeedDestroy)
            (Object.Parent ?? Object).Destroy();
    }

    private void HitNewcomers(ActorBase caster)
    {
        foreach (var target in EnemiesAround(Object, caster.mType, mSkill.EffectRange, withTowers: true, angle: 180))
        {
            if (caster.mIsAlive && mInstanceIDList.Add(target.Object.Id))
                Meet(caster, target);
        }
    }

    /// <returns>False when it has arrived.</returns>
    private bool GoesOn()
    {
        var way = mTargetPos - Object.LocalPosition;
        if (way.Length() < 0.5f)
            return false;
        // No farther at once than it reaches, or it would leap over some.
        var step = MathF.Min(mSpeed * 0.1f, MathF.Max(mSkill.EffectRange, 0.5f));
        Object.LocalPosition += way.Unit() * MathF.Min(step, way.Length());
        return true;
    }

    private void Meet(ActorBase caster, ActorBase target)
    {
        if (mDamage)
        {
            target.onHit(
                caster, mSkill.ID, true, SkillManager.Instance.getSkillDamage(caster, mSkill, target.Info), false, mbHitBack, mbHidBackDis, true);
        }

        if (!bCheckAttenuation || ActorBase.isAttenuation(target.Info.Level, mSkillLevel, mAttenuationParm))
            createState(caster, target.Object, true);
        if (mIsUpAndDown && target.Get<UpAndDown>() is null)
            target.Add<UpAndDown>().SetActor(target.Object);
        if (mBruiseEffect is null)
            return;
        var effect = createEffects(mBruiseEffect);
        effect.HangBelow(target.Object, Vector3.UnitY * target.ActorHeight / 2);
        effect.DestroyAfter(1.5);
    }
}
