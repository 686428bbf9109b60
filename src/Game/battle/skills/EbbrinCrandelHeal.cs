using System.Numerics;
using ClientCore;
using Engine;

namespace Game;

/// <summary>A light that flies in an arc from the caster to a friend, on to the next and back, and heals everyone it comes to.</summary>
public sealed class EbbrinCrandelHeal : SkillBase
{
    private const float EndSpeed = 8;
    private const float ArcHeight = 0.5f;
    private const float FriendRange = 12;

    private PlacedActor mCaster;
    private PlacedActor mCurTarget;
    private Skill mSkill = new();

    /// <summary>The arrivals that are left.</summary>
    private int mHitCount;
    private float speed = 10;
    private float mAcc;
    private float mSpeedY;
    private float mAccY;
    private Vector3 mDirection;

    /// <summary>Begins with the caster.</summary>
    public void setSkill(ActorBase caster, Skill skill)
    {
        mCaster = mCurTarget = new PlacedActor(caster);
        (mSkill, mHitCount, mbStart) = (skill, skill.TargetNumber, true);
        resetPos();
    }

    /// <summary>Plans the way to the current target.</summary>
    public void resetPos()
    {
        if (mCurTarget.Actor is not { } target)
            return;
        var way = AimOf(target) - Object.Position;
        mDirection = way.Unit();
        var time = MathF.Max(2 * way.Length(), 2e-5f) / (speed + EndSpeed);
        mAcc = (speed - EndSpeed) / time;
        mAccY = 8 * ArcHeight / (time * time);
        mSpeedY = time * mAccY / 2;
    }

    public void onSkillEnd()
    {
        mbStart = false;
        GameManager.Instance.disableGameObject(Object, 0, mCaster.Actor?.Object);
    }

    protected override void OnStep()
    {
        if (!mbStart)
            return;
        if (mCaster.Actor is not { } caster || mCurTarget.Actor is not { } target)
        {
            onSkillEnd();
            return;
        }

        var place = Object.Position + (mDirection * speed + Vector3.UnitY * mSpeedY) * Clock.Delta;
        speed -= mAcc * Clock.Delta;
        mSpeedY -= mAccY * Clock.Delta;
        var left = target.Object.Position - place;
        if (left.X * mDirection.X > 0 || left.Z * mDirection.Z > 0)
        {
            Object.LookAt(place);
            Object.Position = place;
        }
        else
        {
            onHit(caster, target);
        }
    }

    private void onHit(ActorBase caster, ActorBase target)
    {
        if (!target.mIsAlive || --mHitCount < 0)
        {
            onSkillEnd();
            return;
        }

        target.onHeal(caster, ActorBase.ShareOf(caster.Info.Damage, mSkill), false, false, true);
        if (mHitCount == 0)
        {
            onSkillEnd();
            return;
        }

        var next = ActorBase.onSelectFriendByType(caster.Object, caster.mType, FriendRange, -1, true, 360, false, false)
            .Find(friend => friend != target.Object);
        mCurTarget = new PlacedActor(next?.Get<ActorBase>() ?? caster);
        resetPos();
    }
}
