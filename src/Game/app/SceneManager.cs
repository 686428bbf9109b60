using Engine;

namespace Game;

/// <summary>Knows the map that is loaded.</summary>
public sealed class SceneManager
{
    public static SceneManager Instance => Runtime.Current.Single<SceneManager>();

    public MapType mMapType { get; set; } = MapType.MT_None;

    /// <summary>The camera of the battle; none outside battles.</summary>
    public GameCamera? mGameCamera { get; set; }
}
