namespace Game;

/// <summary>A siege in which the heroes hold out until its time is over.</summary>
public sealed class SurvivalRules(DungeonManager run) : SiegeRules(run)
{
    public override bool IsWonByTime => true;

    public override bool IsOneGroupAtATime => true;
}
