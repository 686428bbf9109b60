/*
 * Finds awakening texts by hero id and answers an unknown id with an empty entry, whose dictionary
 * has no stars.
 */
namespace ClientCore;

public sealed class CardWakenDisplaySet() : TableMap<CardWakenDisplaySet, int, CardWakenDisplay>(
    (table, row) => new CardWakenDisplay(table, row), display => display.ID)
{
    private static readonly CardWakenDisplay mNull = new();

    public CardWakenDisplay GetCardWakenDisplay(int cardID) => Find(cardID) ?? mNull;
}
