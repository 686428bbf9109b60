namespace Game;

/// <summary>Like <see cref="ShownAttribute"/>, but the effect stays where the unit stood.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class LeftAttribute(string operation, float seconds) : Attribute
{
    public string Operation => operation;

    public float Seconds => seconds;
}
