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

    /// <summary>The moments that others build on, in the order of their times: "strike", "swing", "step" and so on.</summary>
    public IReadOnlyList<Mark> Marks { get; init; } = [];

    /// <summary>The time of the first mark of a name; none where the clip has no such moment.</summary>
    public float? TimeOf(string mark)
    {
        foreach (var entry in Marks)
        {
            if (entry.Name == mark)
                return entry.Time;
        }

        return null;
    }

    /// <param name="Bone">The bone whose place shows where the moment happens, such as the hand that strikes.</param>
    public sealed record Mark(string Name, float Time, int Bone);

    /// <param name="Bone">Its index in the rig.</param>
    public sealed record Track(int Bone, IReadOnlyList<Key> Keys);

    /// <param name="Shift">Added to the bone's resting place.</param>
    /// <param name="Rotation">Applied on top of the bone's resting turn.</param>
    public readonly record struct Key(float Time, Vector3 Shift, Quaternion Rotation);
}
