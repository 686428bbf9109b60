using Engine;

namespace Game;

/// <summary>The towers at the lanes of a map, and the pace at which footmen set out.</summary>
public abstract class LaneElement : ArmyElement
{
    private const double Preparation = 5;
    private const double ArmyPause = 40;

    public DungeonTower mSelfBase = null!;
    public DungeonTower mEnemeyBase = null!;

    /// <summary>Who sets out on which group's road, in that order.</summary>
    protected abstract (ActorType Side, int Group)[] Armies { get; }

    /// <summary>A side's lane towers in the order of their ids, which begin with 1.</summary>
    public abstract IEnumerable<DungeonTower> TowersOf(bool isEnemy);

    /// <summary>Sends footmen along every lane, for as long as the battle lasts.</summary>
    public IEnumerator<Wait?> firstArmyCreate()
    {
        var lanes = (DungeonTowerType)DungeonManager.Instance.Rules;
        lanes.createMobaEnemyHeroes();
        yield return FightFor(Preparation);
        if (!Global.isDungeonOver)
            Message.Instance.sendNotice("Your militia sets out. Go with it, and destroy their base!", true);
        while (!Global.isDungeonOver)
        {
            foreach (var (side, group) in Armies)
            {
                lanes.createFootman(side, group);
                yield return null;
            }

            yield return FightFor(ArmyPause);
        }
    }

    /// <summary>Lets a fallen hero wait.</summary>
    internal IEnumerator<Wait?> ReturnAfter(int seconds, Action comeBack)
    {
        yield return FightFor(seconds);
        if (!Global.isDungeonOver)
            comeBack();
    }
}
