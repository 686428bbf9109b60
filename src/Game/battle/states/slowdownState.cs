using Engine;

namespace Game;

/// <summary>Slows or hastens steps and movements.</summary>
public class slowdownState : StackedState
{
    /// <summary>The factor on the unit's speed.</summary>
    public float ShowdownPercent => Modifiers.BoundedFactor;

    /// <param name="fSlowdownPer">What is taken off the speed, per 10,000; a negative number hastens.</param>
    public void setState(
        int nInstanceID, int nSkillID, float fSlowdownPer, float fTime, bool bSlowdown, SceneObject? effect,
        float fPosition, string szPath, bool bOverLap)
    {
    }
}
