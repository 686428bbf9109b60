namespace ClientCore;

/// <summary>The arena in which three teams fight three others in turn.</summary>
public static partial class SummitArena
{
    public const int MAX_TEAM_NUM = 3;

    /// <summary>The hero ids of one team.</summary>
    internal static void SyncTeam(Wire w, ref List<int> cardIDs)
    {
        if (w.Reading)
            cardIDs = [];
        w.List(cardIDs, w.Count32(cardIDs));
    }
}
