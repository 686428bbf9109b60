namespace Engine;

/// <summary>Shows films over the whole screen. A film that isn't there ends at once.</summary>
public class Cinema
{
    /// <param name="over">Called once when the film ended or was skipped.</param>
    public virtual void Play(string film, Action over) => over();
}
