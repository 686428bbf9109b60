using ClientCore;
using World;

namespace Game.Tests;

/// <summary>Heroes with the skills that players get.</summary>
public sealed class HeroRowTests
{
    public static TheoryData<string> Heroes => [.. Rows.Keys.Order()];

    private static Dictionary<string, CardTemplate> Rows => CardTemplateSet.Instance.Cards.Values
        .Where(static card => card is { IsHero: true, ID: > 100_000 and < 100_100 } && File.Exists(Path.Combine(ContentFiles.Folder, card.ModelUrl + ".txt")))
        .ToDictionary(static card => Path.GetFileName(card.ModelUrl));

    /// <summary>A number that a kit reads and the table lacks makes a part of the skill do nothing.</summary>
    [Theory]
    [MemberData(nameof(Heroes))]
    public void NoSkillLacksANumberThatItsKitReads(string hero)
    {
        var asItIs = Play(hero, static skill => { });
        Assert.Equal(asItIs, Play(hero, static skill =>
        {
            skill.Damage = skill.Damage == 0 ? 4000 : skill.Damage;
            skill.EffectDamage = skill.EffectDamage == 0 ? 4000 : skill.EffectDamage;
            skill.EffectNumber = skill.EffectNumber == 0 ? 4000 : skill.EffectNumber;
            skill.EffectTime = skill.EffectTime == 0 ? 4 : skill.EffectTime;
        }));
    }

    /// <summary>What happens, and what everybody's values are after each skill.</summary>
    private static List<string> Play(string hero, Action<Skill> tune)
    {
        var skills = Rows[hero].Skills.Where(static id => id != 0).Select(static id => HeroBook.SkillOf(id)!).ToArray();
        Array.ForEach(skills, tune);
        using var stage = new KitStage(hero, own: skills);
        List<string> seen = [];
        foreach (var key in (int[])[1, 2, 3, 10])
        {
            stage.Arrange();
            stage.Unit.Info.Life = 300_000;
            if (key == 1)
                stage.Unit.onCommonAttack(stage["close"].Object, 0);
            else
                stage.Unit.onSkillAttack(key, null);
            foreach (var seconds in (double[])[0.9, 0.8])
            {
                stage.Arena.Advance(seconds);
                stage.Unit.onHit(stage["close"], -1, false, 5000, false, false, 1, true);
                seen.AddRange(((ActorBase[])[stage.Unit, stage["friend"], stage["close"]]).Select(unit => $"{key} {unit.Object.Name} {ValuesOf(unit.Info)}"));
            }
        }

        return [.. stage.Arena.Trace, .. seen];
    }

    private static string ValuesOf(ActorInfo sheet) => string.Join(
        ' ', typeof(ActorInfo).GetProperties().Where(static p => p.PropertyType == typeof(int)).Select(p => $"{p.Name}={p.GetValue(sheet)}"));
}
