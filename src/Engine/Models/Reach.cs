using System.Numerics;

namespace Engine;

/// <summary>Bends an arm so that its fist closes around a place on what the other hand carries.</summary>
internal sealed class Reach
{
    /// <summary>From the wrist to the middle of the fist.</summary>
    private static readonly Vector3 Fist = new(0, -0.065f, 0.012f);

    private readonly int chest;
    private readonly int item;
    private readonly Vector3 spot;
    private readonly Vector3 end;
    private readonly float slide;
    private readonly float upperLength;
    private readonly float lowerLength;
    private readonly float outwards;

    public Reach(Skeleton skeleton, MoveScript.Grip grip)
    {
        var isLeft = grip.Side == "L";
        skeleton.TryFind("arm" + grip.Side, out var first);
        skeleton.TryFind("fore" + grip.Side, out var second);
        (Upper, Lower) = (first, second);
        skeleton.TryFind("hand" + grip.Side, out var hand);
        skeleton.TryFind(isLeft ? "itemR" : "itemL", out item);
        chest = skeleton.Bones[Upper].Parent;
        var size = isLeft ? skeleton.Size(item) : skeleton.Size(item) * new Vector3(-1, 1, 1);
        (spot, end, slide) = (size * grip.At, size * grip.End, size.Y * grip.Slide);
        upperLength = skeleton.Bones[Lower].Rest.Position.Length();
        lowerLength = (skeleton.Place(hand, Fist) - skeleton.Place(Lower, Vector3.Zero)).Length();
        outwards = isLeft ? -1 : 1;
    }

    /// <summary>The bone of the upper arm.</summary>
    public int Upper { get; }

    /// <summary>The bone of the forearm.</summary>
    public int Lower { get; }

    /// <summary>Turns upper arm and forearm. A hand that can't get there lets go.</summary>
    /// <param name="poses">Relative to the parents; the arm's are changed.</param>
    /// <param name="world">The same poses relative to the model.</param>
    /// <param name="way">How far the hand has moved along what it holds, from 0 to 1.</param>
    /// <param name="share">1 for a hand that holds, 0 for one that does what the clip says.</param>
    public void Solve(Pose[] poses, Pose[] world, float way, float share)
    {
        var longest = (upperLength + lowerLength) * 0.995f;
        var reach = world[item].Position + Vector3.Transform(Vector3.Lerp(spot, end, way), world[item].Rotation) - world[Upper].Position;
        if (slide > 0 && reach.Length() > longest)
        {
            var down = -Vector3.Transform(Vector3.UnitY, world[item].Rotation);
            reach += down * Math.Clamp(-Vector3.Dot(reach, down), 0, slide);
        }

        var distance = Math.Clamp(reach.Length(), MathF.Abs(upperLength - lowerLength) + 0.01f, longest);
        share *= Math.Clamp(1 - (reach.Length() / longest - 1.1f) * 4, 0, 1);
        var ray = reach.Unit();
        var pole = Vector3.Transform(new Vector3(outwards * 0.6f, -1, -0.25f), world[chest].Rotation);
        pole = (pole - ray * Vector3.Dot(pole, ray)).Unit();
        var cos = Math.Clamp(
            (upperLength * upperLength + distance * distance - lowerLength * lowerLength) / (2 * upperLength * distance), -1, 1);
        var along = ray * cos + pole * MathF.Sqrt(1 - cos * cos);
        var next = (ray * distance - along * upperLength).Unit();
        var ahead = (next - along * Vector3.Dot(next, along)).Unit();
        var side = Vector3.Cross(-along, ahead);
        var turn = Quaternion.CreateFromRotationMatrix(new Matrix4x4(
            side.X, side.Y, side.Z, 0, -along.X, -along.Y, -along.Z, 0, ahead.X, ahead.Y, ahead.Z, 0, 0, 0, 0, 1));
        var bend = MathF.Acos(Math.Clamp(Vector3.Dot(along, next), -1, 1));
        Bend(Upper, Quaternion.Conjugate(world[chest].Rotation) * turn);
        Bend(Lower, Quaternion.CreateFromAxisAngle(Vector3.UnitX, -bend));

        void Bend(int bone, Quaternion rotation) =>
            poses[bone] = poses[bone] with { Rotation = Quaternion.Slerp(poses[bone].Rotation, rotation, share) };
    }
}
