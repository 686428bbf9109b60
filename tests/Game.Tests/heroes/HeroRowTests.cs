/*
 * Checks the hero kits against the rows and texts that describe them: which numbers a skill reads,
 * how far it reaches, how hard it hits and how far it carries its hero. Rows picks the heroes out
 * of the card table and HeroBook gives the skill for an ID; these skills go to a KitStage as the
 * unit's own. The keys 2, 3, 10 and 4 belong to a hero's skill IDs in that order, after empty ones
 * are dropped. Play records a whole run as text, so that two runs can be compared.
 */
using System.Globalization;
using ClientCore;
using World;

namespace Game.Tests;

/// <summary>Heroes with the skills that players get.</summary>
public sealed class HeroRowTests
{
    // He needs his friends cheered first.
    private static readonly (string Hero, int Key) notAtOnce = ("VaeloDorvel_Junior", 3);

    public static TheoryData<string> Heroes => [.. Rows.Keys.Order()];

    /// <summary>
    /// Takes only heroes with IDs from 100001 to 100099 whose model file exists, by the file name
    /// of the model. Two cards sharing a model name would make this throw.
    /// </summary>
    private static Dictionary<string, CardTemplate> Rows => TestTables.All.Of<CardTemplateSet>().Cards.Values
        .Where(static card => card is { IsHero: true, ID: > 100_000 and < 100_100 } && File.Exists(Path.Combine(ContentFiles.Folder, card.ModelUrl + ".txt")))
        .ToDictionary(static card => Path.GetFileName(card.ModelUrl));

    [Fact]
    public void HeroesHaveNamesOfTheirOwn()
    {
        var classes = typeof(HeroKit).Assembly.GetTypes().Where(static t => t.IsSubclassOf(typeof(ActorBase))).Select(static t => Letters(t.Name));
        // Compares letters only and in lower case, so "Storm Spirit" and StormSpirit count as the
        // same name.
        Assert.Empty(Rows.Values.Select(static card => Letters(card.Name)).Intersect(classes));

        static string Letters(string name) => string.Concat(name.Where(char.IsLetter)).ToLowerInvariant();
    }

    /// <summary>What a kit doesn't name stands in no row, so a part of the skill would do nothing.</summary>
    [Theory]
    [MemberData(nameof(Heroes))]
    public void NoKitReadsANumberThatItDoesNotName(string hero)
    {
        using var stage = new KitStage(hero);
        // Splits the text at spaces and brackets into whole words, so "effectDamage" doesn't count
        // as naming "damage".
        var reads = ((HeroKit)stage.Unit).Skills.ToDictionary(static skill => skill.Key, static skill => skill.Reads.Split(' ', '(', ')'));
        // The first run leaves the rows alone. The second puts large numbers into each column that
        // the kit doesn't name; if the kit uses one of them all the same, the two records differ.
        Assert.Equal(Play(hero, static (_, _) => { }), Play(hero, (key, skill) =>
        {
            Fill("damage", ref skill.Damage, 4000);
            Fill("effectDamage", ref skill.EffectDamage, 4000);
            Fill("targets", ref skill.TargetNumber, 4);
            Fill("effectNumber", ref skill.EffectNumber, 4000);
            Fill("effectTime", ref skill.EffectTime, 4);
            Fill("castTime", ref skill.CastTime, 4);
            Fill("effectRange", ref skill.EffectRange, 4);
            Fill("percent", ref skill.Percent, 4000);

            void Fill<T>(string column, ref T number, T value)
            {
                if (!reads[key].Contains(column))
                    number = value;
            }
        }));
    }

    /// <summary>The battle server reads rows, and knows no kits.</summary>
    [Theory]
    [MemberData(nameof(Heroes))]
    public void ARowReachesAsFarAsItsKitSays(string hero)
    {
        using var tables = TestTables.All.Lend();
        // A zero stands for an empty skill slot.
        int[] ids = [.. Rows[hero].Skills.Where(static id => id != 0)];
        using var stage = new KitStage(hero, own: [.. ids.Select(static id => HeroBook.SkillOf(id)!)]);
        // Her first skill reaches as far as her blows, which are short on this stage.
        var first = hero == "DrowRanger" ? 1 : 0;
        // Both sides are sorted by ID before any is skipped, so the same skill, the one with the
        // lowest ID, is left out of both.
        Assert.Equal(
            ids.Order().Skip(first).Select(static id => (id, HeroBook.SkillOf(id)!.Range)),
            stage.Unit.SkillDict.Values.Select(static skill => (skill.ID, skill.Range)).Order().Skip(first));
    }

    /// <summary>Players press their skills in the middle of a blow.</summary>
    [Theory]
    [MemberData(nameof(Heroes))]
    public void WhoeverStrikesCastsWhatIsPressed(string hero)
    {
        // Serves only to list the keys; each skill is then tried on a stage of its own.
        using var first = new KitStage(hero);
        foreach (var key in ((HeroKit)first.Unit).Skills.Select(static skill => skill.Key).Where(key => key != 4 && notAtOnce != (hero, key)))
        {
            using var stage = new KitStage(hero);
            stage.Unit.onCommonAttack(stage["close"].Object, 0);
            stage.Arena.Advance(0.1);
            // Makes sure that the blow is still going on when the skill is pressed, as otherwise
            // the test would show nothing.
            Assert.False(stage.Unit.IsNoAttackAction());
            stage.Unit.PressSkill(key);
            stage.Arena.Advance(3);
            Assert.True(stage.Arena.Deeds.Any(deed => deed.Kind == DeedKind.Casts && deed.Actor == stage.Unit), $"skill {key}");
        }
    }

    /// <summary>What players read about a skill is what it deals, on its first level and on its last.</summary>
    [Theory]
    [MemberData(nameof(Heroes))]
    public void SkillsStrikeAsHardAsTheirTextsSay(string hero)
    {
        const int Blow = 175, Last = 90;
        using var tables = TestTables.All.Lend();
        var ids = Rows[hero].Skills.Where(static id => id != 0).Take(3).ToArray();
        foreach (var (id, key) in ids.Zip((int[])[2, 3, 10]))
        {
            foreach (var level in (int[])[1, Last])
            {
                // The levels of a skill have consecutive IDs, so level 90 lies 89 above the first.
                var text = SkillTemplateSet.Instance.getSkillTemplate(id + level - 1);
                var isForTheWeak = text.HurtDesc0.Contains("Who has less", StringComparison.Ordinal);
                // Skips skills whose text promises no blow, and the one that doesn't work at once.
                // The missing first letter lets "Strikes" and "strikes" both match.
                if (!isForTheWeak && !text.HurtDesc0.Contains("trikes", StringComparison.Ordinal) || notAtOnce == (hero, key))
                    continue;
                using var stage = new KitStage(hero, own: [.. ids.Select(id => HeroBook.SkillOf(id + level - 1)!)]);
                // Nothing misses, and nothing is critical by chance.
                stage.Dice.Roll = 6000;
                stage.Unit.Info.CriticalMulti = stage.Unit.Info.RealCriticalMulti = Rows[hero].CriticalEffect;
                // These skills promise their blow against somebody who has lost life, so the
                // enemy's life is lowered first.
                if (isForTheWeak)
                    stage["close"].Info.Life = 100_000;
                stage.Unit.onSkillAttack(key, null);
                stage.Arena.Advance(6.5);
                // The text gives a percentage of a common blow: "240%" promises 2.4 times 175,
                // which is 420.
                var promised = float.Parse(text.CurrentHurtValue.TrimEnd('%'), CultureInfo.InvariantCulture) / 100 * Blow;
                var hits = stage.Arena.Deeds.Where(d => d.Kind == DeedKind.Hits && d.Actor == stage.Unit).Select(static d => d.Amount).ToArray();
                // One fitting hit is enough, as a skill may also deal smaller ones. The leeway
                // grows with the promise: for 420 it is 2 + 4.2, so 414 to 426 pass.
                Assert.True(
                    hits.Any(hit => Math.Abs(hit - promised) <= 2 + promised / 100),
                    $"Skill {key} on level {level} promises {promised:0}, but hits for {string.Join(", ", hits.Distinct())}.");
            }
        }
    }

    /// <summary>The battle server has a list of its own for that.</summary>
    [Theory]
    [MemberData(nameof(Heroes))]
    public void SkillsCarryTheirHeroEquallyFarInAllBattles(string hero)
    {
        const float Enemy = 4.5f;
        using var tables = TestTables.All.Lend();
        var ways = TestWorld.Content.Get<SkillBook>("skills").Ways;
        var ids = Rows[hero].Skills.Where(static id => id != 0).ToArray();
        using var stage = new KitStage(hero, own: [.. ids.Select(static id => HeroBook.SkillOf(id)!)]);
        // Couples take turns.
        foreach (var (id, key) in ids.Take(3).Concat(stage.Unit is CoupleKit ? ids.Take(2) : []).Zip((int[])[2, 3, 10, 2, 3]))
        {
            stage.Arrange();
            // Moves these out of the way, so they neither stop the hero nor draw him; the enemy
            // named "ahead" is left where it is.
            foreach (var name in (string[])["close", "left", "behind", "hidden", "tower", "friend"])
                stage[name].Object.Position = new(30, 0, 0);
            // Read before the cast, because the skill may bring the other partner forward.
            var partner = stage.Unit is CoupleKit { mIsHeroA: false } ? 2 : 1;
            stage.Unit.onSkillAttack(key, null);
            stage.Arena.Advance(6);
            // The list is kept by ID without its last two digits. A skill without a row, or with
            // one for the other partner, is measured against a blank way.
            var way = ways.GetValueOrDefault(id / 100) is { } row && (row.Partner == 0 || row.Partner == partner) ? row : new SkillWay();
            // A way that leads to an enemy ends one short of him: with 8 ahead and the enemy at
            // 4.5 the hero is expected at 3.5, with 2 ahead at 2. Half a unit of difference is
            // allowed.
            Assert.Equal(way.IsAtEnemy ? Math.Min(way.Ahead, Enemy - 1) : way.Ahead, stage.Unit.Object.Position.Z, 0.5f);
        }
    }

    /// <summary>Some skills hurt nobody unless they had found their target by themselves.</summary>
    [Theory]
    [MemberData(nameof(Heroes))]
    public void WhoeverTurnsTheHeroToHisEnemiesHitsThemAsWell(string hero)
    {
        // What he throws lands as far ahead as it reaches.
        int[] keys = hero == "Sniper" ? [3] : [2, 3, 10];
        // Both runs get the same keys and unchanged rows, and differ only in the turned state.
        Assert.Equal(Play(hero, static (_, _) => { }, keys), Play(hero, static (_, _) => { }, keys, isTurned: true));
    }

    /// <summary>What happens, and what everybody's values are after each skill.</summary>
    /// <param name="keys">None for all of them.</param>
    private static List<string> Play(string hero, Action<int, Skill> tune, int[]? keys = null, bool isTurned = false)
    {
        using var tables = TestTables.All.Lend();
        var skills = Rows[hero].Skills.Where(static id => id != 0).Select(static id => HeroBook.SkillOf(id)!).ToArray();
        // The rows are tuned before the stage is built with them. Key 4 gets its row here too,
        // though it isn't among the keys played by default.
        foreach (var (key, skill) in ((int[])[2, 3, 10, 4]).Zip(skills))
            tune(key, skill);
        using var stage = new KitStage(hero, own: skills);
        List<string> seen = [];
        foreach (var key in keys ?? [1, 2, 3, 10])
        {
            stage.Arrange();
            (stage.Unit.Info.Life, stage.Unit.bDirectState) = (300_000, isTurned);
            if (key == 1)
                stage.Unit.onCommonAttack(stage["close"].Object, 0);
            else
                stage.Unit.onSkillAttack(key, null);
            // Looks at 0.9 and at 1.7 seconds after the order.
            foreach (var seconds in (double[])[0.9, 0.8])
            {
                stage.Arena.Advance(seconds);
                // The unit is hit before each look, so an effect that changes the damage it takes
                // shows in its life.
                stage.Unit.onHit(stage["close"], -1, false, 5000, false, false, 1, true);
                seen.AddRange(((ActorBase[])[stage.Unit, stage["friend"], stage["close"]]).Select(unit => $"{key} {unit.Object.Name} {ValuesOf(unit.Info)}"));
            }
        }

        // Casts are left out; what they bring about is compared, not that they were made.
        return [.. stage.Arena.Deeds.Where(static deed => deed.Kind != DeedKind.Casts).Select(static deed => deed.Text), .. seen];
    }

    /// <summary>
    /// Takes each int property by reflection, so a value added to the sheet is compared without a
    /// change here.
    /// </summary>
    private static string ValuesOf(ActorInfo sheet) => string.Join(
        ' ', typeof(ActorInfo).GetProperties().Where(static p => p.PropertyType == typeof(int)).Select(p => $"{p.Name}={p.GetValue(sheet)}"));
}
