using System.Numerics;

namespace Game;

/// <summary>
/// The way of the unit that the player steers. It obeys at once, and the server follows some time later: what the server tells is
/// compared with where the unit was, not with where it is by now.
/// </summary>
internal sealed class Steering
{
    /// <summary>How long an answer of the server may take, there and back, and until its next step.</summary>
    private const double Delay = 0.6;

    private readonly Queue<(double Time, Vector3 Place)> way = [];
    private double lastOrder = double.NegativeInfinity;

    /// <summary>Whether what the server tells of the unit's way may still be about an earlier order of the player.</summary>
    public bool IsAtWork(double now) => now < lastOrder + Delay;

    /// <summary>The player sends the unit somewhere.</summary>
    public void Order(double now) => lastOrder = now;

    public void Remember(double now, Vector3 place)
    {
        way.Enqueue((now, place));
        while (way.Peek().Time < now - Delay)
            way.Dequeue();
    }

    /// <summary>How far the server has the unit off its way.</summary>
    public Vector3 DriftTo(Vector3 told, Vector3 place)
    {
        var drift = told - place;
        foreach (var (_, earlier) in way)
        {
            if ((told - earlier) is var other && other.LengthSquared() < drift.LengthSquared())
                drift = other;
        }

        return drift with { Y = 0 };
    }
}
