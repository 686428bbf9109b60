namespace Desktop;

/// <summary>The model shaders by what they must do, each made when it is first needed.</summary>
internal sealed class ModelShaders : IDisposable
{
    private readonly Dictionary<(string? Shading, bool Dissolves), ModelShader> made = [];

    public ModelShader For(string? shading, bool dissolves)
    {
        if (!made.TryGetValue((shading, dissolves), out var shader))
            made[(shading, dissolves)] = shader = new ModelShader([.. Options(shading, dissolves)]);
        return shader;
    }

    public void Dispose()
    {
        foreach (var shader in made.Values)
            shader.Dispose();
    }

    private static IEnumerable<string> Options(string? shading, bool dissolves)
    {
        yield return shading ?? "BANDS";
        if (dissolves)
            yield return "DISSOLVE";

        // All else is reckoned for the corners only.
        if (dissolves || shading is null)
            yield return "BY_PIXEL";
    }
}
