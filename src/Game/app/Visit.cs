using Engine;

namespace Game;

/// <summary>
/// What lasts until the player signs out. One visit always goes on, also on the sign-in page; whoever signs in next finds
/// everything new. What hears or runs something is <see cref="IDisposable"/>, and ends that when its time is over.
/// </summary>
public sealed class Visit
{
    private readonly Dictionary<Type, object> singles = [];

    private static Visit Current => Runtime.Current.Single<Visit>();

    /// <summary>The one <typeparamref name="T"/> of this visit, made when first asked for.</summary>
    public static T Single<T>() where T : class, new()
    {
        var visit = Current;
        if (!visit.singles.TryGetValue(typeof(T), out var found))
            visit.singles[typeof(T)] = found = new T();
        return (T)found;
    }

    /// <summary>Takes the place of the visit's one of that kind, whose time is over.</summary>
    internal static void Put(object single)
    {
        (Current.singles.GetValueOrDefault(single.GetType()) as IDisposable)?.Dispose();
        Current.singles[single.GetType()] = single;
    }

    /// <summary>The visit's one of that kind, if it was asked for.</summary>
    internal static object? Find(Type? single) => single is null ? null : Current.singles.GetValueOrDefault(single);

    internal static void Forget(Type? single)
    {
        if (single is not null)
            Current.singles.Remove(single);
    }

    /// <summary>Ends the visit, and begins the next one.</summary>
    internal static void End()
    {
        foreach (var single in Current.singles.Values.OfType<IDisposable>().ToArray())
            single.Dispose();
        Current.singles.Clear();
    }
}
