namespace Engine;

/// <summary>
/// Lets copies of a component keep a private field. Public fields and fields behind a settable property of the same
/// name (<c>size</c> behind <c>Size</c>) are kept anyway; listeners and other run-time state never are.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class KeptAttribute : Attribute;
