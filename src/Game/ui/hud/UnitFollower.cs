using System.Numerics;
using Engine;

namespace Game;

/// <summary>Keeps something of the battle screen over a unit. It goes when the unit's object does.</summary>
/// <param name="height">How far above the unit it is until it is told otherwise.</param>
public abstract class UnitFollower(float height) : Component
{
    private const int Tries = 20;

    private Vector3 mRandomOffset;

    /// <summary>Whom it follows; with none it goes.</summary>
    public SceneObject? target
    {
        private get => Point.Target.OrNone();
        set
        {
            Point.Target = value;
            Arrange();
        }
    }

    /// <summary>To the side of the unit, in the scene's units.</summary>
    public float OffsetX { get; set => Set(out field, value); }

    /// <summary>Above the unit, in the scene's units.</summary>
    public float OffsetY { get; set => Set(out field, value); } = height;

    /// <summary>How far a random offset reaches to each side.</summary>
    protected abstract Vector2 Spread { get; }

    protected PointFollower Point => this.GetOrAdd<PointFollower>();

    /// <summary>Moves it a little, so that several over one unit don't cover each other.</summary>
    public void setRandomOffset()
    {
        var random = Runtime.Random;
        mRandomOffset = new Vector3(Spread * new Vector2(random.NextSingle() * 2 - 1, random.NextSingle() * 2 - 1), 0);
        Arrange();
    }

    /// <summary>
    /// Moves it to where none of the others is, or as far from them as its spread allows. That takes no more of chance than one place does: a fight goes on alike,
    /// whatever is seen of it.
    /// </summary>
    /// <param name="room">How much each of them takes on the canvas.</param>
    internal void FindPlace(IReadOnlyList<UnitFollower> others, Vector2 room)
    {
        setRandomOffset();
        if (Camera.Main is not { } camera)
            return;
        var (best, most) = (mRandomOffset, Gap());
        for (var tries = 1; tries < Tries && most < 1; tries++)
        {
            // These steps fill a plane evenly.
            mRandomOffset = new Vector3(Step(mRandomOffset.X, Spread.X, 0.7549f), Step(mRandomOffset.Y, Spread.Y, 0.5698f), 0);
            Arrange();
            if (Gap() is var gap && gap > most)
                (best, most) = (mRandomOffset, gap);
        }

        mRandomOffset = best;
        Arrange();

        static float Step(float from, float reach, float share) => from + 2 * reach * share is var to && to > reach ? to - 2 * reach : to;

        // Below 1 it covers something.
        float Gap()
        {
            var (place, gap) = (PlaceIn(camera), float.MaxValue);
            for (var i = 0; i < others.Count; i++)
            {
                var apart = Vector2.Abs(others[i].PlaceIn(camera) - place) / room;
                gap = MathF.Min(gap, MathF.Max(apart.X, apart.Y));
            }

            return gap;
        }
    }

    protected override void OnStep()
    {
        if (target is null)
            Object.Destroy();
    }

    private void Set(out float field, float value)
    {
        field = value;
        Arrange();
    }

    private Vector2 PlaceIn(Camera camera) => target is { } unit && camera.ToView(unit.Position + Point.Offset) is var view
        ? new Vector2(view.X * Screen.CanvasWidth, view.Y * Screen.CanvasHeight)
        : new Vector2(float.MaxValue);

    private void Arrange() => Point.Offset = mRandomOffset + new Vector3(OffsetX, OffsetY, 0);
}
