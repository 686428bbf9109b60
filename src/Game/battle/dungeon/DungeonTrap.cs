using System.Globalization;
using Engine;

namespace Game;

/// <summary>Springs the trap by whose number the map calls the object above, whoever steps on it.</summary>
public sealed class DungeonTrap : Component
{
    protected override void OnContactEnter(SceneObject other)
    {
        if (other.Get<ActorBase>() is { } unit && int.TryParse(Object.Parent?.Name, CultureInfo.InvariantCulture, out var trap))
            DungeonManager.Instance.onEnterTrap(trap, unit);
    }
}
