/*
 * Raises a unit's attack by half for a time and takes the same amount back when time runs out or
 * the component is destroyed.
 */
namespace Game;

/// <summary>Lends a unit half of its attack on top.</summary>
public sealed class VendettaRage : SkillBase
{
    private ActorBase? mActor;
    private float mEndTime;
    private int loan;

    /// <summary>Begins anew when it still runs.</summary>
    public void SetVendettaTime(ActorBase? actor, float fTime)
    {
        // Must come before the new loan is worked out: 100 becomes 150, and halving that would
        // lend 75 instead of 50.
        Return();
        if (actor is null)
        {
            Destroy();
            return;
        }

        (mActor, mEndTime, loan) = (actor, Now + fTime, actor.Info.Damage / 2);
        actor.Info.Damage += loan;
        mbStart = true;
    }

    protected override void OnStep()
    {
        if (mbStart && Now > mEndTime)
            Destroy();
    }

    protected override void OnDestroy() => Return();

    private void Return()
    {
        if (mActor?.mActorInfo is { } sheet)
            sheet.Damage -= loan;
        // Forgetting the unit keeps a second call from taking the loan back twice.
        mActor = null;
    }
}
