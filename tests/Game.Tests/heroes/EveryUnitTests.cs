/*
 * Puts every unit with a file in the heroes folder on a KitStage and checks rules that hold
 * whatever its skills do. The tests give orders through Ask, let the arena's time run, and compare
 * two records: the arena's trace, the unit's values, or texts made by Look, Act and Play. Since
 * the records are compared as a whole, both must come from the same steps in the same order. Most
 * of the waiting times are there to let effects run out, so shortening them can make one step leak
 * into the next.
 */
using System.Numerics;
using Engine;

namespace Game.Tests;

/// <summary>What must hold for every unit of the game, whoever wrote its kit.</summary>
public sealed class EveryUnitTests
{
    /// <summary>
    /// Key 1 is the common attack, asked for three times in a row; the others are skills. Ask tells
    /// them apart.
    /// </summary>
    private static readonly int[] keys = [1, 1, 1, 2, 3, 10];

    private static readonly string[] names = ["friend", "close", "ahead"];

    /// <summary>All that stand among the heroes, but for the chest, which doesn't fight.</summary>
    public static TheoryData<string> Units =>
        [.. Directory.GetFiles(Path.Combine(ContentFiles.Folder, "heroes")).Select(static f => Path.GetFileNameWithoutExtension(f)).Where(static name => name != "Chest").Order()];

    /// <summary>
    /// Compares the trace of a fresh unit with that of one killed six times, once after each key.
    /// The kill comes later each time, from 0.2 to 0.85 seconds after the order, so it falls into
    /// different moments of a movement.
    /// </summary>
    [Theory]
    [MemberData(nameof(Units))]
    public void ItFightsLikeNewAfterItWasKilledInAnyMovement(string model)
    {
        using var fresh = new KitStage(model, hasPassive: true);
        var expected = Fight(fresh);
        // Two empty traces would be equal and prove nothing.
        Assert.NotEmpty(expected);

        using var used = new KitStage(model, hasPassive: true);
        var first = used.Unit;
        for (var i = 0; i < keys.Length; i++)
        {
            Ask(used.Unit, keys[i]);
            used.Arena.Advance(0.2 + 0.13 * i);
            Kill(used);
            used.PlaceAgain();
            // Only if the very same object comes back can something left from its earlier life
            // show up in the second fight.
            Assert.Same(first, used.Unit);
        }

        Assert.Equal(expected, Fight(used));
    }

    [Theory]
    [MemberData(nameof(Units))]
    public void WhoFallsAndReturnsIsNoStrongerByThat(string model)
    {
        using var stage = new KitStage(model, static skill => (skill.Percent, skill.Damage, skill.EffectDamage) = (1, 1000, 1000), hasPassive: true);
        // Taken before the first order, so a bonus that is added again at each return shows as a
        // difference.
        var before = Sheet();
        for (var falls = 0; falls < 2; falls++)
        {
            foreach (var key in keys)
            {
                Ask(stage.Unit, key);
                stage.Arena.Advance(0.8);
            }

            Kill(stage);
            stage.Return();
        }

        Assert.Equal(before, Sheet());

        // Reads each primitive property of the sheet by reflection, so a new one is covered
        // without a change here. The names in the text tell which value differs.
        string Sheet() => string.Join('\n', typeof(ActorInfo).GetProperties().Where(static value => value.PropertyType.IsPrimitive).Select(value => $"{value.Name} {value.GetValue(stage.Unit.Info)}"));
    }

    [Theory]
    [MemberData(nameof(Units))]
    public void WhatItsSkillsDoPassesAgain(string model)
    {
        using var stage = new KitStage(model, static skill => (skill.Percent, skill.EffectNumber) = (1, 5));
        var before = Look(stage);
        foreach (var key in keys)
        {
            stage.Arrange();
            Ask(stage.Unit, key);
            stage.Arena.Advance(2.5);
        }

        // Gives the effects of the last skill time to end; the earlier ones have had longer.
        stage.Arena.Advance(12);
        UseUpGifts(stage, model);
        Assert.Equal(before, Look(stage));
    }

    /// <summary>
    /// Stuns the unit early, midway and late in each of three skills. All nine rounds use one
    /// stage, so what a round leaves behind also spoils those after it.
    /// </summary>
    [Theory]
    [MemberData(nameof(Units))]
    public void WhoeverIsStunnedInTheMiddleOfASkillIsAsBefore(string model)
    {
        using var stage = new KitStage(model, static skill => (skill.Percent, skill.EffectNumber) = (1, 2));
        var before = Act(stage) + Look(stage);
        foreach (var key in (int[])[2, 3, 10])
        {
            foreach (var moment in (double[])[0.1, 0.5, 1.1])
            {
                stage.Arrange();
                Ask(stage.Unit, key);
                stage.Arena.Advance(moment);
                // The stun itself lasts 0.2 seconds and is long over when the unit is looked at,
                // 12 seconds later.
                stage.Unit.GetOrAdd<stunsState>().setState(-1, 0.2f, false);
                stage.Arena.Advance(12);
                UseUpGifts(stage, model);
                // The same heading stands on both sides. It can't make them differ, and only tells
                // in the failure text which skill and moment it was.
                Assert.Equal($"skill {key} at {moment}\n{before}", $"skill {key} at {moment}\n{Act(stage)}{Look(stage)}");
            }
        }
    }

    [Theory]
    [MemberData(nameof(Units))]
    public void WhatOthersGiveItAddsToItsOwn(string model)
    {
        using var stage = new KitStage(model, static skill => (skill.Percent, skill.Damage, skill.EffectDamage) = (1, 1000, 1000), hasPassive: true);
        var (unit, sheet) = (stage.Unit, stage.Unit.Info);
        // Life is halved and time runs on before the unit's own values are read, so a passive that
        // depends on lost life is already counted in them.
        sheet.Life /= 2;
        stage.Arena.Advance(0.1);
        var own = (sheet.CriticalRate, sheet.CriticalMulti, sheet.PhysicsDefend);
        unit.GetOrAdd<criticalRateState>().setState(unit, 300, 0.3f, -1, false);
        unit.GetOrAdd<criticalState>().setState(unit, 500, 0.3f, -1, false);
        // Expected to halve the defence, while the two states before it add 300 and 500 to what is
        // there.
        unit.GetOrAdd<defenseState>().setState(null, -1, -5000, 0.3f, false, false, false);
        // The states last 0.3 seconds: at 0.2 they must still count, and at 0.4, after the next
        // step, the unit's own values must be back exactly.
        stage.Arena.Advance(0.2);
        Assert.Equal((own.CriticalRate + 300, own.CriticalMulti + 500, own.PhysicsDefend / 2), (sheet.CriticalRate, sheet.CriticalMulti, sheet.PhysicsDefend));
        stage.Arena.Advance(0.2);
        Assert.Equal(own, (sheet.CriticalRate, sheet.CriticalMulti, sheet.PhysicsDefend));
    }

    [Theory]
    [MemberData(nameof(Units))]
    public void NoSkillHelpsAnEnemyOrHarmsAFriend(string model)
    {
        foreach (var key in (int[])[2, 3, 10])
        {
            // A new stage for each skill, so that effects of the one before can't hide or cause a
            // change.
            using var stage = new KitStage(model, static skill => (skill.EffectRange, skill.Damage, skill.Percent) = (3, 1000, 1));
            var before = names.Select(name => Strengths(stage[name])).ToArray();
            Ask(stage.Unit, key);
            // Looks six times within 2.4 seconds, as a short effect could be gone by the end.
            for (var i = 0; i < 6; i++)
            {
                stage.Arena.Advance(0.4);
                foreach (var (name, strengths) in names.Zip(before))
                {
                    // Pairs each value with the one at the same place before the skill. The friend
                    // may not fall below it, the enemies may not rise above it; this works only
                    // because in Strengths a greater number is better for the unit.
                    var wrong = Strengths(stage[name]).Zip(strengths).Where(s => name == "friend" ? s.First < s.Second : s.First > s.Second);
                    Assert.True(!wrong.Any(), $"Skill {key}: {name} {string.Join(' ', Strengths(stage[name]))}");
                }
            }
        }
    }

    /// <summary>
    /// Plays each skill twice, the second time with other numbers in the rows of the other skills.
    /// If anything recorded changes, the skill has read a row that isn't its own.
    /// </summary>
    [Theory]
    [MemberData(nameof(Units))]
    public void EachSkillTakesItsNumbersFromItsOwnRow(string model)
    {
        // The curse of his first skill waits until another one sets it off.
        if (model != "VaeloDorvel_Blackshirt")
            Assert.Equal(Play(model, false), Play(model, true));
    }

    /// <summary>Lets the unit fall for good, until its body has gone.</summary>
    private static void Kill(KitStage stage)
    {
        // Some hide in a shell for a while.
        while (stage.Unit.mIsAlive)
        {
            stage.Unit.onHitIgnoreImmune(stage["close"], -1, false, 10_000_000, false, false, 1, false);
            stage.Arena.Advance(0.5);
        }

        stage.Arena.Advance(4);
    }

    /// <summary>What these give stays until somebody needs it.</summary>
    private static void UseUpGifts(KitStage stage, string model)
    {
        if (model is not ("ElsobeEaster" or "StormSpirit" or "VaeloDorvel_Blackshirt"))
            return;
        // All four are cleared, since a gift may lie on somebody other than the unit that gave it.
        foreach (var unit in new[] { stage.Unit, stage["friend"], stage["close"], stage["ahead"] })
        {
            unit.mDamageNegativeMgr?.DoHit(int.MaxValue);
            unit.removeAllState();
        }
    }

    /// <summary>How far the unit comes when it is to run, and whether it then strikes.</summary>
    private static string Act(KitStage stage)
    {
        stage.Arrange();
        var unit = stage.Unit;
        // Six steps of a thirtieth make 0.2 seconds of running.
        for (var i = 0; i < 6; i++)
        {
            unit.Run(-Vector3.UnitX);
            stage.Arena.Advance(1 / 30.0);
        }

        unit.RunStop();
        // The unit runs towards negative X, so the sign is turned to make the way positive. Only
        // the position is read, not the distance from a remembered start.
        var way = -unit.Object.Position.X;
        stage.Arrange();
        unit.onCommonAttack(stage["close"].Object, 0);
        var strikes = !unit.IsNoAttackAction();
        // Ends the blow again, so that it doesn't reach into whatever is looked at next.
        unit.onCastEnd();
        return $"runs {way:0.0}, strikes {strikes}\n";
    }

    private static string Look(KitStage stage)
    {
        // Everybody is put back in place and gets half a second before the snapshot, so positions
        // and looks don't depend on what was done just before.
        stage.Arrange();
        stage.Arena.Advance(0.5);
        return string.Join("\n\n", new[] { stage.Unit, stage["friend"], stage["close"], stage["ahead"] }.Select(unit =>
            $"{unit.Object.Name}\n{UnitLook.Of(unit)}\nat {unit.Object.Position:0.0}\n{Burdens(unit)}"));
    }

    /// <returns>What happens, and what everybody bears meanwhile.</returns>
    private static List<string> Play(string model, bool changesOthers)
    {
        using var stage = new KitStage(model, static skill => (skill.Percent, skill.EffectRange) = (1, 3), hasPassive: true);
        List<string> seen = [];
        foreach (var key in (int[])[1, 2, 3, 10])
        {
            foreach (var (other, skill) in stage.Unit.SkillDict)
            {
                // While key 2 is played, the rows of 3 and 10 are changed and its own keeps the
                // base numbers. For key 1 all three are changed. The rows are set anew for each
                // key, so nothing remains from the round before.
                var isChanged = changesOthers && other != key && other is 2 or 3 or 10;
                skill.EffectTime = skill.CastTime = isChanged ? 2 : 1;
                skill.EffectNumber = isChanged ? 4000 : 2000;
                skill.EffectDamage = skill.Damage = isChanged ? 3000 : 1000;
            }

            stage.Arrange();
            (stage.Unit.Info.Life, stage["friend"].Info.Life) = (500_000, 400_000);
            Ask(stage.Unit, key);
            for (var i = 0; i < 8; i++)
            {
                stage.Arena.Advance(0.4);
                seen.AddRange(new[] { stage.Unit, stage["friend"], stage["close"] }.Select(unit => $"{key} {i} {unit.Object.Name} {string.Join(' ', Strengths(unit))} {Burdens(unit)}"));
            }

            // The rests are recorded too, as a skill could take its cooldown from another row
            // without any visible effect.
            seen.Add($"{key} rests {string.Join(' ', stage.Unit.SkillDict.Values.Select(static skill => skill.CurColdDown))}");

            stage.Arena.Advance(4);
        }

        // The snapshots come every 0.4 seconds; the trace adds what happened between them and in
        // which order.
        return [.. seen, .. stage.Arena.Trace];
    }

    /// <summary>All that may be better or worse for a while: steps, blows, attack, defence, critical hits, life from hits, rests.</summary>
    private static float[] Strengths(ActorBase unit) =>
    [
        unit.Get<OffsetMoveSpeedPerState>()?.offsetPercent ?? 1, unit.Get<slowdownState>()?.ShowdownPercent ?? 1,
        unit.Get<OffsetAttackSpeedPerState>()?.offsetPercent ?? 1, unit.Get<damageIncreaseState>()?.increasePer ?? 1,
        unit.Get<damageIncreaseNumState>()?.number ?? 0, unit.Info.PhysicsDefend, unit.Info.CriticalRate, unit.Info.CriticalMulti,
        unit.Get<stealLife>()?.StateEffect ?? 0, -unit.Get<ArcaneAura>()?.mPercent ?? -1,
    ];

    private static string Burdens(ActorBase unit) => string.Join(' ', [.. KitStage.StatesOf(unit), .. KitStage.ShieldsOf(unit)]);

    private static List<string> Fight(KitStage stage)
    {
        // Until nothing is left of earlier fights; and so that no aura beats in the very step of a blow.
        stage.Arena.Advance(11.1);
        stage.Arrange();
        // The trace also holds earlier fights. Only what is added from here on is returned, so a
        // used stage can be compared with a fresh one.
        var before = stage.Arena.Trace.Count;
        foreach (var key in keys)
        {
            Ask(stage.Unit, key);
            stage.Arena.Advance(2.5);
        }

        return [.. stage.Arena.Trace.Skip(before)];
    }

    private static void Ask(ActorBase unit, int key)
    {
        if (key == 1)
            unit.onCommonAttack(null, 0);
        else
            unit.onSkillAttack(key, null);
    }
}
