namespace Game;

/// <summary>
/// Clips may call an operation of that name, which shows the effect on the unit. With several effects they pass the number
/// of the one that they mean.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class ShownAttribute(string operation, float seconds) : Attribute
{
    public string Operation => operation;

    public float Seconds => seconds;
}
