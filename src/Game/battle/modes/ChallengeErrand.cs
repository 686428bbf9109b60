namespace Game;

/// <summary>A challenge dungeon, whose reward is for the victory alone.</summary>
public sealed class ChallengeErrand : StageErrand
{
    public override bool HasConditions => false;
}
