using System.Numerics;

namespace Game;

/// <summary>Glides the unit's object along the way, also one without a body, and halts at its stopping distance.</summary>
public class NavigationMeshesAIMove_2 : NavigationMeshMover
{
    private bool mbNoCollide;

    public override void SetNoCollide(bool bNoCollide) => mbNoCollide = bNoCollide;

    public override bool GetNoCollide() => mbNoCollide;

    protected override void Walk(Vector3 way)
    {
        if (Vector3.Distance(Walker.Position, mTargetPos) <= StoppingDistance)
            return;
        Walker.LookAt(Walker.Position + way with { Y = 0 });
        Walker.Position += (VelocityAlong(way) + (mbNoCollide ? Vector3.Zero : VelocityApart())) * Clock.Delta;
    }
}
