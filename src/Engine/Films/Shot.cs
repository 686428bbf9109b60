namespace Engine;

/// <summary>A part of a film without a cut. What stands below an <see cref="Instant"/> of it comes in its time.</summary>
public sealed class Shot : Component, IChecked
{
    private List<Instant> instants = [];
    private double start;

    /// <summary>In seconds.</summary>
    public double Length { get; set; }

    /// <summary>Seconds since it began.</summary>
    public double Time => Clock.Time - start;

    public IEnumerable<string> Mistakes => Object.GetInChildren<Eye>(withInactive: true).Any() ? [] : ["a shot without an eye is black"];

    protected internal override void OnCreate() => instants = [.. Object.GetInChildren<Instant>(withInactive: true)];

    protected internal override void OnEnable()
    {
        start = Clock.Time;
        Show();
    }

    protected internal override void OnDisable()
    {
        // Some went along with figures, who stay for the next shot.
        foreach (var instant in instants)
            instant.Object.SetActive(false);
    }

    /// <summary>Switches on what has its time now, and off what had it.</summary>
    internal void Show()
    {
        foreach (var instant in instants)
            instant.Show(Time + Clock.FrameLength / 100);
    }
}
