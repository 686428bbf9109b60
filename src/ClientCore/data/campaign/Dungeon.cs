/*
 * Holds one row of the dungeon table, and as a partial class encloses the records, enums and
 * script actions about dungeons. The table constructor copies the columns by position into
 * properties, most of which can't be set afterwards. The static helpers turn a dungeon type into
 * its name and describe rewards for BoxReward and StarReward.
 */
namespace ClientCore;

/// <summary>One dungeon of the dungeon table, and around it all that travels about dungeons.</summary>
public sealed partial class Dungeon
{
    /// <summary>A dungeon that stands in no table.</summary>
    public Dungeon()
    {
    }

    /// <summary>
    /// Columns are found by number alone, so a column inserted into the table shifts all those
    /// after it.
    /// </summary>
    public Dungeon(TabFile table, int row)
    {
        ID = table.getInteger(row, 0);
        // For both enums -1 is the Unknown member. The casts check nothing, so a number without a
        // member is kept as it is.
        DungeonType = (Type)table.getInteger(row, 1, -1);
        DungeonGameType = (GameType)table.getInteger(row, 2, -1);
        GroupID = table.getInteger(row, 3);
        Name = table.getString(row, 4);
        Description = table.getString(row, 5);
        PreDungeonID = table.getInteger(row, 6);
        LevelLimitation = table.getInteger(row, 7);
        TimeLimitation = table.getInteger(row, 8);
        VitalityNeed = table.getInteger(row, 9);
        ChallengeNum = table.getInteger(row, 10);
        RewardID = table.getInteger(row, 11);
        MonsterRewardID = table.getInteger(row, 12);
        ExpRewardID = table.getInteger(row, 13);
        // The positions are not continuous: columns 14 and 15 are skipped here, and 21 to 23
        // further down.
        Experience = table.getInteger(row, 16);
        CardExperience = table.getInteger(row, 17);
        Gold = table.getInteger(row, 18);
        Honours = table.getInteger(row, 19);
        PvPSeasonPoint = table.getInteger(row, 20);
        SceneUrl = table.getString(row, 24);
        DungeonIcon = table.getString(row, 25);
        DungeonIsBoss = table.getInteger(row, 26);
        PosX = table.getInteger(row, 27);
        PosY = table.getInteger(row, 28);
    }

    /// <summary>
    /// Stays -1 unless the table or an initializer sets it.
    /// </summary>
    public int ID { get; init; } = -1;
    /// <summary>
    /// Without a table row this is 0, which is T_Normal and not T_Unknown; DungeonGameType likewise
    /// starts as GT_Normal.
    /// </summary>
    public Type DungeonType { get; init; }
    public GameType DungeonGameType { get; init; }

    /// <summary>The chapter.</summary>
    public int GroupID { get; init; }
    public string Name { get; init; } = "";
    public string Description { get; } = "";

    /// <summary>The dungeon that must be cleared first.</summary>
    public int PreDungeonID { get; }
    public int LevelLimitation { get; }
    public int TimeLimitation { get; }
    public int VitalityNeed { get; }

    /// <summary>Attempts a day.</summary>
    public int ChallengeNum { get; }
    public int RewardID { get; }
    public int MonsterRewardID { get; }
    public int ExpRewardID { get; }
    public int Experience { get; }
    public int CardExperience { get; }
    public int Gold { get; }
    public int Honours { get; }
    public int PvPSeasonPoint { get; }

    /// <summary>The number of the map.</summary>
    public string SceneUrl { get; } = "";
    public string DungeonIcon { get; } = "";

    /// <summary>1 for a boss dungeon.</summary>
    public int DungeonIsBoss { get; init; }
    public int PosX { get; }
    public int PosY { get; }

    /// <summary>
    /// Only four types have a name of their own; the rest, such as T_Guild, share the text for an
    /// unknown dungeon.
    /// </summary>
    public static string GetTypeNameString(Type type) => type switch
    {
        Type.T_Normal => Texts.NormalDungeon,
        Type.T_Hero => Texts.HeroDungeon,
        Type.T_Activity => Texts.EventDungeon,
        Type.T_Purgatory => Texts.PurgatoryDungeon,
        _ => Texts.UnknownDungeon,
    };

    /// <summary>
    /// The key is whatever the caller counts by: a dungeon id for BoxReward, a number of stars for
    /// StarReward.
    /// </summary>
    private static string DescribeRewards(int key, List<Reward> rewards, bool isGot)
    {
        // A comma and a space follow each reward, the last one too, so key 5 with rewards A and B
        // starts "5 - [A, B, ]". An empty list gives "[]".
        var entries = string.Concat(rewards.Select(reward => $"{reward}, "));
        return $"{key} - [{entries}] - {(isGot ? Texts.Claimed : Texts.NotClaimed)}";
    }
}
