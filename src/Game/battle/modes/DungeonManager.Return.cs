using Engine;

namespace Game;

// Where a battle leads afterwards.
public sealed partial class DungeonManager
{
    public static DungeonManager Instance => Runtime.Current.Single<DungeonManager>();

    /// <summary>The screen that the last battle was begun from.</summary>
    public DungeonTypeToScene mDungeonTypeToScene { get; set; }
}
