using System.Numerics;
using Engine;

namespace Game;

public sealed partial class GameManager
{
    /// <summary>An object whose time is up at a moment of game time.</summary>
    /// <param name="parentObject">Where it rests from then on.</param>
    /// <param name="localPosition">Its place there.</param>
    /// <param name="szPath">The pool that it goes back to; none where it is only switched off or destroyed.</param>
    private readonly record struct DisableGameObject(
        SceneObject obj, double disableTime, SceneObject? parentObject = null, Vector3 localPosition = default, string? szPath = null)
    {
        public bool IsDue(double now) => disableTime < now - 1e-6;
    }
}
