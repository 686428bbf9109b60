using System.Numerics;
using Engine;

namespace Game;

// Where the unit goes, by itself or by force.
public partial class ActorBase
{
    /// <summary>Readies the figure for a way that something else moves it along.</summary>
    public virtual bool RunState() => false;

    /// <summary>One step in a direction.</summary>
    public virtual bool Run(Vector3 moveDirection) => false;

    /// <summary>Follows the player's stick.</summary>
    public virtual void RunTo(Vector3 moveDirection)
    {
    }

    public void RunTOWithoutAct(Vector3 targetPos)
    {
    }

    public virtual void RunToPoint(Vector3 point)
    {
    }

    public virtual void StopRunToPoint()
    {
    }

    public virtual void RunStop() => mAnimator?.SetBool(_paramisRun, false);

    public void OnAiMoveStop() => mAnimator?.SetBool(_paramisRun, false);

    public virtual void RotateTo(Vector3 angle)
    {
    }

    public void setMove(bool canMove) => mCanMove = canMove;

    public void setAttack(bool canAttack) => mCanAttack = canAttack;

    public void StopAIMove()
    {
    }

    public void StoryMoveTo(Vector3 targetPos, float fSpeed)
    {
    }

    public void StoryAnimMoveTo(Vector3 targetPos, float fSpeed)
    {
    }

    /// <summary>Puts the unit somewhere and ends its way.</summary>
    public void StorySetPosition(Vector3 pos)
    {
        mIsMoving = mIsStoryMovingState = false;
        mAnimator?.SetBool(_paramisRun, false);
        Object.Position = pos;
    }

    /// <summary>Pulls the unit towards a point.</summary>
    public virtual void hitBack(Vector3 tarPos, float fHitBack, bool bFall)
    {
    }

    /// <summary>Knocks the unit away from an attacker.</summary>
    public virtual void hitBack(ActorBase? actor, float fHitBack, bool bFall)
    {
    }

    public void hitBackUpdate() => mbHitBackState = false;

    public Vector3 getForwardPositionByRange(float fRange) => Object.Position + Object.Forward * fRange;

    public Vector3 getBackPositionByRange(float fRange) => Object.Position - Object.Forward * fRange;
}
