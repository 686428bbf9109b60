namespace Engine;

/// <summary>A mistake in a content file, told with its place in the way compilers do.</summary>
public sealed class ContentException(string message, string file, int line)
    : Exception($"{file}({line}): error: {message}")
{
    public string File { get; } = file;

    public int Line { get; } = line;

    public string Reason { get; } = message;
}
