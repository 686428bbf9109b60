using System.Globalization;

namespace Game;

/// <summary>One thing that happened in a battle: who did what to whom.</summary>
/// <param name="Time">Seconds since the battle began.</param>
/// <param name="Amount">Damage, life or seconds; 0 where nothing is counted.</param>
/// <param name="Detail">The skill or the state.</param>
public readonly record struct Deed(
    double Time, ActorBase? Actor, DeedKind Kind, ActorBase? Target, float Amount, string? Detail)
{
    public override string ToString() => string.Create(CultureInfo.InvariantCulture, $"{Time,6:0.00} {Text}");

    /// <summary>The same without the time: "Axe hits Doom 120".</summary>
    public string Text => string.Join(' ', new[]
    {
        Actor?.Object.Name ?? "the scene",
        Kind.ToString().ToLowerInvariant(),
        Target == Actor ? null : Target?.Object.Name,
        Detail,
        Amount == 0 ? null : Amount.ToString("0.##", CultureInfo.InvariantCulture),
    }.OfType<string>());
}
