using System.Numerics;
using Engine;

namespace Game;

/// <summary>Lets an unseen proxy go ahead and the unit follow it softly.</summary>
public sealed class NavigationMeshesAIMove : NavigationMeshesAIMove_2
{
    /// <summary>The share of the way to the proxy that the unit makes up for in a second.</summary>
    private const float Haste = 3;

    private SceneObject? proxy;

    protected override SceneObject Walker => proxy ?? Object;

    public override void OnStart(float speed)
    {
        base.OnStart(speed);
        var parent = new SceneObject("AITempParent", Object.Parent) { LocalPose = Object.LocalPose };
        Object.SetParent(parent);
        Object.LocalPose = Pose.Identity;
        proxy = new SceneObject("proxy", parent);
    }

    public override void AIMoveStop()
    {
        proxy?.LocalPose = Object.LocalPose;
        base.AIMoveStop();
    }

    protected override void Walk(Vector3 way)
    {
        base.Walk(way);

        // The proxy waits at the end until the unit is there as well.
        Object.Position = Vector3.Lerp(Object.Position, Walker.Position, MathF.Min(1, Haste * Clock.Delta));
        Object.Rotation = Walker.Rotation;
    }

    protected override void OnDestroy()
    {
        if (Object.IsDestroyed || Object.Parent is not { Name: "AITempParent" } parent)
            return;
        Object.SetParent(parent.Parent);
        parent.Destroy();
    }
}
