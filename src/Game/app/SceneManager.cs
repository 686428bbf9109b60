using Engine;

namespace Game;

/// <summary>Knows the map that is loaded.</summary>
public sealed partial class SceneManager
{
    public static SceneManager Instance => Runtime.Current.Single<SceneManager>();

    public MapType mMapType { get; set; } = MapType.MT_None;

    public int CurMapID { get; set; }
}
