namespace Game;

/// <summary>A stage of the Caverns of Time.</summary>
public sealed class CavernsErrand : StageErrand
{
    public override bool HasConditions => false;

    public override bool EndsWithItsBoss => false;

    public override bool AnnouncesBosses => false;

    public override void Return(bool isAgain)
    {
        Open("ActiveDungeonUI");
        if (isAgain)
            Open("DungeonInfoUI");
    }
}
