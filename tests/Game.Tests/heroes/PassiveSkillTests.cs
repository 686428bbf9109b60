/*
 * Checks the passive skills of heroes, each on a KitStage whose unit has a skill 4. A test tunes
 * the made-up skills, then strikes, is struck, dodges or just lets the clock run, and compares
 * life, attack, states or the text that Cast returns. Most expected numbers start from the stage's
 * 1,000,000 lives and 350 attack, with rates in ten-thousandths, so the default EffectNumber of
 * 2000 is a fifth. KitStage changes global battle settings, so a stage is disposed of before the
 * next one is made.
 */
using ClientCore;

namespace Game.Tests;

/// <summary>What heroes are and do without being asked.</summary>
public sealed class PassiveSkillTests
{
    [Theory]
    [InlineData("TemplarAssassin", 10)]
    [InlineData("SandKing", 3)]
    [InlineData("FrelmYukata", 3)]
    [InlineData("NessaroSollitEaster", 3)]
    [InlineData("ElsobeChristmas", 10)]
    [InlineData("GrellanBredlowHalf", 10)]
    [InlineData("Jakiro", 3)]
    [InlineData("CastovinYoung", 2)]
    [InlineData("ElsobeValentine", 2)]
    [InlineData("Morphling", 2)]
    [InlineData("Tusk", 2)]
    public void NobodyAnswersABlowThatMisses(string model, int key)
    {
        // Four misses must leave the same record as none: no life lost, no answer on the attacker
        // and no wall or charge used up.
        Assert.Equal(Play(misses: 0), Play(misses: 4));

        string Play(int misses)
        {
            using var stage = new KitStage(model, static skill => (skill.Percent, skill.Damage, skill.CastTime) = (1, 1000, 3), hasPassive: true);
            stage.Unit.Info.Life = 500_000;
            // The skill goes first, so that whatever it puts up is in place when the blows come.
            stage.Cast(key, 1.2);
            var attacker = stage["close"];
            // This state makes the attacker miss. It is ended by hand before the last four blows,
            // which have to land.
            attacker.GetOrAdd<BlingdingState>().setState(-1, 10000, 9);
            var afterMisses = Strike(misses);
            attacker.Get<BlingdingState>()!.onStateEnd();
            // As many as walls and charges take, and one more.
            return afterMisses + Strike(4);

            // Reports the unit's life and the attacker's states after the blows; with 0 times it
            // only reports. The empty last item leaves a space, which keeps two reports apart when
            // they are joined.
            string Strike(int times)
            {
                for (; times > 0; times--)
                    stage.Unit.onHit(attacker, 1, true, 30_000, true, false, 1, true);
                return string.Join(' ', [stage.Unit.Info.Life, .. KitStage.StatesOf(attacker), ""]);
            }
        }
    }

    [Theory]
    [InlineData("IvostDreskinTamsk", 1, "close 175 defenseState")]
    [InlineData("IvostDreskinTamsk", 2, "close 350 506 defenseState, left 458 defenseState, hidden 350 506 defenseState, tower defenseState")]
    [InlineData("CorvishPaldraneMask", 1, "close 175, hidden 175, tower 175")]
    [InlineData("BloodSeeker", 1, "close 269")]
    public void TheyChangeWhatOthersSuffer(string model, int key, string expected)
    {
        using var stage = new KitStage(model, static skill => skill.Percent = 1, hasPassive: true);
        // The text lists a number for each hit and then the states, and leaves out who has
        // neither. "tower defenseState" is thus a state without damage, and "hidden 175" a blow at
        // "close" that also reached the one beside him.
        Assert.Equal(expected, stage.Cast(key));
    }

    [Theory]
    [InlineData("Oltho_Verrit_red_mask", 1.1f, 0)]
    [InlineData("StennickBrothersElder", 1.2f, 3)]
    [InlineData("ElsobeChristmas", 1.2f, 0)]
    [InlineData("EarthShaker", 1.2f, 0)]
    public void FriendsStrikeHarderButOnlyOnce(string model, float factor, int dodges)
    {
        using var stage = new KitStage(model, static skill => skill.Damage = 1000, hasPassive: true);
        // Only StennickBrothersElder has dodges in his row: three of them earn the bonus, so a
        // second is enough for him, while the others need time for theirs.
        for (; dodges > 0; dodges--)
            stage.Unit.onDodgedHit(stage["close"]);
        stage.Arena.Advance(model == "StennickBrothersElder" ? 1 : 11.5);
        // A bonus given twice would show: 1.1 would become 1.2 or 1.21. The enemy must have no
        // such state at all.
        Assert.Equal((factor, factor, null), (Factor(stage.Unit), Factor(stage["friend"]), Factor(stage["close"])));

        static float? Factor(ActorBase unit) => unit.Get<damageIncreaseState>()?.increasePer;
    }

    [Theory]
    [InlineData("ElsobeChristmas", 300_001)]
    [InlineData("BrevaltRaskeltEaster", 1)]
    [InlineData("Vintrel", 1)]
    [InlineData("WitchDoctor", 1)]
    public void OneDeadlyBlowDoesNotCount(string model, int lifeAfterwards)
    {
        using var stage = new KitStage(
            model, static skill => (skill.Percent, skill.Damage, skill.ColdDown, skill.EffectTime, skill.CastTime) = (1, 1000, 20, 2, 3), hasPassive: true);
        stage.Arena.Advance(0.1);
        Kill();
        // The second blow falls at the same moment as the first and must not kill either.
        Kill();
        stage.Arena.Advance(4);
        Assert.Equal(lifeAfterwards, stage.Unit.Info.Life);
        // After four seconds the EffectTime of 2 is over but the ColdDown of 20 is not, so nothing
        // saves him now.
        Kill();
        Assert.False(stage.Unit.mIsAlive);

        void Kill() => stage.Unit.onHit(stage["close"], -1, false, 10_000_000, false, false, 1, false);
    }

    [Theory]
    [InlineData("ElsobeEaster", 1_200_000, 350, 100)]
    [InlineData("ElsobeMarrowinHolloween", 1_100_000, 350, 100)]
    [InlineData("ElsobeValentine", 1_000_000, 350, 20)]
    [InlineData("BrevaltRaskeltEaster", 1_000_000, 420, 100)]
    public void TheyGrowOnceHoweverOftenTheyReturn(string model, int life, int attack, int defence)
    {
        using var stage = new KitStage(model, static skill => skill.Damage = 1000, hasPassive: true);
        // The unit has been placed already, so this is a second start with the same Info. Growing
        // again would give more than 1,200,000 lives for ElsobeEaster, whose growth is a fifth of
        // 1,000,000.
        stage.Unit.Init();
        var sheet = stage.Unit.Info;
        Assert.Equal((life, life, attack, defence), (sheet.Life, sheet.MaxLife, sheet.Damage, sheet.PhysicsDefend));
    }

    [Fact]
    public void MoreLifeHealsNoWoundsAndComesBackOnLanes()
    {
        using var stage = new KitStage("ElsobeEaster", hasPassive: true);
        var sheet = stage.Unit.Info;
        (sheet.Life, sheet.MaxLife, sheet.RealMaxLife, sheet.AddedLife, sheet.HasGrown) = (250, 1000, 1000, 0, false);
        // The sheet was just set back to an ungrown one with a quarter of its life, so Init grows
        // it anew.
        stage.Unit.Init();
        // The share of life is kept: 250 of 1000 becomes 300 of 1200. CardLife converts it back to
        // 250, the value without the growth.
        Assert.Equal((300, 1200, 250), (sheet.Life, sheet.MaxLife, sheet.CardLife()));
        new LaneCamp([]).Restore(sheet);
        Assert.Equal((1200, 1200), (sheet.Life, sheet.MaxLife));
    }

    /// <summary>The life of footmen counts hits.</summary>
    [Theory]
    [InlineData("Mirana")]
    [InlineData("ElsobeMarrowinHolloween")]
    public void NobodyLendsLifeToFootmen(string model)
    {
        using var stage = new KitStage(model, static skill => skill.Percent = 1, hasPassive: true);
        // Five lives are five hits for a footman in this mode, so a lent fifth would already be
        // wrong.
        var footman = stage.Arena.Dummy("footman", ActorType.AT_Friend, new(2, 0, -2), static card => card.CurLife = card.Life = 5);
        (footman.mIsMobaMode, footman.mIsHero) = (true, false);
        stage.Arena.Advance(6);
        // The friend's 1,200,000 proves that life was lent in that time, and that the footman was
        // passed over.
        Assert.Equal((5, 1_200_000), (footman.Info.Life, stage["friend"].Info.Life));
    }

    [Fact]
    public void MarrowinLendsLifeWhileSheLives()
    {
        using var stage = new KitStage("ElsobeMarrowinHolloween", static skill => (skill.Percent, skill.Damage) = (1, 1000), hasPassive: true);
        var (own, friend) = (stage.Unit.Info, stage["friend"].Info);
        friend.Life = 500_000;
        stage.Arena.Advance(11);
        // She has 100,000 from her own growth and 200,000 from the loan; the friend has only the
        // loan, which raises his life as well as his maximum.
        Assert.Equal((1_300_000, 1_200_000, 700_000), (own.MaxLife, friend.MaxLife, friend.Life));

        // Above his own maximum of 1,000,000, so that the end of the loan has something to cut
        // off.
        friend.Life = 1_100_000;
        stage.Unit.onHitIgnoreImmune(stage["close"], -1, false, 10_000_000, false, false, 1, false);
        stage.Arena.Advance(7);
        Assert.Equal((1_000_000, 1_000_000), (friend.MaxLife, friend.Life));
    }

    [Fact]
    public void NobodyHasMoreThanHisMostWhenTheSecondLendsLess()
    {
        using var stage = new KitStage("ElsobeMarrowinHolloween", static skill => (skill.Percent, skill.Damage) = (1, 1000), hasPassive: true);
        stage.Arena.Advance(11);
        Assert.Equal(1_200_000, stage["friend"].Info.Life);
        // The second lender has only 1000 lives and lends a tenth of them, which is 100.
        stage.Arena.Place("heroes/Mirana", "Mirana", ActorType.AT_Friend, new(0, 0, -3), static card => card.CurLife = card.Life = 1000,
            new Skill(201, 1, 5, 1), new Skill(202, 1, 5, 1), new Skill(203, 1, 5, 1), new Skill(204, 1, 5, 9) { EffectNumber = 1000 });
        stage.Arena.Advance(1);
        // The later loan replaces the larger one instead of adding to it, and life is cut down to
        // the new maximum.
        Assert.Equal((1_000_100, 1_000_100), (stage["friend"].Info.MaxLife, stage["friend"].Info.Life));
    }

    [Fact]
    public void OneCriticalHitInAWhileHealsValentine()
    {
        using var stage = new KitStage("ElsobeValentine", static skill => (skill.Percent, skill.Damage, skill.ColdDown) = (1, 500, 5), hasPassive: true);
        stage.Arena.Advance(0.1);
        // The plain blow must not heal, and the second critical one falls within the ColdDown of
        // 5. Three blows take 300,000 and one healing returns 50,000; two would leave 800,000.
        foreach (var isCritical in (bool[])[false, true, true])
            stage.Unit.onHit(stage["close"], -1, false, 100_000, isCritical, false, 1, false);
        Assert.Equal(750_000, stage.Unit.Info.Life);
    }

    [Fact]
    public void BrewMasterProtectsHisFriends()
    {
        using var stage = new KitStage("BrewMaster", hasPassive: true);
        stage.Arena.Advance(11.5);
        // A fifth more than 100 for himself and his friend, nothing for the enemy.
        Assert.Equal((120, 120, 100), (Defence(stage.Unit), Defence(stage["friend"]), Defence(stage["close"])));

        static int Defence(ActorBase unit) => unit.Info.PhysicsDefend;
    }

    [Fact]
    public void VintrelIsMostDangerousWhenHeIsWounded()
    {
        using var stage = new KitStage("Vintrel", static skill => skill.EffectNumber = 10000, hasPassive: true);
        var sheet = stage.Unit.Info;
        (sheet.CriticalRate, sheet.RealCriticalRate, sheet.Life) = (1000, 1000, 250_000);
        stage.Arena.Advance(1);
        // Three quarters of his life are gone, and with an EffectNumber of 10000 that adds three
        // quarters to the rate: 1000 becomes 1750.
        Assert.Equal((1750, 17500), (sheet.CriticalRate, sheet.CriticalMulti));
    }

    [Fact]
    public void EachSpellClearsTheMindOfCrystalMaidenAnew()
    {
        using var stage = new KitStage("CrystalMaiden", static skill => skill.EffectNumber = 500, hasPassive: true);
        var before = stage.Unit.Info.CriticalRate;
        stage.Cast(2);
        stage.Cast(3);
        stage.Arena.Advance(1);
        // Each Cast takes 1.5 seconds, so the first spell is 4 seconds old and the second 2.5.
        // With an EffectTime of 3 only the second can still hold the bonus, and it is 500, not
        // 1000, as the two do not add up.
        Assert.Equal(before + 500, stage.Unit.Info.CriticalRate);
        stage.Arena.Advance(2);
        // Now the second spell is 4.5 seconds old, and the rate is back where it began.
        Assert.Equal(before, stage.Unit.Info.CriticalRate);
    }

    [Theory]
    [InlineData("Huskar", "close 350, hidden 140")]
    [InlineData("Kunkka", "close 175 350 175, left 350, ahead 175 175, hidden 175 175")]
    public void CriticalBlowsReachThoseBesideTheTarget(string model, string expected)
    {
        using var stage = new KitStage(model, hasPassive: true);
        (stage.Unit.mIsCriticalState, stage.Unit.Info.AttackRange) = (true, 2);
        // A critical blow deals 350 instead of 175. Huskar passes two fifths of it, 140, to
        // "hidden", who stands 1 from the target; "left", 2.5 from it, gets nothing.
        Assert.Equal(expected, stage.Cast(1));
    }

    [Fact]
    public void JakiroLivesOnEveryThirdBlowAndOnSkillsThatFillTheCount()
    {
        using var stage = new KitStage("Jakiro", static skill => skill.TargetNumber = 2, hasPassive: true);
        stage.Unit.Info.Life = 100_000;
        // The third blow heals 200,000. The fourth starts a new count, and skill 3 with its two
        // targets fills it, so the life rises again after the fifth entry.
        Assert.Equal([100_000, 100_000, 300_000, 300_000, 500_000], ((int[])[1, 1, 1, 1, 3]).Select(LifeAfter));

        int LifeAfter(int key)
        {
            stage.Arrange();
            // Has to follow Arrange, which would bring him back. Out of reach, he cannot add a hit
            // to the count.
            if (key == 3)
                stage["hidden"].Object.Position = new(30, 0, 0);
            stage.Cast(key);
            return stage.Unit.Info.Life;
        }
    }

    [Fact]
    public void HitsWarmTheEngineOfGyrocopterForAWhile()
    {
        using var stage = new KitStage("Gyrocopter", static skill => skill.TargetNumber = 2, hasPassive: true);
        for (var i = 0; i < 3; i++)
            stage.Unit.onHit(stage["close"], -1, false, 1, false, false, 1, false);
        // Skill 10 deals 6 times 175, which is 1050. The warm engine adds two fifths, giving 1470.
        Assert.StartsWith("close 1470,", stage.Cast(10), StringComparison.Ordinal);
        stage.Arena.Advance(3);
        // The hits are now 4.5 seconds old, longer than the EffectTime of 3, so the plain 1050 is
        // back.
        Assert.StartsWith("close 1050,", stage.Cast(10), StringComparison.Ordinal);
    }

    [Fact]
    public void CriticalArrowsMakeTheFriendsOfDrowRangerStronger()
    {
        using var stage = new KitStage("DrowRanger", hasPassive: true);
        stage.Unit.mIsCriticalState = true;
        stage.Cast(1);
        // The friend gets a fixed number, four fifths of an attack of 350, and not a factor.
        Assert.Equal(280, stage["friend"].Get<damageIncreaseNumState>()?.number);
    }

    [Theory]
    [InlineData("CentaurWarrunner", 700_000, 700_000)]
    [InlineData("CentaurWarrunnerUpgrade", 500_000, 700_000)]
    [InlineData("Lion", 500_000, 700_000)]
    public void BlowsAndMissesGiveBreathAgain(string model, int afterBlow, int afterDodge)
    {
        using var stage = new KitStage(model, hasPassive: true);
        stage.Unit.Info.Life = 500_000;
        stage.Cast(1);
        Assert.Equal(afterBlow, stage.Unit.Info.Life);
        stage.Unit.onDodgedHit(stage["close"]);
        // No time passes after the dodge, so its healing is immediate. CentaurWarrunner gains from
        // the blow only, the other two from the dodge only.
        Assert.Equal(afterDodge, stage.Unit.Info.Life);
    }

    [Theory]
    [InlineData(1_000_000, 350)]
    [InlineData(500_000, 700)]
    [InlineData(100_000, 840)]
    public void EnchantressIsWorstWhenSheIsHurt(int life, int attack)
    {
        using var stage = new KitStage("Enchantress", static skill => skill.EffectNumber = 10000, hasPassive: true);
        stage.Unit.Info.Life = life;
        stage.Arena.Advance(0.1);
        // The gain is not in proportion to the loss: half of her life gone adds 350, nine tenths
        // add 490.
        Assert.Equal(attack, stage.Unit.Info.Damage);
    }

    [Fact]
    public void TheDrumsOfEarthShakerMakeEnemiesWeak()
    {
        using var stage = new KitStage("EarthShaker", static skill => (skill.Percent, skill.Damage) = (1, 1000), hasPassive: true);
        stage.Arena.Advance(3.5);
        // Enemies lose a tenth by a factor, while friends gain a tenth of 350 as a fixed number,
        // so two different states are read.
        Assert.Equal((0.9f, 35), (stage["close"].Get<damageIncreaseState>()?.increasePer, stage["friend"].Get<damageIncreaseNumState>()?.number));
    }

    [Fact]
    public void TheFireOfLinaInverseSpreadsToThoseBesideHerTarget()
    {
        using var stage = new KitStage("LinaInverse", static skill => skill.EffectNumber = 5000, hasPassive: true);
        // The fire needs a blow to spread; it must not have hurt anyone before.
        Assert.DoesNotContain(stage.Arena.Deeds, static deed => deed.Kind == DeedKind.Hits);
        // Brings "left" from 2.5 to about 1.1 away from "close". He then suffers half of 175,
        // rounded down to 87.
        stage["left"].Object.Position = new(-1, 0, 1);
        Assert.Equal("close 175, left 87", stage.Cast(1));
    }
}
