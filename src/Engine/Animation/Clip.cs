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
    public float? TimeOf(string mark) => FindMark(mark)?.Time;

    /// <summary>The first mark of a name.</summary>
    public Mark? FindMark(string name)
    {
        foreach (var mark in Marks)
        {
            if (mark.Name == name)
                return mark;
        }

        return null;
    }

    /// <summary>Writes each bone's pose, relative to its parent, at a time of the clip.</summary>
    /// <param name="poses">One a bone; bones without a track are put to rest.</param>
    public void Sample(float time, IReadOnlyList<Bone> bones, Span<Pose> poses)
    {
        for (var i = 0; i < bones.Count; i++)
            poses[i] = bones[i].Rest;
        time = Loops && Length > 0 ? time - MathF.Floor(time / Length) * Length : Math.Clamp(time, 0, Length);
        for (var i = 0; i < Tracks.Count; i++)
        {
            var track = Tracks[i];
            var rest = bones[track.Bone].Rest;
            var (shift, rotation) = track.At(time);
            poses[track.Bone] = new Pose(rest.Position + shift, rest.Rotation * rotation, rest.Scale);
        }
    }

    /// <param name="Bone">The bone whose place shows where the moment happens, such as the hand that strikes.</param>
    public sealed record Mark(string Name, float Time, int Bone);

    /// <param name="Bone">Its index in the rig.</param>
    public sealed record Track(int Bone, IReadOnlyList<Key> Keys)
    {
        private readonly Key[] keys = [.. Keys];

        /// <summary>The shift and the turn at a time; before the first and after the last key, theirs.</summary>
        public (Vector3 Shift, Quaternion Rotation) At(float time)
        {
            var (low, high) = (0, keys.Length - 1);
            if (time <= keys[low].Time || high == 0)
                return (keys[low].Shift, keys[low].Rotation);
            if (time >= keys[high].Time)
                return (keys[high].Shift, keys[high].Rotation);
            while (high - low > 1)
            {
                var middle = (low + high) / 2;
                if (keys[middle].Time <= time)
                    low = middle;
                else
                    high = middle;
            }

            ref readonly var from = ref keys[low];
            ref readonly var to = ref keys[high];
            var share = (time - from.Time) / (to.Time - from.Time);
            return (Vector3.Lerp(from.Shift, to.Shift, share), Quaternion.Lerp(from.Rotation, to.Rotation, share));
        }
    }

    /// <param name="Shift">Added to the bone's resting place.</param>
    /// <param name="Rotation">Applied on top of the bone's resting turn.</param>
    public readonly record struct Key(float Time, Vector3 Shift, Quaternion Rotation);
}
