namespace Game;

// The festival's goals come in groups, each with a name.
public partial class UGUI_FestivalUI
{
    private const int NoGroup = 1060;

    /// <summary>The last kind of goal in each group, in the order of the kinds.</summary>
    private static readonly (int Last, int ID, string Name)[] groups =
    [
        (12, NoGroup, ""),
        (19, 1061, "Clear Stage"),
        (26, 1062, "Diamond Consumed"),
        (33, 1063, "Gold Consumed"),
        (40, 1064, "Buy Stamina"),
        (47, 1065, "Clear the Trial"),
        (54, 1067, "Arena"),
        (61, 1066, "Upgrade Level"),
        (68, 1068, "Upgrade Skill"),
        (75, 1069, "Death Match"),
        (85, 1070, "Holloks Expulsion"),
        (95, 1071, "Real-time Battle"),
        (105, 1072, "Team Challenge"),
        (115, 1073, "Plunder"),
        (int.MaxValue, NoGroup, ""),
    ];

    public static bool IsFestivalAction(int ID) => ID is > 100 and <= 200;

    /// <summary>The group of a kind of goal.</summary>
    public static int GetActivityIDByType(int type) => GroupOf(type).ID;

    public static string GetActivityNameByType(int type) => GroupOf(type).Name;

    /// <summary>The name of a group; none for all other numbers.</summary>
    public static string GetActivityNameByID(int nID) => Array.Find(groups, group => group.ID == nID).Name ?? "";

    private static (int Last, int ID, string Name) GroupOf(int type) => Array.Find(groups, group => type <= group.Last);
}
