using Engine;

namespace Game;

/// <summary>The figure that a new player gets to know first.</summary>
public sealed class CreatePlayer : Component
{
    public Animator? mAnimator;

    /// <summary>Lets it turn to the player.</summary>
    public void playTurnIdle() => mAnimator?.Play("OnTurnFace");
}
