/*
 * Checks the components that animate an effect's look: colour, rotation, grey view and texture
 * offset. They share one runtime and one scene object; Light hangs a particle effect on that
 * object, a test adds the animation under scrutiny, and the runtime is advanced in fixed steps
 * while values are sampled. Several tests hide and show the object to see that the animation
 * starts over.
 */
using System.Numerics;
using Engine;

namespace Game.Tests;

public sealed class EffectAnimationTests : IDisposable
{
    /// <summary>
    /// Initialisers run from top to bottom, so the runtime is up before the scene object below is
    /// created.
    /// </summary>
    private readonly Runtime runtime = TestTables.Begin(new RuntimeOptions { FailFast = true });
    private readonly SceneObject effect = new("effect");

    public void Dispose() => runtime.Dispose();

    [Theory]
    [InlineData(true, "0.5 1 0.5 0 0.5")]
    [InlineData(false, "0.5 1 0.5 0 0")]
    public void AColourFadesByItsKeysAndAgainWhenItIsShownAgain(bool loop, string expected)
    {
        var look = Light("glow seconds=9").Look;
        // The keys are pairs of time and alpha: 0 at 0 s, 1 at 0.4 s, 0 at 0.8 s. Samples every
        // 0.2 s give 0.5, 1, 0.5, 0; the fifth, at 1 s, is 0.5 again in a loop and 0 otherwise.
        effect.Add(new AlphaAnimation { loop = loop, alphas = [0, 0, 0.4f, 1, 0.8f, 0] });
        Assert.Equal(expected, Watch());
        effect.SetActive(false);
        runtime.Advance(0.3);
        effect.SetActive(true);
        Assert.Equal(expected, Watch());

        string Watch() => string.Join(' ', Enumerable.Range(0, 5).Select(_ =>
        {
            runtime.Advance(0.2);
            return MathF.Round(look.Color.A, 1);
        }));
    }

    [Fact]
    public void AnEffectTurnsInItsTimeAndFromTheStartWhenItIsShownAgain()
    {
        Light("glow seconds=9");
        effect.Add(new ParticleSelfRotating { startTime = 1, endTime = 2, angle = 90, axis = PSRAxis.AXIX_Y });
        foreach (var _ in (int[])[1, 2])
        {
            // Samples fall at 1, 1.5, 2 and 2.5 s: the turn has not begun, is half done, is
            // complete, and then holds at 90 degrees.
            Assert.Equal([0, 45, 90, 90], Enumerable.Range(0, 4).Select(i =>
            {
                runtime.Advance(i == 0 ? 1 : 0.5);
                return (int)MathF.Round(effect.LocalDegrees.Y);
            }));
            effect.SetActive(false);
            effect.SetActive(true);
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void TheViewIsGreyBeforeAMovieAndAfterwardsAsItWas(bool wasGrey)
    {
        var eye = new SceneObject("eye");
        var camera = eye.Add<Camera>();
        if (wasGrey)
            eye.Add<GreyEffect>();
        var cover = eye.Add(new FightUIBlackScreen { white = 0 });
        runtime.Advance();
        Assert.True(camera.IsGrey);
        // Removing the cover must undo only its own grey; a view that had a GreyEffect before
        // stays grey.
        cover.Destroy();
        runtime.Advance();
        Assert.Equal(wasGrey, camera.IsGrey);
    }

    [Fact]
    public void PatternsRunCellByCell()
    {
        var look = Light("glow seconds=0.8").Look;
        // Eight cells in 0.8 s make 0.1 s per cell. Cells are 1/4 wide and 1/2 high, and the run
        // starts at (0, 0.5), going on to (0, 0) after four cells.
        effect.Add(new ParticleSheetAnimation { tileX = 4, tileY = 2 });
        var cells = new List<Vector2>();
        for (var i = 0; i < 8; i++)
        {
            runtime.Advance(0.1);
            cells.Add(look.TextureOffset);
        }

        // Repeats and the starting cell are dropped, so the check does not depend on which step
        // the first change falls on.
        Assert.Equal([new(0.25f, 0.5f), new(0.5f, 0.5f), new(0.75f, 0.5f), new(0, 0)], cells.Distinct().SkipWhile(static c => c == new Vector2(0, 0.5f)).Take(4));

        var beam = new SceneObject("beam");
        var line = beam.Add<ModelRenderer>();
        beam.Add(new LightEffect { mOffset = 0.25f, mSpeed = 2 });
        // Two steps per sample match a speed of 2. The offset grows by 0.25 and wraps from 0.75 to
        // 0 instead of reaching 1.
        Assert.Equal([0, 0.25f, 0.5f, 0.75f, 0], Enumerable.Range(0, 5).Select(_ =>
        {
            runtime.Advance();
            runtime.Advance();
            return line.Look.TextureOffset.Y;
        }));
    }

    /// <summary>
    /// The line break and indent make the part a child of the "effect light" node, and [0] takes
    /// that node as the effect to read.
    /// </summary>
    private ParticleEffect Light(string part) =>
        effect.Add(new ParticleEffect { Effect = Effect.Read(NodeReader.Read("effect light\n  " + part, "light")[0]) });
}
