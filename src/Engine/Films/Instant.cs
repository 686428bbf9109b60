namespace Engine;

/// <summary>What happens in a shot from a moment on.</summary>
public sealed class Instant : Component, IChecked
{
    private Fade? fade;

    /// <summary>Seconds since the shot began.</summary>
    public double Start { get; set; }

    /// <summary>Seconds that it stays; none until the cut.</summary>
    public double? Length { get; set; }

    /// <summary>Seconds in which what lies on the canvas comes, and goes again.</summary>
    public float Fading { get; set; }

    /// <summary>The figure that all of it goes along with; empty for none.</summary>
    public string With { get; set; } = "";

    public IEnumerable<string> Mistakes => With.Length > 0 && Figure.Find(this, With) is null ? [$"the scene has no figure \"{With}\""] : [];

    /// <summary>Switches it on and off at its times.</summary>
    internal void Show(double time)
    {
        var end = Start + (Length ?? double.PositiveInfinity);
        var isOn = time >= Start && time < end;
        if (isOn && !Object.IsSwitchedOn && Figure.Find(this, With) is { } figure)
            Object.SetParent(figure.Object, keepWorldPose: false);
        if (isOn && Fading > 0)
            (fade ??= Object.Add<Fade>()).Alpha = Math.Clamp((float)Math.Min(time - Start, end - time) / Fading, 0, 1);
        Object.SetActive(isOn);
    }
}
