using System.Reflection;
using Game;

namespace Bench;

/// <summary>The content that the program was built with.</summary>
internal static class BuiltContent
{
    public static GalleryContent Here { get; } = new(typeof(BuiltContent).Assembly
        .GetCustomAttributes<AssemblyMetadataAttribute>().Single(static a => a.Key == "Content").Value!);
}
