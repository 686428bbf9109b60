namespace Game;

/// <summary>
/// Shows the public fields of a class as properties of the class around it, so that a value that others name is written once.
/// The summary of a field is that of its property. Where a scene object or component has been destroyed, there is none.
/// </summary>
/// <param name="place">The member of the class around it where the current object stands; without one, it is that of the <see cref="Visit"/>.</param>
[AttributeUsage(AttributeTargets.Class)]
public sealed class ForwardedAttribute(string? place = null) : Attribute
{
    /// <param name="owner">The class that shows the fields, where it isn't the one around.</param>
    public ForwardedAttribute(Type owner) : this() => Owner = owner;

    public string? Place => place;

    public Type? Owner { get; }
}
