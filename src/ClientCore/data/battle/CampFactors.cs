namespace ClientCore;

internal static class CampFactors
{
    /// <summary>How much more and how much less units of one camp hurt another, as every battle set-up tells it.</summary>
    public static void Sync(Wire w, Dictionary<int, int> amplify, Dictionary<int, int> resist, int count) =>
        w.Pairs(amplify, resist, count, static (w, ref camps) => w.Int32(ref camps),
            static (w, ref value) => w.Int32(ref value), static (w, ref value) => w.Int32(ref value));
}
