using Engine;

namespace Game;

/// <summary>Marks an enemy whose skills hurt <see cref="Ogremagi"/> less.</summary>
public sealed class OgremagiPassive : Component, IPassing
{
    private float skillEndTime;

    /// <param name="nSkillID">Shows the icon of that skill; none when it is below 1.</param>
    public void SetSkillTime(int nSkillID, ActorBase? targetActor, float fEndTime)
    {
        skillEndTime = (float)Clock.Time + fEndTime;
        if (nSkillID > 0)
            targetActor?.addDeBuffToList(nSkillID, fEndTime, false, true);
    }

    protected override void OnStep()
    {
        if (Clock.Time > skillEndTime)
            Destroy();
    }
}
