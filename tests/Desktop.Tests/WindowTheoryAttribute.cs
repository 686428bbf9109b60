namespace Desktop.Tests;

/// <summary>A <see cref="WindowFactAttribute"/> with several cases.</summary>
public sealed class WindowTheoryAttribute : TheoryAttribute
{
    public WindowTheoryAttribute() => Skip = new WindowFactAttribute().Skip;
}
