/*
 * Checks the rules of passive skills against the game's tables in both directions. First, a hero's
 * passive skill must have rules under Heroes or the hero's name in the lobby's text, and the kinds
 * of skills that no unit owns must stand under Kinds. Then each effect in the rules must belong to
 * a skill and read only numbers that this skill has. Nothing is checked unless the three files are
 * there and the rules can be read.
 */
using ClientCore;
using Engine;
using World;
using static World.PassiveEffect;

namespace Content;

/// <summary>
/// Skills that act by themselves do so on the battle server, too, with the numbers that their rows have. A hero whose skill can't
/// is named in the rules of the lobby.
/// </summary>
public sealed class PassiveSkills : IContentRule
{
    private const string Rows = "world/passives.json";
    private const string Table = "settings/skills_modified.tsv";
    private const int LobbyRules = 20;

    public void Check(ContentSource source, Mistakes mistakes)
    {
        if (!source.Files.Contains(PlayableDungeons.Table) || !source.Files.Contains(Rows) || !source.Files.Contains(Table)
            || WorldFiles.Read<PassiveRules>(source, Rows, mistakes) is not { } rules)
            return;
        using var tables = Tables.Load(name => name == CampaignBook.Table ? "" : WorldContent.TableOf(source.Folder, name)).Lend();
        var told = SystemExplainSet.Instance.getSystemExplain(LobbyRules).RuleContent;
        var lines = File.ReadAllLines(source.FullPath(Rows));
        foreach (var hero in HeroBook.Heroes)
        {
            // The third and fourth digits from the right must be 04: 1230405 / 100 = 12304, and
            // 12304 % 100 = 4. The rules have 12304 as their key.
            foreach (var skill in hero.Skills.Where(static skill => skill / 100 % 100 == 4 && HeroBook.SkillOf(skill) is not null))
            {
                if (!rules.Heroes.ContainsKey(skill / 100) && !told.Contains(hero.Name))
                    Tell("Heroes", $"lacks {skill / 100}, the passive skill of {hero.Name}, and the lobby's rules don't say so");
            }
        }

        // Lines that don't begin with a number, and skills that HeroBook doesn't know, become null
        // and are dropped by OfType.
        var skills = File.ReadLines(source.FullPath(Table)).Select(static line => int.TryParse(line.Split('\t')[0], out var id) ? HeroBook.SkillOf(id) : null).OfType<Skill>().ToList();
        var owned = CardTemplateSet.Instance.Cards.Values.SelectMany(static unit => unit.Skills).ToHashSet();
        foreach (var gained in skills.Where(skill => skill.SkillType != Skill.Type.T_Normal && !owned.Contains(skill.ID)))
        {
            if (!rules.Kinds.ContainsKey(gained.SkillType))
                Tell("Kinds", $"lacks {gained.SkillType}, the kind of skill {gained.ID}");
        }

        // Turns the key back into a skill: 12304 is checked with the numbers of 1230401.
        foreach (var (number, effects) in rules.Heroes)
            effects.ForEach(effect => CheckNumbers(effect, HeroBook.SkillOf(number * 100 + 1), number.ToString()));
        // A kind is judged by the first skill of that kind in the table.
        foreach (var (kind, effects) in rules.Kinds)
            effects.ForEach(effect => CheckNumbers(effect, skills.Find(skill => skill.SkillType == kind), kind.ToString()));

        void CheckNumbers(PassiveEffect effect, Skill? skill, string key)
        {
            // The skill must be known before its numbers are read. The second case holds if both
            // Does and State are set, or neither.
            if (skill is null)
                Tell(key, "isn't there");
            else if (effect.Does is null == effect.State is null)
                Tell(key, "needs either what it does or a state");
            else if (Lacks(skill, effect.Every) || Lacks(skill, effect.Below) || effect.HasStrength && Lacks(skill, effect.By))
                Tell(key, "reads a number that the skill doesn't have");
        }

        // A number that reads as 0 counts as lacking; None asks for nothing.
        static bool Lacks(Skill skill, Number number) => number != Number.None && Read(skill, number) == 0;

        // The quotes keep the key 12304 from being found within 123045.
        void Tell(string key, string what) =>
            mistakes.Add(new ContentException($"{key} {what}", source.FullPath(Rows), Array.FindIndex(lines, line => line.Contains($"\"{key}\"")) + 1));
    }
}
