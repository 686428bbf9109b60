namespace Engine;

/// <summary>Everything that is wrong with a template, one line a mistake.</summary>
public sealed class TemplateException(IReadOnlyList<ContentException> mistakes)
    : Exception(string.Join('\n', mistakes.Select(static m => m.Message)))
{
    public IReadOnlyList<ContentException> Mistakes { get; } = mistakes;
}
