using ClientCore;

namespace World;

/// <summary>Pays experience out in the things that hold it.</summary>
internal static class Change
{
    /// <summary>The fewest things that hold so much experience; what is left over fills one more of the smallest.</summary>
    /// <param name="worths">The experience in each, by its id.</param>
    public static IEnumerable<Reward> For(int experience, Item.Type type, IEnumerable<KeyValuePair<int, int>> worths)
    {
        List<KeyValuePair<int, int>> kinds = [.. worths.OrderByDescending(kind => kind.Value)];
        foreach (var (id, worth) in kinds)
        {
            var num = id == kinds[^1].Key ? (experience + worth - 1) / worth : experience / worth;
            experience -= num * worth;
            if (num > 0)
                yield return new IReward(AttributeType.AT_Item, type, id, num);
        }
    }
}
