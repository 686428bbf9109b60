using System.Numerics;
using Engine;

namespace Game;

/// <summary>Keeps something of the battle screen over a unit. It goes when the unit's object does.</summary>
/// <param name="height">How far above the unit it is until it is told otherwise.</param>
public abstract class UnitFollower(float height) : Component
{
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

    private void Arrange() => Point.Offset = mRandomOffset + new Vector3(OffsetX, OffsetY, 0);
}
