using Engine;

namespace Game;

/// <summary>Purchases that were paid and that the game server has not confirmed: each order with its receipt, also over the next start.</summary>
internal sealed class UnsentOrders
{
    private const string Count = "OrderNum";

    private readonly Preferences preferences = Runtime.Current.Single<Preferences>();
    private readonly OrderedDictionary<string, string> receipts = [];

    public UnsentOrders()
    {
        foreach (var serial in Stored())
        {
            if (preferences.Text(serial) is { Length: > 0 } receipt)
                receipts[serial] = receipt;
        }
    }

    /// <summary>Orders and their receipts, the oldest first.</summary>
    public IReadOnlyList<KeyValuePair<string, string>> All => [.. receipts];

    public void Add(string serial, string receipt)
    {
        receipts[serial] = receipt;
        Save();
    }

    /// <returns>False when there is no such order.</returns>
    public bool Remove(string serial)
    {
        if (!receipts.Remove(serial))
            return false;
        Save();
        return true;
    }

    public void Save()
    {
        foreach (var serial in Stored().ToArray())
            preferences.Delete(serial);
        for (var i = receipts.Count; i < preferences.Int(Count); i++)
            preferences.Delete(KeyOf(i));
        foreach (var (i, (serial, receipt)) in receipts.Index())
        {
            preferences.Set(KeyOf(i), serial);
            preferences.Set(serial, receipt);
        }

        preferences.Set(Count, receipts.Count);
        preferences.Flush();
    }

    private IEnumerable<string> Stored() => Enumerable.Range(0, preferences.Int(Count))
        .Select(i => preferences.Text(KeyOf(i))).Where(static serial => serial.Length > 0);

    private static string KeyOf(int index) => $"Order{index}";
}
