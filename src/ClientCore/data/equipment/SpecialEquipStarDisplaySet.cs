/*
 * Looks up the star texts of special equipment by item id and answers an unknown id with one
 * shared empty entry, not null.
 */
namespace ClientCore;

public sealed class SpecialEquipStarDisplaySet() : TableMap<SpecialEquipStarDisplaySet, int, SpecialEquipStarDisplay>(
    (table, row) => new SpecialEquipStarDisplay(table, row), display => display.ID)
{
    private static readonly SpecialEquipStarDisplay mNull = new();

    public SpecialEquipStarDisplay GetSpecialEquipStarDisplay(int itemID) => Find(itemID) ?? mNull;
}
