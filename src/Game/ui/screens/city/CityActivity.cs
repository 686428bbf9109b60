using Engine;

namespace Game;

/// <summary>The icon of a running activity on the city's screen.</summary>
/// <param name="First">The activity's id, the first one of several that share the icon.</param>
/// <param name="Icon">Seen while the activity runs; none where something else decides that.</param>
/// <param name="Dot">Seen while a reward waits; none for an icon without one.</param>
internal sealed record CityActivity(int First, Func<UGUI_MainUI, SceneObject>? Icon, Func<UGUI_MainUI, SceneObject>? Dot = null)
{
    /// <summary>The last id that shares the icon.</summary>
    public int Last { get; init; } = First;

    /// <summary>Those who have just begun see it from this level on.</summary>
    public int Level { get; init; }

    /// <summary>The one of them whose rewards light no dot.</summary>
    public int Silent { get; init; }

    public bool Holds(int id) => id >= First && id <= Last;
}
