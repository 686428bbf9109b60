using System.Reflection;
using Engine;

namespace Game.Tests;

/// <summary>Stands in for a screen or a mode and writes down what it is told: "onSkillCDReduce 3".</summary>
public class Recorder : DispatchProxy
{
    private readonly List<string> calls = [];
    private Dictionary<string, object> answers = [];

    /// <param name="answers">What its properties give, by name; others give nothing.</param>
    public static (T Screen, List<string> Calls) Of<T>(params (string Property, object Value)[] answers) where T : class
    {
        var screen = Create<T, Recorder>();
        var recorder = (Recorder)(object)screen;
        recorder.answers = answers.ToDictionary(static a => "get_" + a.Property, static a => a.Value);
        return (screen, recorder.calls);
    }

    protected override object? Invoke(MethodInfo? method, object?[]? arguments)
    {
        if (answers.TryGetValue(method!.Name, out var answer))
            return answer;
        calls.Add(string.Join(' ', [method.Name, .. (arguments ?? []).Select(static a => a is Component part ? part.Object.Name : $"{a}")]));
        return method.ReturnType is { IsValueType: true } type && type != typeof(void) ? Activator.CreateInstance(type) : null;
    }
}
