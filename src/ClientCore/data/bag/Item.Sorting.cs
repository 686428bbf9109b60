/*
 * Provides comparison methods for sorting item lists. Each compares tuples from left to right, so
 * a later key matters only when the earlier ones are equal. Putting b's value on the left sorts
 * that key downwards: with qualities 5 for a and 3 for b, the result is negative and a comes
 * first.
 */
namespace ClientCore;

// The orders in which windows list items.
public partial class Item
{
    public static int SortItemByLevel(Item a, Item b) =>
        (b.EnchantLevel, b.Quality).CompareTo((a.EnchantLevel, a.Quality));

    public static int SortItemByQuality(Item a, Item b) =>
        (b.Quality, b.EnchantLevel, b.ID).CompareTo((a.Quality, a.EnchantLevel, a.ID));

    /// <summary>
    /// Within a quality only the id decides, higher first; the item kind itself is not compared.
    /// </summary>
    public static int SortItemByQualityAndType(Item a, Item b) => (b.Quality, b.ID).CompareTo((a.Quality, a.ID));

    /// <summary>
    /// Sorts upwards and leaves out the id, so it is not the exact reverse of SortItemByQuality.
    /// </summary>
    public static int SortItemByQualityReverse(Item a, Item b) =>
        (a.Quality, a.EnchantLevel).CompareTo((b.Quality, b.EnchantLevel));

    public static int SortItemByRefineLevel(Item a, Item b) =>
        (b.RefiningLevel, b.Quality).CompareTo((a.RefiningLevel, a.Quality));

    /// <summary>High levels and qualities first, but less refined jewels before more refined ones.</summary>
    public static int SortJewelByLevel(Item a, Item b) =>
        (b.EnchantLevel, b.Quality, a.RefiningLevel, b.ID)
            .CompareTo((a.EnchantLevel, a.Quality, b.RefiningLevel, a.ID));

    /// <inheritdoc cref="SortJewelByLevel"/>
    public static int SortJewelByQuality(Item a, Item b) =>
        (b.Quality, b.EnchantLevel, a.RefiningLevel, b.ID)
            .CompareTo((a.Quality, a.EnchantLevel, b.RefiningLevel, a.ID));

    /// <summary>
    /// Swapping the arguments turns every key around, so here the more refined jewels come first
    /// among equals.
    /// </summary>
    public static int SortJewelByQualityReverse(Item a, Item b) => SortJewelByQuality(b, a);
}
