using ClientCore;
using Engine;
using static ClientCore.BattleGame;

namespace Game;

/// <summary>Before a death match, both players choose in turns in which order their heroes fight.</summary>
public sealed class UGUI_PvPSelectRoleFightUI : BattleInfoPage
{
    public Label mTopText = null!;
    public Label mBlueTotalTeamVemtText = null!;
    public Label mRedTotalTeamVemtText = null!;

    /// <summary>The player's places; the opponent's are red.</summary>
    public UGUI_PvPSelectRoleElement[] mBlueElementManager = null!;
    public UGUI_PvPSelectRoleElement[] mRedElementManager = null!;

    /// <summary>All heroes of the player, as long as they aren't chosen.</summary>
    public GridLayout mMiddleGride = null!;
    public UGUI_PvPSelectHeroInfoElement mMiddleElement = null!;
    public Button mSure = null!;

    private readonly List<UGUI_PvPSelectHeroInfoElement> mMiddleElementManager = [];
    private GameInfo mGame = new();

    /// <summary>The hero whom the player looks at; −1 for none.</summary>
    private int mCurClickIndex = -1;

    public enum StateType
    {
        defaultType = 0,
        chooseType = 1,
        WaitType = 2,
        OkType = 3,
    }

    /// <summary>Whose turn it is; nobody's before the first one.</summary>
    public bool selfState { get; set; }
    public bool enemyState { get; set; }

    /// <summary>The place that is being filled, counted from 1; 0 before the first turn.</summary>
    public int round { get; set; }

    /// <summary>How a place stands in a turn.</summary>
    /// <param name="place">Counted from 0.</param>
    /// <param name="isChoosing">It is this side's turn.</param>
    /// <param name="isFirst">This side chooses before the other one in this turn.</param>
    public static StateType StateOf(int place, int round, bool isChoosing, bool isFirst) =>
        place < round - 1 ? StateType.OkType
        : place > round - 1 ? StateType.defaultType
        : isChoosing ? StateType.chooseType
        : isFirst ? StateType.OkType
        : StateType.defaultType;

    /// <summary>Begins the choice of a battle.</summary>
    public void InitUI(GameInfo theGame)
    {
        Appear();
        mGame = theGame;
        mTopText.Text = "";
        foreach (var place in mBlueElementManager.Concat(mRedElementManager))
            place.Attach(null, StateType.defaultType);
        mMiddleElement.SetActive(false);
        UIManager.Instance.ClearNoActiveChildElment(mMiddleGride);
        mMiddleElementManager.Clear();
        foreach (var (i, hero) in HeroesOf(isOwn: true).Index())
        {
            var cell = UIManager.Instance.AddChildElementByTemplete(mMiddleElement.Object, $"{i}").Get<UGUI_PvPSelectHeroInfoElement>()!;
            cell.Offer(hero);
            mMiddleElementManager.Add(cell);
        }

        mBlueTotalTeamVemtText.Text = $"Team Vemt {HeroesOf(isOwn: true).Sum(static hero => hero.BattlePoint):N0}";
        mRedTotalTeamVemtText.Text = $"Team Vemt {HeroesOf(isOwn: false).Sum(static hero => hero.BattlePoint):N0}";
    }

    /// <summary>Shows what has been chosen so far, and whose turn it is.</summary>
    /// <param name="selfList">The player's choice, as positions in the game's units.</param>
    public void UpdataItemData(List<int> selfList, List<int> enemyList, bool isSelfFirstChoose)
    {
        if (selfState)
            mTopText.Text = "Choosing a hero";
        else if (enemyState)
            mTopText.Text = "Please wait\nYour opponent is choosing a hero";
        Show(mBlueElementManager, selfList, selfState, isSelfFirstChoose);
        Show(mRedElementManager, enemyList, enemyState, !isSelfFirstChoose);
        foreach (var hero in mMiddleElementManager)
            hero.ChangeClick(!selfList.Exists(index => mGame.ActorInfos.ElementAtOrDefault(index) == hero.mActorInfo));
        Look(-1);
    }

    public void OnClickChooseHero(UGUI_PvPSelectHeroInfoElement hero)
    {
        if (!selfState || round == 0)
            return;
        if (!hero.mIsCanClick)
        {
            Message.Instance.sendNotice("Already joined the team");
            return;
        }

        Look(mMiddleElementManager.IndexOf(hero));
        mBlueElementManager.ElementAtOrDefault(round - 1)?.Attach(hero.mActorInfo, StateType.chooseType);
    }

    /// <summary>Sends the choice. The next turn begins when the server says so.</summary>
    public void OnClickSure()
    {
        if (!selfState || mCurClickIndex < 0)
            return;
        BattleManager.Instance.sendSeverIndex(mCurClickIndex);
        mBlueElementManager.ElementAtOrDefault(round - 1)?.stopCutDown();
        mMiddleElementManager[mCurClickIndex].ChangeClick(false);
        selfState = false;
        Look(-1);
    }

    /// <summary>The next battle begins with nobody's turn.</summary>
    protected override void OnDisable() => (selfState, enemyState, round) = (false, false, 0);

    private List<BattleGame.ActorInfo> HeroesOf(bool isOwn) =>
        mGame.FighterInfos.Find(fighter => fighter.UUID == Global.player?.UUID == isOwn) is { } fighter ? mGame.HeroesOf(fighter) : [];

    private void Show(UGUI_PvPSelectRoleElement[] places, List<int> chosen, bool isChoosing, bool isFirst)
    {
        foreach (var (i, place) in places.Index())
            place.Attach(i < chosen.Count ? mGame.ActorInfos.ElementAtOrDefault(chosen[i]) : null, StateOf(i, round, isChoosing, isFirst));
    }

    private void Look(int hero)
    {
        mCurClickIndex = hero;
        mSure.IsInteractable = hero >= 0;
        foreach (var (i, cell) in mMiddleElementManager.Index())
            cell.mChoice.SetActive(i == hero);
    }
}
