/*
 * Replays casts as the battle server orders them and checks that the kit only shows them. Begin
 * builds an online stage whose battle manager answers IsTelling from the field isTelling, so a
 * test prepares units while that is true and then sets it to false before time runs on. From there
 * on ReplayCast may animate the hero, but LookOf, which turns a unit into lines of text, must give
 * the same lines for the units around it.
 */
using ClientCore;
using Engine;

namespace Game.Tests;

/// <summary>On the battle server only what that tells happens to units, whatever their kits would do.</summary>
public sealed class ReplayedSkillTests
{
    /// <summary>
    /// The tower is looked at like the rest, but is given no skill and no states beforehand.
    /// </summary>
    private static readonly string[] others = ["friend", "close", "left", "behind", "ahead", "hidden", "tower"];

    public static TheoryData<string> Units => EveryUnitTests.Units;

    /// <summary>
    /// It starts as true for each case, since xUnit makes a new instance of the class for every
    /// one.
    /// </summary>
    private bool isTelling = true;

    [Theory]
    [MemberData(nameof(Units))]
    public void AReplayedSkillIsOnlySeen(string model)
    {
        using var stage = Begin(model);
        // What the server has put on them stays as well.
        foreach (var unit in others.Where(static name => name != "tower").Select(name => stage[name]))
        {
            // All that is put on here lasts 99 seconds, while the replays take 6 × 8 × 0.4 = 19.2,
            // so nothing runs out by itself and passes for a change.
            unit.SkillDict[2] = new Skill(2, 1, 8, 3) { CurColdDown = 99 };
            unit.GetOrAdd<damageIncreaseState>().setState(-1, 99, 3000, false, true, false);
            unit.GetOrAdd<OffsetMoveSpeedPerState>().setState(3000, 99, true, false, null, 0, "");
        }

        isTelling = false;
        stage.Arena.Advance(0.1);
        // Taken only after a short step with telling switched off, so that what the set-up still
        // causes belongs to the state before.
        var before = Look().ToHashSet();
        HashSet<string> changes = [];
        // Twice, since couples take turns.
        foreach (var key in (int[])[1, 2, 3, 10, 2, 3])
        {
            stage.Unit.ReplayCast(key, 0, stage["close"].Object);
            for (var i = 0; i < 8; i++)
            {
                // Looking after each 0.4 seconds also catches what a skill does and takes back
                // before it ends.
                stage.Arena.Advance(0.4);
                changes.UnionWith(Look().Except(before).Select(line => $"{key}: {line}"));
            }
        }

        Assert.True(changes.Count == 0, string.Join('\n', changes));

        // The hero's own speed and moves may change, since a replayed cast is shown by them; his
        // other lines have to stay as they were.
        IEnumerable<string> Look() => others.SelectMany(name => LookOf(name, stage[name])).Concat(
            LookOf("kit", stage.Unit).Where(static line => !line.StartsWith("kit speed") && !line.StartsWith("kit moves")));
    }

    /// <summary>Of heroes of two, the other one still comes in after an ultimate.</summary>
    [Theory]
    [MemberData(nameof(HeroRowTests.Heroes), MemberType = typeof(HeroRowTests))]
    public void AReplayedHeroIsBusyAsLongAsTheServerSays(string model)
    {
        const double rounding = 0.1;
        using var stage = Begin(model);
        isTelling = false;
        // The two advances check 0.1 seconds before the time for the key and 0.1 after it, so an
        // action may end only within that gap.
        foreach (var key in stage.Unit is CoupleKit ? (int[])[1, 2, 3] : [1, 2, 3, 10])
        {
            stage.Unit.ReplayCast(key, 0, stage["close"].Object);
            stage.Arena.Advance((key == 1 ? BattleGame.AttackTime : BattleGame.SkillTime) - rounding);
            Assert.False(stage.Unit.IsNoAttackAction(), $"{key} is over");
            stage.Arena.Advance(2 * rounding);
            // The Sand King may stay busy for longer, but only while his shield is up.
            Assert.True(stage.Unit.IsNoAttackAction() || stage.Unit is SandKing { mShield.IsActive: true }, $"{key} goes on");
        }
    }

    /// <summary>They move for a shorter time there than in other battles.</summary>
    [Theory]
    [InlineData("Pudge", 3)]
    [InlineData("Wuddle", 10)]
    public void WhatShowsAWhirlOrARunEndsWithIt(string model, int key)
    {
        using var stage = Begin(model);
        isTelling = false;
        var effect = stage.Unit is Pudge whirling ? whirling.mSkill3SelfEffects[1] : ((Wuddle)stage.Unit).mSkill10Rush;
        stage.Unit.ReplayCast(key, 0, null);
        // The effect has to be on after 0.5 seconds and off after 1.2.
        stage.Arena.Advance(0.5);
        Assert.True(effect.IsActive);
        stage.Arena.Advance(0.7);
        Assert.False(effect.IsActive);
    }

    [Theory]
    [InlineData("BloodSeeker", 10, "close OffsetMoveSpeedPerState dotState")]
    [InlineData("Pudge", 4, "kit damageIncreaseState")]
    [InlineData("TideHunter", 4, "kit skiImmuneState BKBState")]
    public void WhatTheServerSaysOfASkillHappens(string model, int key, string expected)
    {
        using var stage = Begin(model);
        // The effect is applied while telling is on; only the second that follows runs without it,
        // and the states must outlast that.
        stage.Unit.onPvPApplySkillEffect(key, 3, stage["close"].Object);
        isTelling = false;
        stage.Arena.Advance(1);
        // A unit without states gives just its name, without a space, and is dropped, so the
        // expected text also says that the other one got nothing.
        Assert.Equal(expected, string.Join(' ', new[] { ("kit", stage.Unit), ("close", stage["close"]) }
            .Select(static one => string.Join(' ', [one.Item1, .. KitStage.StatesOf(one.Item2)])).Where(static line => line.Contains(' '))));
    }

    private KitStage Begin(string model)
    {
        var stage = new KitStage(model, static skill =>
        {
            (skill.Range, skill.EffectRange, skill.Percent, skill.TargetNumber) = (5, 3, 1, 1);
            skill.Damage = skill.EffectDamage = 1000;
        }, hasPassive: true, isOnline: true);
        // The lambda reads the field at each call, so a later change of isTelling takes effect on
        // a stage that is already running.
        stage.Arena.Battle.Online = Witness.Of<IBattleManager>([], (nameof(IBattleManager.IsTelling), (object?[] _) => (object)isTelling));
        return stage;
    }

    /// <summary>
    /// Shields and lasting heals are left out: they are shown until the server tells of their end, and take nothing off what it counts.
    /// </summary>
    private static IEnumerable<string> LookOf(string name, ActorBase unit) => string.Join('\n', [
        UnitLook.Of(unit), $"life {unit.Info.Life}", $"at {unit.Object.Position:0.00}", $"attack {unit.getCurDamage()}, pace {unit.CurrentMoveSpeed}",
        $"refuses {unit.mStateImmuneCount} {unit.mHitImmuneCount}, guarded {unit.mOnHitChangeActor is not null}",
        $"rests {string.Join(' ', unit.SkillDict.Values.Select(static skill => skill.CurColdDown))}",
        $"parts {string.Join(' ', unit.Object.GetAll<Component>().Where(static part => part is not (DamageNegativeMgr or healByTime)).Select(static part => part.GetType().Name))}",
    ]).Split('\n').Select(line => $"{name} {line}");
}
