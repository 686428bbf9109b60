using System.Reflection;

namespace Game.Tests;

/// <summary>Stands in for a screen or a mode and writes down what it is told: "onSkillCDReduce 3".</summary>
public class Recorder : DispatchProxy
{
    private readonly List<string> calls = [];

    public static (T Screen, List<string> Calls) Of<T>() where T : class
    {
        var screen = Create<T, Recorder>();
        return (screen, ((Recorder)(object)screen).calls);
    }

    protected override object? Invoke(MethodInfo? method, object?[]? arguments)
    {
        calls.Add(string.Join(' ', [method!.Name, .. (arguments ?? []).Select(static a => $"{a}")]));
        return method.ReturnType is { IsValueType: true } type && type != typeof(void) ? Activator.CreateInstance(type) : null;
    }
}
