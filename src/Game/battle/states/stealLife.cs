namespace Game;

/// <summary>Lets the unit gain life from its hits.</summary>
public class stealLife : StateBase
{
    /// <summary>What each skill gives.</summary>
    public SkillAmounts mRefreshDebuffDict { get; } = new();

    /// <summary>Per 10,000 of the damage dealt.</summary>
    public int StateEffect => mRefreshDebuffDict.Sum;

    /// <param name="stateEffect">Per 10,000, in place of what the skill gave before.</param>
    /// <param name="needBuff">Shows the skill's icon.</param>
    public void setState(int nSkillID, float stateEffect, float fStateTime, bool isHalo, bool needBuff)
    {
        bHalo = isHalo;
        var amount = (int)stateEffect;
        if (!IsDecidedHere() || amount < 0 && !Admits(StateKind.Debuff) || mRefreshDebuffDict.IsFull)
            return;
        mRefreshDebuffDict.Set(nSkillID, Now + fStateTime, amount);
        Begin(StateKind.Debuff, fStateTime, needBuff ? nSkillID : -1);
    }

    protected override void OnStateStep()
    {
        mRefreshDebuffDict.Expire(Now);
        if (mRefreshDebuffDict.Count == 0)
            onStateEnd();
    }
}
