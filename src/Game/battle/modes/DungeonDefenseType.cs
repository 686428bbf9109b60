using ClientCore;
using Engine;
using static ClientCore.Dungeon;

namespace Game;

/// <summary>
/// Waves of monsters march on the player's base from two sides. It stands behind two towers, and can be hurt once one of
/// them has fallen. The battle is won with the last wave and lost with the base.
/// </summary>
public sealed class DungeonDefenseType(DungeonManager run) : DungeonRules(run)
{
    private const int Heroes = 5;

    private static readonly string[] names = ["base", "left tower", "right tower"];

    private readonly Alarm alarm = new();

    /// <summary>The monsters of the waves on the field that have still to appear.</summary>
    private int coming;
    private DAAnimation? closing;

    /// <summary>The defence that is fought; none in other battles.</summary>
    public static DungeonDefenseType? Instance => DungeonManager.Instance.Rules as DungeonDefenseType;

    /// <summary>The player's buildings by their ids: the base, the left and the right tower.</summary>
    public OrderedDictionary<int, DungeonTower> mSelfTowerDict { get; } = [];

    /// <summary>The groups that were not sent yet; two of them make a wave.</summary>
    public List<DAMonster> MonsterList { get; } = [];

    /// <summary>How many waves there are.</summary>
    public int mTotalMonsterCount { get; private set; }

    /// <summary>The waves that have begun.</summary>
    public int mIEnumeratorCreateCount { get; private set; }

    public string mCurBaseLife => mSelfTowerDict.GetValueOrDefault(0) is { Info: var main } ? $"{(long)main.Life * 100 / main.MaxLife}%" : "";

    public override DAMonster? NextGroup => MonsterList.FirstOrDefault();

    public bool HasSelfTowerDestroied { get; private set; }

    public override void EnterDungeonCreateHero(int nStartPoint)
    {
        if (Runtime.Current.Roots.Find("Building")?.Get<DefenseTypeElement>() is not { } element)
        {
            Log.Error("The map has no base to defend");
            Run.onLeaveDungeon();
            Message.Instance.sendNotice("Battles of this kind are not open yet.");
            return;
        }

        InitDefenseType(element);
        Run.PlaceTeam(nStartPoint, Heroes);
        Battle.Current?.Run(setTowerLife());
        Battle.Current?.Run(element.firstArmyCreate());
    }

    /// <summary>Waves keep their own time. A victory that no blow has told of is seen here.</summary>
    public override void update()
    {
        foreach (var (id, tower) in mSelfTowerDict)
            alarm.Watch(tower, names[id]);
        if (mIEnumeratorCreateCount > 0 && IsOver && !TellsEnding())
            Run.Decide(isWon: true);
    }

    public override string MonsterAI(bool isHero) => "AIMonsterTowerDefense";

    public override string HeroAI(bool isEnemy) => isEnemy ? "AIMonsterBattle" : base.HeroAI(isEnemy);

    public override bool IsWonBy(ActorBase fallen)
    {
        if (fallen.mIsBoss && Run.Errand.EndsWithItsBoss)
        {
            Run.EndOtherFights();
            MonsterList.Clear();
            coming = 0;
        }

        return IsOver && !TellsEnding();
    }

    public override bool? IsMet(StarCondition condition) => condition.Type switch
    {
        StarConditionType.SCT_NoTowerDestroy => !HasSelfTowerDestroied,
        StarConditionType.SCT_TowerLife => isAllSelfTowerLifeGreater(condition.Value),
        _ => null,
    };

    /// <param name="percent">In ten thousandths.</param>
    public bool isAllSelfTowerLifeGreater(int percent) => !HasSelfTowerDestroied &&
        mSelfTowerDict.Values.All(tower => tower.Info.Life >= percent * 0.0001f * tower.Info.MaxLife);

    public override void onTowerDestoried(int nID, bool bSelf)
    {
        if (nID == 0)
        {
            Run.Lose("Your base has fallen.");
            return;
        }

        HasSelfTowerDestroied = true;
        if (mSelfTowerDict.GetValueOrDefault(0) is not { mIsAlive: true } main)
            return;
        main.mCanAttach = true;
        Message.Instance.sendNotice($"Your {names[nID]} has fallen. Now they can reach the base!");
    }

    /// <summary>A wave begins.</summary>
    public void createEnemy()
    {
        mIEnumeratorCreateCount++;
        Message.Instance.sendNotice($"Wave {mIEnumeratorCreateCount} of {Math.Max(mTotalMonsterCount, mIEnumeratorCreateCount)}");
    }

    internal DAMonster? GetMonstersAndRemove(int index)
    {
        if (index >= MonsterList.Count)
            return null;
        var group = MonsterList[index];
        MonsterList.RemoveAt(index);
        coming += group.Monsters.Count;
        return group;
    }

    internal void createOneMonster(Monster mon, int groupID, int nCount)
    {
        // A boss who fell has taken them along.
        if (coming == 0)
            return;
        coming--;
        Run.createArmy(ActorType.AT_Enemy, groupID, [mon], nCount);
    }

    /// <summary>Shows the life of the buildings as soon as there is a screen for it.</summary>
    private IEnumerator<Wait?> setTowerLife()
    {
        yield return Wait.Until(static () => GameManager.Instance.mFightFontUI is not null);
        foreach (var tower in mSelfTowerDict.Values)
        {
            if (tower is { mIsAlive: true, mLifeBar: null })
                GameManager.Instance.mFightFontUI?.setLifeBar(tower.Object, true, false, false, Card.CampType.CT_Unknown);
        }
    }

    /// <summary>The last wave is dead, and the base still stands. A group that is left alone makes no wave.</summary>
    private bool IsOver => coming == 0 && MonsterList.Count < 2 && Run.mTimeActionList.Count == 0 && !Run.IsAnybodyLeft &&
        mSelfTowerDict.GetValueOrDefault(0) is { mIsAlive: true };

    /// <summary>The story at the end of the script comes before the celebration.</summary>
    private bool TellsEnding()
    {
        if (closing is not { } story)
            return false;
        closing = null;
        return DungeonManager.OnDealAnimation(story.AnimationID, Run.onPlayDungeonWinAnim);
    }

    private void InitDefenseType(DefenseTypeElement element)
    {
        var actions = Global.battleData!.Actions;
        closing = actions.LastOrDefault() as DAAnimation;
        foreach (var action in actions)
        {
            switch (action)
            {
                case DAMonster group:
                    MonsterList.Add(group);
                    break;
                case DATower { Towers: [var card, ..] }:
                    Raise(element.mSelfTowerLeft, 1, card);
                    Raise(element.mSelfTowerRight, 2, card);
                    break;
                case DABase { Towers: [var card, ..] }:
                    Raise(element.mSelfBase, 0, card);
                    break;
            }
        }

        // A base may have to do without its towers.
        foreach (var tower in new[] { element.mSelfTowerLeft, element.mSelfTowerRight }.OfType<DungeonTower>().Except(mSelfTowerDict.Values))
            tower.Object.SetActive(false);
        mTotalMonsterCount = Math.Max(1, MonsterList.Count / 2);
        if (mSelfTowerDict.Count > 1)
            mSelfTowerDict.GetValueOrDefault(0)?.mCanAttach = false;
    }

    private void Raise(DungeonTower? tower, int id, Monster monster)
    {
        if (tower is null || Global.battleData!.Monsters.GetValueOrDefault(monster.CardID) is not { } card)
            return;
        (tower.mID, tower.mIsBase, tower.mType, tower.mCardID, tower.mIsHero) = (id, id == 0, ActorType.AT_SelfTower, card.ID, false);
        tower.Info = new ActorInfo(card, MapType.MT_Dungeon);
        mSelfTowerDict[id] = tower;
        ActorManager.Instance.addActorToDict(tower.Object.Id, tower);
        tower.startAttack();
    }
}
