using ClientCore;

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

    private static string NameOf(string path) => Path.GetFileNameWithoutExtension(path);
}
