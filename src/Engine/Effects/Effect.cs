namespace Engine;

/// <summary>
/// The description of an effect: layers of sparks, light, smoke and ribbons that play together.
/// <code>
/// effect fire_slash
///   slash colors=fff4d0,ffa030,ff400000 radius=1.6 arc=190 tilt=0,0,-20
///   burst count=18 colors=ffd070,ff4010,ff401000 gravity=6 at=0,0.6,1
///   smoke count=5 delay=0.1
///   ring size=0.5,3 colors=ffb04080,ff600000
/// </code>
/// A "swing" draws the way of the weapon or limb that strikes in the clip of the figure above, as long as <c>for</c> says;
/// "on=itemL" names another one.
/// Colours and sizes run from the first to the last value over a piece's life; of two seconds, speeds or spins each
/// piece takes one between.
/// </summary>
public sealed class Effect
{
    private Effect(Node node)
    {
        Name = node.Name;
        Parts = [.. node.Children.Select(static p => new EffectPart(p))];
        if (Parts.Length == 0)
            throw node.Error("an effect needs a part");
        Duration = Parts.Max(static p => p.Duration);
        Lifetime = Parts.Max(static p => p.Seconds.Y);
        LeavesTraces = Parts.Any(static p => p.Stays);
    }

    public string Name { get; }

    /// <summary>The seconds in which new pieces begin; infinite for an effect that goes on until it is stopped.</summary>
    public float Duration { get; }

    /// <summary>The seconds that the longest-lived pieces last.</summary>
    public float Lifetime { get; }

    internal EffectPart[] Parts { get; }

    /// <summary>True when drawing it asks for where its object was.</summary>
    internal bool LeavesTraces { get; }

    public static Effect Read(Node node) => new(node);
}
