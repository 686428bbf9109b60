namespace Game;

/// <summary>The program around the game as the game calls it. One that does more than run the game provides its own.</summary>
public class Host
{
    /// <summary>Calls an operation by its name.</summary>
    /// <returns>What the operation gives; none when the host does not know it.</returns>
    public virtual object? Call(string operation, params ReadOnlySpan<object> arguments) => null;
}
