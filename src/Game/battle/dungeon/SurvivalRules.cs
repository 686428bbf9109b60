using ClientCore;

namespace Game;

/// <summary>A siege in which the heroes hold out until its time is over.</summary>
public sealed class SurvivalRules(DungeonManager run) : SiegeRules(run)
{
    public override TimeLimit TimeLimit => TimeLimit.Wins;

    public override bool IsOneGroupAtATime => true;

    public override string HowNear => $"{Texts.Count(Run.mCurDungeonTime, "more second")} would have been enough.";
}
