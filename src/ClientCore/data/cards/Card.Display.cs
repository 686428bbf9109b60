namespace ClientCore;

// How the quality, aptitude, camp and role of heroes and items look on screens.
public partial class Card
{
    /// <summary>The colours of hero qualities: the first quality of each, its tag, name and colour.</summary>
    private static readonly (int First, string Tag, string Name, (float R, float G, float B) Color)[] QualityBands =
    [
        (0, "#FFFFFF", "white", (1, 1, 1)),
        (1, "#02c530", "green", (0, 0.87451f, 0)),
        (5, "#00a2ff", "blue", (0, 0.75686f, 1)),
        (10, "#c236e0", "purple", (0.87451f, 0, 0.87451f)),
        (16, "#ec6f00", "orange", (1, 0.68627f, 0)),
        (21, "#E33435", "red", (0.89f, 0.204f, 0.204f)),
    ];

    private static readonly string[] PropsColors =
        ["#ece5d0ff", "#02c530ff", "#00a2ffff", "#c236e0ff", "#ec6f00ff", "#f00000", "#FFCF31"];

    private static readonly string[] CampNames = ["Non-Sprellin", "Selvane", "Tamberl", "Pyrrin", "Wendrace"];

    /// <summary>The colour band from 0 (white) to 5 (red); a negative quality counts as red.</summary>
    public static int GetIconQuality(int nCardQuality) => nCardQuality switch
    {
        0 => 0,
        >= 1 and <= 4 => 1,
        >= 5 and <= 9 => 2,
        >= 10 and <= 15 => 3,
        >= 16 and <= 20 => 4,
        _ => 5,
    };

    /// <summary>The colour band from 0 (white) to 5 (red); a negative quality counts as white.</summary>
    public static int GetRoundHeroQualityBorderNamePrefix(int theCardQuality) =>
        GetIconQuality(Math.Max(theCardQuality, 0));

    /// <summary>The aptitude's grade from 0 to 5.</summary>
    public static int GetCardAptitudeInt(float aptitude) => aptitude switch
    {
        < 12 => 0,
        < 14 => 1,
        < 15 => 2,
        < 16 => 3,
        < 17 => 4,
        _ => 5,
    };

    /// <summary>The picture of a hero's frame: round for the first quality of a colour, thick for the others.</summary>
    public static string GetHeroQualityBorderNamePrefix(int theCardQuality)
    {
        var band = GetIconQuality(theCardQuality);
        var round = band < 5 && theCardQuality == QualityBands[band].First;
        return $"box_Quality_{(round ? "Round" : "Thick")}Border0{band}";
    }

    /// <summary>How many points, up to three, a frame shows above its second quality.</summary>
    public static int GetHeroQualityExtraPointCount(int theCardQuality) =>
        Math.Clamp(QualityStep(theCardQuality) - 1, 0, 3);

    public static string? GetHeroQualityExtraPointCountNamePrefix(int theExtraPointCount) =>
        theExtraPointCount < 1 ? null : $"box_Quality_Point{theExtraPointCount:D2}";

    public static string GetQualityColorName(int nCardQuality) => nCardQuality switch
    {
        >= 1 and <= 3 => "box_quality_1",
        >= 4 and <= 7 => "box_quality_2",
        >= 8 and <= 12 => "box_quality_3",
        13 => "box_quality_4",
        _ => "box_quality_0",
    };

    public static string? GetPropsQualityBorderNamePrefixWithoutPoint(int thePropsCardQuality) =>
        thePropsCardQuality is >= 0 and <= 6 ? $"box_Quality_RoundBorder0{thePropsCardQuality}" : null;

    /// <summary>The text in the colour of an item's quality.</summary>
    public static string GetContentForOneColorWithPropsQuality(int nPropsCardQuality, string content) =>
        $"<color={PropsColors.ElementAtOrDefault(nPropsCardQuality) ?? "#FFFFFF"}>{content}</color>";

    /// <summary>A hero quality in words, such as "green quality +2" in green.</summary>
    public static string GetQualityName(int nCardQuality)
    {
        var (_, tag, name, _) = QualityBands[GetIconQuality(nCardQuality)];
        var step = QualityStep(nCardQuality);
        return $"<color={tag}>{name} quality{(step == 0 ? "" : $" +{step}")}</color>";
    }

    /// <summary>A hero's name in the colour of its quality, such as "Anna+2" in green.</summary>
    public static string GetQualityNameLabel(string cardName, int nCardQuality)
    {
        var step = QualityStep(nCardQuality);
        var tag = QualityBands[GetIconQuality(nCardQuality)].Tag;
        return $"<color={tag}>{cardName}{(step == 0 ? "" : $"+{step}")}</color>";
    }

    public static (float R, float G, float B) GetQualityColor(int nCardQuality) =>
        QualityBands[GetIconQuality(nCardQuality)].Color;

    public static string getCampTypeString(CampType campType) => CampNames.ElementAtOrDefault((int)campType) ?? "";

    /// <summary>The camp that this one has an advantage over.</summary>
    public static string getCampTypeRestraintString(CampType campType) => campType switch
    {
        CampType.CT_1 or CampType.CT_2 or CampType.CT_3 => getCampTypeString(campType + 1),
        CampType.CT_4 => getCampTypeString(CampType.CT_1),
        _ => "",
    };

    public static string getSubTypeString(SubType subType) => subType switch
    {
        SubType.ST_Defense => "MT",
        SubType.ST_Attack => "DPS",
        SubType.ST_Support => "SUP",
        _ => "Unknown",
    };

    /// <summary>The steps above the first quality of the same colour.</summary>
    private static int QualityStep(int quality) => quality - QualityBands[GetIconQuality(quality)].First;
}
