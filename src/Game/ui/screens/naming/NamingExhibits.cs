/*
 * Shows the naming of a new player by loading the map for creating a role, rather than opening the
 * window itself.
 */
using Engine;

namespace Game;

/// <summary>A new player at the gate.</summary>
public sealed class NamingExhibits : IExhibits
{
    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        LiveWindow.Exhibit("CreatePlayerNameUI", static () => LiveWindow.WithTables(Open)),
    ];

    private static void Open()
    {
        SceneManager.Instance.StartLoadMap(SceneManager.Creation, MapType.MT_CreateRole);
    }
}
