namespace ClientCore;

/// <summary>The tiers of a season of real-time battles.</summary>
public static class PVPSeasonConfig
{
    public static string GetGroupName(int group) => group switch
    {
        2 => "SILVER",
        3 => "GOLD",
        4 => "PLATINUM",
        5 => "DIAMOND",
        6 => "CHALLENGER",
        _ => "BRONZE",
    };

    public static bool isMaxGroup(int group) => group > 5;
}
