using ClientCore;

namespace Game;

/// <summary>Which pictures, marks and counts an item shows.</summary>
internal static class ItemLook
{
    private const int FirstMaterialPiece = 10000000;

    public static string IconOf(ItemTemplate item) => (item.ItemType == Item.Type.T_Fragment ? "HeadIcon/" : "Icon/") + item.IconName;

    /// <summary>What is said of an item, with what it does for whoever wears it.</summary>
    public static string DescriptionOf(ItemTemplate item) => item is { ItemType: <= Item.Type.T_Halidom, Attributes.Count: > 0 }
        ? $"{item.Description}{PlaceOf(item)}\n{string.Join(", ", item.Attributes.Select(static a => UGUI_HeroEquipUI.GetEquipValueStr(a.Key, a.Value).Trim()))}"
        : item.Description + PlaceOf(item) + HeldOf(item);

    /// <summary>Cells and jewels are won before they can be worn, and until then they are nowhere to be seen.</summary>
    private static string PlaceOf(ItemTemplate item)
    {
        var (name, gate) = item.ItemType switch
        {
            Item.Type.T_Halidom when !IsPiece(item) => ("Vemt Cells", FeatureGate.Artifacts),
            Item.Type.T_Jewel or Item.Type.T_JewelSpecial => ("Jewels", FeatureGate.Jewels),
            _ => ("", null),
        };
        return gate is { IsOpen: false } ? $" It waits under \"{name}\" on your heroes' equipment page, from level {gate.Level} on." : "";
    }

    /// <summary>How many shards the player has of the number that calls a hero who isn't there yet.</summary>
    private static string HeldOf(ItemTemplate item) =>
        item.ItemType == Item.Type.T_Fragment && ClientData.handbookData.GetHandbook()?.Cards.Find(c => c.ItemID == item.ID) is { Owned: false } hero
            ? $" You have {hero.ItemNumOwned} of {hero.ItemNum}."
            : "";

    /// <summary>A count that fits into a cell.</summary>
    public static string CountText(int count) => count < 1000000 ? $"{count}" : $"{count / 10000}0,000";

    /// <summary>True for what is collected to make a whole item.</summary>
    public static bool IsPiece(ItemTemplate item) =>
        IsShard(item) || (item.ItemType == Item.Type.T_Halidom && item.ID is not (8001008 or 8001009) && item.ID % 10 != 0);

    /// <summary>True for what is collected to make a whole hero or piece of equipment.</summary>
    public static bool IsShard(ItemTemplate item) => IsShard(item.ItemType, item.ID);

    /// <inheritdoc cref="IsShard(ItemTemplate)"/>
    public static bool IsShard(Item.Type type, int id) => type switch
    {
        Item.Type.T_Fragment => true,
        Item.Type.T_Material => id > FirstMaterialPiece,
        _ => false,
    };

    /// <summary>True for items whose cells tell their attributes in letters.</summary>
    public static bool HasLetters(ItemTemplate item) => item.ItemType switch
    {
        Item.Type.T_Halidom => item.ID is not (8001008 or 8001009 or 8001010),
        Item.Type.T_Jewel or Item.Type.T_JewelSpecial => true,
        _ => false,
    };

    /// <summary>The path of the frame of a quality from 1 to 6; none for any other.</summary>
    public static string? FrameOf(int quality) =>
        quality > 0 && Card.GetPropsQualityBorderNamePrefixWithoutPoint(quality) is { } name
            ? $"{Global.QualityBorderResourceDirectoryPrefix}/{name}"
            : null;
}
