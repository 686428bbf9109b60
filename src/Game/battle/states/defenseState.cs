namespace Game;

/// <summary>Raises or lowers both defences.</summary>
public class defenseState : StackedState
{
    /// <param name="actor">The caster.</param>
    /// <param name="nParma">What is added, per 10,000; a negative number lowers.</param>
    public void setState(
        ActorBase? actor, int nSkillID, float nParma, float effectTime, bool isHalo, bool needBuff, bool refreshTime)
    {
    }
}
