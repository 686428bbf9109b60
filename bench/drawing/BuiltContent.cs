using System.Reflection;
using Game;

namespace Bench;

/// <summary>The content that the program was built with.</summary>
internal static class BuiltContent
{
    public static GalleryContent Here { get; } = new(Find("Content"));

    /// <summary>The folder where it is written by hand.</summary>
    public static string Source { get; } = Find("Source");

    private static string Find(string key) => typeof(BuiltContent).Assembly
        .GetCustomAttributes<AssemblyMetadataAttribute>().Single(a => a.Key == key).Value!;
}
