using Engine;

namespace Game;

/// <summary>Slows or hastens steps and movements.</summary>
public class slowdownState : PaceState
{
    /// <summary>The factor on the unit's speed.</summary>
    public float ShowdownPercent => Pace;

    /// <param name="nInstanceID">Without effect, as is <paramref name="bSlowdown"/>.</param>
    /// <param name="fSlowdownPer">What is taken off the speed, per 10,000; a negative number hastens.</param>
    /// <param name="fPosition">How high the effect hangs.</param>
    public void setState(
        int nInstanceID, int nSkillID, float fSlowdownPer, float fTime, bool bSlowdown, SceneObject? effect,
        float fPosition, string szPath, bool bOverLap) =>
        Change(fSlowdownPer, fTime, false, effect, fPosition, szPath, nSkillID, bOverLap);

    protected override void Apply()
    {
        if (ActingKey <= 1)
            Actor!.setAnimatorSpeed(Pace);
    }
}
