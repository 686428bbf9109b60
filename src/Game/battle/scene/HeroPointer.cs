using Engine;

namespace Game;

/// <summary>The pointer over the hero whom the player steers. Nobody steers while a script leads the view.</summary>
public sealed class HeroPointer : Component
{
    protected override void OnFrame() => Get<ModelRenderer>()?.IsEnabled = CameraManager.Instance.mCameraFollow;
}
