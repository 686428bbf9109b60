using System.Runtime.CompilerServices;

namespace Bench;

/// <summary>A short method, and one that is really called.</summary>
internal sealed class PlainSums
{
    private readonly int step = 3;

    public int Short(int sum) => sum + step;

    [MethodImpl(MethodImplOptions.NoInlining)]
    public int Called(int sum) => sum + step;
}
