namespace Engine;

/// <summary>The body of a routine that stands in for the one that a method would have made.</summary>
public interface INamedRoutine : IEnumerator<Wait?>
{
    /// <summary>The name of that method, by which the routine can be stopped.</summary>
    string MethodName { get; }
}
