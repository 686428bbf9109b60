using Engine;

namespace Game;

/// <summary>One reason for a battle to stand still. It ends with the component that asked for it.</summary>
internal sealed class BattlePause(Component owner, bool stopsBlows) : IDisposable
{
    private bool isOver;

    public bool IsKept => !isOver && owner.Exists() && owner.Object.IsActive;

    public bool StopsBlows => stopsBlows;

    public void Dispose() => isOver = true;
}
