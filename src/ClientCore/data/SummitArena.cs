namespace ClientCore;

/// <summary>The arena in which three teams fight three others in turn.</summary>
public static partial class SummitArena
{
    public const int MAX_TEAM_NUM = 3;
}
