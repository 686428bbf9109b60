namespace Engine;

/// <summary>
/// Plays the clips of the model on its object or below it: each state of its graph plays one, and parameters lead
/// from state to state. The clips call operations of the components beside the animator.
/// </summary>
/// <remarks>
/// Whenever its object is switched on, an animator begins anew in the graph's first state with the parameters of
/// the graph. While its object is off, it takes no orders.
/// </remarks>
public sealed partial class Animator : Component, IChecked
{
    private AnimatorGraph? graph;
    private int[] values = [];
    private Playback current;
    private IReadOnlyList<ClipEvent> events = [];
    private int nextEvent;
    private int eventRound;
    private int entries;
    private bool isFresh;

    public AnimatorGraph? Graph
    {
        get => graph;
        set
        {
            graph = value;
            isFresh = false;
        }
    }

    public Timeline? Timeline { get; set; }

    /// <summary>How fast the clips run. At 0 the pose holds, no clip calls anything and no parameter leads away.</summary>
    public float Speed { get; set; } = 1;

    /// <summary>The state that plays; one that was just asked for counts at once.</summary>
    public string StateName => Current is { } state ? state.Name : "";

    public string Tag => Current is { } state ? state.Tag : "";

    /// <summary>True when the clip of the state that plays starts over at its end.</summary>
    public bool Loops => Current is not null && current.Clip is { Loops: true };

    /// <summary>How often the clip has run through: 1 at its end, growing on from there.</summary>
    public float NormalizedTime => Current is null ? 0 : current.Time / current.Length;

    /// <summary>
    /// The calls of a kit's own timeline that nobody beside the animator answers. The common calls may go unanswered.
    /// </summary>
    public IEnumerable<string> Mistakes => (Timeline?.OwnOperations ?? new HashSet<string>())
        .Where(o => !Object.GetAll<Component>().Any(c => Operations.Has(c.GetType(), o)))
        .Select(static o => $"no class beside the animator has the operation {o} that its clips call");

    private AnimatorGraph.State? Current
    {
        get
        {
            Refresh();
            return graph?.States[current.State];
        }
    }

    /// <summary>Plays a state from its start.</summary>
    /// <returns>False when the animator is off or has no such state.</returns>
    public bool Play(string state)
    {
        if (!TakesOrders())
            return false;
        var index = graph!.FindState(state);
        if (index < 0)
        {
            Log.Warning($"{this} has no state \"{state}\"");
            return false;
        }

        Enter(index);
        return true;
    }

    /// <summary>Lets the clip that plays take so many seconds, whatever its length. The next one runs as usual.</summary>
    public void LetLast(float seconds) => current.Pace = current.Length / seconds;

    public void SetInt(int parameterId, int value)
    {
        if (TakesOrders() && graph!.SlotOf(parameterId) is >= 0 and var slot)
            values[slot] = value;
    }

    public int GetInt(int parameterId)
    {
        Refresh();
        return graph?.SlotOf(parameterId) is >= 0 and var slot ? values[slot] : 0;
    }

    public void SetInt(string parameter, int value) => SetInt(AnimatorGraph.ParameterId(parameter), value);

    public int GetInt(string parameter) => GetInt(AnimatorGraph.ParameterId(parameter));

    public void SetBool(int parameterId, bool value) => SetInt(parameterId, value ? 1 : 0);

    public bool GetBool(int parameterId) => GetInt(parameterId) != 0;

    public void SetBool(string parameter, bool value) => SetInt(parameter, value ? 1 : 0);

    public bool GetBool(string parameter) => GetInt(parameter) != 0;

    /// <summary>Raises a trigger; the transition that waits for it takes it back.</summary>
    public void SetTrigger(string parameter) => SetInt(parameter, 1);

    protected internal override void OnEnable()
    {
        Refresh();
        current.Resume(Clock.Time);
    }

    protected internal override void OnStart()
    {
        // The model may have been added after the animator.
        if (model is not null || graph is null)
            return;
        FindModel();
        if (model is not null)
            Enter(current.State);
    }

    protected internal override void OnDisable()
    {
        // Switching off only the component keeps the state.
        if (!Object.IsActive)
            isFresh = false;
    }

    protected internal override void OnAnimate()
    {
        Refresh();
        if (graph is null)
            return;
        if (Speed <= 0)
        {
            current.Advance(Clock.Time, 0);
            return;
        }

        FollowWays(alsoAtEnd: false);
        current.Advance(Clock.Time, Speed);
        CallEvents();
        if (IsRunning && Speed > 0)
            FollowWays(alsoAtEnd: true);
    }

    private bool TakesOrders()
    {
        if (!Object.IsActive || IsDestroyed)
            return false;
        Refresh();
        return graph is not null;
    }

    /// <summary>Begins anew after an activation, also when another component asks before this one was enabled.</summary>
    private void Refresh()
    {
        if (isFresh || graph is null || !Object.IsActive)
            return;
        isFresh = true;
        FindModel();
        if (values.Length != graph.Parameters.Count)
            values = new int[graph.Parameters.Count];
        for (var i = 0; i < values.Length; i++)
            values[i] = graph.Parameters[i].Value;
        Enter(graph.Start);
        previous = current;
    }

    private void Enter(int index)
    {
        var now = Clock.Time;
        // What was seen for less than half a fade is hardly there yet: the pose goes on from the one before.
        if (now - current.Start >= graph!.Fade / 2)
            previous = current;
        var state = graph.States[index];
        current = new Playback(index, model?.Clips.GetValueOrDefault(state.Clip), now);
        // A figure that just appeared has no pose to glide from.
        if (previous.Start >= now)
            previous = current;
        events = Timeline?.EventsOf(state.Clip, current.Clip) ?? [];
        nextEvent = 0;
        eventRound = 0;
        entries++;
    }

    private void FollowWays(bool alsoAtEnd)
    {
        for (var hops = 0; hops < graph!.States.Count; hops++)
        {
            if (FindWay(alsoAtEnd) is not { } way)
                return;
            foreach (var condition in way.Conditions)
            {
                if (graph.Parameters[condition.Slot].Kind == ParameterKind.Trigger)
                    values[condition.Slot] = 0;
            }

            foreach (var (slot, value) in way.Settings)
                values[slot] = value;
            Enter(way.To);
        }
    }

    private AnimatorGraph.Way? FindWay(bool alsoAtEnd)
    {
        var ways = graph!.States[current.State].Ways;
        var isOver = alsoAtEnd && current.Time >= current.Length;
        foreach (var way in ways)
        {
            if (way.AtEnd && !isOver)
                continue;
            var holds = true;
            foreach (var condition in way.Conditions)
                holds &= condition.Holds(values);
            if (holds)
                return way;
        }

        return null;
    }

    private void CallEvents()
    {
        var entry = entries;
        while (nextEvent < events.Count)
        {
            var next = events[nextEvent];
            if (eventRound * current.Length + next.Time > current.Time + 1e-4f)
                return;
            if (++nextEvent == events.Count && current.Clip is { Loops: true })
            {
                nextEvent = 0;
                eventRound++;
            }

            Runtime.Guard(static call => call.Object.Send(call.Event.Operation, call.Event.Argument), (Object, Event: next));
            if (!IsRunning || Speed <= 0)
                return;
            if (entry == entries)
                FollowWays(alsoAtEnd: false);
            if (entry != entries)
                return;
        }
    }
}
