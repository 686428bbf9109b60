using System.Diagnostics.CodeAnalysis;
using ClientCore;
using Engine;

namespace Game;

/// <summary>What somebody outside the team, or the bag, could hand to a hero. Whoever is replaced keeps what he wears.</summary>
internal sealed partial class Handover
{
    /// <summary>None where the pieces lie in the bag.</summary>
    private readonly Card? giver;
    private readonly Card taker;

    /// <summary>What the one wears, and the slots of the other for it.</summary>
    private readonly List<(Item Item, int From, int To)> pieces;

    private Handover(Card? giver, Card taker, IEnumerable<int> slots)
    {
        (this.giver, this.taker) = (giver, taker);
        var things = giver is null
            ? ClientData.BagData.equipList.OrderByDescending(Strength).Select(static item => (Item: (Item?)item, From: -1))
            : giver.Equipments.Values.Select(static worn => (Item: worn.item, From: worn.SlotIndex));
        pieces = [.. slots.SelectMany(slot => things.Where(thing => Suits(thing.Item, slot)).Take(1).Select(thing => (thing.Item!, thing.From, slot)))];
    }

    /// <summary>What is handed over for the slot that was asked for.</summary>
    private Item First => pieces[0].Item;

    /// <summary>Finds who could fill a slot, and best the other empty ones as well; none where nobody can.</summary>
    public static Handover? For(Card taker, int slot)
    {
        int[] slots = [slot, .. UGUI_FormationMainUI.EmptySlotsBeside(taker, slot)];
        return Reserves(taker)
            .Select(hero => new Handover(hero, taker, slots))
            .Where(offer => offer.pieces is [{ To: var first }, ..] && first == slot)
            .MaxBy(static offer => (offer.pieces.Count, offer.First.Quality, offer.First.EnchantLevel));
    }

    /// <summary>Finds who could hand most to a hero who has just come into the team; none where there is nothing for him.</summary>
    /// <param name="former">Whoever has made room, and is asked before others with as much.</param>
    public static Handover? ForNewcomer(Card taker, Card? former)
    {
        int[] slots = [.. UGUI_FormationMainUI.EmptySlots(taker)];
        return Reserves(taker).Append(former).Append(null)
            .Select(giver => new Handover(giver, taker, slots))
            .Where(static offer => offer.pieces.Count > 0)
            .MaxBy(offer => (offer.pieces.Count, offer.giver is { } hero && hero == former, offer.pieces.Sum(static piece => Strength(piece.Item))));
    }

    /// <summary>Says from which level on a hero could have what somebody outside the team wears; none where it isn't that he is too young.</summary>
    public static string? WhenGrown(Card taker, int slot) =>
        Reserves(taker).SelectMany(static hero => hero.Equipments.Values.Select(worn => (Giver: hero.Name, Item: worn.item)))
            .Where(worn => IsFor(worn.Item, slot) && worn.Item.LevelLimitation > taker.Level)
            .OrderBy(static worn => worn.Item!.LevelLimitation).FirstOrDefault() is { Item: { } item, Giver: var giver }
            ? $"{giver} wears {item.Name}. {taker.Name} can have it from Lv.{item.LevelLimitation} on."
            : null;

    public bool IsBetterThan(Item other) => (First.Quality, First.EnchantLevel).CompareTo((other.Quality, other.EnchantLevel)) > 0;

    /// <param name="window">Whoever leaves it isn't told how it went.</param>
    /// <param name="bag">Leads to what the bag holds for the slot; none where that is nothing.</param>
    public Question Ask(UIBase window, Action? bag = null) => Message.Instance.sendMessageBox(new sMessageBoxInfo
    {
        szContent = (giver is null ? "Your bag holds " : $"{giver.Name}, who isn't in your team, wears ") + (pieces.Count == 1
            ? $"{First.Name} Lv.{First.EnchantLevel}. Hand it over to {taker.Name}?"
            : $"{pieces.Count} pieces that fit. Hand them over to {taker.Name}?"),
        szOkBtnText = "Hand over",
        szCancelBtnText = bag is null ? "Cancel" : "Open the bag",
        callback = (isAccepted, _) =>
        {
            if (isAccepted)
                Begin(window.WhileOpen);
            else
                bag?.Invoke();
        },
    });

    private static IEnumerable<Card> Reserves(Card taker) => ClientData.CardsData.Cards
        .Where(hero => hero.Index != taker.Index && UGUI_FormationMainUI.mInfos?.Exists(place => place.CardIndex == hero.Index) != true);

    /// <summary>Tells which of two pieces for the same slot gives more. Vemt counts ten of life as one of defence.</summary>
    private static int Strength(Item item) => item.Attributes.Sum(static gain => gain.Key == MagicAttribute.MA_Life ? gain.Value / 10 : gain.Value);

    private static bool IsFor([NotNullWhen(true)] Item? item, int slot) => item is { Index: not -1 } && UGUI_FormationMainUI.Takes(slot, item);

    private bool Suits(Item? item, int slot) => IsFor(item, slot) && item.LevelLimitation <= taker.Level;

    private void Begin(Scope scope)
    {
        if (GameUpdate.Instance.Client is not { } client)
            return;
        Listen(scope);
        foreach (var (item, from, to) in pieces)
        {
            if (giver is not null)
                client.unequipItem(giver.Index, from);
            client.equipItem(item.Index, taker.Index, to);
        }

        if (giver is not null)
            ClientData.CardsData.getCard(giver.Index, true);
        ClientData.CardsData.getCard(taker.Index, true);

        // Some fates of a hero depend on what he wears.
        client.getCardRelation(taker.ID);
        client.getEquipRelations(taker.ID);
    }

    [Hears]
    private void onEquipItem(SysError result)
    {
        // The answers come in the order of the questions.
        if (GameUpdate.Instance.Client?.Question is C2S_EquipItem { ItemIndex: var item } && item == pieces[^1].Item.Index && !UGUI_ItemBagUI.refusals.Tell(result))
            Gains.TellWorn(pieces.Select(piece => TeamWindow.WornBy(taker, piece.To)), pieces.Select(static piece => piece.Item));
    }
}
