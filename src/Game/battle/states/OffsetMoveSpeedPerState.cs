using Engine;

namespace Game;

/// <summary>Slows or hastens steps.</summary>
public class OffsetMoveSpeedPerState : PaceState
{
    /// <summary>The factor on the speed of steps.</summary>
    public float offsetPercent => Pace;

    /// <param name="fSlowdownPer">What is taken off the speed, per 10,000; a negative number hastens.</param>
    /// <param name="bSlowdown">Without effect, as is <paramref name="refreshTime"/>.</param>
    /// <param name="fPosition">How high the effect hangs.</param>
    public void setState(
        float fSlowdownPer, float fTime, bool bSlowdown, bool refreshTime, SceneObject? effect, float fPosition,
        string szPath) => Change(fSlowdownPer, fTime, true, effect, fPosition, szPath);

    protected override void Apply() => Actor!.setAnimatorSpeed(
        ActingKey < 1 && Actor.IsRun() ? Pace
        : ActingKey == 1 ? Get<OffsetAttackSpeedPerState>()?.offsetPercent ?? 1
        : 1);
}
