namespace Engine;

/// <summary>Shows movies over the whole screen. A host that can provides its own; without one they count as seen.</summary>
public class Movies
{
    /// <summary>Plays a movie to its end.</summary>
    /// <returns>What to wait for; none when there is no such movie.</returns>
    public virtual Wait? Play(string address) => null;
}
