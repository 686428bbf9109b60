using System.Diagnostics.CodeAnalysis;

namespace Engine;

/// <summary>
/// A part of a scene object with a life of its own. Derive from it and override the callbacks that matter;
/// those that are not overridden cost nothing.
/// </summary>
/// <remarks>
/// The order of a life: <see cref="OnCreate"/> once, inside the call that adds it (or that first activates its
/// object); <see cref="OnEnable"/> right after and on every later activation; <see cref="OnStart"/> once, before its
/// first step or frame; <see cref="OnDisable"/> and <see cref="OnDestroy"/> at its end.
/// </remarks>
public abstract class Component
{
    private SceneObject? owner;
    private bool isEnabled = true;
    private bool wasCreated;
    private bool isLive;
    private bool isRemoved;
    private Scope? scope;

    /// <summary>The object that this is a part of.</summary>
    public SceneObject Object =>
        owner ?? throw new InvalidOperationException($"{GetType().Name} was not added to a scene object.");

    public Runtime Runtime => Object.Runtime;

    public Clock Clock => Object.Runtime.Clock;

    /// <summary>Components with a lower order are called before the others in every phase.</summary>
    public virtual int Order => 0;

    /// <summary>True from the moment of destruction on, although the hooks run at the end of the frame.</summary>
    public bool IsDestroyed { get; private set; }

    /// <summary>The component's own switch. Its routines go on while it is off.</summary>
    public bool IsEnabled
    {
        get => isEnabled;
        set
        {
            isEnabled = value;
            RefreshLife();
        }
    }

    /// <summary>True while it takes part in the frame: it is on, and so are its object and all parents.</summary>
    public bool IsRunning => isLive && !IsDestroyed;

    /// <summary>The copy that is being made of this component, while it is.</summary>
    internal Component? Copy { get; set; }

    /// <summary>False while it is made and no part of an object yet.</summary>
    internal bool IsAttached => owner is not null;

    /// <summary>What ends with this component: subscriptions, holds and whatever else is added.</summary>
    public Scope Scope => scope ??= new Scope();

    internal Hook Hooks { get; private set; }

    internal bool IsStarted { get; private set; }

    /// <summary>How many routines would end with this component.</summary>
    internal int RoutineCount { get; set; }

    public T? Get<T>() where T : class => Object.Get<T>();

    public T Add<T>() where T : Component, new() => Object.Add<T>();

    /// <summary>Starts a routine: it runs at once up to its first wait, and ends with this component's life.</summary>
    /// <returns>None when the object is inactive: nothing is started then.</returns>
    public Routine? Run(IEnumerator<Wait?> body) => Runtime.Routines.Start(this, body);

    /// <inheritdoc cref="After(Wait, Action)"/>
    public Routine? After(double seconds, Action then) => After(Wait.Seconds(seconds), then);

    /// <summary>
    /// Does what must follow, once, however the wait ends: also when it is stopped, or at once where the object is switched off. So buttons
    /// become free and rewards are told, wherever the player has turned. Only whoever is destroyed while it is on does nothing any more.
    /// </summary>
    /// <param name="wait">May be another routine of this component, such as one that shows something.</param>
    public Routine? After(Wait? wait, Action then)
    {
        var waiting = Run(Delay());
        if (waiting is null && !IsDestroyed)
            then();
        return waiting;

        IEnumerator<Wait?> Delay()
        {
            try
            {
                yield return wait;
            }
            finally
            {
                if (!IsDestroyed)
                    then();
            }
        }
    }

    /// <summary>Ends the routine after the segment that it is in.</summary>
    public void Stop(Routine? routine) => routine?.Stop();

    /// <summary>Ends all routines of this component that were made by the method of that name.</summary>
    public void StopRoutine(string methodName) => Runtime.Routines.Stop(this, methodName);

    public void StopRoutines() => Runtime.Routines.Stop(this);

    /// <summary>
    /// Calls an action after a first delay and then once every period of game time. Unlike a routine it survives
    /// the deactivation of the object and ends only with the component.
    /// </summary>
    public Repetition Repeat(Action action, double firstDelay, double period) =>
        Runtime.Routines.Repeat(this, action, firstDelay, period);

    /// <summary>
    /// Gives the private fields of classes below <paramref name="above"/> the values of a new component, for one that is
    /// used again. What templates and copies fill stays, and so do public and read-only fields.
    /// </summary>
    protected void ForgetFields(Type above) => CopyPlan.Of(GetType()).Renew(this, above);

    /// <summary>Removes this component at the end of the frame; every look-up treats it as gone at once.</summary>
    public void Destroy()
    {
        if (IsDestroyed || owner is null)
            return;
        MarkDestroyed();
        Runtime.Removed(this);
    }

    /// <summary>Removes this component before this call returns.</summary>
    public void DestroyNow()
    {
        if (owner is null)
            return;
        FinishRemoval();
        owner.Drop(this);
    }

    protected internal virtual void OnCreate()
    {
    }

    protected internal virtual void OnEnable()
    {
    }

    protected internal virtual void OnStart()
    {
    }

    /// <summary>Once in every physics step.</summary>
    protected internal virtual void OnStep()
    {
    }

    /// <summary>Once in every frame.</summary>
    protected internal virtual void OnFrame()
    {
    }

    /// <summary>Once in every frame, after all routines.</summary>
    protected internal virtual void OnAnimate()
    {
    }

    /// <summary>Once in every frame, last.</summary>
    protected internal virtual void OnLateFrame()
    {
    }

    protected internal virtual void OnDisable()
    {
    }

    protected internal virtual void OnDestroy()
    {
    }

    protected internal virtual void OnContactEnter(SceneObject other)
    {
    }

    /// <summary>In every physics step in which the contact lasts.</summary>
    protected internal virtual void OnContactStay(SceneObject other)
    {
    }

    protected internal virtual void OnContactLeave(SceneObject other)
    {
    }

    public override string ToString() => owner is null ? GetType().Name : $"{GetType().Name} of {owner}";

    /// <summary>Inside the call that adds the component, also in a template, before any other callback.</summary>
    internal virtual void OnAttach()
    {
    }

    internal void Attach(SceneObject obj)
    {
        if (owner is not null)
            throw new InvalidOperationException($"{this} was added already.");
        owner = obj;
        IsDestroyed = obj.IsDestroyed;
        OnAttach();
        Hooks = Engine.Hooks.Of(GetType());
        IsStarted = !Hooks.HasFlag(Hook.Start);
    }

    internal void Begin()
    {
        IsStarted = true;
        Runtime.Guard(static c => c.OnStart(), this);
    }

    /// <summary>Brings the component's life in line with its own switch and its object's activity.</summary>
    internal void RefreshLife()
    {
        if (owner is null || owner.IsTemplate || IsDestroyed)
            return;
        if (owner.IsActive && !wasCreated)
        {
            wasCreated = true;
            Runtime.Register(this);
            Runtime.Guard(static c => c.OnCreate(), this);
        }

        var shouldLive = isEnabled && owner.IsActive && wasCreated && !IsDestroyed;
        if (shouldLive == isLive)
            return;
        isLive = shouldLive;
        if (shouldLive)
            Runtime.Guard(static c => c.OnEnable(), this);
        else
            Runtime.Guard(static c => c.OnDisable(), this);
    }

    internal void MarkDestroyed() => IsDestroyed = true;

    internal void FinishRemoval()
    {
        if (owner is null || isRemoved)
            return;
        isRemoved = true;
        IsDestroyed = true;
        Runtime.Routines.Forget(this);
        if (isLive)
        {
            isLive = false;
            Runtime.Guard(static c => c.OnDisable(), this);
        }

        if (wasCreated)
            Runtime.Guard(static c => c.OnDestroy(), this);
        scope?.Dispose();
    }
}

public static class Existence
{
    /// <summary>False for none and for what was destroyed, even while a reference to it is still held.</summary>
    public static bool Exists([NotNullWhen(true)] this Component? component) => component is { IsDestroyed: false };

    /// <inheritdoc cref="Exists(Component?)"/>
    public static bool Exists([NotNullWhen(true)] this SceneObject? obj) => obj is { IsDestroyed: false };

    /// <summary>Reads a held reference as none once its target was destroyed.</summary>
    public static T? OrNone<T>(this T? component) where T : Component => component.Exists() ? component : null;

    /// <inheritdoc cref="OrNone{T}(T)"/>
    public static SceneObject? OrNone(this SceneObject? obj) => obj.Exists() ? obj : null;
}
