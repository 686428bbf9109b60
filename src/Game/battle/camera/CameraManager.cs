using Engine;

namespace Game;

/// <summary>Moves and shakes the view of a battle.</summary>
public sealed class CameraManager
{
    public static CameraManager Instance => Runtime.Current.Single<CameraManager>();

    public void ShakeCamera(float magnitude, float time, int shakeCnt, bool shakeChildCamera)
    {
    }
}
