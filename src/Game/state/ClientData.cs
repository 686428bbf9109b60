using Engine;

namespace Game;

/// <summary>What the client keeps of the server's data while a player is signed in.</summary>
public static class ClientData
{
    public static ClientCardsData CardsData => Runtime.Current.Single<ClientCardsData>();

    public static ClientDungeonData DungeonData => Runtime.Current.Single<ClientDungeonData>();

    /// <summary>Listens to the server's answers.</summary>
    public static void StartNetwork()
    {
    }

    public static void StopNetwork()
    {
    }

    /// <summary>Asks for everything anew.</summary>
    public static void UpdateAll()
    {
    }

    public static void ClearDataOnLogout()
    {
    }

    /// <summary>Tells what has changed, once in a physics step.</summary>
    public static void FixedUpdate()
    {
    }

    public static void UpdatePerSecond()
    {
    }
}
