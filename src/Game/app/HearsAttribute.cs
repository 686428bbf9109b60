namespace Game;

/// <summary>
/// Makes a method the handler of an event. Without a name it hears the event of the session's client that is called as it is;
/// any other is named the way one reaches it: <c>[Hears(nameof(ClientData.CardsData.OnGetCards))]</c>.
/// </summary>
/// <remarks>
/// The build writes the method <c>Listen(scope)</c>, which subscribes all handlers of an object until the scope ends.
/// Windows call it when they open; others when they begin to listen.
/// </remarks>
[AttributeUsage(AttributeTargets.Method, AllowMultiple = true)]
public sealed class HearsAttribute(string? eventName = null) : Attribute
{
    /// <summary>None for the event that is called as the method is.</summary>
    public string? EventName => eventName;

    /// <summary>
    /// The field of a scope that is shorter than the object's own: <c>While = nameof(whileFilled)</c> makes the build write
    /// <c>ListenWhileFilled()</c>, for whoever fills the scope.
    /// </summary>
    public string? While { get; init; }
}
