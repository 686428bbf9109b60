namespace ClientCore;

public static partial class HallOfFame
{
    /// <summary>The name of a tier of collections, empty when there is no such tier.</summary>
    public static string GetHandbookName(int type) => (HandbookType)type switch
    {
        HandbookType.HBT_Junior => "Basic",
        HandbookType.HBT_Middle => "Medium",
        HandbookType.HBT_Senior => "Advanced",
        HandbookType.HBT_Epic => "Epic",
        HandbookType.HBT_Legend => "Legend",
        _ => "",
    };
}
