using Engine;

namespace Game;

/// <summary>Lets a unit act by the rules of its kind.</summary>
public class AIOnCharacter : Component, IPassing
{
    /// <summary>Stops the way that the unit follows.</summary>
    public void MoveStop()
    {
    }

    /// <summary>The unit was hit by somebody of the player's side.</summary>
    public virtual void NoticeAroundBeAttacked(ActorBase AttackTarget, float distance)
    {
    }
}
