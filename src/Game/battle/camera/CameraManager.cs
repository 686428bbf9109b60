using System.Numerics;
using Engine;

namespace Game;

/// <summary>Moves and shakes the view of a battle.</summary>
public sealed class CameraManager
{
    public static CameraManager Instance => Runtime.Current.Single<CameraManager>();

    /// <summary>Lets the view follow the player's hero.</summary>
    public bool mCameraFollow { get; set; } = true;

    /// <summary>Begins anew on another map.</summary>
    public void InitCameraSet()
    {
    }

    /// <summary>Looks at a point of the ground.</summary>
    public void setCameraPosition(Vector3 position)
    {
    }

    /// <summary>Moves to a place and a rotation in degrees, and follows nobody any more.</summary>
    public void setCameraMoveTo(Vector3 vPos, Vector3 rRotaion, SceneObject? obj, float duration)
    {
    }

    /// <summary>Shows the blow that ends a battle, slowly.</summary>
    public void onLastHit(Vector3 pos)
    {
    }

    public void ShakeCamera(float magnitude, float time, int shakeCnt, bool shakeChildCamera)
    {
    }
}
