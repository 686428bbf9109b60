using ClientCore;
using Engine;

namespace Game;

/// <summary>Whoever does without the first draw, or without placing who came, gets a partner into the team all the same.</summary>
public sealed partial class GuidePartner : GuideStepBase
{
    private const int Place = 1;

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

        ClientData.CardsData.CardsDataChange();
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

        if (team.ElementAtOrDefault(Place) is { CardIndex: -1 } && heroes.Find(hero => !team.Exists(slot => slot.CardIndex == hero.Index)) is { } partner)
        {
            Client?.setMainTeam(partner.Index, Place);
            Client?.getMainTeam();
            Message.Instance.sendNotice($"{partner.Name} joins your team.");
        }

        Save(AfterFirstSteps);
        mMainUI?.UpdateMainZoneButton();
        End();
    }
}
