namespace Engine;

/// <summary>A component that can tell what is wrong with its place in a template, once the whole template was read.</summary>
public interface IChecked
{
    IEnumerable<string> Mistakes { get; }
}
