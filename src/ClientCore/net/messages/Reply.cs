namespace ClientCore;

/// <summary>A reply or notification of the game server. Each class is named as its id in <see cref="S2CProtocol"/>.</summary>
public abstract class Reply : IRecord
{
    /// <summary>Whether it is a part of a long list, and others of the same answer follow.</summary>
    public virtual bool HasMore => false;

    public virtual void Sync(Wire w)
    {
    }
}
