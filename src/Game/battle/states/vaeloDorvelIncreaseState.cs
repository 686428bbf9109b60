namespace Game;

/// <summary>Raises the attack by the cheers of a partner, the latest three of which count.</summary>
public class vaeloDorvelIncreaseState : StateBase
{
    private const int Most = 3;

    private int mSkillID;

    /// <summary>The fractions that are added, the oldest first.</summary>
    public List<float> mIncreasePerList { get; } = [];

    /// <summary>The factor on the attack.</summary>
    public float increasePer
    {
        get
        {
            var factor = 1f;
            foreach (var share in mIncreasePerList)
                factor *= 1 + share;
            return factor;
        }
    }

    /// <param name="fPercent">What is added, per 10,000; nothing or less ends all cheers.</param>
    /// <param name="needShowBuff">Without effect, as is <paramref name="bOverLap"/>.</param>
    public void setState(int nSkillID, float fStateTime, float fPercent, bool isHalo, bool needShowBuff, bool bOverLap)
    {
        bHalo = isHalo;
        if (!IsDecidedHere() || fPercent < 0 && !Admits(StateKind.Debuff))
            return;
        if (fPercent <= 0)
        {
            onStateEnd();
            return;
        }

        if (mIncreasePerList.Count >= Most)
            mIncreasePerList.RemoveAt(0);
        mIncreasePerList.Add(fPercent / 10000);
        mSkillID = nSkillID;
        Begin(StateKind.Buff, fStateTime);
        if (nSkillID > 0)
            Actor?.addBuffLevel(nSkillID, fStateTime, mIncreasePerList.Count);
    }

    protected override void Undo()
    {
        if (mSkillID > 0)
            Actor?.removeBuffLevel(mSkillID);
    }
}
