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
        if (shading is not null)
            yield return shading;
        if (dissolves)
            yield return "DISSOLVE";
    }
}
