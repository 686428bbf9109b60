using System.Globalization;
using Engine;

namespace Game;

/// <summary>
/// What many parts of the game share. All of it belongs to the runtime of this thread, so that several games can run
/// side by side, and what is the player's ends when they sign out.
/// </summary>
public static partial class Global
{
    private const int TeamSlots = 6;

    private static RunValues OfRun => Runtime.Current.Single<RunValues>();

    private static PlayerValues OfPlayer => Visit.Single<PlayerValues>();

    private static BattleValues OfBattle => Battle.Single<BattleValues>();

    /// <summary>The local time of a text that counts seconds since 1970.</summary>
    public static DateTime GetTime(string timeStamp) =>
        DateTimeOffset.FromUnixTimeSeconds(long.Parse(timeStamp, CultureInfo.InvariantCulture)).LocalDateTime;

    /// <summary>Seconds since 1970 of a local time.</summary>
    public static int ConvertDateTimeInt(DateTime time) => (int)new DateTimeOffset(time).ToUnixTimeSeconds();

    /// <summary>The name under which the web interface knows this build.</summary>
    public static string getFinalPackageName()
    {
        var store = startupConfig.AuthMethod switch
        {
            "Zandoro" => ".NoStore",
            "Samsung" => ".Samsung",
            _ => "",
        };
        return packageName + (startupConfig.BigPackage ? ".Big" : "") + store;
    }

    /// <summary>Whether the main team has that many heroes.</summary>
    public static bool IsHaveEnoughTeamMember(int numberNum) =>
        UGUI_FormationMainUI.mInfos?.Take(TeamSlots).Count(static s => s.CardIndex != -1 && ClientData.CardsData.GetCardByIndex(s.CardIndex) is not null) >= numberNum;

    /// <summary>What lasts as long as the game runs.</summary>
    [Forwarded(nameof(OfRun))]
    private sealed partial class RunValues;

    /// <summary>What lasts until the player signs out.</summary>
    [Forwarded(nameof(OfPlayer))]
    private sealed partial class PlayerValues;

    /// <summary>What lasts until the battle ends.</summary>
    [Forwarded(nameof(OfBattle))]
    private sealed partial class BattleValues;
}
