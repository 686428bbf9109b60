namespace Engine;

/// <summary>Takes pictures of what the player sees. Without a host that draws, there are none.</summary>
public class ScreenCapture
{
    /// <summary>Takes the next picture that is drawn.</summary>
    /// <param name="taken">Is given the contents of a PNG file without transparency, or none, with a later frame.</param>
    public virtual void Take(Action<byte[]?> taken) => taken(null);
}
