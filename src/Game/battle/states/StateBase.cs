using System.Numerics;
using Engine;

namespace Game;

/// <summary>
/// A state of a unit, such as a slow or a stun. A derived class asks <see cref="Admits"/>, changes the unit, calls
/// <see cref="Begin"/>, and takes its change back in <see cref="Undo"/>, which runs exactly once however the state ends.
/// </summary>
public abstract class StateBase : Component, IPassing
{
    /// <summary>Hides what times lose as single-precision numbers; it is less than a step.</summary>
    protected const float Rounding = 0.002f;

    /// <summary>An aura keeps the state alive.</summary>
    public bool bHalo;

    /// <summary>The state runs.</summary>
    protected bool mbStart;

    /// <summary>The game time at which it ends.</summary>
    protected float mStateTime;

    /// <summary>The casts that the caster had made, for the record of damage over time.</summary>
    protected int mAttackCount;

    private List<(PooledEffect Effect, float EndTime)>? effects;
    private ActorBase? actor;
    private IDisposable? held;

    public float StateTime { get => mStateTime; set => mStateTime = value; }

    /// <summary>A cleanse takes the state away.</summary>
    public bool IsDebuffState { get; set; }

    /// <summary>The unit that bears the state; none on an object that is no unit.</summary>
    protected ActorBase? Actor => actor ??= Get<ActorBase>();

    /// <summary>The state changes how the unit looks and nothing else, so a replayed cast may put it on.</summary>
    protected virtual bool OnlyShows => false;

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
    /// Whether the state may begin or change now, whatever the unit says to it. A replayed cast leaves alone what the battle
    /// server has put on the unit.
    /// </summary>
    protected bool IsDecidedHere()
    {
        if (Battle.IsDecidedHere || OnlyShows)
            return true;
        if (!mbStart)
            Destroy();
        return false;
    }

    /// <summary>Whether the unit accepts a state of that kind now. A refused state ends with all that it held.</summary>
    protected bool Admits(StateKind kind)
    {
        if (!IsDecidedHere())
            return false;
        var accepted = kind == StateKind.Buff
            ? checkCanAddBuffState()
            : checkCanAddState() && (kind != StateKind.Stun || chectCanAddStun()) && !checkSuckingState();
        if (!accepted)
            OnRefused(kind);
        return accepted;
    }

    /// <summary>
    /// Whether the unit can be reached; the state ends on towers and on those whom nobody may target. Whoever comes back to a battle hears
    /// what the server has put on units before these are set up.
    /// </summary>
    protected bool Reaches()
    {
        if (Actor is { IsBuilding: false } bearer && (bearer.mCanAttach || Battle.Current?.Online?.IsTelling == true))
            return true;
        onStateEnd();
        return false;
    }

    protected virtual void OnRefused(StateKind kind) => onStateEnd();

    /// <summary>Runs the state, or lets it run longer, and shows the icon of a skill whose id is above 0.</summary>
    protected void Begin(StateKind kind, float seconds, int nSkillID = -1, bool bOverLap = false, bool showCD = true)
    {
        if (!IsDecidedHere())
            return;
        mbStart = true;
        mStateTime = Now + seconds;
        Battle.Tell(Actor, DeedKind.Suffers, null, float.IsFinite(seconds) ? seconds : 0, GetType().Name);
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

    /// <summary>Shows an effect on the unit until the state ends, or for so many seconds of it.</summary>
    /// <param name="height">Above the unit's feet.</param>
    protected SceneObject? ShowEffect(
        string szPath, SceneObject? template, float height = 0, float seconds = float.PositiveInfinity)
    {
        if (PooledEffect.Show(szPath, template, Object, Vector3.UnitY * height) is not { } effect)
            return null;
        (effects ??= []).Add((effect, Now + seconds));
        return effect.Object;
    }

    /// <summary>The same for an effect that only one state shows.</summary>
    protected void ShowEffect(SceneObject? template, float height)
    {
        if (template is not null)
            ShowEffect($"state{template.Id}", template, height);
    }

    /// <summary>The same, unless the state shows an effect already.</summary>
    protected SceneObject? ShowEffectOnce(string szPath, SceneObject? template, float height = 0) =>
        effects is [var (shown, _), ..] ? shown.Object : ShowEffect(szPath, template, height);

    /// <summary>Takes over an effect that hangs on the unit already.</summary>
    protected void KeepEffect(string szPath, SceneObject effect) =>
        (effects ??= []).Add((new PooledEffect(szPath, effect), float.PositiveInfinity));

    protected void HideEffects()
    {
        foreach (var (effect, _) in effects ?? [])
            effect.Return();
        effects = null;
    }

    /// <summary>Holds the unit until the state ends; see <see cref="ActorBase.Hold"/>.</summary>
    protected void Hold(Held what) => held ??= Actor!.Hold(what);

    /// <summary>Ends the hold before the state.</summary>
    protected void LetGo()
    {
        held?.Dispose();
        held = null;
    }

    /// <summary>Takes that part, per 10,000, of the time that is left.</summary>
    protected void Shorten(float percent) => mStateTime = Now + (mStateTime - Now) * (1 - percent / 10000);

    /// <summary>True in the first step more than an interval after the last time; that step then is the last time.</summary>
    protected bool IsDue(ref float lastTime, float interval)
    {
        if (Now - lastTime <= interval + Rounding)
            return false;
        lastTime = Now;
        return true;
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
        for (var i = (effects?.Count ?? 0) - 1; i >= 0; i--)
        {
            if (Now <= effects![i].EndTime)
                continue;
            effects[i].Effect.Return();
            effects.RemoveAt(i);
        }
    }

    protected override void OnDestroy() => Finish();

    /// <summary>Whether a debuff may be added. A counted immunity is used up by asking.</summary>
    protected bool checkCanAddState()
    {
        if (Actor is not { } bearer)
            return true;
        if (bearer.mStateImmuneCount > 0)
        {
            bearer.mStateImmuneCount--;
            return false;
        }

        return IsOpenToStates(bearer);
    }

    /// <summary>Whether the unit absorbs the debuff instead.</summary>
    protected bool checkSuckingState()
    {
        if (Actor is not { } bearer)
            return true;
        if (!bearer.mIsSuckingState)
            return false;
        bearer.onSuckingDebuff();
        return bearer.mIsSuckingState;
    }

    protected bool chectCanAddStun() => Actor is { mCanAddStunState: true };

    protected bool checkCanAddBuffState() => Actor is { mCanAddBuffState: true };

    /// <summary>The same as for a debuff, for a state on a part of the unit, without using up a counted immunity.</summary>
    protected bool checkCanAddStateByParent() => Object.GetInParents<ActorBase>() is not { } bearer || IsOpenToStates(bearer);

    protected SceneObject createEffects(SceneObject template) => template.Clone(Battle.Root);

    private static bool IsOpenToStates(ActorBase bearer) =>
        !bearer.mIsSkillImmune && !bearer.mIsStateImmune && !bearer.mIsAllStateImmune;

    private void Finish()
    {
        if (mbStart)
        {
            mbStart = false;
            LetGo();
            Undo();
            Battle.Tell(Actor, DeedKind.Sheds, null, 0, GetType().Name);
        }

        HideEffects();
    }
}
