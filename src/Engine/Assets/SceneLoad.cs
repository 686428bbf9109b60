namespace Engine;

/// <summary>A scene on its way. Routines can wait for it.</summary>
public sealed class SceneLoad : Wait
{
    internal SceneLoad(AssetLoad<SceneObject> template) => Template = template;

    public override bool IsOver => Scene is not null || Error is not null;

    /// <summary>The root of the new scene, once it is there.</summary>
    public SceneObject? Scene { get; internal set; }

    /// <summary>Why the old scene stayed.</summary>
    public string? Error { get; internal set; }

    internal AssetLoad<SceneObject> Template { get; }

    /// <summary>Leaves the old scene where it is, unless the new one is there already.</summary>
    public void Cancel()
    {
        if (!IsOver)
            Error = "Another scene was wanted.";
    }
}
