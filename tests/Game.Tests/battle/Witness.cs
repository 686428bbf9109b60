using System.Globalization;
using System.Reflection;
using Engine;

namespace Game.Tests;

/// <summary>
/// Stands in for a screen or a mode that a battle talks to: it notes every call and gives the answers that a test set.
/// </summary>
public class Witness : DispatchProxy
{
    private readonly Dictionary<string, object?> answers = [];
    private List<string> notes = [];

    /// <param name="answers">By the names of properties and operations; everything else answers with nothing. A function gets the arguments.</param>
    public static T Of<T>(List<string> notes, params (string Name, object? Answer)[] answers) where T : class
    {
        var proxy = Create<T, Witness>();
        var witness = (Witness)(object)proxy;
        witness.notes = notes;
        foreach (var (name, answer) in answers)
            witness.answers[name] = answer;
        return proxy;
    }

    protected override object? Invoke(MethodInfo? method, object?[]? args)
    {
        var name = method!.Name;
        if (!name.StartsWith("get_", StringComparison.Ordinal))
            notes.Add($"{name.Replace("set_", "", StringComparison.Ordinal)}({string.Join(", ", (args ?? []).Select(Text))})");
        name = name.Replace("get_", "", StringComparison.Ordinal);
        if (!answers.TryGetValue(name, out var answer))
            answers[name] = answer = Nothing(method.ReturnType);
        return answer is Func<object?[], object?> reply ? reply(args ?? []) : answer;
    }

    private static object? Nothing(Type type)
    {
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(IReadOnlyList<>))
            return Array.CreateInstance(type.GenericTypeArguments[0], 0);
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(IDictionary<,>))
            return Activator.CreateInstance(typeof(Dictionary<,>).MakeGenericType(type.GenericTypeArguments));
        return type.IsValueType && type != typeof(void) ? Activator.CreateInstance(type) : null;
    }

    private static string Text(object? argument) => argument switch
    {
        null => "none",
        ActorBase unit => unit.Object.Name,
        SceneObject obj => obj.Name,
        _ => Convert.ToString(argument, CultureInfo.InvariantCulture)!,
    };
}
