using ClientCore;
using Engine;

namespace Game;

/// <summary>Whoever does without the first draw, or without placing who came, gets partners into the team all the same.</summary>
public sealed partial class GuidePartner : GuideStepBase
{
    private bool isDrawn;

    private static Client? Client => GameUpdate.Instance.Client;

    /// <summary>Waits until the player is back in the city, where the team is known: at the draw or in the team, they go on by hand.</summary>
    public void Join() => Run(Bring());

    private IEnumerator<Wait?> Bring()
    {
        yield return Wait.Until(static () => UGUI_FormationMainUI.mInfos is not null && mMainUI is { } city && UIManager.Instance.IsInFront(city));
        Listen(Scope);
        ClientData.CardsData.getCards(false);
    }

    [Hears]
    private void onCardDraw(SysError result, List<Reward> rewards, List<Reward.ConvertedInfo> convertedInfos, List<Reward> extraRewards)
    {
        if (result != SysError.E_Ok)
        {
            End();
            return;
        }

        ClientData.CardsData.getCards(false);
    }

    [Hears(nameof(ClientData.CardsData.OnGetCards))]
    private void AddToTeam(List<Card> heroes)
    {
        var team = UGUI_FormationMainUI.mInfos ?? [];
        if (heroes.Count == 1)
        {
            if (!isDrawn)
                Client?.cardDraw(CardDraw.Option.O_Gold);
            isDrawn = true;
            return;
        }

        var free = heroes.Where(hero => !team.Exists(slot => slot.CardIndex == hero.Index));
        var partners = team.Take(FirstSteps.Fighters).Where(static slot => slot.CardIndex == -1).Zip(free).ToList();
        foreach (var (place, partner) in partners)
            Client?.setMainTeam(partner.Index, place.SlotIndex);
        if (partners.Count > 0)
        {
            Client?.getMainTeam();
            Message.Instance.sendNotice($"{string.Join(" and ", partners.Select(static p => p.Second.Name))} {(partners.Count > 1 ? "join" : "joins")} your team.");
        }

        Save(FirstStep.Count);
        mMainUI?.UpdateMainZoneButton();
        End();
    }
}
