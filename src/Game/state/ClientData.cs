using ClientCore;
using Engine;

namespace Game;

/// <summary>What the client keeps of the server's data while a player is signed in.</summary>
public static partial class ClientData
{
    /// <summary>Heroes or things of the player are other than they were. Told once in a physics step.</summary>
    public static event Action? OnChanged { add => Now.Changed += value; remove => Now.Changed -= value; }

    public static ClientBagData BagData => Now.Bag;

    public static ClientCardsData CardsData => Now.Cards;

    public static ClientHandBookData handbookData => Now.Handbook;

    public static ClientDungeonData DungeonData => Now.Dungeons;

    public static ClientMailData MailData => Now.Mails;

    private static Caches Now => Visit.Single<Caches>();

    /// <summary>Listens to the answers of the client that the game has now.</summary>
    public static void StartNetwork()
    {
        StopNetwork();
        BagData.StartNetwork();
        CardsData.StartNetwork();
        handbookData.StartNetWork();
        DungeonData.StartNetwork();
        MailData.StartNetwork();
        Now.Listen(Now.Connection);
    }

    /// <summary>Keeps everything, but hears of no change.</summary>
    public static void StopNetwork() => Now.Dispose();

    /// <summary>Asks for everything anew, since much may have changed unseen. What is known stays until the answers are there.</summary>
    public static void AskAnew()
    {
        CardsData.AskAnew();
        DungeonData.AskAnew();
        BagData.AskAnew();
        handbookData.UpdateHandbook();
        MailData.UpdateAllMails();
        EndlessTowerData.Instance.AskAnew();
    }

    /// <summary>Asks for everything anew.</summary>
    public static void UpdateAll()
    {
        CardsData.getCards(true);
        DungeonData.UpdateAllInfo();
        BagData.UpdateAllItems();
        handbookData.UpdateHandbook();
        MailData.UpdateAllMails();
    }

    /// <summary>Empties everything before all of it is asked for anew.</summary>
    public static void ClearDataOnLogout()
    {
        BagData.ClearDataOnLogout();
        CardsData.ClearDataOnLogout();
        handbookData.ClearDataOnLogout();
        DungeonData.ClearDataOnLogout();
        MailData.ClearDataOnLogout();
    }

    /// <summary>Tells what has changed, once in a physics step.</summary>
    public static void FixedUpdate()
    {
        CardsData.FixedUpdate();
        BagData.FixedUpdate();
        MailData.FixedUpdate();
        Now.TellChange();
    }

    /// <summary>Called once a second. Nothing here changes by itself; patch scripts build on it.</summary>
    public static void UpdatePerSecond()
    {
    }

    private sealed partial class Caches : IDisposable
    {
        public readonly ClientBagData Bag = new();
        public readonly ClientCardsData Cards = new();
        public readonly ClientHandBookData Handbook = new();
        public readonly ClientDungeonData Dungeons = new();
        public readonly ClientMailData Mails = new();
        public readonly Scope Connection = new();
        private bool hasChanged;

        public event Action? Changed;

        public void TellChange()
        {
            if (!hasChanged)
                return;
            hasChanged = false;
            Changed?.Invoke();
        }

        [Hears(nameof(BagData.OnBagDataChanged))]
        private void NoteBag() => hasChanged = true;

        [Hears(nameof(CardsData.OnGetCard))]
        private void NoteHero(Card card) => hasChanged = true;

        [Hears(nameof(CardsData.OnGetCards))]
        private void NoteHeroes(List<Card> cards) => hasChanged = true;

        public void Dispose()
        {
            Bag.StopNetwork();
            Cards.StopNetwork();
            Handbook.StopNetWork();
            Dungeons.StopNetwork();
            Mails.StopNetwork();
            Connection.Dispose();
        }
    }
}
