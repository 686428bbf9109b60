namespace ClientCore;

/// <summary>A message to the game server. Each class is named as its id in <see cref="C2SProtocol"/>.</summary>
public abstract class Request : IRecord
{
    public virtual void Sync(Wire w)
    {
    }
}
