using ClientCore;
using Engine;
using static ClientCore.Dungeon;

namespace Game;

/// <summary>
/// Waves of monsters march on the player's base from two sides. It stands behind two towers, and can be hurt once one of
/// them has fallen. The battle is won with the last wave and lost with the base.
/// </summary>
public sealed class DungeonDefenseType(DungeonManager run) : BuildingRules(run)
{
    private const int Heroes = 5;

    private static readonly string[] names = ["base", "left tower", "right tower"];

    /// <summary>The monsters of the waves on the field that have still to appear.</summary>
    private int coming;

    /// <summary>The defence that is fought; none in other battles.</summary>
    public static DungeonDefenseType? Instance => DungeonManager.Instance.Rules as DungeonDefenseType;

    /// <summary>The groups that were not sent yet; two of them make a wave.</summary>
    public List<DAMonster> MonsterList { get; } = [];

    /// <summary>How many waves there are.</summary>
    public int mTotalMonsterCount { get; private set; }

    /// <summary>The waves that have begun.</summary>
    public int mIEnumeratorCreateCount { get; private set; }

    public string mCurBaseLife => mSelfTowerDict.GetValueOrDefault(0) is { } main ? LifeOf(main) : "";

    public override DAMonster? NextGroup => MonsterList.FirstOrDefault();

    public override string HowNear => Run.LifeOfBoss ?? $"That was wave {mIEnumeratorCreateCount} of {mTotalMonsterCount}.";

    public override void EnterDungeonCreateHero(int nStartPoint)
    {
        if (FindBuildings<DefenseTypeElement>() is not { } element)
            return;
        InitDefenseType(element);
        Run.PlaceTeam(nStartPoint, Heroes);
        Battle.Current?.Run(ShowLife(mSelfTowerDict.Values));
        Battle.Current?.Run(element.firstArmyCreate());
    }

    /// <summary>Waves keep their own time. A victory that no blow has told of is seen here.</summary>
    public override void update()
    {
        TellAttack();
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
        Message.Instance.sendNotice($"Your {names[nID]} has fallen. Now they can reach the base!", true);
    }

    /// <summary>A wave begins.</summary>
    public void createEnemy()
    {
        mIEnumeratorCreateCount++;
        Message.Instance.sendNotice($"Wave {mIEnumeratorCreateCount} of {Math.Max(mTotalMonsterCount, mIEnumeratorCreateCount)}", true);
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

    protected override string NameOf(int id) => names[id];

    /// <summary>The last wave is dead, and the base still stands. A group that is left alone makes no wave.</summary>
    private bool IsOver => coming == 0 && MonsterList.Count < 2 && Run.mTimeActionList.Count == 0 && !Run.IsAnybodyLeft &&
        mSelfTowerDict.GetValueOrDefault(0) is { mIsAlive: true };

    private void InitDefenseType(DefenseTypeElement element)
    {
        foreach (var action in Global.battleData!.Actions)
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
        {
            tower.Object.SetActive(false);
            Run.mLeftTower.Remove(tower.Object);
            Run.mRightTower.Remove(tower.Object);
        }

        mTotalMonsterCount = Math.Max(1, MonsterList.Count / 2);
        if (mSelfTowerDict.Count > 1)
            mSelfTowerDict.GetValueOrDefault(0)?.mCanAttach = false;
    }

    private void Raise(DungeonTower? tower, int id, Monster monster)
    {
        if (Raise(tower, id, ActorType.AT_SelfTower, monster) is { } raised)
            mSelfTowerDict[id] = raised;
    }
}
