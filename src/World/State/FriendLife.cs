namespace World;

/// <summary>Whom a player knows, and what is under way between them. People are named by their UUIDs.</summary>
public sealed class FriendLife
{
    public List<string> Friends = [];

    /// <summary>Those who want to be friends, the latest first.</summary>
    public List<string> Applicants = [];

    /// <summary>How often each friend has sent stamina that waits to be taken.</summary>
    public Dictionary<string, int> Gifts = [];

    /// <summary>The neighbours whom the player has asked, and when they answer.</summary>
    public Dictionary<string, DateTimeOffset> Asked = [];

    /// <summary>The neighbours who have something to give, and when they do.</summary>
    public Dictionary<string, DateTimeOffset> Returning = [];

    /// <summary>The last day on which the neighbours have thought of the player.</summary>
    public DateOnly Day;
}
