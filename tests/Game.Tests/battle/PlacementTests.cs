/*
 * Follows units from being placed to being removed: what a reused unit keeps or loses, which
 * skills it gets from its card, who gains from city technologies, at which height it stands and
 * what a finished battle leaves. Tests place units through the Arena and read the registries that
 * know them, ActorManager, LiveUnits and GameManager's roles, as well as arena.Trace. TestState is
 * a small debuff that shows whether death undoes a state.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game.Tests;

public sealed class PlacementTests : IDisposable
{
    private readonly Arena arena = new();

    public void Dispose() => arena.Dispose();

    [Fact]
    public void AUnitThatDiedFightsAgainAsIfItWereNew()
    {
        var first = arena.Dummy("Doom", ActorType.AT_Enemy, new Vector3(3, 0, 0));
        Assert.Equal(("stand", true, true, 8), (first.mAnimator!.StateName, first.mIsAlive, first.CanAttach, first.Object.Layer));
        // These two fields are made dirty on purpose, to be found reset when the unit is used
        // again.
        first.mHitImmuneCount = 3;
        first.mIsBlockAttackState = true;
        first.Object.Add<TestState>().Give(100, first);
        var remembered = new PlacedActor(first);
        GameManager.Instance.mRoles.Add(first);
        Assert.Equal(200, first.Info.Damage);

        first.onHitIgnoreImmune(null, -1, false, 400, false, false, 1, false);
        Assert.Equal(600, first.Info.Life);
        first.onHitIgnoreImmune(null, -1, false, 600, false, false, 1, false);
        // Death undoes the state at once, so damage falls from 200 back to 100, and the layer
        // changes from 8 to 9. The unit also leaves ActorManager now, but stays in the scene until
        // about four seconds have passed.
        Assert.Equal((false, false, 9, 100), (first.mIsAlive, first.CanAttach, first.Object.Layer, first.Info.Damage));
        Assert.Empty(ActorManager.Instance.GetAllActors());
        arena.Advance(4.1);
        Assert.False(first.Object.IsActive);
        Assert.Empty(LiveUnits.Current);

        var second = arena.Dummy("Axe", ActorType.AT_Self, Vector3.Zero);
        Assert.Same(first, second);
        // The same instance lives again under another name, so a reference alone cannot tell the
        // two lives apart. PlacedActor can: it gives null for the life that ended.
        Assert.Null(remembered.Actor);
        Assert.Empty(GameManager.Instance.mRoles);
        Assert.Equal((0, false, 1000, "stand", 16),
            (second.mHitImmuneCount, second.mIsBlockAttackState, second.Info.Life, second.mAnimator!.StateName, second.Object.Layer));
        Assert.Equal((true, true, false), (second.mIsAlive, second.CanMove, second.mFallDown));
        Assert.Equal(
        [
            "Doom appears", "Doom suffers TestState 100", "the scene hits Doom 400", "the scene hits Doom 600", "Doom dies",
            "Doom sheds TestState", "Doom leaves", "Axe appears",
        ], arena.Trace);
    }

    [Fact]
    public void AUnitKeepsItsOwnSkillsByTheirPlaceOnTheCard()
    {
        var shared = new Skill(7, 1, 5, 3);
        var extra = new Skill(9, 1, 5, 3);
        Global.battleData!.Skills[9] = extra;
        var unit = arena.Place<ActorBase>("Axe", ActorType.AT_Self, Vector3.Zero, card =>
        {
            card.Skills = [7, 404, 7, -1, 7, .. Enumerable.Repeat(7, 9)];
            card.ExtraSkills = [-1, 9];
        }, shared);

        // The keys have a gap, with no 10 before 11, so nobody may count through them without
        // checking.
        Assert.Equal([2, 3, 4, 5, 6, 7, 8, 9, 11], unit.SkillDict.Keys);
        // Each entry has to be a copy. Otherwise a cooldown would spread to the shared skill and
        // to the other places that name skill 7.
        unit.SkillDict[2].CurColdDown = 99;
        unit.mExtraSkills.Single().CurColdDown = 99;
        Assert.Equal((0, 0, 0), (shared.CurColdDown, extra.CurColdDown, unit.SkillDict[3].CurColdDown));
    }

    [Fact]
    public void OnlyThePlayersSideGainsFromTheCitySearch()
    {
        Global.technologies[VesmarSearch.TechnologyType.TT_Critical] = 500;
        Assert.Equal(500, arena.Dummy("friend", ActorType.AT_Friend, Vector3.Zero).Info.CriticalRate);
        Assert.Equal(0, arena.Dummy("enemy", ActorType.AT_Enemy, Vector3.Zero).Info.CriticalRate);
    }

    [Fact]
    public void HeroesStandOnTheGroundNearTheirPlace()
    {
        var registry = ActorManager.Instance;
        // A height of 5 is brought down to the ground at 0.1, but 8 is too far and stays. With
        // false the position is left as given.
        Assert.Equal(0.1f, registry.CalScenePosition(true, new Vector3(0, 5, 0)).Y, 0.001f);
        Assert.Equal(8, registry.CalScenePosition(true, new Vector3(0, 8, 0)).Y);
        Assert.Equal(5, registry.CalScenePosition(false, new Vector3(0, 5, 0)).Y);
        Assert.Equal(0.1f, arena.Dummy("Axe", ActorType.AT_Self, Vector3.Zero).Object.Position.Y, 0.001f);
    }

    [Fact]
    public void TheEndOfABattleLeavesNothingBehind()
    {
        arena.Dummy("Axe", ActorType.AT_Self, Vector3.Zero);
        arena.Battle.End();
        ActorManager.Instance.removeAllActor();
        arena.Advance(0.1);
        Assert.Null(Battle.Current);
        Assert.Empty(LiveUnits.Current);
        // Without a current battle AddActor answers null instead of placing anything.
        Assert.Null(ActorManager.Instance.AddActor(
            "arena/ActorBase", "", "late", Vector3.Zero, -1, new ActorInfo(), true, false, ActorType.AT_Self, null));
    }

    private sealed class TestState : StateBase
    {
        private ActorBase unit = null!;

        public void Give(int attack, ActorBase to)
        {
            unit = to;
            if (!Admits(StateKind.Debuff))
                return;
            // Reckons from RealDamage, so 100 + 100 gives 200 whatever Damage held before. It
            // comes after Admits, so a refused state changes nothing that would need undoing.
            unit.Info.Damage = unit.Info.RealDamage + attack;
            Begin(StateKind.Debuff, 100);
        }

        protected override void Undo() => unit.Info.Damage = unit.Info.RealDamage;
    }
}
