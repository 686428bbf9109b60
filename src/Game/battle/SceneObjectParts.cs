using Engine;

namespace Game;

public static class SceneObjectParts
{
    /// <summary>The object's component of that class, added when it has none; one that is about to be removed doesn't count.</summary>
    public static T GetOrAdd<T>(this SceneObject obj) where T : Component, new() => obj.Get<T>() ?? obj.Add<T>();

    /// <inheritdoc cref="GetOrAdd{T}(SceneObject)"/>
    public static T GetOrAdd<T>(this Component component) where T : Component, new() => component.Object.GetOrAdd<T>();

    /// <summary>Hangs an object below another one, at a place and with a rotation of none.</summary>
    public static void HangBelow(this SceneObject obj, SceneObject parent, System.Numerics.Vector3 at = default)
    {
        obj.SetParent(parent, keepWorldPose: false);
        obj.LocalPosition = at;
        obj.LocalRotation = System.Numerics.Quaternion.Identity;
    }
}
