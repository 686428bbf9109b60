namespace ClientCore;

/// <summary>Something that travels as a JSON object. Its members stand once, for both directions.</summary>
public interface IJsonRecord
{
    void Sync(JsonWire w);
}
