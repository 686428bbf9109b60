namespace Desktop;

/// <summary>How a look of the game is drawn.</summary>
/// <param name="Shading">The option of the model shader; none for bands of light.</param>
/// <param name="HasOutline">Draws the shell around it.</param>
/// <param name="IsSeeThrough">Is drawn after all that is solid, from far to near.</param>
/// <param name="Rank">Among solid ones, what covers much of the screen comes late: it is mostly hidden by then.</param>
/// <param name="Cover">How much it hides what is behind it: 0 only adds light.</param>
/// <param name="IsGround">Takes the shadows of all that stands on it.</param>
internal sealed record Surface(string? Shading, bool HasOutline, int Rank = 0, bool IsSeeThrough = false, float Cover = 1, bool IsGround = false)
{
    private static readonly Surface plain = new("PLAIN", HasOutline: false, Rank: 1);

    private static readonly Dictionary<string, Surface> known = new()
    {
        ["toon"] = new Surface(null, HasOutline: true),
        ["ground"] = new Surface("SOFT", HasOutline: false, Rank: 2, IsGround: true),
        ["glass"] = new Surface(null, HasOutline: true, IsSeeThrough: true),
        ["Toon/Basic Outline Ex"] = new Surface(null, HasOutline: true, IsSeeThrough: true),
        ["Transparent/Diffuse"] = new Surface(null, HasOutline: false, IsSeeThrough: true),
        ["glow"] = new Surface("PLAIN", HasOutline: false, IsSeeThrough: true, Cover: 0),
    };

    public static Surface Of(string look) => known.GetValueOrDefault(look, plain);
}
