using System.Numerics;
using ClientCore;
using static ClientCore.BattleClient;
using static ClientCore.BattleGame;

namespace World.Tests;

/// <summary>What skills do to anybody on the battle server, and what camps are to each other.</summary>
public sealed class SkillEffectTests : IDisposable
{
    private const int Level = 40;

    /// <summary>Has no passive skill.</summary>
    private const int Plain = 100047;
    private const int Lucky = 0;
    private const int Unlucky = 9_999;

    private readonly WorldRun run = new();

    private SkillBook Rules => run.World.Content.Get<SkillBook>("skills");

    public void Dispose() => run.Dispose();

    /// <summary>If all fights go as they do without the rows of a skill, none of them ever acts.</summary>
    [Fact]
    public void WhatEachSkillDoesByItselfChangesFights()
    {
        const int fights = 20;
        var idle = run.World.Content.Fighters.SelectMany(static hero => hero.Skills, static (hero, skill) => (Hero: hero, Skill: skill / 100))
            .Where(own => own.Skill % 100 == Unit.PassiveSlot || Rules.Heroes.ContainsKey(own.Skill))
            .Where(own =>
            {
                SkillBook others = new() { Heroes = Rules.Heroes.Where(row => row.Key != own.Skill).ToDictionary(), Strikes = Rules.Strikes, Ways = Rules.Ways };
                return Enumerable.Range(1, fights).All(seed => Fight(own.Hero.ID, others, seed).SequenceEqual(Fight(own.Hero.ID, Rules, seed)));
            });
        Assert.Empty(idle.Select(static own => $"{own.Hero.Name} {own.Skill}"));
    }

    [Theory]
    [InlineData(1, 2, 1.2)]
    [InlineData(2, 1, 1)]
    [InlineData(4, 0, 1.2)]
    [InlineData(0, 4, 1)]
    [InlineData(-1, 0, 1)]
    public void EachCampHitsTheNextOneHarder(int camp, int other, double factor)
    {
        double Damage(int own) => new Ring(this, Unlucky, [Hero(Plain, camp: own)], [Hero(Plain, camp: other)]).Blow();
        Assert.Equal(factor, Damage(camp) / Damage(other), 0.01);
    }

    /// <summary>What each of four blows does, a second and a half apart, beside a plain one.</summary>
    [Theory]
    [InlineData(911600, Lucky, "2 2 2 2", "1 1 1 1")]
    [InlineData(911600, Unlucky, "1 1 1 1", "1 1 1 1")]
    [InlineData(915600, Lucky, "2.6 2.6 2.6 2.6", "1 1 1 1")]
    [InlineData(913600, Lucky, "1 1 1 1", "0 1 1 0")]
    [InlineData(913600, Unlucky, "1 1 1 1", "1 1 1 1")]
    [InlineData(914600, Lucky, "1 1 1 1", "1 1 1 1")]
    public void WhatJewelsBringActsByItself(int skill, int luck, string whenWornByTheAttacker, string whenWornByTheOther)
    {
        var plain = Blows();
        Assert.Equal((whenWornByTheAttacker, whenWornByTheOther), (Compare(Blows(own: skill)), Compare(Blows(other: skill))));

        double[] Blows(int own = 0, int other = 0)
        {
            Ring ring = new(this, luck, [Hero(Plain, extra: own)], [Hero(Plain, extra: other)]);
            return [.. Enumerable.Range(0, 4).Select(_ => (double)ring.Blow())];
        }

        // No two blows are quite the same.
        string Compare(double[] blows) => string.Join(' ', blows.Zip(plain, static (blow, usual) => FormattableString.Invariant($"{Math.Round(5 * blow / usual) / 5}")));
    }

    [Fact]
    public void AWardRestsInThisBattleOnly()
    {
        var warded = Hero(Plain, extra: 914600);
        for (var battle = 0; battle < 2; battle++)
        {
            Ring ring = new(this, Unlucky, [Hero(100001)], [warded]);
            Assert.Equal(0, ring.Blow(slot: 2));
            Assert.NotEqual(0, ring.Blow(slot: 3));
        }
    }

    [Fact]
    public void BlowsNeverMissForTheFamousAndHealAndSkillsHealFriends()
    {
        var elusive = Hero(Plain);
        elusive.Dodge = 40_000;
        Assert.Equal(0, new Ring(this, Lucky, [Hero(Plain)], [elusive]).Blow());
        Assert.NotEqual(0, new Ring(this, Lucky, [Hero(Plain, extra: 902101)], [elusive]).Blow());

        Ring ring = new(this, Lucky, [Hero(100001, extra: 902301), Hero(Plain)], [Hero(Plain)]);
        var (healer, friend) = (ring.Units[0], ring.Units[1]);
        healer.Life = friend.Life = 100_000;
        ring.Blow();
        ring.Blow();
        Assert.Equal((130_000, 100_000), (healer.Life, friend.Life));

        ring = new Ring(this, Lucky, [Hero(100001, extra: 902201), Hero(Plain)], [Hero(Plain)]);
        ring.Units[1].Life = 100_000;
        ring.Blow(slot: 2);
        ring.Blow(slot: 3);
        Assert.Equal(140_000, ring.Units[1].Life);
    }

    /// <summary>Half of what the row has counts, as of every hero's own rate.</summary>
    [Theory]
    [InlineData(100090, SkillEffect.Number.Damage)]
    [InlineData(100032, SkillEffect.Number.EffectDamage)]
    [InlineData(100033, SkillEffect.Number.EffectDamage)]
    public void AsManyBlowsMissAsTheSkillSays(int dodger, SkillEffect.Number rate)
    {
        var hit = 10_000 - (int)SkillEffect.Read(HeroBook.SkillOf(Hero(dodger).Skills[3])!, rate) / 2;
        Assert.Equal((true, false), (Hits(hit - 100), Hits(hit + 100)));

        bool Hits(int luck) => new Ring(this, luck, [Hero(Plain)], [Hero(dodger)]).Blow() > 0;
    }

    /// <summary>Whoever gives it.</summary>
    [Fact]
    public void WhatGrowsByAShareOfItselfDoesSo()
    {
        var (raging, watchful, careful) = (Hero(100018), Hero(100029), Hero(Plain));
        (raging.CriticalEffect, watchful.DamageResist, careful.DamageResist) = (4000, 0, 3000);
        Ring ring = new(this, Unlucky, [raging], [Hero(Plain)]);
        ring.Blow(slot: 2);
        Assert.Equal(0.4 * ShareOf(raging), ring.Units[0].Sum(StateKind.CriticalDamage), 0.001);

        ring = new Ring(this, Unlucky, [watchful, careful], [Hero(Plain)]);
        ring.Units[1].Life /= 2;
        ring.Pass(2);
        Assert.Equal(0.3 * ShareOf(watchful), ring.Units[1].Sum(StateKind.Resistance), 0.001);

        static double ShareOf(Card hero) => HeroBook.SkillOf(hero.Skills[3])!.EffectNumber / 10_000;
    }

    [Theory]
    [InlineData(Match.AttackSlot)]
    [InlineData(2)]
    public void TheBadlyHurtAreStruckHarderWhateverStrikesThem(int slot)
    {
        int Strike(double left)
        {
            Ring ring = new(this, Unlucky, [Hero(100048)], [Hero(Plain)]);
            ring.Units[1].Life = (int)(ring.Units[1].MaxLife * left);
            return ring.Blow(slot);
        }
        Assert.InRange((double)Strike(left: 0.3) / Strike(left: 0.9), 1.2, 1.6);
    }

    /// <summary>Whom he strikes, and who stands beside that one.</summary>
    [Fact]
    public void AWideArmHitsEveryoneAlikeHoweverStrongItHasGrown()
    {
        var wide = Hero(100002);
        wide.Skills[3] += 85;
        Ring ring = new(this, Unlucky, [wide], [Hero(Plain), Hero(Plain)]);
        var struck = ring.Blow();
        Assert.Equal(1, (double)struck / (ring.Units[2].MaxLife - ring.Units[2].Life), 0.1);
    }

    [Fact]
    public void WoundsBeyondSevenTenthsMakeNobodyStronger()
    {
        Ring ring = new(this, Unlucky, [Hero(100063)], [Hero(Plain)]);
        double Strength(double left)
        {
            ring.Units[0].Life = (int)(ring.Units[0].MaxLife * left);
            ring.Pass(2);
            return ring.Units[0].Factor(StateKind.Attack);
        }
        var atSeven = Strength(left: 0.3);
        Assert.True(atSeven > Strength(left: 0.5) + 0.1);
        Assert.Equal(atSeven, Strength(left: 0.1), 0.001);
    }

    [Fact]
    public void WhoIsSavedFromDeathIsSafeForAWhileAndFallsTheNextTime()
    {
        Ring ring = new(this, Unlucky, [Hero(Plain)], [Hero(100011)]);
        ring.Units[1].Life = 1;
        for (var blow = 0; blow < 2; blow++)
        {
            ring.Blow();
            Assert.Equal(1, ring.Units[1].Life);
        }
        ring.Pass(2);
        ring.Blow();
        Assert.False(ring.Units[1].IsAlive);
    }

    [Fact]
    public void AnAuraHelpsFriendsAsLongAsItsGiverStands()
    {
        Ring ring = new(this, Unlucky, [Hero(Plain), Hero(100081)], [Hero(Plain)]);
        double Raise() => ring.Units[0].Factor(StateKind.Attack);
        ring.Pass(3);
        Assert.InRange(Raise(), 1.1, 1.4);
        Assert.Equal(1, ring.Units[2].Factor(StateKind.Attack));
        ring.Units[1].Life = 0;
        ring.Pass(2);
        Assert.Equal(1, Raise());
    }

    [Fact]
    public void ShieldsTakeWhatWouldHurtUntilTheyBreak()
    {
        var strong = Hero(Plain);
        strong.Attack = 200_000;
        Ring ring = new(this, Unlucky, [strong], [Hero(Plain), Hero(100031)]);
        ring.Pass(1);
        var shield = (int)ring.Units[1].Sum(StateKind.Shield);
        Assert.InRange(shield, 50_000, 300_000);
        var rest = ring.Blow();
        Assert.InRange(rest, 1, ring.Blow() - shield * 0.9);
    }

    /// <summary>On the lane, six friends whom skills do nothing would win nearly every battle.</summary>
    [Fact]
    public void OnlyTheWeakestIsKeptFromSkillsByTheShields()
    {
        Ring ring = new(this, Unlucky, [Hero(100031), Hero(Plain), Hero(Plain)], [Hero(Plain)]);
        ring.Units[2].Life /= 2;
        ring.Pass(17);
        Assert.Equal(3, ring.Units.Count(static unit => unit.Suffers(StateKind.Shield)));
        Assert.Equal([ring.Units[2]], ring.Units.Where(static unit => unit.Suffers(StateKind.RefuseSkills)));
    }

    [Fact]
    public void AHitTakesOneLifeOfFootmenHoweverStrongAndByTheWay()
    {
        Ring ring = new(this, Lucky, [Hero(100002, extra: 911600)], [Hero(Plain)]);
        var footmen = new[] { 1.2f, 3 }.Select(place => ring.AddFootman(place)).ToList();
        var lives = footmen[0].Life;
        ring.Blow();
        Assert.All(footmen, footman => Assert.Equal(lives - 1, footman.Life));
    }

    /// <summary>A single heal would give towers back much of what a battle has cost them.</summary>
    [Fact]
    public void WhoHealsFriendsHealsNobodyWhoseLifeCountsHits()
    {
        Ring ring = new(this, Unlucky, [Hero(100007), Hero(Plain)], [Hero(Plain)]);
        Unit[] others = [ring.AddFootman(1, side: 0), ring.AddTower()];
        ring.Units[1].Life = 1000;
        foreach (var other in others)
            (other.Info.Life, other.Life) = (100, 1);
        ring.Blow(slot: 3);
        Assert.NotEqual(1000, ring.Units[1].Life);
        Assert.All(others, static other => Assert.Equal(1, other.Life));
    }

    [Fact]
    public void AHeroOfTwoHasTheSkillOfWhoeverFights()
    {
        Ring ring = new(this, Unlucky, [Hero(100013)], [Hero(Plain)]);
        (bool Lives, bool Aims) Gains() => (ring.Units[0].Suffers(StateKind.Lifesteal), ring.Units[0].Suffers(StateKind.CriticalRate));
        ring.Pass(1);
        Assert.Equal((true, false), Gains());
        ring.Blow(slot: Match.UltimateSlot);
        ring.Pass(2);
        Assert.Equal((false, true), Gains());
    }

    [Fact]
    public void TheRainOfWhoIsBadlyHurtHealsFriendsBetter()
    {
        int Rain(double left)
        {
            Ring ring = new(this, Unlucky, [Hero(100028), Hero(Plain)], [Hero(Plain)]);
            var (healer, friend) = (ring.Units[0], ring.Units[1]);
            (healer.Life, friend.Life) = ((int)(healer.MaxLife * left), 1000);
            ring.Pass(1);
            ring.Blow(slot: 3);
            return friend.Life - 1000;
        }
        Assert.InRange((double)Rain(left: 0.4) / Rain(left: 0.9), 1.4, 2);
    }

    /// <summary>The ultimate slows from level 5 on; his other skills never do.</summary>
    [Theory]
    [InlineData(Match.UltimateSlot, 4, false)]
    [InlineData(Match.UltimateSlot, 5, true)]
    [InlineData(3, 5, false)]
    public void WhatASkillGainsComesWithItsLevelAndOnlyByIt(int slot, int level, bool slows)
    {
        var hero = Hero(100053);
        hero.Skills[2] += level - 5;
        Ring ring = new(this, Unlucky, [hero], [Hero(Plain)]);
        Assert.NotEqual(0, ring.Blow(slot));
        Assert.Equal(slows, ring.Units[1].Suffers(StateKind.Pace));
    }

    /// <summary>Whoever falls to the ultimate costs those beside him some life, but those who fall to that cost nobody any.</summary>
    [Fact]
    public void WhatASkillDoesByTheWaySetsOffNothingMoreOfIt()
    {
        Ring ring = new(this, Unlucky, [Hero(100027)], [Hero(Plain), Hero(Plain), Hero(Plain)]);
        var others = ring.Units[1..];
        (others[1].Place, others[2].Place) = (new Vector2(1.5f, 3.2f), new Vector2(1.5f, 6.4f));
        others[0].Life = others[1].Life = 1;
        ring.Blow(Match.UltimateSlot);
        Assert.Equal([0, 0, others[2].MaxLife], others.Select(static other => other.Life));
    }

    /// <summary>An archer shoots, and a little later begins a skill that hurts nobody.</summary>
    [Theory]
    [InlineData(0.2, false)]
    [InlineData(0.5, true)]
    public void OfAnAttackThatIsBrokenOffOnlyAShotOnItsWayLands(double later, bool lands)
    {
        Ring ring = new(this, Unlucky, [Hero(100093)], [Hero(Plain)]);
        ring.Units[1].Place = new Vector2(6, 0);
        ring.Cast(Match.AttackSlot);
        ring.Pass(later);
        ring.Cast(3);
        ring.Pass(0.7);
        Assert.Equal(lands, ring.Units[1].Life < ring.Units[1].MaxLife);
    }

    /// <summary>Another one stands nearer, and has forced him first.</summary>
    [Fact]
    public void WhoIsForcedToFightSomebodyStrikesNobodyElse()
    {
        Ring ring = new(this, Unlucky, [Hero(100024)], [Hero(Plain)]);
        var (taunter, forced) = (ring.Units[0], ring.Units[1]);
        var near = ring.AddFootman(2, side: 0);
        forced.StatusEffects.Add(new StatusEffect(StateKind.Taunt, near, 0, -1, double.MaxValue));
        ring.Cast(2);
        ring.Pass(0.7);
        taunter.Place = new Vector2(-4, 0);
        forced.BusyUntil = 0;
        var (life, lives) = (taunter.Life, near.Life);
        ring.Cast(Match.AttackSlot, forced);
        ring.Pass(2);
        Assert.Equal((true, lives), (taunter.Life < life, near.Life));
    }

    [Fact]
    public void WhoseBlowsAreSlowedBySeveralStrikesAgainSoon()
    {
        Ring ring = new(this, Unlucky, [Hero(Plain)], [Hero(Plain)]);
        var slow = ring.Units[0];
        slow.Info.AttackSpeed = 0.5f;
        slow.StatusEffects.Add(new StatusEffect(StateKind.BlowSpeed, ring.Units[1], 0, -1.2f, double.MaxValue));
        ring.Cast(Match.AttackSlot);
        var first = slow.BusyUntil;
        ring.Pass(2.6);
        Assert.True(slow.BusyUntil > first);
    }

    /// <summary>The second one stands farther away than the skill reaches, but near where it carries its hero.</summary>
    [Theory]
    [InlineData(0.1, 0, false)]
    [InlineData(0.4, 6, false)]
    [InlineData(0.6, 6, true)]
    public void WhoRunsOthersDownStrikesThemAsHeArrives(double stunned, double way, bool strikes)
    {
        Ring ring = new(this, Unlucky, [Hero(100092)], [Hero(Plain), Hero(Plain)]);
        var (runner, others) = (ring.Units[0], ring.Units[1..]);
        others[1].Place = new Vector2(8.5f, 0);
        ring.Cast(Match.UltimateSlot);
        ring.Pass(stunned);
        ring.Stun(runner);
        ring.Pass(0.5);
        Assert.Equal(way, runner.Place.X, 0.1);
        Assert.All(others, other => Assert.Equal(strikes, other.Life < other.MaxLife));
    }

    /// <summary>Through enemies, up to a tower, before the enemy whom he leaps at, and back.</summary>
    [Theory]
    [InlineData(100092, Match.UltimateSlot, false, 6)]
    [InlineData(100092, Match.UltimateSlot, true, 2.5)]
    [InlineData(100042, 2, false, 3)]
    [InlineData(100041, 2, false, -3.2)]
    public void ASkillCarriesItsHeroAsFarAsItLeads(int hero, int slot, bool hasTower, double way)
    {
        Ring ring = new(this, Unlucky, [Hero(hero)], [Hero(Plain)]);
        if (hasTower)
            ring.AddTower();
        (ring.Units[0].Place, ring.Units[1].Place) = (new Vector2(0, -2), new Vector2(0, 2));
        ring.Blow(slot);
        Assert.Equal(way, ring.Units[0].Place.Y + 2, 0.1);
    }

    /// <summary>The blow that would throw him lands when he is on his way.</summary>
    [Fact]
    public void WhomASkillCarriesNobodyThrows()
    {
        Ring ring = new(this, Unlucky, [Hero(100092)], [Hero(Plain)]);
        var (runner, thrower) = (ring.Units[0], ring.Units[1]);
        thrower.BusyUntil = 0;
        ring.Cast(3, thrower);
        ring.Pass(0.1);
        ring.Cast(Match.UltimateSlot);
        ring.Pass(0.4);
        Assert.Equal((true, 0), (runner.Life < runner.MaxLife, runner.Place.X));
        ring.Pass(0.1);
        Assert.Equal(6, runner.Place.X, 0.1);
    }

    /// <summary>The one stands there, the other is thrown there.</summary>
    [Theory]
    [InlineData(100092, Match.UltimateSlot, 6)]
    [InlineData(100037, 2, 2.9f)]
    public void NobodyIsCarriedIntoSomebodyElse(int hero, int slot, float away)
    {
        Ring ring = new(this, Unlucky, [Hero(hero)], [Hero(Plain)]);
        ring.Units[1].Place = new Vector2(away, 0);
        ring.Blow(slot);
        Assert.InRange(ring.Units[0].Place.X, 4, 7);
        Assert.InRange(Vector2.Distance(ring.Units[0].Place, ring.Units[1].Place), 0.8, 2);
    }

    /// <summary>He is no deeper in the ground than his body reaches.</summary>
    [Theory]
    [InlineData(false, false, false)]
    [InlineData(true, false, true)]
    [InlineData(true, true, false)]
    public void TheEdgeOfAHeavyBlowSparesOnlyWhoeverRuns(bool isSent, bool isBusy, bool isSpared)
    {
        Ring ring = new(this, Unlucky, [Hero(Plain)], [Hero(Plain)]);
        var runner = ring.Units[0];
        ring.Threaten(-3.3f, later: 0);
        if (isBusy)
            runner.BusyUntil = double.MaxValue;
        if (isSent)
            ring.Send(runner, new Vector2(0, 9));
        ring.Pass(0.1);
        Assert.Equal(isSpared, runner.IsAlive);
    }

    /// <summary>He begins near the edge of the ground.</summary>
    [Theory]
    [InlineData(0.1, false)]
    [InlineData(0.4, true)]
    public void AHeavyBlowSparesWhomASkillCarriesOffItsGround(double later, bool isSpared)
    {
        Ring ring = new(this, Unlucky, [Hero(100092)], [Hero(Plain)]);
        ring.Threaten(-2.5f, later);
        ring.Cast(Match.UltimateSlot);
        ring.Pass(0.6);
        Assert.Equal(isSpared, ring.Units[0].IsAlive);
    }

    /// <summary>Another enemy stands before him.</summary>
    [Theory]
    [InlineData(3, true)]
    [InlineData(14, false)]
    public void WhoIsForcedToFightSomebodyKeepsHisSkillsForHim(float distance, bool casts)
    {
        Ring ring = new(this, Unlucky, [Hero(Plain)], [Hero(Plain), Hero(Plain)]);
        var (forced, taunter) = (ring.Units[0], ring.Units[2]);
        taunter.Place = new Vector2(distance, 0);
        forced.StatusEffects.Add(new StatusEffect(StateKind.Taunt, taunter, 0, -1, double.MaxValue));
        ring.Cast(3);
        Assert.Equal(casts, forced.ReadyAt.ContainsKey(3));
    }

    /// <summary>Behind each side is one, and nobody else is near.</summary>
    [Fact]
    public void NoSkillCarriesItsHeroIntoASpring()
    {
        var match = Open(GameType.GT_SingleTower, 8, Rules, new Always(Unlucky), isLed: false, [Hero(100092)], [Hero(Plain)]);
        match.Fighters.ForEach(fighter => match.Receive(fighter, new C2S_GameLoaded()));
        var (hero, spring) = (match.Units[0], match.Field.Springs[0]);
        while (hero.Place == hero.Home && match.Now < 20)
        {
            match.Obey(hero, new C2S_ActorCastSkill { SkillID = Match.UltimateSlot, X = -1 });
            match.Step();
        }
        Assert.InRange(Vector2.Distance(hero.Place, spring.ToVector()), spring.Radius + hero.Radius, spring.Radius + hero.Radius + 0.5f);
    }

    [Fact]
    public void NobodyBeginsInASpring()
    {
        var match = Open(GameType.GT_SingleTower, 8, Rules, new Always(Unlucky), isLed: false, Enumerable.Repeat(Hero(Plain), 6), [Hero(Plain)]);
        var spring = match.Field.Springs[0];
        Assert.All(match.Fighters[0].Units, hero => Assert.True(Vector2.Distance(hero.Home, spring.ToVector()) > spring.Radius + hero.Radius));
    }

    [Fact]
    public void WhatASkillCostsItsCasterNeverFellsHim()
    {
        Ring ring = new(this, Unlucky, [Hero(100057)], [Hero(Plain)]);
        ring.Units[0].Life = 2;
        ring.Blow(slot: 2);
        Assert.Equal(1, ring.Units[0].Life);
    }

    /// <summary>They reach all around, also whoever has just come back and is sheltered.</summary>
    [Fact]
    public void WhomSkillsDoNothingTheyDontStunEither()
    {
        Ring ring = new(this, Unlucky, [Hero(100033)], [Hero(Plain), Hero(Plain)]);
        ring.Units[1].StatusEffects.Add(new StatusEffect(StateKind.RefuseSkills, ring.Units[1], 0, 1, double.MaxValue));
        ring.Cast(Match.UltimateSlot);
        ring.Pass(0.7);
        Assert.Equal([false, true], ring.Units[1..].Select(static other => other.IsStunned));
    }

    [Fact]
    public void AnAvalancheStunsOnlyThoseWhoHelpOthers()
    {
        Ring ring = new(this, Unlucky, [Hero(100018)], [Hero(100002), Hero(100003)]);
        ring.Cast(Match.UltimateSlot);
        ring.Pass(0.7);
        Assert.Equal([true, false], ring.Units[1..].Select(static other => other.IsStunned));
    }

    [Fact]
    public void ACatchStunsOnlyTheSlow()
    {
        Ring ring = new(this, Unlucky, [Hero(100011)], [Hero(Plain), Hero(Plain)]);
        ring.Units[1].StatusEffects.Add(new StatusEffect(StateKind.Pace, ring.Units[1], 0, -0.2f, double.MaxValue));
        ring.Cast(3);
        ring.Pass(0.7);
        Assert.Equal([true, false], ring.Units[1..].Select(static other => other.IsStunned));
    }

    /// <summary>Two for each enemy hit.</summary>
    [Fact]
    public void OnlySoManyBlowsDontCountAsTheSkillSays()
    {
        Ring ring = new(this, Unlucky, [Hero(100026)], [Hero(Plain), Hero(Plain)]);
        ring.Blow(Match.UltimateSlot);
        Assert.Equal([false, false, false, false, true], Enumerable.Range(0, 5).Select(_ => ring.StrikeBack() > 0));
    }

    [Fact]
    public void BlowsOnAShellGiveLife()
    {
        Ring ring = new(this, Unlucky, [Hero(100078)], [Hero(Plain)]);
        ring.Units[0].Life = 1000;
        ring.Blow(slot: 3);
        Assert.InRange(ring.StrikeBack(), -1000, -1);
    }

    /// <summary>The wind carries his next arrows.</summary>
    [Fact]
    public void OnlySoManyBlowsHurtMoreAsTheSkillSays()
    {
        Ring ring = new(this, Unlucky, [Hero(100093)], [Hero(Plain)]);
        var usual = ring.Blow();
        ring.Blow(slot: 3);
        Assert.Equal([true, true, true, true, true, false], Enumerable.Range(0, 6).Select(_ => ring.Blow() > 1.3 * usual));
    }

    [Fact]
    public void OnlySoManySkillsPassThroughHerAsTheSkillSays()
    {
        Ring ring = new(this, Unlucky, [Hero(100077)], [Hero(100084)]);
        var (caster, still) = (ring.Units[0], ring.Units[1]);
        still.BusyUntil = 0;
        ring.Cast(Match.UltimateSlot, still);
        ring.Pass(0.7);
        still.BusyUntil = double.MaxValue;
        Assert.Equal([false, false, false, false, true], Enumerable.Range(0, 5).Select(_ =>
        {
            caster.ReadyAt.Clear();
            return ring.Blow(slot: 2) > 0;
        }));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(10_000)]
    public void WhoIsHealedByTheDamageGetsAllOfIt(int critical)
    {
        var (healed, soft) = (Hero(100052), Hero(Plain));
        (healed.Critical, soft.PhysicsDefense, soft.MagicDefense) = (critical, 1, 1);
        Ring ring = new(this, Lucky, [healed], [soft]);
        ring.Units[0].Life = 1000;
        Assert.Equal(ring.Blow(slot: 2), ring.Units[0].Life - 1000, 1d);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(10_000)]
    public void WhoStandsBesideTakesAShareOfThatVeryHit(int critical)
    {
        var wide = Hero(100070);
        wide.Critical = critical;
        Ring ring = new(this, Lucky, [wide], [Hero(Plain), Hero(Plain)]);
        var struck = ring.Blow();
        Assert.Equal(HeroBook.SkillOf(wide.Skills[3])!.EffectNumber / 10_000, (double)(ring.Units[2].MaxLife - ring.Units[2].Life) / struck, 0.05);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void WhatASkillBringsIfItHitsComesOnlyThen(bool hits)
    {
        Ring ring = new(this, Unlucky, [Hero(100012)], [Hero(Plain)]);
        ring.Units[0].Life = 1000;
        if (!hits)
            ring.Units[1].StatusEffects.Add(new StatusEffect(StateKind.RefuseSkills, ring.Units[1], 0, 1, double.MaxValue));
        ring.Blow(slot: 3);
        Assert.Equal(hits, ring.Units[0].Life > 1000);
    }

    /// <summary>Somebody else stands nearer, but behind.</summary>
    [Fact]
    public void WhoStrikesAheadStrikesNobodyBehindASecondTime()
    {
        Ring ring = new(this, Unlucky, [Hero(100056)], [Hero(Plain), Hero(Plain)]);
        var behind = ring.Units[2];
        (ring.Units[1].Place, behind.Place) = (new Vector2(3, 0), new Vector2(-2, 0));
        Assert.NotEqual(0, ring.Blow(slot: 3));
        Assert.Equal(behind.MaxLife, behind.Life);
    }

    /// <summary>One stands before him, one just inside of the ring that its player sees on the ground, and one just outside.</summary>
    [Fact]
    public void SkillsStrikeAsFarAsTheirRingShows()
    {
        Ring ring = new(this, Unlucky, [Hero(100069)], [Hero(Plain), Hero(Plain), Hero(Plain)]);
        var edge = ring.Units[0].Skills[2].Range + ring.Units[1].Radius;
        (ring.Units[2].Place, ring.Units[3].Place) = (new Vector2(0, edge - 0.1f), new Vector2(0, -edge - 0.1f));
        Assert.Equal([true, true, false], ring.WhoIsStruck(slot: 2));
    }

    /// <summary>Up to half a step is missing, which he takes, wherever he stands.</summary>
    [Fact]
    public void WhoeverIsNearEnoughForABlowIsForAnySkill()
    {
        Ring ring = new(this, Unlucky, [Hero(100053)], [Hero(Plain)]);
        for (var missing = 0.02f; missing < 0.49f; missing += 0.04f)
        {
            ring.Units[0].ReadyAt.Clear();
            (ring.Units[0].Place, ring.Units[1].Place) = (new Vector2(3, 1), new Vector2(3, 1) + (2.5f + missing) * new Vector2(0.6f, 0.8f));
            Assert.NotEqual(0, ring.Blow(slot: 2));
        }
    }

    /// <summary>He runs on to where the other one stands, outside of his ring.</summary>
    [Fact]
    public void WhoStrikesAndRunsOnStrikesNobodyThere()
    {
        Ring ring = new(this, Unlucky, [Hero(100091)], [Hero(Plain), Hero(Plain)]);
        ring.Units[2].Place = new Vector2(7, 0);
        Assert.Equal([true, false], ring.WhoIsStruck(slot: 3));
        Assert.Equal(5.2f, ring.Units[0].Place.X, 0.1f);
    }

    /// <summary>His shout is heard farther than his claws reach.</summary>
    [Fact]
    public void WhatIsForAllFriendsReachesThoseFarAway()
    {
        Ring ring = new(this, Unlucky, [Hero(100089), Hero(Plain)], [Hero(Plain)]);
        ring.Units[1].Place = new Vector2(-10, 0);
        ring.Blow(slot: 3);
        Assert.True(ring.Units[1].Suffers(StateKind.BlowSpeed));
    }

    [Fact]
    public void OfTwoOnlyOneStrikesThoseBehind()
    {
        Ring ring = new(this, Unlucky, [Hero(100033)], [Hero(Plain), Hero(Plain)]);
        ring.Units[2].Place = new Vector2(-2, 0);
        Assert.Equal([true, true], ring.WhoIsStruck(slot: 3));
        ring.Blow(Match.UltimateSlot);
        ring.Units[0].ReadyAt.Clear();
        Assert.Equal([true, false], ring.WhoIsStruck(slot: 3));
    }

    [Fact]
    public void ADoorOpensForOneOnly()
    {
        Ring ring = new(this, Unlucky, [Hero(Plain)], [Hero(Plain), Hero(Plain)]);
        Assert.Equal([true, false], ring.WhoIsStruck(slot: 3));
    }

    [Fact]
    public void WhomNothingHealsThoseWhoHealBetterDontHealEither()
    {
        Ring ring = new(this, Unlucky, [Hero(Plain)], [Hero(Plain)]);
        var unit = ring.Units[0];
        unit.Life = 1000;
        foreach (var change in new[] { -1, 0.5f })
            unit.StatusEffects.Add(new StatusEffect(StateKind.Healing, unit, 0, change, double.MaxValue));
        ring.Cast(Match.HealSlot);
        Assert.Equal(1000, unit.Life);
    }

    /// <summary>It holds him in the middle of a skill.</summary>
    [Theory]
    [InlineData(StateKind.Stun)]
    [InlineData(StateKind.Silence)]
    public void WhateverHoldsSomebodyHeHealsHimself(StateKind held)
    {
        Ring ring = new(this, Unlucky, [Hero(Plain)], [Hero(Plain)]);
        var unit = ring.Units[0];
        unit.Life = 1000;
        ring.Cast(3);
        unit.StatusEffects.Add(new StatusEffect(held, ring.Units[1], 0, -1, double.MaxValue));
        ring.Cast(Match.HealSlot);
        ring.Pass(1.2);
        Assert.True(unit.Life > 1000);
    }

    [Fact]
    public void ATowersBoltStrikesAtOnce()
    {
        Ring ring = new(this, Unlucky, [Hero(Plain)], [Hero(Plain)]);
        ring.AddTower().BusyUntil = 0;
        ring.Pass(0.2);
        Assert.True(ring.Units[1].Life < ring.Units[1].MaxLife);
    }

    /// <summary>A friend stands where he would strike, and the next place is in a tower.</summary>
    [Fact]
    public void WhoeverLooksForRoomBesideAnEnemyFindsNoneInATower()
    {
        Ring ring = new(this, Unlucky, [Hero(Plain), Hero(Plain)], [Hero(Plain)]);
        ring.AddTower();
        var enemy = ring.Units[2];
        (ring.Units[0].Place, ring.Units[1].Place, enemy.Place) = (new Vector2(-4.5f, 0), new Vector2(0.5f, 4), new Vector2(2.5f, 3.5f));
        ring.Cast(Match.AttackSlot);
        ring.Pass(4);
        Assert.True(enemy.Life < enemy.MaxLife);
    }

    /// <summary>They stand side by side, or so that he is in the corner between them.</summary>
    [Theory]
    [InlineData(4, 1.2f, 4, -1.2f, 7, 0)]
    [InlineData(2.8f, 0, 0.2f, -2.7f, 2.3f, -3)]
    public void ABossGoesRoundTwoOthersWhoLeaveNoRoomBetweenThem(float x, float z, float otherX, float otherZ, float ownX, float ownZ)
    {
        Ring ring = new(this, Unlucky, [Hero(Plain)], [Hero(Plain)]);
        foreach (var place in (Vector2[])[new(x, z), new(otherX, otherZ)])
            ring.AddBoss(place).BusyUntil = double.MaxValue;
        var boss = ring.AddBoss(new Vector2(ownX, ownZ));
        ring.Pass(6);
        Assert.True(boss.DistanceTo(ring.Units[0]) <= boss.Info.AttackRange);
    }

    /// <summary>It is between him and there, a little to one side.</summary>
    [Theory]
    [InlineData(0.5f)]
    [InlineData(-0.5f)]
    public void WhoeverWantsToStandCloseBehindATowerGoesRoundItTheShorterWay(float aside)
    {
        Ring ring = new(this, Unlucky, [Hero(Plain)], [Hero(Plain)]);
        var (unit, tower) = (ring.Units[0], ring.AddTower());
        var goal = tower.Place + new Vector2(0, tower.Radius + unit.Radius + 0.05f);
        unit.Place = tower.Place + new Vector2(aside, -4);
        ring.Send(unit, goal);
        Assert.Equal(Math.Sign(aside), Math.Sign(unit.Corner.X - tower.Place.X));
        ring.Pass(4);
        Assert.Equal(goal, unit.Place);
    }

    /// <summary>He may go round it on either side, and would be seen to jump if the server took the other one.</summary>
    [Fact]
    public void WhoeverIsSteeredIsLedRoundASpringOnlyAfterAnEnemy()
    {
        var match = Open(GameType.GT_Solo, 8, Rules, new Always(Unlucky), isLed: false, [Hero(Plain)], [Hero(Plain)]);
        match.Fighters.ForEach(fighter => match.Receive(fighter, new C2S_GameLoaded()));
        var (unit, enemy, spring) = (match.Units[0], match.Units[1], match.Field.Springs[0].ToVector());
        while (match.Fought < 0.1)
            match.Step();
        (unit.Place, enemy.Place) = (spring - new Vector2(0.1f, 4), spring + new Vector2(0, 4));
        match.Obey(unit, new C2S_ActorMoveTo { X = spring.X, Z = spring.Y + 3 });
        Assert.Equal(unit.Goal, unit.Corner);
        match.Obey(unit, new C2S_ActorCastSkill { SkillID = Match.AttackSlot });
        match.Step();
        Assert.NotEqual(unit.Goal, unit.Corner);
    }

    /// <summary>Clients lead him round it, and would else put him into it where he strikes.</summary>
    [Fact]
    public void WhoeverCastsWhileHeRunsThroughASpringStandsBesideIt()
    {
        var match = Open(GameType.GT_Solo, 8, Rules, new Always(Unlucky), isLed: false, [Hero(Plain)], [Hero(Plain)]);
        match.Fighters.ForEach(fighter => match.Receive(fighter, new C2S_GameLoaded()));
        var (unit, spring) = (match.Units[0], match.Field.Springs[0]);
        while (match.Fought < 0.1)
            match.Step();
        unit.Place = spring.ToVector() + new Vector2(0.1f, 0.5f);
        match.Obey(unit, new C2S_ActorMoveTo { X = spring.X, Z = spring.Z - 3 });
        match.Obey(unit, new C2S_ActorCastSkill { SkillID = 2 });
        Assert.Equal(spring.Radius + unit.Radius, Vector2.Distance(spring.ToVector(), unit.Place), 0.01f);
    }

    /// <summary>Clients may tell of the stick a moment before the first skill has ended here.</summary>
    [Theory]
    [InlineData(3, true)]
    [InlineData(Match.AttackSlot, false)]
    public void WhoeverSteersOnStillCastsTheSkillThatWaits(int slot, bool isCast)
    {
        Ring ring = new(this, Unlucky, [Hero(Plain)], [Hero(Plain)]);
        ring.Cast(2);
        ring.Cast(slot);
        ring.Send(ring.Units[0], new Vector2(-9, 0));
        ring.Pass(1.4);
        Assert.Equal(isCast, ring.Units[0].Goal is null);
    }

    /// <summary>Clients would let him run on until the result comes up.</summary>
    [Fact]
    public void WhoeverRunsAsABattleIsDecidedStopsThere()
    {
        Ring ring = new(this, Unlucky, [Hero(Plain)], [Hero(Plain)]);
        var runner = ring.Units[0];
        ring.Send(runner, new Vector2(9, 0));
        runner.Fighter!.Kills = 3;
        ring.Pass(0.1);
        Assert.Null(runner.Goal);
    }

    /// <summary>Its ring is seen around it.</summary>
    [Theory]
    [InlineData(5.9f, true)]
    [InlineData(6.1f, false)]
    public void ASpringHelpsWhoeverStandsInItsRing(float away, bool helps)
    {
        var match = Open(GameType.GT_Solo, 8, Rules, new Always(Unlucky), isLed: false, [Hero(Plain)], [Hero(Plain)]);
        match.Fighters.ForEach(fighter => match.Receive(fighter, new C2S_GameLoaded()));
        var (unit, spring) = (match.Units[0], match.Field.Springs[0]);
        (unit.Place, unit.Life) = (new Vector2(spring.X, spring.Z + away), 1000);
        while (match.Fought < 2)
            match.Step();
        Assert.Equal(helps, unit.Life > 1000);
    }

    /// <summary>Who lies there after a long run is not helped by an enemy who ends what helps him.</summary>
    [Fact]
    public void WhatAUnitDoesToItselfIsNoHelp()
    {
        Ring ring = new(this, Unlucky, [Hero(Plain)], [Hero(100064)]);
        var (dazed, other) = (ring.Units[0], ring.Units[1]);
        ring.Cast(Match.UltimateSlot);
        ring.Pass(0.7);
        other.StatusEffects.Clear();
        (other.Place, other.BusyUntil) = (dazed.Place, 0);
        ring.Cast(3, other);
        ring.Pass(0.7);
        Assert.True(other.ReadyAt.ContainsKey(3));
        Assert.True(dazed.IsStunned);
    }

    /// <summary>The skill that felled the one before goes on, and reaches all around.</summary>
    [Fact]
    public void WhoeverFollowsInADeathMatchBeginsHisDuelUnhurt()
    {
        const int wait = 7;
        Dictionary<Unit, double> safe = [];
        for (var seed = 0; seed < 20; seed++)
        {
            var match = Open(GameType.GT_DeathMatch, 13, Rules, new Random(seed), isLed: true, Team(100033), Team(100014));
            while (match.Step() is null)
            {
                foreach (var unit in match.Units.Where(static unit => unit.IsOut))
                {
                    safe.TryAdd(unit, match.Units.Exists(static other => !other.IsAlive) ? match.Now + wait : 0);
                    if (match.Now < safe[unit])
                        Assert.Equal((unit.MaxLife, 0), (unit.Life, unit.StatusEffects.Count));
                }
            }
        }

        static IEnumerable<Card> Team(int hero) => Enumerable.Range(0, 5).Select(_ => HeroBook.Make(hero, Level));
    }

    [Fact]
    public void AFriendSurvivesOneDeadlyBlow()
    {
        Ring ring = new(this, Unlucky, [Hero(100082)], [Hero(Plain)]);
        var friend = ring.Units[0];
        friend.Life = 1;
        friend.StatusEffects.Add(new StatusEffect(StateKind.Healing, friend, 0, -1, double.MaxValue));
        ring.Blow(Match.UltimateSlot);
        ring.StrikeBack();
        Assert.InRange((double)friend.Life / friend.MaxLife, 0.14, 0.17);
        friend.Life = 1;
        ring.StrikeBack();
        Assert.False(friend.IsAlive);
    }

    /// <summary>Also those who fall to it.</summary>
    [Theory]
    [InlineData(100080, Match.UltimateSlot, StateKind.Attack)]
    [InlineData(100082, 3, StateKind.CriticalRate)]
    public void WhatGrowsWithEachEnemyHitCountsThemAll(int hero, int slot, StateKind gain)
    {
        double Gain(int enemies)
        {
            Ring ring = new(this, Unlucky, [Hero(hero)], Enumerable.Range(0, enemies).Select(static _ => Hero(Plain)));
            ring.Units[^1].Life = 1;
            ring.Cast(slot);
            ring.Pass(0.7);
            return ring.Units[0].Sum(gain);
        }
        Assert.Equal((true, 3), (Gain(1) > 0, Math.Round(Gain(3) / Gain(1), 3)));
    }

    /// <summary>All others take a common blow from it.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(60)]
    public void TheLastBlowForTheBadlyHurtGrowsOnlyForThem(int level)
    {
        var hero = Hero(100080);
        hero.Skills[1] = hero.Skills[1] / 100 * 100 + level;
        double Strike(double left, int slot)
        {
            Ring ring = new(this, Unlucky, [hero], [Hero(Plain)]);
            ring.Units[1].Life = (int)(ring.Units[1].MaxLife * left);
            return ring.Blow(slot);
        }
        var blow = Strike(left: 1, Match.AttackSlot);
        Assert.Equal(1, Strike(left: 1, slot: 3) / blow, 0.1);
        Assert.Equal(1.5 * HeroBook.SkillOf(hero.Skills[1])!.Param, Strike(left: 0.2, slot: 3) / blow, 0.3);
    }

    [Fact]
    public void AFullJarIsEmptiedByOneBlow()
    {
        Ring ring = new(this, Unlucky, [Hero(100079)], [Hero(Plain)]);
        var blows = Enumerable.Range(0, 5).Select(_ => ring.Blow()).ToList();
        Assert.Equal([3], Enumerable.Range(0, 5).Where(blow => blows[blow] > 1.5 * blows[0]));
    }

    /// <summary>Somebody whose life outlasts the test.</summary>
    private static Card Hero(int id, int extra = 0, int camp = 0)
    {
        const int life = 1_000_000;
        var hero = HeroBook.Make(id, Level);
        hero.Skills = [.. hero.Skills.Select(static skill => skill + 4)];
        HeroBook.Refresh(hero, new Strength());
        (hero.Life, hero.CurLife, hero.Critical, hero.Dodge, hero.CardCampType) = (life, life, 0, 0, (Card.CampType)camp);
        if (extra > 0)
            hero.ExtraSkills = [extra];
        return hero;
    }

    private Match Open(GameType type, int map, SkillBook rules, Random random, bool isLed, params IEnumerable<Card>[] sides)
    {
        var world = run.World.Content;
        List<IReadOnlyList<BattlePlayer>> players = [.. sides.Select(team => new[] { new BattlePlayer("", "", Level, [.. team], IsResident: isLed) })];
        FightGame.GameInfo game = new() { GameType = type, MapID = map, MaxFighterPerSide = 1, MaxHeroPerFighter = players.Max(static side => side[0].Team.Count), MaxSide = 2 };
        return new Match(1, new BattleOrder(game, players), world.Get<Dictionary<int, Battlefield>>("battlefields")[map], rules, random);
    }

    /// <summary>Lets three heroes fight three others.</summary>
    /// <returns>What is left of everybody, step by step.</returns>
    private IEnumerable<int> Fight(int hero, SkillBook rules, int seed)
    {
        var first = Make(hero);
        first.Dodge = 4000;
        var match = Open(GameType.GT_SingleTower, 8, rules, new Random(seed), isLed: true, [first, Make(100051), Make(Plain)], [Make(100051), Make(100007), Make(Plain)]);
        while (match.Now < 120 && match.Step() is null)
        {
            foreach (var unit in match.Units)
                yield return unit.Life;
        }

        static Card Make(int id)
        {
            var card = HeroBook.Make(id, Level);
            card.Skills = [.. card.Skills.Select(static skill => skill + 4)];
            return card;
        }
    }

    /// <summary>Two sides who stand beside each other and do nothing but what they are told and what they do by themselves.</summary>
    private sealed class Ring
    {
        private readonly Match match;

        public Ring(SkillEffectTests test, int luck, IEnumerable<Card> side, IEnumerable<Card> others)
        {
            match = test.Open(GameType.GT_SingleTower, 13, test.Rules, new Always(luck), isLed: false, side, others);
            match.Fighters.ForEach(fighter => match.Receive(fighter, new C2S_GameLoaded()));
            foreach (var unit in match.Units)
                (unit.Place, unit.BusyUntil) = (new Vector2(unit.Side * 1.5f, 0), unit == match.Units[0] ? 0 : double.MaxValue);
            Pass(6);
        }

        public List<Unit> Units => match.Units;

        public void Pass(double seconds)
        {
            for (var end = match.Now + seconds - 0.01; match.Now < end;)
            {
                match.Step();
            }
        }

        /// <summary>Sends somebody whose life counts hits to the others; he only stands there.</summary>
        public Unit AddFootman(float place, int side = 1)
        {
            var footman = match.Send(match.AddKind(HeroBook.Make(200111, 1)), side, new Vector2(place, 0), countsHits: true);
            footman.BusyUntil = double.MaxValue;
            return footman;
        }

        /// <summary>Sends a boss to the others, who acts by himself.</summary>
        public Unit AddBoss(Vector2 place) => match.Send(match.AddKind(HeroBook.Make(200161, 1)), 1, place, isBoss: true);

        /// <summary>Has a boss who does nothing else strike the ground around a place heavily, 3.5 m far.</summary>
        public void Threaten(float x, double later)
        {
            var boss = AddBoss(new Vector2(-10, 0));
            (boss.BusyUntil, boss.Threat) = (double.MaxValue, new Threat(boss.Skills.Keys.First(), Units[0], new Vector2(x, 0), 3.5f, match.Now + later));
        }

        /// <summary>Builds the side of the first one a tower.</summary>
        public Unit AddTower()
        {
            match.Build(new Battlefield.Tower(0, 1, 200117, 0, 2, 1), lives: 1);
            Units[^1].BusyUntil = double.MaxValue;
            return Units[^1];
        }

        /// <summary>Has somebody use a slot, if not the first one.</summary>
        public void Cast(int slot, Unit? unit = null) => match.Obey(unit ?? Units[0], new C2S_ActorCastSkill { SkillID = slot, X = 1 });

        public void Send(Unit unit, Vector2 goal) => match.Obey(unit, new C2S_ActorMoveTo { X = goal.X, Z = goal.Y });

        public void Stun(Unit unit) => match.Afflict(unit, new StatusEffect(StateKind.Stun, unit, 0, -1, match.Now + 1));

        /// <summary>Lets the first one strike whoever stands before him.</summary>
        /// <returns>What it has cost the first of the others.</returns>
        public int Blow(int slot = Match.AttackSlot)
        {
            var target = Units.Find(static unit => unit.Side == 1)!;
            var life = target.Life;
            Cast(slot);
            Pass(0.7);
            match.Obey(Units[0], new C2S_ActorStopMove());
            Pass(0.8);
            return life - target.Life;
        }

        /// <summary>Lets the first one cast a skill, and tells which of the others it has hurt.</summary>
        public List<bool> WhoIsStruck(int slot)
        {
            var lives = Units.ConvertAll(static unit => unit.Life);
            Blow(slot);
            return [.. Units.Where(static unit => unit.Side == 1).Select(unit => unit.Life < lives[unit.Index])];
        }

        /// <summary>Lets the first of the others strike the first one.</summary>
        /// <returns>What it has cost him.</returns>
        public int StrikeBack()
        {
            var (struck, other) = (Units[0], Units.Find(static unit => unit.Side == 1)!);
            var life = struck.Life;
            (struck.BusyUntil, other.BusyUntil) = (double.MaxValue, 0);
            Cast(Match.AttackSlot, other);
            Pass(0.7);
            other.BusyUntil = double.MaxValue;
            return life - struck.Life;
        }
    }
}
