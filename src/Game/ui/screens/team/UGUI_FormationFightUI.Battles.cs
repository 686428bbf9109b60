/*
 * Starts the battle once the team is known and has a leader: the team is saved first if the errand
 * keeps it, then the errand receives the card indices of its heroes.
 */
using ClientCore;

namespace Game;

// The battles that begin here.
public partial class UGUI_FormationFightUI
{
    public void clickFight()
    {
        if (!isGetMainTeam || Client is not { } client)
            return;
        if (mheros[0].MyCard is null)
        {
            Message.Instance.sendNotice("The team is controlled by players and must be selected.");
            return;
        }

        if (Errand.KeepsTeam)
            SaveTeam(client);
        // Empty places are dropped, so the list may be shorter than Errand.Places.
        Errand.Start(client, [.. mheros.Take(Errand.Places).Select(static h => h.MyCard).OfType<Card>().Select(static c => c.Index)]);
    }

    private void SaveTeam(Client client)
    {
        foreach (var place in mheros)
        {
            if (place.MyCard is { } hero)
                client.setMainTeam(hero.Index, place.mSlotIndex);
        }
    }
}
