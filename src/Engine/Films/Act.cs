using System.Numerics;

namespace Engine;

/// <summary>Tells a figure what to do, once its moment has come.</summary>
public sealed class Act : Component, IChecked
{
    /// <summary>The figure's name.</summary>
    public string Who { get; set; } = "";

    /// <summary>The clip that it plays; where it goes somewhere in its time, "run" unless another is named.</summary>
    public string? Clip { get; set; }

    /// <summary>Holds the last pose of the clip.</summary>
    public bool Stays { get; set; }

    /// <summary>Where to go.</summary>
    public Vector3? To { get; set; }

    /// <summary>Where to look, in degrees.</summary>
    public float? Turn { get; set; }

    /// <summary>How long going or turning takes; 0 puts the figure there.</summary>
    public float Time { get; set; }

    public Easing Easing { get; set; }

    private string? Played => Clip ?? (To is null || Time <= 0 ? null : "run");

    public IEnumerable<string> Mistakes
    {
        get
        {
            if (Figure.Find(this, Who) is not { } figure)
                yield return $"the scene has no figure \"{Who}\"";
            else if (Played is not null && figure.Get<ModelRenderer>()?.Model?.Clips.ContainsKey(Played) == false)
                yield return $"{Who} has no clip \"{Played}\"";
        }
    }

    protected internal override void OnEnable()
    {
        var figure = Figure.Find(this, Who)!;
        if (To is { } goal && Time > 0)
            figure.Go(goal, Time, Easing, Played!);
        else
        {
            if (To is { } place)
                TweenPosition.Begin(figure.Object, 0, place);
            figure.Play(Played, Stays);
        }

        if (Turn is { } degrees)
            figure.TurnTo(degrees, Time);
    }
}
