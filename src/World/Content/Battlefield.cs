using System.Numerics;

namespace World;

/// <summary>What the battle server knows of a map. It lies level; x grows to the right, z away from the viewer.</summary>
public sealed class Battlefield
{
    /// <summary>How far one can go from the middle, to the sides and ahead.</summary>
    public float Width;
    public float Depth;

    /// <summary>The field ends round about its middle, not in corners.</summary>
    public bool IsRound;

    public Spot Middle;

    /// <summary>Where each side begins and comes back.</summary>
    public List<Spot> Starts = [];

    public List<Tower> Towers = [];

    /// <summary>One for each side, where the map has them.</summary>
    public List<Spring> Springs = [];

    /// <summary>Where runes appear, and monsters of games against the world.</summary>
    public List<Spot> Runes = [];
    public List<Spot> Lairs = [];

    /// <summary>The nearest place where somebody can stand.</summary>
    public Vector2 Keep(Vector2 place)
    {
        var away = place - Middle.ToVector();
        if (!IsRound)
            away = Vector2.Clamp(away, new(-Width, -Depth), new(Width, Depth));
        else if (away.Length() > Width)
            away *= Width / away.Length();
        return Middle.ToVector() + away;
    }

    public readonly record struct Spot(float X, float Z)
    {
        public Vector2 ToVector() => new(X, Z);
    }

    /// <summary>Where the heroes of a side recover.</summary>
    /// <param name="Radius">How much room it takes.</param>
    /// <param name="Reach">How far from its middle it helps: as far as its ring is seen.</param>
    public sealed record Spring(float X, float Z, float Radius, float Reach)
    {
        public Vector2 ToVector() => new(X, Z);
    }

    /// <param name="Side">Whose it is.</param>
    /// <param name="ID">0 for the base, without which its side has lost.</param>
    /// <param name="Unit">Its row in the table of heroes.</param>
    /// <param name="Radius">How much room it takes.</param>
    public sealed record Tower(int Side, int ID, int Unit, float X, float Z, float Radius);
}
