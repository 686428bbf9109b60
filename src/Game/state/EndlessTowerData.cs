using ClientCore;

namespace Game;

/// <summary>The heroes of a run through the endless tower, with the wounds that they keep from fight to fight.</summary>
public sealed class EndlessTowerData
{
    private List<Card> team = [];

    private List<int> TeamIDs => [.. team.Select(static c => c.ID)];

    public static EndlessTowerData Instance => Visit.Single<EndlessTowerData>();

    /// <summary>The server's name of the run.</summary>
    public string BattleUUID { get; set; } = "";

    /// <summary>All who can take part in the run.</summary>
    public List<Card> Heroes { get; set; } = [];

    /// <summary>The same in a list that the receiver may change.</summary>
    public List<Card> AllCards => [.. Heroes];

    public void SetTeam(IEnumerable<Card?> cards) => team = [.. cards.OfType<Card>()];

    /// <summary>Begins the floor with the team that was set.</summary>
    public void StartDungeon()
    {
        var client = GameUpdate.Instance.Client;
        client?.startEndlessTowerDungeon(TeamIDs);
        client?.getEndlessTowerInfo();
    }

    /// <summary>Goes on with the team that was set.</summary>
    public void ChangeMember() => GameUpdate.Instance.Client?.endlessTowerChangeMember(BattleUUID, TeamIDs);
}
