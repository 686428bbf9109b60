/*
 * Lets the player fill the teams one after another and sends them off, as a defence or as an
 * attack, depending on defenseTeam. OpenWindow loads the starting teams and requests the cards;
 * onGetCards then sorts them and builds the list of heroes. The choice lives in teams, as hero IDs
 * by team and place, while mHeroScripts shows the team at curTeamIndex. A change has to reach
 * both, since battle points are summed from the slots and the marks in the list are read from
 * teams.
 */
using ClientCore;
using Engine;

namespace Game;

/// <summary>Three teams are put together: those that defend the player's place, or those that attack a rival.</summary>
public sealed partial class UGUI_FeedingGroundSetTeamUI : UGUI_UIBase
{
    private const int LastTeam = SummitArena.MAX_TEAM_NUM - 1;

    /// <summary>From which place on, counted from 0, a rival's first, second and third team are known.</summary>
    private static readonly int[] known = [999, 299, 49];

    /// <summary>How many heroes appear in one frame.</summary>
    public int AddHerosCount = 5;

    public UGUI_DungeonArray_HeroTipsGrid[] mHeroScripts = null!;
    public UGUI_DungeonArray_HeroTipsGrid[] mEnemeyHeroScripts = null!;
    public SceneObject mEnemyTeamObject = null!;

    /// <summary>Stands where a rival's team would, when there is none to see.</summary>
    public Label mHint = null!;
    public Label mEnemyTeamLabel = null!;
    public Label mEnemyTeamVemtLabel = null!;
    public Label mTeamVemtLabel = null!;
    public Image[] mTeamBtns = null!;
    public Picture mTeamSelectSprite = null!;

    /// <summary>All, defence, attack, support.</summary>
    public SceneObject[] mSelectTips = null!;
    public GridLayout mHeroGrid = null!;
    public SceneObject mHeroElement = null!;
    public Button mSaveBtn = null!;
    public Label mSaveBtnLabel = null!;

    /// <summary>
    /// The cells of the present list by hero ID. It holds what the filter lets through and grows
    /// while AddHeroCard runs.
    /// </summary>
    private readonly Dictionary<int, UGUI_DungeonArray_HeroTipsGrid> heroScriptDict = [];
    /// <summary>
    /// Hero IDs by team and place; -1 marks a place that was emptied.
    /// </summary>
    private SummitTeams teams = new();
    private List<Card> mAllCards = [];
    private int curTeamIndex;
    /// <summary>
    /// The filter in use; -1 until a first list is shown, which onGetCards turns into 0, the filter
    /// for all heroes.
    /// </summary>
    private int mCurrentCardType = -1;
    /// <summary>
    /// The run that is filling the list, kept so that ShowHeroes can stop it.
    /// </summary>
    private Routine? building;

    /// <summary>Attackers without a defence get one; the player asked for none, and so hears nothing of it.</summary>
    private bool autoSaveDefTeam;

    public override void OpenWindow()
    {
        base.OpenWindow();
        // A defence starts from the teams the server last told, or from none; an attack from those
        // saved at the last attack. This has to precede onClickTeam(0), which reads teams.
        teams = defenseTeam ? new SummitTeams(UGUI_FeedingGroundBattleUI.curDefTeam ?? []) : SummitTeams.Load();
        (mAllCards, mCurrentCardType) = ([], -1);
        mHeroElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mHeroGrid);
        onClickTeam(0);
        // Asked for last: the answer comes to onGetCards, which draws the team again and fills the
        // list.
        ClientData.CardsData.getCards(false);
    }

    public void onClickTeam(int team)
    {
        curTeamIndex = team;
        foreach (var (i, tab) in mTeamBtns.Index())
            tab.OverridePicture = i == team ? mTeamSelectSprite : null;
        // Uses the same test as onClickNextTeam, so that the button says what a press will do.
        mSaveBtnLabel.Text = team < LastTeam ? "Next Team" : defenseTeam ? "Save" : "Fight";
        foreach (var (place, slot) in mHeroScripts.Index())
            slot.Attach(ClientData.CardsData.GetCardByID(teams[team, place]), true);
        // Sums what the slots hold, so it has to follow the loop that fills them.
        CalculateBattlePoint();
        setEnemyTeam(team);
    }

    /// <summary>Goes on to the next team, and after the last one saves them or attacks.</summary>
    public void onClickNextTeam()
    {
        if (curTeamIndex < LastTeam)
        {
            onClickTeam(curTeamIndex + 1);
            return;
        }

        // The tabs let a player jump straight to the last team, so the others may still be empty
        // here.
        if (!teams.IsComplete)
        {
            Message.Instance.sendNotice("Each team has to send in one hero.");
            return;
        }

        if (defenseTeam)
        {
            // The window stays open until onSetSummitArenaTeam hears whether it worked.
            Client?.setSummitArenaTeam(teams.ToLists());
            return;
        }

        teams.Save();
        // Comparing with true covers a list that is still null as well as one without a hero; IDs
        // below 0 don't count as heroes. In both cases the attacking teams are also set as the
        // defence.
        if (UGUI_FeedingGroundBattleUI.curDefTeam?.Exists(static team => team.Cards.Exists(static hero => hero.ID >= 0)) != true)
        {
            // Set before the request, so that its answer is taken silently instead of closing the
            // window.
            autoSaveDefTeam = true;
            Client?.setSummitArenaTeam(teams.ToLists());
        }

        Client?.summitArenaAttack(enemyIndex, teams.ToLists());
    }

    public void onClickHeroType(int filter)
    {
        if (filter != mCurrentCardType)
            ShowHeroes(filter);
    }

    /// <summary>A press on a hero of the list, or on one of the team.</summary>
    public void onClickMember(UGUI_DungeonArray_HeroTipsGrid cell)
    {
        if (cell.MyCard is not { } hero)
            return;
        // A negative result means that the hero is in no team yet.
        if (teams.TeamOf(hero.ID) < 0)
            TryAddToFightTeam(cell, hero);
        else
            RemoveFromFightTeam(hero);
        UpdateCurrentMemberSelectState();
        CalculateBattlePoint();
    }

    public void onClickExit() => CloseSelf();

    [Hears(nameof(ClientData.CardsData.OnGetCards))]
    internal void onGetCards(List<Card> cards)
    {
        mAllCards = [.. cards.Order(Comparer<Card>.Create(Card.SortCard))];
        onClickTeam(curTeamIndex);
        // The first answer finds -1, shows filter 0 and builds over several frames. A later one
        // finds, say, 2, keeps it and counts as a repeat, so the list is rebuilt in one go.
        ShowHeroes(Math.Max(0, mCurrentCardType));
    }

    [Hears]
    private void onSetSummitArenaTeam(bool ok)
    {
        if (autoSaveDefTeam)
        {
            // The flag is good for one answer, whether that brought success or failure.
            autoSaveDefTeam = false;
            return;
        }

        Message.Instance.sendNotice(ok ? "Set." : "System error.");
        if (!ok)
            return;
        // Fetches the stored teams, so that curDefTeam and the strength on the arena page follow
        // the change.
        Client?.getSummitArenaTeam();
        CloseSelf();
    }

    private void setEnemyTeam(int team)
    {
        // Rank counts from 0. At Rank 500 the first team stays hidden, as 500 is below 999, while
        // the second and third show, as 500 reaches 299 and 49. Without enemyInfo the comparison
        // is false.
        mEnemyTeamObject.SetActive(!defenseTeam && enemyInfo?.Rank >= known[team]);
        mHint.SetActive(!mEnemyTeamObject.IsSwitchedOn);
        mHint.Text = defenseTeam ? "These teams keep your place while you are away. Each of them fights alone."
            : $"Nobody knows whom this rival sends as team {team + 1}.";
        mEnemyTeamLabel.Text = $"Enemy Team {team + 1}";
        // A missing rival or team gives an empty list, which clears the slots and sums to 0.
        var heroes = enemyInfo?.mTeams.ElementAtOrDefault(team)?.Cards ?? [];
        foreach (var (place, slot) in mEnemeyHeroScripts.Index())
            slot.Attach(heroes.ElementAtOrDefault(place), true);
        mEnemyTeamVemtLabel.Text = $"Vemt {heroes.Sum(static hero => hero.BattlePoint):N0}";
    }

    private void ShowHeroes(int filter)
    {
        // Has to be read before the filter is overwritten, or each call would look like a repeat.
        var isAgain = filter == mCurrentCardType;
        mCurrentCardType = filter;
        foreach (var (i, mark) in mSelectTips.Index())
            mark.SetActive(i == filter);
        // A former run would otherwise go on adding cells to the same grid and dictionary.
        building?.Stop();
        building = Run(AddHeroCard(filter, isAgain));
    }

    /// <summary>What is shown again comes all at once: a list that is short for a moment slips back to its top.</summary>
    private IEnumerator<Wait?> AddHeroCard(int filter, bool isAgain)
    {
        heroScriptDict.Clear();
        UIManager.Instance.ClearNoActiveChildElment(mHeroGrid);
        foreach (var (i, hero) in mAllCards.Index())
        {
            // Filters 1 to 3 stand for subtypes 0 to 2, so filter 2 keeps subtype 1; filter 0 lets
            // all through.
            if (filter is >= 1 and <= 3 && (int)hero.CardSubType != filter - 1)
                continue;
            var cell = UIManager.Instance.AddChildElementByTemplete(mHeroElement, $"wait_{hero.ID}").Get<UGUI_DungeonArray_HeroTipsGrid>()!;
            cell.Attach(hero, true);
            cell.mButtonObj?.Name = $"waitHero{heroScriptDict.Count}";
            heroScriptDict[hero.ID] = cell;
            Mark(cell, hero);
            // With AddHerosCount at 5 and no filter, the run pauses after indices 5, 10 and so on:
            // six cells at first, then five at a time. The index counts filtered heroes too, and
            // one that is skipped brings no pause.
            if (isAgain || i == 0 || i % AddHerosCount != 0)
                continue;
            yield return null;
        }
    }

    private void TryAddToFightTeam(UGUI_DungeonArray_HeroTipsGrid cell, Card hero)
    {
        // Finds the first slot that is neither locked nor taken; with none left the press adds
        // nobody.
        var place = Array.FindIndex(mHeroScripts, static slot => !slot.mLock && !slot.GetAttachState());
        if (place < 0)
            return;
        teams[curTeamIndex, place] = hero.ID;
        mHeroScripts[place].Attach(hero, true);
        mHeroScripts[place].DispathHero(cell.Object);
    }

    /// <summary>Takes back a hero of the team that is shown; one of another team stays there.</summary>
    private void RemoveFromFightTeam(Card hero)
    {
        // Searches the visible slots, which is why a hero of another team isn't found and stays in
        // place.
        var place = Array.FindIndex(mHeroScripts, slot => slot.MyCard?.ID == hero.ID);
        if (place < 0)
            return;
        teams[curTeamIndex, place] = -1;
        mHeroScripts[place].ClearCard();
    }

    private void UpdateCurrentMemberSelectState()
    {
        // Cells enter the dictionary after a hero was attached to them, so MyCard is expected to
        // be there.
        foreach (var cell in heroScriptDict.Values)
            Mark(cell, cell.MyCard!);
    }

    private void Mark(UGUI_DungeonArray_HeroTipsGrid cell, Card hero)
    {
        // Teams count from 0 and are shown from 1: 0 gives "Team 1", while -1 unchecks the cell
        // and empties its label.
        var team = teams.TeamOf(hero.ID);
        cell.SetCheckState(team >= 0);
        cell.mNameTextLabel.Show(team < 0 ? "" : $"Team {team + 1}");
    }

    private void CalculateBattlePoint() =>
        mTeamVemtLabel.Text = $"Team {curTeamIndex + 1}      Vemt {mHeroScripts.Sum(static slot => slot.MyCard?.BattlePoint ?? 0):N0}";
}
