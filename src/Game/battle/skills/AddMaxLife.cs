using Engine;

namespace Game;

/// <summary>Lends a unit more life.</summary>
public sealed class AddMaxLife : Component, IPassing
{
    private ActorBase? mActor;
    private float skillEndTime;
    private int loan;

    /// <param name="nSkillID">Shows the icon of that skill; none when it is below 1.</param>
    public void SetSkillTime(int nSkillID, ActorBase targetActor, int nAddLife, float fEndTime)
    {
        targetActor.Info.Life += nAddLife;
        ResetSkillTime(nSkillID, targetActor, nAddLife, fEndTime);
    }

    /// <summary>Prolongs the loan without filling the life again.</summary>
    /// <inheritdoc cref="SetSkillTime"/>
    public void ResetSkillTime(int nSkillID, ActorBase targetActor, int nAddLife, float fEndTime)
    {
        mActor = targetActor;
        targetActor.Info.MaxLife += nAddLife - loan;
        targetActor.Info.Life = Math.Min(targetActor.Info.Life, targetActor.Info.MaxLife);
        loan = nAddLife;
        skillEndTime = (float)Clock.Time + fEndTime;
        if (nSkillID > 0)
            targetActor.addBuffToList(nSkillID, fEndTime, false, true);
    }

    protected override void OnStep()
    {
        if (mActor is not null && Clock.Time > skillEndTime)
            Destroy();
    }

    protected override void OnDestroy()
    {
        if (mActor?.mActorInfo is not { } sheet)
            return;
        sheet.MaxLife -= loan;
        sheet.Life = Math.Min(sheet.Life, sheet.MaxLife);
    }
}
