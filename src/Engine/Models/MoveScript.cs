using System.Numerics;

namespace Engine;

/// <summary>The key poses of one clip, before they are fitted to a figure.</summary>
internal sealed class MoveScript
{
    private const float Step = 1 / 24f;

    /// <summary>Seconds in which a hand takes hold or lets go.</summary>
    private const float GripTime = 0.1f;

    /// <summary>The joint below the root, which carries all others.</summary>
    private const int Hips = 1;

    private float[] times = [];
    private Clip.Track[]? baked;

    public required float Length { get; init; }

    public required bool Loops { get; init; }

    /// <summary>Moves through its poses in curves, without slowing down at each.</summary>
    public required bool Flows { get; init; }

    /// <summary>The feet may hang in the air.</summary>
    public required bool Floats { get; init; }

    public required Dictionary<int, Lanes> Bones { get; init; }

    public required IReadOnlyList<Clip.Mark> Marks { get; init; }

    public Grip? Hold { get; init; }

    /// <summary>Makes the clip of a figure, under the name of the state that plays it.</summary>
    /// <param name="grip">Where the weapon wants the second hand; none for the place that the moves name.</param>
    public Clip Make(string state, Skeleton skeleton, Vector3? grip)
    {
        baked ??= Bake(skeleton.Bones.Count);
        var tracks = baked.ToArray();
        for (var bone = 0; bone < tracks.Length; bone++)
        {
            if (tracks[bone].Keys.Any(k => k.Shift != Vector3.Zero))
                tracks[bone] = new Clip.Track(bone, [.. tracks[bone].Keys.Select(k => k with { Shift = k.Shift * skeleton.Unit })]);
        }

        if (Hold is not null || !Floats && skeleton.Touches.Count > 0)
            Fit(tracks, skeleton, grip);
        return new Clip
        {
            Name = state,
            Length = Length,
            Loops = Loops,
            Marks = Marks,
            Tracks = [.. tracks.Where(t => t.Keys.Count > 1 || t.Keys[0].Shift != Vector3.Zero || !t.Keys[0].Rotation.IsIdentity)],
        };
    }

    /// <summary>Puts the feet of this figure on the ground and its free hand where it holds on.</summary>
    private void Fit(Clip.Track[] tracks, Skeleton skeleton, Vector3? grip)
    {
        var needed = skeleton.Above([.. skeleton.Touches.Select(t => t.Bone), .. skeleton.Items]);
        var reach = Hold is null ? null : new Reach(skeleton, grip is { } at ? Hold with { At = at, End = at } : Hold);
        var poses = new Pose[tracks.Length];
        var world = new Pose[tracks.Length];
        var hips = new List<Clip.Key>();
        var (upper, lower) = (new List<Clip.Key>(), new List<Clip.Key>());
        for (var i = 0; i < times.Length; i++)
        {
            foreach (var bone in needed)
            {
                var keys = tracks[bone].Keys;
                var key = keys[keys.Count == 1 ? 0 : i];
                var (parent, rest) = (skeleton.Bones[bone].Parent, skeleton.Bones[bone].Rest);
                poses[bone] = new Pose(rest.Position + key.Shift, rest.Rotation * key.Rotation, rest.Scale);
                world[bone] = parent < 0 ? poses[bone] : poses[bone].Within(world[parent]);
            }

            if (reach is not null)
            {
                var share = Math.Clamp(MathF.Min(times[i] - Hold!.From, Hold.To - times[i]) / GripTime + 1, 0, 1);
                reach.Solve(poses, world, Math.Clamp((times[i] - Hold.From) / (Hold.To - Hold.From), 0, 1), share);
                upper.Add(Key(reach.Upper, i));
                lower.Add(Key(reach.Lower, i));
            }

            poses[Hips] = poses[Hips] with { Position = poses[Hips].Position - new Vector3(0, Floats ? 0 : Lowest(world, skeleton), 0) };
            hips.Add(Key(Hips, i));
        }

        tracks[Hips] = new Clip.Track(Hips, hips);
        if (reach is not null)
        {
            tracks[reach.Upper] = new Clip.Track(reach.Upper, upper);
            tracks[reach.Lower] = new Clip.Track(reach.Lower, lower);
        }

        Clip.Key Key(int bone, int moment)
        {
            var rest = skeleton.Bones[bone].Rest;
            return new Clip.Key(
                times[moment], poses[bone].Position - rest.Position, Quaternion.Conjugate(rest.Rotation) * poses[bone].Rotation);
        }
    }

    /// <summary>
    /// How far the lowest touching place lies above the ground. The first joint takes it back, whatever the build and
    /// the pose; a jump lifts the root, which doesn't count here.
    /// </summary>
    private static float Lowest(Pose[] world, Skeleton skeleton)
    {
        if (skeleton.Touches.Count == 0)
            return 0;
        var lowest = float.MaxValue;
        foreach (var (bone, at) in skeleton.Touches)
            lowest = MathF.Min(lowest, world[bone].Position.Y + Vector3.Transform(at, world[bone].Rotation).Y);
        return lowest - world[0].Position.Y;
    }

    /// <summary>What all figures have in common: each bone's keys, all at the same times, or one that holds throughout.</summary>
    private Clip.Track[] Bake(int count)
    {
        times = Times();
        var tracks = new Clip.Track[count];
        for (var bone = 0; bone < count; bone++)
        {
            var (turn, shift) = (0, 0);
            tracks[bone] = !Bones.TryGetValue(bone, out var lanes)
                ? new Clip.Track(bone, [new Clip.Key(0, Vector3.Zero, Quaternion.Identity)])
                : new Clip.Track(bone, [.. (lanes.Turns.Count == 1 && lanes.Shifts.Count == 1 ? times.Take(1) : times).Select(
                    time => new Clip.Key(time, At(lanes.Shifts, time, ref shift), Turn.FromDegrees(At(lanes.Turns, time, ref turn))))]);
        }

        return tracks;
    }

    /// <summary>All moments of key poses, and others between them, so close that straight steps will do.</summary>
    private float[] Times()
    {
        var marks = new SortedSet<float> { 0, Length };
        foreach (var lanes in Bones.Values)
        {
            marks.UnionWith(lanes.Turns.Select(k => k.Time));
            marks.UnionWith(lanes.Shifts.Select(k => k.Time));
        }

        var moments = new List<float>();
        foreach (var mark in marks)
        {
            if (moments.Count > 0 && mark - moments[^1] < 1e-3f)
                continue;
            if (moments.Count > 0)
            {
                var from = moments[^1];
                var count = (int)MathF.Ceiling((mark - from) / Step - 0.01f);
                for (var i = 1; i < count; i++)
                    moments.Add(from + (mark - from) * i / count);
            }

            moments.Add(mark);
        }

        return [.. moments];
    }

    /// <param name="next">The key that ends the current stretch; moves on with the time.</param>
    private Vector3 At(List<Key> keys, float time, ref int next)
    {
        while (next < keys.Count && keys[next].Time < time)
            next++;
        if (next == 0 || next == keys.Count)
            return keys[next == 0 ? 0 : ^1].Value;
        var (from, to) = (keys[next - 1], keys[next]);
        var span = to.Time - from.Time;
        var share = (time - from.Time) / span;
        if (!Flows)
            return Vector3.Lerp(from.Value, to.Value, Eased(to.Ease, share));

        var before = next > 1 ? keys[next - 2] : Loops ? keys[^2] with { Time = keys[^2].Time - Length } : from;
        var after = next < keys.Count - 1 ? keys[next + 1] : Loops ? keys[1] with { Time = keys[1].Time + Length } : to;
        var leave = (to.Value - before.Value) / (to.Time - before.Time) * span;
        var arrive = (after.Value - from.Value) / (after.Time - from.Time) * span;
        var (s2, s3) = (share * share, share * share * share);
        return from.Value * (2 * s3 - 3 * s2 + 1) + leave * (s3 - 2 * s2 + share)
            + to.Value * (3 * s2 - 2 * s3) + arrive * (s3 - s2);
    }

    private static float Eased(Ease ease, float share) => ease switch
    {
        Ease.In => share * share,
        Ease.Out => 1 - (1 - share) * (1 - share),
        Ease.Even => share,
        Ease.Back => 1 + 2.7f * MathF.Pow(share - 1, 3) + 1.7f * MathF.Pow(share - 1, 2),
        _ => share * share * (3 - 2 * share),
    };

    /// <summary>How a movement comes to a pose: gathering speed, slowing down, both, neither, or beyond it and back.</summary>
    internal enum Ease
    {
        Both,
        In,
        Out,
        Even,
        Back,
    }

    /// <param name="Ease">How the movement comes to this key from the one before.</param>
    internal readonly record struct Key(float Time, Vector3 Value, Ease Ease);

    internal sealed record Lanes(List<Key> Turns, List<Key> Shifts);

    /// <summary>A hand that keeps to a place on what the other one carries.</summary>
    /// <param name="Side">"L" or "R": the hand that reaches.</param>
    /// <param name="End">Where the hand has got to when it lets go, as on the string of a bow.</param>
    /// <param name="Slide">How far the hand may slide down the haft when its place is out of reach.</param>
    internal sealed record Grip(string Side, Vector3 At, Vector3 End, float Slide, float From, float To);
}
