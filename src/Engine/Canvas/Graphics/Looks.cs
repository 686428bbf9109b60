namespace Engine;

/// <summary>The names of the canvas materials that the house itself uses.</summary>
public static class Looks
{
    /// <summary>Without colour: for what can't be used now.</summary>
    public const string Grey = "grey";
}
