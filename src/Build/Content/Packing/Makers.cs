using System.Reflection;

namespace Content;

/// <summary>Digests of the code that makes pictures and sounds, put into this program when it was built.</summary>
public static class Makers
{
    public static string Pictures { get; } = Find(nameof(Pictures));

    public static string Sounds { get; } = Find(nameof(Sounds));

    private static string Find(string name) => typeof(Makers).Assembly.GetCustomAttributes<AssemblyMetadataAttribute>()
        .First(a => a.Key == name).Value!;
}
