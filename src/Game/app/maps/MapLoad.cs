using ClientCore;
using Engine;

namespace Game;

/// <summary>One way to a map, with the models that it waits for. Late answers of an earlier way don't count for it.</summary>
internal sealed class MapLoad
{
    private readonly HashSet<string> models = [];
    private int missing;

    /// <summary>True when no model is on its way; one that cannot be loaded holds nothing up.</summary>
    public bool HasModels => missing == 0;

    /// <summary>Gets the model of a hero or monster ready, unless that was asked for before.</summary>
    public void Prepare(int card)
    {
        var path = CardTemplateSet.Instance.getCardTemplate(card).ModelUrl;
        if (path.Length == 0 || !models.Add(path))
            return;
        missing++;
        GameObjectPoolMgr.Instance.Prepare(path, Path.GetFileNameWithoutExtension(path), (_, _, _, _) => missing--);
    }
}
