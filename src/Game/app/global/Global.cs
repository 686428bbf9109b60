using System.Globalization;
using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// What many parts of the game share. All of it belongs to the runtime of this thread, so that several games can run
/// side by side, and what is the player's ends when they sign out.
/// </summary>
public static partial class Global
{
    private static RunValues OfRun => Runtime.Current.Single<RunValues>();

    private static PlayerValues OfPlayer => OfRun.Player;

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

    /// <summary>The card of a unit that others call into the running battle, or none.</summary>
    public static Card? getSummonData(int cardID) => battleData?.Monsters.GetValueOrDefault(cardID);

    /// <summary>Puts what was collected of each unit into the battle's record.</summary>
    public static void buildBattleRecord()
    {
        if (battleRecord is null)
            return;
        battleRecord.Actors.AddRange(battleActors.Values);
        battleActors.Clear();
    }

    /// <summary>Forgets all that belonged to the player who signed out.</summary>
    internal static void ForgetPlayer() => OfRun.Player = new PlayerValues();

    /// <summary>What lasts as long as the game runs.</summary>
    private sealed partial class RunValues
    {
        public PlayerValues Player = new();
    }

    /// <summary>What lasts until the player signs out.</summary>
    private sealed partial class PlayerValues;
}
