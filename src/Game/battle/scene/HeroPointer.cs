using Engine;

namespace Game;

/// <summary>The pointer over the hero whom the player steers. Nobody steers while a script leads the view.</summary>
public sealed class HeroPointer : Component
{
    protected override void OnEnable()
    {
        CameraManager.Instance.FollowChanged += Show;
        Show(CameraManager.Instance.mCameraFollow);
    }

    protected override void OnDisable() => CameraManager.Instance.FollowChanged -= Show;

    private void Show(bool isSeen) => Get<ModelRenderer>()?.IsEnabled = isSeen;
}
