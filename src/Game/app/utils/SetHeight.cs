using System.Numerics;
using Engine;

namespace Game;

/// <summary>Lets the keys Q and E raise and lower an object.</summary>
public sealed class SetHeight : Component
{
    /// <summary>Units a second.</summary>
    public float val = 1;

    protected override void OnFrame()
    {
        var input = Runtime.Single<Input>();
        var direction = (input.IsHeld(Key.Q) ? 1 : 0) - (input.IsHeld(Key.E) ? 1 : 0);
        if (direction != 0)
            Object.Position += new Vector3(0, direction * val * Clock.Delta, 0);
    }
}
