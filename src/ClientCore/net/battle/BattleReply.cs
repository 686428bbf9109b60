namespace ClientCore;

/// <summary>
/// A message of the battle server. Each class is nested in <see cref="BattleClient"/> and named as its id in
/// <see cref="BS2CProtocol"/>.
/// </summary>
public abstract class BattleReply : IRecord
{
    public virtual void Sync(Wire w)
    {
    }
}
