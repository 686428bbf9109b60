namespace Game;

/// <summary>Raises the attack for a number of blows.</summary>
public class damageIncreaseNumCountState : StateBase
{
    private const int Most = 16;

    private readonly List<KeyValuePair> mIncreaseList = [];

    /// <summary>What is added to the attack, without using up a blow.</summary>
    public int Number
    {
        get
        {
            var sum = 0;
            foreach (var bonus in mIncreaseList)
                sum += bonus.num;
            return sum;
        }
    }

    /// <summary>What is added to the attack; one blow of each bonus is then used up.</summary>
    public int getNumberAndReduceCount
    {
        get
        {
            foreach (var bonus in mIncreaseList)
                bonus.count--;
            return Number;
        }
    }

    public void setState(int nNum, int nCount)
    {
        if (nNum < 0 && !Admits(StateKind.Debuff) || mIncreaseList.Count >= Most)
            return;
        mIncreaseList.Add(new KeyValuePair(nNum, nCount));
        Begin(StateKind.Buff, float.PositiveInfinity);
    }

    protected override void OnStateStep()
    {
        for (var i = mIncreaseList.Count - 1; i >= 0; i--)
        {
            if (mIncreaseList[i].count < 1)
                mIncreaseList.RemoveAt(i);
        }

        if (mIncreaseList.Count == 0)
            onStateEnd();
    }

    private sealed class KeyValuePair(int nNum, int nCount)
    {
        public readonly int num = nNum;
        public int count = nCount;
    }
}
