/*
 * Builds a CardsOutput from each table row and looks it up by its ID.
 */
namespace ClientCore;

public sealed class CardsOutputSet() : TableMap<CardsOutputSet, int, CardsOutput>(
    (table, row) => new CardsOutput(table, row), output => output.ID)
{
    /// <summary>
    /// Shared answer for a card without a row, so GetCardOutput never returns null; its ID is -1.
    /// </summary>
    private static readonly CardsOutput mNull = new();

    public IReadOnlyDictionary<int, CardsOutput> CardsOutput => Map;

    public CardsOutput GetCardOutput(int cardID) => Find(cardID) ?? mNull;
}
