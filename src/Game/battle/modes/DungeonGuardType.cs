using System.Numerics;
using ClientCore;
using Engine;
using static ClientCore.Dungeon;

namespace Game;

/// <summary>
/// Carts, or others who can't look after themselves, follow a road on which somebody waits for them. Where one of them comes
/// by, the triggers of the map go off. Whoever appears then goes for the first of them until a hero strikes him. The battle is
/// lost with the last of them, and won at the end of the road, when nobody is left to fear, or when the time is over.
/// </summary>
public sealed partial class DungeonGuardType(DungeonManager run) : DungeonRules(run), IDungeonGuardType
{
    /// <summary>Whoever is farther from the first of them is no threat yet; archers shoot from farther away than seven.</summary>
    private const float Threat = 9;

    private readonly Alarm alarm = new();

    /// <summary>The escort that is fought; none in other battles.</summary>
    public static DungeonGuardType? Instance => DungeonManager.Instance.Rules as DungeonGuardType;

    /// <summary>All who were to be protected, in the order in which they came.</summary>
    public List<PlacedActor> mGuards { get; } = [];

    /// <summary>The ids of the scene objects of those who are left.</summary>
    public List<int> mGuardInstanceIDList { get; } = [];

    public override TimeLimit TimeLimit => TimeLimit.Wins;

    public override bool IsOneGroupAtATime => true;

    /// <summary>They come for the cart from wherever they are.</summary>
    public override float? Sight => 60;

    public override bool WaitsForPlayer => false;

    /// <summary>The first of those who are left, for whom enemies come.</summary>
    public SceneObject? Charge => First?.Object;

    private ActorBase? First => mGuards.Find(static guard => guard.Actor is { mIsAlive: true }).Actor;

    public override void EnterDungeonCreateHero(int nStartPoint)
    {
        var battle = Battle.Current!;
        battle.Guard = this;
        Listen(battle.Scope);
        base.EnterDungeonCreateHero(nStartPoint);
    }

    public override void update()
    {
        foreach (var guard in mGuards)
        {
            if (guard.Actor is { } unit)
                alarm.Watch(unit, NameOf(unit));
        }

        base.update();
    }

    /// <summary>
    /// Whatever is attacked nearest to the one who leads the heroes. Where several are, one of his friends defends the farthest,
    /// unless the player leads them.
    /// </summary>
    public override ActorBase? ChargeOf(SceneObject hero)
    {
        if (Run.mainCharacter is not { } leader)
            return First;
        var sign = leader.Get<AIOnCharacter>() is not null && hero == FirstFriendOf(leader) ? -1 : 1;
        var (charge, least) = (First, float.MaxValue);
        foreach (var guard in mGuards)
        {
            if (guard.Actor is not { mIsAlive: true } unit || !IsAttacked(unit))
                continue;
            var distance = Vector3.Distance(unit.Object.Position, leader.Position) * sign;
            if (distance < least)
                (charge, least) = (unit, distance);
        }

        return charge;
    }

    /// <summary>
    /// Whoever runs after the next enemy leaves the cart alone, and who strikes it comes before all others. Then comes who has hit it,
    /// wherever he is: it doesn't go on before he is dead. With the player before them, heroes fight where he does.
    /// </summary>
    public override bool IsLetBe(ActorBase enemy, ActorBase? charge) =>
        charge is not null && Run.mainCharacter?.Get<AIOnCharacter>() is not null &&
        (IsAttacked(charge) ? !IsAttacking(enemy, charge) : enemy != charge.hitFromActor && !IsNearAny(enemy));

    public override void OnMonsterCame(ActorBase monster) => monster.mForceAttackGuard = First?.Object;

    /// <summary>Somebody starts at one of the heroes' places and follows the first places of monster groups.</summary>
    public override bool BringFriends(DAFriendMonster action)
    {
        if (action.Monsters is not [var friend, ..] || Global.battleData?.Monsters.GetValueOrDefault(friend.CardID) is not { } card ||
            !Run.mDungeonPoints.TryGetValue(action.GroupID, out var start))
        {
            Log.Error($"Nobody can start at place {action.GroupID}");
            return false;
        }

        Run.mGuardWayPoints = [.. action.RoadPoints.Where(Run.mMonsterPoints.ContainsKey).Select(point => Run.mMonsterPoints[point].First().Value)];
        DungeonManager.Spawner("ActorCreate", start).createGuard(
            card.ID, CardTemplateSet.Instance.getCardTemplate(card.ID).ModelUrl, "AIHeroMoveAlongTheRoadDungeon", new ActorInfo(card, MapType.MT_Dungeon), start);
        return true;
    }

    public void onGuardCreated(ActorBase? actor)
    {
        if (actor is not null)
        {
            if (mGuards.Count == 0)
                Message.Instance.sendNotice($"Bring the {NameOf(actor)} to the gate. Stay beside it!", true);
            mGuards.Add(new PlacedActor(actor));
            mGuardInstanceIDList.Add(actor.Object.Id);
            if (Run.mGuardWayPoints is [var next, ..])
                actor.Object.LookAt(next with { Y = actor.Object.Position.Y });
        }

        Run.DoNextAction();
    }

    /// <summary>One of them has come to a place of the map. The last place is the end of the road.</summary>
    /// <returns>False when it must come again.</returns>
    public bool onGuardTigger(SceneObject place, ActorBase guard)
    {
        if (DungeonManager.NumberOf(place) is not { } trigger || !Run.mTriggerDict.ContainsKey(trigger))
            return true;
        if (!Run.onTriggerEnter(trigger, guard))
            return false;
        Run.Arrive();
        return true;
    }

    public override bool? IsMet(StarCondition condition) =>
        condition.Type == StarConditionType.SCT_NoFriendDead ? mGuardInstanceIDList.Count == mGuards.Count : null;

    public override void ClearStage()
    {
        foreach (var guard in mGuards)
            guard.Actor?.Object.SetActive(false);
    }

    private static string NameOf(ActorBase guard) => guard.Info.Name.ToLowerInvariant();

    [Hears(nameof(ActorManager.Instance.OnActorDestroied))]
    private void OnUnitFell(int instanceID)
    {
        if (mGuardInstanceIDList.Remove(instanceID) && mGuardInstanceIDList.Count == 0)
            Run.Lose("The cart is lost. It needs you beside it.");
    }

    private SceneObject? FirstFriendOf(SceneObject leader)
    {
        foreach (var (_, hero) in Run.mTeamRoles)
        {
            if (hero.Object != leader)
                return hero.Object;
        }

        return null;
    }

    private bool IsAttacked(ActorBase charge)
    {
        foreach (var (_, monster) in Run.mMonstersDict)
        {
            if (monster.mIsAlive && IsAttacking(monster, charge))
                return true;
        }

        return false;
    }

    private bool IsNearAny(ActorBase enemy)
    {
        foreach (var guard in mGuards)
        {
            if (guard.Actor is { mIsAlive: true } unit && IsNear(enemy, unit))
                return true;
        }

        return false;
    }

    private static bool IsAttacking(ActorBase enemy, ActorBase charge) =>
        (enemy.mForceAttackGuard == charge.Object || enemy.AttackTarget == charge.Object) && IsNear(enemy, charge);

    private static bool IsNear(ActorBase enemy, ActorBase charge) =>
        Vector3.Distance(charge.Object.Position, enemy.Object.Position) <= Threat;
}
