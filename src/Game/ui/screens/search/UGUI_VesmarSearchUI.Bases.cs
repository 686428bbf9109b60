/*
 * Runs a base from the click on the map to the claiming of its finds. onClickSearchBase asks the
 * server, and onGetVesmarSearchBaseInfo either claims a finished search or stores the base's rules
 * and lets ShowBase fill the page. Heroes are then put into places by hand or by quick selection,
 * both through showSelectHero, and onClickStartSearchBase sends them off. curSupportingHeroList
 * and mBaseHeroes run side by side: the same index means the same place.
 */
using ClientCore;
using Engine;
using static ClientCore.VesmarSearch;

namespace Game;

// The bases of the city: who searches them, and what that brings.
public partial class UGUI_VesmarSearchUI
{
    private static readonly Refusals<SysError> searchRefusals = new("System error.")
    {
        [SysError.E_Ok] = "Start Searching",
        [SysError.E_Cannot] = "Please dispatch 3 heroes to search and support.",
    };

    private static readonly Refusals<SysError> findRefusals = new("System error.") { [SysError.E_Cannot] = "Your heroes are still on their way." };

    public SceneObject mBasePage = null!;
    public Label mBaseDesc = null!;
    public GridLayout mBaseRewardGrid = null!;
    public SceneObject mBaseRewardElement = null!;
    public Label mBaseColddown = null!;

    /// <summary>How long a search takes.</summary>
    public Label mBaseTime = null!;
    public SceneObject mBaseSearchBtn = null!;
    public SceneObject mQuickSelect = null!;
    public UGUI_VesmarSearchHeroElement[] mBaseHeroes = null!;

    private SearchBase? curSearchBase;
    /// <summary>
    /// The place that the next chosen hero goes to; while it is -1, showSelectHero does nothing.
    /// </summary>
    private int curSelectBaseSlot = -1;

    /// <summary>Shows the points of the base, and what the heroes add to them.</summary>
    private UGUI_BaseRewardTipsGrid? mCurBaseRewardSearchPointTip;

    /// <summary>When those who search the base come back; none while nobody does.</summary>
    private double? searchEnd;

    /// <summary>
    /// Asks for the page of a base, which opens only when the answer comes. A guard stage that is
    /// known and not passed bars the way; a base whose guard isn't among the stages is let through.
    /// </summary>
    public void onClickSearchBase(UGUI_VesmarSearchDungeon cell)
    {
        if (!IsOn() || mInfo is not { } info || info.Bases.Find(known => known.BaseID == IdOf(cell.Object)) is not { } place)
            return;
        if (info.Dungeons.Find(stage => stage.ID == place.DungeonID) is { IsPassed: false } guard)
        {
            Message.Instance.sendNotice($"Please pass the stage {guard.Name} to enter the stronghold");
            return;
        }

        // They are there before the page is.
        ClientData.CardsData.getCards(false);
        Client?.getVesmarSearchBaseInfo(place.BaseID);
    }

    public void onClickCloseSearchBase() => mBasePage.SetActive(false);

    public void onClickAddCards(UGUI_VesmarSearchHeroElement slot)
    {
        curSelectBaseSlot = Array.IndexOf(mBaseHeroes, slot);
        UIManager.Instance.Open(new UGUI_HeroSetFormationUI.Arguments { mOpenType = SetFormationOpenType.SFOT_VesmarSearch });
    }

    public void updateSelectHero(int cardIndex)
    {
        if (ClientData.CardsData.GetCardByIndex(cardIndex) is { } hero)
            showSelectHero(hero);
    }

    /// <summary>Fills the places that are empty with whoever adds most.</summary>
    public void onClickQuickSelectCard()
    {
        // Sorted with the greatest bonus first, so the first hero not yet chosen is also the best
        // one left.
        var heroes = sortCardByVesmarSearch(ClientData.CardsData.Cards.Where(IsAdmitted));
        for (var i = 0; i < mBaseHeroes.Length; i++)
        {
            // showSelectHero writes into curSupportingHeroList during the loop, so nobody is
            // picked twice. With 7 in the middle place and heroes sorted as 7, 9, 4, the places
            // [-1, 7, -1] become [9, 7, 4].
            if (curSupportingHeroList[i] != -1 || heroes.Find(static one => !curSupportingHeroList.Contains(one.ID)) is not { } hero)
                continue;
            curSelectBaseSlot = i;
            showSelectHero(hero);
        }
    }

    /// <summary>
    /// Empty places (-1) are left out of what is sent. The number of heroes isn't checked here; a
    /// refusal with E_Cannot tells the player to send three.
    /// </summary>
    public void onClickStartSearchBase()
    {
        if (curSearchBase is { } place)
            Client?.putCardInVesmarSearchBase(place.BaseID, [.. curSupportingHeroList.Where(static id => id > 0)]);
    }

    [Hears]
    public void onGetVesmarSearchBaseInfo(
        bool valid, SearchBase? searchBase, OrderedDictionary<int, int> cardQualificationAdditions, OrderedDictionary<int, int> cardStartAdditions,
        List<int> validCardIDs)
    {
        // Whoever has chosen heroes for the base keeps them.
        UIManager.Instance.TellOnce();
        if (!valid || searchBase is null)
            return;
        // A finished search doesn't open the page: its finds are claimed straight away, and
        // onObtainVesmarSearchBaseRewards hears the outcome.
        if (searchBase.Status == SearchBaseStatus.SBS_Finished)
        {
            Client?.obtainVesmarSearchBaseRewards(searchBase.BaseID);
            return;
        }

        // All of this must be set before ShowBase, which reads the camp and works out bonuses from
        // the two tables. Earlier choices are dropped, as they belonged to the base shown before.
        curSearchBase = searchBase;
        curSupportingHeroList = [-1, -1, -1];
        curValidCardList = validCardIDs;
        // Only the first camp counts; without any it is CT_Unknown.
        curValidCampType = searchBase.LimitCardCampTypes.FirstOrDefault(Card.CampType.CT_Unknown);
        curCardQualificationAdditions = cardQualificationAdditions;
        curCardStartAdditions = cardStartAdditions;
        ShowBase(searchBase);
    }

    [Hears]
    public void onPutCardInVesmarSearchBase(SysError result, int baseID)
    {
        if (searchRefusals.Tell(result))
            return;
        mBasePage.SetActive(false);
        Ask();
    }

    [Hears]
    public void onObtainVesmarSearchBaseRewards(SysError result, int baseID, List<Reward> rewards)
    {
        if (Receive(findRefusals, result, rewards))
            mBasePage.SetActive(false);
    }

    /// <summary>
    /// Puts a hero into the chosen place, over whoever was there, and counts the total bonus anew.
    /// </summary>
    private void showSelectHero(Card hero)
    {
        if (curSelectBaseSlot == -1)
            return;
        curSupportingHeroList[curSelectBaseSlot] = hero.ID;
        mBaseHeroes[curSelectBaseSlot].Show(hero);
        ShowBonus();
    }

    private void ShowBase(SearchBase place)
    {
        mBasePage.SetActive(true);
        var enemies = $"{Card.getCampTypeRestraintString(curValidCampType)} ".TrimStart();
        mBaseDesc.Text = $"A lot of {enemies}holloks have appeared. {Card.getCampTypeString(curValidCampType)} type reinforcements are needed.";
        // The points go in front of the other rewards because their tip is fetched as "reward00"
        // just below, which also means the rewards must be shown first.
        UIManager.Instance.ShowRewards(mBaseRewardGrid, mBaseRewardElement, [new NReward(AttributeType.AT_VesmarSearchPoint, place.SearchPoint), .. place.Rewards]);
        mCurBaseRewardSearchPointTip = mBaseRewardGrid.Object.Child("reward00")?.Get<UGUI_BaseRewardTipsGrid>();

        var isIdle = place.Status == SearchBaseStatus.SBS_Idel;
        // EndTime is in seconds from now, so it is turned into a fixed moment that CountSearch can
        // measure against.
        searchEnd = isIdle ? null : Clock.RealTime + place.EndTime;
        mBaseColddown.Text = "";
        mBaseTime.Text = isIdle ? $"Back after {UIManager.Instance.ShowTimeBySecond(place.NeedTime)}" : "";
        mBaseSearchBtn.SetActive(isIdle);
        mQuickSelect.SetActive(isIdle);
        foreach (var (i, slot) in mBaseHeroes.Index())
        {
            // Cleared first in any case, since a hero on the way locks the button of the place and
            // an idle base needs it unlocked again.
            slot.Clear(curValidCampType);
            if (!isIdle && place.Cards.ElementAtOrDefault(i) is { } hero)
                slot.Show(hero);
        }

        ShowBonus();
    }

    /// <summary>
    /// Bonuses are hundredths of a percent: 200, 400 and 0 make 600, shown as "+6.00%". A sum of 0
    /// leaves the label empty.
    /// </summary>
    private void ShowBonus() => mCurBaseRewardSearchPointTip?.mRecommondAddLabel.Show(BonusText(mBaseHeroes.Sum(static slot => slot.Bonus)));

    /// <summary>Once the heroes are back, their finds wait on the map.</summary>
    private void CountSearch()
    {
        if (searchEnd is not { } end || !mBasePage.IsSwitchedOn)
            return;
        var left = Clock.SecondsUntil(end);
        mBaseColddown.Text = $"Next Reward: {UIManager.Instance.ShowTimeBySecond(left)}";
        if (left < 1)
            mBasePage.SetActive(false);
    }
}
