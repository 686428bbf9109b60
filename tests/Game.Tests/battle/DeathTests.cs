/*
 * Follows units through their deaths: leaving the field, going back to the pool, being raised by a
 * rune, sinking and exploding. Units from the pool are used again, so whatever a fight changed
 * must be undone before the next placement. StateOf takes a comparable picture of a unit for that,
 * and the ends table lists the ways to die that are tried. Kill is the plain death the other tests
 * use.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game.Tests;

public sealed class DeathTests : IDisposable
{
    private readonly Arena arena = new();

    public void Dispose() => arena.Dispose();

    /// <summary>
    /// The theory gets only the names, and the test looks the action up by name.
    /// </summary>
    public static TheoryData<string> Ends => [.. ends.Keys];

    /// <summary>
    /// Each action must bring the unit to its end within the 5.2 seconds the test waits. A new way
    /// to die needs an entry here to be checked for leftovers.
    /// </summary>
    private static readonly Dictionary<string, Action<ActorBase>> ends = new()
    {
        ["hit"] = static unit => Kill(unit),
        ["end of the wave"] = static unit => unit.KillSmallMonsterWhenFinish(),
        ["end of the dungeon"] = static unit => unit.KillSelfWhenDungeonOver(),
        ["illusion that is hit"] = static unit =>
        {
            // The long time keeps the illusion from running out by itself, so the blow is what
            // ends it.
            unit.setVision(100);
            Kill(unit);
        },
        ["illusion whose time is up"] = static unit => unit.setVision(0),
        ["illusion at the end of the dungeon"] = static unit =>
        {
            unit.setVision(100);
            unit.KillSelfWhenDungeonOver();
        },
        ["bomb"] = static unit =>
        {
            unit.SkillDict[2] = new Skill { SkillType = Skill.Type.T_SelfExplode, ColdDown = 0.5f, ChargeTime = 0.5f };
            unit.mIsAllStateImmune = true;
            // A blow of 1 is enough to light the fuse. Half a second of waiting and half a second
            // of charging then end the unit.
            unit.onHit(null, -1, false, 1, false, false, 1, false);
        },
        ["battle server"] = static unit => unit.onPvPDestroy(),
        ["explosion on the battle server"] = static unit => unit.Run(unit.pvpselfExplode(0.5f)),
    };

    [Theory, MemberData(nameof(Ends))]
    public void AUnitIsLikeNewHoweverItEnded(string end)
    {
        var first = Place();
        // Taken before anything is changed, as the measure for the second placement.
        var asNew = StateOf(first);
        first.setDamageNegative("", null, 1, -1, ActorBase.eDamageNegativeType.Unkown, 0, 0, 2, 0);
        first.mDamageNegativeMgr!.DoHit(0);
        first.mIsBlockAttackState = first.mIsInvisibleState = first.mIsLinkState = first.mPreventHeal = true;
        first.mCanAddStunState = first.mCanAddBuffState = false;
        (first.mHitImmuneCount, first.mKillCount, first.mHaveRuneType) = (3, 5, RuneType.RT_Rebirth);
        first.Info.Damage = 7;
        first.setAnimatorSpeed(0.2f);
        first.Object.LocalScale = new Vector3(2);
        // Proves that StateOf notices the changes. Otherwise the final comparison could pass
        // without showing anything.
        Assert.NotEqual(asNew, StateOf(first));

        ends[end](first);
        arena.Advance(5.2);
        Assert.False(first.Object.IsActive);
        Assert.Single(arena.Trace, "Axe leaves");
        Assert.Empty(ActorManager.Instance.GetAllActors());

        var again = Place();
        // The pool must hand out the very same unit, or the next line would compare a fresh one.
        Assert.Same(first, again);
        Assert.Equal(asNew, StateOf(again));
    }

    [Fact]
    public void TheEndOfAStunGivesTheDeadNothingBack()
    {
        var axe = Place();
        // The stun is still on when the unit dies, and its end must not hand back the abilities
        // that it took.
        axe.GetOrAdd<stunsState>().setState(1, 5, false);
        Kill(axe);
        Assert.Equal((false, false, false), (axe.CanMove, axe.CanAttack, axe.CanAttach));
    }

    [Fact]
    public void OnlyLivingEnemiesShineThroughThoseWhoHideThem()
    {
        var enemy = arena.Dummy("Axe", ActorType.AT_Enemy, Vector3.Zero);
        var look = Assert.Single(enemy.Object.GetInChildren<ModelRenderer>()).DrawnLook;
        Assert.Contains(Look.WhenHidden, look.Colors.Keys);
        Kill(enemy);
        Assert.DoesNotContain(Look.WhenHidden, look.Colors.Keys);
    }

    [Fact]
    public void ARuneRaisesOnceButNotAtTheEndOfTheDungeon()
    {
        var axe = Place();
        var fallen = new List<int>();
        ActorBase.OnActorDeath += fallen.Add;
        arena.Battle.mainCharacter = axe.Object;
        var wings = new SceneObject("wings");
        new SceneObject("guang_jinse", wings).SetActive(false);
        // The rune is an entry under the unit's id, and raising the unit takes it out. That is why
        // it works once.
        var runes = new Dictionary<int, SceneObject> { [axe.Object.Id] = wings };
        arena.Battle.Towers = Witness.Of<IDungeonTowerType>(arena.Trace, ("mRuneRebrithEffectDic", runes));
        Kill(axe);
        Assert.Equal((true, true, 1000, "stand"), (axe.mIsAlive, axe.CanAttack, axe.Info.Life, axe.mAnimator!.StateName));
        Assert.Same(axe.Object, arena.Battle.mainCharacter);
        Assert.True(wings.Child(0).IsActive);
        Assert.Empty(fallen);
        Assert.Empty(runes);

        // The rune is given anew to show that the end of the dungeon passes over it: the death is
        // reported and the main character cleared.
        runes[axe.Object.Id] = wings;
        axe.KillSelfWhenDungeonOver();
        Assert.Equal([axe.Object.Id], fallen);
        Assert.Null(arena.Battle.mainCharacter);
        arena.Advance(4.1);
        Assert.False(axe.Object.IsActive);
    }

    [Fact]
    public void WhoFallsBeforeTheirFirstFrameStaysDead()
    {
        GameObjectPoolMgr.Instance.Prepare("heroes/Axe", "Axe");
        var sheet = new ActorInfo(TestTables.Hero, "late", ActorJob.AJ_Physics, 1000, 10, 10, 10, 4, 2, 12);
        var late = ActorManager.Instance.AddActor("heroes/Axe", "", "late", default, -1, sheet, true, false, ActorType.AT_Enemy, null)!;
        // No time has passed since AddActor, so the unit's first frame comes after its death and
        // must not bring it back to life.
        late.KillSmallMonsterWhenFinish();
        arena.Advance(0.1);
        Assert.Equal((false, false), (late.mIsAlive, late.CanAttach));
    }

    [Fact]
    public void TowersBreakDownAndBodiesSink()
    {
        var tower = arena.Place<DungeonTower>("tower", ActorType.AT_EnemyTower, new Vector3(5, 0, 0));
        var axe = Place();
        tower.onHit(null, -1, false, 5000, false, false, 1, false, true);
        Kill(axe);
        arena.Advance(2.9);
        // The body lies still for almost three seconds and only then sinks. The tower outlasts 3.8
        // seconds and is gone by 4.2.
        Assert.Equal(0.1f, axe.Object.Position.Y, 0.01f);
        arena.Advance(0.9);
        Assert.InRange(axe.Object.Position.Y, -3, -1);
        Assert.False(tower.Object.IsDestroyed);
        arena.Advance(0.4);
        Assert.True(tower.Object.IsDestroyed);
    }

    [Fact]
    public void ABombTakesItsNeighboursAlong()
    {
        var bomb = arena.Dummy("bomb", ActorType.AT_Enemy, Vector3.Zero);
        var near = arena.Dummy("Axe", ActorType.AT_Self, new Vector3(3, 0, 0), static card => card.Life = 1001);
        bomb.SkillDict[2] = new Skill
        {
            SkillType = Skill.Type.T_SelfExplode, ColdDown = 1, ChargeTime = 1, EffectNumber = 3000,
        };
        bomb.onHit(near, -1, false, 1, false, false, 1, false);
        arena.Advance(1.5);
        // The first second is the ColdDown and the next the ChargeTime, so at 1.5 the bomb is
        // charging: it stands still and is immune to states.
        Assert.Equal((true, false, true), (bomb.isCharge, bomb.CanMove, bomb.mIsStateImmune));
        arena.Advance(0.6);
        // An EffectNumber of 3000 takes 30 percent of 1001, which is 300.3, and leaves 700.
        Assert.Equal((false, 700), (bomb.mIsAlive, near.Info.Life));

        var defused = arena.Dummy("dud", ActorType.AT_Enemy, Vector3.Zero);
        defused.SkillDict[2] = bomb.SkillDict[2];
        defused.onHit(near, -1, false, 1, false, false, 1, false);
        // Killed while the fuse burns, so no explosion may follow, even after the full two
        // seconds.
        defused.KillSmallMonsterWhenFinish();
        arena.Advance(2.5);
        Assert.Equal(700, near.Info.Life);
    }

    /// <summary>
    /// Goes past immunity, and 100000 is far more than the 1000 life of these units.
    /// </summary>
    private static void Kill(ActorBase unit) => unit.onHitIgnoreImmune(null, -1, false, 100_000, false, false, 1, false);

    private ActorBase Place() => arena.Dummy("Axe", ActorType.AT_Self, Vector3.Zero, static card => card.ID = 1);

    /// <summary>Every simple value of a unit and of its sheet, and all that hangs on it.</summary>
    private static List<string> StateOf(ActorBase unit)
    {
        // Sorted, because the order in which components were added does not matter. Inactive
        // children count too, so leftovers that are merely switched off are found.
        var state = unit.Object.GetInChildren<Component>(withInactive: true).Select(static c => c.GetType().Name).Order().ToList();
        state.Add($"{unit.Object.Layer} {unit.Object.LocalScale} {unit.mAnimator!.StateName} {unit.mAnimator.Speed}");
        foreach (var owner in (object[])[unit, unit.Info])
        {
            foreach (var member in owner.GetType().GetProperties().Where(static p => !IsOfItsTime(p.Name)))
            {
                // Only public properties that hold a value type are compared. Fields, strings,
                // other references, indexers and empty nullables are passed over.
                if (member.GetMethod is { } get && member.GetIndexParameters().Length == 0 && get.Invoke(owner, null) is ValueType value)
                    state.Add($"{member.Name} {value}");
            }
        }

        return state;

        // These two may differ between placements. A new property that rightly does so must be
        // named here, or the comparison fails.
        static bool IsOfItsTime(string name) => name is nameof(ActorBase.PlacementNumber) or nameof(ActorBase.mCurAttackTime);
    }
}
