namespace World;

internal static class Chances
{
    /// <summary>One of several, each as probable as its chance is large beside the others'.</summary>
    public static T Choose<T>(this Random random, IReadOnlyCollection<T> those, Func<T, int> chance)
    {
        var place = random.Next(those.Sum(chance));
        return those.First(one => (place -= chance(one)) < 0);
    }
}
