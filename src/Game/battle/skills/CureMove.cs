using System.Numerics;
using Engine;

namespace Game;

/// <summary>Lets an effect go in an arc from one object to another.</summary>
public sealed class CureMove : Component
{
    private const float Seconds = 1;

    public SceneObject? startPos;
    public SceneObject? endPos;

    /// <summary>It is on its way.</summary>
    public bool mStart;

    /// <summary>Goes below the straight line instead of above it.</summary>
    public bool mConcave;

    private float progress;

    public void Init(SceneObject star, SceneObject end, bool bConcave) =>
        (startPos, endPos, mConcave, mStart, progress) = (star, end, bConcave, true, 0);

    protected override void OnStep()
    {
        if (!mStart || !startPos.Exists() || !endPos.Exists())
            return;
        progress = MathF.Min(1, progress + Clock.Delta / Seconds);
        var bend = (startPos.Position + endPos.Position) / 2 + Vector3.UnitY * (mConcave ? -2 : 2);
        Object.Position = BezierCurve.Instance.PathAlgorithm(progress, [startPos.Position, bend, endPos.Position]);
    }
}
