using Game;

namespace Content;

/// <summary>Every window is opened by the name in <see cref="Windows"/>, and its template names the class that stands there.</summary>
public sealed class WindowClasses : IContentRule
{
    public void Check(ContentSource source, Mistakes mistakes)
    {
        foreach (var file in source.Files.Where(static f => f.StartsWith("ui/", StringComparison.Ordinal) && f.EndsWith(".txt", StringComparison.Ordinal)))
        {
            var window = source.Read(file)?.FirstOrDefault(static n => n.Kind == "window");
            if (window is null || Windows.Find(Path.GetFileNameWithoutExtension(file)) is not { Class: { } name } info)
                continue;
            if (window.Name != info.Name)
                mistakes.Add(window.Error($"this window is called {info.Name}"));
            if (window.First(name) is null)
                mistakes.Add(window.Error($"{info.Name} needs its class {name}"));
        }
    }
}
