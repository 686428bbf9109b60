using System.Numerics;
using Engine;

namespace Game;

/// <summary>An arrow that flies to a point and tells its owner whom it touches on the way.</summary>
public sealed class sacredArrow : SkillBase
{
    /// <summary>Whose arrow it is.</summary>
    public ActorBase? mScript;

    private Vector3 mTargetPos;
    private float mSpeed = 1;
    private string mPath = "";

    /// <param name="szPath">The pool that the arrow goes back to.</param>
    public void setTarget(ActorBase? actor, Vector3 targetPos, float fSpeed, string szPath)
    {
        (mTargetPos, mSpeed, mPath) = (targetPos, fSpeed, szPath);
        mbStart = true;
    }

    protected override void OnStep()
    {
        if (!mbStart || !FlyTo(mTargetPos, mSpeed))
            return;
        mbStart = false;
        GameManager.Instance.recycleActorEffect(mPath, Object);
    }

    protected override void OnContactEnter(SceneObject other)
    {
        if (mbStart)
            mScript.OrNone()?.OnGameCollisionEnter(other);
    }
}
