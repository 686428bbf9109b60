using System.Numerics;
using Engine;

namespace Game;

/// <summary>An effect that hangs on an object until whoever shows it gives it back.</summary>
/// <param name="path">Where it rests afterwards.</param>
public sealed class PooledEffect(string path, SceneObject? obj)
{
    private SceneObject? obj = obj;

    /// <summary>None once it was given back or went with the object that it hung on.</summary>
    public SceneObject? Object => obj.OrNone();

    /// <summary>Shows an effect that rests under a path, else a copy of the template.</summary>
    /// <returns>None when there is neither.</returns>
    public static PooledEffect? Show(string path, SceneObject? template, SceneObject on, Vector3 at = default) =>
        Hang(path, template, on, at) is { } obj ? new PooledEffect(path, obj) : null;

    /// <summary>Shows an effect that goes back by itself.</summary>
    public static void ShowFor(float seconds, string path, SceneObject? template, SceneObject on, Vector3 at = default) =>
        GameManager.Instance.recycleActorEffectDelay(path, Hang(path, template, on, at), seconds);

    public void Return()
    {
        GameManager.Instance.recycleActorEffect(path, Object);
        obj = null;
    }

    private static SceneObject? Hang(string path, SceneObject? template, SceneObject on, Vector3 at)
    {
        var obj = GameManager.Instance.getActorEffect(path, template, true);
        obj?.HangBelow(on, at);
        return obj;
    }
}
