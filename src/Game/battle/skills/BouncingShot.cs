using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// Flies in an arc from one unit to the next, as often as its skill says. In a battle that the server decides, it flies to
/// whom it is told and waits in between.
/// </summary>
public abstract class BouncingShot : SkillBase
{
    private const float Patience = 3;

    private readonly Queue<PlacedActor> listNextTarget = [];
    private PlacedActor mCaster;
    private PlacedActor mCurTarget;

    /// <summary>Where it rests, also when the caster has fallen and fights again meanwhile.</summary>
    private SceneObject? home;
    private Arc? arc;

    /// <summary>The arrivals that are left.</summary>
    private int mHitCount;

    /// <summary>No further target will be told.</summary>
    private bool mBEnd;
    private float mLastTime;
    private bool hasBounced;

    protected Skill Skill { get; private set; } = new();

    /// <summary>Units a second at the first start.</summary>
    protected abstract float Speed { get; }

    /// <summary>Units a second at each end, and from then on.</summary>
    protected abstract float EndSpeed { get; }

    protected abstract float Height { get; }

    public void onSkillEnd()
    {
        mbStart = false;
        GameManager.Instance.disableGameObject(Object, 0, home);
    }

    /// <summary>Plans the way to the current target.</summary>
    public void resetPos()
    {
        if (mCurTarget.Actor is { } target)
            arc = new Arc(Object.Position, AimOf(target), hasBounced ? EndSpeed : Speed, EndSpeed, Height);
    }

    protected void Begin(ActorBase caster, Skill skill, ActorBase target)
    {
        (mCaster, home, Skill, mHitCount, mBEnd, hasBounced) = (new PlacedActor(caster), caster.Object, skill, skill.TargetNumber, false, false);
        mLastTime = Now;
        listNextTarget.Clear();
        FlyOn(new PlacedActor(target));
    }

    /// <summary>Tells where the server lets it fly next.</summary>
    /// <param name="target">None when it ends after the targets that it knows.</param>
    protected void Follow(ActorBase? target)
    {
        mLastTime = Now;
        if (target is not null && mbStart)
            listNextTarget.Enqueue(new PlacedActor(target));
        else if (target is not null)
            FlyOn(new PlacedActor(target));
        else if (mbStart)
            mBEnd = true;
        else
            onSkillEnd();
    }

    /// <summary>Does to a unit what the shot is for.</summary>
    protected abstract void Reach(ActorBase caster, ActorBase target);

    /// <summary>Chooses the next target; none ends the shot.</summary>
    protected abstract ActorBase? NextAfter(ActorBase caster, ActorBase target);

    protected override void OnStep()
    {
        if (Global.isPvPBattle && Now - mLastTime > Patience)
            onSkillEnd();
        if (!mbStart)
            return;
        if (mCaster.Actor is not { } caster || mCurTarget.Actor is not { } target || arc is null)
        {
            onSkillEnd();
        }
        else if (arc.Next(target.Object.Position, Clock.Delta) is { } place)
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
        mHitCount--;
        hasBounced = true;
        if (Global.isPvPBattle)
            Await(caster);
        else if (target.mIsAlive && mHitCount >= 0)
            Bounce(caster, target);
        else
            onSkillEnd();
    }

    private void Bounce(ActorBase caster, ActorBase target)
    {
        Reach(caster, target);
        if (mHitCount > 0 && NextAfter(caster, target) is { } next)
            FlyOn(new PlacedActor(next));
        else
            onSkillEnd();
    }

    private void Await(ActorBase caster)
    {
        mLastTime = Now;
        caster.playSound(2);
        if (mHitCount <= 0 || mBEnd && listNextTarget.Count == 0)
            onSkillEnd();
        else if (listNextTarget.TryDequeue(out var next))
            FlyOn(next);
        else
            mbStart = false;
    }

    private void FlyOn(PlacedActor target)
    {
        mCurTarget = target;
        mbStart = true;
        resetPos();
    }
}
