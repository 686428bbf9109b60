namespace ClientCore;

/// <summary>The pieces of equipment that belong to one hero each.</summary>
public static partial class SpecialEquipmentSystem
{
    /// <summary>The frame's number for a quality, from 0 to 5.</summary>
    public static int GetSEQualityBorderNamePrefix(int quality) => quality switch
    {
        < 1 => 0,
        <= 2 => 1,
        <= 4 => 2,
        <= 6 => 3,
        <= 9 => 4,
        _ => 5,
    };

    /// <summary>A piece's name in the colour of its quality, such as "axe+1" in green.</summary>
    public static string GetQualityNameLabel(string itemName, int quality)
    {
        (var color, var step) = quality switch
        {
            0 => ("#FFFFFF", 0),
            1 or 2 => ("#02c530", quality - 1),
            3 or 4 => ("#00a2ff", quality - 3),
            5 or 6 => ("#c236e0", quality - 5),
            7 or 8 or 9 => ("#ec6f00", quality - 7),
            _ => ("#f42633", 0),
        };
        return $"<color={color}>{itemName}{(step == 0 ? "" : $"+{step}")}</color>";
    }
}
