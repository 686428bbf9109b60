namespace Game;

/// <summary>A service that collects the failures of many players. A host with such a service provides it.</summary>
public class CrashReporter
{
    /// <summary>Begins to report every failure that nothing caught.</summary>
    public virtual void Start(string applicationId)
    {
    }
}
