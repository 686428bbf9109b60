/*
 * Runs a battle in which two camps hold towers and a base on one or two lanes.
 * EnterDungeonCreateHero finds the buildings, reads the script into the camps, places the team and
 * starts the armies; update then handles runes once per fought second. When a tower falls,
 * onTowerDestoried opens the building behind it to attack. The player's base falling loses the
 * battle there, while the enemy base is judged by IsWonBy. Both camps and the element are shared
 * by all these steps, so nothing that uses the element may run before the entry has found it.
 */
using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.Dungeon;

namespace Game;

/// <summary>
/// Two sides march on each other along one or two lanes, and whoever loses the base has lost. Towers stand in the way.
/// Heroes who fall come back after a while, and both sides grow by whom they strike down.
/// </summary>
/// <param name="lanes">One or two.</param>
public sealed partial class DungeonTowerType(DungeonManager run, int lanes) : BuildingRules(run), IDungeonTowerType
{
    /// <summary>Which building lies open once a tower has fallen.</summary>
    private static readonly Dictionary<int, int> behind = new() { [1] = 0, [2] = 0, [3] = 1, [4] = 2 };

    private readonly LaneCamp enemies = new([]);
    /// <summary>
    /// Made on first use, because a field initializer can't read the inherited tower dictionary
    /// that the camp shares.
    /// </summary>
    private LaneCamp? friends;
    private LaneElement element = null!;
    private IReadOnlyList<Monster> enemyHeroes = [];
    /// <summary>
    /// Starts at 0, so second 0 is passed over; there every rune period would divide evenly and
    /// runes would appear at once.
    /// </summary>
    private int lastSecond;

    public OrderedDictionary<int, DungeonTower> mEnemyTowerDict => enemies.Towers;

    public override int Lanes => lanes;

    public override TimeLimit TimeLimit => TimeLimit.None;

    public override bool BringsHeroesBack => true;

    public override DAMonster? NextGroup => null;

    /// <summary>The seconds that were fought.</summary>
    public int mGameTime => Run.mDungeonTimePassed;

    private LaneCamp Friends => friends ??= new LaneCamp(mSelfTowerDict);

    private static IFightUI? Screen => GameManager.Instance.mFightUI;

    public override void EnterDungeonCreateHero(int nStartPoint)
    {
        if (FindBuildings<LaneElement>() is not { } found)
            return;
        element = found;
        // Must come before the life bars and the first army, which need the towers and footmen
        // that it enters.
        ReadScript();
        InitRunePonit();
        if (lanes == 1)
            Run.PlaceTeam(Run.GetSafePoint(ActorType.AT_Self, default), Vector3.Zero);
        else
            Run.PlaceTeam(nStartPoint);
        Battle.Current?.Run(ShowLife(Friends.Towers.Values.Concat(enemies.Towers.Values)));
        Battle.Current?.Run(element.firstArmyCreate());
    }

    public override void update()
    {
        TellAttack();
        // Frames outnumber seconds; without this a rune refresh would repeat on each frame of its
        // second.
        if (mGameTime == lastSecond)
            return;
        lastSecond = mGameTime;
        RefreshRune();
        CheckHeldRunes();
    }

    public override string MonsterAI(bool isHero) => isHero ? base.MonsterAI(isHero) : "AIMonsterBattle";

    public override string HeroAI(bool isEnemy) => isEnemy ? "AIMonsterBattle" : "AIHeroBattle";

    public override int PlacesOf(int group) => 1;

    public override bool IsWonBy(ActorBase fallen) => fallen is DungeonTower { mIsBase: true, mType: ActorType.AT_EnemyTower } && !TellsEnding();

    public override bool? IsMet(StarCondition condition) => condition.Type switch
    {
        StarConditionType.SCT_DoubleKill => Friends.Kills >= 2,
        StarConditionType.SCT_TripleKill => Friends.Kills >= 3,
        StarConditionType.SCT_Aced => isAced,
        _ => base.IsMet(condition),
    };

    public override void onTowerDestoried(int nID, bool bSelf)
    {
        if (Global.isDungeonOver)
            return;
        // Only the player's own base is handled here, since the fall of the other one is a matter
        // for IsWonBy.
        if (nID == 0)
        {
            if (bSelf)
                Run.Lose("Your base has fallen.");
            return;
        }

        HasSelfTowerDestroied |= bSelf;
        // Tower 3 opens 1, tower 4 opens 2, and either 1 or 2 opens the base, even while the other
        // stands. An id without an entry gives -1, which finds no building, and one that has
        // already fallen isn't announced.
        if (behind.GetValueOrDefault(nID, -1) is var next && (bSelf ? Friends : enemies).Towers.GetValueOrDefault(next) is not { mIsAlive: true } open)
            return;
        open.mCanAttach = true;
        Message.Instance.sendNotice(bSelf
            ? $"Your {NameOf(nID)} has fallen. Now they can reach the {(next == 0 ? "base" : "next one")}!"
            : $"Their {NameOf(nID)} has fallen. On to the {(next == 0 ? "base" : "next one")}!", true);
    }

    /// <summary>The ways are told apart by where they lie on the map of the battle screen.</summary>
    protected override string NameOf(int id) => id == 0 ? "base" : lanes == 1 ? "tower" : id % 2 == 1 ? "upper tower" : "lower tower";

    private void ReadScript()
    {
        foreach (var action in Global.battleData!.Actions)
        {
            switch (action)
            {
                // The first card serves for all towers of the side, numbered from 1 because 0 is
                // the base. An empty list matches no case and raises nothing.
                case DATower { Towers: [var card, ..] } towers:
                    foreach (var (i, tower) in element.TowersOf(towers.IsEnemy).Index())
                        Raise(tower, i + 1, towers.IsEnemy, card);
                    break;
                case DABase { Towers: [var card, ..] } main:
                    Raise(main.IsEnemy ? element.mEnemeyBase : element.mSelfBase, 0, main.IsEnemy, card);
                    break;
                case DAFootman footmen:
                    (footmen.IsEnemy ? enemies : Friends).Footmen = footmen.Monsters;
                    break;
                case DAEnemyHero heroes:
                    enemyHeroes = heroes.Monsters;
                    break;
            }
        }

        // Runs after all actions, as it depends on which towers exist. With towers 1 to 4 only 3
        // and 4 start open; with tower 1 alone, it is open and guards the base.
        foreach (var towers in (IEnumerable<OrderedDictionary<int, DungeonTower>>)[Friends.Towers, enemies.Towers])
        {
            foreach (var (id, tower) in towers)
                tower.mCanAttach = !behind.Any(guard => guard.Value == id && towers.ContainsKey(guard.Key));
        }
    }

    private void Raise(DungeonTower tower, int id, bool isEnemy, Monster monster)
    {
        // A building that couldn't be raised stays out of the camp, so it guards nothing.
        if (Raise(tower, id, isEnemy ? ActorType.AT_EnemyTower : ActorType.AT_SelfTower, monster) is not { } raised)
            return;
        raised.mIsMobaMode = true;
        (isEnemy ? enemies : Friends).Towers[id] = raised;
    }
}
