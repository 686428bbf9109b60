using System.Globalization;
using ClientCore;
using Engine;

namespace Game;

/// <summary>
/// What many parts of the game share for as long as it runs. All of it belongs to the runtime of this thread, so that
/// several games can run side by side and nothing outlives one.
/// </summary>
public static partial class Global
{
    private static Values Now => Runtime.Current.Single<Values>();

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

    private sealed partial class Values;
}
