using Microsoft.CodeAnalysis;

namespace Generator;

internal static class Ancestry
{
    /// <summary>The type, what it derives from, and so on.</summary>
    public static IEnumerable<ITypeSymbol> AndBases(this ITypeSymbol? type)
    {
        for (; type is not null; type = type.BaseType)
            yield return type;
    }
}
