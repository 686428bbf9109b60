/*
 * Keeps the list of heroes behind the grid and the one chosen from it. initHeroes builds the list
 * and chooses a hero; setHero shows that hero's name and model and asks for the jewel slots, which
 * the rest of the class then draws. Later card updates go through onGetCards, which rebuilds the
 * list only if the number of heroes has changed.
 */
using ClientCore;
using Engine;

namespace Game;

// The player's heroes, and the one whose jewels are shown.
public partial class UGUI_JewelUI
{
    private const int NoHero = -1;

    public UGUI_HeroModelTexture heroModleInUI = null!;
    public RecycledList mHeroGrid = null!;
    public Label mHeroName = null!;

    /// <summary>As they were told last; the cache is empty while they come anew.</summary>
    private List<Card> heroes = [];
    private int teamCount;

    private Card? curSelectCard => heroes.Find(h => h.ID == curSelectCardID);

    /// <summary>The main team comes first.</summary>
    public void initHeroes()
    {
        var team = (UGUI_FormationMainUI.mInfos ?? []).Where(static place => place.CardIndex != -1)
            .Select(static place => ClientData.CardsData.GetCardByIndex(place.CardIndex)).OfType<Card>().ToList();
        // ShowHero marks every index below this as a team member, so the team must stay in front.
        teamCount = team.Count;
        heroes = [.. team, .. ClientData.CardsData.Cards.Except(team)];
        if ((curSelectCard ?? heroes.FirstOrDefault()) is { } first)
            setHero(first);
        mHeroGrid.Fill = ShowHero;
        // Read before Count is set, as only the first filling passes the place of the chosen hero.
        var isFirst = mHeroGrid.Count == 0;
        mHeroGrid.Count = heroes.Count;
        mHeroGrid.Refill(isFirst ? heroes.FindIndex(h => h.ID == curSelectCardID) : null);
    }

    public void setHero(Card card)
    {
        // Drops the slots of the hero before, so that they cannot pass for this one's while the
        // answer is awaited.
        if (card.ID != curSelectCardID)
            mCurSlotGroups = null;
        curSelectCardID = card.ID;
        mHeroName.Text = HeroLook.Of(card).ColouredName;
        heroModleInUI.ClearModel();
        heroModleInUI.LoadHeroModle(card);
        Client?.getCardJewelSlotInfo(card.ID);
    }

    public void onClickSetHero(UGUI_HeroGridInfo cell)
    {
        if (cell.CardInfo is not { } card || card.ID == curSelectCardID)
            return;
        setHero(card);
        mHeroGrid.Refill();
    }

    [Hears(nameof(ClientData.CardsData.OnGetCards))]
    private void onGetCards(List<Card> cards)
    {
        if (heroes.Count != cards.Count)
        {
            initHeroes();
            return;
        }

        // Each card is replaced in its place, so teamCount stays right; a hero not found keeps the
        // old card.
        heroes = [.. heroes.Select(h => cards.Find(c => c.ID == h.ID) ?? h)];
        mHeroGrid.Refill();
    }

    private void ShowHero(SceneObject obj, int index)
    {
        var cell = obj.Get<UGUI_HeroGridInfo>()!;
        var hero = heroes[index];
        cell.CardInfo = hero;
        cell.AttachHead(hero);
        cell.mLevelTextLabel.Show($"{hero.Level}");
        cell.cardType.SetActive(index < teamCount);
        cell.mStarElement?.SetActive(hero.ID == curSelectCardID);
        cell.hint?.SetActive(hero.CanEquipJewel);
    }
}
