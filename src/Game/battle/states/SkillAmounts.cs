namespace Game;

/// <summary>Amounts of which each skill has one, until its own time.</summary>
public sealed class SkillAmounts
{
    private const int Most = 16;

    private readonly Dictionary<int, RefreshDebuff> amounts = [];

    public int Count => amounts.Count;

    public bool IsFull => amounts.Count >= Most;

    public int Sum
    {
        get
        {
            var sum = 0;
            foreach (var (_, entry) in amounts)
                sum += entry.Num;
            return sum;
        }
    }

    /// <summary>Takes the place of what the skill gave before.</summary>
    public void Set(int skillID, float endTime, int amount) => amounts[skillID] = new RefreshDebuff(endTime, amount);

    internal void Expire(float now)
    {
        foreach (var (skill, entry) in amounts)
        {
            if (entry.DurationTime < now)
                amounts.Remove(skill);
        }
    }
}
