/*
 * Mirrors PlainSums member for member, so that timing both alike shows what the slots cost.
 */
using System.Runtime.CompilerServices;

namespace Bench;

/// <summary>The same with patch slots.</summary>
internal sealed class PatchableSums
{
    private readonly int step = 3;

    public int Short(int sum) => sum + step;

    [MethodImpl(MethodImplOptions.NoInlining)]
    public int Called(int sum) => sum + step;
}
