namespace Game;

/// <summary>Monsters come for the heroes wherever these are.</summary>
public class SiegeRules(DungeonManager run) : DungeonRules(run)
{
    public override float? Sight => 150;
}
