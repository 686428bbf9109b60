/*
 * Drives hits through onHit and its siblings and checks what they cost, whom they reach and what
 * they report. Axe attacks and Doom is the target, both HookedUnits with 1000 life, and most tests
 * strike through the helper Strike. Order is checked through the arena's trace, a list of text
 * lines that the units' Notes and the witnesses of the outer interfaces can share. The constructor
 * builds a new arena for each test and Dispose ends it.
 */
using System.Numerics;
using ClientCore;
using Engine;

namespace Game.Tests;

public sealed class HitTests : IDisposable
{
    /// <summary>
    /// Handed to the arena as its source of chance, so a test can choose the next roll through
    /// Roll.
    /// </summary>
    private readonly Dice dice = new();
    private readonly Arena arena;
    private readonly ActorBase axe;
    private readonly ActorBase doom;

    public HitTests()
    {
        arena = new Arena(random: dice);
        // A StealLife of 1000 gives back a tenth of the damage: 85 for a hit of 850.
        axe = arena.Place<HookedUnit>("Axe", ActorType.AT_Self, Vector3.Zero, card => card.StealLife = 1000);
        doom = arena.Place<HookedUnit>("Doom", ActorType.AT_Enemy, new Vector3(2, 0, 0));
    }

    public void Dispose() => arena.Dispose();

    [Fact]
    public void AHitGoesItsWayInOrder()
    {
        // The witnesses write their calls into the same list as the units, which is what makes the
        // order between game, interface and server visible.
        arena.Battle.Dungeon = Witness.Of<IDungeonManager>(arena.Trace, ("CurDungeon", new Dungeon()));
        arena.Battle.Errand = new GuildBossErrand(Witness.Of<IGuildDungeon>(arena.Trace));
        GameManager.Instance.mFightUI = Witness.Of<IFightUI>(arena.Trace);
        GameManager.Instance.mFightFontUI = Witness.Of<IFightFontUI>(arena.Trace);
        ((HookedUnit)axe).Notes = ((HookedUnit)doom).Notes = arena.Trace;
        (doom.mIsBoss, doom.mNeedMonitorLife, doom.mMonitorLife) = (true, true, [5000, 2000]);
        // Axe needs room for the stolen life; the second half of the test shows what is left out
        // when it has none.
        axe.Info.Life = 500;
        // Drops what the set-up has written, as the whole list is compared below.
        arena.Trace.Clear();

        // This leaves Doom with 150 of 1000 life, which passes both entries of mMonitorLife at
        // once; hence the two onMonitorEnemyLoseLife lines.
        Strike(850, isCritical: true);
        Assert.Equal(
        [
            "onEnemyJoinFight(Doom)", "Doom shields against 850", "Axe hits Doom 850",
            "Axe drinks from 850", "setHeal(85, Axe, False)", "Axe receives 85", "Axe heals 85", "UpdateLifeBar(Axe)",
            "mIsHealed(True)", "Axe gained 85",
            "SyncBossLife(850)", "onTriggerMonsterHp(Doom)", "onMonitorEnemyLoseLife(Doom)", "onMonitorEnemyLoseLife(Doom)",
            "setDamage(850, Doom, True)", "UpdateLifeBar(Doom)", "updateBossLifeBar(Doom)",
        ], arena.Trace);

        // At full life Axe still receives the 85, but no heal, life bar or gain is reported for
        // it.
        axe.Info.Life = axe.Info.MaxLife;
        arena.Trace.Clear();
        // The second 850 exceeds the 150 that are left, so the chain runs on into the death.
        // Joining the fight and the two monitored marks are not reported again.
        Strike(850);
        Assert.Equal(
        [
            "Doom shields against 850", "Axe hits Doom 850",
            "Axe drinks from 850", "setHeal(85, Axe, False)", "Axe receives 85",
            "SyncBossLife(850)", "onTriggerMonsterHp(Doom)", "setDamage(850, Doom, False)",
            "Doom looks death in the eye", "UpdateLifeBar(Doom)", "updateBossLifeBar(Doom)",
            "Doom dies", "Doom ends its cast", "Doom puts its effects away",
            "Doom puts its effects away", "CheckHaveRebrith(Doom)",
            "Axe sees Doom die", "Axe killed Doom", $"checkHeroDead({doom.Object.Id}, Axe)", "setActorHeadIconGray(Doom, True)",
            "onChangeOneEndlessMember(<2, 0.1, 0>, AT_Enemy, Doom)", "Doom falls",
        ], arena.Trace);
    }

    [Theory]
    [InlineData(true, "setDamage(10, Doom, False)")]
    [InlineData(false, "setSmallDamage(10, Doom, False)")]
    public void ASkillHasALargerNumberThanABlow(bool isSkill, string number)
    {
        GameManager.Instance.mFightFontUI = Witness.Of<IFightFontUI>(arena.Trace);

        Strike(10, isSkill);

        // Single also proves that just one of the two kinds of number is shown for a hit.
        Assert.Equal(number, Assert.Single(arena.Trace, static line => line.Contains("Damage(")));
    }

    [Fact]
    public void AFlinchEndsTheBlowThatItInterrupts()
    {
        (doom.mIsPlayHitAnim, doom.mIsHero) = (true, false);
        // Doom has to be in the middle of a blow, which the next line confirms, or the flinch
        // would have nothing to interrupt.
        doom.onCommonAttack(axe.Object, 0);
        Assert.False(doom.IsNoAttackAction());
        doom.onHit(axe, -1, false, 10, false, false, 1, false);
        Assert.Equal("hurt", doom.mAnimator!.Tag);
        // Long enough for the flinch to run out. Doom must then stand and be free to attack, not
        // go on with the interrupted blow.
        arena.Advance(0.6);
        Assert.Equal(("stand", true), (doom.mAnimator.Tag, doom.IsNoAttackAction()));
    }

    [Fact]
    public void WhatIsRefusedCostsNoLife()
    {
        (string Reason, bool SkillsPass, bool BlowsPass, Action Begin, Action End)[] cases =
        [
            ("counted", false, false, () => doom.mHitImmuneCount = 2, () => Assert.Equal(0, doom.mHitImmuneCount)),
            ("everything", false, false, () => doom.mIsAllStateImmune = true, () => doom.mIsAllStateImmune = false),
            ("blows", true, false, () => doom.mIsPhysicalImmune = true, () => doom.mIsPhysicalImmune = false),
            ("skills", false, true, () => doom.mIsSkillImmune = true, () => doom.mIsSkillImmune = false),
            ("only skills", true, false, () => doom.mIsBlockAttackState = true, () => doom.mIsBlockAttackState = false),
            ("a tower", false, false, () => doom.mType = ActorType.AT_EnemyTower, () => doom.mType = ActorType.AT_Enemy),
            ("a puppet", false, false, () => doom.isPuppetTarget = true, () => doom.isPuppetTarget = false),
            ("over", false, false, static () => Battle.Current!.Ending.Decide(isWon: true), static () => Battle.Current!.Ending = new Ending()),
            ("replayed", false, false, () => Global.isPvPBattle = true, () => Global.isPvPBattle = false),
            ("blocks", true, false, () => Learn(Skill.Type.T_PassiveTriggerBlock), doom.mExtraSkills.Clear),
            ("no skill", false, true, () => Learn(Skill.Type.T_PassiveTriggerSkiImm), doom.mExtraSkills.Clear),
            ("nothing", true, true, () => { }, () => { }),
        ];
        // Each case strikes twice, first with a skill and then with a blow, and looks at each loss
        // by itself. For "counted" the two strikes use up the count of 2, which its End asserts.
        foreach (var (reason, skillsPass, blowsPass, begin, end) in cases)
        {
            // Restored for each case, since the comparisons below assume a start at 1000.
            doom.Info.Life = 1000;
            begin();
            Strike(10, isSkill: true);
            // The blow is measured against this value and not against 1000, or a skill that passed
            // would make a refused blow look as if it had passed.
            var afterSkill = doom.Info.Life;
            Strike(10, isSkill: false);
            end();
            Assert.Equal((reason, skillsPass, blowsPass), (reason, afterSkill < 1000, doom.Info.Life < afterSkill));
        }

        doom.mIsAllStateImmune = true;
        doom.Info.Life = 1000;
        // The same immunity refuses both strikes in the table, but this entry point goes past it:
        // 1000 - 10 = 990.
        doom.onHitIgnoreImmune(axe, 7, true, 10, false, false, 1, false);
        Assert.Equal(990, doom.Info.Life);

        void Learn(Skill.Type type)
        {
            arena.Advance(0.1);
            doom.mExtraSkills = [new Skill { SkillType = type, Percent = 2, ColdDown = 5 }];
        }
    }

    [Fact]
    public void TheBlindMissUnlessTheyMustHit()
    {
        // A roll below 5000 misses, so 4999 and 5000 are the two sides of the border.
        axe.Add<BlingdingState>().mBlingdingNumber = 5000;
        ((HookedUnit)doom).Notes = arena.Trace;
        arena.Trace.Clear();
        dice.Roll = 4999;
        Strike(10);
        Assert.Equal(["Axe misses Doom", "Doom dodges"], arena.Trace);
        dice.Roll = 5000;
        Strike(10);
        // The lowest roll would miss for a blind attacker; mustHitState is what lets this strike
        // land. With the one at 5000 that makes two hits of 10, hence 980.
        dice.Roll = 0;
        axe.Add<mustHitState>();
        Strike(10);
        Assert.Equal(980, doom.Info.Life);
    }

    [Fact]
    public void ProtectorsTakeHitsButNotInCircles()
    {
        var lich = arena.Dummy("Lich", ActorType.AT_Enemy, new Vector3(3, 0, 0));
        (doom.mOnHitChangeActor, lich.mOnHitChangeActor) = (lich, doom);
        // Both protect each other for one second from now. If a redirected hit were redirected
        // again, it would go back and forth between them without end; instead Lich keeps the 100.
        doom.mOnHitChangeTime = lich.mOnHitChangeTime = (float)arena.Runtime.Clock.Time + 1;
        Strike(100);
        Assert.Equal((1000, 900), (doom.Info.Life, lich.Info.Life));
        // The second is over, so Doom takes the hit itself, and its expired protector is cleared
        // to null.
        arena.Advance(1.1);
        Strike(100);
        Assert.Equal((900, 900, null), (doom.Info.Life, lich.Info.Life, doom.mOnHitChangeActor));
    }

    [Fact]
    public void AMarkExplodesOnceOnEverybodyAround()
    {
        // Lich stands 2 from Doom and is caught by the explosion; Lina stands 10 away and is not.
        var near = arena.Dummy("Lich", ActorType.AT_Enemy, new Vector3(4, 0, 0));
        var far = arena.Dummy("Lina", ActorType.AT_Enemy, new Vector3(12, 0, 0));
        var mark = doom.Add<hitAndExplodeState>();
        mark.mCaster = axe;
        // An EffectNumber of 20000 doubles the damage of the caster: 253 becomes 506.
        mark.mSkill = new Skill { ID = 9, Percent = 5, Param = 1, EffectNumber = 20000 };
        axe.Info.Damage = 450;
        // Sets off the mark. Doom takes the explosion and the strike, 1000 - 506 - 100 = 394,
        // while Lich takes only the explosion.
        Strike(100);
        // 450 against a defence of 100 are 253.
        Assert.Equal((1000 - 506 - 100, 1000 - 506, 1000), (doom.Info.Life, near.Info.Life, far.Info.Life));
        // The mark is used up by its explosion, so a later hit can't set it off again.
        Assert.Null(doom.Get<hitAndExplodeState>());
    }

    [Fact]
    public void AnExplosionThatKillsLeavesNothingToHit()
    {
        var mark = doom.Add<hitAndExplodeState>();
        (mark.mCaster, mark.mSkill) = (axe, new Skill { ID = 9, Param = 1, EffectNumber = 900_000 });
        // The explosion comes before the strike that set it off. As it kills Doom, that strike
        // must not be reported as a hit, nor Doom die twice.
        Strike(100);
        Assert.Single(arena.Trace, "Doom dies");
        Assert.DoesNotContain("Axe hits Doom 100", arena.Trace);
    }

    [Fact]
    public void LanesTakeOneLifeAndTheirUnitsAShare()
    {
        doom.mIsMobaMode = true;
        // With the target in this mode a hit costs one life whatever its damage: 300 takes 1000 to
        // 999.
        Strike(300);
        Assert.Equal(999, doom.Info.Life);
        (axe.mIsMobaMode, axe.Info.Damage, doom.mIsMobaMode) = (true, 500, false);
        // Now the attacker is in that mode, and a tenth of its Damage of 500 counts instead of the
        // 300: 999 - 50 = 949.
        Strike(300);
        Assert.Equal(949, doom.Info.Life);
        doom.ironDefenseState = true;
        axe.mIsMobaMode = false;
        // ironDefenseState brings the hit down to one life again, 949 to 948.
        Strike(300);
        Assert.Equal(948, doom.Info.Life);
    }

    [Fact]
    public void SomeSurviveTheirLastHit()
    {
        var resistance = doom.Add<resistDeathState>();
        resistance.mEffectNumber = 0.3f;
        // The state catches the deadly hit at 0.3 of 1000 life and marks itself as triggered.
        Strike(5000);
        Assert.Equal((300, true), (doom.Info.Life, resistance.mTriggered));
        Global.isInGuideDungeon = true;
        // The state does not catch a second hit; here it is the guide dungeon that leaves one
        // life. Once that flag is off, the third strike kills.
        Strike(5000);
        Assert.Equal((1, true), (doom.Info.Life, doom.mIsAlive));
        // The flag is static and outlives the arena, so it has to be put back.
        Global.isInGuideDungeon = false;
        Strike(5000);
        Assert.False(doom.mIsAlive);
    }

    [Fact]
    public void TheTowerKeepsTheLifeThatHeroesHaveLeft()
    {
        arena.Trace.Clear();
        arena.Battle.Errand = new EndlessTowerErrand(Witness.Of<IEndlessTower>(arena.Trace));
        axe.Add<resistDeathState>().mEffectNumber = 0.5f;
        // Resistance stops this hit at 500, the heal makes it 600, and the second hit finds the
        // resistance used up and ends at 0. Each change is passed to the tower once.
        axe.onHit(doom, -1, false, 3000, false, false, 1, false);
        axe.onHeal(null, 100, false, false, false);
        axe.onHit(doom, -1, false, 3000, false, false, 1, false);
        Assert.Equal(
            ["ChangeTeamHp(1, 500)", "ChangeTeamHp(1, 600)", "ChangeTeamHp(1, 0)"],
            arena.Trace.Where(static line => line.StartsWith("ChangeTeamHp", StringComparison.Ordinal)));
    }

    [Fact]
    public void HitsOfThePlayersSideAreKeptForTheServer()
    {
        var records = GameManager.Instance.singleRecord;
        doom.mExtraSkills = [];
        (axe.Info.CriticalMulti, doom.Info.DamageResist) = (5000, 0.5f);
        // The damage given to onHit is recorded as the final one: the 1.5 from a CriticalMulti of
        // 5000 and the resistance of 0.5 are noted beside it, not applied to the 100 again.
        Strike(100, isCritical: true);
        var record = Assert.Single(records);
        Assert.Equal(
            (7, 100, 100, 0.5f, 1.5f, 100),
            (record.mSkillId, record.mBaseDamage, record.mDefense, record.mDamageResist, record.mCritical, record.mFinalDamage));

        // None of these three adds a record: a lasting hit with the last argument true, a hit on
        // the player's own unit, and a hit without an attacker.
        doom.onDotHitEx(axe, true, 7, 10, false, false, false, 1, true);
        axe.onHit(doom, 7, true, 10, false, false, 1, false);
        doom.onHit(null, -1, false, 10, false, false, 1, false);
        Assert.Single(records);
        doom.onDotHit(axe, 8, 3, 10, false, false);
        Assert.Equal((2, 8, 3), (records.Count, records[1].mSkillId, records[1].mAttackId));
        // With the two records already kept, these 18 make 20, at which the list is emptied.
        for (var i = 0; i < 18; i++)
            Strike(1);
        Assert.Empty(records);
        var fight = GameManager.Instance.DungeonFight;
        // Both lasting hits count as damage dealt though one wasn't recorded, and the hit without
        // an attacker counts for nobody. The 10 taken is the hit on Axe.
        Assert.Equal((100 + 10 + 10 + 18, 10), (fight.TotalDamage, fight.TotalOnHit));

        arena.Battle.Errand = new ArenaErrand();
        Strike(50);
        var (own, other) = (GameManager.Instance.ArenaFight, GameManager.Instance.ArenaEnemyFight);
        // In the arena one hit is entered twice, as damage dealt on the own side and as damage
        // taken on the other.
        Assert.Equal((50, 0, 0, 50), (own.TotalDamage, own.TotalOnHit, other.TotalDamage, other.TotalOnHit));
    }

    [Fact]
    public void SomePassivesHelpButLetTheHitPass()
    {
        arena.Advance(0.1);
        doom.mExtraSkills =
        [
            new Skill { SkillType = Skill.Type.T_PassiveHiddenWeaknesses, Percent = 2, ColdDown = 5, EffectNumber = 1000 },
            new Skill { SkillType = Skill.Type.T_PassiveTriggerImm, Percent = 2, ColdDown = 5, EffectTime = 3 },
        ];
        Strike(10);
        // The first passive adds 100 life and the hit still takes its 10, so Doom ends above the
        // 1000 it began with.
        Assert.Equal(1090, doom.Info.Life);
        Assert.NotNull(doom.Get<skiImmuneState>());
    }

    [Fact]
    public void AnOrdinaryHitLeavesNoGarbage()
    {
        // The trace that the arena keeps would count.
        Battle.Begin();
        var attacker = arena.Dummy("Axe", ActorType.AT_Self, Vector3.Zero);
        // Life for far more than the 1200 hits of 10 that follow, so no death falls into the
        // measurement.
        var target = arena.Dummy("Doom", ActorType.AT_Enemy, new Vector3(2, 0, 0), card => card.Life = card.CurLife = 1_000_000);
        // Warms up, so that only what each further hit allocates is counted.
        Hit(200);
        var before = GC.GetAllocatedBytesForCurrentThread();
        Hit(1000);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);

        void Hit(int times)
        {
            for (var i = 0; i < times; i++)
                target.onHit(attacker, 7, true, 10, false, true, 1, false);
        }
    }

    /// <summary>
    /// Axe hits Doom with skill 7, and the damage is taken from its life as given unless a state
    /// steps in.
    /// </summary>
    private void Strike(int damage, bool isSkill = true, bool isCritical = false) =>
        doom.onHit(axe, 7, isSkill, damage, isCritical, false, 1, false);
}
