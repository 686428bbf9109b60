namespace Game;

/// <summary>Kills its unit as soon as little life is left to it.</summary>
public sealed class DeathByLifePercent : SkillBase
{
    private float mOnTime;
    private float mDeathPercent;

    /// <param name="deathPercent">The share of its life below which the unit dies, per 10,000.</param>
    public void setEffect(float fTime, float deathPercent)
    {
        if (Get<ActorBase>() is not { mIsSkillImmune: false })
        {
            Destroy();
            return;
        }

        (mOnTime, mDeathPercent, mbStart) = (Now + fTime, deathPercent, true);
    }

    protected override void OnStep()
    {
        if (!mbStart)
            return;
        var unit = Get<ActorBase>()!;
        var isDue = unit.Info.Life * 10000f < mDeathPercent * unit.Info.MaxLife;
        if (isDue && unit.mIsAlive)
            unit.onHitIgnoreImmune(unit.hitFromActor, -1, true, unit.Info.Life, false, false, 0, true);
        if (isDue || Now > mOnTime)
            Destroy();
    }
}
