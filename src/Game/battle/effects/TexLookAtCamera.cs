using Engine;

namespace Game;

/// <summary>Turns an object to the camera.</summary>
public sealed class TexLookAtCamera : Component
{
    /// <summary>Looks up and down too.</summary>
    public bool IsXZAxisRotate;

    protected override void OnFrame()
    {
        if (Camera.Main is not { } camera)
            return;
        var eye = camera.Object.Position;
        Object.LookAt(IsXZAxisRotate ? eye : eye with { Y = Object.Position.Y });
    }
}
