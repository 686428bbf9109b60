namespace Game;

/// <summary>Turns heals into damage.</summary>
public class BloodPoisonHigh : StateBase
{
    /// <summary>The share of a heal that is taken as damage, per 10,000.</summary>
    public float mEffectNum;

    /// <param name="actor">The bearer.</param>
    public void setState(ActorBase actor, int nSkillID, float effectTime, float effectNum)
    {
        mEffectNum = effectNum;
        Begin(StateKind.Buff, effectTime, nSkillID);
    }
}
