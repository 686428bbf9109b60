namespace Game;

/// <summary>What the build is known by to services outside the game; a host that has them provides its own.</summary>
public sealed record ServiceKeys
{
    public string AttributionDeveloper { get; init; } = "";

    public string AttributionApplication { get; init; } = "";

    public string CrashReporterApplication { get; init; } = "";

    public string AdvertisingUnit { get; init; } = "";

    /// <summary>The address of the developer's accounts, without a slash at its end.</summary>
    public string AccountService { get; init; } = "";

    /// <summary>Where the channel's players secure their account after somebody else signed in with it.</summary>
    public string AccountSecurityPage { get; init; } = "";

    /// <summary>The publisher's site for accounts, with a slash at its end.</summary>
    public string AccountSite { get; init; } = "";

    /// <summary>The publisher's site for announcements, with a slash at its end.</summary>
    public string AnnouncementSite { get; init; } = "";
}
