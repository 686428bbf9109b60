using Engine;

namespace Game;

/// <summary>Sends armies along the roads of a map. It sits on the map's object "Building".</summary>
public abstract class ArmyElement : Component
{
    private static DungeonManager Fight => DungeonManager.Instance;

    /// <summary>Waits for seconds in which the battle doesn't stand still, and never beyond its end.</summary>
    protected Wait FightFor(double seconds) =>
        Wait.Until(() => !Fight.IsHeldUp && (seconds -= Clock.Delta) <= 0 && Fight.dungeonState == DungeonState.DS_Start);
}
