/*
 * Checks units made of two heroes who change places. The first test uses a plain recorder to show
 * how clip events of either model reach the unit; the others put real kits on a KitStage and
 * compare what casts, changes and dodges leave on the unit and its targets. Heroes change through
 * onJumpInA and onJumpInB or by the ultimate under key 10, so which one fights depends on the
 * calls before. The first hero is in front when a stage begins.
 */
using System.Numerics;
using Engine;

namespace Game.Tests;

public sealed class CoupleTests
{
    [Fact]
    public void BothModelsOfACoupleTellItWhatTheirClipsCall()
    {
        using var arena = new Arena();
        var couple = arena.Place<Couple>("couple", ActorType.AT_Self, Vector3.Zero);
        new SceneObject("first", couple.Object).Add<CoupleScriptA>();
        new SceneObject("second", couple.Object).Add<CoupleScriptB>();
        foreach (var model in (string[])["first", "second"])
        {
            var clip = couple.Object.Child(model)!;
            clip.Send("onCastSkill");
            clip.Send("playSkillEffects", 2);
            // Sent by one model, this brings in the other: the first leads to onJumpInB, the
            // second to onJumpInA.
            clip.Send("onOtherJumpIn");
            // Leaves no entry in Heard, hence four entries from five events per model.
            clip.Send("startRush");
            clip.Send("onCastEnd");
        }

        Assert.Equal(["casts True", "effect 2 of the first", "second jumps", "ends", "casts False", "effect 2 of the second", "first jumps", "ends"], couple.Heard);
    }

    /// <summary>
    /// A row gives kit, hero, skill key and outcome. In the outcome a target is followed by its
    /// hits and then its states: "close 700 stunsState slowed" is one hit of 700 and two states.
    /// Targets left out got neither, and "friend" appears with states alone.
    /// </summary>
    [Theory]
    [InlineData("DorvelAndQuiltra", true, 1, "close 175")]
    [InlineData("DorvelAndQuiltra", true, 2, "close 350, ahead 350, hidden 350")]
    [InlineData("DorvelAndQuiltra", true, 3, "close 700 stunsState DorvelQuiltraCoupleState, ahead 700 stunsState DorvelQuiltraCoupleState, hidden 700 stunsState DorvelQuiltraCoupleState")]
    [InlineData("DorvelAndQuiltra", true, 10, "close 1050 2346 defenseState, ahead 1050 defenseState, hidden 1050 2346 defenseState")]
    [InlineData("DorvelAndQuiltra", false, 1, "close 350")]
    [InlineData("DorvelAndQuiltra", false, 2, "close 700, left 700, behind 700, ahead 700, hidden 700")]
    [InlineData("DorvelAndQuiltra", false, 3, "close 280 280 280 280 280, hidden 280 280 280 280 280")]
    [InlineData("DorvelAndQuiltra", false, 10, "close 2100 1173 defenseState, ahead 1050 defenseState, hidden 2100 1173 defenseState")]
    [InlineData("VerritAndLirre", true, 1, "close 175")]
    [InlineData("VerritAndLirre", true, 2, "close 350, ahead 350, hidden 350")]
    [InlineData("VerritAndLirre", true, 3, "close 700 stunsState, ahead 700 stunsState, hidden 700 stunsState")]
    [InlineData("VerritAndLirre", true, 10, "close 1050 1374, left 1050, behind 1050, ahead 1050 1374, hidden 1050 1374, friend damageIncreaseState defenseState")]
    [InlineData("VerritAndLirre", false, 1, "close 175")]
    [InlineData("VerritAndLirre", false, 2, "close 350, ahead 350, hidden 350")]
    [InlineData("VerritAndLirre", false, 3, "close 700 slowed, ahead 700 slowed, hidden 700 slowed")]
    [InlineData("VerritAndLirre", false, 10, "close 1050 1050, left 1050, behind 1050, ahead 1050 1050, hidden 1050 1050, friend defenseState damageIncreaseState")]
    [InlineData("EbbrinAndTollume", true, 1, "close 175, friend damageIncreaseState")]
    [InlineData("EbbrinAndTollume", true, 2, "close 350 slowed, ahead 350 slowed, hidden 350 slowed, friend damageIncreaseState")]
    [InlineData("EbbrinAndTollume", true, 3, "close 700 stunsState slowed, left 700 stunsState slowed, "
        + "behind 700 stunsState slowed, ahead 700 stunsState slowed, hidden 700 stunsState slowed, friend damageIncreaseState")]
    [InlineData("EbbrinAndTollume", true, 10, "close 1050 1050 slowed damageIncreaseState, left 1050 slowed, "
        + "behind 1050 slowed, ahead 1050 slowed, hidden 1050 damageIncreaseState, friend damageIncreaseState")]
    [InlineData("EbbrinAndTollume", false, 1, "close 175, friend defenseState")]
    [InlineData("EbbrinAndTollume", false, 2, "close 350 damageIncreaseState, left 350 damageIncreaseState, behind 350 damageIncreaseState, hidden 350 damageIncreaseState, friend defenseState")]
    [InlineData("EbbrinAndTollume", false, 3, "close 700 damageIncreaseState, left 700 damageIncreaseState, behind 700 damageIncreaseState, hidden 700 damageIncreaseState, friend defenseState")]
    [InlineData("EbbrinAndTollume", false, 10, "close 1050 1050 damageIncreaseState slowed, left 1050 slowed, "
        + "behind 1050 slowed, hidden 1050 damageIncreaseState, friend defenseState damageIncreaseState")]
    [InlineData("SollitAndDreskin", true, 1, "close 175")]
    [InlineData("SollitAndDreskin", true, 2, "close 350 forceAttackState, left 350 forceAttackState, "
        + "behind 350 forceAttackState, ahead 350 forceAttackState, hidden 350 forceAttackState, tower forceAttackState")]
    [InlineData("SollitAndDreskin", true, 3, "close 700, left 700, behind 700, ahead 700, hidden 700")]
    [InlineData("SollitAndDreskin", true, 10, "close 1050 1050 stunsState BlingdingState damageIncreaseState, left 1050 stunsState damageIncreaseState, "
        + "behind 1050 stunsState damageIncreaseState, ahead 1050 stunsState damageIncreaseState, hidden 1050 1050 stunsState BlingdingState damageIncreaseState")]
    [InlineData("SollitAndDreskin", false, 1, "close 175 damageIncreaseState, left damageIncreaseState, behind damageIncreaseState, ahead damageIncreaseState, hidden damageIncreaseState")]
    [InlineData("SollitAndDreskin", false, 2, "close 350 damageIncreaseState, left damageIncreaseState, behind damageIncreaseState, ahead 350 damageIncreaseState, hidden 350 damageIncreaseState")]
    [InlineData("SollitAndDreskin", false, 3, "close 700 damageIncreaseState, left damageIncreaseState, behind damageIncreaseState, ahead damageIncreaseState, hidden 700 damageIncreaseState")]
    [InlineData("SollitAndDreskin", false, 10, "close 1050 1050 damageIncreaseState BlingdingState stunsState, left 1050 damageIncreaseState stunsState, "
        + "behind 1050 damageIncreaseState stunsState, ahead 1050 damageIncreaseState stunsState, hidden 1050 1050 damageIncreaseState BlingdingState stunsState")]
    [InlineData("BexilAndQuaven", true, 2, "close 350, ahead 350, hidden 350")]
    public void EachOfThemFightsInHisOwnWay(string model, bool isFirst, int key, string expected)
    {
        using var stage = new KitStage(model, static skill => (skill.Range, skill.EffectRange, skill.Percent, skill.TargetNumber, skill.Damage) = (5, 3, 1, 5, 3), hasPassive: true);
        if (!isFirst)
        {
            stage.Unit.onJumpInB();
            // Time for the change to finish, so that the cast belongs to the second hero.
            stage.Arena.Advance(1.5);
        }

        // The ultimate is given 4.5 seconds to play out, the other skills 1.5. The rows write
        // "slowed" for the long state name.
        Assert.Equal(expected, stage.Cast(key, key == 10 ? 4.5 : 1.5).Replace(nameof(OffsetMoveSpeedPerState), "slowed", StringComparison.Ordinal));
        // The ultimate swaps the heroes and the other skills do not: the first with key 10 ends as
        // false, the second with key 10 as true, the first with key 1 stays true.
        Assert.Equal(isFirst != (key == 10), ((CoupleKit)stage.Unit).mIsHeroA);
    }

    [Theory]
    [InlineData(true, 1500, 20_000, 0)]
    [InlineData(false, 500, 0, 30_000)]
    public void OneLivesOnMissesAndTheOtherOneRepaysThem(bool isFirst, int dodge, int healed, int repaid)
    {
        using var stage = new KitStage(
            "SollitAndDreskin", static skill => (skill.Percent, skill.EffectTime, skill.Damage, skill.EffectDamage) = (1, 200, 300, 1000), hasPassive: true);
        // Set lower so that healing is not cut off at full life.
        stage.Unit.Info.Life = 500_000;
        // Read while the first hero fights, and 1000 less than his rate. After the dodge he is
        // expected at own + 1000, so unchanged; the second hero is expected at own + 0, so the
        // 1000 has gone with the first.
        var own = stage.Unit.Info.DodgeRate - 1000;
        if (!isFirst)
            stage.Unit.onJumpInB();
        stage.Unit.onDodgedHit(stage["close"]);
        // The last value is what "close" lost from a start of 1,000,000: 30,000 under the second
        // hero, 0 under the first, who gains 20,000 life instead.
        Assert.Equal((dodge - 500, healed, repaid), (stage.Unit.Info.DodgeRate - own, stage.Unit.Info.Life - 500_000, 1_000_000 - stage["close"].Info.Life));
    }

    [Fact]
    public void EnemiesTakeHeartAgainOnceTheOtherOneFights()
    {
        using var stage = new KitStage("SollitAndDreskin", hasPassive: true);
        stage.Unit.onJumpInB();
        stage.Arena.Advance(2);
        Assert.Equal(0.8f, stage["close"].Get<damageIncreaseState>()!.increasePer, 3);
        stage.Unit.onJumpInA();
        // Once the first hero is back the state must run out and be removed, not merely return to
        // a neutral value.
        stage.Arena.Advance(7);
        Assert.Null(stage["close"].Get<damageIncreaseState>());
    }

    [Fact]
    public void AllWhomTheFirstStepOfADanceMeetsAreHitWell()
    {
        using var stage = new KitStage("DorvelAndQuiltra", static skill => (skill.Range, skill.EffectRange) = (5, 6));
        stage.Cast(10, 4.5);
        // The ultimate left the second hero in front, so this is his skill 2. Those whom the dance
        // met get 700, twice the 350 that "ahead" takes.
        Assert.Equal("close 700, left 700, behind 700, ahead 350, hidden 700", stage.Cast(2));
    }

    [Fact]
    public void AnAttackThatIsUnderWayIsNoPartOfTheUltimate()
    {
        using var stage = new KitStage("DorvelAndQuiltra", static skill => (skill.Range, skill.EffectRange) = (2, 2));
        // A tenth of a second is too short for this attack to land, so it is still under way when
        // the ultimate starts. A hit of its own would stand beside the two of 1050.
        stage.Cast(1, 0.1);
        Assert.Equal("close 1050 1050, hidden 1050 1050", stage.Cast(10, 4.5));
    }

    /// <summary>
    /// Overrides the callbacks to write down what arrives; the flag or the method called tells
    /// which model spoke.
    /// </summary>
    private sealed class Couple : ActorBase
    {
        public List<string> Heard { get; } = [];

        public override void onCastSkill(bool isHeroA) => Heard.Add($"casts {isHeroA}");

        public override void playSkillEffectsA(int nID) => Heard.Add($"effect {nID} of the first");

        public override void playSkillEffectsB(int nID) => Heard.Add($"effect {nID} of the second");

        public override void onJumpInA() => Heard.Add("first jumps");

        public override void onJumpInB() => Heard.Add("second jumps");

        public override void onCastEnd() => Heard.Add("ends");
    }
}
