using Engine;

namespace Game;

/// <summary>The place where the models that windows show stand, out of sight of the scene, and the camera that sees them.</summary>
public sealed class UIModelManager : Component
{
    public SceneObject mUIModelTransform = null!;
    public Camera mUIModelCamera = null!;

    /// <summary>What the camera sees; whoever first shows a model makes it.</summary>
    public Picture? renderTexture { get; set; }

    /// <summary>None until the scene has one.</summary>
    public static UIModelManager? Instance => Runtime.Current.Single<Place>().Manager.OrNone();

    protected override void OnCreate() => Runtime.Single<Place>().Manager = this;

    private sealed class Place
    {
        public UIModelManager? Manager;
    }
}
