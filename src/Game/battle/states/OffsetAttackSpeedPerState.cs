using Engine;

namespace Game;

/// <summary>Slows or hastens common attacks.</summary>
public class OffsetAttackSpeedPerState : StackedState
{
    /// <summary>The factor on the speed of attacks.</summary>
    public float offsetPercent => Modifiers.BoundedFactor;

    public void setState(
        float fSlowdownPer, float fTime, bool isHalo, bool bSlowdown, SceneObject? effect, float fPosition, string szPath)
    {
    }
}
