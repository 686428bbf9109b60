using System.Numerics;
using Engine;

namespace Game;

/// <summary>Something thrown, which flies in an arc, upwards and to the side. A living target takes the end of its way along.</summary>
public abstract class ThrownSkill : SkillBase
{
    /// <summary>Where it comes down.</summary>
    public Vector3 endPoint;

    /// <summary>Units a second at the start.</summary>
    public float speed;

    /// <summary>Units a second at the end.</summary>
    public float endSpeed;

    /// <summary>How high the arc is.</summary>
    public float maxY;

    /// <summary>How far the arc bends to the side.</summary>
    public float maxXZ;

    private Arc? arc;

    /// <summary>Whom it was thrown at.</summary>
    protected PlacedActor Target { get; private set; }

    /// <param name="target">None leaves it to <see cref="endPoint"/>.</param>
    protected void Throw(SceneObject? target)
    {
        Target = new PlacedActor(target.OrNone()?.Get<ActorBase>());
        endPoint = target.OrNone()?.Position ?? endPoint;
        arc = new Arc(Object.Position, endPoint, speed, endSpeed, maxY, maxXZ);
        mbStart = true;
    }

    /// <summary>Turns it before it goes on to its next place.</summary>
    protected abstract void TurnTo(Vector3 place);

    protected abstract void Arrive();

    protected override void OnStep()
    {
        if (!mbStart)
            return;
        if (Target.Actor is { mIsAlive: true } target)
            endPoint = target.Object.Position;
        if (arc?.Next(endPoint, Clock.Delta) is not { } place)
        {
            mbStart = false;
            Arrive();
            return;
        }

        TurnTo(place);
        Object.Position = place;
    }
}
