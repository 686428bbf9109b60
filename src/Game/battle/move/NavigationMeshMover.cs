using System.Numerics;
using Engine;

namespace Game;

/// <summary>Goes from corner to corner of a way over the navigation mesh. How a step is made is up to each mover.</summary>
public abstract class NavigationMeshMover : AIMoveModule
{
    /// <summary>How near counts as there, whatever the height.</summary>
    private const float Nearness = 0.2f;

    private const float FarthestPlace = 300;
    private const int UnitLayers = 1 << 8 | 1 << 16;

    /// <summary>Figures are wider than their bodies, and their weapons need to swing.</summary>
    private const float Room = 2;

    private float speed;
    private float radius = 0.3f;
    private float stoppingDistance;

    /// <summary>The corners that are still ahead.</summary>
    protected List<Vector3> mPath { get; } = [];

    /// <summary>A move is under way.</summary>
    protected bool mbMoveState { get; private set; }

    /// <summary>The end of the way: the goal, or the place nearest to it that the unit can get to.</summary>
    protected Vector3 mTargetPos { get; private set; }

    protected CharacterController? mController { get => field.OrNone(); private set; }

    /// <summary>What goes along the way.</summary>
    protected virtual SceneObject Walker => Object;

    public override void OnStart(float speed)
    {
        mbMoveState = false;
        mPath.Clear();
        mController = Get<CharacterController>();
        Speed = speed;
    }

    public override void AIMove(Vector3 targetPosition)
    {
        var navigation = Runtime.Single<Navigation>();
        if (!navigation.NearestPlace(targetPosition, FarthestPlace, out var place) ||
            !navigation.FindPath(Walker.Position, place, mPath))
        {
            Log.Error($"cann't find NavMesh move point {targetPosition} for {Object}");
            AIMoveStop();
            return;
        }

        mTargetPos = mPath[^1];
        mbMoveState = true;
    }

    public override void AIMoveStop()
    {
        mbMoveState = false;
        mPath.Clear();
        NoticeAIControlMoveStop();
    }

    public override bool IsStop() => !mbMoveState;

    public override void SetSpeed(float speed) => this.speed = speed;

    public override float GetSpeed() => speed;

    public override void SetRadius(float radius) => this.radius = radius;

    public override float GetRadius() => radius;

    public override void SetStoppingDistance(float distance) => stoppingDistance = distance;

    public override float GetStoppingDistance() => stoppingDistance;

    protected override void OnFrame()
    {
        if (!mbMoveState)
        {
            Stand();
            return;
        }

        if (IsNear(Object.Position, mTargetPos))
        {
            OnTargetReached();
            return;
        }

        var position = Walker.Position;
        if (mPath.Count > 0 && IsNear(position, mPath[0]))
            mPath.RemoveAt(0);
        Walk(mPath.Count > 0 ? mPath[0] - position : Vector3.Zero);
    }

    /// <summary>Goes on for one frame.</summary>
    /// <param name="way">To the next corner; zero at the end.</param>
    protected abstract void Walk(Vector3 way);

    protected virtual void OnTargetReached() => AIMoveStop();

    /// <summary>Called in every frame between two moves.</summary>
    protected virtual void Stand()
    {
    }

    /// <summary>The velocity that leads to the next corner and not beyond it.</summary>
    protected Vector3 VelocityAlong(Vector3 way) => way.Unit() * MathF.Min(speed, way.Length() / Clock.Delta);

    /// <summary>The velocity that keeps the unit out of others.</summary>
    protected Vector3 VelocityApart() =>
        mController is { } body ? Runtime.Single<Navigation>().Apart(body, UnitLayers, Room) : Vector3.Zero;

    protected static bool IsNear(Vector3 place, Vector3 other, float distance = Nearness)
    {
        var (x, z) = (place.X - other.X, place.Z - other.Z);
        return x * x + z * z < distance * distance;
    }
}
