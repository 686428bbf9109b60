/*
 * Checks clips: how written poses, the stance and borrowed clips turn into bone poses at a given
 * time. Make reads a clip named stand on a small rig, At samples one bone relative to its parent,
 * and Same compares turns. The later tests take the game's heroes, and World chains the sampled
 * poses from parent to child so that feet and hands can be measured in the figure's space.
 */
using System.Numerics;

namespace Engine.Tests;

public class MovesTests
{
    private const string Rig = """
        rig post sole=root top=body over=1
          bone root
          bone body root at=0,1,0
          bone arm body at=0.5,0.5,0 pair=yes
        """;

    [Fact]
    public void ALeftArmMirrorsTheRightOneAndAPoseThatLeavesItOutStandsAsInTheStance()
    {
        var clip = Make("clip stand length=1\n  pose 0.5 arm=0,30,20 armR.at=0.2,0,0\n  pose 1 body=10,0,0");

        var (right, left) = (At(clip, "armR", 0.5f), At(clip, "armL", 0.5f));
        Same(Turn.FromDegrees(0, 30, 20), right.Rotation);
        // Mirroring left and right turns the angles about y and z round.
        Same(Turn.FromDegrees(0, -30, -20), left.Rotation);
        // The shift is added to the arm's place in the rig: 0.5 + 0.2 = 0.7.
        Assert.Equal(0.7f, right.Position.X, 4);
        // The pose at 1 does not name the arm, so it takes the 5 degrees of the stance that Read
        // puts before the clips, not the last angle given.
        Same(Turn.FromDegrees(0, 0, 5), At(clip, "armR", 1).Rotation);
        Same(Turn.FromDegrees(0, 0, 5), At(clip, "armR", 0).Rotation);
    }

    [Fact]
    public void AClipLikeAnotherPlaysItInItsOwnTimeAndChangesOnlyTheBonesItNames()
    {
        var clip = Make("""
            clip chop length=1
              mark strike 0.4 on=armR
              pose 0.4 armR=-90,0,0 body=20,0,0
              pose 1
            clip stand length=2 like=chop
              pose 0.8 body=-20,0,0
              pose 2
            """);

        // What is borrowed is stretched from length 1 to 2, so the strike moves from 0.4 to 0.8.
        // The clip's own poses are already in its own time, which makes the body's pose at 0.8
        // replace the borrowed one.
        Assert.Equal(0.8f, clip.TimeOf("strike")!.Value, 4);
        Same(Turn.FromDegrees(-90, 0, 0), At(clip, "armR", 0.8f).Rotation);
        Same(Turn.FromDegrees(-20, 0, 0), At(clip, "body", 0.8f).Rotation);
    }

    [Fact]
    public void ALoopingClipEndsWhereItBegins()
    {
        var clip = Make("clip stand length=1 loops=yes flow=yes\n  pose 0 body=10,0,0\n  pose 0.5 body=-10,0,0");

        // No pose is written for the end. The first one has to return there, and the way to it
        // must not jump.
        Same(At(clip, "body", 0.9999f).Rotation, At(clip, "body", 1).Rotation);
        Same(Turn.FromDegrees(10, 0, 0), At(clip, "body", 1).Rotation);
    }

    [Theory]
    [InlineData("clip stand length=1\n  pose 0.5 nose=1,1,1", 3, "nose")]
    [InlineData("clip stand length=1\n  pose 1.5", 3, "within")]
    [InlineData("clip stand length=1 like=gone", 2, "gone")]
    [InlineData("clip stand", 2, "length")]
    public void AMistakeNamesItsLine(string text, int line, string word)
    {
        var mistake = Assert.Throws<ContentException>(() => Make(text));
        Assert.Equal(("rigs/post/common.txt", line), (mistake.File, mistake.Line));
        Assert.Contains(word, mistake.Reason, StringComparison.Ordinal);
    }

    /// <summary>The battle's animator and its timelines count on these.</summary>
    [Fact]
    public void EveryFigureOfTheGameCanFightFallAndRise()
    {
        foreach (var model in GameModels.All("heroes").Where(m => m.Bones.Any(b => b.Name == "head")))
        {
            Assert.Empty(new[] { "stand", "run", "hurt", "fall", "standup", "dead", "Start", "winIdle" }.Except(model.Clips.Keys));
            foreach (var state in new[] { "attack1", "attack2", "attack3", "skill2", "skill3", "skill10" })
            {
                // A clip without a strike gives null here, which fails the range check below as
                // well.
                var share = model.Clips[state].TimeOf("strike") / model.Clips[state].Length;
                Assert.True(share is > 0.39f and < 0.41f, $"{model.Name} strikes in {state} at {share}");
            }
        }
    }

    /// <summary>Broad, small and bent figures alike neither float nor sink, and a heavy weapon is struck with both hands.</summary>
    [Theory]
    [InlineData("heroes/Axe")]
    [InlineData("heroes/Doom")]
    [InlineData("heroes/VaeloDorvel_HalfTrummel")]
    [InlineData("heroes/PobbEssolt")]
    public void FeetStandOnTheGroundAndBothHandsHoldTheHaft(string name)
    {
        var model = GameModels.Read(name);
        foreach (var state in new[] { "stand", "attack1", "attack2", "hurt" })
        {
            var clip = model.Clips[state];
            foreach (var time in new[] { 0, clip.Length / 4, clip.TimeOf("strike") ?? clip.Length / 2, clip.Length * 0.9f })
            {
                var poses = World(model, clip, time);
                // Each corner hangs on a single bone, so moving it with that bone gives its place
                // in the pose. The lowest corner of the feet should then be near height 0.
                var lowest = model.Mesh.Positions.Select((p, i) => Bend(p, model.Mesh.Bones[i]).Y).Where((_, i) => IsFoot(model.Mesh.Bones[i])).Min();
                Assert.InRange(lowest, -0.07f, 0.07f);
                // Hands are checked throughout the stance, but in other clips at the strike alone.
                // Where a clip has no strike, the comparison with null is unequal and the feet are
                // all that is tested.
                if (state != "stand" && time != clip.TimeOf("strike"))
                    continue;

                var item = poses[Index("itemR")];
                var fist = poses[Index("handL")];
                var centre = fist.Position + Vector3.Transform(new Vector3(0, -0.07f, 0), fist.Rotation);
                var haft = Vector3.Transform(Vector3.UnitY, item.Rotation);
                var way = centre - item.Position;
                // Taking away the part of the way that runs along the haft leaves the distance
                // from its line. With the haft upright, a way of (0.1, 0.5, 0) leaves 0.1,
                // wherever along the haft the fist is.
                Assert.InRange((way - haft * Vector3.Dot(way, haft)).Length(), 0, 0.22f);

                Vector3 Bend(Vector3 corner, int bone)
                {
                    // The mesh is stored in the rest pose, so a corner is first brought into its
                    // bone's own space and then out again with the sampled pose.
                    var rest = Rest(model, bone);
                    return poses[bone].Position + Vector3.Transform(
                        Vector3.Transform(corner - rest.Position, Quaternion.Conjugate(rest.Rotation)), poses[bone].Rotation);
                }
            }
        }

        // For a name that is missing this gives the number of bones, an index past the end, so the
        // lookup throws.
        int Index(string bone) => model.Bones.TakeWhile(b => b.Name != bone).Count();

        bool IsFoot(int bone) => model.Bones[bone].Name.StartsWith("foot", StringComparison.Ordinal);
    }

    private static Pose Rest(Model model, int bone)
    {
        var (_, parent, rest) = model.Bones[bone];
        return parent < 0 ? rest : rest.Within(Rest(model, parent));
    }

    private static Pose[] World(Model model, Clip clip, float time)
    {
        var poses = new Pose[model.Bones.Count];
        clip.Sample(time, model.Bones, poses);
        // Poses are replaced in place, which needs parents to stand before their children in the
        // list. Otherwise a child would be joined to a parent that is still relative to its own.
        for (var i = 0; i < poses.Length; i++)
        {
            if (model.Bones[i].Parent >= 0)
                poses[i] = poses[i].Within(poses[model.Bones[i].Parent]);
        }

        return poses;
    }

    private static Clip Make(string clips) => Read(clips).Clips["stand"];

    private static Model Read(string clips) => new ModelReader(path => path switch
    {
        "models/thing.txt" => "model thing rig=post\n  ball body color=808080",
        "rigs/post.txt" => Rig,
        "rigs/post/common.txt" => "stance arm=0,0,5\n" + clips,
        _ => null,
    }).Read("thing");

    private static Pose At(Clip clip, string bone, float time)
    {
        // The bones come from a second reading of the same rig, so they match the ones the clip
        // was made for in number and order.
        var bones = Read("clip stand length=1").Bones;
        var poses = new Pose[bones.Count];
        clip.Sample(time, bones, poses);
        return poses[bones.TakeWhile(b => b.Name != bone).Count()];
    }

    /// <summary>
    /// A quaternion and its negative are the same turn, hence the absolute value. The bound of
    /// 0.9999 allows about 1.6 degrees of difference.
    /// </summary>
    private static void Same(Quaternion expected, Quaternion actual) =>
        Assert.InRange(MathF.Abs(Quaternion.Dot(expected, actual)), 0.9999f, 1.0001f);
}
