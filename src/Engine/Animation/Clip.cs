using System.Numerics;

namespace Engine;

/// <summary>A movement of a rig: for some bones, turns and shifts over time.</summary>
public sealed class Clip
{
    public required string Name { get; init; }

    /// <summary>In seconds.</summary>
    public required float Length { get; init; }

    public bool Loops { get; init; }

    public required IReadOnlyList<Track> Tracks { get; init; }

    /// <param name="Bone">Its index in the rig.</param>
    public sealed record Track(int Bone, IReadOnlyList<Key> Keys);

    /// <param name="Shift">Added to the bone's resting place.</param>
    /// <param name="Rotation">Applied on top of the bone's resting turn.</param>
    public readonly record struct Key(float Time, Vector3 Shift, Quaternion Rotation);
}
