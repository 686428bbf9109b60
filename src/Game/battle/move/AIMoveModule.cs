using System.Numerics;
using Engine;

namespace Game;

/// <summary>Moves a unit to where its AI sends it. This one stands still; the others derive from it.</summary>
public class AIMoveModule : Component, IPassing
{
    public delegate void OnNoticeAIMoveStop();

    /// <summary>Raised by every stop, on arrival as well as on request.</summary>
    public event OnNoticeAIMoveStop? onNoticeAIMoveStop;

    /// <summary>In units a second.</summary>
    public float Speed { get => GetSpeed(); set => SetSpeed(value); }

    public float Radius { get => GetRadius(); set => SetRadius(value); }

    public float StoppingDistance { get => GetStoppingDistance(); set => SetStoppingDistance(value); }

    /// <summary>Walks through others instead of around them.</summary>
    public bool NoCollide { get => GetNoCollide(); set => SetNoCollide(value); }

    /// <summary>Readies the mover; its AI calls it once, before the first move.</summary>
    public virtual void OnStart(float speed)
    {
    }

    public virtual void AIMove(Vector3 targetPosition)
    {
    }

    public virtual void AIMoveStop()
    {
    }

    public virtual bool IsStop() => true;

    public virtual void SetSpeed(float speed)
    {
    }

    public virtual float GetSpeed() => -1;

    public virtual void SetRadius(float radius)
    {
    }

    public virtual float GetRadius() => -1;

    public virtual void SetStoppingDistance(float distance)
    {
    }

    public virtual float GetStoppingDistance() => -1;

    public virtual void SetNoCollide(bool bNoCollide)
    {
    }

    public virtual bool GetNoCollide() => false;

    public void NoticeAIControlMoveStop() => onNoticeAIMoveStop?.Invoke();
}
