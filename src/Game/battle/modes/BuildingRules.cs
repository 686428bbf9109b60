using ClientCore;
using Engine;
using static ClientCore.Dungeon;

namespace Game;

/// <summary>Battles in which the player has towers to lose. The last of them is the base.</summary>
public abstract class BuildingRules(DungeonManager run) : DungeonRules(run)
{
    private readonly Alarm alarm = new();
    private bool isEndingTold;

    /// <summary>The player's buildings by their ids; 0 is the base.</summary>
    public OrderedDictionary<int, DungeonTower> mSelfTowerDict { get; } = [];

    /// <summary>One of them has fallen.</summary>
    public bool HasSelfTowerDestroied { get; protected set; }

    public override bool WaitsForPlayer => false;

    public override bool? IsMet(StarCondition condition) => condition.Type switch
    {
        StarConditionType.SCT_NoTowerDestroy => !HasSelfTowerDestroied,
        StarConditionType.SCT_TowerLife => isAllSelfTowerLifeGreater(condition.Value),
        _ => null,
    };

    /// <param name="percent">In ten thousandths.</param>
    public bool isAllSelfTowerLifeGreater(int percent) => !HasSelfTowerDestroied &&
        mSelfTowerDict.Values.All(tower => tower.Info.Life >= percent * 0.0001f * tower.Info.MaxLife);

    /// <summary>What the player calls a building.</summary>
    protected abstract string NameOf(int id);

    /// <summary>The map's buildings. Without any there is nothing to fight over, and the player is back in the city.</summary>
    protected T? FindBuildings<T>() where T : ArmyElement
    {
        if (Runtime.Current.Roots.Find("Building")?.Get<T>() is { } found)
            return found;
        Log.Error($"The map has no buildings for {GetType().Name}");
        Run.onLeaveDungeon();
        Message.Instance.sendNotice("Battles of this kind are not open yet.");
        return null;
    }

    /// <summary>The towers may stand far from where the player fights.</summary>
    protected void TellAttack()
    {
        foreach (var (id, tower) in mSelfTowerDict)
            alarm.Watch(tower, NameOf(id));
    }

    protected static string LifeOf(DungeonTower tower) => $"{(long)tower.Info.Life * 100 / tower.Info.MaxLife}%";

    /// <summary>Lets a building of the map fight for a side.</summary>
    /// <returns>None without a unit in the script that it could be.</returns>
    protected static DungeonTower? Raise(DungeonTower? tower, int id, ActorType side, Monster monster)
    {
        if (tower is null || Global.battleData!.Monsters.GetValueOrDefault(monster.CardID) is not { } card)
            return null;
        (tower.mID, tower.mIsBase, tower.mType, tower.mCardID, tower.mIsHero) = (id, id == 0, side, card.ID, false);
        tower.Info = new ActorInfo(card, MapType.MT_Dungeon);
        ActorManager.Instance.addActorToDict(tower.Object.Id, tower);
        tower.startAttack();
        return tower;
    }

    /// <summary>Shows the life of buildings as soon as there is a screen for it.</summary>
    protected static IEnumerator<Wait?> ShowLife(IEnumerable<DungeonTower> towers)
    {
        yield return Wait.Until(static () => GameManager.Instance.mFightFontUI is not null);
        foreach (var tower in towers)
        {
            if (tower is { mIsAlive: true, mLifeBar: null })
                GameManager.Instance.mFightFontUI?.setLifeBar(tower.Object, true, tower.mType == ActorType.AT_EnemyTower, false, Card.CampType.CT_Unknown);
        }
    }

    /// <summary>The story at the end of the script comes before the celebration.</summary>
    protected bool TellsEnding()
    {
        if (isEndingTold || Global.battleData?.Actions.LastOrDefault() is not DAAnimation story)
            return false;
        isEndingTold = true;
        return DungeonManager.OnDealAnimation(story.AnimationID, Run.onPlayDungeonWinAnim);
    }
}
