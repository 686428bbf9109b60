namespace Engine;

/// <summary>
/// The colours of a figure by name. A part may rename some for itself, and a name followed by "-" or "+" means a
/// darker or lighter shade; several signs darken or lighten further.
/// </summary>
/// <param name="outer">Gives what this palette doesn't name, and the meaning of the names that it uses.</param>
internal sealed class Palette(Palette? outer, IEnumerable<(string Key, string Value)> entries)
{
    private readonly Dictionary<string, string> entries = entries.ToDictionary(e => e.Key, e => e.Value);

    public Color Find(string name, Node asker)
    {
        var plain = name.TrimEnd('-', '+');
        var color = Plain(plain) ?? throw asker.Error($"no colour is called \"{plain}\"");
        foreach (var sign in name.AsSpan(plain.Length))
        {
            color = sign == '-'
                ? new Color(color.R * 0.74f, color.G * 0.70f, color.B * 0.76f, color.A)
                : Color.Between(color, new Color(1, 0.98f, 0.92f, color.A), 0.32f);
        }

        return color;

        Color? Plain(string key)
        {
            if (!this.entries.TryGetValue(key, out var text))
                return outer is not null ? outer.Find(key, asker) : Color.TryParse(key, out var direct) ? direct : null;
            return Color.TryParse(text, out var own) ? own : outer?.Find(text, asker);
        }
    }
}
