namespace ClientCore;

/// <summary>
/// A message to the battle server. Each class is nested in <see cref="BattleClient"/> and named as its id in
/// <see cref="BC2SProtocol"/>.
/// </summary>
public abstract class BattleRequest : IRecord
{
    public virtual void Sync(Wire w)
    {
    }
}
