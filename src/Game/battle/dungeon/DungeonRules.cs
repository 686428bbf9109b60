using Engine;
using static ClientCore.Dungeon;

namespace Game;

/// <summary>
/// How a dungeon is fought. This is the plain one, a script of one group of monsters after the other; others override
/// what they do in their own way. For whom it is fought is the matter of its <see cref="Errand"/>.
/// </summary>
public class DungeonRules(DungeonManager run)
{
    private static readonly Dictionary<GameType, Func<DungeonManager, DungeonRules>> kinds = new()
    {
        [GameType.GT_Normal] = static run => new DungeonRules(run),
        [GameType.GT_Tower] = static run => new DungeonTowerType(run, 1),
        [GameType.GT_TwoTowers] = static run => new DungeonTowerType(run, 2),
        [GameType.GT_Defense] = static run => new DungeonDefenseType(run),
        [GameType.GT_Guard] = static run => new DungeonGuardType(run),
        [GameType.GT_Siege] = static run => new SiegeRules(run),
        [GameType.GT_Survive] = static run => new SurvivalRules(run),
    };

    public virtual TimeLimit TimeLimit => TimeLimit.Loses;

    /// <summary>Heroes who fall come back, so nobody loses by that.</summary>
    public virtual bool BringsHeroesBack => false;

    /// <summary>Only the newest group of monsters calls the next one, once.</summary>
    public virtual bool IsOneGroupAtATime => false;

    /// <summary>How far monsters see; none for what their card says.</summary>
    public virtual float? Sight => null;

    /// <summary>The lanes between the towers of two sides; 0 where there are none.</summary>
    public virtual int Lanes => 0;

    /// <summary>How near a defeat was to a victory, as the player reads it; empty where nothing tells.</summary>
    public virtual string HowNear => run.LifeOfBoss ?? run.GroupOfScript;

    /// <summary>The group to which an arrow leads once nobody is left; none while nobody is to be looked for.</summary>
    public virtual DAMonster? NextGroup => run.NextOfScript;

    /// <summary>What a hero must not leave alone; none where the heroes only have themselves to look after.</summary>
    public virtual ActorBase? ChargeOf(SceneObject hero) => null;

    /// <summary>Whether heroes who fight by themselves let an enemy be, who doesn't threaten what they look after or is the player's.</summary>
    public virtual bool IsLetBe(ActorBase enemy, ActorBase? charge) => run.IsKeptForTheEnd(enemy);

    /// <summary>Whoever steers decides when a fight begins: his friends and an enemy who hasn't seen him yet let each other be.</summary>
    public virtual bool WaitsForPlayer => true;

    protected DungeonManager Run => run;

    /// <summary>Tells whether a dungeon can be fought at all.</summary>
    public static bool Has(GameType type) => kinds.ContainsKey(type);

    /// <summary>The rules of a new battle. Whoever asks <see cref="Has"/> first gets those of the dungeon.</summary>
    internal static DungeonRules Of(GameType type, DungeonManager run) => kinds.GetValueOrDefault(type, kinds[GameType.GT_Normal])(run);

    /// <summary>Brings the player's heroes to the numbered place.</summary>
    public virtual void EnterDungeonCreateHero(int nStartPoint) => run.PlaceTeam(nStartPoint);

    /// <summary>Called in every physics step of the fight, unless something is shown that it waits for.</summary>
    public virtual void update() => run.StepScript();

    /// <summary>One of the player's heroes has come.</summary>
    public virtual void onActorCreated(ActorBase actor)
    {
    }

    /// <summary>How a monster of the script behaves.</summary>
    public virtual string MonsterAI(bool isHero) => "AIMonsterDungeon";

    /// <summary>How a hero behaves whom nobody steers any more.</summary>
    public virtual string HeroAI(bool isEnemy) => isEnemy ? "AIMonsterDungeon" : "AIHeroDungeon";

    /// <summary>A monster of the script has come.</summary>
    public virtual void OnMonsterCame(ActorBase monster)
    {
    }

    /// <summary>Brings friends of the script, who go their own way.</summary>
    /// <returns>False when nobody comes.</returns>
    public virtual bool BringFriends(DAFriendMonster action) => false;

    /// <summary>The heroes are about to pose for their victory.</summary>
    public virtual void ClearStage()
    {
    }

    /// <summary>The places at which a group of monsters appears.</summary>
    public virtual int PlacesOf(int group) => group;

    /// <summary>Tells whether the death of an enemy has won the battle.</summary>
    public virtual bool IsWonBy(ActorBase fallen) => run.IsScriptWonBy(fallen);

    /// <summary>One of the map's towers has broken down.</summary>
    /// <param name="nID">Its number within its side; 0 is the base.</param>
    public virtual void onTowerDestoried(int nID, bool bSelf)
    {
    }

    /// <summary>Tells whether a condition for a star is met; none where it is the same in all dungeons.</summary>
    public virtual bool? IsMet(StarCondition condition) => null;
}
