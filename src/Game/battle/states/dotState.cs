using ClientCore;

namespace Game;

/// <summary>Hurts again and again as a skill would.</summary>
public class dotState : StateBase
{
    public void setEffect(ActorBase? actor, Skill? skill, bool bDamageTower)
    {
    }
}
