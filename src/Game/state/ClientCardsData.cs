using ClientCore;
using Engine;
using static ClientCore.Item.Type;

namespace Game;

/// <summary>The player's heroes.</summary>
public sealed partial class ClientCardsData
{
    private readonly Scope connection = new();
    private readonly ListLoad<Card> load = new(static () => new C2S_GetCards());
    private readonly List<Card> mCards = [];
    private readonly Dictionary<int, Card> mCardsByID = [];
    private readonly Queue<int> needUpdateCard = [];
    private bool mIsNewestData;

    /// <summary>Something changed after the heroes were asked for, so the answer may be old already.</summary>
    private bool hasChanged;
    private bool needSendCardsInfoBuffer;

    public delegate void PGetCards(List<Card> cards);
    public delegate void PGetCard(Card card);

    /// <summary>All heroes, in a list that the receiver may change.</summary>
    public event PGetCards? OnGetCards;

    public event PGetCard? OnGetCard;

    /// <summary>In the server's order.</summary>
    public List<Card> Cards => mCards;

    /// <summary>By the hero's id.</summary>
    public Dictionary<int, Card> CardsByID => mCardsByID;

    public int getCardNumber => mCards.Count;

    public void StartNetwork() => Listen(connection);

    public void StopNetwork() => connection.Dispose();

    public void ClearDataOnLogout()
    {
        load.Stop();
        mCards.Clear();
        mCardsByID.Clear();
        needUpdateCard.Clear();
        mIsNewestData = false;
        needSendCardsInfoBuffer = false;
    }

    public bool IsLoading() => load.IsRunning;

    /// <summary>What is kept may be old: the next one who asks gets it anew.</summary>
    public void CardsDataChange() => (mIsNewestData, hasChanged) = (false, true);

    /// <summary>Asks for all heroes; <see cref="OnGetCards"/> brings them. Those who are known stay until then.</summary>
    public void getCards(bool getServerData)
    {
        if (!getServerData && mIsNewestData)
        {
            needSendCardsInfoBuffer = true;
        }
        else if (!load.IsRunning)
        {
            AskAnew();
        }
    }

    /// <summary>Asks for one hero; <see cref="OnGetCard"/> brings them.</summary>
    public void getCard(int index, bool getServerData)
    {
        if (!getServerData && GetCardByIndex(index) is not null)
        {
            needUpdateCard.Enqueue(index);
            return;
        }

        CardsDataChange();
        GameUpdate.Instance.Client?.getCard(index);
    }

    public Card? GetCardByID(int cardID) => mCards.Find(c => c.ID == cardID);

    /// <summary>What the player gets of something that the answer doesn't name: a hero who is there already leaves shards.</summary>
    public Reward Got(Reward promised) => promised is NReward { Type: AttributeType.AT_Card, Value: var hero } && GetCardByID(hero) is not null ? IReward.InPlaceOf(hero) : promised;

    public Card? GetCardByIndex(int nIdx) => mCards.Find(c => c.Index == nIdx);

    /// <summary>Which hero wears which piece of equipment.</summary>
    public Dictionary<Item, int> GetEquipAttachCardID() => Worn(static t => t is T_MainWeapon or T_SubWeapon or T_Armor or T_Shoe);

    /// <summary>Which hero wears which artifact.</summary>
    public Dictionary<Item, int> GetHalidomAttachCardID() => Worn(static t => t == T_Halidom);

    /// <summary>Delivers what was asked for and is kept.</summary>
    internal void FixedUpdate()
    {
        if (needSendCardsInfoBuffer)
        {
            needSendCardsInfoBuffer = false;
            OnGetCards?.Invoke([.. mCards]);
        }

        while (needUpdateCard.TryDequeue(out var index))
        {
            if (GetCardByIndex(index) is { } card)
                OnGetCard?.Invoke(card);
        }
    }

    internal void AskAnew()
    {
        (mIsNewestData, hasChanged) = (false, false);
        load.Begin();
    }

    private Dictionary<Item, int> Worn(Func<Item.Type, bool> isWanted)
    {
        var found = new Dictionary<Item, int>();
        foreach (var card in mCards)
        {
            foreach (var slot in card.Equipments.Values)
            {
                if (slot.item is { } item && isWanted(item.ItemType))
                    found[item] = card.ID;
            }
        }

        return found;
    }

    /// <summary>
    /// Whatever does more than look may change heroes. The server answers in turn, so who asks for them from now on gets them as they are then.
    /// </summary>
    [Hears]
    private void onAsked(Request question)
    {
        if (question is not Inquiry)
            CardsDataChange();
    }

    [Hears]
    private void onGetCards(List<Card>? cards)
    {
        if (load.Receive(cards) is not { } all)
            return;
        mCards.Clear();
        mCardsByID.Clear();
        mCards.AddRange(all);
        foreach (var card in all)
            mCardsByID[card.ID] = card;
        mIsNewestData = !hasChanged;
        OnGetCards?.Invoke(all);
    }

    [Hears]
    private void onGetCard(Card? card)
    {
        if (card is null || mCards.FindIndex(c => c.Index == card.Index) is not (>= 0 and var place))
            return;
        mCards[place] = card;
        mCardsByID[card.ID] = card;
        OnGetCard?.Invoke(card);
    }
}
