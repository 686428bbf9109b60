using ClientCore;

namespace Game;

// The team that the page begins with: the last one of its errand, or one that the server keeps.
public partial class UGUI_DungeonArray_MainPage
{
    /// <summary>The server's team, found among the heroes once they are there.</summary>
    private IEnumerable<Card?>? keptTeam;

    /// <summary>The player chooses now: nothing that arrives late changes the team.</summary>
    private bool isTeamRestored;

    [Hears(nameof(Client.OnGetMainTeam))]
    public void updateDeathMatchFormation(List<Player.MainTeamSlotInfo> infos, int curFormationIndex, int maxFormationNum)
    {
        if (Errand.TeamQuestion is C2S_GetMainTeam)
            Restore(infos.Select(place => mAllCards.Find(c => c.Index == place.CardIndex)));
    }

    [Hears]
    public void onGetPillageDefenseCards(List<Card> cards)
    {
        if (Errand.TeamQuestion is C2S_GetPillageDefenseCards)
            Restore(Find(cards.Select(static c => c.ID)));
    }

    /// <summary>The player leaves without a battle. Nobody at all is no team.</summary>
    internal void KeepTeam()
    {
        if (Team.Any())
            Errand.Keep([.. Team]);
    }

    private IEnumerable<Card> Find(IEnumerable<int> heroes) =>
        heroes.Distinct().Select(id => mAllCards.Find(c => c.ID == id)).OfType<Card>().Where(Errand.Admits);

    private void Restore(IEnumerable<Card?> team)
    {
        keptTeam = team;
        RestoreTeam();
    }

    private void RestoreTeam()
    {
        if (isTeamRestored || mAllCards.Count == 0)
            return;
        var team = Errand.LastTeam is { } last ? Find(last) : keptTeam;
        if (team is null && Errand.TeamQuestion is not null)
            return;
        isTeamRestored = true;
        foreach (var (place, hero) in mTeamCheckMemebers.Zip(team ?? []))
        {
            if (hero is not null)
                place.Attach(hero, true);
        }

        CalculateBattlePoint();
        UpdateCurrentMemberSelectState();
    }
}
