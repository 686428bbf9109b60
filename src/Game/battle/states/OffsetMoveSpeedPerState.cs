using Engine;

namespace Game;

/// <summary>Slows or hastens steps.</summary>
public class OffsetMoveSpeedPerState : StackedState
{
    /// <summary>The factor on the speed of steps.</summary>
    public float offsetPercent => Modifiers.BoundedFactor;

    public void setState(
        float fSlowdownPer, float fTime, bool bSlowdown, bool refreshTime, SceneObject? effect, float fPosition,
        string szPath)
    {
    }
}
