using ClientCore;
using Engine;

namespace Game;

/// <summary>One way to a map, with the models that it waits for. Late answers of an earlier way don't count for it.</summary>
internal sealed class MapLoad
{
    private readonly HashSet<string> models = [];

    /// <summary>True when no model is on its way; one that cannot be loaded, or that somebody releases, holds nothing up.</summary>
    public bool HasModels => !models.Any(static path => GameObjectPoolMgr.Instance.IsLoading(path, NameOf(path)));

    /// <summary>Gets the model of a hero or monster ready, unless that was asked for before.</summary>
    public void Prepare(int card)
    {
        var path = CardTemplateSet.Instance.getCardTemplate(card).ModelUrl;
        if (path.Length > 0 && models.Add(path))
            GameObjectPoolMgr.Instance.Prepare(path, NameOf(path));
    }

    /// <summary>Has made beside the game what a battle will need, while the player still thinks about it.</summary>
    public static void ReadAhead(int map) => Library.ReadAhead($"map/{NameOf(map)}");

    /// <inheritdoc cref="ReadAhead(int)"/>
    public static void ReadAhead(IEnumerable<int> cards)
    {
        foreach (var path in cards.Select(static card => CardTemplateSet.Instance.getCardTemplate(card).ModelUrl).Where(static path => path.Length > 0))
            Library.ReadAhead(path);
    }

    /// <summary>The scene of a map: its own or, where it has none, that of its last two digits.</summary>
    public static string NameOf(int map) =>
        Runtime.Current.Single<Packages>().ReadText($"map/map{map:000}.txt") is null ? $"map{map % 100:000}" : $"map{map:000}";

    private static ModelLibrary Library => Runtime.Current.Single<ModelLibrary>();

    private static string NameOf(string path) => Path.GetFileNameWithoutExtension(path);
}
