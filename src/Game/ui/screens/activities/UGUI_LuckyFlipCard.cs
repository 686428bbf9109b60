using Engine;

namespace Game;

/// <summary>The lucky game with cards.</summary>
public static class UGUI_LuckyFlipCard
{
    /// <summary>The same things in any order.</summary>
    public static List<T> RandomSortList<T>(IEnumerable<T> list)
    {
        T[] things = [.. list];
        Runtime.Current.Random.Shuffle(things);
        return [.. things];
    }
}
