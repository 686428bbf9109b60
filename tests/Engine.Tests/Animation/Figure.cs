using System.Numerics;

namespace Engine.Tests;

/// <summary>A hip at height 1 with an arm that reaches one to the right, and a hand at its end.</summary>
internal static class Figure
{
    public static Model WithClips(params (string Name, float Length, bool Loops)[] clips) => new()
    {
        Name = "figure",
        Mesh = new Mesh { Positions = [], Normals = [], Colors = [], Bones = [], Triangles = [] },
        Bones =
        [
            new Bone("hip", -1, At(0, 1, 0)),
            new Bone("arm", 0, Pose.Identity),
            new Bone("hand", 1, At(1, 0, 0)),
        ],
        Clips = clips.ToDictionary(static c => c.Name, static c => new Clip
        {
            Name = c.Name,
            Length = c.Length,
            Loops = c.Loops,
            Marks = c.Name switch
            {
                "attack1" => [new Clip.Mark("strike", 0.4f, 2), new Clip.Mark("strike", 0.6f, 2)],
                "run" => [new Clip.Mark("step", 0, 0), new Clip.Mark("step", c.Length / 2, 0)],
                _ => [],
            },
            Tracks = c.Name == "attack1" ? [Raise] : [],
        }),
    };

    /// <summary>The arm goes from level to upright within a second.</summary>
    private static Clip.Track Raise => new(1,
    [
        new Clip.Key(0, Vector3.Zero, Quaternion.Identity),
        new Clip.Key(1, Vector3.Zero, Turn.FromDegrees(0, 0, 90)),
    ]);

    private static Pose At(float x, float y, float z) => Pose.Identity with { Position = new Vector3(x, y, z) };
}
