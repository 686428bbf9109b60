using Engine;

namespace Game;

/// <summary>A new player at the gate.</summary>
public sealed class NamingExhibits : IExhibits
{
    public IEnumerable<Exhibit> List(GalleryContent content) =>
    [
        LiveWindow.Exhibit("CreatePlayerNameUI", static () => GameUpdate.Instance.Run(Open())),
    ];

    private static IEnumerator<Wait?> Open()
    {
        for (var steps = LiveWindow.LoadTables(); steps.MoveNext();)
            yield return steps.Current;
        SceneManager.Instance.StartLoadMap(SceneManager.Creation, MapType.MT_CreateRole);
    }
}
