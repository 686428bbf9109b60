namespace Game;

/// <summary>A stage of an event whose team is chosen anew for each battle.</summary>
public sealed class ActivityErrand : CavernsErrand
{
    public override DungeonInfoType PageKind => DungeonInfoType.T_ActivityInfoType;

    public override bool BeginsWithTeam => true;
}
