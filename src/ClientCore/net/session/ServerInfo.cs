namespace ClientCore;

/// <summary>One entry of the list of game servers.</summary>
public sealed class ServerInfo
{
    public int mServerIndex;
    public int mServerID;

    /// <summary>The ID under which the web interface knows the server.</summary>
    public int mServerBaseID;

    public string mServerName = "";

    /// <summary>The host as <see cref="NetClient"/> takes it.</summary>
    public string mServerIP = "";

    public int mServerPort;

    /// <summary>0 maintenance, 1 normal, 2 hot, 3 new, 4 recommended, 5 busy.</summary>
    public int mServerState;

    public int mServerAreaID;
}
