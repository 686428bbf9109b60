namespace Game;

/// <summary>The large file that a store delivers beside the game. A host that runs in such a store provides its own.</summary>
public class ExpansionFiles
{
    public virtual bool RunsOnAndroid => OperatingSystem.IsAndroid();

    /// <summary>Where the store puts the file; none when it cannot say.</summary>
    public virtual string? Folder => null;

    /// <summary>The file in that folder; none while it is missing.</summary>
    public virtual string? FindMain(string folder) => null;

    public virtual void Fetch()
    {
    }
}
