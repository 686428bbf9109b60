/*
 * Casts skills of single heroes on a KitStage and checks the hits, states, life and cooldowns that
 * come of them. A test builds its stage from a model name, lets a lambda overwrite fields of the
 * skills, changes units that it finds by name, and then casts by key. The text that Cast returns
 * lists units with the hits they took and the states they bear, so a name that is missing counts
 * as much as one that is there. Changes to positions come after Arrange, which would undo them.
 * Many expected numbers follow from a full life of 1,000,000 and from rates in parts of 10000.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game.Tests;

/// <summary>What only single heroes do.</summary>
public sealed class SingleHeroTests
{
    /// <summary>They flew past whom the hero looked at, to whoever had been there longest.</summary>
    [Theory]
    [InlineData("DrowRanger", 2)]
    [InlineData("WindRunner", 2)]
    [InlineData("PravelGemmock", 2)]
    [InlineData("Sniper", 3)]
    public void AShotThatIsAimedByHandGoesWhereTheHeroLooks(string model, int key)
    {
        using var stage = new KitStage(model, static skill => skill.EffectRange = 0.5f);
        // This puts close 2.3 to the side yet, at about 3.4 away, well within the range of 6. An
        // effect range of 0.5 is too narrow to touch it on the way, so only a shot that turns to
        // it could hit it first.
        stage["close"].Object.Position = new Vector3(-2.3f, 0, 2.5f);
        stage.Unit.SkillDict[key].Range = 6;
        stage.Unit.bDirectState = true;
        Assert.StartsWith("ahead", stage.Cast(key, 4));
    }

    /// <summary>
    /// Damage 2000 makes a shield of a fifth of 1,000,000. A hit of 200,000 is swallowed whole,
    /// 200,001 costs 1 life and 500,000 costs 300,000. If the attacker is in moba mode, even
    /// 500,000 costs nothing.
    /// </summary>
    [Theory]
    [InlineData(200_000, false, 1_000_000)]
    [InlineData(200_001, false, 999_999)]
    [InlineData(500_000, false, 700_000)]
    [InlineData(500_000, true, 1_000_000)]
    public void TheShieldOfChristmasTakesHitsFirst(int damage, bool isCounted, int life)
    {
        using var stage = new KitStage("ElsobeChristmas", static skill => skill.Damage = 2000);
        stage.Cast(2);
        stage["close"].mIsMobaMode = isCounted;
        stage.Unit.onHit(isCounted ? stage["close"] : null, -1, false, damage, false, false, 1, false);
        // The effect must be gone once the shield is used up, even by a hit of exactly its size.
        // In the counted case the second value is false whatever the effect does, so only life is
        // checked there.
        Assert.Equal((life, false), (stage.Unit.Info.Life, stage.Unit.mPassiveSkillEffect!.IsActive && !isCounted));
    }

    /// <summary>
    /// Percent switches the cleansing on. The stun is given 20 seconds, so that it cannot have run
    /// out by itself when the friend is looked at.
    /// </summary>
    [Theory]
    [InlineData(0, true)]
    [InlineData(1, false)]
    public void EasterWashesIllsOffHerFriends(int percent, bool isIll)
    {
        using var stage = new KitStage("ElsobeEaster", skill => skill.Percent = percent, hasPassive: true);
        stage["friend"].GetOrAdd<stunsState>().setState(1, 20, false);
        stage.Cast(2);
        Assert.Equal(isIll, stage["friend"].Get<stunsState>() is not null);
    }

    /// <summary>
    /// A cast costs a fifth of the life he has at that moment: 1,000,000 becomes 800,000, and that
    /// becomes 640,000.
    /// </summary>
    [Fact]
    public void BexilPaysOnceForACastHoweverOftenItStrikes()
    {
        using var stage = new KitStage("Bexil");
        var bexil = (Bexil)stage.Unit;
        foreach (var life in (int[])[800_000, 640_000])
        {
            bexil.Cast(2);
            // The strike is called twice by hand within one cast; a second payment would leave
            // 640,000 already in the first round.
            bexil.onSkill2();
            bexil.onSkill2();
            stage.Arena.Advance(1.5);
            Assert.Equal(life, bexil.Info.Life);
        }

        // With a single point of life left, the cost of the cast must not kill him.
        bexil.Info.Life = 1;
        stage.Cast(10);
        Assert.True(bexil.mIsAlive);
    }

    /// <summary>
    /// EffectNumber 100 heals a hundredth of full life, 10,000 at a time. A time of 2.5 seconds
    /// gives three heals, and a time of 0 still gives one.
    /// </summary>
    [Theory]
    [InlineData(0, 1)]
    [InlineData(2.5f, 3)]
    public void BexilGetsItBackSecondBySecond(float seconds, int heals)
    {
        using var stage = new KitStage("Bexil", skill => (skill.EffectTime, skill.EffectNumber) = (seconds, 100));
        stage.Unit.Info.Life = 100_000;
        stage.Cast(3, 5);
        Assert.Equal(100_000 + heals * 10_000, stage.Unit.Info.Life);
    }

    [Fact]
    public void BrevaltCatchesWhoIsSlow()
    {
        using var stage = new KitStage("BrevaltRaskeltEaster");
        // Only ahead is slowed beforehand, so only ahead may end up stunned, though the three who
        // are hit take the same 700.
        stage["ahead"].GetOrAdd<OffsetMoveSpeedPerState>().setState(2000, 10, true, false, null, 0, "");
        Assert.Equal("close 700, ahead 700 OffsetMoveSpeedPerState stunsState, hidden 700", stage.Cast(3));
    }

    /// <summary>
    /// EffectNumber 4000 draws the line at 400,000 life, and Damage 5000 adds half to the hit:
    /// left, one point below the line, takes 1575 instead of 1050, while close, exactly on it, does
    /// not.
    /// </summary>
    [Fact]
    public void HisLeapIsWorstForTheWeakAndComesBackWithAKill()
    {
        using var stage = new KitStage(
            "BrevaltRaskeltEaster", static skill => (skill.Percent, skill.EffectNumber, skill.Damage, skill.ColdDown) = (1, 4000, 5000, 20));
        stage["close"].Info.Life = 400_000;
        stage["left"].Info.Life = 399_999;
        Assert.Equal("close 1050, left 1575, behind 1050, ahead 1050, hidden 1050", stage.Cast(10));
        Assert.False(IsReady());

        // The first cast killed nobody and left the skill resting. Now ahead has 1 life and falls,
        // which must make the skill ready again.
        stage.Arrange();
        stage["ahead"].Info.Life = 1;
        stage.Cast(10);
        Assert.True(IsReady());

        // CurColdDown holds the time on the clock at which the rest ends, not the seconds that are
        // left.
        bool IsReady() => stage.Unit.SkillDict[10].CurColdDown <= stage.Arena.Runtime.Clock.Time;
    }

    [Fact]
    public void TheVampireNeedsSomebodyToBite()
    {
        using var stage = new KitStage("BrevaltRaskeltHolloween");
        // So far back he has nobody in reach, and the skill must then leave nothing on his own
        // side either.
        stage.Unit.Object.Position = new(0, 0, -20);
        Assert.Equal("", stage.Help(3));
    }

    /// <summary>
    /// The stun would last 20 seconds, so if it is gone a second after the cast, the skill has
    /// removed it and was not held up by it.
    /// </summary>
    [Fact]
    public void NothingKeepsAbaddonFromHisGreatSpell()
    {
        using var stage = new KitStage("Abaddon", hasPassive: true);
        stage["friend"].Info.Life = 500_000;
        stage.Unit.GetOrAdd<stunsState>().setState(1, 20, false);
        stage.Arena.Advance(0.1);
        // The skill is begun on the unit itself, with the stun still on him.
        stage.Unit.onSkillAttack(10, null);
        stage.Arena.Advance(1);
        Assert.Null(stage.Unit.Get<stunsState>());
        Assert.Equal([200_000], KitStage.ShieldsOf(stage["friend"]));

        stage.Arena.Advance(6);
        // The heals are counted over the whole run, with the friend at half life so that there is
        // room for them.
        Assert.Equal(5, stage.Arena.Deeds.Count(deed => deed.Kind == DeedKind.Heals && deed.Target == stage["friend"]));
    }

    /// <summary>
    /// The friend is the most wounded and gets the shield, and 4.5 seconds are enough for it to
    /// burst. Whoever stands around the friend is hit; ahead is missing from the list because it is
    /// not near him.
    /// </summary>
    [Fact]
    public void TheShieldOfAbaddonBurstsAroundWhoeverBearsIt()
    {
        using var stage = new KitStage("Abaddon");
        stage["friend"].Info.Life = 500_000;
        Assert.Equal("close 700, left 700, behind 700, hidden 700", stage.Cast(3, 4.5));
    }

    /// <summary>The shell has the life that its king had when he raised it, and is gone before the shield bursts.</summary>
    [Fact]
    public void TheShellOfTheSandKingIsNoFriendToShield()
    {
        using var stage = new KitStage("Abaddon");
        var king = (SandKing)stage.Arena.Place("heroes/SandKing", "king", ActorType.AT_Friend, new(2, 0, -2), null, new Skill(201, 1, 5, 1), new Skill(202, 1, 5, 1));
        // The shell is raised at 100 life and the king then set to 200, so the shell would be the
        // weakest of all and be chosen if it counted as a friend.
        king.Info.Life = 100;
        king.onSandStorm();
        king.Info.Life = 200;
        stage.Unit.onSkillAttack(3, null);
        Assert.Same(king.Object, stage.Unit.SkillTarget);
    }

    /// <summary>
    /// EffectTime 10 keeps the wound running when close is killed by a hit far above its life.
    /// Exactly one of the other four must then bear it: none would mean that it was lost, two that
    /// it spread.
    /// </summary>
    [Fact]
    public void TheWoundOfBloodSeekerJumpsOnWhenItsBearerFalls()
    {
        using var stage = new KitStage("BloodSeeker", static skill => (skill.EffectRange, skill.EffectTime) = (4, 10));
        stage.Cast(10);
        stage["close"].onHitIgnoreImmune(stage.Unit, -1, false, 10_000_000, false, false, 1, false);
        stage.Arena.Advance(1);
        Assert.Single(["left", "behind", "hidden", "ahead"], name => stage[name].Get<Rupture>() is not null);
    }

    /// <summary>
    /// An immune unit is not in the list at all: close takes no damage and no state, but gets the
    /// hero as its target instead.
    /// </summary>
    [Fact]
    public void WhomNoIceCanHoldTurnsOnCrystalMaiden()
    {
        using var stage = new KitStage("CrystalMaiden");
        stage["close"].mIsStateImmune = true;
        Assert.Equal("ahead 700 700 dotState", stage.Cast(3));
        Assert.Same(stage.Unit.Object, stage["close"].mAttackTarget);
    }

    [Fact]
    public void APulseOfEarthShakerGivesSkillsBackSooner()
    {
        using var stage = new KitStage("EarthShaker", static skill => (skill.ColdDown, skill.EffectNumber) = (20, 2500));
        var (resting, ready) = (stage.Unit.SkillDict[2], stage.Unit.SkillDict[10]);
        // Skill 2 is set to rest for 10 more seconds. EffectNumber 2500 takes a quarter of the
        // cooldown of 20 off, so it ends 5 seconds sooner, while skill 10, which was not resting,
        // keeps its value.
        var end = resting.CurColdDown = (float)stage.Arena.Runtime.Clock.Time + 10;
        var before = ready.CurColdDown;
        stage.Cast(3);
        Assert.Equal((end - 5, before), (resting.CurColdDown, ready.CurColdDown));
    }

    /// <summary>
    /// Skill 2 has to carry behind past 3 on the Z axis, so Arrange must put everyone back before
    /// skill 3 is measured. That one provokes all five, but within 0.9 seconds its blow of 200700
    /// reaches only close and hidden.
    /// </summary>
    [Fact]
    public void HuskarDragsEveryoneAlongAndStrikesThoseHardestWhomHeProvoked()
    {
        using var stage = new KitStage("Huskar");
        stage.Cast(2);
        Assert.True(stage["behind"].Object.Position.Z > 3);
        stage.Arrange();
        Assert.Equal("close 200700 forceAttackState, left forceAttackState, behind forceAttackState, ahead forceAttackState, hidden 200700 forceAttackState", stage.Cast(3, 0.9));
    }

    [Fact]
    public void StunsReachHuskarOnlyAfterHisLastStand()
    {
        using var stage = new KitStage("Huskar");
        Assert.False(IsStunned());
        stage.Cast(10);
        Assert.True(IsStunned());
        stage.Arena.Advance(3);
        Assert.False(IsStunned());

        // This does more than ask: it tries a fresh stun of half a second each time. The answers
        // thus tell whether a stun is refused before the cast, taken right after it, and refused
        // again three seconds later.
        bool IsStunned()
        {
            stage.Unit.GetOrAdd<stunsState>().setState(1, 0.5f, false);
            return stage.Unit.IsStunsState;
        }
    }

    /// <summary>
    /// TargetNumber 2 stands for two ills kept off. The check comes before the next stun in each
    /// round, so the first and second are seen to fail, and the third is the one that holds after
    /// the loop.
    /// </summary>
    [Fact]
    public void FrostKeepsAsManyIllsFromJakiroAsItSays()
    {
        using var stage = new KitStage("Jakiro", static skill => skill.TargetNumber = 2);
        stage.Cast(2);
        Assert.True(stage.Unit.Object.Find("shield")!.IsActive);
        for (var i = 0; i < 3; i++)
        {
            Assert.False(stage.Unit.IsStunsState);
            stage.Unit.GetOrAdd<stunsState>().setState(1, 1, false);
        }

        Assert.True(stage.Unit.IsStunsState);
        // The shield is only looked at after a step of time, which it needs to go out once the
        // last ill is used up.
        stage.Arena.Advance(0.1);
        Assert.False(stage.Unit.Object.Find("shield")!.IsActive);
    }

    /// <summary>
    /// No ill has touched the shield here, so it would still be up; taking the pose has to put it
    /// out.
    /// </summary>
    [Fact]
    public void FrostDoesNotHideJakiroInThePictureOfTheVictory()
    {
        using var stage = new KitStage("Jakiro", static skill => skill.TargetNumber = 2);
        stage.Cast(2);
        SceneObject place = new("place");
        // The steps do their work only when MoveNext is called, so the loop drives them and lets a
        // tenth of a second pass after each.
        for (var steps = new VictoryPose(place, new Dictionary<int, SceneObject> { [0] = place }).Take([stage.Unit]); steps.MoveNext();)
            stage.Arena.Advance(0.1);
        Assert.False(stage.Unit.Object.Find("shield")!.IsActive);
    }

    /// <summary>
    /// A wound of 100,000 leaves 400,000 of 500,000. With Percent 1, Damage 5000 makes up for half
    /// of it, and 450,000 are left.
    /// </summary>
    [Theory]
    [InlineData(0, 400_000)]
    [InlineData(1, 450_000)]
    public void WoundsFeedTheFireOfJakiro(int percent, int life)
    {
        using var stage = new KitStage("Jakiro", skill => (skill.Percent, skill.Damage) = (percent, 5000));
        stage.Unit.Info.Life = 500_000;
        stage.Cast(3);
        stage.Unit.onHitIgnoreImmune(stage["close"], -1, false, 100_000, false, false, 1, false);
        Assert.Equal(life, stage.Unit.Info.Life);
    }

    [Fact]
    public void GyrocopterIsWorstForTheSlowAndReadySoonerAfterAKill()
    {
        using var stage = new KitStage("Gyrocopter", static skill => (skill.Percent, skill.ColdDown) = (1, 20));
        stage.Cast(2);
        stage.Arrange();
        // The end of the rest is noted after skill 2 was cast and before the kill, so the
        // difference is what the kill gives: 4 seconds off the cooldown of 20.
        var end = stage.Unit.SkillDict[2].CurColdDown;
        stage["ahead"].Info.Life = 1;
        // Close and hidden take 2100, twice the 1050 of ahead. Only the start of the text is
        // compared, so whatever follows hidden is left open.
        Assert.StartsWith("close 2100 OffsetMoveSpeedPerState stunsState, ahead 1050, hidden 2100", stage.Cast(10), StringComparison.Ordinal);
        Assert.Equal(end - 4, stage.Unit.SkillDict[2].CurColdDown);
    }

    /// <summary>
    /// A cast that strikes costs 350. From 100 life it would fall below zero, so it stops at 1, and
    /// another cast at 1 takes nothing more.
    /// </summary>
    [Fact]
    public void TheChampionPaysWithHisLifeButNeverAllOfIt()
    {
        using var stage = new KitStage("CentaurWarrunnerUpgrade");
        stage.Cast(2);
        Assert.Equal(999_650, stage.Unit.Info.Life);
        stage.Unit.Info.Life = 100;
        stage.Cast(2);
        stage.Cast(2);
        Assert.Equal(1, stage.Unit.Info.Life);

        // Far from everyone he strikes nobody, and then the cast must be free.
        stage.Unit.Object.Position = new(0, 0, -20);
        stage.Unit.Info.Life = 1000;
        stage.Cast(2);
        Assert.Equal(1000, stage.Unit.Info.Life);
    }

    /// <summary>
    /// Below half of his life, at 499,999, close takes double: 2100 instead of 1050.
    /// </summary>
    [Fact]
    public void TheHuntIsWorstForTheLonelyAndTheWoundedAndGoesOnAfterAKill()
    {
        using var stage = new KitStage(
            "Enchantress", static skill => (skill.Percent, skill.Damage, skill.EffectDamage, skill.ColdDown) = (1, 5000, 10000, 20));
        stage["close"].Info.Life = 499_999;
        Assert.Equal("close 2100, left 1050, behind 1050, ahead 1050, hidden 1050", stage.Cast(10));
        // With the others 30 away close is alone as well as wounded, and takes 2.4 times 1050,
        // which is 2520. That is exactly the life he is given, so he dies.
        foreach (var name in (string[])["left", "behind", "ahead", "hidden"])
            stage[name].Object.Position = new(30, 0, 0);
        // Cleared before the cast, so that it can be cast at once; it must still be 0 afterwards,
        // since the kill lifts the new rest of 20 seconds.
        stage.Unit.SkillDict[10].CurColdDown = 0;
        stage["close"].Info.Life = 2520;
        Assert.Equal("close 2520", stage.Cast(10));
        Assert.Equal(0, stage.Unit.SkillDict[10].CurColdDown);
    }

    [Fact]
    public void LionGivesBackWhatWasMeantForHisFriends()
    {
        using var stage = new KitStage("Lion", static skill => (skill.Percent, skill.EffectNumber) = (1, 5000));
        var friend = stage["friend"];
        stage.Cast(10, 0.3);
        // The blow at the friend must cost the friend nothing and Lion some life. As the blow of
        // left misses, the life that he lacks can only come from this one.
        friend.onHit(stage["close"], -1, false, 4000, false, false, 1, true);
        // He gives back nothing for a blow that misses him.
        stage["left"].GetOrAdd<BlingdingState>().setState(-1, 10000, 9);
        stage.Unit.onHit(stage["left"], -1, false, 4000, false, false, 1, true);
        Assert.Equal(friend.Info.MaxLife, friend.Info.Life);
        Assert.True(stage.Unit.Info.Life < stage.Unit.Info.MaxLife);

        stage.Arena.Advance(1.5);
        // The 1050 are from the skill itself, the 2000 are half of the 4000 caught for the friend,
        // by EffectNumber 5000. If the blow that missed counted too, more than 2000 would come
        // back.
        Assert.Equal([1050, 2000], stage.Arena.Deeds.Where(d => d.Kind == DeedKind.Hits && d.Target == stage["behind"]).Select(static d => d.Amount));
        // By now the protection is over, and the same blow hurts the friend again.
        friend.onHit(stage["close"], -1, false, 4000, false, false, 1, true);
        Assert.True(friend.Info.Life < friend.Info.MaxLife);
    }

    /// <summary>
    /// TargetNumber 3 lets the arrow strike close, left and ahead. Behind is set further along its
    /// path, as the fourth, and stays unhurt, and hidden is moved out of the way. The two near ones
    /// are stunned, the far one is only slowed.
    /// </summary>
    [Fact]
    public void TheArrowOfMiranaHoldsTheNearAndStrikesOnlySoMany()
    {
        using var stage = new KitStage("Mirana", static skill => skill.TargetNumber = 3);
        stage["left"].Object.Position = new(0, 0, 2.5f);
        stage["behind"].Object.Position = new(0.2f, 0, 4.8f);
        stage["hidden"].Object.Position = new(10, 0, 0);
        Assert.Equal("close 350 stunsState, left 350 stunsState, ahead 350 slowdownState", stage.Cast(2, 0.9));
    }

    [Fact]
    public void ABarrierStopsTheFloodOfSlardar()
    {
        using var stage = new KitStage("Slardar");
        // The front of this wall lies at 3.9 on the Z axis, so he has to end short of it, between
        // 1.5 and 2.5.
        var barrier = new SceneObject("barrier") { Position = new(0, 0, 4), Layer = 13 };
        barrier.Add(new BoxCollider { Size = new(20, 4, 0.2f) });
        stage.Arena.Advance(0.1);
        stage.Cast(10);
        Assert.InRange(stage.Unit.Object.Position.Z, 1.5f, 2.5f);
    }

    /// <summary>
    /// The roll equals EffectNumber, and nobody is stunned: a chance of 6000 covers the rolls below
    /// it, not 6000 itself.
    /// </summary>
    [Fact]
    public void WhatLivesBelowTideHunterStunsByChance()
    {
        using var stage = new KitStage("TideHunter", static skill => skill.EffectNumber = 6000);
        stage.Dice.Roll = 6000;
        Assert.Equal("close 1050, left 1050, behind 1050, ahead 1050", stage.Cast(10));
    }

    /// <summary>His steps are fifths of his life.</summary>
    [Theory]
    [InlineData(390_000, 20_000, 19)]
    [InlineData(410_000, 20_000, 20)]
    [InlineData(390_000, 220_000, 18)]
    [InlineData(190_000, 450_000, 14)]
    [InlineData(950_000, 900_000, 20)]
    public void HealsShortenTheImmunityOfTideHunter(int life, int heal, int left)
    {
        // From 390,000 to 410,000 he passes one step, 400,000, and loses a second; to 610,000 he
        // passes two and loses two. From 410,000 to 430,000 he passes none. From 190,000 to
        // 640,000 there are three steps, which cost two seconds each, and filling up from 950,000
        // costs nothing.
        using var stage = new KitStage("TideHunter", static skill => skill.EffectTime = 1, hasPassive: true);
        var hero = stage.Unit;
        hero.onPvPApplySkillEffect(4, 20, null);
        // This is StateTime less the 20 seconds just granted, so Left gives what remains of the
        // grant without asking the clock. Both states have to be shortened alike.
        var end = hero.Get<skiImmuneState>()!.StateTime - 20;
        hero.Info.Life = life;
        hero.onHeal(hero, heal, false, false, true);
        Assert.Equal((left, left), (Left<skiImmuneState>(), Left<BKBState>()));

        int Left<T>()
            where T : StateBase => (int)Math.Round(hero.Get<T>()!.StateTime - end);
    }

    /// <summary>
    /// The hit grows with the life he lacks: 1260 at full life, 1.5 times that at half. At a tenth
    /// it is 1.7 times, so the gain does not keep step with the loss down to the end.
    /// </summary>
    [Theory]
    [InlineData(1_000_000, "close 1260 slowed, ahead 1260 slowed, hidden 1260 slowed")]
    [InlineData(500_000, "close 1890 slowed, ahead 1890 slowed, hidden 1890 slowed")]
    [InlineData(100_000, "close 2142 slowed, ahead 2142 slowed, hidden 2142 slowed")]
    public void TrollWarlordArguesBestWhenHeIsLosing(int life, string expected)
    {
        using var stage = new KitStage("TrollWarlord", static skill => (skill.Percent, skill.Damage) = (1, 2000));
        stage.Unit.Info.Life = life;
        Assert.Equal(expected, stage.Cast(10).Replace(nameof(OffsetMoveSpeedPerState), "slowed", StringComparison.Ordinal));
        // The skill also carries him forward, to about 5 on the Z axis.
        Assert.InRange(stage.Unit.Object.Position.Z, 4, 6);
    }

    [Fact]
    public void TrollWarlordStrikesBeforeHeHasLearnedHisUltimate()
    {
        using var stage = new KitStage("TrollWarlord");
        // With the entry gone, anything in skill 2 that looks up skill 10 must cope with its
        // absence; the blow still has to reach all five.
        stage.Unit.SkillDict.Remove(10);
        Assert.Equal("close 350, left 350, behind 350, ahead 350, hidden 350", stage.Cast(2));
    }

    /// <summary>
    /// Percent switches the passive on. It adds defenseState to critical hits, and lets skill 2 be
    /// critical at all: 700 instead of 350. The blow of key 1 stays at 350 either way.
    /// </summary>
    [Theory]
    [InlineData(0, 1, "close 350")]
    [InlineData(1, 1, "close 350 defenseState")]
    [InlineData(0, 2, "close 350, left 350, behind 350, ahead 350, hidden 350")]
    [InlineData(1, 2, "close 700 defenseState, left 700 defenseState, behind 700 defenseState, ahead 700 defenseState, hidden 700 defenseState")]
    public void CriticalHitsOfTrollWarlordLowerTheDefence(int percent, int key, string expected)
    {
        using var stage = new KitStage("TrollWarlord", skill => skill.Percent = percent, hasPassive: true);
        stage.Unit.mIsCriticalState = true;
        Assert.Equal(expected, stage.Cast(key));
    }

    /// <summary>
    /// The first cast leaves a mark on three units.
    /// </summary>
    [Fact]
    public void WhomTheSecondBlowOfTuskStruckBurstsAtTheNextHit()
    {
        using var stage = new KitStage("Tusk", static skill => (skill.Percent, skill.EffectTime, skill.EffectNumber) = (2, 5, 1000));
        Assert.Equal(
            "close 1050 1050 hitAndExplodeState, ahead 1050 1050 hitAndExplodeState, hidden 1050 1050 hitAndExplodeState",
            stage.Cast(10, 2));
        // The blow of 175 sets off the mark of close, and that burst sets off the one of hidden.
        // Both are hit by both bursts, each a tenth of 1050 by EffectNumber 1000, and lose their
        // marks. Ahead is out of reach and keeps his.
        Assert.Equal("close 105 105 175, ahead hitAndExplodeState, hidden 105 105", stage.Cast(1));
    }

    [Fact]
    public void TuskLikesCriticalHitsAndKeepsHisEnemiesWaiting()
    {
        using var stage = new KitStage("Tusk", static skill => (skill.Percent, skill.Damage) = (1, 1000), hasPassive: true);
        // The aura is put on in turns, so a little more than a second has to pass. It falls on
        // enemies, with 1.2, and not on the friend.
        stage.Arena.Advance(1.1);
        Assert.Equal((1.2f, null), (stage["behind"].Get<ArcaneAura>()?.mPercent, stage["friend"].Get<ArcaneAura>()));

        stage.Unit.Info.Life = 500_000;
        stage.Unit.onHit(stage["close"], -1, false, 1000, false, false, 1, true);
        Assert.Equal(499_000, stage.Unit.Info.Life);
        stage.Unit.onHit(stage["close"], -1, false, 1000, true, false, 1, true);
        // A critical hit of 1000 is taken as well, but Damage 1000 gives back a tenth of full
        // life: 499,000 - 1000 + 100,000 = 598,000.
        Assert.Equal(598_000, stage.Unit.Info.Life);
    }

    /// <summary>
    /// Stun and ban would both last 20 seconds, so the skill has to work in spite of them. It takes
    /// 1050 of 1,000,000 from each of the four and stuns them.
    /// </summary>
    [Fact]
    public void NothingKeepsUrsaFromShakingEverybodyOff()
    {
        using var stage = new KitStage("Ursa");
        stage.Unit.GetOrAdd<stunsState>().setState(1, 20, false);
        stage.Unit.GetOrAdd<forbiddenState>().setState(1, 20, false);
        stage.Arena.Advance(0.1);
        stage.Unit.onSkillAttack(10, null);
        stage.Arena.Advance(1);
        Assert.All((string[])["close", "left", "behind", "hidden"], name =>
        {
            Assert.Equal(998_950, stage[name].Info.Life);
            Assert.NotNull(stage[name].Get<stunsState>());
        });
    }

    /// <summary>
    /// The share of life stolen comes with either Percent, the critical rate only with 1. That rate
    /// is noted before the first turn of the aura, so that only what the aura adds is compared.
    /// </summary>
    [Theory]
    [InlineData(0, 0)]
    [InlineData(1, 300)]
    public void FriendsOfUrsaLiveOnTheirHits(int percent, int criticals)
    {
        using var stage = new KitStage("Ursa", skill => (skill.Percent, skill.Damage) = (percent, 300), hasPassive: true);
        var friend = stage["friend"];
        var before = friend.Info.CriticalRate;
        stage.Arena.Advance(6.5);
        Assert.Equal((300, criticals), (friend.Get<stealLife>()?.StateEffect, friend.Info.CriticalRate - before));
    }

    [Fact]
    public void NobodyStopsWuddleButThenHeLiesThereAndSuffers()
    {
        using var stage = new KitStage("Wuddle", static skill => (skill.Range, skill.EffectRange, skill.EffectNumber) = (12, 0.5f, 2));
        var (wuddle, sheet) = ((Wuddle)stage.Unit, stage.Unit.Info);
        sheet.DamageResist = sheet.RealDamageResist = 0.1f;
        // At 0.6 seconds he is still running and nothing can be attached to him.
        stage.Cast(10, 0.6);
        Assert.Equal((true, false), (wuddle.IsRushing, wuddle.mCanAttach));

        // At 1.8 seconds he has run about 9 far and lies there: he can neither move nor attack,
        // and his resistance has dropped from 0.1 to -0.5.
        stage.Arena.Advance(1.2);
        Assert.Equal((false, true, false, false, -0.5f), (wuddle.IsRushing, wuddle.mCanAttach, wuddle.mCanMove, wuddle.mCanAttack, sheet.DamageResist));
        Assert.InRange(wuddle.Object.Position.Z, 8.5f, 9.5f);
        Assert.Equal("skill10Down", wuddle.mAnimator!.StateName);

        // A short stun doesn't free him, and what a friend gives doesn't end his weakness.
        wuddle.GetOrAdd<stunsState>().setState(-1, 0.2f, false);
        // Both states end within the next half second. Their end must not give him back his moves
        // or his old resistance before his own time is up.
        wuddle.GetOrAdd<offSetDamageResistState>().setState(1000, 0.2f, null, 0, "");
        stage.Arena.Advance(0.5);
        Assert.Equal((false, false, -0.5f), (wuddle.mCanMove, wuddle.mCanAttack, sheet.DamageResist));

        // Now, 4.8 seconds after the cast, all is as before, with the resistance at the 0.1 it had
        // and not at zero.
        stage.Arena.Advance(2.5);
        Assert.Equal((true, true, 0.1f, "stand"), (wuddle.mCanMove, wuddle.mCanAttack, sheet.DamageResist, wuddle.mAnimator.StateName));
    }

    /// <summary>
    /// EffectNumber 4000 sets the line at 400,000, which itself does not count as below. Under it
    /// Damage 2500 adds a quarter: 175 × 1.25 = 218.75, cut to 218.
    /// </summary>
    [Theory]
    [InlineData(400_000, "close 175")]
    [InlineData(399_999, "close 218")]
    public void PobbEssoltFinishesWhatIsLeft(int life, string expected)
    {
        using var stage = new KitStage("PobbEssolt", static skill => (skill.EffectNumber, skill.Damage) = (4000, 2500), hasPassive: true);
        stage["close"].Info.Life = life;
        Assert.Equal(expected, stage.Cast(1));
    }

    [Theory]
    [InlineData("PobbEssolt")]
    [InlineData("BrewMaster")]
    public void WhatMakesHitsCriticalIsSpentByOneBlow(string model)
    {
        // A roll of 9999 keeps chance from making a hit critical, so only the flag can double 175
        // to 350. The two casts run in the order written, and the second finds the flag spent.
        using var stage = new KitStage(model);
        (stage.Dice.Roll, stage.Unit.Info.CriticalMulti, stage.Unit.mIsCriticalState) = (9999, 10000, true);
        Assert.Equal(["close 350", "close 175"], [stage.Cast(1), stage.Cast(1)]);
    }

    /// <summary>
    /// The friend gets a shield of a fifth of full life, and the one who casts gets none.
    /// </summary>
    [Fact]
    public void TheAngerThatDruffelDrawsShieldsTheOthers()
    {
        using var stage = new KitStage("Druffel", hasPassive: true);
        stage.Cast(10);
        Assert.Equal([200_000], KitStage.ShieldsOf(stage["friend"]));
        Assert.Empty(KitStage.ShieldsOf(stage.Unit));
    }

    /// <summary>
    /// Percent 1000 holds on rolls below 1000: 999 does, 1500 does not. Under a change of attack
    /// speed the chance is higher, and 1500 is enough.
    /// </summary>
    [Theory]
    [InlineData(1500, false, false)]
    [InlineData(1500, true, true)]
    [InlineData(999, false, true)]
    public void MorvainHoldsWhomHeStrikesButOnlyOnceInAWhile(int roll, bool isUnderAura, bool isHeld)
    {
        using var stage = new KitStage(
            "Morvain", static skill => (skill.Percent, skill.Damage, skill.EffectTime, skill.CastTime) = (1000, 1000, 0.5f, 4), hasPassive: true);
        stage.Dice.Roll = roll;
        var close = stage["close"];
        if (isUnderAura)
            close.GetOrAdd<OffsetAttackSpeedPerState>().setState(1000, 20, true, true, null, 0, "");
        Assert.Equal(isHeld, stage.Cast(1, 0.6).Contains(nameof(stunsState), StringComparison.Ordinal));
        // The first stun is over after this second, so one seen in the next cast would be new.
        // That cast starts 1.6 seconds after the first, within the CastTime of 4, and must not
        // stun.
        stage.Arena.Advance(1);
        Assert.DoesNotContain(nameof(stunsState), stage.Cast(1, 0.6), StringComparison.Ordinal);
        // The third cast starts 5.2 seconds after the first, past the 4, so it has to do just what
        // the first did.
        stage.Arena.Advance(3);
        Assert.Equal(isHeld, stage.Cast(1, 0.6).Contains(nameof(stunsState), StringComparison.Ordinal));
    }

    /// <summary>
    /// He becomes immune to skills himself with either Percent; only 1 extends that to his friend.
    /// </summary>
    [Theory]
    [InlineData(0, false)]
    [InlineData(1, true)]
    public void WhenMorvainIsStrongerHisFriendsAreLeftInPeaceToo(int percent, bool isFriendImmune)
    {
        using var stage = new KitStage("Morvain", skill => skill.Percent = percent);
        stage.Cast(10);
        Assert.Equal((true, isFriendImmune), (stage.Unit.mIsSkillImmune, stage["friend"].mIsSkillImmune));
    }

    /// <summary>
    /// The first cast gives 4 seconds. At 3.5 he is still immune, at 5 no longer, though the second
    /// cast at 2 would have carried him to 6 if it had begun the time anew.
    /// </summary>
    [Fact]
    public void WhoHearsTheBellOfMorvainAgainIsNotLeftInPeaceForLonger()
    {
        using var stage = new KitStage("Morvain", static skill => skill.EffectTime = 4);
        stage.Cast(10, 2);
        stage.Cast(10, 1.5);
        Assert.True(stage.Unit.mIsSkillImmune);
        stage.Arena.Advance(1.5);
        Assert.False(stage.Unit.mIsSkillImmune);
    }

    [Theory]
    [InlineData("Wuddle", 10, "behind")]
    [InlineData("Osvar", 2, "ahead")]
    public void WhoGathersTurnsToTheNearestOrToThePlayersHero(string model, int key, string expected)
    {
        using var stage = new KitStage(model, static skill => skill.ChargeTime = 1);
        // The sides are turned round: the hero is now an enemy, ahead is the player's own hero and
        // the others are his friends. Close and friend are moved out to 3 and 6, which leaves
        // behind as the nearest.
        stage["ahead"].mType = ActorType.AT_Self;
        stage.Unit.mType = ActorType.AT_Enemy;
        foreach (var name in (string[])["close", "left", "behind", "friend"])
            stage[name].mType = ActorType.AT_Friend;
        (stage["close"].Object.Position, stage["friend"].Object.Position) = (new(0, 0, 3), new(0, 0, 6));
        stage.Unit.onSkillAttack(key, null);
        // The target is read without any time passing, while the skill is still gathering.
        Assert.Same(stage[expected].Object, stage.Unit.SkillTarget);
    }

    /// <summary>
    /// One kiss takes a tenth off his enemy's blow of 1000, two take a fifth. The third bursts for
    /// 0.2 of full life, 200,000, and starts the count again at one, so the wound is back at 900.
    /// </summary>
    [Fact]
    public void WhoBearsKissesOfOsvarStrikesHimLessHardAndTheThirdOneBursts()
    {
        // Declared before the stage and thus disposed after it, so the tables are there for as
        // long as the stage lives.
        using var tables = TestTables.All.Lend();
        using var stage = new KitStage(
            "Osvar", static skill => (skill.Range, skill.Percent, skill.EffectRange, skill.EffectNumber, skill.EffectTime) = (8, 2, 0.1f, 0.2f, 20));
        foreach (var (wound, life) in new[] { (900, 1_000_000), (800, 1_000_000), (900, 800_000) })
        {
            stage.Cast(2);
            var before = stage.Unit.Info.Life;
            stage.Unit.onHit(stage["close"], -1, false, 1000, false, false, 1, true);
            Assert.Equal((wound, life), (before - stage.Unit.Info.Life, stage["close"].Info.Life));
        }
    }

    /// <summary>A share of a boss's millions was worth more than all that a whole organization does to him.</summary>
    [Fact]
    public void TheThirdKissCostsABossOnlySomeBlows()
    {
        using var tables = TestTables.All.Lend();
        using var stage = new KitStage(
            "Osvar", static skill => (skill.Range, skill.Percent, skill.EffectNumber, skill.EffectDamage, skill.EffectTime) = (8, 2, 0.2f, 4, 20));
        // Both have their third kiss. Ahead loses a fifth of its life, 200,000, but the boss only
        // 700, which is four blows of 175, as EffectDamage 4 has it.
        stage["close"].mIsBoss = true;
        stage.Cast(2);
        stage.Cast(2);
        Assert.Equal("close 700 osvarKissState, ahead 200000 osvarKissState", stage.Cast(2));
    }

    /// <summary>
    /// The passive adds 2000 to the dodge rate in all three cases. Defence rises from 100 to 130
    /// only with Percent 1 and a dodge rate he already had: the 2000 that the passive brings earn
    /// him none.
    /// </summary>
    [Theory]
    [InlineData(0, 1000, 3000, 100)]
    [InlineData(1, 1000, 3000, 130)]
    [InlineData(1, 0, 2000, 100)]
    public void ViperBitesWhoeverMissesHimAndIsHarderToHurt(int percent, int born, int rate, int defence)
    {
        using var stage = new KitStage(
            "Viper",
            skill => (skill.Percent, skill.Damage, skill.EffectNumber, skill.EffectRange, skill.EffectDamage) = (percent, 2000, 300, 1000, 150),
            hasPassive: true);
        var sheet = stage.Unit.Info;
        (sheet.DodgeRate, sheet.RealDodgeRate, sheet.HasGrown) = (born, born, false);
        stage.Unit.Init();
        stage.Arena.Advance(0.1);
        Assert.Equal((rate, defence, defence), (sheet.DodgeRate, sheet.PhysicsDefend, sheet.MagicDefend));
        stage.Unit.onDodgedHit(stage["close"]);
        // EffectNumber 300 is 3 parts in 100 of full life, so a miss costs the attacker 30,000.
        Assert.Equal(970_000, stage["close"].Info.Life);
    }

    /// <summary>He can put a fifth of his life aside, for three seconds.</summary>
    [Theory]
    [InlineData(900_000, 100_000, 0, 1000)]
    [InlineData(900_000, 100_400, 0, 600)]
    [InlineData(1_000_000, 5000, 0, 0)]
    [InlineData(1_000_000, 5000, 3.1f, 1000)]
    [InlineData(1_000_000, 900_000, 0, 0)]
    public void WarlockPutsAsideWhatHeCannotUse(int life, int heal, float seconds, int wound)
    {
        using var stage = new KitStage("Warlock", hasPassive: true);
        var hero = stage.Unit;
        // At 900,000 a heal of 100,000 just fills him up, and the hit costs its full 1000. With
        // 100,400 there are 400 to spare, and it costs 600. At full life all 5000 are put aside
        // and cover it, unless 3.1 seconds go by first.
        hero.Info.Life = life;
        hero.onHeal(hero, heal, false, false, true);
        stage.Arena.Advance(seconds);
        hero.onHit(stage["close"], -1, false, 1000, false, false, 1, true);
        Assert.Equal(1_000_000 - wound, hero.Info.Life);
    }

    /// <summary>
    /// Only the 400 of the second heal may count, so a hit of 1000 costs 600. If the new heal
    /// revived the 5000 that had run out, it would cost nothing.
    /// </summary>
    [Fact]
    public void SavingsOfWarlockThatRanOutDoNotComeBack()
    {
        using var stage = new KitStage("Warlock", hasPassive: true);
        var hero = stage.Unit;
        hero.onHeal(hero, 5000, false, false, true);
        stage.Arena.Advance(3.1);
        hero.onHeal(hero, 400, false, false, true);
        hero.onHit(stage["close"], -1, false, 1000, false, false, 1, true);
        Assert.Equal(999_400, hero.Info.Life);
    }

    /// <summary>
    /// Damage 2000 steals a fifth of 1000, which is 200. It is doubled only if the one struck is a
    /// hero and Percent is 1 as well.
    /// </summary>
    [Theory]
    [InlineData(false, 0, 200)]
    [InlineData(true, 0, 200)]
    [InlineData(true, 1, 400)]
    public void WarlockLivesOnHeroesTwiceAsWell(bool isHero, int percent, int gain)
    {
        using var stage = new KitStage("Warlock", skill => (skill.Percent, skill.Damage) = (percent, 2000), hasPassive: true);
        stage.Unit.Info.Life = 500_000;
        stage["close"].mIsHero = isHero;
        stage.Unit.checkHitStealLife(stage.Unit, stage["close"], 1000);
        Assert.Equal(500_000 + gain, stage.Unit.Info.Life);
    }

    /// <summary>A hundredth of his life a second, three times as much for a hero.</summary>
    [Fact]
    public void WhoFallsToTheUltimateOfWarlockLeavesHimLife()
    {
        using var stage = new KitStage("Warlock", static skill => (skill.Percent, skill.EffectNumber, skill.TargetNumber) = (1, 100, 3));
        // Both victims have 1 life and fall. The hero is worth 30,000 a second for TargetNumber 3
        // seconds: 100,000 + 90,000. The 30,000 of ahead are not added to that, since the greater
        // gain takes the place of the lesser.
        stage.Unit.Info.Life = 100_000;
        (stage["close"].mIsHero, stage["close"].Info.Life, stage["ahead"].mIsHero, stage["ahead"].Info.Life) = (true, 1, false, 1);
        stage.Cast(10, 8);
        Assert.Equal(190_000, stage.Unit.Info.Life);

        // What the next one leaves is less, but nothing else comes in by now.
        (stage["left"].mIsHero, stage["left"].Info.Life) = (false, 1);
        // Eight seconds have let the first gain run out. Left is no hero and brings 10,000 a
        // second for three seconds, up to 220,000.
        stage.Cast(10, 8);
        Assert.Equal(220_000, stage.Unit.Info.Life);
    }

    /// <summary>
    /// At 8.5 away, ahead is reached by only one of the three waves, while close and hidden take
    /// them all. The second round must give the same, so the reach starts small again with a new
    /// cast.
    /// </summary>
    [Fact]
    public void TheUltimateOfWarlockReachesFurtherEachTime()
    {
        using var stage = new KitStage("Warlock");
        for (var cast = 0; cast < 2; cast++)
        {
            stage.Arrange();
            stage["ahead"].Object.Position = new(0, 0, 8.5f);
            Assert.Equal("close 1050 1050 1050, ahead 1050, hidden 1050 1050 1050", stage.Cast(10, 2.5));
        }
    }

    [Fact]
    public void WhereWarsongChiefSingsNobodyGetsWell()
    {
        using var stage = new KitStage("WarsongChief", static skill => skill.EffectRange = 4, hasPassive: true);
        // The song comes in turns of some seconds, so the first has passed by now. It cuts the
        // heals of close only: ahead and hidden are not reached, and the friend is spared.
        stage.Arena.Advance(3.1);
        Assert.Equal((0.2f, null, null, null), (CutOf("close"), CutOf("ahead"), CutOf("hidden"), CutOf("friend")));

        // He does not wait for his next turn when he gets another life.
        stage["ahead"].Object.Position = new(0, 0, 3);
        // No time passes between this call and the check, so the song has to take effect within
        // the call.
        stage.Unit.onReincarnation();
        Assert.Equal(0.2f, CutOf("ahead"));

        float? CutOf(string name) => stage[name].Get<reduceHeal>()?.StateEffect;
    }

    /// <summary>
    /// TargetNumber 2 grants two stronger arrows, and EffectNumber 10000 doubles their 175 to 350.
    /// The second blow is dodged and uses none up, so the third is still strong and the fourth is
    /// plain again.
    /// </summary>
    [Fact]
    public void TheWindCarriesSoManyArrowsOfWindRunnerButNoneThatMisses()
    {
        using var stage = new KitStage("WindRunner", static skill => (skill.TargetNumber, skill.EffectNumber) = (2, 10000));
        stage.Cast(3);
        List<string> blows = [];
        for (var blow = 1; blow <= 4; blow++)
        {
            stage["close"].Info.DodgeRate = blow == 2 ? 100_000 : 0;
            blows.Add(stage.Cast(1, 0.9));
        }

        Assert.Equal(["close 350", "", "close 350", "close 175"], blows);
    }

    /// <summary>
    /// One blow that hits takes the 2 seconds of EffectNumber off the rest of skill 3; with Percent
    /// 0 it takes none. The last argument of the check is the number of decimals compared.
    /// </summary>
    [Theory]
    [InlineData(10000, 2)]
    [InlineData(0, 0)]
    public void ArrowsOfWindRunnerBringTheNextWindCloser(int percent, float seconds)
    {
        using var stage = new KitStage("WindRunner", skill => (skill.Percent, skill.EffectNumber) = (percent, 2), hasPassive: true);
        var tailwind = stage.Unit.SkillDict[3];
        tailwind.CurColdDown = 50;
        stage.Cast(1, 0.9);
        Assert.Equal(50 - seconds, tailwind.CurColdDown, 3);
    }

    /// <summary>
    /// The friend would be listed next to the hero if he got the state too.
    /// </summary>
    [Fact]
    public void FriendsOfWitchDoctorBelieveOnlyInAnUpgradedPlacebo()
    {
        using var stage = new KitStage("WitchDoctor");
        Assert.Equal("kit dodgeState", stage.Help(10));
    }

    /// <summary>However often a clip strikes, and only when it strikes somebody.</summary>
    [Fact]
    public void EverySecondSkillOfWitchDoctorGuardsHisFriends()
    {
        using var stage = new KitStage("WitchDoctor", static skill => (skill.TargetNumber, skill.Damage) = (2, 1), hasPassive: true);
        var friend = stage["friend"];
        // This cast strikes several and counts as the first. The next one, with everyone far away,
        // strikes nobody and must not count as the second, or the friend would be guarded already.
        stage.Cast(10, 2);
        foreach (var name in (string[])["close", "left", "behind", "ahead", "hidden"])
            stage[name].Object.Position = new(20, 0, 20);
        stage.Cast(10, 2);
        Assert.Null(friend.Get<skiImmuneCountState>());

        stage.Arrange();
        // Now the second cast that strikes brings the guard. It is good for one hit: the first
        // blow leaves 1,000,000 and the second takes 1000.
        stage.Cast(3);
        foreach (var life in (int[])[1_000_000, 999_000])
        {
            friend.onHit(stage["close"], 1, true, 1000, false, false, 1, true);
            Assert.Equal(life, friend.Info.Life);
        }
    }
}
