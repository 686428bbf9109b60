/*
 * Holds the handbook from the server and marks its entries with what the player owns. The marks
 * are written into the received object itself, so whoever holds it sees them change. They are
 * worked out from the hero list and the bag whenever either reports a change, which is why both
 * must have finished loading first.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>All heroes that can be collected, with what the player has of each.</summary>
public sealed partial class ClientHandBookData
{
    private readonly Scope connection = new();
    private Handbook? mHandbook;

    public delegate void PGetHandBook(Handbook handbook);

    public event PGetHandBook? OnGetHandbook;

    public void StartNetWork() => Listen(connection);

    public void StopNetWork() => connection.Dispose();

    public void ClearDataOnLogout() => mHandbook = null;

    public void UpdateHandbook() => GameUpdate.Instance.Client?.getHandbook();

    public Handbook? GetHandbook() => mHandbook;

    public Handbook.CardInfo? GetHandBookCardByID(int cardID) => mHandbook?.Cards.Find(c => c.CardID == cardID);

    [Hears(nameof(Client.OnGetHandbook))]
    private void onGetHandBook(Handbook handbook)
    {
        mHandbook = handbook;
        OnGetHandbook?.Invoke(handbook);
    }

    [Hears(nameof(ClientData.CardsData.OnGetCards))]
    private void onGetCards(List<Card> cards) => UpdateAllInfo();

    [Hears(nameof(ClientData.CardsData.OnGetCard))]
    private void onGetCard(Card card)
    {
        // ClientCardsData raises this event only for a hero already in its list, so the arrival
        // itself proves ownership and no full comparison is needed.
        if (GetHandBookCardByID(card.ID) is { } entry)
            entry.Owned = true;
    }

    /// <summary>Compares with heroes and bag. While one of them loads it is empty; its arrival leads here again.</summary>
    [Hears(nameof(ClientData.BagData.OnBagDataChanged))]
    private void UpdateAllInfo()
    {
        if (mHandbook is null || ClientData.CardsData.IsLoading() || !ClientData.BagData.IsAllDataUpdated())
            return;
        var owned = ClientData.CardsData.Cards.Select(static c => c.ID).ToHashSet();
        foreach (var entry in mHandbook.Cards)
        {
            // Written for both outcomes, so a mark that no longer holds is taken back.
            entry.Owned = owned.Contains(entry.CardID);
            entry.ItemNumOwned = ClientData.BagData.GetStuffNumInBag(Item.Type.T_Fragment, entry.ItemID);
        }
    }
}
