namespace World;

/// <summary>How the game server appears in the list of servers.</summary>
public sealed class ServerEntry
{
    public string Name = "";

    /// <summary>0 maintenance, 1 normal, 2 hot, 3 new, 4 recommended, 5 busy.</summary>
    public int State = 1;
}
