using ClientCore;
using Engine;

namespace Game;

// The player's heroes, and who of them is marked.
public partial class UGUI_DungeonArray_MainPage
{
    /// <summary>How many heroes appear in one frame.</summary>
    public int AddHerosCount = 5;

    public GridLayout mOwnCardGroup = null!;
    public SceneObject mCardItemObj = null!;

    private readonly Dictionary<int, UGUI_DungeonArray_HeroTipsGrid> heroScriptDict = [];
    private List<Card> mAllCards = [];
    private List<Card>? mMineCards;
    private int mcurrentShowCardType;
    private int mCurrentCardType = -1;
    private Routine? building;

    /// <summary>Shows all heroes (0) or those of one role (1 to 3).</summary>
    public void UpdateMemberList(int inCardType)
    {
        if (inCardType != mCurrentCardType)
            ShowHeroes(inCardType);
    }

    public static bool IsShowMVPState(int theCardID) => Errand.HasBonus(theCardID);

    /// <summary>True for a hero who is away in a mine, and for all before it is known who is.</summary>
    public bool CheckIsInMiningState(Card? theCard) => theCard is null || mMineCards?.Exists(c => c.ID == theCard.ID) != true;

    private void ShowHeroes(int filter)
    {
        var isAgain = filter == mCurrentCardType;
        mCurrentCardType = filter;
        SetTipsToggleInteractable(true);
        heroScriptDict.Clear();
        UIManager.Instance.ClearNoActiveChildElment(mOwnCardGroup);
        Stop(building);
        building = Run(Build(filter, isAgain));
    }

    /// <summary>What is shown again comes all at once: a list that is short for a moment slips back to its top.</summary>
    private IEnumerator<Wait?> Build(int filter, bool isAgain)
    {
        var heroes = mAllCards;
        var count = 0;
        for (var i = 0; i < heroes.Count; i++)
        {
            var hero = heroes[i];
            if (filter is >= 1 and <= 3 && (int)hero.CardSubType != filter - 1)
                continue;
            var cell = UIManager.Instance.AddChildElementByTemplete(mCardItemObj, $"wait_{hero.ID}").Get<UGUI_DungeonArray_HeroTipsGrid>()!;
            heroScriptDict[hero.ID] = cell;
            cell.Attach(hero, true);
            cell.mButtonObj?.Name = $"waitHero{count++}";
            Mark(cell);
            cell.SetMVPState(IsShowMVPState(hero.ID));
            if (!Errand.Admits(hero))
                cell.SetLockState();
            if (isAgain || i == 0 || i % AddHerosCount != 0)
                continue;
            yield return null;
        }
    }

    private void UpdateCurrentMemberSelectState()
    {
        foreach (var cell in heroScriptDict.Values)
            Mark(cell);
    }

    private void Mark(UGUI_DungeonArray_HeroTipsGrid cell)
    {
        cell.SetCheckState(IsInTempTeam(cell));
        if (Errand.TeamPage.IsForMine && CheckIsInMiningState(cell.MyCard))
            cell.SetInTheMiningState();
    }
}
