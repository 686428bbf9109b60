namespace Game;

/// <summary>Hurts once a second and slows.</summary>
public class poison : StateBase
{
    public void setState(ActorBase? actor, int nSkillID, int nAttackCount, int nDamage, float fEffect, float fTime)
    {
    }
}
