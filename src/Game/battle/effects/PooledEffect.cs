using System.Numerics;
using Engine;

namespace Game;

/// <summary>An effect that hangs on an object until whoever shows it gives it back.</summary>
public sealed class PooledEffect
{
    private readonly string path;
    private SceneObject? obj;

    private PooledEffect(string path, SceneObject obj) => (this.path, this.obj) = (path, obj);

    /// <summary>None once it was given back or went with the object that it hung on.</summary>
    public SceneObject? Object => obj.OrNone();

    /// <summary>Shows an effect that rests under a path, else a copy of the template.</summary>
    /// <returns>None when there is neither.</returns>
    public static PooledEffect? Show(string path, SceneObject? template, SceneObject on, Vector3 at = default)
    {
        if (GameManager.Instance.getActorEffect(path, template, true) is not { } obj)
            return null;
        obj.HangBelow(on, at);
        return new PooledEffect(path, obj);
    }

    public void Return()
    {
        GameManager.Instance.recycleActorEffect(path, Object);
        obj = null;
    }
}
