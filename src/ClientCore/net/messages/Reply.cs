namespace ClientCore;

/// <summary>A reply or notification of the game server. Each class is named as its id in <see cref="S2CProtocol"/>.</summary>
public abstract class Reply : IRecord
{
    public virtual void Sync(Wire w)
    {
    }
}
