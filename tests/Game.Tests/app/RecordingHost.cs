namespace Game.Tests;

/// <summary>Remembers what the game calls, and answers as it is told.</summary>
internal sealed class RecordingHost : Host
{
    public List<string> Calls { get; } = [];

    public Dictionary<string, object> Answers { get; } = [];

    public override object? Call(string operation, params ReadOnlySpan<object> arguments)
    {
        Calls.Add($"{operation}({string.Join(", ", arguments.ToArray())})");
        return Answers.GetValueOrDefault(operation);
    }
}
