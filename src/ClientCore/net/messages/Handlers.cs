using System.Collections.Frozen;
using System.Reflection;

namespace ClientCore;

/// <summary>
/// The methods of <typeparamref name="TOwner"/> that handle messages: every method whose only parameter is one
/// kind of <typeparamref name="TMessage"/>.
/// </summary>
public static class Handlers<TOwner, TMessage> where TOwner : class where TMessage : class
{
    private static readonly FrozenDictionary<Type, MethodInvoker> Methods = typeof(TOwner)
        .GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
        .Where(method => method.GetParameters() is [{ ParameterType: var type }] && type.IsSubclassOf(typeof(TMessage)))
        .ToFrozenDictionary(method => method.GetParameters()[0].ParameterType, MethodInvoker.Create);

    public static bool Exists(Type message) => Methods.ContainsKey(message);

    /// <summary>Hands the message to its method; false when there is none.</summary>
    public static bool Handle(TOwner owner, TMessage message)
    {
        if (!Methods.TryGetValue(message.GetType(), out var method))
            return false;
        method.Invoke(owner, message);
        return true;
    }
}
