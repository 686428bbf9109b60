namespace Engine;

/// <summary>Shows movies over the whole screen. A host that can provides its own; without one they count as seen.</summary>
public class Movies
{
    /// <summary>What is to be seen, heard and pressed in place of the game; none while no movie plays.</summary>
    public virtual Runtime? Screen => null;

    /// <summary>Plays a movie until it ends, or the player ends it. The game goes on behind it.</summary>
    /// <returns>What to wait for; none when there is no such movie.</returns>
    public virtual Wait? Play(string address) => null;
}
