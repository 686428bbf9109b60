using System.Diagnostics.CodeAnalysis;
using ClientCore;

namespace Game;

/// <summary>What the player owns, as it is now. The build asks here whenever a window reads what it was opened with or remembers.</summary>
public static class Owned
{
    /// <summary>The hero as the server has told last; as they were where the player has them no more.</summary>
    [return: NotNullIfNotNull(nameof(known))]
    public static Card? Now(Card? known) => known is null ? null : ClientData.CardsData.GetCardByIndex(known.Index) ?? known;

    /// <inheritdoc cref="Now(Card)"/>
    [return: NotNullIfNotNull(nameof(known))]
    public static Item? Now(Item? known) => known is null ? null : OwnedItems.Find(known.Index) ?? known;
}
