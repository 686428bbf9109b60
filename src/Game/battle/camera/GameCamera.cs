using Engine;

namespace Game;

/// <summary>What carries the cameras of a map.</summary>
public class GameCamera : Component
{
    public Camera[] mCameraList = [];

    /// <summary>Shakes the view in ways that were made beforehand.</summary>
    public Animator? mAnimator;
}
