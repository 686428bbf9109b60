using System.Numerics;

namespace Game;

public sealed partial class AIMonsterDungeonEscape
{
    /// <param name="time">The seconds that the unit stays where it is before it goes there.</param>
    public readonly record struct SRunWayInfo(float time, Vector3 pos);
}
