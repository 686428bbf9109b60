namespace Game;

/// <summary>Raises or lowers the attack by numbers.</summary>
public class damageIncreaseNumState : StackedState
{
    private const int MostEndTimes = 16;

    private int mMaxCount = -1;

    public ModifierList mIncreaseDict => Modifiers.Buffs;

    public ModifierList mIncreaseDebuffDict => Modifiers.Debuffs;

    /// <summary>What each skill keeps up with one amount.</summary>
    public SkillAmounts mRefreshDebuffDict { get; } = new();

    /// <summary>What is added to the attack.</summary>
    public int number => (int)(mIncreaseDict.Sum + mIncreaseDebuffDict.Sum) + mRefreshDebuffDict.Sum;

    protected override bool IsSpent => base.IsSpent && mRefreshDebuffDict.Count == 0;

    /// <summary>Sets how many different end times the raises and the cuts may have.</summary>
    public void setMax(int nMax) => mMaxCount = nMax;

    /// <param name="showBuff">Without effect.</param>
    public void setState(int nSkillID, float fStateTime, int nNum, bool showBuff)
    {
        if (!Admits(nNum < 0 ? StateKind.Debuff : StateKind.Buff))
            return;
        var (raises, cuts) = (mIncreaseDict.EndTimeCount, mIncreaseDebuffDict.EndTimeCount);
        if (mMaxCount > 0 && Math.Max(raises, cuts) > mMaxCount || cuts >= MostEndTimes || nNum > 0 && raises >= MostEndTimes)
            return;
        (nNum > 0 ? mIncreaseDict : mIncreaseDebuffDict).Add(Now + fStateTime, nNum);
        Begin(nNum > 0 ? StateKind.Buff : StateKind.Debuff, fStateTime, nSkillID);
    }

    /// <summary>Gives an amount in place of the one that the skill gave before.</summary>
    public void SetRefreshDebuffState(int nSkillID, float fStateTime, int nNum, bool isHalo)
    {
        bHalo = isHalo;
        if (!IsDecidedHere() || nNum < 0 && !Admits(StateKind.Debuff) || mRefreshDebuffDict.IsFull)
            return;
        mRefreshDebuffDict.Set(nSkillID, Now + fStateTime, nNum);
        Begin(StateKind.Debuff, fStateTime, nSkillID);
    }

    protected override void OnStateStep()
    {
        mRefreshDebuffDict.Expire(Now);
        base.OnStateStep();
    }
}
