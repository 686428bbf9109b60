/*
 * Moves toward its target at 5 units a second while that is more than 3 away, and rests when
 * closer or without a target.
 */
using Engine;

namespace Game;

/// <summary>Walks after something that gets too far away.</summary>
public sealed class followPlayerObj : Component
{
    private const float Leash = 3;
    private const float Speed = 5;

    public SceneObject? mTarget;

    protected override void OnStep()
    {
        if (!mTarget.Exists())
            return;
        var way = mTarget.Position - Object.Position;
        if (way.Length() > Leash)
            Object.Position += way.Unit() * Clock.Delta * Speed;
    }
}
