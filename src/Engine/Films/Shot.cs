namespace Engine;

/// <summary>A part of a film without a cut. What stands below an <see cref="Instant"/> of it comes in its time.</summary>
public sealed class Shot : Component
{
    private List<Instant> instants = [];
    private double start;

    /// <summary>In seconds.</summary>
    public double Length { get; set; }

    /// <summary>Seconds since it began.</summary>
    public double Time => Clock.Time - start;

    // What it shows reads the time of this frame.
    public override int Order => -1;

    protected internal override void OnCreate() => instants = [.. Object.GetInChildren<Instant>(withInactive: true)];

    protected internal override void OnEnable()
    {
        start = Clock.Time;
        OnFrame();
    }

    protected internal override void OnFrame()
    {
        foreach (var instant in instants)
            instant.Show(Time + Clock.FrameLength / 100);
    }

    protected internal override void OnDisable()
    {
        // Some went along with figures, who stay for the next shot.
        foreach (var instant in instants)
            instant.Object.SetActive(false);
    }
}
