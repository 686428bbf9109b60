/*
 * Checks things laid, hung or cast on units: mines, walls, shadows, timed changes of damage, ice
 * and effects that follow someone. A test sets up units on a SkillStage, adds the component,
 * advances the arena to just before and just after a deadline and compares the state on both
 * sides. Many durations are 1 s, so steps such as 0.9 and 0.2 bracket the end.
 */
using System.Numerics;
using Engine;

namespace Game.Tests;

public sealed class PropTests : IDisposable
{
    private readonly SkillStage stage = new();

    public void Dispose() => stage.Dispose();

    [Fact]
    public void AMineGoesOffAMomentAfterItWasLaidBesideEnemies()
    {
        var (near, stunned) = (stage.Enemy("near", 0, 5), stage.Enemy("stunned", 1, 5));
        // This stun runs out at 0.7 s, after the first check and before the second. Both are hit,
        // yet only "near" is stunned at 0.8 s, so the mine lays no new stun on someone already
        // held by one.
        stunned.GetOrAdd<stunsState>().setState(-1, 0.7f, false);
        var mine = Lay(0, 5);
        stage.Arena.Advance(0.5);
        Assert.Empty(stage.Hits);
        stage.Arena.Advance(0.3);
        Assert.Equal(["hits near 100", "hits stunned 100"], stage.Hits);
        Assert.Equal((true, false, true), (near.IsStunsState, stunned.IsStunsState, mine.IsDestroyed));
    }

    [Fact]
    public void AMineWaitsForTheFirstEnemyWhoStepsOnIt()
    {
        var (friend, enemy) = (stage.Unit("friend", ActorType.AT_Friend, 0, 12), stage.Enemy("enemy", 0, 14));
        var mine = Lay(0, 5);
        // The friend stands right on the mine and must not set it off. An enemy who arrives does
        // so within 0.2 s, unlike those already there when it is laid, who have more than 0.5 s.
        friend.Object.Position = mine.Position;
        stage.Arena.Advance(0.2);
        Assert.True(mine.Exists());
        enemy.Object.Position = mine.Position;
        stage.Arena.Advance(0.2);
        Assert.Equal(["hits enemy 100"], stage.Hits);
        Assert.True(mine.IsDestroyed);
    }

    [Fact]
    public void AWallPushesEnemiesBackAndNobodyElse()
    {
        var (friend, enemy) = (stage.Unit("friend", ActorType.AT_Friend, 1, 5), stage.Enemy("enemy", -1, 5));
        var wall = new SceneObject("wall", Battle.Root) { Position = new Vector3(0, 0, 5) };
        // A depth of 3 around z = 5 spans 3.5 to 6.5, and both units start inside. The enemy must
        // end at or before the near face at 3.5, on the caster's side, while the friend stays at
        // 5.
        wall.Add(new BoxCollider { IsTrigger = true, Size = new Vector3(6, 4, 3) });
        wall.Add<CheckBlock>().SetBlock(stage.Caster);
        stage.Arena.Advance(1);
        Assert.Equal(5, friend.Object.Position.Z, 0.1f);
        Assert.InRange(enemy.Object.Position.Z, 2.5f, 3.5f);
    }

    [Fact]
    public void AFigureHasAShadowOfItsOwnShapeAsLongAsItIsWanted()
    {
        var figure = new SceneObject("figure");
        var model = new SceneObject("model", figure).Add<ModelRenderer>();
        var shadow = figure.Add<DynamicShadow>();
        // Switching must take effect at once, without a step of time, and a shadow switched off
        // must come back.
        foreach (var isWanted in (bool[])[true, false, true])
        {
            shadow.IsEnabled = isWanted;
            Assert.Equal(isWanted ? figure : null, model.ShadowGround);
        }
    }

    [Fact]
    public void RageLendsHalfOfTheAttackAndLeavesOtherChangesAlone()
    {
        var sheet = stage.Caster.Info;
        sheet.Damage = 101;
        // Called twice to show that the loan does not stack: 101 + 50 = 151, half of 101 being
        // rounded down.
        stage.Caster.GetOrAdd<VendettaRage>().SetVendettaTime(stage.Caster, 1);
        stage.Caster.GetOrAdd<VendettaRage>().SetVendettaTime(stage.Caster, 1);
        Assert.Equal(151, sheet.Damage);
        // A change from elsewhere while the rage lasts. At the end the lent 50 is taken off again,
        // 171 - 50 = 121, rather than the old 101 being restored.
        sheet.Damage += 20;
        stage.Arena.Advance(1.1);
        Assert.Equal((121, null), (sheet.Damage, stage.Caster.Get<VendettaRage>()));
    }

    [Theory]
    [InlineData(19_999, false, false)]
    [InlineData(20_000, false, true)]
    [InlineData(19_999, true, true)]
    public void WhoHasTooLittleLifeLeftDies(int life, bool isImmune, bool lives)
    {
        var near = stage.Enemy("near", 0, 5);
        (near.Info.Life, near.mIsSkillImmune) = (life, isImmune);
        // 2000 ten-thousandths of the 100,000 full life is 20,000. Life below that is death,
        // exactly that survives, and immunity to skills protects below it too.
        near.Add<DeathByLifePercent>().setEffect(1, 2000);
        stage.Arena.Advance(0.5);
        Assert.Equal(lives, near.mIsAlive);
        stage.Arena.Advance(0.6);
        Assert.Null(near.Get<DeathByLifePercent>());
    }

    [Fact]
    public void OnlyAnEqualOrHigherFactorIsProlonged()
    {
        var factor = stage.Caster.Add<DoubleDamage>();
        factor.SetNum(5000, 2, 1);
        stage.Arena.Advance(0.8);
        // A weaker factor must not replace the stronger one in force.
        factor.RefrshNum(1.5f, 1);
        Assert.Equal(2, factor.mDoubleNum);
        // The second starts anew at 0.8 s and ends at 1.8 s, so the factor is there at 1.6 s and
        // gone at 1.9 s; adding to the time left would have carried it to 2 s.
        factor.RefrshNum(2, 1);
        stage.Arena.Advance(0.8);
        Assert.False(factor.IsDestroyed);
        stage.Arena.Advance(0.3);
        Assert.True(factor.IsDestroyed);
    }

    [Fact]
    public void IceHoldsAsLongAsItSaysAlsoWhoWasStunnedForLonger()
    {
        var near = stage.Enemy("near", 0, 5);
        // Nearly 4 s of this stun would remain when the coffin ends, yet the unit must be free
        // then: the coffin's end also ends the longer stun.
        near.GetOrAdd<stunsState>().setState(-1, 5, false);
        var coffin = stage.Effect().Add<icecoffin>();
        coffin.Object.HangBelow(near.Object);
        coffin.setCoffin(near.Object, 1, 7);
        // A blow during the hold must not shift the unit; its z is still 5 at 0.9 s.
        near.onHit(stage.Caster, -1, false, 10, false, true, 3, false);
        stage.Arena.Advance(0.9);
        Assert.Equal((true, 5), (near.IsStunsState, near.Object.Position.Z));
        stage.Arena.Advance(0.2);
        Assert.Equal((false, true), (near.IsStunsState, coffin.IsDestroyed));
    }

    [Fact]
    public void ACleansingTakesTheIllsAlone()
    {
        var friend = stage.Unit("friend", ActorType.AT_Friend, 0, 5);
        friend.GetOrAdd<stunsState>().setState(-1, 5, false);
        friend.GetOrAdd<reduceDamageState>().setState(5, 8000);
        // Works at once, with no time passing: the stun goes, while the reduction of damage, which
        // helps its bearer, stays.
        friend.Add<RemoveNegativeEffect>().DoRemove();
        Assert.Equal((false, true), (friend.IsStunsState, friend.Get<reduceDamageState>() is not null));
    }

    [Fact]
    public void EffectsFollowWhomTheyAreMeantFor()
    {
        var near = stage.Enemy("near", 0, 5);
        var (tied, thrown) = (stage.Effect(), stage.Effect());
        tied.Add<exorcism>().setEffect(near, true);
        thrown.Add<CureMove>().Init(stage.Caster.Object, near.Object, false);
        stage.Arena.Advance(0.5);
        Assert.Equal(near.Object.Position, tied.Position);
        // Halfway through a flight of about a second the effect has covered half of the 5 units,
        // within a tolerance of 0.2.
        Assert.Equal(new Vector3(0, 1, 2.5f), thrown.Position, static (a, b) => Vector3.Distance(a, b) < 0.2f);
        stage.Arena.Advance(0.6);
        Assert.Equal(near.Object.Position, thrown.Position);

        var ghost = stage.Effect();
        // The renderer is added while the initialiser is evaluated, so it is in place before
        // setMesh gives it the target's model. Assert.Same demands the very same model object.
        ghost.Add(new CoupDeGrace { mMeshParticle = ghost.Add<ModelRenderer>() }).setMesh(near);
        Assert.Same(near.Object.FirstInChildren<ModelRenderer>()!.Model, ghost.Get<ModelRenderer>()!.Model);
    }

    private SceneObject Lay(float x, float z)
    {
        // The effect helper places objects at height 1, so a unit moved to mine.Position is lifted
        // to that height as well.
        var mine = stage.Effect(x, z);
        mine.Add<LandMines>().SetEffect(2, stage.Caster, stage.Skill, GameManager.Instance.getEffect("hit"), true, 7);
        return mine;
    }
}
