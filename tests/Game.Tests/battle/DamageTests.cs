/*
 * Pins down the numbers of a blow: damage from the two sheets, skill factors, camp bonuses,
 * misses, critical hits and the hold of effects. The constructor places an attacker of the
 * player's side and an enemy, and hands the arena a Dice, so a test sets each roll before it calls
 * the code. Rates and bonuses are mostly counted in parts of 10000. Expected values sit right at
 * the thresholds, so a changed comparison or rounding shows up.
 */
using System.Numerics;
using ClientCore;

namespace Game.Tests;

public sealed class DamageTests : IDisposable
{
    private readonly Dice dice = new();
    private readonly Arena arena;
    private readonly ActorBase attacker;
    private readonly ActorBase target;

    public DamageTests()
    {
        // The arena must get the same Dice that the tests turn. Its middle Fraction of 0.5 leaves
        // damage unvaried.
        arena = new Arena(random: dice);
        attacker = arena.Dummy("Axe", ActorType.AT_Self, Vector3.Zero);
        target = arena.Dummy("Doom", ActorType.AT_Enemy, new Vector3(2, 0, 0));
    }

    public void Dispose() => arena.Dispose();

    /// <summary>
    /// Amplify and resist are added up before they multiply: 222 * (1 + 0.5 - 0.25) = 277. The Ex
    /// values multiply one after another: 222 * 1.5 * 0.5 = 166. Fractions are cut off, and a blow
    /// deals at least 1 even if attack or the sum of factors is negative.
    /// </summary>
    [Theory]
    [InlineData(1000, 1000, 222)]
    [InlineData(1000, 0, 996)]
    [InlineData(0, 1000, 1)]
    [InlineData(-50, 1, 1)]
    [InlineData(1000, 1000, 277, 0.5f, 0.25f)]
    [InlineData(1000, 1000, 1, 0, 2f)]
    [InlineData(1000, 1000, 333, 0, 0, 1.5f)]
    [InlineData(1000, 1000, 166, 0, 0, 1.5f, 0.5f)]
    public void ABlowDealsWhatTheSheetsSay(
        int attack, int defence, int damage, float amplify = 0, float resist = 0, float amplifyEx = 1, float resistEx = 1)
    {
        (attacker.Info.Damage, attacker.Info.DamageAmplify, attacker.Info.DamageAmplifyEx) = (attack, amplify, amplifyEx);
        (target.Info.PhysicsDefend, target.Info.DamageResist, target.Info.DamageResistEx) = (defence, resist, resistEx);
        Assert.Equal(damage, SkillManager.Instance.getDamage(attacker, target.Info));
    }

    [Fact]
    public void SkillsMultiplyPierceAndVaryALittle()
    {
        var skills = SkillManager.Instance;
        var skill = new Skill { Param = 2.5f };
        attacker.Info.Damage = 100_000;
        (target.Info.PhysicsDefend, target.Info.MagicDefend) = (100_000, 0);
        // The plain blow deals 22222 here, and Param multiplies it by 2.5.
        Assert.Equal(55_555, skills.getSkillDamage(attacker, skill, target.Info));
        // In this call the defence of 100000 does not count: the result is 2.5 times about 99996,
        // what a blow deals against no defence.
        Assert.Equal(249_991, skills.getSkillDamage(attacker, 100_300, skill, target.Info), 1d);
        Assert.Equal(250_000, skills.getSkillHeal(attacker, skill), 1d);
        // A magic card is measured against MagicDefend, which is 0, and not against the high
        // PhysicsDefend.
        var mage = arena.Dummy("Lina", ActorType.AT_Self, Vector3.Zero, card => card.CardType = Card.Type.T_Magic);
        mage.Info.Damage = 100_000;
        Assert.Equal(99_996, skills.getDamage(mage, target.Info), 1d);

        // The ends of the fraction move the result by 3 percent: 250000 * 0.97 and 250000 * 1.03.
        dice.Fraction = 0;
        Assert.Equal(242_500, skills.getSkillHeal(attacker, skill), 1d);
        dice.Fraction = 1;
        Assert.Equal(257_500, skills.getSkillHeal(attacker, skill), 1d);
    }

    [Fact]
    public void CampsMatterAndTheCitySearchHelpsOnlyThePlayer()
    {
        (attacker.Info.Damage, target.Info.PhysicsDefend) = (1000, 1000);
        attacker.mCardCampType = target.mCardCampType = Card.CampType.CT_2;
        Assert.Equal(222, SkillManager.Instance.getDamage(attacker, target.Info));
        // The target has no row in the hero table, and so no camp.
        Global.battleData!.CampDamageAmplify[2 * 65536 - 1] = 5000;
        // The key is the attacker's camp times 65536 plus the target's camp, which is -1 here. A
        // value of 5000 adds half: 222 * 1.5 = 333.
        Assert.Equal(333, SkillManager.Instance.getDamage(attacker, target.Info));

        Global.technologies[VesmarSearch.TechnologyType.TT_CampType_2_Amplify] = 1500;
        Global.technologies[VesmarSearch.TechnologyType.TT_CampType_2_Resist] = 2500;
        // The player's search multiplies on top of the camp bonus: 222 * 1.5 * 1.15 = 382.
        Assert.Equal(382, SkillManager.Instance.getDamage(attacker, target.Info));
        (target.Info.Damage, attacker.Info.PhysicsDefend) = (1000, 1000);
        // The enemy has the same camp and gets the camp bonus, but not the search's 15 percent.
        Assert.Equal(333, SkillManager.Instance.getDamage(target, attacker.Info));
        attacker.onHit(target, -1, false, 501, false, false, 1, false);
        target.onHit(attacker, -1, false, 501, false, false, 1, false);
        // Resistance from the search acts in onHit and only for the player's unit: 501 * 0.75 is
        // cut to 375, while the enemy loses the full 501.
        Assert.Equal((1000 - 375, 1000 - 501), (attacker.Info.Life, target.Info.Life));
    }

    [Fact]
    public void CampsMatterInTheSummitArenaToo()
    {
        (attacker.Info.Damage, target.Info.PhysicsDefend, attacker.mCardCampType) = (1000, 1000, Card.CampType.CT_2);
        // Without battleData the camp bonus is read from the summit battle's data, with the same
        // kind of key.
        Global.battleData = null;
        CommonPVPBattleData.Instance.mSummitBattleData = new() { CampDamageAmplify = { [2 * 65536 - 1] = 5000 } };
        Assert.Equal(333, SkillManager.Instance.getDamage(attacker, target.Info));
    }

    [Theory]
    [InlineData(10000, 3001, 8499, false)]
    [InlineData(10000, 3001, 8500, true)]
    [InlineData(10000, -3, 9999, false)]
    [InlineData(0, 0, 0, true)]
    public void AttacksMissByTheirRates(int hitRate, int dodgeRate, int roll, bool misses)
    {
        (attacker.Info.HitRate, target.Info.DodgeRate, dice.Roll) = (hitRate, dodgeRate, roll);
        // Half the dodge rate is taken from the hit rate: 10000 - 1500 = 8500, and rolls below
        // that hit. A negative dodge rate does no harm, and a hit rate of 0 misses even on a roll
        // of 0.
        Assert.Equal(misses, attacker.getMiss(target));
        // A wreck is hit whatever the roll, and so is anyone by an attacker with the must-hit
        // skill.
        target.mType = ActorType.AT_Wreck;
        Assert.False(attacker.getMiss(target));
        target.mType = ActorType.AT_Enemy;
        attacker.mExtraSkills.Add(new Skill { SkillType = Skill.Type.T_PassiveMustHit });
        Assert.False(attacker.getMiss(target));
    }

    [Theory]
    [InlineData(3000, 5000, 2999, true, 1.5f)]
    [InlineData(3000, 5000, 3000, false, 1)]
    [InlineData(3000, -20000, 0, true, 1)]
    public void CriticalHitsFollowTheirRate(int rate, int effect, int roll, bool isCritical, float factor)
    {
        (attacker.Info.CriticalRate, attacker.Info.CriticalMulti, dice.Roll) = (rate, effect, roll);
        // The odd start value shows that the factor is overwritten even without a critical hit. It
        // is 1 + effect / 10000 and not below 1, so -20000 still gives 1.
        var critical = 7f;
        Assert.Equal((isCritical, factor), (attacker.getCritical(ref critical, target.Object), critical));
        attacker.mIsCriticalState = true;
        Assert.True(attacker.getCritical(ref critical, target.Object));
    }

    /// <summary>Against heroes with a critical roll of their own, too, and on copies of a sheet.</summary>
    [Theory]
    [InlineData("Axe", 600)]
    [InlineData("LirreNostrel_w", 0)]
    public void GearAgainstCriticalHitsActs(string hero, int state)
    {
        var kit = arena.Place("heroes/" + hero, hero, ActorType.AT_Self, Vector3.Zero, static card => card.Critical = 3000);
        var armoured = arena.Dummy("Doom", ActorType.AT_Enemy, new Vector3(2, 0, 0), static card => card.AntiCritical = 400);
        armoured.GetOrAdd<antiCriticalRate>().resetState(1, 5, state);
        for (var i = 0; i < 2; i++)
        {
            // The chance is 3000 - 400 = 2600 less the state's part, so Axe's state of 600 puts
            // the limit at 2000. The second round asks again with a copied sheet, which must keep
            // the protection.
            Assert.Equal((true, false), (IsCritical(2599 - state), IsCritical(2600 - state)));
            armoured.Info = new ActorInfo(armoured.Info, 10_000);
        }

        bool IsCritical(int roll)
        {
            dice.Roll = roll;
            var factor = 1f;
            return kit.getCritical(ref factor, armoured.Object);
        }
    }

    [Theory]
    [InlineData(60, 40, 0.89f, true)]
    [InlineData(60, 40, 0.91f, false)]
    [InlineData(40, 60, 1, true)]
    public void EffectsTakeHoldOfHigherLevelsLessOften(int target, int self, float chance, bool takesHold)
    {
        // Against a target 20 levels higher the limit lies between 0.89 and 0.91. Against a lower
        // one even the highest draw takes hold.
        dice.Fraction = chance;
        Assert.Equal(takesHold, ActorBase.isAttenuation(target, self, 5000));
    }
}
