using ClientCore;
using Engine;

namespace Game;

/// <summary>A page of the window in which things are taken apart or begin anew.</summary>
public abstract class RecyclePage : Component
{
    protected UGUI_EquipRecycleUI Window => Object.GetInParents<UGUI_EquipRecycleUI>()!;

    protected static Client? Client => GameUpdate.Instance.Client;

    /// <summary>Forgets what was chosen.</summary>
    internal abstract void Clear();

    /// <summary>The page is turned to.</summary>
    internal virtual void Show()
    {
    }

    /// <summary>Subscribes the handlers marked <see cref="HearsAttribute"/>; written by the generator.</summary>
    internal virtual void Listen(Scope scope)
    {
    }
}
