using System.Numerics;
using Engine;

namespace Game;

/// <summary>Keeps a number or a word over its unit, for as long as it can be read.</summary>
public sealed class ActorName() : UnitFollower(2)
{
    private Label? mLabel;

    protected override Vector2 Spread => new(1.5f, 0.6f);

    protected override void OnCreate() => mLabel = Object.GetInChildren<Label>(withInactive: true).FirstOrDefault();

    protected override void OnStep()
    {
        base.OnStep();
        Point.IsEnabled = mLabel is null or { IsEnabled: true };
    }
}
