namespace Game;

/// <summary>Remembers for a while by how much, and how often, a unit hits harder.</summary>
public sealed class DoubleDamage : SkillBase
{
    /// <summary>How often, per 10,000.</summary>
    public float mPercentNum;

    /// <summary>The factor on its hits.</summary>
    public float mDoubleNum = 1;

    private float endTime;

    public void SetNum(float percentNum, float doubleNum, float fTime) =>
        (mPercentNum, mDoubleNum, endTime, mbStart) = (percentNum, doubleNum, Now + fTime, true);

    /// <summary>Prolongs it, unless the factor is lower than the one that holds.</summary>
    public void RefrshNum(float fRefreshNum, float fTime)
    {
        if (fRefreshNum >= mDoubleNum)
            SetNum(mPercentNum, fRefreshNum, fTime);
    }

    protected override void OnStep()
    {
        if (mbStart && Now > endTime)
            Destroy();
    }
}
