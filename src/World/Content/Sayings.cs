namespace World;

/// <summary>What neighbours say.</summary>
public sealed class Sayings
{
    /// <summary>To everybody, when somebody has spoken.</summary>
    public List<string> World = [];

    /// <summary>Among the members of a guild.</summary>
    public List<string> Guild = [];

    /// <summary>To whoever speaks to them alone.</summary>
    public List<string> Private = [];

    /// <summary>To a new friend.</summary>
    public List<string> Welcome = [];

    /// <summary>With the stamina that they give back.</summary>
    public List<string> Thanks = [];
}
