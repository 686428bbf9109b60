namespace Game;

/// <summary>A service that learns which advertisement a player came from. A host with such a service provides it.</summary>
public class Attribution
{
    public virtual void Start(string developerKey, string applicationId)
    {
    }

    /// <summary>Names the player whose events follow.</summary>
    public virtual void SetCustomer(string id)
    {
    }

    /// <param name="values">What is told along with the event.</param>
    public virtual void Track(string eventName, params ReadOnlySpan<(string Key, string Value)> values)
    {
    }
}
