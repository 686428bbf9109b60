using ClientCore;
using Engine;

namespace Game;

/// <summary>What the client keeps of the server's data while a player is signed in.</summary>
public static partial class ClientData
{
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

        public void Dispose()
        {
            Bag.StopNetwork();
            Cards.StopNetwork();
            Handbook.StopNetWork();
            Dungeons.StopNetwork();
            Mails.StopNetwork();
            Connection.Dispose();
        }

        /// <summary>A lost connection takes answers and notices with it; what they were to bring is asked for again.</summary>
        [Hears]
        public void OnLogin(LoginResult result, bool created, int curLevel, int fullPatchLevel)
        {
            if (result != LoginResult.LR_Ok || Global.player is null)
                return;
            Cards.LoadAgain();
            Dungeons.LoadAgain();
            Bag.LoadAgain();
            Handbook.LoadAgain();
            Mails.UpdateAllMails();
        }
    }
}
