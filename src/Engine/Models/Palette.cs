namespace Engine;

/// <summary>
/// The colours of a figure by name. A part may rename some for itself, and a name followed by "-" or "+" means a
/// darker or lighter shade; several signs darken or lighten further.
/// </summary>
/// <param name="outer">Gives what this palette doesn't name, and the meaning of the names that it uses.</param>
internal sealed class Palette(Palette? outer, IEnumerable<(string Key, string Value)> entries)
{
    private readonly Dictionary<string, string> entries = entries.ToDictionary(e => e.Key, e => e.Value);

    public Color Find(string name, Node asker) =>
        Find(name) ?? throw asker.Error($"no colour is called \"{name.TrimEnd('-', '+')}\"");

    /// <summary>What a colour line says that is no colour, such as the marks of a ground.</summary>
    public string? Word(string name) => entries.TryGetValue(name, out var text) ? text : outer?.Word(name);

    /// <summary>Names of the models' own come before those that everybody knows: their red is not the plain one.</summary>
    private Color? Find(string name)
    {
        var plain = name.TrimEnd('-', '+');
        if ((Named(plain) ?? (Color.TryParse(plain, out var written) ? written : null)) is not { } color)
            return null;
        foreach (var sign in name.AsSpan(plain.Length))
        {
            color = sign == '-'
                ? new Color(color.R * 0.74f, color.G * 0.70f, color.B * 0.76f, color.A)
                : Color.Between(color, new Color(1, 0.98f, 0.92f, color.A), 0.32f);
        }

        return color;
    }

    private Color? Named(string name)
    {
        if (!entries.TryGetValue(name, out var text))
            return outer?.Named(name);
        return outer is not null ? outer.Find(text) : Color.TryParse(text, out var color) ? color : null;
    }
}
