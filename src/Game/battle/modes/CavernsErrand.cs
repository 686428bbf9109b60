namespace Game;

/// <summary>A stage of the Caverns of Time.</summary>
public sealed class CavernsErrand : StageErrand
{
    public override bool HasConditions => false;

    public override bool EndsWithItsBoss => false;

    public override bool AnnouncesBosses => false;

    /// <summary>A victory takes an attempt, a defeat some time.</summary>
    public override bool CanBeRepeated(bool isWon) => isWon && UGUI_ActiveDungeonUI.attemptsLeft > 1;

    /// <summary>The list of events counts the attempts that are left, so it opens below the stage, too.</summary>
    public override void Return(bool isAgain)
    {
        base.Return(false);
        if (isAgain)
            base.Return(true);
    }
}
