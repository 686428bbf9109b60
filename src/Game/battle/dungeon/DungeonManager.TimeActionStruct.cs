using ClientCore;

namespace Game;

public sealed partial class DungeonManager
{
    /// <summary>A group of monsters that is on its way.</summary>
    /// <param name="time">The game time at which it comes.</param>
    public readonly record struct TimeActionStruct(double time, Dungeon.DAMonsterAtTime action);
}
