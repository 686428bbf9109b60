/*
 * Checks particle effects by the quads that they hand to a camera. Play turns lines of effect text
 * into a ParticleEffect on a new object, Runtime.Advance moves time, and Pieces asks the
 * EffectStage for the quads seen at a moment, by default now. The runtime is made before the
 * camera and lives for one test. An Advance without a number is one frame of a thirtieth of a
 * second, on which the trail's numbers rest.
 */
using System.Numerics;

namespace Engine.Tests;

public sealed class EffectTests : IDisposable
{
    private readonly Runtime runtime = new(new RuntimeOptions { FailFast = true });
    private readonly Camera camera;

    public EffectTests()
    {
        camera = new SceneObject("camera") { Position = new Vector3(0, 1, -10) }.Add<Camera>();
        camera.Object.Snap();
    }

    public void Dispose() => runtime.Dispose();

    [Fact]
    public void ABurstFliesApartFallsAndFades()
    {
        Play("burst count=8 seconds=1 speed=2 drag=0 gravity=10 size=0.2 colors=ffffff,ff0000 glow=no");
        runtime.Advance(0.5);
        var pieces = Pieces();
        Assert.Equal(8, pieces.Length);
        foreach (var piece in pieces)
        {
            var middle = (piece.A + piece.C) / 2;
            // After half a second at speed 2 a piece is 1 away from the centre, which itself has
            // fallen by 10 × 0.5² / 2 = 1.25.
            Assert.Equal(1, Vector3.Distance(middle, new Vector3(0, -1.25f, 0)), 0.02f);
            // Halfway from white to red, with alpha in the highest byte and red in the lowest.
            Assert.Equal(0xff8080ffu, piece.Left);
        }

        runtime.Advance(0.6);
        Assert.Empty(Pieces());
    }

    /// <summary>
    /// A round piece is moved towards the eye by half its size, so that it does not sink into what
    /// stands at its centre, and is made smaller to match. From 10.05 away it comes to 9.05, and
    /// its side of 2 shrinks to about 1.8, which looks the same to the camera.
    /// </summary>
    [Fact]
    public void ARoundPieceLiesWhereItsFrontIsAndLooksAsLargeAsEver()
    {
        Play("glow size=2 seconds=1");
        runtime.Advance();
        var piece = Assert.Single(Pieces());
        var eye = camera.Object.Position;
        var distance = Vector3.Distance(eye, (piece.A + piece.C) / 2);
        Assert.Equal(eye.Length() - 1, distance, 0.01f);
        Assert.Equal(2 / eye.Length(), Vector3.Distance(piece.A, piece.B) / distance, 0.01f);
    }

    [Fact]
    public void TheSameRunLooksTheSameAndDrawingChangesNothing()
    {
        Play("smoke");
        runtime.Advance(0.3);
        var once = Pieces();
        // The result is dropped on purpose: asking for an earlier moment must not disturb what the
        // next call returns for the present one.
        Pieces(runtime.Clock.Time - 0.02);
        Assert.Equal(once, Pieces());
    }

    [Fact]
    public void AllEffectsBelowPlayAndStopTogetherAndBeginAnewWithTheirObject()
    {
        var outer = Play("stream loops=yes seconds=0.5");
        var inner = Play("burst count=5 seconds=0.3", outer.Object);
        // A loop has no end, so its duration is infinite, while its pieces live 0.5 seconds; a
        // burst emits at once and lasts 0.
        Assert.Equal((float.PositiveInfinity, 0.5f, 0f), (outer.Duration, outer.Lifetime, inner.Duration));
        runtime.Advance(1);
        Assert.Equal((false, true), (outer.IsStopped, inner.IsStopped));

        // Playing the outer effect starts the finished inner one again.
        outer.Play();
        runtime.Advance();
        Assert.False(inner.IsStopped);
        outer.Stop();
        runtime.Advance(0.4);
        // After Stop nothing new is emitted, but the effect counts as stopped only once its last
        // pieces are gone: not after 0.4 seconds, but after 0.6, with a lifetime of 0.5.
        Assert.False(outer.IsStopped);
        runtime.Advance(0.2);
        Assert.True(outer.IsStopped);
        Assert.Empty(Pieces());

        outer.Object.SetActive(false);
        runtime.Advance();
        outer.Object.SetActive(true);
        // Switching the object off and on starts both effects from time zero, even though the
        // outer one had been stopped.
        Assert.Equal((false, false, 0f), (outer.IsStopped, inner.IsStopped, outer.PlayTime));
    }

    [Fact]
    public void ACameraSeesOnlyItsLayers()
    {
        Play("glow").Object.Layer = 5;
        runtime.Advance();
        Assert.Single(Pieces());
        // Clears bit 5 and leaves the other layers visible.
        camera.LayerMask = ~(1 << 5);
        Assert.Empty(Pieces());
    }

    [Fact]
    public void ATrailLiesWhereItsObjectWas()
    {
        var effect = Play("trail seconds=0.2 width=0.4");
        for (var i = 0; i < 30; i++)
        {
            effect.Object.Position += new Vector3(0.1f, 0, 0);
            runtime.Advance();
        }

        var along = Pieces().SelectMany(static p => (Vector3[])[p.A, p.B]).Select(static p => p.X).ToList();
        // Thirty steps of 0.1 end at 3. The trail reaches back 0.2 seconds, which is six frames or
        // 0.6, to 2.4; the tolerance allows for about one step.
        Assert.Equal(3, along.Max(), 0.11f);
        Assert.Equal(2.4f, along.Min(), 0.11f);
    }

    [Fact]
    public void ASwingDrawsTheWayOfTheHandAndFadesBehindIt()
    {
        var figure = new SceneObject("figure");
        figure.Add(new ModelRenderer { Model = Figure.WithClips(("attack1", 1, false)) });
        figure.Add(new Animator { Graph = AnimatorGraph.Read(NodeReader.Read("graph g\n  state attack1", "g")[0]) });
        runtime.Advance(0.2);
        Play("swing on=hand seconds=0.2 for=0.4", figure);
        runtime.Advance(0.3);
        var pieces = Pieces();
        // Reach is measured from (0,1,0), the point that the hand turns around: the blade covers
        // 0.3 to 1.4. The last quad is the newest.
        Assert.Equal((1.4f, 0.3f), (Reach(pieces[^1].C), Reach(pieces[^1].B)));
        // The hand turns 90 degrees a second and is now at 45; the tail is 0.2 seconds older,
        // hence about 27.
        Assert.InRange(Angle(pieces[0].D), 25, 28);
        Assert.Equal(45, Angle(pieces[^1].C));
        runtime.Advance(0.2);
        // The swing draws for 0.4 seconds and began at 0.2, so its front stops at 0.6 seconds,
        // which is 54 degrees, although the hand moves on.
        Assert.Equal(54, Angle(Pieces()[^1].C));
        runtime.Advance(0.2);
        // 0.7 seconds after its start even the youngest part, drawn at 0.4, has outlived its 0.2.
        Assert.Empty(Pieces());

        float Reach(Vector3 point) => MathF.Round(Vector3.Distance(point, Vector3.UnitY), 2);
        int Angle(Vector3 point) => (int)MathF.Round(MathF.Atan2(point.Y - 1, point.X) * 180 / MathF.PI);
    }

    [Fact]
    public void EveryKindOfPartIsMadeOfFinitePieces()
    {
        Play("slash", "beam", "ring", "glow", "smoke", "burst level=yes", "stream shape=Flame stretch=0.1 speed=0");
        for (var i = 0; i < 20; i++)
        {
            runtime.Advance();
            foreach (var piece in Pieces())
                Assert.True(float.IsFinite((piece.A + piece.B + piece.C + piece.D).Length()));
        }
    }

    [Fact]
    public void AMissingEffectIsNoneAndAWrongOneIsToldWithItsPlace()
    {
        var library = runtime.Single<EffectLibrary>();
        library.Add(NodeReader.Read("effect boom\n  glow", "e"));
        Assert.NotNull(library.Find("boom"));
        Assert.Null(library.Find("nothing"));
        // The number in brackets is the line in the source named "e", so authors can find the
        // misspelt word.
        Assert.Equal("e(2): error: \"sped\" says nothing about a part",
            Assert.Throws<ContentException>(() => Effect.Read(NodeReader.Read("effect a\n  burst sped=3", "e")[0])).Message);
    }

    [Fact]
    public void EveryShapeCoversAPartOfItsSquareAndStaysWithinIt()
    {
        foreach (var shape in Enum.GetValues<EffectShape>())
        {
            var sum = 0f;
            for (var i = 0; i < 32 * 32; i++)
            {
                // Samples the middle of each cell of a 32 by 32 grid; the sum over 1024 samples is
                // then the average cover.
                var cover = EffectShapes.Cover(shape, (i % 32 + 0.5f) / 32, (i / 32 + 0.5f) / 32);
                Assert.InRange(cover, 0, 1);
                sum += cover;
            }

            Assert.InRange(sum / (32 * 32), 0.01f, 0.9f);
            // The middle of the edge at v = 1 must be empty, or the shape would look cut off
            // there.
            Assert.Equal(0, EffectShapes.Cover(shape, 0.5f, 1), 0.01f);
        }
    }

    [Theory]
    [InlineData(EffectShape.Heart, 0.14f, 0.49f)]
    [InlineData(EffectShape.Sheet, 0.5f, 0.5f)]
    [InlineData(EffectShape.Sheet, 0.06f, 0.94f)]
    public void WhatFliesIsFullUpToItsSides(EffectShape shape, float u, float v) => Assert.Equal(1, EffectShapes.Cover(shape, u, v), 0.01f);

    private static ParticleEffect Play(string part, SceneObject parent) =>
        new SceneObject("effect", parent).Add(new ParticleEffect { Effect = Describe(part) });

    private static ParticleEffect Play(params string[] parts) =>
        new SceneObject("effect").Add(new ParticleEffect { Effect = Describe(parts) });

    /// <summary>
    /// Puts the parts as indented lines below one effect node and reads the first node of the
    /// result.
    /// </summary>
    private static Effect Describe(params string[] parts) =>
        Effect.Read(NodeReader.Read("effect test\n  " + string.Join("\n  ", parts), "test")[0]);

    /// <summary>
    /// The array is a copy of its own, so a test can keep it and compare it with a later call.
    /// </summary>
    private EffectQuad[] Pieces(double? moment = null) =>
        runtime.Single<EffectStage>().Pieces(camera, moment ?? runtime.Clock.Time).ToArray();
}
