/*
 * Reverses an order by swapping the arguments, since negating int.MinValue would leave it
 * negative.
 */
namespace Game;

/// <summary>Sorts the other way round.</summary>
public sealed class ReverseComparer<T>(IComparer<T>? inner = null) : IComparer<T>
{
    private readonly IComparer<T> inner = inner ?? Comparer<T>.Default;

    public int Compare(T? x, T? y) => inner.Compare(y, x);
}
