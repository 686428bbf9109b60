/*
 * Puts monsters from the card tables into an arena among dummies and checks what their own skills
 * do to life, attack and states. Place builds a monster from its row and registers its skills for
 * the battle, then a test starts a skill or lets a passive run, moves the clock with Advance and
 * often moves a dummy before the skill lands. Monsters are placed as AT_Enemy, so AT_Self and
 * AT_Friend dummies are their opponents and AT_Enemy dummies their companions. Expected amounts
 * come through Share from the same skill data the monsters use, so these follow the tables.
 */
using System.Numerics;
using ClientCore;
using World;

namespace Game.Tests;

/// <summary>Monsters of the campaign with the skills of their own rows.</summary>
public sealed class MonsterRowTests : IDisposable
{
    /// <summary>
    /// xUnit makes a new instance for each test and data row, so clocks and units are not carried
    /// over.
    /// </summary>
    private readonly Arena arena = new();

    public void Dispose() => arena.Dispose();

    [Fact]
    public void AStruckKegRunnerBurstsAndHurtsWhoStaysInTheRing()
    {
        var runner = Place(200020, Vector3.Zero);
        var near = arena.Dummy("near", ActorType.AT_Self, new(2, 0, 0));
        var far = arena.Dummy("far", ActorType.AT_Friend, new(7, 0, 0));
        arena.Advance(3);
        // A blow of 1 is enough to light him. Three seconds later nobody is hurt yet; one more
        // second kills him and hurts "near" at 2, but not "far" at 7.
        runner.onHit(near, -1, false, 1, false, false, 1, false);
        arena.Advance(3);
        Assert.Equal((true, 1000), (runner.mIsAlive, near.Info.Life));
        arena.Advance(1);
        Assert.Equal((false, 1000 - Share(20200401), 1000), (runner.mIsAlive, near.Info.Life, far.Info.Life));
    }

    [Fact]
    public void AShamanHealsThoseAroundHim()
    {
        Place(200016, Vector3.Zero);
        var friend = arena.Dummy("friend", ActorType.AT_Enemy, new(3, 0, 0));
        friend.Info.Life = 500;
        arena.Advance(2);
        // Dummies begin with 1000 lives and EffectNumber counts ten-thousandths, so 2000 would
        // heal 200.
        Assert.Equal(500 + Share(20160401), friend.Info.Life);
    }

    [Fact]
    public void AWarlordRaisesHisAxeLongEnoughToRunAway()
    {
        var lord = Place(200019, Vector3.Zero);
        lord.mIsBoss = true;
        var stays = arena.Dummy("stays", ActorType.AT_Self, new(0, 0, 3));
        var runs = arena.Dummy("runs", ActorType.AT_Friend, new(0, 0, -3));
        var footman = arena.Dummy("footman", ActorType.AT_Enemy, new(5, 0, 0));
        arena.Advance(2);
        // The companion is stronger before a skill is cast, so this comes from a passive.
        Assert.Equal(1.2f, footman.Get<damageIncreaseState>()!.increasePer);
        lord.onSkillAttack(2, stays.Object);
        arena.Advance(1.9);
        Assert.Equal((true, 1000), (lord.mIsCharge, stays.Info.Life));
        // He leaves during the charge, from 3 to 8 away. That he keeps his 1000 lives shows that
        // places count when the axe falls, not when it is raised.
        runs.Object.Position = new(0, 0, -8);
        arena.Advance(1);
        Assert.True(stays.Info.Life < 1000);
        Assert.Equal(1000, runs.Info.Life);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void TheShipOfEbbleyComesUnlessAStunStopsHisWhistle(bool isStunned)
    {
        var captain = Place(200261, Vector3.Zero);
        captain.mIsBoss = true;
        var near = arena.Dummy("near", ActorType.AT_Self, new(0, 0, 3));
        var crew = arena.Dummy("crew", ActorType.AT_Enemy, new(2, 0, 0));
        arena.Advance(1);
        captain.onSkillAttack(10, near.Object);
        arena.Advance(2);
        // The stun has to come while he still whistles, two seconds into the skill; later it could
        // not stop the ship.
        if (isStunned)
            captain.GetOrAdd<stunsState>().setState(1, 1, true);
        arena.Advance(2.5);
        // Both halves follow the stun: with it "near" is unhurt and the crew gets no immunity,
        // without it both happen.
        Assert.Equal((isStunned, isStunned), (near.Info.Life == 1000, !crew.mIsStateImmune));
    }

    [Fact]
    public void SistersHealEachOtherButNotThemselves()
    {
        var (one, other) = (Place(200300, Vector3.Zero), Place(200300, new(3, 0, 0)));
        one.Info.Life = other.Info.Life = 500;
        arena.Advance(2);
        // Exactly one share each: a sister who also healed herself would have two.
        Assert.Equal((500 + Share(20300401), 500 + Share(20300401)), (one.Info.Life, other.Info.Life));
        other.onHit(null, -1, false, 5000, false, false, 1, false);
        one.Info.Life = 500;
        // Six seconds are well beyond the two in which the first healing came, so a sister who
        // counted herself would show it here.
        arena.Advance(6);
        Assert.Equal(500, one.Info.Life);
    }

    [Fact]
    public void WhoHearsThePriorHasNoSkillsAndMakesHimStronger()
    {
        var prior = Place(200302, Vector3.Zero);
        prior.mIsBoss = true;
        var stays = arena.Dummy("stays", ActorType.AT_Self, new(0, 0, 3));
        var runs = arena.Dummy("runs", ActorType.AT_Friend, new(0, 0, -3));
        arena.Advance(1);
        prior.onSkillAttack(10, stays.Object);
        arena.Advance(2);
        Assert.True(prior.mIsCharge);
        // Both stood 3 away when he began; only the one who stays within hearing is silenced.
        runs.Object.Position = new(0, 0, -10);
        arena.Advance(2);
        Assert.Equal((true, false), (stays.Get<forbiddenState>() is not null, runs.Get<forbiddenState>() is not null));
        Assert.Equal(1.15f, prior.Get<damageIncreaseState>()!.increasePer);
    }

    [Fact]
    public void RightBelowTheBellItIsQuiet()
    {
        var ringer = Place(200380, Vector3.Zero);
        var below = arena.Dummy("below", ActorType.AT_Self, new(0, 0, 2));
        var runsAway = arena.Dummy("runs away", ActorType.AT_Friend, new(0, 0, -2));
        var far = arena.Dummy("far", ActorType.AT_Friend, new(0, 0, -11));
        arena.Advance(3);
        ringer.onSkillAttack(2, below.Object);
        arena.Advance(2);
        // He starts as near as "below", at 2, and steps out to 6 before the bell sounds. Only this
        // middle distance is hit: 2 is too near and 11 too far.
        runsAway.Object.Position = new(0, 0, -6);
        arena.Advance(2);
        Assert.Equal((1000, true, 1000), (below.Info.Life, runsAway.Info.Life < 1000, far.Info.Life));
    }

    /// <summary>Who was alone when he was chosen has time to find company.</summary>
    [Theory]
    [InlineData(1, false)]
    [InlineData(6, true)]
    public void ASnufferPutsOutWhoStaysAlone(float gap, bool isHit)
    {
        var snuffer = Place(200400, Vector3.Zero);
        var (one, other) = (arena.Dummy("one", ActorType.AT_Self, new(0, 0, 3)), arena.Dummy("other", ActorType.AT_Friend, new(1, 0, 3)));
        var alone = arena.Dummy("alone", ActorType.AT_Friend, new(0, 0, -6));
        arena.Advance(3);
        snuffer.onSkillAttack(2, one.Object);
        arena.Advance(2);
        // "other" stands at x = 1, so a gap of 1 puts him at x = 2 with company, and a gap of 6 at
        // x = 7, alone.
        alone.Object.Position = other.Object.Position + new Vector3(gap, 0, 0);
        arena.Advance(2);
        Assert.Equal((1000, 1000, isHit), (one.Info.Life, other.Info.Life, alone.Info.Life < 1000));
    }

    [Fact]
    public void ACollectorKeepsSomebodysStrengthUntilHeIsStruck()
    {
        var collector = Place(200361, Vector3.Zero);
        var weak = arena.Dummy("weak", ActorType.AT_Friend, new(0, 0, 2));
        var strong = arena.Dummy("strong", ActorType.AT_Self, new(0, 0, 5));
        (weak.Info.Damage, strong.Info.Damage) = (100, 200);
        arena.Advance(3);
        // The skill is aimed at "weak", yet "strong" with his 200 is the one who loses: about
        // three fifths, with a point of room for rounding.
        collector.onSkillAttack(2, weak.Object);
        arena.Advance(20);
        Assert.Equal(100, weak.getCurDamage());
        Assert.InRange(strong.getCurDamage(), 79, 80);
        collector.onHit(weak, -1, false, 1, false, false, 0, false);
        arena.Advance(1.5);
        Assert.Equal(200, strong.getCurDamage());
    }

    /// <summary>What a skill takes or gives of a thousand lives.</summary>
    private static int Share(int skill) => (int)HeroBook.SkillOf(skill)!.EffectNumber / 10;

    /// <summary>
    /// Places a monster by its template id, with the model, name and skills of that row.
    /// </summary>
    private ActorBase Place(int id, Vector3 at)
    {
        var row = TestTables.All.Of<CardTemplateSet>().getCardTemplate(id);
        return arena.Place(row.ModelUrl, row.Name, ActorType.AT_Enemy, at, card =>
        {
            // Zero marks an empty skill slot in the row.
            foreach (var skill in row.Skills.Where(static skill => skill != 0))
            {
                // The card gets the id even when HeroBook has no such skill; only known ones are
                // registered in the battle data.
                card.Skills.Add(skill);
                if (HeroBook.SkillOf(skill) is { } known)
                    Global.battleData!.Skills[skill] = known;
            }
        });
    }
}
