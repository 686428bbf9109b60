namespace ClientCore;

/// <summary>Something that travels. Its layout stands once, for both directions.</summary>
public interface IRecord
{
    /// <summary>Reads every field from the wire or writes it there, in wire order.</summary>
    void Sync(Wire w);
}
