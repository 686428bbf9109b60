namespace Engine;

public enum ParameterKind
{
    Int,
    Bool,

    /// <summary>A bool that the transition which it lets through takes back.</summary>
    Trigger,
}
