namespace ClientCore;

/// <summary>How much units of one camp deal to another and take from it, as every battle set-up tells it.</summary>
internal static class CampFactors
{
    /// <summary>Two maps over the same camps, which travel together; their count was handled before.</summary>
    public static void Sync(Wire w, Dictionary<int, int> amplify, Dictionary<int, int> resist, int count)
    {
        if (!w.Reading && !(resist.Count == count && amplify.Keys.All(resist.ContainsKey)))
            throw new WireException("Amplification and resistance are not told for the same camps.");
        List<(int Camp, int Amplify, int Resist)> factors =
            [.. amplify.Select(factor => (factor.Key, factor.Value, resist[factor.Key]))];
        w.List(factors, count, static (w, ref factor) =>
        {
            w.Int32(ref factor.Camp);
            w.Int32(ref factor.Amplify);
            w.Int32(ref factor.Resist);
        });
        foreach ((int camp, int more, int less) in factors)
        {
            amplify[camp] = more;
            resist[camp] = less;
        }
    }
}
