using System.Numerics;
using Engine;

namespace Game;

/// <summary>
/// A state of a unit, such as a slow or a stun. A derived class asks <see cref="Admits"/>, changes the unit, calls
/// <see cref="Begin"/>, and takes its change back in <see cref="Undo"/>, which runs exactly once however the state ends.
/// </summary>
public abstract class StateBase : Component, IPassing
{
    /// <summary>An aura keeps the state alive.</summary>
    public bool bHalo;

    /// <summary>The state runs.</summary>
    protected bool mbStart;

    /// <summary>The game time at which it ends.</summary>
    protected float mStateTime;

    /// <summary>The casts that the caster had made, for the record of damage over time.</summary>
    protected int mAttackCount;

    private List<PooledEffect>? effects;

    public float StateTime { get => mStateTime; set => mStateTime = value; }

    public bool IsDebuffState { get; set; }

    /// <summary>The unit that bears the state; none on an object that is no unit.</summary>
    protected ActorBase? Actor => Get<ActorBase>();

    protected float Now => (float)Clock.Time;

    /// <summary>Ends the state and undoes what it did.</summary>
    public virtual void onStateEnd()
    {
        Finish();
        Destroy();
    }

    /// <summary>A dispel takes that part, per 10,000, of the time that is left.</summary>
    public virtual void subBuffByPercent(float percent)
    {
    }

    /// <summary>
    /// Whether the unit accepts a state of that kind now. A refused debuff ends the component with all that it held;
    /// a refused buff changes nothing.
    /// </summary>
    protected bool Admits(StateKind kind)
    {
        if (kind == StateKind.Buff)
            return checkCanAddBuffState();
        var accepted = checkCanAddState() && !checkSuckingState();
        if (accepted && (kind != StateKind.Stun || chectCanAddStun()))
            return true;
        onStateEnd();
        return false;
    }

    /// <summary>Runs the state, or lets it run longer, and shows the icon of a skill whose id is above 0.</summary>
    protected void Begin(StateKind kind, float seconds, int nSkillID = -1, bool bOverLap = false, bool showCD = true)
    {
        mbStart = true;
        mStateTime = Now + seconds;
        IsDebuffState = kind != StateKind.Buff;
        Battle.Tell(Actor, DeedKind.Suffers, null, seconds, GetType().Name);
        ShowIcon(kind, seconds, nSkillID, bOverLap, showCD);
    }

    protected void ShowIcon(StateKind kind, float seconds, int nSkillID, bool bOverLap = false, bool showCD = true)
    {
        if (nSkillID <= 0)
            return;
        if (kind == StateKind.Buff)
            Actor?.addBuffToList(nSkillID, seconds, bOverLap, showCD);
        else
            Actor?.addDeBuffToList(nSkillID, seconds, bOverLap, showCD);
    }

    /// <summary>Shows an effect on the unit until the state ends.</summary>
    protected SceneObject? ShowEffect(string szPath, SceneObject? template, Vector3 at = default)
    {
        if (PooledEffect.Show(szPath, template, Object, at) is not { } effect)
            return null;
        (effects ??= []).Add(effect);
        return effect.Object;
    }

    /// <summary>Takes back everything that the state changed.</summary>
    protected virtual void Undo()
    {
    }

    /// <summary>One physics step of a running state. The base ends it when its time is up.</summary>
    protected virtual void OnStateStep()
    {
        if (Now > mStateTime)
            onStateEnd();
    }

    protected sealed override void OnStep()
    {
        if (mbStart)
            OnStateStep();
    }

    protected override void OnDestroy() => Finish();

    /// <summary>Whether a debuff may be added. A counted immunity is used up by asking.</summary>
    protected bool checkCanAddState()
    {
        if (Actor is not { } actor)
            return true;
        if (actor.mStateImmuneCount > 0)
        {
            actor.mStateImmuneCount--;
            return false;
        }

        return IsOpenToStates(actor);
    }

    /// <summary>Whether the unit absorbs the debuff instead.</summary>
    protected bool checkSuckingState()
    {
        if (Actor is not { } actor)
            return true;
        if (!actor.mIsSuckingState)
            return false;
        actor.onSuckingDebuff();
        return actor.mIsSuckingState;
    }

    protected bool chectCanAddStun() => Actor is { mCanAddStunState: true };

    protected bool checkCanAddBuffState() => Actor is { mCanAddBuffState: true };

    /// <summary>The same as for a debuff, for a state on a part of the unit, without using up a counted immunity.</summary>
    protected bool checkCanAddStateByParent() => Object.GetInParents<ActorBase>() is not { } actor || IsOpenToStates(actor);

    protected SceneObject createEffects(SceneObject template) => template.Clone(Battle.Root);

    private static bool IsOpenToStates(ActorBase actor) =>
        !actor.mIsSkillImmune && !actor.mIsStateImmune && !actor.mIsAllStateImmune;

    private void Finish()
    {
        if (mbStart)
        {
            mbStart = false;
            Undo();
            Battle.Tell(Actor, DeedKind.Sheds, null, 0, GetType().Name);
        }

        foreach (var effect in effects ?? [])
            effect.Return();
        effects = null;
    }
}
