namespace Engine;

/// <summary>
/// Everything that lives while one game runs: its clock, its scene objects, its routines and its services.
/// One call of <see cref="Advance"/> makes one logic frame; nothing here needs a window.
/// </summary>
/// <remarks>
/// A runtime belongs to the thread that made it. Several can live side by side, each on its own thread, which is
/// how tests run in parallel. Whatever must exist once per game is a <see cref="Single{T}"/> of the runtime, never
/// a static field, so that nothing outlives it.
/// </remarks>
public sealed class Runtime : IDisposable
{
    [ThreadStatic] private static Runtime? current;

    private readonly List<object> singlesInOrder = [];
    private readonly Phase steps = new(Hook.Step, static c => c.OnStep());
    private readonly Phase frames = new(Hook.Frame, static c => c.OnFrame());
    private readonly Phase animations = new(Hook.Animate, static c => c.OnAnimate());
    private readonly Phase lateFrames = new(Hook.LateFrame, static c => c.OnLateFrame());
    private readonly List<Component> toStart = [];
    private readonly List<Component> deferredStarts = [];
    private readonly List<(double Time, SceneObject Object)> delayedRemovals = [];
    private readonly Stack<List<SceneObject>> freeLists = [];
    private readonly List<SceneObject> removedObjects = [];
    private readonly List<Component> removedComponents = [];
    private object?[] singles = [];
    private int lastId;
    private Exception? failure;

    public Runtime(RuntimeOptions? options = null)
    {
        Options = options ?? new RuntimeOptions();
        Random = Options.Random ?? new Random(Options.Seed);
        Clock = new Clock(Options.StartTime);
        current = this;
    }

    /// <summary>The runtime of this thread.</summary>
    public static Runtime Current =>
        current ?? throw new InvalidOperationException("No runtime was made on this thread.");

    /// <summary>True on the thread that it belongs to, while it is that thread's latest.</summary>
    public bool IsCurrent => current == this;

    public RuntimeOptions Options { get; }
    public Clock Clock { get; }
    public Random Random { get; }
    public SceneRoots Roots { get; } = [];
    public RoutineRunner Routines { get; } = new();

    /// <summary>Raised first in every frame: input is read, finished loads are delivered.</summary>
    public event Action? FrameBegan;

    /// <summary>Raised after the components of every physics step: contacts are found and delivered.</summary>
    public event Action? Stepped;

    /// <summary>Raised after the late callbacks: layouts are settled, ready for drawing.</summary>
    public event Action? FrameSettled;

    /// <summary>
    /// The one <typeparamref name="T"/> of this runtime, made when first asked for and disposed with the runtime.
    /// </summary>
    public T Single<T>() where T : class, new()
    {
        var all = singles;
        var place = Place<T>.Number;
        return place < all.Length && all[place] is { } found ? (T)found : Provide(new T());
    }

    /// <summary>Hands in the one <typeparamref name="T"/> of this runtime, before anything asked for it.</summary>
    public T Provide<T>(T service) where T : class
    {
        var place = Place<T>.Number;
        if (place >= singles.Length)
            Array.Resize(ref singles, place * 2);
        if (singles[place] is not null)
            throw new InvalidOperationException($"The runtime has its {typeof(T).Name} already.");
        singles[place] = service;
        singlesInOrder.Add(service);
        return service;
    }

    /// <summary>Makes this the runtime of its thread again, after another one had a turn there.</summary>
    public void Resume() => current = this;

    /// <summary>Makes one logic frame.</summary>
    public void Advance()
    {
        current = this;
        if (Options.FailFast && failure is { } earlier)
        {
            failure = null;
            throw new InvalidOperationException($"A handler failed: {earlier.Message}", earlier);
        }

        Clock.BeginFrame();
        Raise(FrameBegan);
        while (Clock.BeginStep())
        {
            StartNewComponents();
            steps.Run(this);
            Raise(Stepped);
            Clock.EndStep();
        }

        StartNewComponents();
        frames.Run(this);
        Routines.Run(Clock, RoutineMoment.Frame);
        animations.Run(this);
        lateFrames.Run(this);
        Raise(FrameSettled);
        Routines.Run(Clock, RoutineMoment.EndOfFrame);
        RemoveDestroyed();
    }

    /// <summary>Makes as many logic frames as the given stretch of unscaled time holds.</summary>
    public void Advance(double seconds)
    {
        var frameCount = (int)Math.Round(seconds / Clock.FrameLength);
        for (var i = 0; i < frameCount; i++)
            Advance();
    }

    /// <summary>Ends the game: it is told, then everything in the scene is destroyed, then the services end.</summary>
    public void Dispose()
    {
        current = this;
        Guard(static p => p.Quit(), Single<GameProcess>());
        foreach (var root in Roots.ToArray())
            root.DestroyNow();
        RemoveDestroyed();
        for (var i = singlesInOrder.Count - 1; i >= 0; i--)
        {
            if (singlesInOrder[i] is IDisposable single)
                Guard(static s => s.Dispose(), single);
        }

        if (current == this)
            current = null;
    }

    /// <summary>Runs a piece of game code so that its failure ends that piece alone, never the frame.</summary>
    internal void Guard<T>(Action<T> call, T target)
    {
        try
        {
            call(target);
        }
        catch (Exception e) when (!Options.FailFast)
        {
            Log.Error($"{target}: {e}");
        }
    }

    /// <summary>
    /// For failures that end one piece of work alone, where nothing can be thrown: it is logged. Where the game fails fast,
    /// the next <see cref="Advance()"/> throws it.
    /// </summary>
    public void Fail(Exception e)
    {
        Log.Error(e.ToString());
        failure ??= e;
    }

    internal int NextId() => ++lastId;

    internal void Register(Component component)
    {
        steps.Add(component);
        frames.Add(component);
        animations.Add(component);
        lateFrames.Add(component);
        if (component.Hooks.HasFlag(Hook.Start))
            toStart.Add(component);
    }

    internal void RemoveLater(SceneObject obj, double seconds) =>
        delayedRemovals.Add((Clock.Time + seconds, obj));

    /// <summary>Lends a list for a walk during which anything may happen.</summary>
    internal List<SceneObject> BorrowList() => freeLists.TryPop(out var list) ? list : [];

    internal void ReturnList(List<SceneObject> list)
    {
        list.Clear();
        freeLists.Push(list);
    }

    internal void Removed(SceneObject obj) => removedObjects.Add(obj);

    internal void Removed(Component component) => removedComponents.Add(component);

    private void Raise(Action? moment)
    {
        if (moment is null)
            return;
        foreach (var handler in Delegate.EnumerateInvocationList(moment))
            Guard(static h => h(), handler);
    }

    private void StartNewComponents()
    {
        // Starting one component can add others; they start in the same pass.
        for (var i = 0; i < toStart.Count; i++)
        {
            var component = toStart[i];
            if (component.IsDestroyed)
                continue;
            if (component.IsRunning)
                component.Begin();
            else
                deferredStarts.Add(component);
        }

        toStart.Clear();
        toStart.AddRange(deferredStarts);
        deferredStarts.Clear();
    }

    private void RemoveDestroyed()
    {
        var now = Clock.Time + 1e-6;
        for (var i = 0; i < delayedRemovals.Count; i++)
        {
            if (delayedRemovals[i].Time <= now)
                delayedRemovals[i].Object.Destroy();
        }

        delayedRemovals.RemoveAll(static r => r.Object.IsDestroyed);

        // The hooks of a removal can destroy more.
        while (removedObjects.Count + removedComponents.Count > 0)
        {
            var components = removedComponents.ToArray();
            var objects = removedObjects.ToArray();
            removedComponents.Clear();
            removedObjects.Clear();
            foreach (var component in components)
                component.DestroyNow();
            foreach (var obj in objects)
                obj.FinishRemoval();
        }

        steps.Compact();
        frames.Compact();
        animations.Compact();
        lateFrames.Compact();
    }

    /// <summary>Counts the places that runtimes have for what they keep one of.</summary>
    private static class Places
    {
        public static int Last;
    }

    /// <summary>Where each runtime keeps its <typeparamref name="T"/>: a battle asks some two hundred times in every step.</summary>
    private static class Place<T>
    {
        public static readonly int Number = Interlocked.Increment(ref Places.Last);
    }
}
