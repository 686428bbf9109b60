using Engine;

namespace Game;

/// <summary>Slows or hastens common attacks.</summary>
public class OffsetAttackSpeedPerState : PaceState
{
    /// <summary>The factor on the speed of attacks.</summary>
    public float offsetPercent => Pace;

    /// <param name="fSlowdownPer">What is taken off the speed, per 10,000; a negative number hastens.</param>
    /// <param name="bSlowdown">Without effect.</param>
    /// <param name="fPosition">How high the effect hangs.</param>
    public void setState(
        float fSlowdownPer, float fTime, bool isHalo, bool bSlowdown, SceneObject? effect, float fPosition, string szPath)
    {
        bHalo = isHalo;
        Change(fSlowdownPer, fTime, true, effect, fPosition, szPath);
    }

    protected override void Apply() => Actor!.setAnimatorSpeed(
        ActingKey < 1 || Actor.IsRun() ? Get<OffsetMoveSpeedPerState>()?.offsetPercent ?? 1
        : ActingKey == 1 ? Pace
        : 1);
}
