namespace Game;

/// <summary>A challenge dungeon, whose reward is for the victory alone.</summary>
public sealed class ChallengeErrand : StageErrand
{
    public override DungeonInfoType PageKind => DungeonInfoType.T_ChallengeDungeon;

    public override string Task => "Defeat the boss and clear the stage.";

    public override string AttemptsCaption => "";

    public override bool HasConditions => false;
}
