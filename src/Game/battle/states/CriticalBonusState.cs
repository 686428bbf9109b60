namespace Game;

/// <summary>Adds to one of the numbers that critical hits depend on.</summary>
public abstract class CriticalBonusState : StateBase
{
    /// <summary>All that the state has added to the sheet.</summary>
    protected int mCriticalNum { get; private set; }

    /// <summary>Adds an amount to those that run and lets all of them last so long.</summary>
    /// <param name="actor">The bearer.</param>
    public void setState(ActorBase actor, int criticalNum, float effectTime, int skillID, bool isHalo)
    {
        bHalo = isHalo;
        if (!Admits(StateKind.Buff))
            return;
        mCriticalNum += criticalNum;
        Raise(Actor!.Info, criticalNum);
        Begin(StateKind.Buff, effectTime, skillID);
    }

    /// <summary>Gives an amount in place of those that run.</summary>
    /// <inheritdoc cref="setState"/>
    public void resetState(ActorBase actor, int criticalNum, float effectTime, int skillID, bool isHalo)
    {
        if (!IsDecidedHere())
            return;
        initState();
        setState(actor, criticalNum, effectTime, skillID, isHalo);
    }

    /// <summary>Takes everything back from the sheet.</summary>
    public void initState()
    {
        if (mCriticalNum == 0)
            return;
        Raise(Actor!.Info, -mCriticalNum);
        mCriticalNum = 0;
    }

    public override void subBuffByPercent(float percent) => Shorten(percent);

    protected abstract void Raise(ActorInfo sheet, int amount);

    protected override void Undo() => initState();
}
