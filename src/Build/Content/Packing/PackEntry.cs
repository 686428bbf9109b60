namespace Content;

/// <summary>One file of a package.</summary>
/// <param name="Package">Lower-case, with the folders that are part of its name.</param>
/// <param name="Path">Where the package holds it.</param>
/// <param name="Key">Changes whenever the bytes do.</param>
/// <param name="Read">Gives the bytes; called only when the package is written.</param>
public sealed record PackEntry(string Package, string Path, string Key, Func<byte[]> Read);
