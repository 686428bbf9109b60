using ClientCore;

namespace Game;

// In the crusade heroes still have the wounds of the battles before.
public partial class UGUI_FormationFightUI
{
    /// <summary>All heroes as the crusade has left them; empty in other battles.</summary>
    private List<Card> wounded = [];

    private void AskForWounds()
    {
        wounded = [];
        if (Errand.HasWounds)
            Client?.getEndlessTowerCards();
    }

    [Hears(nameof(Client.OnGetEndlessTowerCards))]
    private void ShowWounds(List<Card> heroes)
    {
        wounded = heroes;
        foreach (var place in mheros)
        {
            if (place.MyCard is { } hero)
                ShowWounds(place, hero);
        }
    }

    private void ShowWounds(UGUI_DungeonArray_HeroTipsGrid place, Card hero)
    {
        if (wounded.Find(card => card.Index == hero.Index) is not { } now)
            return;
        place.ShowLife(now);
        place.mDeathState?.SetActive(now.CurLife < 1);
        if (now.CurLife < 1)
            UIManager.Instance.FadeImageColor(place.mIconImage);
        else
            UIManager.Instance.ReductionImageColor(place.mIconImage);
    }
}
